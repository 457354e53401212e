export { QUESTIONS } from '#guides/catalog/questions/e-ticaret-urun-gorseli-ipuclari.ts'

/**
 * The six numbered shots are the backbone, and later passages refer to them by number or role: the
 * gift-wrap shot is called the seventh, the returns advice moves the scale shot to second place,
 * and the closing paragraph spreads six shots over weeks. Adding or dropping one means changing
 * those too. The sample file name follows its step in order: product, colour, then sequence
 * number. "Detaylı konu" stands directly before "alanına", which makes texts.test.ts look for it
 * on the screens, whereas the buyer's quoted complaint is not followed by such a word. Guide links
 * use Turkish slugs under /rehber/.
 */
export const SOURCE = `Dükkanda müşteri çantayı eline alır, içini açar, omzuna takıp aynaya bakar. İnternette bunların hepsini onun yerine fotoğrafların yapmak zorunda. Eksik kalan her kare ya bir soru mesajı ya da bir iade olarak geri döner.

Bu rehber bir deri çanta üzerinden, ürün sayfasına hangi kareleri hangi sırayla koyacağını anlatıyor. Zemini, ışığı ve oranı bir kez belirleyince aynı düzeni bütün kataloğuna uygulayabilirsin.

## İyi görsel hangi soruları cevaplar?

Ürün sayfanı, ürünü hiç görmemiş birine göster ve yazıları elinle kapat. Şu dört soruya yalnız fotoğraflara bakarak cevap verebiliyor mu?

- Bu ne, kutudan tam olarak ne çıkacak?
- Ne kadar büyük?
- Neyden yapılmış, dokusu nasıl?
- Kullanırken nasıl duruyor?

Hangi soruda takılırsa önce onu cevaplayan kareyi çek.

## Her ürün için altı kare

1. Ana kare: Çanta önden, düz zeminde, tek başına.
2. Arka ve yan: Derinliği ve arka cebi görünsün.
3. İç: Fermuar açık, bölmeler seçiliyor.
4. Yakın çekim: Dikiş, toka ve derinin dokusu.
5. Ölçek: Yanında bir telefon ya da içinde bir defter.
6. Kullanım: Omuzda; takan kişinin boyunu açıklamaya yaz.

Listeyi ürününe çevir: balda iç karenin yerini etiket ve kaşıktan akış, ayakkabıda taban alır. Makinen yoksa dert etme, altısı da [telefonla çekilir](/rehber/telefonla-urun-fotografi-cekme).

Takım halinde sattığın üründe ana kareye kutudan çıkacak her parçayı koy. Altı fincanlık takımın fotoğrafında altı fincan ve altı tabak sayılabilmeli. Yılbaşı ya da Anneler Günü öncesinde yedinci bir kare ekle: ürünün, alıcının eline geçeceği hediye paketi.

## Arka planı bir kez seç

Ana karelerin hepsinde aynı zemini kullan; ürünler listede yan yana gelince tek dükkandan çıktıkları belli olsun. Büyük bir beyaz fon kartonu çoğu ürüne yeter. Beyaz havlu ya da porselen satıyorsan kenarları kaybolmasın diye açık gri al.

Ahşap masayı, kahve fincanını ve kuru çiçeği kullanım karesine sakla. Pazar yerinde satıyorsan çekimden önce satıcı panelindeki görsel kurallarını oku; ana karede beyaz zemin isteyebilir, yazıyı ve logoyu reddedebilir.

## Rengi doğru gösteren ışık

- Bütün renk seçeneklerini aynı gün, aynı pencerenin önünde çek; yoksa taba ile kahve birbirine karışır.
- Vitrin spotlarını kapat. Sarı ışık laciverti siyaha, beyazı kreme çevirir.
- Rugan, cam ve metalde parlamayı kesmek için pencereye ince beyaz bir kumaş as.
- Çekimden sonra ürünü ekranın yanına tut; renk tutmuyorsa düzenlemeye geçmeden ışığı düzelt.

## Her satış kanalına uyan oran

Kendi sitende ürün kutularının biçimine bak ve bütün kataloğu o oranda hazırla. Instagram'da 4:5, yani 1080 x 1350 piksel kullan; kare ve yatay seçenekler [gönderi boyutlarında](/rehber/instagram-gonderi-boyutlari) anlatılıyor.

Çekerken çantanın her yanında bir karış boşluk bırakırsan aynı fotoğraftan hem kare hem dikey çıkar. Site için tam boy dosyayı sakla, çünkü müşteri orada dikişi büyütüp bakar. Öteki ağların çerçeveleri [görsel ölçüleri rehberinde](/rehber/sosyal-medya-gorsel-olculeri) duruyor.

## Düzenle ama ürünü değiştirme

1. Eğri duran kareyi düzelt.
2. Ürünü her fotoğrafta aynı büyüklükte kalacak şekilde kırp.
3. Zemin griye çalıyorsa parlaklığı artır; doku kaybolmadan dur.
4. Zemindeki tozu sil; derinin kendi damarına ve izine dokunma.
5. Dosyayı ürünün adı, rengi ve sırasıyla kaydet: postaci-canta-taba-1.jpg.

Satıcı paneli iPhone'dan gelen dosyayı kabul etmiyorsa [HEIC fotoğrafı JPEG'e çevirmen](/rehber/heic-fotografi-instagrama-yukleme) gerekir.

## İadeye yol açan hatalar

- Ölçeksiz küçük ürün: Yakından çekilen küpe kocaman görünür. Bir kareyi kulakta çek.
- Satılmayan aksesuar: Çantanın yanındaki cüzdan hediye sanılır. Ana kareden çıkar.
- Tek fotoğrafla beş renk: Müşteri yeşili hayal eder, başka bir yeşil gelir. Her rengi ayrı çek.
- Eski parti: Toka değiştiyse fotoğraf da değişmeli.
- Gizlenen kusur: İkinci el ya da seri sonu üründe çiziği yakından göster.

Ayda bir iade sebeplerini oku. "Beklediğimden küçük" diyen varsa o ürünün ölçek karesini ikinci sıraya al.

## Katalogdan gönderiye

Sosyal medyada beyaz zeminli ana kare yerine kullanım karesiyle başla. Fotoğrafın gösteremediğini, örneğin çantanın ağırlığını ve içine dizüstü bilgisayar sığıp sığmadığını [açıklamada söyle](/rehber/urun-fotografi-aciklamasi-yazma).

Pelora'da [ürün gönderisi hazırlarken](/create) bu bilgileri "Detaylı konu" alanına yaz. Her gönderi tek fotoğraf taşıdığı için altı karen haftalara yayılır: bu hafta omuzdaki çanta, haftaya dikişin yakın çekimi.`
