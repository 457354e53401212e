/*
 * Asks for the seller's details only once the reader presses the button, then puts the outcome in
 * its place. The state goes from `unasked` through `loading` to an answer or `failed`, and the
 * button does not return after that.
 */
import { useState } from 'react'
import { takeFocus } from '#core/browser/take-focus.ts'
import type { Locale } from '#core/config/locale.ts'
import { ValueList, ValueRow } from '#core/ui/page/ValueList.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import type { SellerDetailsAnswer } from './legal-document.ts'
import { LEGAL_MODAL_TEXTS, sellerLines } from './legal-texts.ts'
import { readSellerDetails } from './read-legal-site.ts'

export function SellerReveal({ endpoint, lang }: { endpoint: string; lang: Locale }) {
  const texts = LEGAL_MODAL_TEXTS[lang]
  const [answer, setAnswer] = useState<SellerDetailsAnswer | 'unasked' | 'loading' | 'failed'>('unasked')

  async function reveal() {
    // Set before the wait, so that the button shows it is working while the request runs.
    setAnswer('loading')
    setAnswer(await readSellerDetails(endpoint))
  }

  // Both states draw the same button, so React keeps the element in place when the work begins.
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
  // The pressed button is gone by now, and the focus with it. `tabIndex={-1}` lets this block
  // receive focus from code without becoming a tab stop.
  return (
    <div ref={takeFocus} tabIndex={-1} className="outline-none">
      {answer !== 'failed' && answer.seller ? (
        <ValueList>
          {sellerLines(answer.seller, lang).map(([label, value]) => (
            <ValueRow key={label} label={label}>
              {value}
            </ValueRow>
          ))}
        </ValueList>
      ) : (
        <p className="font-semibold">{answer === 'failed' ? texts.sellerFail : texts.sellerHidden}</p>
      )}
    </div>
  )
}
