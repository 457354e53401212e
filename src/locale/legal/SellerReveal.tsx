import { useState } from 'react'
import type { Locale } from '#core/config/locale.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import type { SellerDetailsAnswer } from './legal-document.ts'
import { LEGAL_MODAL_TEXTS, sellerLines } from './legal-texts.ts'
import { readSellerDetails } from './read-legal-site.ts'

/** The answer takes the button's place, and with it the focus. */
const takeFocus = (element: HTMLElement | null) => element?.focus()

export function SellerReveal({ endpoint, lang }: { endpoint: string; lang: Locale }) {
  const texts = LEGAL_MODAL_TEXTS[lang]
  const [answer, setAnswer] = useState<SellerDetailsAnswer | 'unasked' | 'loading' | 'failed'>('unasked')

  async function reveal() {
    setAnswer('loading')
    setAnswer(await readSellerDetails(endpoint))
  }

  if (answer === 'unasked' || answer === 'loading') {
    return (
      <WorkingButton
        variant="outline"
        working={answer === 'loading'}
        workingLabel={texts.loading}
        onClick={reveal}
      >
        {texts.reveal}
      </WorkingButton>
    )
  }
  return (
    <div ref={takeFocus} tabIndex={-1} className="outline-none">
      {answer !== 'failed' && answer.seller ? (
        <dl className="space-y-1">
          {sellerLines(answer.seller, lang).map(([label, value]) => (
            <div key={label}>
              <dt className="inline font-semibold">{label}: </dt>
              <dd className="inline">{value}</dd>
            </div>
          ))}
        </dl>
      ) : (
        <p className="font-semibold">{answer === 'failed' ? texts.sellerFail : texts.sellerHidden}</p>
      )}
    </div>
  )
}
