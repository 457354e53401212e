/**
 * Answers Turkish questions on turning HEIC photos into JPEG. The answers lean on one rule:
 * convert once from the original and keep that original, because repeated saving and chat apps
 * cost detail. A JPEG also carries just the still frame of a moving photo, which is why the last
 * answer sends the reader to a video instead.
 */
export const QUESTIONS = [
  {
    q: "HEIC'i JPEG'e çevirince kalite düşer mi?",
    a: 'Asıl dosyadan, yüksek kaliteyle bir kez çevirirsen telefonda farkı seçemezsin. Gözle görülür bozulma, aynı kopyayı tekrar tekrar düzenleyip kaydettiğinde başlar.',
  },
  {
    q: 'HEIC ile HEIF aynı şey mi?',
    a: 'Senin işin açısından evet. HEIF biçimin genel adı, HEIC ise telefonların bu biçimdeki fotoğraflara verdiği uzantıdır; ikisini de aynı yollarla çevirirsin.',
  },
  {
    q: 'Çevirdikten sonra HEIC dosyasını silmeli miyim?',
    a: 'Silme. JPEG kopyan kırpılmış ve küçültülmüş olabilir; aynı üründen hikaye ya da afiş hazırlamak istediğinde tam boy aslına ihtiyacın olur.',
  },
  {
    q: 'Fotoğrafı kendime mesajla göndersem çevrilir mi?',
    a: 'Çoğu sohbet uygulaması fotoğrafı JPEG yapar ama bunu yaparken küçültür. Kumaşın dokusu ya da takının işçiliği görünsün istiyorsan bu yolu kullanma.',
  },
  {
    q: 'Hareketli fotoğraf çevrilince ne olur?',
    a: 'JPEG yalnız duran kareyi taşır; hareket ve ses kopyaya geçmez. Hareketi de paylaşmak istiyorsan fotoğrafı telefonunda video olarak kaydet ve o videoyu yükle.',
  },
]
