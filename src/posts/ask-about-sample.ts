/*
 * Asks whether a post should really go on with a sample photo. The language is read at the moment
 * of the call, without a hook, so event handlers can call it. Acting on the answer is up to the
 * caller.
 */
import { defineTexts } from '#core/config/locale.ts'
import { ask } from '#core/ui/overlay/ask.tsx'
import { pageLocale } from '#locale/page-locale.ts'

const QUESTION = defineTexts({
  tr: {
    title: 'Örnek fotoğrafla gitsin mi?',
    description: 'Fotoğraftaki senin ürünün değil. Onaylarsan müşterilerin onu görür.',
    confirmLabel: 'Örnekle devam et',
  },
  en: {
    title: 'Send it with the sample photo?',
    description: 'The photo does not show your product. If you go on, your customers will see it.',
    confirmLabel: 'Go on with the sample',
  },
})

export const askAboutSample = () => ask(QUESTION[pageLocale()])
