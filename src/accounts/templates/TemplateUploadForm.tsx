/*
 * Adds a template from a picture of the person's own. A chosen file is read, compressed and kept
 * as a data URL next to the name; submitting sends both. Reading and uploading take time, and the
 * person may go on typing or choosing meanwhile, so each result is checked against the current
 * state before it changes anything.
 */
import { type FormEvent, useRef, useState } from 'react'
import { MAX_TEMPLATE_NAME } from '#business/business-profile.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { FileDropZone } from '#core/ui/form/FileDropZone.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { compressPngOverlay } from '#media/compress.ts'
import { readFileAsDataUrl } from '#media/data-url.ts'
import { addTemplateMutation } from './queries.ts'
import { useTemplateUpload } from './use-template-upload.ts'

const TEXTS = defineTexts({
  tr: {
    name: 'Şablon adı',
    firstName: 'Varsayılan',
    upload: 'Yükle',
    choose: 'Şablon görseli seç',
    hint: 'Saydam bir görsel daha iyi durur. Instagram 4:5, TikTok 9:16.',
    unreadable: 'Bu dosya görsel olarak okunamadı. Bir PNG dosyası seç.',
    added: 'Şablon eklendi',
    failed: 'Şablon eklenemedi',
  },
  en: {
    name: 'Template name',
    firstName: 'Default',
    upload: 'Upload',
    choose: 'Choose a template image',
    hint: 'A transparent image looks best. Instagram 4:5, TikTok 9:16.',
    unreadable: 'That file could not be read as an image. Choose a PNG file.',
    added: 'Template added',
    failed: 'The template could not be added',
  },
})

export function TemplateUploadForm() {
  const texts = useTexts(TEXTS)
  const [upload, setUpload] = useTemplateUpload()
  // The default name applies while `name` is `undefined`. A name the person has emptied is '' and
  // stays empty, so the field can be cleared without the default springing back.
  const { name = texts.firstName, image } = upload
  const [isUnreadable, setUnreadable] = useState(false)
  // Remembers the latest file across renders. A ref and not state, because `pick` has to see the
  // current value after its wait, and a change to it needs no render.
  const lastPicked = useRef<File>(null)
  const adding = useChange(addTemplateMutation(), {
    inForm: texts.failed,
    onDone(_answer, { imageData }) {
      // Removes the picture if it is still the one that was sent, and keeps the name. If B was
      // chosen while A was uploading, the images differ and B stays ready for the next upload.
      setUpload((now) => (now.image === imageData ? { name: now.name } : now))
      toast.success(texts.added)
    },
  })

  // Files that cannot be read and files that cannot be compressed end the same way, as
  // `undefined`, so this never rejects on their account and one message serves both.
  async function pick(file: File) {
    lastPicked.current = file
    const picked = await readFileAsDataUrl(file)
      .then(compressPngOverlay)
      .catch(() => undefined)
    // Reading may finish out of order. If a large file A is followed by a small B, B is done
    // first; when A arrives, the ref holds B and A is dropped, together with any error it had.
    if (lastPicked.current !== file) return
    setUnreadable(!picked)
    // Builds on the state at this moment, so a name typed during the reading survives. An
    // unreadable file leaves the earlier picture in place, next to the message.
    if (picked) setUpload((before) => ({ ...before, image: picked }))
  }

  function add(event: FormEvent) {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault()
    // Sends nothing without a picture, in line with the disabled button. The name goes out as
    // shown, so an untouched field sends the default name.
    if (image) void adding.send({ name, imageData: image })
  }

  return (
    <form className="grid grid-cols-1 gap-3" onSubmit={add}>
      <FileDropZone
        label={texts.choose}
        hint={texts.hint}
        accept="image/png"
        className="min-h-48 [&_img]:bg-bound [&_img]:object-contain"
        preview={image}
        onFile={pick}
      />
      <FieldError>{isUnreadable && texts.unreadable}</FieldError>
      <div className="flex items-end gap-2">
        <TextField
          label={texts.name}
          maxLength={MAX_TEMPLATE_NAME}
          className="flex-1"
          value={name}
          onValue={(typed) => setUpload({ image, name: typed })}
        />
        <WorkingButton
          type="submit"
          variant="outline"
          className="shrink-0"
          disabled={!image}
          working={adding.isPending}
        >
          {texts.upload}
        </WorkingButton>
      </div>
      <FailureLine error={adding.error} fallback={texts.failed} />
    </form>
  )
}
