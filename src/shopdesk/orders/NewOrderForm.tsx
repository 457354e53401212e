/*
 * Takes a handwritten order, optionally from a product card, and sends it once it has no fault.
 * The typed strings sit in a shared store; on every render orderOf turns them into an order, and
 * the first fault found is kept for the fields. Each edit renews the form's key, and that key
 * tells later whether an answer belongs to what the form still says.
 */
import { useQuery } from '@tanstack/react-query'
import { type FormEvent, useId, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useTyped } from '#core/typed/typed-store.ts'
import { cx } from '#core/ui/cx.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { CardSelect } from '#shopdesk/products/CardSelect.tsx'
import { productCardsQuery } from '#shopdesk/products/queries.ts'
import { refCodeIn } from '#site/bio/attribution.ts'
import { EMPTY_ORDER_FORM, hasUnreadableAmount, nameIn, type OrderForm, orderOf } from './order-form.ts'
import { MAX_ORDER_TITLE_LENGTH, ORDER_FAULTS, orderFaultOf } from './order.ts'
import { addOrderMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    heading: 'Yeni sipariş',
    title: 'Ürün veya sipariş adı',
    qty: 'Adet',
    amount: 'Tutar (TL, isteğe bağlı)',
    noNumber: 'Tutar bir sayı olmalı.',
    adCode: 'Reklam kodu',
    adCodeHint: 'WhatsApp mesajındaki Ref, isteğe bağlı',
    add: 'Sipariş ekle',
    saving: 'Kaydediliyor…',
    added: 'Sipariş kaydedildi. Formda yazan yeni bir sipariş olur.',
    linked: 'Sipariş reklam kampanyasına bağlandı.',
    failed: 'Sipariş kaydedilemedi.',
  },
  en: {
    heading: 'New order',
    title: 'Product or order name',
    qty: 'Qty',
    amount: 'Amount (TL, optional)',
    noNumber: 'The amount must be a number.',
    adCode: 'Ad code',
    adCodeHint: 'Ref in the WhatsApp message, optional',
    add: 'Add order',
    saving: 'Saving…',
    added: 'Order saved. What the form says now would be a new one.',
    linked: 'Order linked to the ad campaign.',
    failed: 'Could not save the order.',
  },
})

/**
 * While the cards are loading, all but the first child is invisible yet keeps its room, so nothing
 * jumps. A failed card query is no longer pending either, so the form appears then as well.
 */
export function NewOrderForm({ onAdded }: { onAdded: () => void }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const headingId = useId()
  // A shop without cards has a field less, which must not go while somebody types.
  const isSettled = !useQuery(productCardsQuery()).isPending
  // OrdersPage reads the same 'order' entry to see whether a form was begun, so the name and the
  // empty value must match there.
  const [form, setForm] = useTyped('order', EMPTY_ORDER_FORM)
  // Faults stay quiet until the first submit. A finished order resets this, or the emptied form
  // would at once complain of its missing title.
  const [wasTried, setWasTried] = useState(false)
  const adding = useChange(addOrderMutation(), {
    inForm: texts.failed,
    // The second argument is the order as it was sent, so its key is that of the form at the time
    // of sending, whatever was typed since.
    onDone({ attributedCampaign }, { key }) {
      if (attributedCampaign) toast.success(texts.linked)
      // The updater sees the newest form. If the order went out under key A and a letter typed
      // meanwhile made it B, the two differ and the text stays; if it is still A, the form is
      // emptied.
      setForm((now) => (now.key === key ? EMPTY_ORDER_FORM : now))
      setWasTried(false)
      // The form stays with whoever has gone on writing, and hides the list that would show the order.
      if (form.key === key) onAdded()
      else toast.success(texts.added)
    },
  })

  // The new key comes last in the spread, so no change can keep the old one. An untouched form has
  // no key, but its empty title also keeps it from being sent. Dropping a card goes through here
  // too and leaves the title as it was.
  const change = (changes: Partial<OrderForm>) =>
    setForm((before) => ({ ...before, ...changes, key: crypto.randomUUID() }))

  const order = orderOf(form)
  // The amount has to be checked on the form, not on the order: orderOf turns an unreadable amount
  // into null, just like an empty one, and orderFaultOf lets null pass.
  const fault = hasUnreadableAmount(form) ? 'unreadable' : orderFaultOf(order)
  // Gives a field its message only if the one current fault is its own. With an empty title and a
  // quantity of 0 the title complains first, and the quantity only once the title is filled in.
  const faultIn = (field: typeof fault) =>
    wasTried &&
    field === fault &&
    (field === 'unreadable' ? texts.noNumber : field && ORDER_FAULTS[field][locale])

  function add(event: FormEvent) {
    event.preventDefault()
    setWasTried(true)
    // The fault was worked out during render, so it does not depend on wasTried, which changes
    // only what is shown.
    if (!fault) void adding.send(order)
  }

  return (
    <form
      aria-labelledby={headingId}
      className={cx('grid grid-cols-1 gap-3 md:gap-4', !isSettled && '*:not-first:invisible')}
      onSubmit={add}
    >
      <h2 id={headingId} className="text-section">
        {texts.heading}
      </h2>
      <CardSelect
        cardId={form.card?.id}
        onPick={(card) => change({ card, ...(card && { title: nameIn(card) }) })}
      />
      <TextField
        label={texts.title}
        maxLength={MAX_ORDER_TITLE_LENGTH}
        value={form.title}
        error={faultIn('title')}
        onValue={(title) => change({ title })}
      />
      <div className="flex flex-wrap gap-3">
        <TextField
          className="flex-[1_1_5rem]"
          label={texts.qty}
          inputMode="numeric"
          value={form.qty}
          error={faultIn('qty')}
          onValue={(qty) => change({ qty })}
        />
        <TextField
          className="flex-[4_1_12rem]"
          label={texts.amount}
          inputMode="decimal"
          value={form.amount}
          error={faultIn('unreadable') || faultIn('amountTl')}
          onValue={(amount) => change({ amount })}
        />
      </div>
      <TextField
        label={texts.adCode}
        placeholder={texts.adCodeHint}
        autoCapitalize="characters"
        autoComplete="off"
        spellCheck={false}
        value={form.adCode}
        onValue={(adCode) => change({ adCode: refCodeIn(adCode) })}
      />
      <FailureLine error={adding.error} fallback={texts.failed} />
      <WorkingButton type="submit" working={adding.isPending} workingLabel={texts.saving}>
        {texts.add}
      </WorkingButton>
    </form>
  )
}
