import { defineTexts } from '#core/config/locale.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { ConnectButton } from '#posts/detail/accounts/ConnectButton.tsx'
import { useBreaks } from '#posts/detail/accounts/use-breaks.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const TEXTS = defineTexts({
  tr: {
    reconnect: 'Hesabı yeniden bağla.',
    ownerReconnects: 'Hesabı işletme sahibi yeniden bağlayabilir.',
    failed: 'Bu gönderi paylaşılamadı.',
    incomplete: 'Bu gönderi her hesaba ulaşmadı.',
    connect: 'Yeniden bağla',
    lastTry: (name: string, reason: string) => `${name}, son denemede: ${reason}`,
    retry: 'Metni ve hesapları gözden geçirip yeniden dene.',
  },
  en: {
    reconnect: 'Reconnect the account.',
    ownerReconnects: 'The owner can reconnect the account.',
    failed: 'This post could not be shared.',
    incomplete: 'This post did not reach every account.',
    connect: 'Reconnect',
    lastTry: (name, reason) => `${name}, at the last try: ${reason}`,
    retry: 'Look over the text and the accounts, then try again.',
  },
})

/** Why a post has missed accounts, or would miss them again. The rows of a new run take its place. */
export function FailureNotice() {
  const { post, stage, live, targets, accounts, run } = usePostDetail()
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  const isIncomplete = stage === 'published' && live.length > 0
  const missed = (isIncomplete ? post.targets : targets).filter((platform) => !live.includes(platform))
  const breaks = useBreaks(missed)
  const hasMissed = stage === 'failed' || (isIncomplete && missed.length > 0)
  if (!hasMissed || run.rows.length > 0 || accounts.query.isPending) return null

  const otherReasons = missed.flatMap((platform) => {
    const reason = !accounts.isBroken(platform) && post.refusals?.[platform]?.[locale]
    return reason ? texts.lastTry(platformDisplayName(platform), reason) : []
  })

  return (
    <Notice
      tone="failed"
      title={breaks || (isIncomplete ? texts.incomplete : texts.failed)}
      // A failed post has this in its bar.
      action={isIncomplete && breaks && accounts.mayConnect && <ConnectButton>{texts.connect}</ConnectButton>}
    >
      {breaks && <p>{accounts.mayConnect ? texts.reconnect : texts.ownerReconnects}</p>}
      {otherReasons.map((reason) => (
        <p key={reason}>{reason}</p>
      ))}
      {!breaks && otherReasons.length === 0 && <p>{texts.retry}</p>}
    </Notice>
  )
}
