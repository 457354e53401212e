/*
 * Shows one finished try-on with a download link and, for a photo, a button that sends its job to
 * a post draft. A single test of the result decides the address, the element, the buttons and the
 * file name, so that they agree with each other. Once the draft is made, its `postId` leads to
 * that post's page.
 */
import { useNavigate } from '@tanstack/react-router'
import { Download } from 'lucide-react'
import { bringIntoView } from '#core/browser/bring-into-view.ts'
import { Button } from '#core/ui/Button.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { isTryOnVideo, type TryOnResult, tryOnVideoPath } from './try-on.ts'
import type { TryOn } from './use-try-on.ts'

/** Shown as what it was made as, wherever the output switch stands by now. */
export function ResultView({ result, drafting }: { result: TryOnResult; drafting: TryOn['drafting'] }) {
  const navigate = useNavigate()
  // Also true for a result whose `kind` is photo but whose url begins with the provider's files
  // address: it gets a player, not an image.
  const isVideo = isTryOnVideo(result)
  // A video is reached by its job id, so job `a/b` becomes `/api/video/tryon/a%2Fb`; a photo is
  // loaded from the url in the result.
  const address = isVideo ? tryOnVideoPath(result.jobId) : result.url
  const openPost = ({ postId }: { postId: string }) =>
    void navigate({ to: '/posts/$id', params: { id: postId } })

  return (
    <div ref={bringIntoView} lang="tr" className="grid scroll-mb-24 grid-cols-1 gap-3">
      <div className="flex h-80 items-end border-b-3 border-ink">
        {isVideo ? (
          // oxlint-disable-next-line jsx-a11y/media-has-caption -- nobody speaks in it
          <video controls playsInline src={address} className="max-h-full max-w-full" />
        ) : (
          <img src={address} alt="Giydirme sonucu" className="max-h-full object-contain" />
        )}
      </div>
      <div className="flex flex-wrap gap-2">
        {!isVideo && (
          <WorkingButton working={drafting.isPending} onClick={() => drafting.send(result.jobId, openPost)}>
            Paylaşım taslağına ekle
          </WorkingButton>
        )}
        <Button asChild variant={isVideo ? 'default' : 'outline'}>
          <a href={address} download={isVideo ? 'giydirme.mp4' : 'giydirme.jpg'}>
            <Download />
            İndir
          </a>
        </Button>
      </div>
    </div>
  )
}
