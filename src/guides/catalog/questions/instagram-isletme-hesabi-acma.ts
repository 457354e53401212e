/**
 * Answers Turkish questions on switching to a business account. It agrees with
 * instagram-business-account-setup.ts on the main facts: the switch is free, followers and posts
 * stay, the account can't be private, and going back ends the insights and the scheduled posts.
 * The tax answer differs in wording, as this one sends the reader to an accountant.
 */
export const QUESTIONS = [
  {
    q: 'İşletme hesabına geçmek ücretli mi?',
    a: 'Hayır, geçiş de istatistikler de ücretsizdir. Yalnız reklam verirsen ya da ücretli bir aboneliği kendin seçersen ödeme yaparsın; geçiş için para isteyene güvenme.',
  },
  {
    q: 'Geçince takipçilerim ve gönderilerim silinir mi?',
    a: 'Silinmez; kullanıcı adın, takipçilerin, gönderilerin ve mesajların aynen kalır. Değişen tek önemli şey, hesabını artık gizli tutamaman.',
  },
  {
    q: 'İşletme hesabı için vergi levhası gerekir mi?',
    a: 'Instagram hesap türünü değiştirirken senden belge istemez. Satış yapmanın vergi yükümlülüğü ise hesabının türünden bağımsızdır; kendi durumunu bir mali müşavire sor.',
  },
  {
    q: 'Sonradan kişisel hesaba dönebilir miyim?',
    a: 'Evet, hesap türünü aynı ayardan geri çevirebilirsin. Dönünce istatistiklerin kapanır ve planlı gönderilerin yayınlanamaz; saklamak istediğin sayıları önceden not et.',
  },
  {
    q: 'Kendi hesabımı mı çevireyim, yenisini mi açayım?',
    a: 'Takipçilerinin çoğu zaten müşterinse eldeki hesabı çevir. Çoğu akraban ve arkadaşınsa dükkana ayrı hesap aç; ileride bir çalışanına devretmen de kolay olur.',
  },
]
