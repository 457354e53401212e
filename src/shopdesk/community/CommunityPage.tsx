/*
 * Shows a shop its community: the consent switch on top, and below it an invitation to join, the
 * members, or a note that nobody else is there yet. The host name decides the desk, and the desk
 * decides both which community is read and which wording is used. One query feeds the switch and
 * the part below, so the two follow the same state.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { Users } from 'lucide-react'
import type { Desk } from '#core/config/desk.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { getDeskFromHost } from '#core/desk/desk-from-host.ts'
import { useRight } from '#core/session/use-right.ts'
import { Button } from '#core/ui/Button.tsx'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { EmptyState } from '#core/ui/status/EmptyState.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { type CommunityState, NO_SHOP_NAME } from './community.ts'
import { CommunityMemberList } from './CommunityMemberList.tsx'
import { ConsentRow } from './ConsentRow.tsx'
import { communityQuery } from './queries.ts'

/**
 * Tarvik's own wording; the other desk takes its texts from the dictionary. The failure text
 * serves both.
 */
const TEXTS = defineTexts({
  tr: {
    title: 'Esnaf Topluluğu',
    sub: 'Mağazaları kullanıcı adıyla bul.',
    failed: 'Topluluk yüklenemedi.',
    settings: 'Ayarlar',
    alone: (named: string) =>
      `Mağazan${named} diğer esnafa görünüyor. Henüz başka mağaza katılmadı; bunu açan mağazalar burada görünür.`,
  },
  en: {
    title: 'Shop circle',
    sub: 'Find shops by their store username.',
    failed: 'The circle could not load.',
    settings: 'Settings',
    alone: (named: string) =>
      `Your shop${named} is visible to others. No other shop has joined yet; shops that turn this on appear here.`,
  },
})

/**
 * The consent row is drawn outside Loaded and gets undefined until the answer is there, so the
 * switch doesn't jump into place later.
 */
export function CommunityPage() {
  const t = useDictionary()
  const texts = useTexts(TEXTS)
  const desk = getDeskFromHost()
  const community = useQuery(communityQuery(desk))

  return (
    <div className="page pt-3 pb-12">
      <PageHeader
        title={desk === 'tarvik' ? texts.title : t('community.title')}
        sub={desk === 'tarvik' ? texts.sub : t('community.sub')}
      />
      <div className="mb-6 max-w-xl">
        <ConsentRow desk={desk} state={community.data} />
      </div>
      <Loaded query={community} failed={texts.failed}>
        {(state) => <Community desk={desk} state={state} />}
      </Loaded>
    </div>
  )
}

/**
 * The order of the checks matters. A shop that has not opted in gets the invitation whatever the
 * member list holds, and the empty note is left for a shop that did join and is alone.
 */
function Community({ desk, state: { optedIn, handle, members } }: { desk: Desk; state: CommunityState }) {
  const { locale } = useLocale()
  const t = useDictionary()
  if (!optedIn) return <JoinInvitation desk={desk} hasHandle={Boolean(handle)} />
  if (members.length > 0) return <CommunityMemberList desk={desk} members={members} />
  // An empty handle makes the whole expression empty, so no bare "(@)" gets into the sentence.
  const body = desk === 'tarvik' ? TEXTS[locale].alone(handle && ` (@${handle})`) : t('community.emptyBody')
  return <EmptyState icon={<Users />} title={t('community.empty')} body={body} />
}

/**
 * Invites a shop that is not visible yet. With a handle it needs no button, since the switch above
 * does the joining. Without one it says what is missing, and leads an owner to the page where that
 * is put right.
 */
function JoinInvitation({ desk, hasHandle }: { desk: Desk; hasHandle: boolean }) {
  const { locale } = useLocale()
  const t = useDictionary()
  // Any answer but "yes" hides the button, so it isn't offered before the right is known.
  const isOwner = useRight('manage') === 'yes'
  // A shop is known by its account's user name on tarvik and by its Instagram connection
  // elsewhere, hence the two destinations. The const assertion keeps each path a literal, which
  // the router's typed link asks for.
  const missing =
    desk === 'tarvik'
      ? ({ text: NO_SHOP_NAME[locale], to: '/account', label: TEXTS[locale].settings } as const)
      : ({ text: t('community.needIg'), to: '/connect', label: t('empty.discoverCta') } as const)

  return (
    <EmptyState
      icon={<Users />}
      title={t('community.joinTitle')}
      body={hasHandle ? t('community.joinBody') : missing.text}
      action={
        !hasHandle &&
        isOwner && (
          <Button asChild>
            <Link to={missing.to}>{missing.label}</Link>
          </Button>
        )
      }
    />
  )
}
