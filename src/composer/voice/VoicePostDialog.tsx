/*
 * Turns a spoken or typed product description into the composer's draft. The dialog collects the
 * text, the mutation sends it with the shop's business name, and `take` writes the answer into the
 * draft, marks the form as sent and closes. The hooks stay above the early return, so text and a
 * running request outlast closing while the component stays mounted.
 */
import { usePostingShop } from '#business/posting-shop.ts'
import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import { TOPIC_BRIEF_MAX, turnedTo } from '#composer/draft/draft.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { useToolForm } from '#composer/tools/use-tool-form.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { handOverText } from '#platforms/caption/hand-over.ts'
import { OwnWriterNote } from '#posts/script/OwnWriterNote.tsx'
import { voicePostMutation } from './queries.ts'
import { SpeechDialog } from './SpeechDialog.tsx'
import type { VoicePostDraft } from './voice-post.ts'

const TEXTS = defineTexts({
  tr: {
    description:
      'Ürününüzü anlatın (adını, fiyatını, malzemesini söyleyin). Yapay zekâ otomatik olarak başlık, detay ve etkileyici bir Instagram metni oluştursun.',
    submit: 'İçerik Oluştur',
    done: 'Sesli not başarıyla içerik taslağına dönüştürüldü!',
    failed: 'Sesli not işlenirken hata oluştu.',
  },
  en: {
    description:
      'Describe your product (name, price, material). AI writes the title, details and an engaging Instagram caption.',
    submit: 'Create post',
    done: 'Your voice note is now a post draft!',
    failed: 'Something went wrong while processing the voice note.',
  },
})

/**
 * Makes the brief from the details, with the price in front if it is not surely told there, and
 * keeps it within `TOPIC_BRIEF_MAX`.
 */
function briefOf({ price, details, isTold }: VoicePostDraft): string {
  // A long story may lose its end, and the price with it.
  const hasPrice = !price || (isTold && details.length <= TOPIC_BRIEF_MAX)
  // A price of `250 TL` not told in `Seramik kupa` gives `Fiyat: 250 TL. Seramik kupa`. In front,
  // it is not what the cut at the end removes.
  const brief = hasPrice ? details : `Fiyat: ${price}. ${details}`.trim()
  if (brief.length <= TOPIC_BRIEF_MAX) return brief
  // A blank exactly at the limit counts too, since the slice ends before it. With a limit of 10,
  // `kupa mavi renk` has its last blank at 9 and becomes `kupa mavi`. Without a blank the text is
  // cut at the limit.
  const lastBlank = brief.lastIndexOf(' ', TOPIC_BRIEF_MAX)
  return brief.slice(0, lastBlank < 0 ? TOPIC_BRIEF_MAX : lastBlank)
}

/**
 * Reads the draft once, before changing it, because the comparison needs the product it had until
 * now.
 */
function fillDraft(post: VoicePostDraft): void {
  const topicBrief = briefOf(post)
  const draft = currentDraft()
  // Told without a name, it is about what the post is of.
  const productName = post.productName || draft.productName
  // What was said of another product, such as its price, goes with it.
  const isOther = draft.productName !== '' && draft.productName !== productName
  // Without a told name nothing is spread and the draft keeps its product. The brief comes after
  // `turnedTo`, so it wins over any brief from there. An empty brief is written only for another
  // product: from `Kupa` to `Tabak` it clears the old one, while for the same product the old one
  // stays.
  changeDraft({
    ...(post.productName && turnedTo(productName, draft)),
    ...((topicBrief || isOther) && { topicBrief }),
    readyCaption: handOverText(post),
  })
}

export function VoicePostDialog({ open, onClose }: ToolSheetProps) {
  const texts = useTexts(TEXTS)
  const businessName = usePostingShop()?.profile.businessName
  const [text, setText, markAsSent] = useToolForm('voice', '')
  const writing = useChange(voicePostMutation(), { fallback: texts.failed })
  if (!open) return null

  /** Also after the dialog was closed, but not into a form that was cleared meanwhile. */
  function take(post: VoicePostDraft) {
    fillDraft(post)
    markAsSent()
    onClose()
    toast.success(texts.done)
  }

  // No `onRecording` is passed, so a browser that cannot transcribe gets the request to type
  // instead.
  return (
    <SpeechDialog
      description={texts.description}
      submitLabel={texts.submit}
      text={text}
      onText={setText}
      busy={writing.isPending}
      onSubmit={(spokenText) => writing.send({ spokenText, businessName }, take)}
      onClose={onClose}
    >
      <OwnWriterNote />
    </SpeechDialog>
  )
}
