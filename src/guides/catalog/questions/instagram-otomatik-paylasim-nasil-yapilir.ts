/**
 * Tells Turkish readers how automatic posting behaves, in the same four steps as
 * how-to-auto-post-to-instagram.ts. The order follows a post's life: waiting with the phone off,
 * the approved connection, the draft before it goes out, and the correction afterwards. After
 * publication a change is made in the Instagram app, no longer in the schedule.
 */
export const QUESTIONS = [
  {
    q: 'Paylaşım saatinde telefonumun açık olması gerekir mi?',
    a: "Gerekmez. Planı kaydettiğin anda gönderi Pelora'da bekler ve saati gelince oradan yayınlanır; telefonun kapalı ya da çekmiyor olabilir.",
  },
  {
    q: 'Otomatik paylaşım hesabımı tehlikeye atar mı?',
    a: "Instagram'ın kendi izin ekranıyla kurulan bağlantı, Instagram'ın bu iş için sunduğu yoldur. Asıl uzak durman gerekenler şifreni isteyen ya da senin adına toplu takip ve beğeni yapan araçlardır.",
  },
  {
    q: 'Ben görmeden bir şey paylaşılır mı?',
    a: "Hazırladığın gönderi önce taslak olur. Metni okuyup paylaşana ya da planını kaydedene kadar Instagram'a gitmez; planladıktan sonra da saatinden önce iptal edebilirsin.",
  },
  {
    q: 'Otomatik çıkan gönderiyi sonradan düzeltebilir miyim?',
    a: 'Evet, yayınlandıktan sonra öteki gönderilerinden bir farkı kalmaz. Açıklamadaki yanlışı Instagram uygulamasında gönderiyi düzenleyerek giderebilirsin.',
  },
]
