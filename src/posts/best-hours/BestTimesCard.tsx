/*
 * Shows the best posting times in a section that folds, under a sentence on where they come from.
 * One query result supplies the times, their origin and the status, so the sentence and the list
 * belong together. Until there is data, nothing is rendered.
 */
import { useQuery } from '@tanstack/react-query'
import { Clock } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { bestTimeLabel } from './best-hours.ts'
import { type BestTimes, bestTimesQuery } from './queries.ts'

/**
 * 'no-instagram', 'few-posts' and `error` are spelled like the status values because `sentence`
 * looks them up by status. Rename them only together with those.
 */
const TEXTS = defineTexts({
  tr: {
    title: 'En iyi paylaşım saatleri',
    basis: (posts: number) => `Son ${posts} gönderindeki beğeni ve yorumlara göre.`,
    bySector: (why: string) => `Sektörüne göre öneri. ${why}`,
    'no-instagram': "En iyi saatlerini görmek için Instagram'ı bağla.",
    'few-posts': 'En az 6 Instagram gönderisi gerekiyor. Paylaşmaya devam et.',
    error: 'Instagram sonuçları şu an okunamadı.',
    noFigures: 'Son gönderilerinde henüz yeterince beğeni ya da yorum yok.',
  },
  en: {
    title: 'Best times to post',
    basis: (posts) => `From likes and comments on your last ${posts} posts.`,
    bySector: (why) => `Suggested for your sector. ${why}`,
    'no-instagram': 'Connect Instagram to see your best times.',
    'few-posts': 'At least 6 Instagram posts are needed. Keep posting.',
    error: 'Instagram results could not be read right now.',
    noFigures: 'Your recent posts do not have enough likes or comments yet.',
  },
})

export function BestTimesCard({ startsOpen }: { startsOpen?: boolean }) {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  const result = useQuery(bestTimesQuery()).data
  if (!result) return null

  function sentence({ status, best, personal }: BestTimes): string {
    // The claim needs both: `personal` says that the times are the account's own, and `best`
    // supplies the number of posts named in the text.
    if (personal && best) return texts.basis(best.posts)
    // A status other than 'ok' explains itself, with the error text for one that has no words
    // here. With 'ok', a `best` means that posts were read but left nothing to go by, and its
    // absence counts as a failed read.
    const why = status !== 'ok' ? (texts[status] ?? texts.error) : best ? texts.noFigures : texts.error
    return texts.bySector(why)
  }

  // The label serves as the React key, so no weekday and hour should come twice. With no times the
  // list is empty and hides itself, leaving the sentence alone.
  return (
    <div data-testid="best-times">
      <Disclosure icon={<Clock />} title={texts.title} startsOpen={startsOpen}>
        <p className="text-small text-soft">{sentence(result)}</p>
        <ol className="-mt-1 flex flex-wrap gap-2 empty:hidden">
          {result.times.map((time) => (
            <li key={bestTimeLabel(time, locale)} data-testid="best-time-chip">
              <Badge variant="outline" className="tabular-nums">
                {bestTimeLabel(time, locale)}
              </Badge>
            </li>
          ))}
        </ol>
      </Disclosure>
    </div>
  )
}
