import { PaintRoller } from 'lucide-react'
import { useTexts } from '#locale/use-locale.ts'

const SENTENCE = { tr: 'Bu sayfa henüz hazır değil.', en: 'This page is not ready yet.' }

/** The place on the counter that is kept for a screen. */
export function NotBuiltYet() {
  return (
    <div className="mx-auto grid min-h-[70dvh] max-w-lg content-center px-edge py-12">
      <div className="counter" aria-hidden>
        <div className="ui-place w-24 text-soft md:w-32">
          <PaintRoller className="size-7" />
        </div>
      </div>
      <h1 className="mt-4 text-section md:text-decision">{useTexts(SENTENCE)}</h1>
    </div>
  )
}
