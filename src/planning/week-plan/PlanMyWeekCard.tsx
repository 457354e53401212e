/*
 * Offers to prepare a week of drafts and swaps between two views in one section. Without a
 * successful answer it shows an introduction, or a notice of how many drafts were stored, with the
 * button that asks for proposals; with one it shows the list. The answer lives in the lasting
 * change and the left-out places in the typed store, while the stored count is the card's own
 * state. Closing the list clears the answer, which brings the first view back.
 */
import { Link } from '@tanstack/react-router'
import { CalendarPlus } from 'lucide-react'
import { useEffect, useEffectEvent, useId, useRef, useState } from 'react'
import { takeFocus } from '#core/browser/take-focus.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useLastingChange } from '#core/data/use-lasting-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useTyped } from '#core/typed/typed-store.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { Proposals } from './Proposals.tsx'
import { proposeWeekMutation } from './queries.ts'

const BUTTONS = defineTexts({
  tr: { open: 'Taslakları aç', prepare: 'Taslakları hazırla', preparing: 'Hazırlanıyor…' },
  en: { open: 'Open drafts', prepare: 'Prepare drafts', preparing: 'Preparing…' },
})

/**
 * With `autoOpen` the card asks for proposals by itself, unless a successful answer is already
 * there.
 */
export function PlanMyWeekCard({ autoOpen, className }: { autoOpen?: boolean; className?: string }) {
  const id = useId()
  const { locale } = useLocale()
  const buttons = BUTTONS[locale]
  const heading = useRef<HTMLHeadingElement>(null)
  /** Places in the list. */
  const [leftOut, setLeftOut] = useTyped<number[]>('week-plan-left-out', [])
  // Drafts stored when the list was last closed. Zero, at the start and after a cancel, keeps the
  // introduction in place of the notice.
  const [saved, setSaved] = useState(0)
  const { send, isPending, answer, error, reset } = useLastingChange(proposeWeekMutation(), {
    // The stored numbers are places in the previous list, so in a new one they would leave out
    // unrelated proposals.
    onDone: () => setLeftOut([]),
    quiet: true,
  })

  // What was proposed earlier still stands.
  const propose = useEffectEvent(() => void (answer?.ok || send()))
  // `propose` is an effect event: it reads the answer as it is when the timer fires, and need not
  // be a dependency. A changed answer therefore does not start another request.
  useEffect(() => {
    if (!autoOpen) return
    // An effect that is undone at once, as in development, asks for nothing.
    const timer = setTimeout(propose)
    return () => clearTimeout(timer)
  }, [autoOpen])

  // The pressed button goes when the proposals come or go, and would take the keyboard's place along.
  const keepFocus = () => takeFocus(heading.current)

  // Serves both saving and cancelling. The heading can take the focus because it stands outside
  // the two views and stays when they are swapped.
  function close(stored: number) {
    reset()
    setSaved(stored)
    keepFocus()
  }

  return (
    <section lang="tr" aria-labelledby={id} className={className}>
      <h2 id={id} ref={heading} tabIndex={-1} className="text-section outline-none">
        Haftamı planla
      </h2>
      {answer?.ok ? (
        <Proposals proposals={answer.proposals} leftOut={leftOut} onLeaveOut={setLeftOut} onClose={close} />
      ) : (
        <div className="mt-1 grid justify-items-start gap-3">
          {saved > 0 ? (
            <Notice
              role="status"
              tone="done"
              action={
                <Link lang={locale} to="/posts" search={{ filtre: 'drafts' }} className="ui-link">
                  {buttons.open}
                </Link>
              }
            >
              {saved} taslak Gönderiler’e eklendi. Planladığında takvimde görünür; fotoğrafı olmayana önce bir
              fotoğraf ekle.
            </Notice>
          ) : (
            <p className="max-w-prose text-small text-soft">
              Ardena ürünlerin, yaklaşan özel günler ve en iyi saatine göre 5 taslak. Sen onaylamadan hiçbir
              şey kaydedilmez.
            </p>
          )}
          <FailureLine error={error ?? answer?.message} fallback="Plan hazırlanamadı. Yeniden dene." />
          <WorkingButton
            lang={locale}
            variant="outline"
            working={isPending}
            workingLabel={buttons.preparing}
            onClick={() => send(undefined, ({ ok }) => ok && keepFocus())}
          >
            <CalendarPlus /> {buttons.prepare}
          </WorkingButton>
        </div>
      )}
    </section>
  )
}
