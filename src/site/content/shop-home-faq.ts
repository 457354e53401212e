/*
 * Keeps the three questions that the Ardena landing page shows, in Turkish and English. The
 * landing texts import both lists and place each under faqs in the record of its language, so an
 * edit here appears there without another change.
 */
import type { FaqItem } from './faq-item.ts'

/**
 * The second answer draws a line that the wording must keep: posts are only ever prepared as
 * drafts, while automatic replies to customers can go out, though only once the user turns them
 * on.
 */
export const SHOP_HOME_FAQ_TR: FaqItem[] = [
  {
    q: 'Ardena için ayrı bir hesap açmam gerekir mi?',
    a: "Hayır. Pelora ve Sonvel'de kullandığın Dovrel Works hesabı burada da geçer; tek tıkla giriş yaparsın.",
  },
  {
    q: 'Otomasyon benden izinsiz paylaşım yapar mı?',
    a: 'Asla. Otomasyon gönderiyi yalnızca taslak olarak hazırlar ve onayına sunar. Müşteri mesajlarına otomatik yanıt da ancak sen açarsan gider.',
  },
  {
    q: 'Hangi mağaza ve sosyal medya platformları destekleniyor?',
    a: "Instagram, Facebook Sayfası, TikTok, YouTube, X ve LinkedIn'de paylaşırsın. Shopify, WooCommerce, Trendyol, Hepsiburada, ikas ve Ticimax mağazanı bağlarsın; IdeaSoft ve T-Soft ürünleri XML ile alınır. İnternet mağazan yoksa başlamak için bir ürün fotoğrafı yeter.",
  },
]

/**
 * Same three questions in the same order as the Turkish list; nothing in the types enforces that.
 */
export const SHOP_HOME_FAQ_EN: FaqItem[] = [
  {
    q: 'Do I need a separate account for Ardena?',
    a: 'No. The Dovrel Works account you use for Pelora and Sonvel works here too, and you sign in with one click.',
  },
  {
    q: 'Does automation post without my permission?',
    a: 'Never. Automation only prepares posts as drafts for you to approve. Automatic replies to customers are sent only if you turn them on.',
  },
  {
    q: 'Which store and social platforms are supported?',
    a: 'You post to Instagram, your Facebook Page, TikTok, YouTube, X and LinkedIn. You connect your store on Shopify, WooCommerce, Trendyol, Hepsiburada, ikas or Ticimax; products from IdeaSoft and T-Soft come in through XML. If you have no online store, a product photo is all you need to start.',
  },
]
