/*
 * Offers texts that can replace the reply being written: a saved reply and, in direct messages,
 * the order link picker. Both hand their text to the same `onUse`. The saved reply comes from the
 * server's pick for this message, or from the keyword rules when that pick could not be loaded at
 * all.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { matchKeywordRule } from '#shopdesk/auto-replies/keyword-rule.ts'
import { keywordRulesQuery } from '#shopdesk/auto-replies/queries.ts'
import { type InboxItem, isDmChannel } from '#shopdesk/inbox/inbox.ts'
import { savedReplyQuery } from '#shopdesk/inbox/queries.ts'

const OrderLinkPicker = lazyPart(async () => (await import('./OrderLinkPicker.tsx')).OrderLinkPicker)

const TEXTS = defineTexts({
  tr: {
    saved: 'Hazır yanıt',
    use: 'Kullan',
    rules: 'Kurallar',
  },
  en: {
    saved: 'Saved reply',
    use: 'Use',
    rules: 'Rules',
  },
})

interface ReplyBoxHelpersProps {
  /** What the customer wrote. */
  item: InboxItem
  /** Replaces the reply. */
  onUse: (reply: string) => void
}

export function ReplyBoxHelpers({ item, onUse }: ReplyBoxHelpersProps) {
  return (
    <div className="inbox-spare text-smallest">
      <SavedReply item={item} onUse={onUse} />
      {isDmChannel(item.channel) && <OrderLinkPicker onUse={onUse} />}
    </div>
  )
}

function SavedReply({ item, onUse }: ReplyBoxHelpersProps) {
  const texts = useTexts(TEXTS)
  // `isLoadingError` is true only if the query failed with no data yet. After an answer of null, a
  // failed refetch leaves it false, so "nothing fits" stands and the keywords stay out.
  const { data: fitting, isLoadingError } = useQuery(savedReplyQuery(item))
  const rules = useQuery(keywordRulesQuery()).data?.rules
  // The hosted server may not say which one fits.
  const rule = isLoadingError ? matchKeywordRule(item.text, rules ?? []) : fitting
  // Covers a pick still loading, an answer of null, and a message that no keyword matches.
  if (!rule) return null
  return (
    <div className="mt-1 flex flex-wrap items-center gap-x-3">
      <p className="min-w-[8rem] flex-1 truncate">
        <strong>{texts.saved}</strong> <span translate="no">{`(${rule.keywords}): ${rule.reply}`}</span>
      </p>
      <Button variant="ghost" size="sm" onClick={() => onUse(rule.reply)}>
        {texts.use}
      </Button>
      <Button asChild variant="ghost" size="sm">
        <Link to="/otoyanit">{texts.rules}</Link>
      </Button>
    </div>
  )
}
