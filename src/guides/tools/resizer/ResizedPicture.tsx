/*
 * Shows the resized picture with its dimensions and file size, in a box that has its final shape
 * before the picture exists. During a redraw the old picture stays, dimmed; with none yet, a
 * skeleton stands in while drawing and an empty place otherwise.
 */
import type { Locale } from '#core/config/locale.ts'
import { cx } from '#core/ui/cx.ts'
import { Photo } from '#core/ui/Photo.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { formatBytes } from '#locale/numbers.ts'
import type { Size } from '#media/formats.ts'
import type { ResizerPreview } from './resizer.ts'
import { RESIZER_TOOL_TEXTS } from './texts.ts'

/** Low enough that formats, picture and download share a phone's screen. */
const MAX_HEIGHT = 'min(420px, max(45svh, 50vw))'

interface ResizedPictureProps {
  preview: ResizerPreview | null
  /** Keeps the place until the first picture is there. */
  frame: Size
  drawing: boolean
  lang: Locale
}

export function ResizedPicture({ preview, frame, drawing, lang }: ResizedPictureProps) {
  // The preview's own size goes first: after a change of format the old picture keeps its
  // proportions until the new one arrives.
  const { width, height } = preview ?? frame
  // The width follows from the height limit: 1080 x 1350 has a ratio of 0.8, so 420px of height
  // gives 336px of width.
  return (
    <div className="flex flex-col items-center justify-end @3xl:col-start-2 @3xl:row-span-3 @3xl:row-start-1 @3xl:min-h-113">
      <p role="status" className="mb-2 min-h-lh text-small font-semibold tabular-nums">
        {preview &&
          `${RESIZER_TOOL_TEXTS[lang].result}: ${width} x ${height} · ${formatBytes(preview.jpeg.size, lang)}`}
      </p>
      <div
        aria-busy={drawing}
        className="max-w-full"
        style={{ aspectRatio: `${width} / ${height}`, width: `calc(${MAX_HEIGHT} * ${width / height})` }}
      >
        {preview ? (
          <Photo
            src={preview.url}
            alt=""
            width={width}
            height={height}
            loading="eager"
            className={cx('aspect-auto size-full transition-opacity duration-move', drawing && 'opacity-50')}
          />
        ) : drawing ? (
          <Skeleton className="size-full rounded-t rounded-b-none" />
        ) : (
          <div className="ui-place aspect-auto size-full" />
        )}
      </div>
    </div>
  )
}
