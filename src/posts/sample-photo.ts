import { defineTexts } from '#core/config/locale.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { pageLocale } from '#locale/page-locale.ts'
import type { Post } from './post.ts'

const QUESTION = defineTexts({
  tr: {
    title: 'Örnek fotoğrafla gitsin mi?',
    description: 'Fotoğraftaki senin ürünün değil. Onaylarsan kendi hesabında görünür.',
    confirmLabel: 'Örnekle devam et',
  },
  en: {
    title: 'Send it with the sample photo?',
    description: 'The photo does not show your product. If you go on, it appears on your own account.',
    confirmLabel: 'Go on with the sample',
  },
})

/** Whoever has only tried the composer is asked before the sample reaches their customers. */
export async function maySendSample({ isSample }: Partial<Pick<Post, 'isSample'>>): Promise<boolean> {
  if (!isSample) return true
  try {
    const { ask } = await import('#core/ui/overlay/ask.tsx')
    return await ask(QUESTION[pageLocale()])
  } catch (error) {
    tellFailure(error)
    return false
  }
}
