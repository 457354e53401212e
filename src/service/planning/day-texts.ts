import type { Bilingual } from '#core/config/locale.ts'

/** What any shop can post on a built-in day as it stands. No text names a product, a price or an offer. */
export const DAY_TEXTS: Record<string, Bilingual> = {
  yilbasi: {
    tr: 'Yeni yılın ilk gününden merhaba! Geçen yıl yanımızda olan herkese teşekkür ederiz. Yeni yıl hepimize sağlık, huzur ve bereket getirsin.',
    en: 'Hello from the first day of the year! Thank you to everyone who stood by us last year. May the new one bring us all health, peace and plenty.',
  },
  sevgililer: {
    tr: 'Sevdiğini söylemek için küçük bir şey yeter. Ne seçeceğinize karar veremediyseniz bize yazın, birlikte bakalım. Sevgililer Günü’nüz kutlu olsun!',
    en: 'A small thing is enough to say “I love you”. If you cannot decide, write to us and we will look together. Happy Valentine’s Day!',
  },
  kadinlar: {
    tr: 'Evde, işte, tezgâhın iki yanında emek veren bütün kadınlara teşekkür ederiz. 8 Mart Dünya Kadınlar Günü kutlu olsun.',
    en: 'Thank you to all women for their work, at home, in their jobs and on both sides of the counter. Happy International Women’s Day.',
  },
  '23nisan': {
    tr: 'Bugün söz çocukların. Bütün çocukların yüzü hep gülsün. 23 Nisan Ulusal Egemenlik ve Çocuk Bayramı kutlu olsun!',
    en: 'Today belongs to the children. May they always have a reason to smile. Happy National Sovereignty and Children’s Day!',
  },
  '1mayis': {
    tr: 'Her işin arkasında birinin alın teri var. Emek veren herkesin 1 Mayıs Emek ve Dayanışma Günü kutlu olsun.',
    en: 'Behind every job well done is somebody’s hard work. Happy Labour Day to all who do it.',
  },
  '19mayis': {
    tr: 'Mustafa Kemal Atatürk’ü saygıyla anıyoruz. Gençlerin ve hep genç kalanların 19 Mayıs Gençlik ve Spor Bayramı kutlu olsun.',
    en: 'We remember Mustafa Kemal Atatürk with respect. Happy Youth and Sports Day to the young, and to all who stay young.',
  },
  '15temmuz': {
    tr: '15 Temmuz Demokrasi ve Milli Birlik Günü’nde şehitlerimizi rahmetle, gazilerimizi minnetle anıyoruz.',
    en: 'On Democracy and National Unity Day, in memory of those who lost their lives, and with gratitude to those who were wounded.',
  },
  '30agustos': {
    tr: 'Bu zaferi bize armağan edenlere saygı ve minnetle. 30 Ağustos Zafer Bayramımız kutlu olsun!',
    en: 'With respect and gratitude to those who gave us this day. Happy Victory Day!',
  },
  '29ekim': {
    tr: 'Cumhuriyet hepimizin ortak evi. Nice yıllara, hep birlikte. 29 Ekim Cumhuriyet Bayramımız kutlu olsun!',
    en: 'The Republic is the home we all share. Here is to many more years together. Happy Republic Day!',
  },
  '10kasim': {
    tr: 'Cumhuriyetimizin kurucusu Gazi Mustafa Kemal Atatürk’ü saygı, minnet ve özlemle anıyoruz.',
    en: 'In memory of Mustafa Kemal Atatürk, the founder of our Republic, with respect and gratitude.',
  },
  ogretmenler: {
    tr: 'Hepimizin adını unutmadığı bir öğretmeni var. Bugün ona bir teşekkür göndermenin tam sırası. Öğretmenler Günü kutlu olsun!',
    en: 'We all have a teacher whose name we never forgot. Today is the day to send them a thank-you. Happy Teachers’ Day!',
  },
  'yilbasi-gecesi': {
    tr: 'Bir yılı daha birlikte bitiriyoruz. Sofranız şen, sevdikleriniz yanınızda olsun. Şimdiden mutlu yıllar!',
    en: 'Another year together comes to its end. May your table be merry and your loved ones near. Happy New Year!',
  },
  anneler: {
    tr: 'Hakkı ödenmez ama gönlü alınır. Annenize ne seçeceğinizi düşünüyorsanız bize yazın. Bütün annelerin Anneler Günü kutlu olsun!',
    en: 'We can never repay her, but we can make her smile. If you are wondering what to choose, write to us. Happy Mother’s Day!',
  },
  babalar: {
    tr: '“Bir şey istemem” der ama hatırlanınca en çok o sevinir. Bütün babaların Babalar Günü kutlu olsun!',
    en: 'He says he wants nothing, and is the happiest of all to be remembered. Happy Father’s Day!',
  },
  okul: {
    tr: 'Ziller yeniden çalıyor. Öğrencilere başarı, öğretmenlere ve velilere kolaylık dileriz. Güzel bir yıl olsun!',
    en: 'The bells are ringing again. Good luck to the pupils, and strength to teachers and parents. Have a good school year!',
  },
  'efsane-cuma': {
    tr: 'Efsane Cuma geldi. Alışveriş listenizde küçük esnafa da yer açın. Aklınızdaki ürünü bize yazın, yardımcı olalım.',
    en: 'Black Friday is here. Keep a place for small shops on your list. Tell us what you have in mind and we will help.',
  },
  ramazan: {
    tr: 'Hoş geldin Ramazan. Sofralarınız bereketli, gönlünüz ferah olsun. Herkese hayırlı Ramazanlar dileriz.',
    en: 'Welcome, Ramadan. May your tables be plentiful and your hearts at ease. We wish everyone a blessed month.',
  },
  'ramazan-arife': {
    tr: 'Yarın bayram, tatlı telaş başladı. Son bir eksiğiniz kaldıysa bize yazın. Şimdiden iyi bayramlar!',
    en: 'Eid is tomorrow, and the happy rush has begun. If one last thing is missing, write to us. Eid Mubarak in advance!',
  },
  'ramazan-bayrami': {
    tr: 'Büyüklerin ellerinden, küçüklerin gözlerinden öperiz. Sevdiklerinizle, ağız tadıyla nice bayramlara. Ramazan Bayramınız kutlu olsun!',
    en: 'Our warmest wishes to young and old. May you spend many sweet holidays with those you love. Eid Mubarak!',
  },
  'kurban-arife': {
    tr: 'Yarın bayram. Yola çıkanlara iyi yolculuklar, hazırlık yapanlara kolaylıklar dileriz. Şimdiden iyi bayramlar!',
    en: 'Eid is tomorrow. Safe travels to those on the road, and an easy day to those getting ready. Eid Mubarak in advance!',
  },
  'kurban-bayrami': {
    tr: 'Bayram paylaştıkça güzel. Sofranız kalabalık, gönlünüz hoş olsun. Kurban Bayramınız kutlu olsun!',
    en: 'A feast is best when it is shared. May your table be crowded and your heart glad. Eid Mubarak!',
  },
}
