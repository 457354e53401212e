import type { ReactNode } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TITLE = defineTexts({ tr: 'E-ticaret mağazaları', en: 'Online stores' })

/** The folded row in which a screen offers the `StoreWriteBlock`, whose code comes when it is opened. */
export function StoresRow({ className, children }: { className: string; children: ReactNode }) {
  return (
    <Disclosure title={useTexts(TITLE)} className={className}>
      {children}
    </Disclosure>
  )
}
