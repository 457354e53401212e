/*
 * Lets the shop point its product cards to addresses in its own store. ProductStoreLinks picks the
 * cards, either the newest ones or those found by a search, and draws a StoreLink for each. A
 * StoreLink keeps its own draft and mutation, so saving one card leaves the others alone. Saving
 * and removing go through the same mutation: a blank address removes the link.
 */
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { ConfirmButton } from '#core/ui/overlay/ConfirmButton.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { formatMoney } from '#locale/numbers.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { CardSearch } from '#shopdesk/products/CardSearch.tsx'
import { deskCardsQuery, storeUrlMutation } from './queries.ts'
import { DESK_CARDS, type DeskProductCard } from './store.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Pelora ürünleri',
    placeholder: 'https://magazam.example/urun',
    link: 'Yönlendir',
    question: 'Kayıtlı adres silinsin mi?',
    remove: 'Kaldır',
    saved: 'Mağaza adresi kaydedildi.',
    removed: 'Mağaza adresi silindi.',
  },
  en: {
    title: 'Pelora products',
    placeholder: 'https://magazam.example/product',
    link: 'Link',
    question: 'Remove the saved link?',
    remove: 'Remove',
    saved: 'Store link saved.',
    removed: 'Store link removed.',
  },
})

/** The `newest` cards, and any other that is searched for. */
export function ProductStoreLinks({ newest }: { newest: DeskProductCard[] }) {
  const texts = useTexts(TEXTS)
  const [search, setSearch] = useState('')
  // The newest cards stand in whenever the query has no data, so the list is not empty while a
  // first answer is on its way. The search box appears only if newest fills the DESK_CARDS limit.
  // It is told the full number found, while the slice limits how many rows are drawn.
  const { data: cards = newest } = useQuery(deskCardsQuery(search))
  return (
    <Disclosure title={texts.title}>
      {newest.length >= DESK_CARDS && (
        <CardSearch search={search} onSearch={setSearch} found={cards.length} />
      )}
      {cards.slice(0, DESK_CARDS).map((card) => (
        <StoreLink key={card.id} {...card} />
      ))}
    </Disclosure>
  )
}

function StoreLink({ id, name, priceTl }: DeskProductCard) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // The card id is part of the key, so every card has a draft of its own. The field begins blank
  // and does not show an address saved before.
  const [address, setAddress] = useTyped(`store-url-${id}`, '')
  // The message follows the address that was sent and not the answer: a non-empty one was saved,
  // an empty one removed. The button uses the same split on the trimmed text, so typing only
  // spaces asks for confirmation and then removes.
  const saving = useChange(storeUrlMutation(), {
    onDone: (_answer, { storeUrl }) => toast.success(storeUrl ? texts.saved : texts.removed),
  })

  return (
    <div className="flex flex-wrap items-end gap-2">
      <TextField
        className="flex-[1_1_11rem]"
        label={priceTl === null ? name : `${name} · ${formatMoney(priceTl, locale)}`}
        type="url"
        placeholder={texts.placeholder}
        autoComplete="off"
        value={address}
        onValue={setAddress}
      />
      <ConfirmButton
        variant="outline"
        skipConfirm={address.trim() !== ''}
        confirmTitle={texts.question}
        confirmBody={name}
        confirmLabel={texts.remove}
        onConfirm={() => saving.send({ cardId: id, storeUrl: address.trim() })}
      >
        {texts.link}
      </ConfirmButton>
    </div>
  )
}
