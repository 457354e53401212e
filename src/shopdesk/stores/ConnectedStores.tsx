import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { ConfirmButton } from '#core/ui/overlay/ConfirmButton.tsx'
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
    removeTitle: (name: string) => `${name} kaldırılsın mı?`,
    removeBody: 'Ürün kartların kalır.',
    uncounted: (count: number) =>
      `${count} ürünün stokunu artık kimse saymaz: stok bilgileri kapanır, tükenenler tükenmiş kalır.`,
    removed: 'Mağaza silindi.',
  },
  en: {
    import: 'Import products',
    importing: 'Importing…',
    imported: (count) =>
      count === 1 ? '1 product imported as a product card.' : `${count} products imported as product cards.`,
    importFailed: 'Import failed.',
    remove: 'Remove',
    removeTitle: (name) => `Remove ${name}?`,
    removeBody: 'Your product cards stay.',
    uncounted: (count) =>
      `Nobody will count the stock of ${count === 1 ? '1 product' : `${count} products`} any more: it is switched off, and what has sold out stays sold out.`,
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
      {stores.map(({ id, label, shopUrl, importApi, countsAlone = 0 }) => (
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
            <ConfirmButton
              variant="ghost"
              size="sm"
              className="ml-auto"
              confirmTitle={texts.removeTitle(`${label} · ${shopUrl}`)}
              confirmBody={[texts.removeBody, countsAlone > 0 && texts.uncounted(countsAlone)]
                .filter(Boolean)
                .join(' ')}
              confirmLabel={texts.remove}
              onConfirm={() => removing.send(id)}
            >
              {texts.remove}
            </ConfirmButton>
          )}
        </li>
      ))}
    </ul>
  )
}
