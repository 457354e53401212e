/**
 * Answers Turkish questions on the story format of 1080 x 1920 pixels, which is 9:16. A wider
 * photo fills the screen by losing its sides: one of 1080 x 1350 grows to 1536 x 1920, so 228
 * pixels fall away on each side. The same care for space explains the limit of five price lines
 * per story.
 */
export const QUESTIONS = [
  {
    q: 'Hikaye ile Reels aynı boyutta mı?',
    a: "Evet, ikisini de 1080 x 1920 piksel hazırlarsın. Reels'te açıklama altta, düğmeler sağda daha çok yer kapladığı için yazını biraz daha yukarıya ve ortaya al.",
  },
  {
    q: 'Hikayem neden yakınlaştırılmış gibi çıkıyor?',
    a: 'Fotoğrafın 9:16 oranından daha geniş olduğu için ekranı doldururken yanları dışarıda kalıyor. Paylaşmadan önce iki parmağınla küçült ya da fotoğrafı hikaye ölçüsünde hazırla.',
  },
  {
    q: 'Öne çıkanların kapağını nasıl hazırlamalıyım?',
    a: 'Hikaye ölçüsünde bir görsel kullan, simgeyi ya da ürünü tam ortaya koy. Kapak küçük bir daire olarak kırpıldığı için üstüne yazı yazma; adını altındaki başlığa yaz.',
  },
  {
    q: 'Uzun bir fiyat listesini hikayeye nasıl sığdırırım?',
    a: 'Yazıyı küçültme, listeyi böl. Her hikayeye en fazla beş satır koy, hepsini güvenli alanda tut ve en üste günün tarihini yaz ki eski fiyatla gelen olmasın.',
  },
  {
    q: 'Hikaye 24 saat sonra tamamen silinir mi?',
    a: 'Takipçilerinin önünden kalkar ama arşiv ayarın açıksa sen görmeye devam edersin. Kalmasını istediğin hikayeyi profilindeki öne çıkanlara ekleyebilirsin.',
  },
]
