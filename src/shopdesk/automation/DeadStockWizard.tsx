/*
 * Turns a slow-moving product into a clearance campaign and shows the finished campaign in place
 * of the form. The product comes from a picked card or from typing; the card's name and price fill
 * their fields until the user types over them. On submit the cards are read once more, so that
 * untyped values are sent as they stand then. What was sent comes back beside the campaign and
 * supplies the hand-over and the discount badge. The fields are kept under `clearance-…` names in
 * the typed store, and starting anew clears or restarts them.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query'
import { Sparkles } from 'lucide-react'
import type { FormEvent } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Badge } from '#core/ui/status/Badge.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { formatMoney } from '#locale/numbers.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { handOverText } from '#platforms/caption/hand-over.ts'
import { CardSelect } from '#shopdesk/products/CardSelect.tsx'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { latestCards, productCardsQuery } from '#shopdesk/products/queries.ts'
import { CAMPAIGN_TEXT_MAX } from './campaign.ts'
import { CampaignResult } from './CampaignResult.tsx'
import { clearanceMutation } from './queries.ts'

/**
 * The 60 days in both hints is also what the days field falls back to in `useCount`. The two are
 * not linked, so a change has to be made in each place.
 */
const TEXTS = defineTexts({
  tr: {
    title: 'Ölü / Durgun Stok Eritme Sihirbazı',
    hint: '60 günden uzun süredir satılmayan ya da çok az satan ürünler için, ürünü ucuzlatmadan "Atölyede Yer Açıyoruz / Son Kalanlar" temalı bir son şans kampanyası hazırla.',
    name: 'Durgun Ürün Adı',
    namePlaceholder: 'Örn: El Örgüsü Yün Bere & Atkı Seti',
    days: 'Hareketsiz Gün',
    price: 'Mevcut Fiyat',
    discount: 'Tasfiye İndirimi (%)',
    create: 'Eritme Kampanyası Üret',
    creating: 'Kampanya Hazırlanıyor…',
    ready: 'Ölü stok tasfiye taslağı hazırlandı!',
    failed: 'Taslak oluşturulamadı.',
    kicker: 'SON ŞANS KAMPANYASI',
    // Turkish puts the sign first: 35 gives `%35 İNDİRİM`.
    off: (percent: number) => `%${percent} İNDİRİM`,
    again: 'Yeni Ürün',
  },
  en: {
    title: 'Slow-moving stock clearance wizard',
    hint: 'For products that have not sold, or barely moved, for more than 60 days: create an urgency campaign themed "Making room in the workshop / Last pieces" that does not cheapen the product.',
    name: 'Slow-moving product name',
    namePlaceholder: 'E.g. Hand-knitted wool beanie & scarf set',
    days: 'Days without sales',
    price: 'Current price',
    discount: 'Clearance discount (%)',
    create: 'Create clearance campaign',
    creating: 'Preparing campaign…',
    ready: 'Clearance draft for slow-moving stock is ready.',
    failed: "Couldn't create the draft.",
    kicker: 'LAST CHANCE CAMPAIGN',
    off: (percent: number) => `${percent}% OFF`,
    again: 'New product',
  },
})

/** A field that holds 0 or nothing gets its usual number when it is left, so that it can be emptied to type anew. */
function useCount(name: string, first: number, usual: number) {
  // Held as text, since a number could not stand for an emptied field.
  const [text, setText] = useTyped(name, String(first))
  // Both 0 and NaN are falsy, so with a usual number of 60 the texts "", "0" and "abc" give 60,
  // while "12" gives 12.
  const value = Number(text) || usual
  // Writes back the number that counts, so that the field shows what will be sent.
  const settle = () => setText(String(value))
  // Goes back to `first`, not `usual`: the days return to 65, though an emptied field gets 60.
  const restart = () => setText(String(first))
  return { value, settle, restart, field: { type: 'number', value: text, onValue: setText, onBlur: settle } }
}

export function DeadStockWizard() {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  const client = useQueryClient()
  const [cardId, setCardId] = useTyped<string | undefined>('clearance-card', undefined)
  // Undefined while the cards load, when none is picked, or when the picked one is no longer in
  // the list.
  const card = useQuery(productCardsQuery()).data?.find(({ id }) => id === cardId)
  // Until something else is typed, both are the card's, whose price may change while the form waits.
  const [typedName, setName] = useTyped<string | undefined>('clearance-product', undefined)
  // An emptied field holds "", which `??` keeps, so the card's price does not spring back while
  // the user types a new one.
  const [typedPrice, setPrice] = useTyped<string | undefined>('clearance-price', undefined)
  // Cut here because an input's maxLength limits typing, not a value set by code. The default
  // parameter also applies when undefined is passed, so a card that was not found again gives way
  // to the one on display.
  const nameOn = (from = card) => typedName ?? from?.name.slice(0, CAMPAIGN_TEXT_MAX) ?? ''
  // A card without a price, or with a price of 0, leaves the field empty.
  const priceOn = (from = card) => typedPrice ?? (from?.priceTl ? formatMoney(from.priceTl, locale) : '')
  const name = nameOn()
  const days = useCount('clearance-days', 65, 60)
  const discount = useCount('clearance-discount', 35, 30)
  const { send, isPending, answer, reset } = useChange(clearanceMutation(texts.failed), {
    fallback: texts.failed,
    onDone: () => toast.success(texts.ready),
  })

  // Drops what was typed, as it would otherwise hide the new card's name and price. Days and
  // discount stay as they are.
  function pick(picked: ProductCard | undefined) {
    setCardId(picked?.id)
    setName(undefined)
    setPrice(undefined)
  }

  /** The last product's price and discount are not the next one's. */
  function startAnew() {
    reset()
    pick(undefined)
    days.restart()
    discount.restart()
  }

  // Enter submits without leaving the field, so both counts are settled here for display. The
  // request uses `value` from this render, which is already the settled number.
  function create(event: FormEvent) {
    event.preventDefault()
    days.settle()
    discount.settle()
    void send(async () => {
      // Without a card there is nothing to read again, and the typed texts are sent.
      const latest = cardId ? (await latestCards(client)).find(({ id }) => id === cardId) : undefined
      const data = {
        productTitle: nameOn(latest).trim(),
        daysInactive: days.value,
        currentPrice: priceOn(latest).trim(),
        clearanceDiscount: discount.value,
      }
      return { card: cardId, data }
    })
  }

  return (
    <section className="grid grid-cols-1 gap-4">
      <div>
        <h2 className="text-section">{texts.title}</h2>
        <p className="mt-1 text-small text-soft">{texts.hint}</p>
      </div>
      {answer ? (
        <CampaignResult
          campaign={answer.campaign}
          handOver={{
            product: answer.data.productTitle,
            card: answer.card,
            caption: handOverText(answer.campaign),
          }}
          againLabel={texts.again}
          onAgain={startAnew}
        >
          <p className="flex flex-wrap items-center justify-between gap-2 text-smallest font-semibold">
            {texts.kicker} <Badge variant="solid">{texts.off(answer.data.clearanceDiscount)}</Badge>
          </p>
          <h3 className="text-section">{answer.campaign.campaignTitle}</h3>
          <p>{answer.campaign.offerText}</p>
        </CampaignResult>
      ) : (
        <form className="grid grid-cols-1 gap-4" onSubmit={create}>
          <CardSelect cardId={cardId} onPick={pick} />
          <TextField
            label={texts.name}
            placeholder={texts.namePlaceholder}
            maxLength={CAMPAIGN_TEXT_MAX}
            value={name}
            onValue={(typed) => {
              setName(typed)
              // What stands in the price's field stays. The card's photo would show another product.
              setPrice(priceOn())
              // The card's price goes with the card: had it not been stored as typed just before,
              // the price field would turn empty here.
              setCardId(undefined)
            }}
          />
          <div className="flex flex-wrap items-end gap-4 *:flex-[1_1_9rem]">
            <TextField label={texts.days} {...days.field} />
            <TextField
              label={texts.price}
              placeholder="350 TL"
              maxLength={CAMPAIGN_TEXT_MAX}
              value={priceOn()}
              onValue={setPrice}
            />
            <TextField label={texts.discount} {...discount.field} />
          </div>
          <WorkingButton
            type="submit"
            disabled={!name.trim()}
            working={isPending}
            workingLabel={texts.creating}
          >
            <Sparkles />
            {texts.create}
          </WorkingButton>
        </form>
      )}
    </section>
  )
}
