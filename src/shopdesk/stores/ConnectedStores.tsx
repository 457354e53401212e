/*
 * Lists the connected stores, each with an import button where the store has an import API and a
 * remove button where the caller allows it. One import mutation serves the whole list, so the rows
 * share its state and only one import can be started at a time.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { importStoreMutation } from './queries.ts'
import { RemoveStore } from './RemoveStore.tsx'
import type { CommerceStore } from './store.ts'

const TEXTS = defineTexts({
  tr: {
    import: 'Ürünleri içe aktar',
    importing: 'Aktarılıyor…',
    // Turkish keeps the noun singular after a number, so only the English text needs a case for 1.
    imported: (count: number) => `${count} ürün, ürün kartı olarak içe aktarıldı.`,
    importFailed: 'İçe aktarılamadı.',
  },
  en: {
    import: 'Import products',
    importing: 'Importing…',
    imported: (count) =>
      count === 1 ? '1 product imported as a product card.' : `${count} products imported as product cards.`,
    importFailed: 'Import failed.',
  },
})

export function ConnectedStores({ stores, canRemove }: { stores: CommerceStore[]; canRemove: boolean }) {
  const texts = useTexts(TEXTS)
  // Its request is the id of the store being imported. The row with that id shows the working
  // label, while isPending disables the button in every row.
  const importing = useChange(importStoreMutation(), {
    fallback: texts.importFailed,
    // The count comes from the server's answer, as the list does not know how many products were
    // saved.
    onDone: ({ saved }) => toast.success(texts.imported(saved)),
  })

  return (
    <ul className="divide-y">
      {stores.map((store) => (
        <li key={store.id} className="flex flex-wrap items-center gap-x-4 gap-y-2 py-3">
          <p className="min-w-0 flex-[1_1_12rem] wrap-anywhere">
            <strong className="font-semibold">{store.label}</strong>
            <span className="text-small text-soft"> · {store.shopUrl}</span>
          </p>
          {store.importApi && (
            <WorkingButton
              variant="outline"
              size="sm"
              working={importing.isPending && importing.request === store.id}
              workingLabel={texts.importing}
              disabled={importing.isPending}
              onClick={() => importing.send(store.id)}
            >
              {texts.import}
            </WorkingButton>
          )}
          {canRemove && <RemoveStore store={store} />}
        </li>
      ))}
    </ul>
  )
}
