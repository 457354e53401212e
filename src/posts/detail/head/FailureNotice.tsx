import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const TEXTS = defineTexts({
  tr: {
    expired: (name: string) => `${name} bağlantısının süresi doldu.`,
    unlinked: (name: string) => `${name} bağlı değil.`,
    reconnect: 'Hesabı yeniden bağla.',
    failed: 'Bu gönderi paylaşılamadı.',
    lastTry: (name: string, reason: string) => `${name}, son denemede: ${reason}`,
    retry: 'Metni ve hesapları gözden geçirip yeniden dene.',
  },
  en: {
    expired: (name) => `The ${name} connection has expired.`,
    unlinked: (name) => `${name} is not connected.`,
    reconnect: 'Reconnect the account.',
    failed: 'This post could not be shared.',
    lastTry: (name, reason) => `${name}, at the last try: ${reason}`,
    retry: 'Look over the text and the accounts, then try again.',
  },
})

/** Why a post has failed, or would fail again. The rows of a new run take its place. */
export function FailureNotice() {
  const { post, stage, targets, accounts, run } = usePostDetail()
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  if (stage !== 'failed' || run.rows.length > 0 || accounts.query.isPending) return null

  const broken = targets.filter(accounts.isBroken)
  const nameBreak = (platform: PlatformId) =>
    texts[accounts.expired.includes(platform) ? 'expired' : 'unlinked'](platformDisplayName(platform))
  const otherReasons = targets.flatMap((platform) => {
    const reason = !broken.includes(platform) && post.refusals?.[platform]?.[locale]
    return reason ? texts.lastTry(platformDisplayName(platform), reason) : []
  })

  return (
    <Notice tone="failed" title={broken.map(nameBreak).join(' ') || texts.failed}>
      {broken.length > 0 && <p>{texts.reconnect}</p>}
      {otherReasons.map((reason) => (
        <p key={reason}>{reason}</p>
      ))}
      {broken.length + otherReasons.length === 0 && <p>{texts.retry}</p>}
    </Notice>
  )
}
