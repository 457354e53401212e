/*
 * Holds the picture and the round button that live and planned tiles share; both are positioned
 * absolutely, so the parent has to be a positioned element.
 */
import type { ComponentProps } from 'react'
import { cx } from '#core/ui/cx.ts'

export function TilePicture({ src, alt }: { src: string; alt: string }) {
  // An empty address renders nothing, leaving the tile's background in view. Native image dragging
  // is turned off below because it would compete with the pointer-driven drag.
  if (!src) return null
  return (
    <img
      src={src}
      alt={alt}
      loading="lazy"
      draggable={false}
      className="absolute inset-0 size-full object-cover"
    />
  )
}

/** A small disc on the picture, with room for a finger around it. */
export function TileButton({ className, children, ...rest }: ComponentProps<'button'>) {
  // The caller's props are spread last and can replace the type; className is taken out first so
  // that it is merged instead.
  return (
    <button
      type="button"
      className={cx(
        'group absolute grid size-[44px] place-items-center rounded-full -outline-offset-4 aria-disabled:opacity-50',
        className,
      )}
      {...rest}
    >
      <span className="grid size-[30px] place-items-center rounded-full bg-sheet *:size-[16px] group-aria-pressed:bg-ink group-aria-pressed:text-floor">
        {children}
      </span>
    </button>
  )
}
