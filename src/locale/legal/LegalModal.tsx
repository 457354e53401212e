import { type ReactNode, useEffect, useState } from 'react'
import { leavePage } from '#core/errors/not-loaded.ts'
import { legalFullPageUrl } from '#locale/legal-urls.ts'
import { installLegalModal } from './legal-links.ts'

/** Opens legal texts over the page, so that nothing typed is lost. The dialog's code comes with the first click. */
export function LegalModal() {
  const [dialog, setDialog] = useState<ReactNode>(null)

  useEffect(
    () =>
      installLegalModal((doc) => {
        const fullPage = legalFullPageUrl(doc.id, doc.lang, location.href)
        import('./LegalDialog.tsx').then(
          ({ LegalDialog }) =>
            setDialog(
              <LegalDialog key={fullPage} doc={doc} fullPage={fullPage} onClose={() => setDialog(null)} />,
            ),
          () => leavePage(() => location.assign(fullPage)),
        )
      }),
    [],
  )

  return dialog
}
