export { QUESTIONS } from '#guides/catalog/questions/instagram-hashtag-secimi.ts'

/**
 * The whole guide is one template literal, so a backtick, a backslash or a dollar sign followed by
 * an opening brace in the prose needs escaping, while Turkish apostrophes and double quotes do
 * not. The limit of five tags ties the sections together: the layers add up as 1 wide + 2 medium +
 * 2 narrow, the sample caption lists those same five in that order, and each local set holds five.
 * Other figures follow from it: three fixed tags leave 5 - 3 = 2 for the product, and a seasonal
 * swap keeps four. Six test posts alternating two sets give three each, which the final verdict
 * relies on.
 */
export const SOURCE = `Gönderinin altına aklına gelen her etiketi dizdiğin günler geçti. Instagram'da bir gönderi için beş etiketin var; her biri, ürününü arayan birinin gerçekten yazacağı bir söz olmalı. Etiket kimseyi zorla getirmez, yalnız gönderinin ne hakkında olduğunu söyler.

Burada Ayvalık'ta zeytinyağlı sabun yapan küçük bir atölye için sıfırdan bir set kuracağız. Aynı yolu kendi ürününle izlersen yirmi dakika sonra elinde kullanıma hazır beş etiket ve birkaç yedek olur.

## Etiket ne yapar, ne yapmaz?

Etiketi raf tabelası gibi düşün. "Sabun" yazan rafa bakan kişi sabun arıyordur; "Güzel şeyler" yazan rafın önünde kimin durduğunu bilemezsin. Her aday için kendine şunu sor: Bunu arayan biri benim fotoğrafımı görünce aradığını bulmuş olur mu?

Ürünün adı yalnız etiketlerde geçiyorsa önce onu düzelt. "Yeni ürünümüz çıktı" yerine "Lavantalı zeytinyağı sabunu kesime hazır" yaz; aramada açıklamadaki sözler de işe yarar.

## Üç katmanlı set

### Geniş: bir etiket

Ürünün hangi rafa ait olduğunu söyler: #doğalsabun. Altında çok gönderi olduğu için orada göze çarpman zordur; bu katmana bir yerden fazlasını verme.

### Orta: iki etiket

Ürünü ne olduğuyla ve nasıl yapıldığıyla tarif eder: #zeytinyağısabunu ve #elyapımısabun. Müşteri telefonda ürünü hangi sözle soruyorsa buraya onu yaz.

### Dar: iki etiket

Tam o ürünü ya da senin yerini gösterir: #lavantasabunu ve #ayvalıksabunu. Arayanı azdır ama ne istediğini bilir. Ürün değiştikçe ilk değiştireceğin katman budur.

## Aday listeni yirmi dakikada çıkar

1. Son yirmi müşteri mesajını oku ve ürüne ne dediklerini yaz. Sen "soğuk proses" derken onlar "ev sabunu" diyor olabilir.
2. Ürünün malzemesini, kullanıldığı yeri ve satıldığı ilçeyi listeye ekle.
3. Her sözü başına # koyarak Instagram'da ara, çıkan benzer etiketleri not et.
4. Etiketi aç ve ilk dokuz gönderiye bak. Çoğu senin ürününe benzemiyorsa adayı sil.
5. Gönderilerin tarihine bak; aylardır kimsenin kullanmadığı etiketi de sil.
6. Kalanları geniş, orta ve dar diye ayır. Beşini sete al, gerisini yedekte tut.

Sabun atölyesi bu elemede #lavanta etiketini çıkarır, çünkü altında sabun değil tarla fotoğrafları vardır. Yerine #lavantasabunu girer. Tek kelimelik adayların çoğu böyle elenir; yanına ürünün adını ekleyip yeniden ara. Toptan da satıyorsan alıcının sözünü ayrıca not et: otel sahibi "misafir sabunu" diye arar.

## Kaç etiket kullanmalı?

En fazla beş. Eski yazılarda gördüğün upuzun etiket blokları artık geçerli değil; Pelora da Instagram metninde beşten fazlasını hata sayar ve paylaşmadan önce seni uyarır. Uyan üç etiket bulduysan üçte kal, boşluğu ilgisiz sözle doldurma.

Aynı gönderi başka yere de gidecekse seti kısalt. Facebook ve X için üçü geçme, Threads'te tek konu etiketi seç. WhatsApp'tan gönderdiğin metinden etiketleri tümüyle çıkar.

## Uzak duracağın etiketler

- Takip değiş tokuşu: #takibetakip yazan kişi sabun değil takipçi arıyor. Yerine ürünün adını koy.
- Dilek etiketleri: #keşfet yazmak gönderiyi Keşfet'e taşımaz, yalnız beş yerinden birini harcar.
- İlgisiz gündem: Derbi akşamı takım etiketiyle gelen kişi maç görmek ister. O akşam da kendi setini kullan.
- Başkasının markası: Satmadığın bir markanın adı müşteriyi yanıltır. Malzemeyi ya da tarzı yaz.
- Sağlık vaadi: Sabunun bir hastalığa iyi geldiğini ima eden etiket yerine içindekini söyle.

Arattığında hiç sonuç vermeyen ya da uyarıyla açılan etiketi de kullanma; masum görünen bir söz başka içerikler yüzünden kısıtlanmış olabilir.

## Türkçe harfler ve yazım

Türkçe harfli ve harfsiz yazım ayrı sonuçlar verebilir. Hem #elyapımı hem #elyapimi diye ara, hangisinin altında senin ürününe benzeyen gönderi çoksa onu al. İkisini birden koyup iki yer harcama.

Etiket; boşlukta, kesme işaretinde ya da tirede biter. "Ayvalık'ta sabun" demek istiyorsan #ayvalıksabun yaz. Uzun etiketi okunur kılmak için kelimeleri büyük harfle başlatabilirsin: #AyvalıkSabunAtölyesi.

## Açıklamaya mı, ilk yoruma mı?

Etiketleri açıklamanın sonuna, bir satır boşluk bırakarak yaz. İlk yoruma koymak açıklamayı sade gösterir ama sana fazladan etiket hakkı verdiğini düşünme; toplamı yine beşte tut.

Cümlenin içine serpiştirmek okumayı zorlaştırır. Düzgün bir örnek: "Lavantalı zeytinyağı sabunu, 120 gram, 140 TL. Altı hafta rafta kurudu. Kaç kalıp istediğini yaz, ayıralım. #doğalsabun #zeytinyağısabunu #elyapımısabun #lavantasabunu #ayvalıksabunu"

## Yalnız kendi ilçene satıyorsan

Berbere başka şehirden müşteri gelmez. Kargo yapmıyorsan beş etiketin en az üçünde semtinin, ilçenin ya da şehrinin adı geçsin ve gönderiye konum ekle. Şu setleri kendi yerine çevir:

- Berber: #bornovaberber #izmirberber #küçükpark #sakaltıraşı #saçkesimi
- Pastane: #nilüferpasta #bursapastane #özlüce #doğumgünüpastası #butikpasta
- Terzi: #çankayaterzi #ankaraterzi #ayrancı #abiyetadilatı #paçakısaltma
- Kahvaltıcı: #atakumkahvaltı #samsunkahvaltı #atakumsahil #serpmekahvaltı #kuymak

Şehrin adını tek başına yazma; #izmir altında gün batımı fotoğraflarının arasında kaybolursun. Yer adını işinle birleştir. Müşterilerin mahalleni resmi adıyla değil de çarşının, durağın ya da parkın adıyla anıyorsa etikete onların dediğini koy. Hem dükkanda hem kargoyla satıyorsan iki set tut: tezgah haberlerine yerel olanı, paketlenebilen ürünlere ötekini ekle.

## Mevsime göre bir etiketi değiştir

Setin dördü yerinde kalsın, beşincisi takvimle dönsün. Sabun atölyesi nisan sonunda #annelergünühediyesi, düğün mevsiminden önce #nikahşekeri, aralık başında #yılbaşıhediyesi kullanır.

Değişikliği günün kendisinde değil, insanların hediye aramaya başladığı iki hafta öncesinde yap. Fotoğraf da etikete uysun: nikah şekeri arayan kişi tek kalıp sabun değil, kurdelesi bağlanmış küçük paketler görmek ister.

## İşe yarayıp yaramadığını ölç

Hangi müşterinin hangi etiketten geldiğini tek tek göremezsin. Yapabileceğin şey iki seti birbiriyle karşılaştırmak:

1. Yalnız dar etiketleri farklı olan iki set hazırla.
2. Sıradaki altı ürün gönderisinde setleri dönüşümlü kullan, saati değiştirme.
3. Her gönderiden üç gün sonra istatistiklerinde takipçin olmayan kaç kişiye ulaştığına bak.
4. Bu sayıyı ve gelen mesajları setin adıyla birlikte not et.
5. Bir set üç gönderide de öndeyse onu tut; sonuç karışıksa emeğini fotoğrafa ver.

## Kendi etiketini aç

Dükkanının adından kısa bir etiket türet ve önce aratıp başkasının kullanmadığından emin ol. Sonra pakete koyduğun karta yaz: "Sabununu rafına yerleştirince #cundasabunevi ile paylaş, görelim."

Ayda bir bu etiketi ara. Beğendiğin fotoğrafın sahibine teşekkür et, kendi sayfanda kullanmak için izin iste. Bu etiket de beş yerden birini tuttuğu için onu geniş etiketin yerine koy.

## Listeni Pelora'da sakla

Her gönderide aynı sözleri baştan yazmamak için etiketlerini ikiye ayır:

- Hiç değişmeyenler: "Ayarlar" ekranında "İşletme bilgileri" bölümünü aç, "Sabit etiketler" alanlarına yaz. Her yeni gönderinin etiketlerine eklenirler.
- Ürüne göre değişenler: Hemen altındaki "Etiket setleri" bölümünde "Sabun", "Hediye kutusu" gibi adlarla kaydet.
- Yedekler: Telefonunun notlarında tut, mevsim değişince yeniden aratıp ele.

Sabit etiketler de sınıra dahildir. Üç alanın üçünü doldurursan ürüne yalnız iki yer kalır; çok çeşit satıyorsan dükkanının adı ve ilçenle yetin.

## Son gönderinle başla

En son paylaştığın ürünü aç ve etiketlerini tek tek arat. Altında ürününe benzer bir şey çıkmayanları sil. Açılan yerlere bir ürün adı, bir de ilçe etiketi koy; ortaya çıkan beşliyi ilk setin olarak kaydet.`
