/**
 * Three Turkish answers about getting the app onto a phone, for a guide without an English
 * version. The first two hold only while Android users install from the download page and iPhone
 * users work in the browser.
 */
export const QUESTIONS = [
  {
    q: "Pelora neden Google Play'de yok?",
    a: "Uygulamayı şimdilik Dovrel Works doğrudan kendi sitesinden dağıtıyor. Bir mağazada ya da başka bir sitede aynı adla uygulama görürsen kurma; dosyayı yalnız Pelora'nın indirme sayfasından al.",
  },
  {
    q: "APK dosyasını iPhone'a kurabilir miyim?",
    a: "Kuramazsın, APK yalnız Android telefonlarda açılır. iPhone'da Pelora'ya tarayıcıdan giriş yap; aynı hesabı, aynı gönderileri ve aynı takvimi görürsün.",
  },
  {
    q: 'Telefon değiştirince gönderilerim kaybolur mu?',
    a: 'Kaybolmaz, çünkü gönderilerin ve planların hesabında saklanır. Yeni telefonunda uygulamayı indirme sayfasından yeniden kur ve eskisinde kullandığın hesapla giriş yap.',
  },
]
