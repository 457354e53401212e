/*
 * Reads one legal document on mount and shows it in a dialog. A single state holds either the
 * document or the word `loading` or `failed`, and that word is also the key of the text shown as
 * title and body. The foot links to the full page in every state, so a failed read still leaves a
 * way to the text.
 */
import { useEffect, useState } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import type { LegalDocRef } from '#locale/legal-urls.ts'
import type { LegalDocument } from './legal-document.ts'
import { LEGAL_MODAL_TEXTS } from './legal-texts.ts'
import { LegalText } from './LegalText.tsx'
import { readLegalDocument } from './read-legal-site.ts'

interface LegalDialogProps {
  doc: LegalDocRef
  fullPage: string
  onClose: () => void
}

/** Mounted anew for each opening, so a late answer to an earlier one lands nowhere. */
export function LegalDialog({ doc, fullPage, onClose }: LegalDialogProps) {
  const texts = LEGAL_MODAL_TEXTS[doc.lang]
  const [record, setRecord] = useState<LegalDocument | 'loading' | 'failed'>('loading')
  // `void` keeps the promise from being returned, since React takes an effect's result for its
  // cleanup. The effect compares `doc` by identity: an equal but new object would read the
  // document again.
  useEffect(() => void readLegalDocument(doc).then(setRecord), [doc])
  const isThere = typeof record === 'object'

  return (
    <Dialog
      lang={doc.lang}
      title={isThere ? record.title : texts[record]}
      className="md:max-w-[720px]"
      onClose={onClose}
      foot={
        <Button asChild variant="ghost" className="text-small">
          <a href={fullPage} data-legal-full>
            {texts.full}
          </a>
        </Button>
      }
    >
      <div aria-live="polite" className="min-h-24 text-small">
        {isThere ? (
          <LegalText record={record} lang={doc.lang} />
        ) : (
          <p className="text-soft">{texts[record]}</p>
        )}
      </div>
    </Dialog>
  )
}
