/*
 * Collects the week's products, sends them off for a seven-day plan and shows the days that come
 * back. The presence of an answer decides between the form and the plan, for body and footer
 * alike. Taking a day writes it into the draft and closes the dialog.
 */
import { usePostingShop } from '#business/posting-shop.ts'
import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import { turnedTo } from '#composer/draft/draft.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { useToolForm } from '#composer/tools/use-tool-form.ts'
import { useLastingChange } from '#core/data/use-lasting-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { handOverText } from '#platforms/caption/hand-over.ts'
import { OwnWriterNote } from '#posts/script/OwnWriterNote.tsx'
import { type BatchPlanDay, timeOf } from './batch-plan.ts'
import { BatchDay } from './BatchDay.tsx'
import { BatchProducts, emptyRow } from './BatchProducts.tsx'
import { batchPlanMutation } from './queries.ts'

/**
 * Fixed ids can't clash with rows added later, which get random UUIDs.
 */
const FIRST_ROWS = ['1', '2', '3'].map(emptyRow)

/** Turkish in both languages. */
export function BatchPlanDialog({ open, onClose }: ToolSheetProps) {
  const businessName = usePostingShop()?.profile.businessName
  const [rows, setRows] = useToolForm('batch', FIRST_ROWS)
  const planning = useLastingChange(batchPlanMutation(), {
    onDone: () => toast.success('7 Günlük içerik planınız hazırlandı!'),
    fallback: 'Toplu plan oluşturulurken hata meydana geldi.',
  })
  // Stays below the hooks, which React needs to run in the same order on every render, open or
  // not.
  if (!open) return null

  function plan() {
    // Rows with a blank title are left out, as the operation refuses them: three rows with one
    // name filled in send one item.
    const items = rows.filter(({ title }) => title.trim())
    if (items.length > 0) void planning.send({ items, businessName })
    else toast.error('Lütfen en az bir ürün adı girin.')
  }

  // A day named "Salı" at "20:00", taken on Sunday 27 December 2026, is scheduled for
  // 2026-12-29T20:00. For a day name like "1. gün" `timeOf` gives undefined, the last spread adds
  // nothing, and just the product and caption are taken over. That spread comes last so that its
  // values win over those of `turnedTo`.
  function take(day: BatchPlanDay) {
    const scheduledAt = timeOf(day, Date.now())
    changeDraft({
      ...turnedTo(day.productTitle, currentDraft()),
      readyCaption: handOverText(day),
      ...(scheduledAt && { publishMode: 'later', scheduledAt, occasion: '' }),
    })
    onClose()
  }

  // `planning.reset` clears the answer, which brings the product form back.
  const days = planning.answer?.schedule
  const foot = days ? (
    <Button variant="outline" onClick={planning.reset}>
      Yeniden Düzenle
    </Button>
  ) : (
    <>
      <Button variant="outline" disabled={planning.isPending} onClick={onClose}>
        Vazgeç
      </Button>
      <WorkingButton
        working={planning.isPending}
        workingLabel="7 Günlük Strateji Hazırlanıyor…"
        onClick={plan}
      >
        Planı Oluştur
      </WorkingButton>
    </>
  )

  return (
    <Dialog
      lang="tr"
      title="7 Günlük Toplu İçerik Takvimi (Batch Sprint)"
      description="Haftalık ürünlerinizi girin; yapay zekâ lansman, indirim, hikâye ve müşteri kanıtı odaklı dengeli bir 7 günlük paylaşım takvimi oluştursun."
      className="md:max-w-2xl"
      foot={foot}
      onClose={onClose}
    >
      <OwnWriterNote />
      {days ? (
        <>
          <p className="font-bold">✨ 7 Günlük Yayın Akışı Başarıyla Üretildi</p>
          {days.map((day, place) => (
            <BatchDay key={place} day={day} onTake={() => take(day)} />
          ))}
        </>
      ) : (
        <BatchProducts rows={rows} onChange={setRows} />
      )}
    </Dialog>
  )
}
