/*
 * Shows a person what was closed when they took their account over, and which scheduled posts
 * still wait for them. One query feeds the page, and its two lists go to one section each. The
 * heading and the explanation depend on whether those lists hold anything, so the page also makes
 * sense to somebody who opens it without a takeover behind them.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { AccountSection } from '#accounts/account/AccountSection.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { Button } from '#core/ui/Button.tsx'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { formatDateTime } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { platformName } from '#platforms/names.ts'
import { takeoverQuery } from './queries.ts'
import type { Takeover } from './takeover.ts'

/**
 * Shared by the page and both of its sections. The two languages need the same keys, as the code
 * reads them without asking which language is on.
 */
const TEXTS = defineTexts({
  tr: {
    title: 'Hesap devri',
    done: 'Hesabın yeniden senin',
    why: 'Hesabının adresi doğrulanmamıştı; onu başkası da açmış olabilirdi. Yeni şifrenle birlikte, başkasının hesabına bakabileceği ya da senin yerine iş yapabileceği her yolu kapattık. Gönderilerin, siparişlerin ve ürünlerin duruyor.',
    nothing: 'Kapatılan bir şey yok.',
    devices: 'Hesabını ve cihazlarını gör',
    ended: 'Kapatılanlar',
    again: 'Senin olanları yeniden bağla, davet et ya da aç; tanımadıklarını bırak.',
    posts: 'Bekleyen planlı gönderiler',
    postsWait:
      'Sen onaylamadan paylaşılmazlar. Senin olanı aç, hesabını bağla ve onayla; tanımadığının planını iptal et.',
    unapproved: 'Onay bekliyor',
    // Gets the platform names already joined, as in "A, B", and puts the label before them.
    missing: (names: string) => `Bağlanacak: ${names}`,
    untitled: 'Gönderi',
    connect: 'Hesapları bağla',
    failed: 'Liste yüklenemedi.',
  },
  en: {
    title: 'Account takeover',
    done: 'Your account is yours again',
    why: 'The address of your account had not been confirmed, so somebody else might have opened it. With your new password we closed every way in which others could look into it or act for you. Your posts, orders and products are still there.',
    nothing: 'Nothing had to be closed.',
    devices: 'See your account and devices',
    ended: 'What was closed',
    again: 'Connect, invite or turn on again what is yours, and leave what you don’t know.',
    posts: 'Scheduled posts that are waiting',
    postsWait:
      'They are not shared until you approve them. Open what is yours, connect its account and approve it; cancel the schedule of what you don’t know.',
    unapproved: 'Waiting for approval',
    missing: (names) => `To connect: ${names}`,
    untitled: 'Post',
    connect: 'Connect accounts',
    failed: 'The list could not be loaded.',
  },
})

/**
 * Keeps the header outside of Loaded, so that the page has a title while the list is loading or
 * has failed.
 */
export function TakeoverPage() {
  const texts = useTexts(TEXTS)
  const takeover = useQuery(takeoverQuery())
  // Without data both sides are undefined and the result is false, so the neutral title stands
  // until something is known. With nothing ended and one waiting post it is 0 || 1, hence true,
  // and the title says that the account is theirs again.
  const isCase = Boolean(takeover.data?.ended.length || takeover.data?.posts.length)
  // The explanation speaks of what was closed and so depends on the ended list alone. EndedAccess
  // is drawn even for an empty list, because it then says that nothing was closed; the section for
  // posts is left out when there are none.
  return (
    <div className="page pt-3 pb-12">
      <ShellPageHeader title={isCase ? texts.done : texts.title} />
      <div className="grid max-w-xl grid-cols-1 gap-8">
        <Loaded query={takeover} failed={texts.failed}>
          {({ ended, posts }) => (
            <>
              {ended.length > 0 && <p>{texts.why}</p>}
              <EndedAccess ended={ended} />
              {posts.length > 0 && <WaitingPosts posts={posts} />}
            </>
          )}
        </Loaded>
      </div>
    </div>
  )
}

/**
 * Has two faces: a plain sentence with a link to the account page if nothing ended, or else the
 * list with a way to connect accounts again.
 */
function EndedAccess({ ended }: Pick<Takeover, 'ended'>) {
  const texts = useTexts(TEXTS)
  if (!ended.length)
    return (
      <p>
        {texts.nothing}{' '}
        <Link to="/account" hash="cihazlar" className="ui-link">
          {texts.devices}
        </Link>
      </p>
    )
  // The names double as React keys, so they have to differ from one another within the list.
  return (
    <AccountSection title={texts.ended} description={texts.again}>
      <ul className="divide-y">
        {ended.map((name) => (
          <li key={name} className="ui-row wrap-anywhere">
            {name}
          </li>
        ))}
      </ul>
      <Button asChild variant="outline" className="mt-4">
        <Link to="/connect">{texts.connect}</Link>
      </Button>
    </AccountSection>
  )
}

/**
 * Takes the locale itself and not just the texts, since formatting the dates needs it too. The
 * posts keep the order in which they came.
 */
function WaitingPosts({ posts }: Pick<Takeover, 'posts'>) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // The small line is built from up to three parts, and those that don't apply turn falsy and are
  // filtered out. A post with a date, a pending approval and an empty missing list reads "date ·
  // Waiting for approval", with no stray separator. Any other approval adds nothing. A post
  // without a product name gets a general title, so that its link has words to press.
  return (
    <AccountSection title={texts.posts} description={texts.postsWait}>
      <ul className="divide-y">
        {posts.map(({ id, productName, scheduledAt, approval, missing }) => (
          <li key={id}>
            <Link to="/posts/$id" params={{ id }} className="ui-row">
              <span className="min-w-0 wrap-anywhere">
                <span className="block font-medium">{productName || texts.untitled}</span>
                <span className="block text-smallest text-soft">
                  {[
                    scheduledAt && formatDateTime(scheduledAt, locale),
                    approval === 'pending' && texts.unapproved,
                    missing.length > 0 && texts.missing(missing.map((id) => platformName(id)).join(', ')),
                  ]
                    .filter(Boolean)
                    .join(' · ')}
                </span>
              </span>
            </Link>
          </li>
        ))}
      </ul>
    </AccountSection>
  )
}
