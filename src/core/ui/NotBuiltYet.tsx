import { PaintRoller } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: { page: 'Bu sayfa henüz hazır değil.', section: 'Bu bölüm henüz hazır değil.' },
  en: { page: 'This page is not ready yet.', section: 'This section is not ready yet.' },
})

/** The place on the counter that is kept for a screen. A `section` of one gets a soft line. */
export function NotBuiltYet({ section }: { section?: boolean }) {
  const texts = useTexts(TEXTS)
  if (section) return <p className="text-soft">{texts.section}</p>
  return (
    <div className="mx-auto grid min-h-[70dvh] max-w-lg content-center px-edge py-12">
      <div className="counter" aria-hidden>
        <div className="ui-place w-24 text-soft md:w-32">
          <PaintRoller className="size-7" />
        </div>
      </div>
      <h1 className="mt-4 text-section md:text-decision">{texts.page}</h1>
    </div>
  )
}
