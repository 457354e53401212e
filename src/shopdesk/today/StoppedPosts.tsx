/*
 * Stacks up to three panels in a fixed order: unsent posts, posts sent back for changes, then
 * approved posts without a time. Each list decides alone whether its panel appears, so three empty
 * lists draw nothing. The unsent panel works out a reason per post in its own component; the other
 * two put one fixed word in each row.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useRight } from '#core/session/use-right.ts'
import { useTexts } from '#locale/use-locale.ts'
import { BoardPanel } from './BoardPanel.tsx'
import { PostRows } from './PostRows.tsx'
import type { BoardPost, UnsentPost } from './today-board.ts'
import { UnsentPosts } from './UnsentPosts.tsx'

const TEXTS = defineTexts({
  tr: {
    sentBack: 'Düzeltme istendi',
    sendAgain: 'Düzelt ve yeniden onaya gönder.',
    mend: 'Düzeltmek için aç',
    approved: 'Onaylandı, henüz paylaşılmadı',
    forOwner: 'Kendiliğinden gitmez. Sen ya da ekibin şimdi paylaşabilir.',
    forMember: 'Kendiliğinden gitmez. Şimdi paylaşabilirsin.',
    share: 'Paylaşmak için aç',
  },
  en: {
    sentBack: 'Changes requested',
    sendAgain: 'Change it, then send it for approval again.',
    mend: 'Open to change it',
    approved: 'Approved, not shared yet',
    forOwner: 'Nothing sends it by itself. You or your team can share it now.',
    forMember: 'Nothing sends it by itself. You can share it now.',
    share: 'Open to share',
  },
})

/**
 * All three lists are required, because their length is read without a check. A caller that may
 * lack one has to pass an empty array.
 */
interface StoppedPostsProps {
  unsent: UnsentPost[]
  /** The viewer's own. */
  sentBack: BoardPost[]
  /** They have no time. */
  approved: BoardPost[]
}

/** What did not go out at its time, and what the owner has decided about, until somebody goes on with it. */
export function StoppedPosts({ unsent, sentBack, approved }: StoppedPostsProps) {
  const texts = useTexts(TEXTS)
  const isMember = useRight('manage') === 'no'
  // The comparisons with 0 matter: a bare length of 0 before && would be printed by React as the
  // text 0.
  return (
    <>
      {unsent.length > 0 && <UnsentPosts posts={unsent} />}
      {sentBack.length > 0 && (
        <BoardPanel title={texts.sentBack} note={texts.sendAgain}>
          <PostRows posts={sentBack}>{() => <b className="text-ink">{texts.mend}</b>}</PostRows>
        </BoardPanel>
      )}
      {approved.length > 0 && (
        <BoardPanel title={texts.approved} note={isMember ? texts.forMember : texts.forOwner}>
          <PostRows posts={approved}>{() => <b className="text-ink">{texts.share}</b>}</PostRows>
        </BoardPanel>
      )}
    </>
  )
}
