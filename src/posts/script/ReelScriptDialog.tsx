/*
 * Collects details about a product, has a short video script written from them and can hand the
 * text over to the caller. Typed values are kept in the typed store under the product's name and
 * laid over the caller's values and the defaults. `writing.answer` decides the view: without one
 * the dialog shows the fields, with one the script, and `writing.reset` leads back to the fields.
 */
import { ArrowRight, Sparkles } from 'lucide-react'
import { usePostingShop } from '#business/posting-shop.ts'
import { useChange } from '#core/data/use-change.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { handOverText } from '#platforms/caption/hand-over.ts'
import { OwnWriterNote } from './OwnWriterNote.tsx'
import { writeScriptMutation } from './queries.ts'
import { SCRIPT_AUDIENCES, SCRIPT_PLATFORMS, SCRIPT_TONES } from './reel-script.ts'
import { ScriptFields, type ScriptForm } from './ScriptFields.tsx'
import { ScriptResult } from './ScriptResult.tsx'

const EMPTY_FORM: ScriptForm = {
  productName: '',
  details: '',
  platform: SCRIPT_PLATFORMS[0],
  brandVoice: SCRIPT_TONES[0],
  audience: SCRIPT_AUDIENCES[0],
}

interface ReelScriptDialogProps {
  open: boolean
  onClose: () => void
  /** These two stand in their fields until somebody types there. */
  productName?: string
  details?: string
  /**
   * Without it the script can be read here, but the button for handing it over is missing.
   */
  onApplyCaption?: (caption: string, productName: string) => void
}

/** Turkish in both languages. It keeps its fields and its script while it is closed. */
export function ReelScriptDialog({
  open,
  onClose,
  productName = '',
  details = '',
  onApplyCaption,
}: ReelScriptDialogProps) {
  const businessName = usePostingShop()?.profile.businessName
  // Closed, it belongs to no product yet.
  const [typed, setTyped] = useTyped<Partial<ScriptForm>>(`script-${open ? productName : ''}`, {})
  // Later spreads win. With the product name "Kolye" passed in and just `details` typed, the form
  // shows "Kolye" and the typed details. A field that was cleared holds '' in `typed` and stays
  // empty.
  const form: ScriptForm = { ...EMPTY_FORM, productName, details, ...typed }
  const writing = useChange(writeScriptMutation(), {
    onDone: () => toast.success('Reels & Hikaye senaryonuz hazırlandı!'),
    fallback: 'Senaryo oluşturulurken hata meydana geldi.',
  })
  // Has to come after the hooks, which React needs in the same order on every render, open or
  // closed.
  if (!open) return null

  // The request below trims what was typed: blank details become undefined, and a blank product
  // name becomes '', which turns the submit button off.
  const script = writing.answer
  const request = {
    ...form,
    productName: form.productName.trim(),
    details: form.details.trim() || undefined,
    businessName,
  }

  function handOver(caption: string) {
    onApplyCaption?.(caption, request.productName)
    onClose()
    toast.success('Senaryo metni ana editöre aktarıldı!')
  }

  // Both branches begin with a `Button` in the same place. The key keeps React from reusing the
  // cancel button's element for the one that starts anew.
  const foot = script ? (
    <>
      <Button key="again" variant="outline" onClick={writing.reset}>
        Yeni Senaryo
      </Button>
      {onApplyCaption && (
        <Button onClick={() => handOver(handOverText(script))}>
          Ana Editöre Aktar
          <ArrowRight />
        </Button>
      )}
    </>
  ) : (
    <>
      <Button variant="outline" disabled={writing.isPending} onClick={onClose}>
        Vazgeç
      </Button>
      <WorkingButton
        type="submit"
        working={writing.isPending}
        workingLabel="Senaryo Yazılıyor…"
        disabled={!request.productName}
      >
        <Sparkles />
        Senaryo Üret
      </WorkingButton>
    </>
  )

  // `onChange` adds to `typed` rather than storing the whole form, so that untouched fields go on
  // following the caller's values.
  return (
    <Dialog
      lang="tr"
      title="Reels & Hikâye Senaryo Sihirbazı"
      description="0–3s dikkat çekici Kanca (Hook), 3–7s Vitrin (Showcase) ve Eyleme Çağrı (CTA) içeren viral video senaryosu."
      className="md:max-w-2xl"
      foot={foot}
      onClose={onClose}
      onSubmit={() => writing.send(request)}
    >
      <OwnWriterNote />
      {script ? (
        <ScriptResult script={script} />
      ) : (
        <ScriptFields form={form} onChange={(changes) => setTyped({ ...typed, ...changes })} />
      )}
    </Dialog>
  )
}
