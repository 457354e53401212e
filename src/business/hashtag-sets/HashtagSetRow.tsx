/*
 * Shows one saved hashtag set with a line about its use and a button that deletes it. The row does
 * not hide itself after a deletion; it goes when the parent's list no longer holds the set.
 */
import { Trash2 } from 'lucide-react'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { formatCount } from '#locale/numbers.ts'
import { useLocale } from '#locale/use-locale.ts'
import type { HashtagSet, HashtagSetStat } from './hashtag-set.ts'
import { deleteSetMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    remove: 'Seti sil',
    unused: 'Henüz kullanılmadı',
    posts: 'gönderi',
    reach: 'ortalama erişim',
    unmeasured: 'erişim henüz ölçülmedi',
  },
  en: {
    remove: 'Delete set',
    unused: 'Not used yet',
    posts: 'posts',
    reach: 'avg. reach',
    unmeasured: 'reach not measured yet',
  },
})

/**
 * A set without a statistic counts as unused. Otherwise the number of posts comes first and the
 * reach after it: 3 posts without an average read "3 posts · reach not measured yet" in English.
 */
function statLine(stat: HashtagSetStat | undefined, locale: Locale): string {
  const texts = TEXTS[locale]
  if (!stat) return texts.unused
  // The loose comparison catches both null and undefined, while an average of 0 is a measured
  // value and is shown as a number.
  const reach =
    stat.avgReach == null ? texts.unmeasured : `${texts.reach} ${formatCount(stat.avgReach, locale)}`
  return `${stat.posts} ${texts.posts} · ${reach}`
}

export function HashtagSetRow({ set, stat }: { set: HashtagSet; stat?: HashtagSetStat }) {
  const { locale } = useLocale()
  // Each row has a change of its own, so only the button that was pressed is marked as busy.
  const removing = useChange(deleteSetMutation())

  return (
    <li className="flex items-center gap-2 py-2">
      <div className="min-w-0 flex-1 text-small">
        <p className="font-bold">{set.name}</p>
        <p translate="no" className="wrap-anywhere">
          {set.tags}
        </p>
        <p className="text-smallest text-soft">{statLine(stat, locale)}</p>
      </div>
      <Button
        variant="ghost"
        size="icon"
        aria-busy={removing.isPending}
        onClick={() => removing.send(set.id)}
      >
        <Trash2 />
        <span className="sr-only">
          {TEXTS[locale].remove}: {set.name}
        </span>
      </Button>
    </li>
  )
}
