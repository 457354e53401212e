/*
 * Offers the picture on show in two ways: a link that saves the JPEG straight from the preview's
 * object URL, and a button that passes it to the composer. A failed read and a refused hand-over
 * end in the same message.
 */
import { Download, Send } from 'lucide-react'
import type { Locale } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { takeToComposer } from '#guides/tools/to-composer.ts'
import { useBroughtIntoView } from '#guides/tools/use-brought-into-view.ts'
import { readBlobAsDataUrl } from '#media/data-url.ts'
import { downloadName, type ResizerPreview } from './resizer.ts'
import { RESIZER_TOOL_TEXTS } from './texts.ts'

/** The two ways on for the picture that is on show: onto the device, or into a post. */
export function TakeAway({ preview, lang }: { preview: ResizerPreview; lang: Locale }) {
  const texts = RESIZER_TOOL_TEXTS[lang]
  // Keyed on the photo, not the preview, so another format of the same photo does not scroll
  // again.
  const buttons = useBroughtIntoView(preview.photo)

  function handOver() {
    // Going to the composer leaves this page, and an object URL would end with it, so the picture
    // travels as a data URL.
    readBlobAsDataUrl(preview.jpeg).then(
      (dataUrl) =>
        takeToComposer({ image: { dataUrl, name: `${preview.photo.name}.jpg` } }, texts.notHandedOver),
      () => toast.error(texts.notHandedOver),
    )
  }

  return (
    <div ref={buttons} className="grid gap-3 pt-4 pb-6 @3xl:col-start-2">
      <Button asChild size="lg">
        <a href={preview.url} download={downloadName(preview)} data-testid="resizer-download">
          <Download />
          {texts.download}
        </a>
      </Button>
      <Button variant="outline" size="lg" data-testid="resizer-to-pelora" onClick={handOver}>
        <Send />
        {texts.handOver}
      </Button>
    </div>
  )
}
