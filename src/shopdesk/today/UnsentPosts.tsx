import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatDayTime } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { IF_RIGHT } from '#posts/held-words.ts'
import { BoardPanel } from './BoardPanel.tsx'
import { PostRows } from './PostRows.tsx'
import type { UnsentPost } from './today-board.ts'

const TEXTS = defineTexts({
  tr: {
    heading: 'Saatinde paylaşılmadı',
    soldOut: 'Ürün tükendi. Stok girince yeniden planla.',
    missed: 'Hizmet o saatte çalışmıyordu. Hâlâ geçerliyse paylaş.',
    missedToAsk: 'Hizmet o saatte çalışmıyordu. Hâlâ geçerliyse onaya gönder.',
    free: 'Artık engel yok. Yeniden planla.',
  },
  en: {
    heading: 'Not shared at its time',
    soldOut: 'The product has sold out. Enter stock and schedule it again.',
    missed: 'The service was off then. If it still holds, share it.',
    missedToAsk: 'The service was off then. If it still holds, send it for approval.',
    free: 'Nothing holds it back now. Schedule it again.',
  },
})

function whyOf(post: UnsentPost, locale: Locale): string {
  const texts = TEXTS[locale]
  const { heldBy, isMissed, asksOwner } = post
  if (heldBy === 'soldOut') return texts.soldOut
  if (heldBy) return `${post.heldFor?.[locale]}. ${IF_RIGHT[asksOwner ? 'ask' : 'share'][locale]}`
  return isMissed ? texts[asksOwner ? 'missedToAsk' : 'missed'] : texts.free
}

/** Plans whose time has come, and that have not gone out. They stand here until somebody goes on with them. */
export function UnsentPosts({ posts }: { posts: UnsentPost[] }) {
  const { locale } = useLocale()
  return (
    <BoardPanel title={useTexts(TEXTS).heading}>
      <PostRows posts={posts}>
        {(post) => (
          <>
            {post.at && `${formatDayTime(post.at, locale)}: `}
            {whyOf(post, locale)}
          </>
        )}
      </PostRows>
    </BoardPanel>
  )
}
