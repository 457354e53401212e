/*
 * Shows a row of figures from two sources: the profile insights it queries and the week's store
 * orders passed in by the parent. Each tile depends on its own value, so one missing figure does
 * not take the others away. When the insights come back with a status other than ok, a line below
 * asks to connect or renew the account.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { FigureTile, FigureTiles } from '#core/ui/figures/FigureTile.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { formatChange, formatCount, formatPercent } from '#locale/numbers.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { profileInsightsQuery } from '#posts/queries.ts'
import { decimalsOf } from './engagement.ts'

const TEXTS = defineTexts({
  tr: {
    reach: 'Erişim',
    rate: 'Etkileşim oranı',
    recent: 'son gönderiler',
    followers: 'Takipçi değişimi',
    instagram: 'Instagram verisi',
    published: "Pelora'dan yayınlanan",
    total: 'toplam',
    orders: 'Mağaza siparişi',
    week: 'son 7 gün',
    reconnect: 'Instagram bağlantısı yenilenmeli; erişim ve etkileşim rakamları bağlantıdan sonra gelir. ',
    connect: 'Erişim ve etkileşim için Instagram işletme hesabını bağla. ',
    accounts: 'Bağlı hesaplar',
  },
  en: {
    reach: 'Reach',
    rate: 'Engagement rate',
    recent: 'recent posts',
    followers: 'Follower change',
    instagram: 'Instagram data',
    published: 'Published from Pelora',
    total: 'total',
    orders: 'Store orders',
    week: 'last 7 days',
    reconnect:
      'Your Instagram connection needs renewing; reach and engagement figures come back after you reconnect. ',
    connect: 'Connect your Instagram business account to see reach and engagement. ',
    accounts: 'Connected accounts',
  },
})

/** When the figures cannot be read, the recent posts below say so. */
export function Figures({ ordersWeek }: { ordersWeek: number | null }) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  const { data, isPending } = useQuery(profileInsightsQuery())
  // The orders wait for the insights too, so the tiles appear together and do not shift.
  if (isPending) return <Skeleton className="h-16" />
  // Past loading, no data means that the query gave nothing. Known orders still get their tile,
  // even when they are 0, as only null stands for no order figure.
  if (!data && ordersWeek === null) return null

  // Reach, rate and audience are read just from an ok answer; otherwise they are undefined and
  // their tiles drop out. The published count is taken from data itself, so it shows with any
  // status, and as 0 when the answer lacks it.
  const { instagramReach: reach, instagramEngagementRate: rate, audience } = data?.status === 'ok' ? data : {}
  // The tests are against null and not for truth, so a reach of 0 or an unchanged follower count
  // still gets a tile. In the line below, 'reconnect' has its own words and any other status that
  // is not ok asks for a first connection.
  return (
    <div>
      <FigureTiles className="grid-cols-2 sm:grid-cols-3 [&_dd>.text-smallest]:block">
        {reach != null && (
          <FigureTile label={texts.reach} value={formatCount(reach, locale)} unit={texts.recent} />
        )}
        {rate != null && (
          <FigureTile
            label={texts.rate}
            value={formatPercent(rate, locale, decimalsOf(rate))}
            unit={texts.recent}
          />
        )}
        {audience?.followerChange != null && (
          <FigureTile
            label={texts.followers}
            value={formatChange(audience.followerChange, locale)}
            unit={texts.instagram}
          />
        )}
        {data && (
          <FigureTile
            label={texts.published}
            value={formatCount(data.peloraPublishedCount ?? 0, locale)}
            unit={texts.total}
          />
        )}
        {ordersWeek !== null && (
          <FigureTile label={texts.orders} value={formatCount(ordersWeek, locale)} unit={texts.week} />
        )}
      </FigureTiles>
      {data && data.status !== 'ok' && (
        <p className="mt-3 text-small text-soft">
          {data.status === 'reconnect' ? texts.reconnect : texts.connect}
          <Link to="/connect" className="ui-link">
            {texts.accounts}
          </Link>
        </p>
      )}
    </div>
  )
}
