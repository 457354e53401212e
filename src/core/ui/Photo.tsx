import type { ComponentProps } from 'react'
import { cx } from './cx.ts'

interface PhotoProps extends Omit<ComponentProps<'img'>, 'src'> {
  src: string | null | undefined
  alt: string
  /** It is the cover of a video, and says so. */
  isVideo?: boolean
}

/**
 * A photo as it stands on the counter: 4:5, round on top, square below. `className` sizes it; a `State` pill
 * as its child lies in its upper left corner. Without `src` it is a plain block.
 */
export function Photo({ src, alt, isVideo, className, children, ...image }: PhotoProps) {
  return (
    <span className={cx('ui-photo', className)}>
      {src && <img src={src} alt={alt} loading="lazy" decoding="async" {...image} />}
      {children}
      {isVideo && (
        <span className="ui-video-mark">
          <span className="sr-only">Video</span>
        </span>
      )}
    </span>
  )
}
