import { DEFAULT_FOCUS_BOX, type FocusBox, type Size } from './formats.ts'

const MAX_HEIGHT = 52
/** Keeps the four formats in one row on a narrow phone. */
const MAX_WIDTH = 76

interface FormatThumbnailProps {
  format: Size
  photo?: string | null
  focus?: FocusBox | null
}

/** The photo cut to a format around its product. Thumbnails of all formats stand on one line. */
export function FormatThumbnail({ format, photo, focus }: FormatThumbnailProps) {
  const { x, y, w, h } = focus ?? DEFAULT_FOCUS_BOX
  const zoom = Math.min(MAX_HEIGHT / format.height, MAX_WIDTH / format.width)
  const height = Math.round(format.height * zoom)
  return (
    <span
      className="overflow-hidden rounded-thumb bg-line"
      style={{ width: Math.round(format.width * zoom), height, marginTop: MAX_HEIGHT - height }}
    >
      {photo && (
        <img
          src={photo}
          alt=""
          decoding="async"
          draggable={false}
          className="size-full object-cover"
          style={{ objectPosition: `${Math.round((x + w / 2) * 100)}% ${Math.round((y + h / 2) * 100)}%` }}
        />
      )}
    </span>
  )
}
