/*
 * Takes a description from the user, has an image generated from it and hands the result to the
 * photo intake. The description lives in the shared draft, so it outlasts the dialog being closed.
 * One change object carries the request: its pending state locks the form, and its end closes the
 * dialog.
 */
import { Sparkles } from 'lucide-react'
import { IMAGE_PROMPT_MAX } from '#composer/create/generation-input.ts'
import { changeDraft, useWordlessDraft } from '#composer/draft/draft-store.ts'
import { setPhotoFromDataUrl } from '#composer/intake/take-photo.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { AiCreditsBadge } from '#planning/ai-credits/AiCreditsBadge.tsx'
import { useAiCredits } from '#planning/ai-credits/use-ai-credits.ts'
import { generateImage } from './generate-image.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Gemini ile Görsel Üret',
    description:
      'Yönetici tarafından tanımlanan yetkiyle, Gemini ücretli API servisi kullanılarak profesyonel ürün görseli üretilir.',
    label: 'Görsel Tarifi (Prompt)',
    placeholder: 'Örn. Beyaz mermer tezgâhta lüks deri cüzdan, stüdyo ışığı, profesyonel ürün fotoğrafı…',
    cancel: 'Vazgeç',
    create: 'Görseli Oluştur',
    generating: 'Üretiliyor...',
    done: 'Görsel Gemini ücretli servisi ile başarıyla üretildi.',
    failed: 'Görsel üretilemedi.',
  },
  en: {
    title: 'Generate an image with Gemini',
    description:
      'With the permission set by an administrator, a professional product image is generated using the paid Gemini API.',
    label: 'Image description (prompt)',
    placeholder:
      'e.g. Luxury leather wallet on a white marble counter, studio lighting, professional product photo…',
    cancel: 'Cancel',
    create: 'Create image',
    generating: 'Generating…',
    done: 'Image generated with the paid Gemini service.',
    failed: "Couldn't generate the image.",
  },
})

/**
 * The generator is passed as a function, not as a finished picture, so setPhotoFromDataUrl decides
 * when the request starts and has hold of it from the beginning.
 */
const takeGeneratedImage = (prompt: string) => setPhotoFromDataUrl(() => generateImage(prompt))

export function ImageDialog({ open, onClose }: ToolSheetProps) {
  const texts = useTexts(TEXTS)
  const { imagePrompt } = useWordlessDraft()
  // Only the trimmed text is sent, and it also decides whether the create button works, so a
  // prompt of spaces cannot be sent. The field keeps the text as typed.
  const prompt = imagePrompt.trim()
  const credits = useAiCredits(open).data
  // The meta names the AI credits as changed by this request, since the badge below shows them.
  const generation = useChange(
    { mutationFn: takeGeneratedImage, meta: { changes: ['aiCredits'], refreshInBackground: true } },
    {
      // The dialog closes in either case, but a falsy result means the picture was not taken. The
      // prompt then stays in the draft for another try, and no success message appears.
      onDone(taken) {
        onClose()
        if (!taken) return
        changeDraft({ imagePrompt: '' })
        toast.success(texts.done)
      },
      fallback: texts.failed,
    },
  )
  // This has to come after the hooks above, as React needs the same hooks in the same order
  // whether the dialog is open or closed.
  if (!open) return null

  // The field is locked during the request because onDone empties the prompt, and words typed in
  // the meantime would be lost with it. Cancel is locked for the same time.
  return (
    <Dialog
      title={texts.title}
      description={texts.description}
      onClose={onClose}
      foot={
        <>
          <Button variant="outline" disabled={generation.isPending} onClick={onClose}>
            {texts.cancel}
          </Button>
          <WorkingButton
            working={generation.isPending}
            workingLabel={texts.generating}
            disabled={!prompt}
            onClick={() => generation.send(prompt)}
          >
            <Sparkles />
            {texts.create}
          </WorkingButton>
        </>
      }
    >
      <TextareaField
        data-autofocus
        label={texts.label}
        placeholder={texts.placeholder}
        rows={4}
        maxLength={IMAGE_PROMPT_MAX}
        className="[&_textarea]:resize-none"
        value={imagePrompt}
        onValue={(text) => changeDraft({ imagePrompt: text })}
        disabled={generation.isPending}
      />
      <AiCreditsBadge credits={credits} />
    </Dialog>
  )
}
