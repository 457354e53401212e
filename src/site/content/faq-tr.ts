/*
 * Holds the Turkish questions and answers for Pelora and for Ardena as plain data: titled groups,
 * each with a list of question and answer pairs. Nothing is computed or sorted, so the order of
 * the arrays is the order in which a page that walks them shows the text. The answers make
 * promises about how the apps behave, such as posting only after approval, so a change in that
 * behaviour means a change here. Shorter lists for the landing and features pages repeat some of
 * these answers in nearly the same words.
 */
import type { FaqGroup } from './faq-item.ts'

/**
 * The answer about phones offers the Android app only if its file is published, because the
 * download page has a state without a button; dropping that condition would send readers to a file
 * that may not be there yet. The answer about deleting data quotes the confirmation word SİL, with
 * the dotted capital İ, and readers will type it as they see it, so it has to equal what the
 * settings accept. Answers with an apostrophe after a name sit in double quotes, those that quote
 * button labels in single quotes, which saves escaping.
 */
export const FAQ_GROUPS_TR: FaqGroup[] = [
  {
    title: 'Genel',
    items: [
      {
        q: 'Pelora nedir?',
        a: "Pelora, Dovrel Works'ün paylaşım uygulamasıdır. Ürününün fotoğrafını yüklersin; her platform için açıklamayı ve etiketleri yazar, fotoğrafa uygun çerçeveyi önerir. Sen okuyup onaylarsın, o paylaşır.",
      },
      {
        q: 'Kimler kullanabilir?',
        a: 'Ürününü sosyal medyada göstermek isteyen herkes: fırın, butik, atölye, kafe, evden satış yapanlar ve içerik üreticileri. Tasarım ya da reklam bilgisi gerekmez.',
      },
      {
        q: 'Telefonda kullanabilir miyim?',
        a: "Evet. Pelora telefonda, tablette ve bilgisayarda tarayıcıdan çalışır. iPhone'da ana ekranına ekleyebilirsin. Android uygulamasını da, dosyası yayındaysa indirme sayfasından kurabilirsin.",
      },
      {
        q: 'Diğer Dovrel Works siteleri için ayrı hesap gerekir mi?',
        a: 'Hayır. Tek hesap hepsinde geçer; bir kez giriş yapman yeter.',
      },
    ],
  },
  {
    title: 'Paylaşım ve hesaplar',
    items: [
      {
        q: 'Hangi platformlarda paylaşım yapabilirim?',
        a: 'Metin ve görsel Instagram, Facebook Sayfası, TikTok, YouTube, X ve LinkedIn için hazırlanır. Bağlı hesaplar bölümünden bağlayabildiğin hesaplarda doğrudan paylaşılır; diğerleri için hazır metni ve görseli indirip kendin paylaşırsın.',
      },
      {
        q: "Instagram'ı bağlamak için ne gerekiyor?",
        a: "Profesyonel bir hesap, yani işletme ya da içerik üreticisi hesabı. Ayarlardaki Bağlı hesaplar bölümünden Instagram'ı seç ve Instagram'ın izin ekranında onay ver. Kişisel hesaplarda otomatik paylaşım yapılamaz.",
      },
      {
        q: 'Metinleri kim yazıyor?',
        a: 'Taslağı yapay zekâ, fotoğrafa ve ürünün adına bakarak yazar. Her kelimesini değiştirebilirsin; sen onaylamadan hiçbir şey paylaşılmaz.',
      },
      {
        q: 'Gönderiyi ileri bir tarihe planlayabilir miyim?',
        a: 'Evet. Günü ve saati seç; vakti gelince Pelora gönderini kendisi yayınlar.',
      },
    ],
  },
  {
    title: 'Gizlilik ve veriler',
    items: [
      {
        q: 'Hesabımdaki hangi bilgilere erişiliyor?',
        a: 'Yalnızca paylaşım iznine, profil adına ve gönderilerinin yorumlarıyla etkileşim sayılarına. Takipçi listen alınmaz. Özel mesajların ancak mesaj iznini verirsen okunur: Mesajlar ekranında yanıtlaman ve müşterilerinin en çok neyi sorduğunu görmen için.',
      },
      {
        q: 'Hesabımı ve verilerimi nasıl silerim?',
        a: 'Bağlı hesaplar bölümünde bir hesabın bağlantısını kestiğinde o hesabın izni hemen kalkar. Her şeyi silmek için ayarlardan hesabını sil ve onay için SİL yaz: Pelora ve Ardena’daki her şey silinir: gönderiler, görseller, siparişler, müşteriler, ürün kartları, bağlı hesaplar ve ayarlar; sosyal medya izinleri geri alınır. Giriş yapamıyorsan iletişim formundan bize yaz.',
      },
      {
        q: 'Çerezleri nasıl yönetirim?',
        a: 'Çerez bildiriminde "Kabul et" hepsine izin verir, "Reddet" yalnızca zorunlu olanları bırakır. Seçimini sonradan ayarlardaki "Gizlilik ve reklam" bölümünden değiştirebilirsin.',
      },
    ],
  },
  {
    title: 'Destek',
    items: [
      {
        q: 'Bir sorun olursa kime yazayım?',
        a: 'İletişim sayfasındaki formdan bize yaz. Hangi ekranda ne olduğunu kısaca anlatırsan daha çabuk çözeriz.',
      },
    ],
  },
]

/**
 * The question about phones is worded exactly as in the Pelora groups, but its answer differs:
 * here nothing needs installing. Question text is therefore unique within either list but not
 * across both, which matters if the two are ever merged and keyed by question. The answer on store
 * systems sorts them by direction: products are written to some, imported from others, and read by
 * XML from the rest. Ticimax stands in two of these groups and WooCommerce in two, so neither
 * repetition is a slip.
 */
export const SHOP_FAQ_GROUPS_TR: FaqGroup[] = [
  {
    title: 'Genel',
    items: [
      {
        q: 'Ardena nedir?',
        a: 'Ardena, esnaf ve internetten satış yapan mağazalar için dükkan masasıdır. Bugün özeti, ürün fotoğrafından açıklama, koleksiyonlar, paylaşım takvimi, mağaza bağlantıların ve esnaf topluluğu tek ekranda durur.',
      },
      {
        q: "Pelora'dan farkı ne?",
        a: 'Pelora sosyal medya paylaşımına, Ardena dükkanının gününe bakar. İkisine de aynı Dovrel Works hesabıyla girersin.',
      },
      {
        q: 'Telefonda kullanabilir miyim?',
        a: 'Evet. Ardena telefonunun tarayıcısında çalışır; bir şey kurman gerekmez.',
      },
    ],
  },
  {
    title: 'Ardena ve otomasyon',
    items: [
      {
        q: 'Hangi e-ticaret altyapılarına bağlanıyor?',
        a: "Ürünlerini Shopify, WooCommerce, ikas ve Ticimax'e yazar. Trendyol, Hepsiburada ve WooCommerce'taki ürünlerini içe aktarır, stok ve fiyatlarını günceller. IdeaSoft, T-Soft ve Ticimax'teki ürünlerini XML ile alır. Hepsi sen düğmeye basınca olur.",
      },
      {
        q: 'Ben onaylamadan bir şey değişir mi?',
        a: 'Hayır. Kampanya önerileri taslak olarak gelir. Sen onaylayana kadar hiçbir şey yayınlanmaz, tek kuruş harcanmaz.',
      },
    ],
  },
]
