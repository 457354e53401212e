import { safeHref } from '#core/config/safe-href.ts'
import type { TikTokCreator } from './tiktok-options.ts'

export function TikTokAccount({ creator: { nickname, username, avatarUrl } }: { creator: TikTokCreator }) {
  const name = nickname || username || 'TikTok'
  const avatar = safeHref(avatarUrl)
  return (
    <div className="flex min-w-0 items-center gap-3">
      {avatar ? (
        <img src={avatar} alt="" className="size-11 shrink-0 rounded-full object-cover" />
      ) : (
        <span aria-hidden className="grid size-11 shrink-0 place-items-center rounded-full bg-tint font-bold">
          {Array.from(name)[0]?.toLocaleUpperCase('tr')}
        </span>
      )}
      <div className="min-w-0">
        <p className="truncate font-bold">{name}</p>
        {username && <p className="truncate text-small text-soft">@{username}</p>}
      </div>
    </div>
  )
}
