import { defineTexts } from '#core/config/locale.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { ConnectButton } from '#posts/detail/accounts/ConnectButton.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { targetsLeft } from '#posts/post.ts'
import { HeldPost } from './HeldPost.tsx'

const TEXTS = defineTexts({
  tr: {
    before: 'Saati gelmeden bağla; yoksa gönderi oraya gitmez.',
    ownerBefore: 'İşletme sahibi saati gelmeden bağlamazsa gönderi oraya gitmez.',
  },
  en: {
    before: 'Connect it before then, or the post will not go there.',
    ownerBefore: 'Unless the owner connects it before then, the post will not go there.',
  },
})

/** A plan goes out unasked. What would stop it, or no longer holds in a draft, is said while somebody can mend it. */
export function PlanBreaks() {
  const { post, stage, accounts } = usePostDetail()
  const texts = useTexts(TEXTS)
  const breaks = stage === 'planned' && accounts.lacks(targetsLeft(post), post.scheduledAt)
  return (
    <>
      {breaks && (
        <Notice tone="warning" title={breaks} action={accounts.mayConnect && <ConnectButton />}>
          {accounts.mayConnect ? texts.before : texts.ownerBefore}
        </Notice>
      )}
      {/* Whoever plans the post has read this, and means it. */}
      {stage !== 'published' && <HeldPost />}
    </>
  )
}
