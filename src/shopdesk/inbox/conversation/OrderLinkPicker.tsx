/*
 * Offers the shop's order links by product and hands the finished text of the chosen one to the
 * caller.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Select } from '#core/ui/form/Select.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { orderLinkText } from '#shopdesk/inbox/order-link.ts'
import { orderLinksQuery } from '#shopdesk/inbox/queries.ts'
import { useCardOptions } from '#shopdesk/products/use-card-options.tsx'

const TEXTS = defineTexts({
  tr: { link: 'Sipariş linki gönder:', choose: 'Ürün seç' },
  en: { link: 'Send an order link:', choose: 'Choose a product' },
})

/** Its text replaces the reply. */
export function OrderLinkPicker({ onUse }: { onUse: (reply: string) => void }) {
  const texts = useTexts(TEXTS)
  const links = useQuery(orderLinksQuery()).data
  const { options, searchField, outcome, endSearch } = useCardOptions(links)
  // Covers links that are still loading, failed to load or are none at all. It has to stay below
  // the hooks, which must run in the same order on every render.
  if (!links?.length) return null

  // An id that matches no link writes nothing, but the search ends either way. The select's value
  // stays empty, so it returns to its prompt and the same product can be chosen again.
  function choose(id: string) {
    const link = links?.find((each) => each.id === id)
    if (link) onUse(orderLinkText(link))
    endSearch()
  }

  return (
    <>
      {searchField && <div className="mt-1.5">{searchField}</div>}
      <label className="inbox-order-link">
        {texts.link}
        <Select className="font-normal" value="" onTake={choose}>
          <option value="" disabled>
            {outcome || texts.choose}
          </option>
          {options}
        </Select>
      </label>
    </>
  )
}
