import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { importStoreMutation, removeStoreMutation } from './queries.ts'
import type { CommerceStore } from './store.ts'

const TEXTS = defineTexts({
  tr: {
    import: 'Ürünleri içe aktar',
    importing: 'Aktarılıyor…',
    imported: (count: number) => `${count} ürün, ürün kartı olarak içe aktarıldı.`,
    importFailed: 'İçe aktarılamadı.',
    remove: 'Kaldır',
    removed: 'Mağaza silindi.',
  },
  en: {
    import: 'Import products',
    importing: 'Importing…',
    imported: (count) =>
      count === 1 ? '1 product imported as a product card.' : `${count} products imported as product cards.`,
    importFailed: 'Import failed.',
    remove: 'Remove',
    removed: 'Store removed.',
  },
})

export function ConnectedStores({ stores, canRemove }: { stores: CommerceStore[]; canRemove: boolean }) {
  const texts = useTexts(TEXTS)
  const importing = useChange(importStoreMutation(), {
    fallback: texts.importFailed,
    onDone: ({ saved }) => toast.success(texts.imported(saved)),
  })
  const removing = useChange(removeStoreMutation(), { onDone: () => toast(texts.removed) })

  return (
    <ul className="divide-y">
      {stores.map(({ id, label, shopUrl, importApi }) => (
        <li key={id} className="flex flex-wrap items-center gap-x-4 gap-y-2 py-3">
          <p className="min-w-0 flex-[1_1_12rem] wrap-anywhere">
            <strong className="font-semibold">{label}</strong>
            <span className="text-small text-soft"> · {shopUrl}</span>
          </p>
          {importApi && (
            <WorkingButton
              variant="outline"
              size="sm"
              working={importing.isPending && importing.request === id}
              workingLabel={texts.importing}
              disabled={importing.isPending}
              onClick={() => importing.send(id)}
            >
              {texts.import}
            </WorkingButton>
          )}
          {canRemove && (
            <WorkingButton
              variant="ghost"
              size="sm"
              className="ml-auto"
              working={removing.isPending && removing.request === id}
              disabled={removing.isPending}
              onClick={() => removing.send(id)}
            >
              {texts.remove}
            </WorkingButton>
          )}
        </li>
      ))}
    </ul>
  )
}
