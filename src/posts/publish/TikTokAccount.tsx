/*
 * Shows whose TikTok account the video goes to, with its picture, name and handle.
 */
import { safeHref } from '#core/config/safe-href.ts'
import { Avatar } from '#core/ui/Avatar.tsx'
import type { TikTokCreator } from './tiktok-options.ts'

export function TikTokAccount({ creator: { nickname, username, avatarUrl } }: { creator: TikTokCreator }) {
  // An empty nickname falls through to the username, and an empty username to the plain word.
  const name = nickname || username || 'TikTok'
  return (
    <div className="flex min-w-0 items-center gap-3">
      <Avatar name={name} photo={safeHref(avatarUrl)} size={44} />
      <div className="min-w-0">
        <p className="truncate font-bold">{name}</p>
        {username && <p className="truncate text-small text-soft">@{username}</p>}
      </div>
    </div>
  )
}
