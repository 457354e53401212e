/**
 * Three Turkish answers about choosing a planning app. They give no quota or price, so they stay
 * true when limits change. In the second, cancelling old plans comes before removing the
 * permission, to prevent a post going out twice.
 */
export const QUESTIONS = [
  {
    q: 'Ücretsiz bir planlama uygulaması bana yeter mi?',
    a: 'Aylık gönderi sayın ve bağlayacağın hesaplar ücretsiz sınırın içinde kalıyorsa yeter. Hesabı sakin bir aya göre değil, bayram ya da indirim ayındaki gönderi sayına göre yap.',
  },
  {
    q: 'Uygulama değiştirirsem eski gönderilerim silinir mi?',
    a: 'Yayınlanmış gönderilerin platformda kalır. Bekleyen planların ise yeni uygulamaya taşınmaz; aynı gönderi iki kez çıkmasın diye eskisinde iptal et, sonra o uygulamanın iznini kaldır.',
  },
  {
    q: 'Planlama uygulaması takipçi kazandırır mı?',
    a: 'Kendi başına kazandırmaz; yalnız düzenli paylaşmanı kolaylaştırır. Sana belli bir takipçi ya da erişim sayısı vaat eden uygulamayı listenden çıkar.',
  },
]
