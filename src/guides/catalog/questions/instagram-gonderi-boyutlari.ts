/**
 * Answers Turkish questions on post sizes, with 1080 x 1350 pixels as the usual choice. The
 * profile grid shows a 3:4 piece from the middle of each post, which explains the cut sides. For a
 * square of 1080 x 1080 that piece is 1080 x 3 / 4 = 810 pixels wide, so 135 pixels disappear on
 * the left and 135 on the right.
 */
export const QUESTIONS = [
  {
    q: 'Ürün fotoğrafı için en iyi Instagram boyutu hangisi?',
    a: 'Çoğu ürün için 1080 x 1350 piksellik dikey gönderi. Tepsi ya da tabak gibi yuvarlak bir ürünü tepeden çektiysen kareyi seç, böylece üstte ve altta boş yer kalmaz.',
  },
  {
    q: 'Daha büyük fotoğraf yüklersem daha net olur mu?',
    a: 'Instagram büyük fotoğrafı zaten küçülterek gösterir, bu yüzden 1080 pikselden geniş bir dosya sana pek bir şey kazandırmaz. Netlik istiyorsan ışığı artır ve merceği sil.',
  },
  {
    q: 'Gönderim akışta tam, profilimde neden kesik?',
    a: 'Profil ızgarası her gönderinin ortasından 3:4 oranında bir parça gösterir. Kare ve yatay fotoğrafların yanları bu yüzden görünmez; üstüne dokunduğunda fotoğrafın tamamı açılır.',
  },
  {
    q: 'Paylaştığım gönderinin boyutunu değiştirebilir miyim?',
    a: 'Yayındaki fotoğrafın çerçevesini değiştiremezsin. Ürün kötü kesildiyse gönderiyi arşivle ve fotoğrafın aslını doğru biçimde yeniden paylaş.',
  },
  {
    q: 'Bütün gönderilerim aynı boyutta mı olmalı?',
    a: 'Şart değil, çünkü profilinde hepsi aynı büyüklükte kutularda görünür. Yine de tek biçimde kalırsan çekerken ne kadar pay bırakacağına elin alışır.',
  },
]
