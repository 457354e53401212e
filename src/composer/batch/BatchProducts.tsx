/*
 * Edits the list of products for the batch plan: name, notes, adding and removing. The rows belong
 * to the parent; each edit passes a new array to `onChange` and leaves the old one untouched.
 */
import { Plus, Trash2 } from 'lucide-react'
import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import { Button } from '#core/ui/Button.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { BATCH_NOTES_MAX, BATCH_PRODUCTS_MAX, type BatchPlanProduct } from './batch-plan.ts'

/**
 * Also makes the dialog's first rows, so a row starts out the same wherever it comes from.
 */
export const emptyRow = (id: string): BatchPlanProduct => ({ id, title: '', notes: '' })

/**
 * The remove button shows from two rows up, so the list can't be emptied here. `row.id` is the
 * React key: it survives typing and the removal of a row above, while the shown number is just the
 * place and moves up.
 */
export function BatchProducts({
  rows,
  onChange,
}: {
  rows: BatchPlanProduct[]
  onChange: (rows: BatchPlanProduct[]) => void
}) {
  // Finds the row by identity, not by id, so `row` must be an object from the current `rows`. The
  // other rows keep their references.
  const change = (row: BatchPlanProduct, changes: Partial<BatchPlanProduct>) =>
    onChange(rows.map((other) => (other === row ? { ...row, ...changes } : other)))

  function add() {
    // With 9 rows a tenth is added; with 10 the list stays and a toast names the limit. A UUID has
    // 36 characters, within the 40 that the operation allows for an id.
    if (rows.length < BATCH_PRODUCTS_MAX) onChange([...rows, emptyRow(crypto.randomUUID())])
    else toast.info(`En fazla ${BATCH_PRODUCTS_MAX} ürün ekleyebilirsiniz.`)
  }

  return (
    <>
      <h3 className="font-bold">
        Haftalık Ürünler ({rows.length}/{BATCH_PRODUCTS_MAX})
      </h3>
      {rows.map((row, place) => (
        <div key={row.id} className="flex items-start gap-2">
          <b className="w-5 shrink-0 py-2.5 tabular-nums">{place + 1}</b>
          <div className="grid min-w-0 flex-1 grid-cols-1 gap-2 md:grid-cols-2">
            <Input
              aria-label={`${place + 1}. ürünün adı`}
              placeholder="Ürün adı (Örn: Bohem Elbise, Seramik Kupa)"
              maxLength={PRODUCT_NAME_MAX}
              value={row.title}
              onValue={(title) => change(row, { title })}
            />
            <Input
              aria-label={`${place + 1}. ürünün özelliği ya da fiyatı`}
              placeholder="Özellik/Fiyat (Örn: 350 TL, yeni sezon)"
              maxLength={BATCH_NOTES_MAX}
              value={row.notes}
              onValue={(notes) => change(row, { notes })}
            />
          </div>
          {rows.length > 1 && (
            <Button
              variant="ghost"
              size="icon"
              onClick={() => onChange(rows.filter((other) => other !== row))}
            >
              <Trash2 />
              <span className="sr-only">Ürünü çıkar</span>
            </Button>
          )}
        </div>
      ))}
      <div>
        <Button variant="ghost" size="sm" onClick={add}>
          <Plus />
          Ürün Ekle
        </Button>
      </div>
    </>
  )
}
