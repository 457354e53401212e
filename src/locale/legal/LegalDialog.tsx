import { X } from 'lucide-react'
import { useEffect, useState } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { Modal } from '#core/ui/overlay/Modal.tsx'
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
  useEffect(() => void readLegalDocument(doc).then(setRecord), [doc])
  const isThere = typeof record === 'object'

  return (
    <Modal data-legal-modal lang={doc.lang} aria-labelledby="legal-modal-title" onDismiss={onClose}>
      <div className="ui-dialog-frame ui-dialog flex max-h-[min(85dvh,900px)] w-[calc(100%-24px)] max-w-[720px] flex-col p-0">
        <div className="flex items-start justify-between gap-2 border-b py-3 pr-3 pl-edge">
          <h2 id="legal-modal-title" className="min-w-0 py-2 text-section">
            {isThere ? record.title : texts[record]}
          </h2>
          <Button variant="ghost" size="icon" aria-label={texts.close} data-autofocus onClick={onClose}>
            <X />
          </Button>
        </div>
        <div
          aria-live="polite"
          // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex -- it scrolls, and holds nothing else to focus
          tabIndex={0}
          className="min-h-24 overflow-y-auto overscroll-contain px-edge py-5 text-small -outline-offset-3"
        >
          {isThere ? (
            <LegalText record={record} lang={doc.lang} />
          ) : (
            <p className="text-soft">{texts[record]}</p>
          )}
        </div>
        <div className="border-t px-edge py-2">
          <Button asChild variant="ghost" className="text-small">
            <a href={fullPage} data-legal-full>
              {texts.full}
            </a>
          </Button>
        </div>
      </div>
    </Modal>
  )
}
