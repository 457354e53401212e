import { usePrefetchQuery } from '@tanstack/react-query'
import { PreviewAside } from '#composer/aside/PreviewAside.tsx'
import { ChannelsStep } from '#composer/channels/ChannelsStep.tsx'
import { useIsCreating } from '#composer/create/creation.ts'
import { CreationFailure } from '#composer/create/CreationFailure.tsx'
import { ShareBar } from '#composer/create/ShareBar.tsx'
import { useWordlessDraft } from '#composer/draft/draft-store.ts'
import { useDraftStart } from '#composer/draft/use-draft-start.ts'
import { useWaitingPhotos } from '#composer/snap/queue/use-waiting-photos.ts'
import { CaptionStep } from '#composer/steps/caption/CaptionStep.tsx'
import { MediaStep } from '#composer/steps/media/MediaStep.tsx'
import { WhenStep } from '#composer/steps/when/WhenStep.tsx'
import { ToolSheets } from '#composer/tools/ToolSheets.tsx'
import { connectionsQuery } from '#connections/queries.ts'
import { readAhead } from '#core/data/client.ts'
import { getDeskFromHost } from '#core/desk/desk-from-host.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { ComposerHeader } from './ComposerHeader.tsx'
import { useLowScreen } from './use-low-screen.ts'
import './composer.css'

const PhotoFormats = lazyPart(
  async () => (await import('#composer/steps/media/PhotoFormats.tsx')).PhotoFormats,
)

/** On a low phone the formats make way for the name field, and follow the caption. */
function FormatsAfterCaption() {
  const isLow = useLowScreen()
  const { photo } = useWordlessDraft()
  return isLow && photo && <PhotoFormats />
}

readAhead(connectionsQuery())

/** The screen of `/create`. Its parts share the draft through `draft-store.ts`, not through properties. */
export function PostComposer() {
  // The channels are what the first view waits for, so their call goes before the other steps' calls.
  usePrefetchQuery(connectionsQuery())
  useDraftStart()
  useWaitingPhotos()
  const creating = useIsCreating()
  const shopDesk = getDeskFromHost() === 'tarvik'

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
          <FormatsAfterCaption />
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
