/**
 * Answers three Turkish questions on planning posts ahead. The last one goes by the state on the
 * post's page: a draft means the plan was never saved, while a failed post gives its reason there.
 * Reconnecting the account comes before trying again, as the retry needs a working connection.
 */
export const QUESTIONS = [
  {
    q: 'Gönderileri kaç gün önceden planlamalıyım?',
    a: 'Fiyat ve stok bilgisi taşıyan gönderiler için bir hafta iyi bir süredir. Bayram tebriği ya da bakım önerisi gibi değişmeyecek olanları haftalar öncesinden planlayabilirsin.',
  },
  {
    q: 'Planladığım gönderinin metnini değiştirebilir miyim?',
    a: "Evet, saati gelmeden gönderiyi takvimden aç, açıklamayı düzelt ve kaydet. Yayınlandıktan sonra ise değişikliği Instagram'ın kendi uygulamasında yapman gerekir.",
  },
  {
    q: 'Planlı gönderi saatinde çıkmazsa ne yapmalıyım?',
    a: 'Gönderinin sayfasını aç ve durumuna bak. Taslak görünüyorsa plan kaydedilmemiştir; gönderilemediyse sebebi orada yazar. Hesabı yeniden bağlaman isteniyorsa önce onu yap, sonra aynı gönderiyi tekrar dene.',
  },
]
