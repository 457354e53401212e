export { QUESTIONS } from '#guides/catalog/questions/pelora-apk-indir-kurulum.ts'

/**
 * Provides the Turkish guide to installing the Android app from an APK as one fixed string, with
 * its QUESTIONS re-exported from the catalog module of the same slug. The text first lets readers
 * rule themselves out, since the browser shows the same screens, then moves through requirements,
 * download, installation, verification, updates, troubleshooting and removal. Two threads link the
 * sections: the download page is the single source for the file and its details, and the install
 * permission is opened for one job and closed again after it.
 */
export const SOURCE = `Pelora'nın Android uygulaması mağazadan değil, Pelora'nın kendi sitesinden, APK denen bir kurulum dosyasıyla yüklenir. Daha önce böyle uygulama kurmadıysan telefonun soracağı sorular seni tedirgin edebilir; hangisinin olağan, hangisinin durma işareti olduğunu bilmen yeter.

Bu rehber dosyayı doğru yerden indirmeyi, kurulum iznini verip sonra geri almayı ve dosyanın gerçek olduğunu anlamayı anlatıyor. Güncelleme, sık çıkan hatalar ve uygulamayı kaldırma da aşağıda.

## Uygulamaya ihtiyacın var mı?

Uygulama, sitede gördüğün ekranların aynısını açar; gönderilerin ve planların telefonda değil hesabında durur. Bilgisayarda ya da iPhone'da çalışıyorsan hiçbir şey kurma, tarayıcıdan giriş yap. APK yalnız Android içindir.

Her gün Android telefondan paylaşıyorsan ve Pelora'yı ana ekrandan tek dokunuşla açmak istiyorsan devam et. Kararsızsan ilk gönderini tarayıcıda hazırla; uygulamayı sonra kurduğunda onu yerinde bulursun.

## Kurmadan önce üç kontrol

- Android sürümü: 7.0 ya da üzeri olmalı. Ayarlar'da "Telefon hakkında" satırına dokunup bak.
- Boş yer: Telefon depolamanın dolduğunu söylüyorsa önce birkaç eski videoyu sil.
- Giriş bilgin: Pelora'ya Google ile mi, e-postayla mı kaydolduğunu hatırla; uygulamada aynısını kullanacaksın.

Dükkanın ortak telefonuna kuruyorsan bir şeyi daha düşün: uygulamayı açan herkes senin adına paylaşım yapabilir. Telefona ekran kilidi koy. Gönderileri bir çalışanın hazırlayacaksa kendi şifreni verme; onu ekibine davet et, kendi hesabıyla girsin.

## Dosya nereden indirilir?

Tek adres Pelora'nın [indirme sayfasıdır](/indir). Sayfada "APK indir" düğmesini, altında da "Dosya bilgileri" başlığıyla yayıncıyı, dosyanın adını, sürümünü ve gereken Android sürümünü görürsün. İndirmek için kayıt olman gerekmez.

Arama sonuçlarındaki APK sitelerini ve esnaf grubunda elden ele gezen dosyaları kullanma. Komşuna uygulamayı önereceksen dosyayı değil, sayfanın adresini gönder.

## Sayfada düğme yoksa

Düğmenin yerinde "Kurulum dosyası henüz yayında değil" diye başlayan bir not görüyorsan o sırada indirilecek bir dosya yoktur. Telefonunda bir sorun arama, başka sitelerde de dosya arama. Yeni sürüm eklendiğinde düğme aynı yerde belirir.

O zamana kadar notun altındaki "Tarayıcıda kullan" düğmesiyle giriş yap; zaten giriş yaptıysan orada "Uygulamaya dön" yazar. Tarayıcının menüsünde ana ekrana ekleme seçeneğini bulursan Pelora'ya yine tek dokunuşla ulaşırsın.

## Adım adım kurulum

1. Telefonunun tarayıcısında [Pelora APK sayfasını](/indir) aç.
2. "APK indir" düğmesine bas. Tarayıcı bu tür dosyalar için uyarı gösterirse adresin doğru olduğuna bakıp onayla.
3. İndirme bitince bildirime dokun ya da dosyayı indirilenler klasöründe bul.
4. Android bu kaynaktan uygulama yükleme izni isterse ayarlara geç ve izni yalnız kullandığın tarayıcıya ver.
5. Geri dön, "Yükle" düğmesine bas ve bitmesini bekle.
6. "Aç" düğmesine bas, Pelora hesabınla giriş yap.

## Kurulum iznini ver, sonra geri al

Android, mağaza dışından gelen dosyayı kurmadan önce onu açan uygulamaya güvenip güvenmediğini sorar. İzin Pelora'ya değil, tarayıcına ya da dosya yöneticine verilir. Açık kalırsa yanlışlıkla indirdiğin başka bir dosyanın kurulması da kolaylaşır; işin bitince kapat.

1. Ayarlar'ın arama kutusuna "bilinmeyen" yaz.
2. Bilinmeyen uygulamaları yüklemeyle ilgili sonucu aç.
3. Listeden az önce izin verdiğin uygulamayı seç.
4. İzni kapat. Pelora çalışmaya devam eder.

Android 7'de bu izin uygulama başına değil, güvenlik ayarlarında tek bir anahtardır. Onu da kurulumdan hemen sonra eski haline getir.

## Dosyanın gerçek olduğunu nasıl anlarsın?

### Hızlı kontrol

İndirdiğin dosyanın adını ve boyutunu sayfadaki "Dosya" ve "Boyut" satırlarıyla karşılaştır. Adında Pelora geçmemesi olağandır: ad, yayıncının adıyla, DovrelWorks diye başlar. Adında "mod", "premium" ya da "kilitsiz" geçen dosya Pelora'dan gelmemiştir; açmadan sil. Ad ve boyut taklit edilebildiği için bu yalnız ilk elemedir.

### Kesin kontrol

Sayfadaki "SHA-256" satırı dosyanın parmak izidir: dosyada en ufak değişiklik olsa bu 64 karakterlik değer de değişir. Dosyayı bilgisayara al; Windows'ta PowerShell'e Get-FileHash, Mac'te Terminal'e shasum -a 256 yaz, bir boşluk bırakıp dosyayı pencereye sürükle ve Enter'a bas.

Çıkan değer sayfadakiyle aynı olmalı; harflerin büyük ya da küçük olması fark etmez. Tutmuyorsa kurma, dosyayı silip yeniden indir.

## Telefon uyarı verirse

Telefonun dosyayı taramayı önerirse kabul et ve sonucu bekle. Uygulamanın mağaza dışından geldiğini ya da tanınmadığını söyleyen uyarı, bu tür kurulumlarda olağandır.

Uyarı dosyanın zararlı olduğunu söylüyorsa dur. Play Protect'i ya da virüs korumanı kapatarak geçmeye çalışma; uyarının metnini iletişim sayfasından bize yaz ve cevap gelene kadar tarayıcıdan çalış.

## Nasıl güncellenir?

Mağazadan kurulmadığı için uygulamayı mağaza güncellemez. Ayda bir Pelora'nın simgesine basılı tutup uygulama bilgisini aç, orada yazan sürümü [indirme sayfasındaki](/indir) "Sürüm" satırıyla karşılaştır. Sayfadaki daha yeniyse dosyayı indir ve eskisini kaldırmadan üstüne kur.

Güncellemeyi bayram arifesine ya da indirim sabahına bırakma. Sakin bir saatte yap, ardından uygulamayı açıp takviminin geldiğini gör ve kurulum iznini yine kapat.

## Sorun giderme

- Paket ayrıştırılamadı diyor: Dosya yarım inmiş ya da Android sürümün eski. Sürüme bak, dosyayı silip sağlam bir bağlantıyla yeniden indir.
- Uygulama yüklenmedi diyor: Yer aç. Telefonda başka kaynaktan kurulmuş bir Pelora varsa önce onu kaldır.
- İndirme başlamıyor: Sayfayı Instagram'ın ya da bir sohbet uygulamasının içinden açmış olabilirsin. Adresi asıl tarayıcına yapıştır.
- Dosyayı bulamıyorsun: Tarayıcının menüsünden indirilenler listesini aç.
- İzin anahtarı gri duruyor: Telefonu bir şirket ya da aile denetimi yönetiyor olabilir. Kısıtlamayı aşmaya çalışma, tarayıcıyı kullan.
- Giriş yaptın ama gönderilerin yok: Başka bir e-postayla girmişsin. Çıkış yap, sitede kullandığın hesabı seç.

Bunların hiçbiri işe yaramadıysa destek isterken dört bilgiyi birlikte gönder: telefonunun markası ve modeli, Android sürümü, kurmaya çalıştığın Pelora sürümü ve ekranda çıkan hata yazısı. Şifreni ya da telefonuna gelen doğrulama kodunu yazma; sorunu çözmek için ikisi de gerekmez.

## Telefon markasına göre ipuçları

Menü adları modele ve sürüme göre değişir; aşağıdakiler senin telefonunda hiç çıkmayabilir. Aradığını bulamazsan menülerde dolaşma, Ayarlar'ın üstündeki arama kutusunu kullan.

### Samsung

Yeni modellerde otomatik engelleyici adlı bir koruma, mağaza dışı kurulumu durdurabilir. Dosyayı doğruladıysan yalnız kurulum süresince kapat ve biter bitmez yeniden aç. Buna dokunmak istemiyorsan tarayıcıda kal.

### Xiaomi, Redmi ve POCO

İzin ekranında birkaç saniyelik bir geri sayım çıkabilir; onay düğmesi sayım bitince açılır. Kurulumdan sonraki tarama ekranında önerilen başka uygulamalara dokunma, yalnız Pelora'yı aç.

### Oppo, Realme ve Vivo

Telefon seni kendi uygulama mağazasına yönlendirebilir. Orada benzer adlı bir uygulama görürsen kurma; geri dön ve indirdiğin dosyayla devam et.

### Huawei

Google hizmetleri olmayan modellerde Google ile giriş ve bildirimler çalışmayabilir. Böyle bir telefonda e-posta adresin ve şifrenle giriş yap.

### General Mobile, Casper ve ötekiler

Çoğunda Android'in standart ekranları çıkar, yukarıdaki adımlar aynen geçer. Dosyayı tarayıcıdan değil dosya yöneticisinden açtıysan izni ona vermen ve sonra ondan geri alman gerekir.

## Uygulamayı kaldırmak

Simgeye basılı tut ve kaldırma seçeneğine dokun. Telefonu satacak ya da bir çalışanına vereceksen önce uygulamada hesabından çıkış yap.

Uygulamayı kaldırmak hesabını silmez, planlarını da durdurmaz:

- Planlı gönderilerin saati gelince yine yayınlanır; istemiyorsan önce iptal et.
- Sosyal hesapların bağlı kalır; ayırmak için "Bağlı hesaplar" ekranında "Kes" düğmesini kullan.
- Verilerin hesabında durur; tümüyle silmek istiyorsan sitenin veri silme sayfasındaki yolu izle.

## Kurulumdan sonraki iki dakika

Uygulamada "Gönderiler" ekranını aç ve sitede hazırladıklarının orada olduğunu gör. Sonra indirilenler klasöründeki APK dosyasını sil; artık gerekmiyor, üstelik bir sonraki güncellemede yenisiyle karışır. Son olarak kurulum izninin kapalı olduğuna bir kez daha bak.`
