/*
 * Lists the shops of a community under a count, in the form that the desk calls for. On tarvik
 * there is a search field and no follow link; on pelora it is the other way round, with a line of
 * explanation at the end. The filtering happens in the browser, over the members that the page
 * hands in.
 */
import { useState } from 'react'
import type { Desk } from '#core/config/desk.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { SearchField } from '#core/ui/form/SearchField.tsx'
import { formatCount } from '#locale/numbers.ts'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useLocale } from '#locale/use-locale.ts'
import { InstagramLogo } from '#platforms/logos/MainLogos.tsx'
import { type CommunityMember, filterMembers, initialOf, instagramProfileUrl } from './community.ts'
import { followClickMutation } from './queries.ts'
import './members.css'

/**
 * Turkish keeps the noun in the singular after a number, so its text ignores the count. English
 * needs it: 1 gives "active member", while 0 and 2 give "active members".
 */
const TEXTS = defineTexts({
  tr: { search: 'Mağaza kullanıcı adı', active: (_count: number) => 'aktif üye' },
  en: { search: 'Shop username', active: (count) => (count === 1 ? 'active member' : 'active members') },
})

export function CommunityMemberList({ desk, members }: { desk: Desk; members: CommunityMember[] }) {
  const { locale } = useLocale()
  const t = useDictionary()
  const texts = TEXTS[locale]
  const [search, setSearch] = useState('')
  // Worked out anew on each render, so the count and the rows can't disagree. Where no search
  // field is drawn, the search stays empty.
  const shown = filterMembers(members, search)

  // The count has the status role, so a screen reader hears the new number as the search narrows
  // the list.
  return (
    <>
      {desk === 'tarvik' && (
        <div className="mb-4 max-w-xl">
          <SearchField label={texts.search} value={search} onValue={setSearch} className="w-full" />
        </div>
      )}
      <div className="flex flex-wrap items-baseline justify-between gap-x-3 border-b-2 border-ink pb-2">
        <p role="status" className="font-semibold">
          {formatCount(shown.length, locale)} {texts.active(shown.length)}
        </p>
        <p lang="tr" className="text-smallest text-soft">
          Topluluk desteği ve karşılıklı etkileşim
        </p>
      </div>
      <ul className="community-members">
        {shown.map((member) => (
          <li key={member.userId}>
            <span aria-hidden className="community-initial">
              {initialOf(member.name)}
            </span>
            <div translate="no" className="min-w-0 flex-1">
              <p className="truncate text-name">{member.name}</p>
              {member.handle && <p className="truncate text-smallest text-soft">@{member.handle}</p>}
            </div>
            {desk === 'pelora' && <FollowLink member={member} />}
          </li>
        ))}
      </ul>
      {desk === 'pelora' && <p className="mt-4 text-smallest text-soft">{t('community.why')}</p>}
    </>
  )
}

/**
 * Links to a member's Instagram profile, and draws nothing for a handle that can't be an Instagram
 * user name. A handle such as "dukkan-ist" has a dash, so its address comes out empty.
 */
function FollowLink({ member: { userId, name, handle } }: { member: CommunityMember }) {
  const t = useDictionary()
  // The browser follows the link by itself and the click is recorded alongside. Nothing waits for
  // that record, so a slow one doesn't hold up the visit. The hooks stand above the early return
  // because React needs them called in the same order on each render.
  const click = useChange(followClickMutation(), { quiet: true })
  const address = instagramProfileUrl(handle)
  if (!address) return null

  // The hidden name tells the links apart for a screen reader, with the handle standing in for an
  // empty name.
  return (
    <Button asChild variant="outline" size="sm">
      <a href={address} target="_blank" rel="noopener noreferrer" onClick={() => void click.send(userId)}>
        <InstagramLogo className="size-4" />
        {t('community.follow')}
        <span translate="no" className="sr-only">
          : {name || handle}
        </span>
      </a>
    </Button>
  )
}
