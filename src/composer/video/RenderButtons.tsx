/*
 * Shows the button that makes a video and, once there is one, the link that downloads it. The
 * parent owns the rendering and passes in its progress; this part only starts it and shows how far
 * it is.
 */
import { Download } from 'lucide-react'
import { Button } from '#core/ui/Button.tsx'
import { DialogFoot } from '#core/ui/overlay/Dialog.tsx'
import { SilentPercent } from '#core/ui/status/SilentPercent.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { pageLocale } from '#locale/page-locale.ts'
import { isFileLost, whereFilesArrive } from '#media/save/save-file.ts'
import type { FinishedVideo } from './use-slideshow.ts'

interface RenderButtonsProps {
  label: string
  /**
   * Its presence also turns the render button into an outlined one, so that the download stands
   * out. The video can then still be made anew.
   */
  video: FinishedVideo | undefined
  working: boolean
  /**
   * Shown only while `working` is true.
   */
  percentage: number
  disabled: boolean
  /**
   * Not called when `isFileLost` answers true at the click, which is asked first.
   */
  onRender: () => unknown
}

/** Once there is a video, downloading it is the next step. */
export function RenderButtons({ label, video, working, percentage, disabled, onRender }: RenderButtonsProps) {
  const elsewhere = whereFilesArrive()
  return (
    <DialogFoot>
      {elsewhere && (
        <p lang={pageLocale()} className="text-small">
          {elsewhere}
        </p>
      )}
      <WorkingButton
        lang="tr"
        variant={video ? 'outline' : 'default'}
        working={working}
        workingLabel={
          <>
            Hazırlanıyor… <SilentPercent value={percentage} />
          </>
        }
        disabled={disabled}
        onClick={() => isFileLost() || onRender()}
      >
        {label}
      </WorkingButton>
      {video && (
        <Button asChild lang="tr">
          <a href={video.address} download={video.fileName}>
            <Download />
            Videoyu indir
          </a>
        </Button>
      )}
    </DialogFoot>
  )
}
