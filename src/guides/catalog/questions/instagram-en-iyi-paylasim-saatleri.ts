/**
 * Helps Turkish readers find their own posting hour by comparing hours that lie far apart. The
 * last answer rests on schedules being set in Turkish time, which is UTC+3 all year, while Germany
 * moves between UTC+2 and UTC+1. So 19:00 there is 20:00 in summer and 21:00 in winter, and both
 * figures are needed.
 */
export const QUESTIONS = [
  {
    q: 'Hafta sonu paylaşmak daha mı iyi?',
    a: 'Sattığın şeye bağlı. Kahvaltı salonun varsa müşteri planını cuma akşamı yapar; ofislere yemek veriyorsan pazar günü seni düşünmez. Cumartesiyi ayrı bir deneme olarak ölç.',
  },
  {
    q: 'Tam saatte mi, birkaç dakika önce mi paylaşmalıyım?',
    a: 'Birkaç dakikanın peşine düşme; küçük bir hesapta bu farkı ölçemezsin. Öğle ile akşam gibi birbirinden gerçekten uzak saatleri karşılaştır.',
  },
  {
    q: 'Yanlış saatte çıkan gönderiyi silmeli miyim?',
    a: 'Silme, gönderi sonraki saatlerde ve günlerde de görülür. Kaçıranlar için onu müşterinin telefona baktığı saatte hikayende paylaşman yeter.',
  },
  {
    q: 'Hikayeler için de aynı saat geçerli mi?',
    a: 'Hikaye bir gün yayında kaldığı için saati daha esnektir. Günlük ürününü hazır olduğu anda paylaş; yeter ki müşterin gördüğünde dükkana yetişebilsin.',
  },
  {
    q: 'Yurt dışındaki müşterilerim için hangi saati seçmeliyim?',
    a: "Saati onların akşamına göre hesapla, çünkü Pelora'da planlar Türkiye saatiyle kurulur. Almanya'da 19:00'da görünmek için yazın 20:00'yi, kışın 21:00'i seçersin.",
  },
]
