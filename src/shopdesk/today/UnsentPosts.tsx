/*
 * Lists posts that missed their time, each with its planned time and one sentence on why it stayed
 * and what to do next. whyOf picks that sentence, and the list shows the first few rows with the
 * rest folded under a count.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { formatDayTime } from '#locale/dates.ts'
import { formatCount } from '#locale/numbers.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { IF_RIGHT } from '#posts/held-words.ts'
import { heldState } from '#posts/post-status.ts'
import { BoardPanel } from './BoardPanel.tsx'
import { PostRows } from './PostRows.tsx'
import type { UnsentPost } from './today-board.ts'

/**
 * With 5 posts, 3 stand open and the fold says that 2 more follow; with exactly 3 there is no
 * fold.
 */
const UNFOLDED = 3

const TEXTS = defineTexts({
  tr: {
    heading: 'Saatinde paylaşılmadı',
    more: (count: string) => `${count} gönderi daha`,
    soldOut: 'Ürün tükendi. Stok girince yeniden planla.',
    missed: 'Hizmet o saatte çalışmıyordu. Hâlâ geçerliyse paylaş.',
    missedToAsk: 'Hizmet o saatte çalışmıyordu. Hâlâ geçerliyse onaya gönder.',
    free: 'Artık engel yok. Yeniden planla.',
  },
  en: {
    heading: 'Not shared as planned',
    more: (count) => `${count} more`,
    soldOut: 'The product has sold out. Enter stock and schedule it again.',
    missed: 'The service was off then. If it still holds, share it.',
    missedToAsk: 'The service was off then. If it still holds, send it for approval.',
    free: 'Nothing holds it back now. Schedule it again.',
  },
})

/**
 * The order of the tests ranks the reasons: sold out first, then any other hold, then a missed
 * time, and last that nothing is in the way. A post that is both held and missed therefore speaks
 * of the hold.
 */
function whyOf(post: UnsentPost, locale: Locale): string {
  const texts = TEXTS[locale]
  const { heldBy, isMissed, asksOwner } = post
  if (heldBy === 'soldOut') return texts.soldOut
  // The post's own words for the hold win over the general ones of its state. Without heldBy this
  // stays falsy, and the hold is passed over.
  const held = heldBy && (post.heldFor ?? heldState(heldBy))[locale]
  if (held) return `${held}. ${IF_RIGHT[asksOwner ? 'ask' : 'share'][locale]}.`
  return isMissed ? texts[asksOwner ? 'missedToAsk' : 'missed'] : texts.free
}

/** Plans whose time has come, and that have not gone out. They stand here until somebody goes on with them. */
export function UnsentPosts({ posts }: { posts: UnsentPost[] }) {
  const { locale } = useLocale()
  const { heading, more } = useTexts(TEXTS)
  const lineOf = (post: UnsentPost) => `${formatDayTime(post.at, locale)}: ${whyOf(post, locale)}`
  return (
    <BoardPanel title={heading}>
      <PostRows posts={posts.slice(0, UNFOLDED)}>{lineOf}</PostRows>
      {posts.length > UNFOLDED && (
        <Disclosure title={more(formatCount(posts.length - UNFOLDED, locale))}>
          <PostRows posts={posts.slice(UNFOLDED)}>{lineOf}</PostRows>
        </Disclosure>
      )}
    </BoardPanel>
  )
}
