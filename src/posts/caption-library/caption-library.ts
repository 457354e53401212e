/*
 * Holds the ready-made captions in Turkish and English, grouped by purpose. It is plain data:
 * CaptionChoices finds a purpose by its id, shows the purposes in this order, and runs each
 * caption through fillCaptionTemplate. The list is typed as having at least one entry, which lets
 * CaptionChoices fall back on the first without a check, so the first entry is also the default.
 * Both languages use the same two placeholders, and one spelled in another way would stay in the
 * caption with its braces.
 */
import type { Bilingual } from '#core/config/locale.ts'

/** A ready-made caption. `{urun}` stands for the product, `{isletme}` for the business. */
type CaptionTemplate = Bilingual

/**
 * The purpose's own `tr` and `en` are the label of its chip, such as "İndirim" and "Sale".
 * Purposes and captions are both read by indexing with the locale.
 */
interface CaptionPurpose extends Bilingual {
  /**
   * Must be unique, since it is the React key of the chip and what the chosen purpose is looked up
   * by. It does not depend on the language, so a choice still holds when the locale changes.
   */
  id: string
  /**
   * Shown in this order. Within one purpose the filled texts must differ, because each serves as
   * its own React key. With neither name given, "Welcome to the {isletme} family, {urun}!" becomes
   * "Welcome to the family, our product!". The list in CaptionChoices reserves the height of the
   * longest purpose, so a longer one may need that height raised.
   */
  items: CaptionTemplate[]
}

// No Turkish ending hangs on a placeholder: it would have to follow the vowels of a name that we do not know.
// And every sentence reads well without `{isletme}`, since a new shop has no name yet.
export const CAPTION_LIBRARY: readonly [CaptionPurpose, ...CaptionPurpose[]] = [
  {
    id: 'sale',
    tr: 'İndirim',
    en: 'Sale',
    items: [
      {
        tr: 'Güzel haber: {urun} şimdi indirimde! Stok sınırlı, bitmeden yetişin.',
        en: 'Good news: {urun} is on sale now! Stock is limited, so come while it lasts.',
      },
      {
        tr: 'Yalnızca bu hafta sonu: {urun} özel fiyatla. Sipariş için mesaj atın ya da profildeki bağlantıya dokunun.',
        en: 'This weekend only: {urun} at a special price. Message us or tap the link in our profile to order.',
      },
      {
        tr: 'Son gün! İndirim bu gece bitiyor; {urun} aklınızdaysa şimdi tam zamanı.',
        en: "Last day! The sale ends tonight. If you've had your eye on {urun}, now is the time.",
      },
    ],
  },
  {
    id: 'new',
    tr: 'Yeni ürün',
    en: 'New product',
    items: [
      {
        tr: 'Yeni geldi: {urun}! Ayrıntılar için bize yazmanız yeterli.',
        en: 'Just in: {urun}! Write to us for the details.',
      },
      {
        tr: 'Uzun zamandır hazırlanıyorduk, sonunda karşınızda: {urun}. Nasıl buldunuz? Yorumlara yazın.',
        en: "We've been working on it for a long time, and here it is: {urun}. What do you think? Tell us in the comments.",
      },
      {
        tr: 'Bugün {isletme} ailemize yeni bir üye katıldı: {urun}.',
        en: 'Welcome to the {isletme} family, {urun}!',
      },
    ],
  },
  {
    id: 'thanks',
    tr: 'Teşekkür',
    en: 'Thank you',
    items: [
      {
        tr: 'Bizi tercih ettiğiniz için teşekkür ederiz. Her siparişiniz bu dükkânı ayakta tutuyor.',
        en: 'Thank you for choosing us. Every order keeps this shop going.',
      },
      {
        tr: 'Güzel yorumlarınız için çok teşekkürler. Hepsini tek tek okuyoruz, iyi ki varsınız.',
        en: "Thank you for your kind comments. We read every one, and we're glad you're here.",
      },
    ],
  },
  {
    id: 'question',
    tr: 'Soru ve etkileşim',
    en: 'Question',
    items: [
      {
        tr: 'Karar veremedik, siz seçin: 1 mi, 2 mi? Cevabınızı yorumlara yazın.',
        en: "We can't decide, so you choose: 1 or 2? Leave your answer in the comments.",
      },
      {
        tr: 'Merak ediyoruz: {urun} ile en çok ne yapmayı seviyorsunuz?',
        en: "We're curious: what do you most like doing with {urun}?",
      },
      {
        tr: 'Bunu kime hediye ederdiniz? Onu yorumlarda etiketleyin.',
        en: 'Who would you give this to? Tag them in the comments.',
      },
    ],
  },
  {
    id: 'behind',
    tr: 'Perde arkası',
    en: 'Behind the scenes',
    items: [
      {
        tr: 'Her parça tek tek, elde yapılıyor. İşte {urun} böyle hazırlanıyor.',
        en: 'Every piece is made by hand, one at a time. This is how we prepare {urun}.',
      },
      {
        tr: 'Atölyede bugün: biraz emek, biraz telaş, bolca keyif.',
        en: 'Today in the workshop: a little work, a little rush and plenty of joy.',
      },
    ],
  },
  {
    id: 'holiday',
    tr: 'Bayram ve özel gün',
    en: 'Holiday',
    items: [
      {
        tr: 'Sevdiklerinizle birlikte sağlıklı, huzurlu bir bayram dileriz. {isletme}',
        en: 'We wish you a happy, peaceful holiday with the people you love. {isletme}',
      },
      {
        tr: 'Hediye arayanlara önerimiz: {urun}. Son sipariş günü yaklaşıyor, geç kalmayın.',
        en: "Looking for a gift? We recommend {urun}. The last day to order is near, so don't wait.",
      },
    ],
  },
  {
    id: 'info',
    tr: 'Bilgi ve duyuru',
    en: 'Announcement',
    items: [
      {
        tr: 'Çalışma saatlerimiz: hafta içi 09.00–19.00, cumartesi 10.00–17.00. Pazar günleri kapalıyız.',
        en: 'Our opening hours: weekdays 9am to 7pm, Saturday 10am to 5pm. We are closed on Sunday.',
      },
      {
        tr: 'Siparişleriniz 1–3 iş günü içinde kargoya veriliyor.',
        en: 'Orders are shipped within 1 to 3 business days.',
      },
    ],
  },
]
