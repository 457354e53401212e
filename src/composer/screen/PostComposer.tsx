import { PreviewAside } from '#composer/aside/PreviewAside.tsx'
import { ChannelsStep } from '#composer/channels/ChannelsStep.tsx'
import { useIsCreating } from '#composer/create/creation.ts'
import { CreationFailure } from '#composer/create/CreationFailure.tsx'
import { ShareBar } from '#composer/create/ShareBar.tsx'
import { useDraftStart } from '#composer/draft/use-draft-start.ts'
import { useWaitingPhotos } from '#composer/snap/queue/use-waiting-photos.ts'
import { CaptionStep } from '#composer/steps/caption/CaptionStep.tsx'
import { MediaStep } from '#composer/steps/media/MediaStep.tsx'
import { WhenStep } from '#composer/steps/when/WhenStep.tsx'
import { ToolSheets } from '#composer/tools/ToolSheets.tsx'
import { deskForHost } from '#core/config/desk.ts'
import { ComposerHeader } from './ComposerHeader.tsx'
import './composer.css'

/** The screen of `/create`. Its parts share the draft through `draft-store.ts`, not through properties. */
export function PostComposer() {
  useDraftStart()
  useWaitingPhotos()
  const creating = useIsCreating()
  const shopDesk = deskForHost(window.location.hostname) === 'tarvik'

  return (
    <>
      {/* What is changed while the post is being made would be lost with the draft. */}
      <div inert={creating} className="page composer" data-shop-desk={shopDesk || undefined}>
        <div className="@container grid min-w-0 grid-cols-1 gap-4">
          <div>
            <ComposerHeader />
            <MediaStep />
          </div>
          <CaptionStep />
          <ChannelsStep shopDesk={shopDesk} />
          <WhenStep />
          <CreationFailure />
        </div>
        <PreviewAside shopDesk={shopDesk} />
      </div>
      <ShareBar />
      <ToolSheets />
    </>
  )
}
