/*
 * Shows the account's post counts and its storage as tiles in a section that folds. The counts
 * come with the account the parent has loaded, while storage has its own query, so the counts need
 * not wait for it.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import type { AccountHomeStats } from '#core/session/account.ts'
import { FigureTile, FigureTiles } from '#core/ui/figures/FigureTile.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { formatCount } from '#locale/numbers.ts'
import { useLocale } from '#locale/use-locale.ts'
import { storageFigures } from './account-records.ts'
import { storageUsageQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Kullanım bilgileri',
    total: 'Toplam paylaşım',
    live: 'yayında',
    review: 'Onay bekleyen',
    scheduled: 'Planlanan',
    published: 'Paylaşılan',
    storage: 'Depolama',
  },
  en: {
    title: 'Usage',
    total: 'Total posts',
    live: 'published',
    review: 'Awaiting approval',
    scheduled: 'Scheduled',
    published: 'Published',
    storage: 'Storage',
  },
})

export function AccountUsage({ stats }: { stats: AccountHomeStats }) {
  const { locale } = useLocale()
  // Read by locale instead of through `useTexts`, since the number format needs the locale as
  // well.
  const texts = TEXTS[locale]
  // Undefined while loading and after a failure without data; the storage tile is then left out
  // and the others stand.
  const storage = useQuery(storageUsageQuery()).data
  // With 12 posts of which 7 are published, the first tile reads '12' and '· 7 published', and the
  // published tile repeats the 7.
  const count = (name: keyof AccountHomeStats) => formatCount(stats[name], locale)
  return (
    <Disclosure title={texts.title}>
      <FigureTiles>
        <FigureTile
          label={texts.total}
          value={count('total')}
          unit={`· ${count('published')} ${texts.live}`}
        />
        {(['review', 'scheduled', 'published'] as const).map((name) => (
          <FigureTile key={name} label={texts[name]} value={count(name)} />
        ))}
        {storage && <FigureTile label={texts.storage} value={storageFigures(storage)} />}
      </FigureTiles>
    </Disclosure>
  )
}
