/*
 * Provides the sample posts of the landing page in both languages, each pairing what a shopkeeper
 * entered with the caption and tags written from it. The two lists use the same three photos in
 * the same order, so switching language changes the words and not the pictures. The photo names
 * are checked against the table of example photos at compile time.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { ExamplePhoto } from './hero-photo.ts'

interface LandingExample {
  /**
   * A key of EXAMPLE_PHOTOS, not a file name: 'espresso-cup' is made from coffee-cup.jpg, and
   * samplePath turns the key into /samples/espresso-cup.webp.
   */
  photo: ExamplePhoto
  shop: string
  /** What the shopkeeper typed. The caption says nothing beyond it. */
  input: string
  /**
   * Display text with the names already joined by a middle dot, so it can't be used to look up a
   * platform.
   */
  platform: string
  caption: string
  /**
   * One string with the tags parted by spaces, each with its own # sign.
   */
  tags: string
}

/**
 * When editing a caption, trace each fact back to its input: the 36 hours in the bread caption
 * come from the 36-hour fermentation in the note, and the beige of the shirt from its note too.
 */
export const LANDING_EXAMPLES = defineTexts<LandingExample[]>({
  tr: [
    {
      photo: 'sourdough-loaf',
      shop: 'Taş Fırın & Unlu Mamuller',
      input: 'Taş fırında ekşi mayalı köy ekmeği. Not: tam buğday, 36 saat soğuk fermantasyon',
      platform: 'Instagram · Facebook',
      caption:
        'Bu ekmeğin hamuru 36 saat soğukta bekledi. Tam buğday ve ekşi mayayla yoğurduk, taş fırında pişirdik.',
      tags: '#ekşimayalıekmek #taşfırın #doğalbeslenme',
    },
    {
      photo: 'linen-shirt',
      shop: 'Kadın Butik Giyim',
      input: 'Doğal keten yazlık gömlek. Not: taş yıkamalı keten, bej',
      platform: 'Instagram · X',
      caption: 'Yazlık gömleğin hazır: doğal keten, sade bir bej. Kumaşı taş yıkamadan geçti.',
      tags: '#ketengömlek #yazmodası #butikgiyim',
    },
    {
      photo: 'espresso-cup',
      shop: 'Seramik Tasarım Atölyesi',
      input: 'El yapımı seramik espresso fincanı. Not: mat sır, elde şekillendirildi',
      platform: 'Instagram · LinkedIn',
      caption: 'Elde şekillendirdik, mat sırla bitirdik. Bu seramik fincan bir sonraki espressonu bekliyor.',
      tags: '#seramikfincan #elyapımı #kahvekeyfi',
    },
  ],
  en: [
    {
      photo: 'sourdough-loaf',
      shop: 'Stone Oven Bakery',
      input: 'Stone-baked sourdough country loaf. Note: whole wheat, 36-hour cold fermentation',
      platform: 'Instagram · Facebook',
      caption: 'This dough spent 36 hours resting in the cold. Whole wheat, sourdough, baked on stone.',
      tags: '#sourdough #stonebaked #realbread',
    },
    {
      photo: 'linen-shirt',
      shop: "Women's Boutique",
      input: 'Natural linen summer shirt. Note: stone-washed linen, beige',
      platform: 'Instagram · X',
      caption: 'Your summer shirt is here, in natural linen. Stone-washed, in a quiet beige.',
      tags: '#linenshirt #summerstyle #boutique',
    },
    {
      photo: 'espresso-cup',
      shop: 'Ceramic Design Studio',
      input: 'Handmade ceramic espresso cup. Note: matte glaze, hand-shaped',
      platform: 'Instagram · LinkedIn',
      caption:
        'Shaped by hand and finished in a matte glaze. This ceramic cup is waiting for your next espresso.',
      tags: '#ceramiccup #handmade #coffeetime',
    },
  ],
})
