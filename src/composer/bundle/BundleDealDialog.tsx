/*
 * Lets the user describe a bundle, sends it to be written and shows the offer, which can be moved
 * into the draft. The form is built in each render from defaults, the draft's product name and
 * what was typed, in that order of precedence. The mutation decides which of the two views is
 * shown: fields until there is an answer, then the result, and a reset leads back to the fields.
 */
import { ArrowRight } from 'lucide-react'
import { usePostingShop } from '#business/posting-shop.ts'
import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { toolText } from '#composer/draft/draft.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { useToolForm } from '#composer/tools/use-tool-form.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { handOverText } from '#platforms/caption/hand-over.ts'
import { OwnWriterNote } from '#posts/script/OwnWriterNote.tsx'
import type { BundleOffer, BundleRequest } from './bundle-offer.ts'
import { BundleFields } from './BundleFields.tsx'
import { BundleResult } from './BundleResult.tsx'
import { bundleOfferMutation } from './queries.ts'

const DESCRIPTION =
  'Ana ürününüze tamamlayıcı parçalar ekleyin; yapay zekâ yüksek dönüşümlü "Bundle Deal" kombin teklifi ve satış metni hazırlasın.'

const TEXTS = defineTexts({
  tr: {
    title: 'Kombin & Sepet Büyütme (Cross-Sell)',
    create: 'Kombin Oluştur',
    creating: 'Kombin Hazırlanıyor…',
    done: 'Kombin ve sepet büyütme teklifi hazırlandı!',
    failed: 'Hata meydana geldi.',
    again: 'Yeni Teklif',
    cancel: 'Vazgeç',
    move: 'Ana Editöre Aktar',
    moved: 'Kombin metni ana editöre aktarıldı!',
  },
  en: {
    title: 'Bundles & basket builder (cross-sell)',
    create: 'Create bundle',
    creating: 'Preparing the bundle…',
    done: 'Bundle and basket-builder offer is ready!',
    failed: 'Something went wrong.',
    again: 'New offer',
    cancel: 'Cancel',
    move: 'Move to main editor',
    moved: 'Bundle text moved to the main editor!',
  },
})

export function BundleDealDialog({ open, onClose }: ToolSheetProps) {
  const texts = useTexts(TEXTS)
  const businessName = usePostingShop()?.profile.businessName
  const draft = useDraft()
  // Only the fields that were changed are held here. The product name therefore follows the draft
  // until it is typed over, and a change must be merged into the earlier ones or they would be
  // lost.
  const [typed, setTyped] = useToolForm<Partial<BundleRequest>>('bundle', {})
  const form: BundleRequest = {
    mainProduct: draft.productName,
    suggestedItems: [''],
    discountPercent: 15,
    ...typed,
  }
  const writing = useChange(bundleOfferMutation(), {
    onDone: () => toast.success(texts.done),
    fallback: texts.failed,
  })
  // This comes after all hooks, since React needs them to run in the same order whether the dialog
  // is open or not.
  if (!open) return null

  // The request that was sent is kept beside the answer, so the result shows the discount it was
  // written for and not one read from the form.
  const { answer: offer, request: sent } = writing
  // The trimmed name both enables the create button and goes into the request, so a name of spaces
  // cannot be sent.
  const mainProduct = form.mainProduct.trim()
  // Rows left blank are dropped: ['', 'Hat', ' '] becomes ['Hat'], and the untouched default ['']
  // becomes an empty list. The items that stay are not trimmed.
  const suggestedItems = form.suggestedItems.filter((item) => item.trim())

  function handOver(made: BundleOffer) {
    changeDraft(toolText(handOverText(made), made.bundleName, draft))
    onClose()
    toast.success(texts.moved)
  }

  // The key on the first result button keeps React from reusing the cancel button that stood in
  // the same place. While the offer is being written, cancel is disabled.
  const foot = offer ? (
    <>
      <Button key="again" variant="outline" onClick={writing.reset}>
        {texts.again}
      </Button>
      <Button onClick={() => handOver(offer)}>
        {texts.move}
        <ArrowRight />
      </Button>
    </>
  ) : (
    <>
      <Button variant="outline" disabled={writing.isPending} onClick={onClose}>
        {texts.cancel}
      </Button>
      <WorkingButton
        working={writing.isPending}
        workingLabel={texts.creating}
        disabled={!mainProduct}
        onClick={() => writing.send({ ...form, mainProduct, suggestedItems, businessName })}
      >
        {texts.create}
      </WorkingButton>
    </>
  )

  return (
    <Dialog
      title={texts.title}
      description={<span lang="tr">{DESCRIPTION}</span>}
      className="md:max-w-xl"
      foot={foot}
      onClose={onClose}
    >
      <OwnWriterNote />
      {offer && sent ? (
        <BundleResult offer={offer} discountPercent={sent.discountPercent} />
      ) : (
        <BundleFields form={form} onChange={(changes) => setTyped({ ...typed, ...changes })} />
      )}
    </Dialog>
  )
}
