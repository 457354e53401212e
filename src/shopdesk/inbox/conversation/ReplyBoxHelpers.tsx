import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { useMemo } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { Select } from '#core/ui/form/Select.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { matchKeywordRule } from '#shopdesk/auto-replies/keyword-rule.ts'
import { keywordRulesQuery } from '#shopdesk/auto-replies/queries.ts'
import { type InboxItem, isDmChannel } from '#shopdesk/inbox/inbox.ts'
import { orderLinkText } from '#shopdesk/inbox/order-link.ts'
import { orderLinksQuery, savedReplyQuery } from '#shopdesk/inbox/queries.ts'

const TEXTS = defineTexts({
  tr: {
    saved: 'Hazır yanıt',
    use: 'Kullan',
    rules: 'Kurallar',
    link: 'Sipariş linki gönder:',
    choose: 'Ürün seç',
  },
  en: {
    saved: 'Saved reply',
    use: 'Use',
    rules: 'Rules',
    link: 'Send an order link:',
    choose: 'Choose a product',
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
  const { data: fitting, isLoadingError } = useQuery(savedReplyQuery(item))
  const rules = useQuery(keywordRulesQuery()).data?.rules
  // The hosted server may not say which one fits.
  const rule = isLoadingError ? matchKeywordRule(item.text, rules ?? []) : fitting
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

function OrderLinkPicker({ onUse }: Pick<ReplyBoxHelpersProps, 'onUse'>) {
  const texts = useTexts(TEXTS)
  const links = useQuery(orderLinksQuery()).data
  const options = useMemo(
    () =>
      links?.map(({ id, name }) => (
        <option key={id} value={id} translate="no">
          {name}
        </option>
      )),
    [links],
  )
  if (!links?.length) return null

  function choose(id: string) {
    const link = links?.find((each) => each.id === id)
    if (link) onUse(orderLinkText(link))
  }

  return (
    <label className="inbox-order-link">
      {texts.link}
      <Select className="font-normal" value="" onValue={choose}>
        <option value="" disabled>
          {texts.choose}
        </option>
        {options}
      </Select>
    </label>
  )
}
