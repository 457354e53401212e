/**
 * The fixed Turkish sentences that the server is known to send, then those that waiting for a job, opening a photo and
 * uploading end with. A key is a whole message, full stop included.
 */
export const SERVER_MESSAGES_EN: Record<string, string> = {
  'Aylık harcama tavanı aşılamaz.': "The monthly spending cap can't be exceeded.",
  'Bağlantı koptu': 'Connection lost',
  'Başarısız paylaşım yeniden kuyruğa alındı.': 'The failed post was queued again.',
  'Bu bağlantı şu an kapalı. Kullanmak için destekten iste.':
    'This connection is off right now. Ask support to use it.',
  "Bu paylaşım Instagram'da zaten yayında.": 'This post is already live on Instagram.',
  'Bu paylaşım zaten yayında.': 'This post is already live.',
  'Instagram yayını durdu: bağlantı yenilenecek.':
    'Instagram publishing stopped: the connection will be renewed.',
  "Instagram'da yayınlandı": 'Published on Instagram',
  'Paylaşım bulunamadı.': 'Post not found.',
  'Platform içeriği reddetti': 'The platform rejected the content',
  'X yanıtı okunamadı.': "Couldn't read the reply from X.",
  'Yalnızca başarısız paylaşımlar yeniden kuyruğa alınabilir.': 'Only failed posts can be queued again.',
  'Yorumlar kapatıldı.': 'Comments turned off.',
  'Bu manken henüz hazırlanıyor.': 'This model is still being prepared.',
  'Bugünkü üretim sınırına ulaşıldı.': "Today's generation limit is reached.",
  'Giydirme şu an kapalı (harcama tavanı kapalı). Kullanmak için destekten iste.':
    'Try-on is off right now (spending cap is off). Ask support to use it.',
  'Giydirme şu an kapalı. Kullanmak için destekten iste.': 'Try-on is off right now. Ask support to use it.',
  'Giydirme şu an kapalı.': 'Try-on is off right now.',
  'Görsel dönmedi': 'No image came back',
  'Manken bulunamadı.': 'Model not found.',
  'Şimdilik yalnızca fotoğraf taslağa eklenir.': 'For now only photos can be added to a draft.',
  'Sonuç bulunamadı.': 'Result not found.',
  'Sonuç görseli geçersiz.': 'The result image is invalid.',
  'Üretim başarısız.': 'Generation failed.',
  'Ürün görseli okunamadı. JPEG, PNG veya WebP yükle.':
    "Couldn't read the product image. Upload a JPEG, PNG or WebP.",
  'Video başlatılamadı': "The video couldn't be started",
  'Bu video boş. Başka bir video seç.': 'This video is empty. Pick another one.',
  'Video çok büyük. Daha kısa bir video seç.': 'The video is too large. Pick a shorter one.',
  'Video bulunamadı.': 'Video not found.',
  'Video işlemi yok.': 'No video job.',
  'Video şu an kapalı. Kullanmak için destekten iste.': 'Video is off right now. Ask support to use it.',
  'Video üretilemedi': "The video couldn't be generated",
  'Video üretilemedi.': "The video couldn't be generated.",
  'Bu fotoğraf okunamadı. JPEG olarak tekrar dene.': "This photo couldn't be read. Try again as a JPEG.",
  'Bu fotoğraf okunamadı. Dosyası eksik ya da bozuk olabilir: başka bir fotoğraf seç.':
    "This photo couldn't be read. Its file may be incomplete or damaged: pick another photo.",
  'Şu an kapalı': 'Off right now',
  'Kalanı işletme sahibinin işi.': "The rest is the owner's work.",
  'Bio sayfanı aç; müşteriler tek linkten ulaşsın.':
    'Turn on your bio page so customers reach you from one link.',
  'Bir platform daha bağla.': 'Connect one more platform.',
  'İlk hesabını bağla.': 'Connect your first account.',
  'Haftada en az üç gönderi paylaş.': 'Share at least three posts a week.',
  'Önümüzdeki günlere bir gönderi planla.': 'Schedule a post for the coming days.',
  'Gelen mesajları yanıtsız bırakma.': 'Leave no message unanswered.',
  'İşletme adını, telefonunu ve adresini tamamla.': 'Complete your business name, phone and address.',
  Aktif: 'Active',
  'Pasif – Özellik kapalı': 'Inactive – Feature off',
  'Hava verisi bağlı değil': 'Weather data not connected',
  "Hata – Hava durumu anahtarı geçersiz (admin › API'ler)": 'Error – Weather key invalid (admin › APIs)',
  'Aktif – OpenWeather şu an yanıt vermiyor': "Active – OpenWeather isn't responding right now",
  'İşlem başarısız oldu': 'That did not work',
  'İşlem zaman aşımına uğradı. Lütfen daha sonra tekrar deneyin.': 'That took too long. Try again later.',
  'Bu fotoğrafı açmak için internet gerekiyor. Bağlantını kontrol edip tekrar dene.':
    'Opening this photo needs the internet. Check your connection and try again.',
  'Fotoğrafı açan bölüm yüklenemedi. Sayfayı yenileyip tekrar dene.':
    "The part that opens photos couldn't be loaded. Reload the page and try again.",
  'Görsel yüklenemedi': "The image couldn't be loaded",
  'Görsel alınamadı': "The image couldn't be fetched",
  'Fotoğraf hazırlanamadı.': "The photo couldn't be prepared.",
  'Bu tarayıcı fotoğrafı hazırlayamadı. Başka bir tarayıcı dene.':
    "This browser couldn't prepare the photo. Try another browser.",
  'Dosya okunamadı': "The file couldn't be read",
  'Yükleme tamamlanamadı. Yeniden dene.': "The upload couldn't be finished. Try again.",
}
