import { Download } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { qrSvg } from '#core/ui/qr-code.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { saveAndTell } from '#media/save/save-file.ts'
import { PNG_SIDE, svgToPngBlob } from '#media/save/svg-to-png.ts'
import { bioLinkFor } from '#site/bio/bio-taps.ts'

const TEXTS = defineTexts({
  tr: { png: 'QR kod (PNG)', svg: 'SVG', failed: 'QR kod hazırlanamadı. Yeniden dene.' },
  en: { png: 'QR code (PNG)', svg: 'SVG', failed: 'The QR code could not be made. Try again.' },
})

const FORMATS = ['png', 'svg'] as const
type Format = (typeof FORMATS)[number]

export function BioQrButtons({ slug }: { slug: string }) {
  const texts = useTexts(TEXTS)
  const [busy, setBusy] = useState<Format>()

  async function save(format: Format) {
    setBusy(format)
    try {
      const svg = qrSvg(bioLinkFor(slug, 'qr'), PNG_SIDE)
      const file = format === 'png' ? await svgToPngBlob(svg) : new Blob([svg], { type: 'image/svg+xml' })
      await saveAndTell(file, `pelora-${slug}-qr.${format}`)
    } catch {
      toast.error(texts.failed)
    } finally {
      setBusy(undefined)
    }
  }

  return (
    <div className="tools">
      {FORMATS.map((format) => (
        <WorkingButton
          key={format}
          variant="outline"
          working={busy === format}
          workingLabel={texts[format]}
          disabled={busy !== undefined}
          onClick={() => save(format)}
        >
          <Download />
          {texts[format]}
        </WorkingButton>
      ))}
    </div>
  )
}
