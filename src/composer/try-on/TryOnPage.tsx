/*
 * Shows the try-on as a full page; `useTryOn` is called here and handed down, because the panel
 * keeps no choices of its own.
 */
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { TryOnPanel } from './TryOnPanel.tsx'
import { useTryOn } from './use-try-on.ts'

export function TryOnPage() {
  return (
    <div className="page pt-3 pb-12">
      <div className="max-w-2xl">
        <div lang="tr">
          <PageHeader title="Giydirme" sub="Manken seç, ürünü giydir, taslağa ekle." />
        </div>
        <TryOnPanel tryOn={useTryOn()} />
      </div>
    </div>
  )
}
