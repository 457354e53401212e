/*
 * Frames one platform's figures: logo and name on the left, an optional note on the right, and
 * whatever figures the caller passes below.
 */
import { type ReactNode, useId } from 'react'
import type { PlatformId } from '#core/config/platforms.ts'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { platformDisplayName } from '#platforms/names.ts'

interface AccountFiguresProps {
  platform: PlatformId
  /** What was counted, and of which account. */
  note?: string
  children: ReactNode
}

export function AccountFigures({ platform, note, children }: AccountFiguresProps) {
  // Ties the section to its heading, so that the Instagram and Facebook blocks on the same screen
  // are each announced by platform name.
  const id = useId()
  return (
    <section aria-labelledby={id} className="grid grid-cols-1 gap-4">
      <div className="flex flex-wrap items-center justify-between gap-x-3 gap-y-1">
        <div className="flex items-center gap-2">
          <PlatformLogo id={platform} className="size-6" />
          <h2 id={id} className="text-section">
            {platformDisplayName(platform)}
          </h2>
        </div>
        {note && <p className="min-w-0 text-smallest wrap-anywhere text-soft">{note}</p>}
      </div>
      {children}
    </section>
  )
}
