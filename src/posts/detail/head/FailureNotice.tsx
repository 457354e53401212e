/*
 * Explains in one notice why accounts did not get the post, and offers the one remedy that fits.
 * The missed platforms are worked out first, then sorted by cause: an account that is broken now,
 * a stored refusal that blamed the account, a refusal with another reason, or no stored refusal at
 * all. A broken account comes before the rest and gives the notice its title. The remedy button
 * follows from the same sorting, but is handed to the notice only when some accounts already have
 * the post.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { formatWhen } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { ConnectButton } from '#posts/detail/accounts/ConnectButton.tsx'
import { ShareButton } from '#posts/detail/accounts/ShareButton.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const TEXTS = defineTexts({
  tr: {
    reconnect: 'Hesabı yeniden bağla.',
    ownerReconnects: 'Hesabı işletme sahibi yeniden bağlayabilir.',
    failed: 'Bu gönderi paylaşılamadı.',
    incomplete: 'Bu gönderi her hesaba ulaşmadı.',
    connect: 'Yeniden bağla',
    lastTry: (name: string, reason: string) => `${name}, son denemede: ${reason}`,
    mended: 'Hesap artık bağlı.',
    wasOff: (names: string, time: string) => `${names}: planlanan saatte (${time}) hizmet çalışmıyordu.`,
    retry: 'Yeniden dene',
    lookOver: 'Metni ve hesapları gözden geçirip yeniden dene.',
  },
  en: {
    reconnect: 'Reconnect the account.',
    ownerReconnects: 'The owner can reconnect the account.',
    failed: 'This post could not be shared.',
    incomplete: 'This post did not reach every account.',
    connect: 'Reconnect',
    lastTry: (name, reason) => `${name}, at the last try: ${reason}`,
    mended: 'The account is connected now.',
    wasOff: (names, time) => `${names}: the service was off at the planned time (${time}).`,
    retry: 'Try again',
    lookOver: 'Look over the text and the accounts, then try again.',
  },
})

/** Why a post has missed accounts, or would miss them again. The rows of a new run take its place. */
export function FailureNotice() {
  const { post, stage, live, targets, accounts, run, now } = usePostDetail()
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  // Incomplete means published with at least one platform live. A published post with nothing live
  // does not count, and gets no notice here.
  const isIncomplete = stage === 'published' && live.length > 0
  // Once some accounts have the post, the stored targets count, so deselecting a platform does not
  // hide its miss. With targets instagram and facebook and only instagram live, facebook is
  // missed. Otherwise the current selection counts.
  const missed = (isIncomplete ? post.targets : targets).filter((platform) => !live.includes(platform))
  const breaks = accounts.lacks(missed)
  const hasMissed = stage === 'failed' || (isIncomplete && missed.length > 0)
  // Waits for the accounts query, because until it has answered a broken account could not be told
  // from another cause.
  if (!hasMissed || run.rows.length > 0 || accounts.query.isPending) return null

  // A platform whose account is broken now is left out, since the notice names that cause already.
  // The empty array makes flatMap drop platforms without a refusal.
  const refusals = missed.flatMap((platform) => {
    const refusal = !accounts.isBroken(platform) && post.refusals?.[platform]
    return refusal ? { platform, ...refusal } : []
  })
  const otherReasons = refusals.filter(({ lackedAccount }) => !lackedAccount)
  // Mended holds when no account is lacking now and every remaining refusal blamed the account.
  // One refusal with another reason is enough to turn it off, and that reason is shown instead.
  const isMended = !breaks && refusals.length > 0 && otherReasons.length === 0
  const unasked = missed.filter((platform) => !post.refusals?.[platform]).map(platformDisplayName)
  // Holds the finished sentence or something falsy, so it serves both as condition and as text. It
  // needs a missed time and at least one missed platform with no stored refusal.
  const wasOff =
    !breaks &&
    post.missedAt &&
    unasked.length > 0 &&
    texts.wasOff(unasked.join(', '), formatWhen(post.missedAt, locale, now))
  // Reconnecting comes first, and yields no button for someone who may not connect. A retry is
  // offered only when the cause seems gone: the account works again, or the service was off.
  const remedy = breaks ? (
    accounts.mayConnect && <ConnectButton>{texts.connect}</ConnectButton>
  ) : isMended || wasOff ? (
    <ShareButton variant="outline" label={texts.retry} />
  ) : undefined

  return (
    <Notice
      tone="failed"
      title={breaks || (isIncomplete ? texts.incomplete : texts.failed)}
      // A failed post has this in its bar.
      action={isIncomplete && remedy}
    >
      {breaks && <p>{accounts.mayConnect ? texts.reconnect : texts.ownerReconnects}</p>}
      {otherReasons.map((reason) => (
        <p key={reason.platform}>{texts.lastTry(platformDisplayName(reason.platform), reason[locale])}</p>
      ))}
      {wasOff && <p>{wasOff}</p>}
      {!breaks && !wasOff && otherReasons.length === 0 && <p>{isMended ? texts.mended : texts.lookOver}</p>}
    </Notice>
  )
}
