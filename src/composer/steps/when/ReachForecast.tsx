/*
 * Shows the reach that a post can expect, judged by the reach of the shop's earlier Instagram
 * posts. `typicalRange` turns the reach figures into a low, a high and a count, which the two
 * lines of text then present.
 */
import { useQuery } from '@tanstack/react-query'
import { TrendingUp } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { formatCount } from '#locale/numbers.ts'
import { useTexts } from '#locale/use-locale.ts'
import { profileInsightsQuery } from '#posts/queries.ts'
import { typicalRange } from '#shopdesk/typical-range.ts'

const TEXTS = defineTexts({
  tr: {
    range: (low: number, high: number) =>
      `Tahmini erişim ${formatCount(low, 'tr')} ile ${formatCount(high, 'tr')}`,
    basis: (count: number) =>
      `Son ${count} Instagram gönderinin erişimine göre; gönderilerinin yarısı bu aralıkta kaldı.`,
  },
  en: {
    range: (low, high) => `Estimated reach ${formatCount(low, 'en')} to ${formatCount(high, 'en')}`,
    basis: (count) =>
      `Based on the reach of your last ${count} Instagram posts; half of them landed in this range.`,
  },
})

export function ReachForecast() {
  const texts = useTexts(TEXTS)
  const insights = useQuery(profileInsightsQuery()).data
  // While the query has no data, or has a status other than `ok`, this is an empty list.
  const posts = (insights?.status === 'ok' && insights.posts) || []
  // A post without metrics passes `undefined` on to `typicalRange`.
  const range = typicalRange(posts.map(({ metrics }) => metrics?.reach))
  // Without a range the forecast takes no place at all.
  if (!range) return null
  return (
    <div className="flex gap-3">
      <TrendingUp />
      <p>
        <b className="block text-small">{texts.range(range.low, range.high)}</b>
        <span className="block text-smallest text-soft">{texts.basis(range.n)}</span>
      </p>
    </div>
  )
}
