import type { FaqItem } from './faq-item.ts'

export const SHOP_HOME_FAQ_TR: FaqItem[] = [
  {
    q: 'Ardena için ayrı bir hesap açmam gerekir mi?',
    a: "Hayır. Pelora ve Sonvel'de kullandığın Dovrel Works hesabı burada da geçer; tek tıkla giriş yaparsın.",
  },
  {
    q: 'Otomasyon benden izinsiz paylaşım yapar mı?',
    a: 'Asla. Otomasyon kuralları yalnızca taslak hazırlar ve onayına sunar.',
  },
  {
    q: 'Hangi mağaza ve sosyal medya platformları destekleniyor?',
    a: 'Instagram, Facebook Sayfası ve LinkedIn gönderileri ile Shopify, ikas ve standart XML katalogları desteklenir. İnternet mağazan yoksa başlamak için bir ürün fotoğrafı yeter.',
  },
]

export const SHOP_HOME_FAQ_EN: FaqItem[] = [
  {
    q: 'Do I need a separate account for Ardena?',
    a: 'No. The Dovrel Works account you use for Pelora and Sonvel works here too, and you sign in with one click.',
  },
  {
    q: 'Does automation post without my permission?',
    a: 'Never. Automation rules only prepare drafts for you to approve.',
  },
  {
    q: 'Which store and social platforms are supported?',
    a: 'Instagram, Facebook Page and LinkedIn posts, and Shopify, ikas and standard XML catalogs. If you have no online store, a product photo is all you need to start.',
  },
]
