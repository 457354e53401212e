import { ImageUp, Video } from 'lucide-react'
import { type ChangeEvent, type DragEvent, useEffectEvent, useId, useLayoutEffect, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { cx } from '#core/ui/cx.ts'
import { useTexts } from '#locale/use-locale.ts'
import { useEarlyInput } from './use-early-input.ts'

const TEXTS = defineTexts({
  tr: { image: 'Fotoğrafı değiştir', video: 'Videoyu değiştirmek için tıkla' },
  en: { image: 'Change photo', video: 'Click to change the video' },
})

const IMAGE_TYPES = 'image/*,.heic,.heif,.jpg,.jpeg,.png,.webp'
const VIDEO_TYPES = 'video/*,.mp4,.mov,.m4v,.webm'

const FIELD = 'absolute inset-0 size-full cursor-pointer opacity-0 file:cursor-pointer'

interface FileDropZoneProps {
  label?: string
  hint?: string
  /** The picker's filter for photos. It does not apply to what is dropped. */
  accept?: string
  /** An address that the caller owns. */
  preview?: string | null
  /** Gets any file: checking it, and saying why it is refused, is the caller's. */
  onFile: (file: File) => unknown
  kind?: 'image' | 'video'
  /** A low row, for when the picked file is shown elsewhere. */
  compact?: boolean
  className?: string
}

/**
 * The file field itself lies unseen over the place, so picking works before the script has come. A picked file is
 * taken out of it, and then it tells a screen reader that there is none: in its place stands a button.
 */
export function FileDropZone({
  label,
  hint,
  accept = IMAGE_TYPES,
  preview,
  onFile,
  kind = 'image',
  compact,
  className,
}: FileDropZoneProps) {
  const id = `file-input-${useId().replaceAll(':', '')}`
  const changeLabel = useTexts(TEXTS)[kind]
  const [dragging, setDragging] = useState(false)
  const input = useEarlyInput(takePicked)

  function takePicked(field: HTMLInputElement) {
    const file = field.files?.[0]
    // Or picking the same file again would be no change.
    field.value = ''
    if (file) onFile(file)
  }

  const onPickedLate = useEffectEvent(takePicked)
  const isEmpty = !preview
  useLayoutEffect(() => {
    const field = input.current
    // While the person still chooses, something else may take the field's place, and React hears no more of it. So the
    // listener stays.
    field?.addEventListener('change', () => field.isConnected || onPickedLate(field))
  }, [input, isEmpty])

  function highlight(event: DragEvent) {
    event.preventDefault()
    setDragging(true)
  }

  function takeDropped(event: DragEvent) {
    event.preventDefault()
    setDragging(false)
    const file = event.dataTransfer.files[0]
    if (file) onFile(file)
  }

  const place = {
    className: cx('group ui-drop', compact && 'min-h-0 rounded', className),
    'data-dragging': dragging || undefined,
    onDragOver: highlight,
    onDragLeave: () => setDragging(false),
    onDrop: takeDropped,
  }
  const field = {
    ref: input,
    type: 'file',
    accept: kind === 'video' ? VIDEO_TYPES : accept,
    onChange: (event: ChangeEvent<HTMLInputElement>) => takePicked(event.currentTarget),
  }

  if (!preview)
    return (
      // oxlint-disable-next-line jsx-a11y/no-noninteractive-element-interactions -- dropping is an extra; the keyboard has the file field
      <label {...place} htmlFor={id} data-empty>
        <Invitation kind={kind} label={label} hint={hint} compact={compact} />
        <input {...field} id={id} className={FIELD} />
      </label>
    )
  return (
    // oxlint-disable-next-line jsx-a11y/no-static-element-interactions -- as above; the keyboard has the button
    <div {...place}>
      {kind === 'image' ? (
        <PickedPhoto src={preview} changeLabel={changeLabel} />
      ) : (
        <video src={preview} controls playsInline muted className="max-h-96 min-h-0 w-full bg-black" />
      )}
      {/* Not over a player, which has controls of its own. */}
      <input {...field} aria-hidden tabIndex={-1} hidden={kind === 'video'} className={FIELD} />
      <button
        type="button"
        className={cx(
          'relative bg-ink text-center text-smallest font-semibold text-floor -outline-offset-4',
          kind === 'video' ? 'min-h-[48px] px-2' : 'self-end p-1.5',
        )}
        onClick={() => input.current?.click()}
      >
        {changeLabel}
      </button>
    </div>
  )
}

function Invitation({
  kind,
  label,
  hint,
  compact,
}: Pick<FileDropZoneProps, 'kind' | 'label' | 'hint' | 'compact'>) {
  return (
    <span
      className={cx('flex items-center gap-3', compact ? 'p-3' : 'flex-col justify-center p-4 text-center')}
    >
      <span className="grid size-12 flex-none place-items-center rounded bg-ink text-floor *:size-6">
        {kind === 'video' ? <Video /> : <ImageUp />}
      </span>
      <span className={cx('grid', !compact && 'justify-items-center gap-1')}>
        <span className="font-bold">{label}</span>
        <span className="max-w-sm text-smallest text-soft">{hint}</span>
      </span>
    </span>
  )
}

function PickedPhoto({ src, changeLabel }: { src: string; changeLabel: string }) {
  return (
    <>
      <img src={src} alt="" className="absolute inset-0 size-full object-cover" />
      <span
        aria-hidden
        className="absolute inset-0 grid place-items-center bg-black/45 opacity-0 transition-opacity group-hover:opacity-100"
      >
        <span className="ui-badge bg-sheet text-ink">{changeLabel}</span>
      </span>
    </>
  )
}
