/*
 * Gives the landing page its short FAQ, four question and answer pairs in each language. Both
 * languages sit in one table, so a reader of it picks the language once and gets the whole list.
 * The answers condense the longer Turkish FAQ and have to stay in agreement with it.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { FaqItem } from './faq-item.ts'

/**
 * The entries stand in the same order in both languages. The third question asks two things at
 * once, who writes and whether anything is posted unasked, so its answer must keep covering both.
 * The platform answer separates accounts that can be linked, which are posted to directly, from
 * the others, where the user downloads text and image.
 */
export const LANDING_FAQ = defineTexts<FaqItem[]>({
  tr: [
    {
      q: 'Pelora nedir?',
      a: "Pelora, Dovrel Works'ün küçük işletmeler ve içerik üreticileri için hazırladığı paylaşım uygulamasıdır. Ürün fotoğrafından her platform için açıklama ve etiket yazar; senin onayınla paylaşır ya da planlar.",
    },
    {
      q: 'Hangi platformlarda paylaşım yapabilirim?',
      a: 'Metin ve görsel Instagram, Facebook Sayfası, TikTok, YouTube, X ve LinkedIn için hazırlanır. Bağlı hesaplar ekranından bağlayabildiğin hesaplarda doğrudan paylaşılır. Diğerleri için hazır metni ve görseli indirip kendin paylaşırsın.',
    },
    {
      q: 'Metinleri kim yazıyor, ben onaylamadan paylaşılır mı?',
      a: 'Taslağı yapay zekâ, fotoğrafa ve ürünün adına bakarak yazar. Sen onaylamadan hiçbir şey paylaşılmaz; her kelimesini değiştirebilirsin.',
    },
    {
      q: 'Telefonda kullanabilir miyim?',
      a: 'Evet. Telefonda da bilgisayarda da tarayıcıdan çalışır. Android uygulamasını da, dosyası yayındaysa indirme sayfasından kurabilirsin.',
    },
  ],
  en: [
    {
      q: 'What is Pelora?',
      a: 'Pelora is the posting app that Dovrel Works makes for small businesses and creators. It turns a product photo into a caption and hashtags for each platform, then shares or schedules the post once you approve.',
    },
    {
      q: 'Which platforms can I post to?',
      a: 'Text and image are prepared for Instagram, Facebook Page, TikTok, YouTube, X and LinkedIn. Accounts you can link on the Connected accounts screen are posted to directly. For the others, download the finished text and image and post them yourself.',
    },
    {
      q: 'Who writes the captions, and does anything post without me?',
      a: 'AI drafts the caption from the photo and the product name. Nothing is posted before you approve it, and you can edit every word.',
    },
    {
      q: 'Can I use it on my phone?',
      a: 'Yes. It works in the browser on phone and desktop. The download page offers the Android app whenever a release is published.',
    },
  ],
})
