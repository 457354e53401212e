/*
 * Shows one step of the tour as a dialog with its number, title, text and the buttons to move or
 * leave. It holds no state: the step comes in as a prop, its neighbours are looked up in
 * TOUR_STEPS, and a press only calls back. The card therefore changes when its owner passes
 * another step.
 */
import type { ComponentProps } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { useTexts } from '#locale/use-locale.ts'
import { TOUR_STEPS, type TourStep } from './tour-store.ts'

/**
 * Keyed by step: a new entry in TOUR_STEPS needs a title and body here in both languages, or
 * TourCard has nothing to destructure.
 */
const TOUR_STEP_TEXTS = defineTexts({
  tr: {
    connect: { title: 'Hesaplar', body: 'Önce Instagram, Facebook, TikTok gibi hesaplarını buradan bağla.' },
    share: { title: 'Paylaş', body: 'Fotoğrafı yükle; metni yapay zekâ yazar, sen onaylayınca paylaşılır.' },
    discover: { title: 'Gönderiler', body: 'Taslak, planlı ve paylaşılmış gönderilerin burada.' },
    assistant: { title: 'Asistan', body: 'Gönderi fikri veya en iyi paylaşım saati için soru sor.' },
    settings: { title: 'Ayarlar', body: 'İşletme bilgilerin, bağlı hesapların ve bu rehber burada.' },
  },
  en: {
    connect: { title: 'Accounts', body: 'First, link Instagram, Facebook, TikTok and more here.' },
    share: { title: 'Share', body: 'Add a photo; AI writes the caption and it posts once you approve.' },
    discover: { title: 'Posts', body: 'Your drafts, scheduled and shared posts live here.' },
    assistant: { title: 'Assistant', body: 'Ask for post ideas or the best time to post.' },
    settings: { title: 'Settings', body: 'Business details, linked accounts and this guide live here.' },
  },
})

const TEXTS = defineTexts({
  tr: { skip: 'Atla', back: 'Geri', next: 'İleri', done: 'Bitti' },
  en: { skip: 'Skip', back: 'Back', next: 'Next', done: 'Done' },
})

/**
 * The owner passes className and style because the card does not position itself.
 */
interface TourCardProps extends Pick<ComponentProps<'div'>, 'className' | 'style'> {
  step: TourStep
  onStep: (step: TourStep) => void
  onFinish: () => void
}

export function TourCard({ step, onStep, onFinish, className, style }: TourCardProps) {
  const texts = useTexts(TEXTS)
  const { title, body } = useTexts(TOUR_STEP_TEXTS)[step]
  // For share this is 1, so the card reads 2/5, with connect before it and discover after it.
  const place = TOUR_STEPS.indexOf(step)
  // At the first step this reads index -1, which gives undefined, and the back button is left out.
  const previous = TOUR_STEPS[place - 1]
  // Undefined at the last step. The main button then reads done and calls onFinish, just as skip
  // does.
  const next = TOUR_STEPS[place + 1]

  return (
    <div
      role="dialog"
      aria-labelledby="tour-title"
      style={style}
      className={cx('max-w-sm rounded-card bg-sheet px-5 py-4 shadow-float', className)}
    >
      <div aria-live="polite">
        <p className="text-smallest text-soft tabular-nums">
          {place + 1}/{TOUR_STEPS.length}
        </p>
        <h2 id="tour-title" className="text-name">
          {title}
        </h2>
        <p className="mt-1 text-small">{body}</p>
      </div>
      <div className="mt-3 flex flex-wrap gap-2.5">
        <Button variant="ghost" className="me-auto" onClick={onFinish}>
          {texts.skip}
        </Button>
        {previous && (
          <Button variant="outline" onClick={() => onStep(previous)}>
            {texts.back}
          </Button>
        )}
        <Button onClick={next ? () => onStep(next) : onFinish}>{next ? texts.next : texts.done}</Button>
      </div>
    </div>
  )
}
