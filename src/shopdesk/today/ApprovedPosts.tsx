/*
 * Draws one board panel for approved posts, with a row per post that leads to the post's page. A
 * missing or empty list leaves the whole panel out, heading included. The note under the title
 * depends on the viewer's right to manage.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useRight } from '#core/session/use-right.ts'
import { useTexts } from '#locale/use-locale.ts'
import { BoardPanel } from './BoardPanel.tsx'
import { PostRows } from './PostRows.tsx'
import type { BoardPost } from './today-board.ts'

const TEXTS = defineTexts({
  tr: {
    heading: 'Onaylandı, henüz paylaşılmadı',
    forOwner: 'Kendiliğinden gitmez. Sen ya da ekibin şimdi paylaşabilir.',
    forMember: 'Kendiliğinden gitmez. Şimdi paylaşabilirsin.',
    share: 'Paylaşmak için aç',
  },
  en: {
    heading: 'Approved, not shared yet',
    forOwner: 'Nothing sends it by itself. You or your team can share it now.',
    forMember: 'Nothing sends it by itself. You can share it now.',
    share: 'Open to share',
  },
})

/** They have no time, so they stand here until somebody shares them. */
export function ApprovedPosts({ posts = [] }: { posts?: BoardPost[] }) {
  const texts = useTexts(TEXTS)
  // A plain 'no' is what makes a member here; any other answer from useRight falls to the owner's
  // note.
  const isMember = useRight('manage') === 'no'
  if (posts.length === 0) return null
  return (
    <BoardPanel title={texts.heading} note={isMember ? texts.forMember : texts.forOwner}>
      <PostRows posts={posts}>{() => <b className="text-ink">{texts.share}</b>}</PostRows>
    </BoardPanel>
  )
}
