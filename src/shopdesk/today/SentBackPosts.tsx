/*
 * Draws the panel of posts that need changes, as a BoardPanel around PostRows with the same call
 * to action in each row.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import { BoardPanel } from './BoardPanel.tsx'
import { PostRows } from './PostRows.tsx'
import type { BoardPost } from './today-board.ts'

const TEXTS = defineTexts({
  tr: {
    heading: 'Düzeltme istendi',
    note: 'Düzelt ve yeniden onaya gönder.',
    open: 'Düzeltmek için aç',
  },
  en: {
    heading: 'Changes requested',
    note: 'Change it, then send it for approval again.',
    open: 'Open to change it',
  },
})

/** The viewer's own posts that the owner has sent back. */
export function SentBackPosts({ posts = [] }: { posts?: BoardPost[] }) {
  const texts = useTexts(TEXTS)
  // After the hooks, whose order must stay the same on each render. A missing prop has already
  // become an empty list.
  if (posts.length === 0) return null
  return (
    <BoardPanel title={texts.heading} note={texts.note}>
      <PostRows posts={posts}>{() => <b className="text-ink">{texts.open}</b>}</PostRows>
    </BoardPanel>
  )
}
