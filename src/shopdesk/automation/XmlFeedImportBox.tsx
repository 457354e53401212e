/*
 * Saves product cards from an XML feed, given as pasted text or as an address. The address starts
 * from the onboarding answers, while edits and pasted text are kept in the typed store. Submitting
 * sends both fields if at least one is filled; otherwise it only brings up the message about the
 * blank form. After a success the sent texts are forgotten, and the status line tells how many
 * cards were saved and what was left out.
 */
import { useQuery } from '@tanstack/react-query'
import { type FormEvent, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useTyped } from '#core/typed/typed-store.ts'
import { useEdits } from '#core/typed/use-edits.ts'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { onboardingAnswersQuery } from '#planning/chat/queries.ts'
import { importFeedMutation } from '#shopdesk/stores/queries.ts'
import type { FeedImport } from '#shopdesk/stores/store.ts'

/**
 * Shared by both languages, so that only the product's name differs. It has to stand above
 * `TEXTS`, which calls it while being built; a `const` further down would not be initialized yet.
 */
const exampleFeed = (name: string) =>
  `<root><urun><urun_adi>${name}</urun_adi><fiyat>250</fiyat><stok>12</stok><resim>https://…</resim></urun></root>`

const TEXTS = defineTexts({
  tr: {
    title: 'Ticimax & IdeaSoft XML Akışı İçe Aktarma',
    hint: 'XML’i yapıştır ya da herkese açık bir https adresi yaz. Görseli olan ürünler kart olarak kaydedilir; sosyal taslak oluşmaz.',
    address: 'Adres',
    example: `Örnek: ${exampleFeed('El Yapımı Kupa')}`,
    formats: 'Ticimax, IdeaSoft ve Google Merchant XML.',
    save: 'XML’den kart kaydet',
    reading: 'Okunuyor…',
    blank: 'XML içeriği veya https adresi yaz.',
    // The Turkish noun stays singular after a number, so these need no case for 1 as the English
    // ones do.
    saved: (count: number) => `${count} ürün kartı kaydedildi.`,
    skipped: (count: number) => `${count} üründe görsel yoktu.`,
    otherCurrency: (count: number) => `${count} ürünün fiyatı TL olmadığı için alınmadı.`,
    withoutVat: (count: number) => `${count} ürünün fiyatı KDV’siz olduğu için alınmadı.`,
    noPrice: (count: number) => `${count} ürünün fiyatı XML’de 0.`,
    severalPrices: (count: number) => `${count} ürünün fiyatı bedene göre değiştiği için alınmadı.`,
    failed: 'XML okunamadı.',
  },
  en: {
    title: 'Ticimax & IdeaSoft XML feed import',
    hint: 'Paste the XML or enter a public https address. Products that have an image are saved as cards; no social drafts are made.',
    address: 'Address',
    example: `Example: ${exampleFeed('Handmade Mug')}`,
    formats: 'Ticimax, IdeaSoft and Google Merchant XML.',
    save: 'Save cards from XML',
    reading: 'Reading…',
    blank: 'Enter XML content or an https address.',
    saved: (count) => (count === 1 ? '1 product card saved.' : `${count} product cards saved.`),
    skipped: (count) => (count === 1 ? '1 product had no image.' : `${count} products had no image.`),
    otherCurrency: (count) =>
      count === 1
        ? '1 price was left out, as it is not in TL.'
        : `${count} prices were left out, as they are not in TL.`,
    withoutVat: (count) =>
      count === 1
        ? '1 price was left out, as it is without VAT.'
        : `${count} prices were left out, as they are without VAT.`,
    noPrice: (count) => (count === 1 ? '1 price is 0 in the XML.' : `${count} prices are 0 in the XML.`),
    severalPrices: (count) =>
      count === 1
        ? '1 price was left out, as it differs between sizes.'
        : `${count} prices were left out, as they differ between sizes.`,
    failed: "Couldn't read the XML.",
  },
})

/**
 * The order in which the notes are read out. `as const` keeps the names literal, so that each one
 * can index both the texts and the answer; a new name needs a text in both languages.
 */
const LEFT_OUT = ['skipped', 'otherCurrency', 'withoutVat', 'noPrice', 'severalPrices'] as const

export function XmlFeedImportBox() {
  const texts = useTexts(TEXTS)
  // The address that was given when the shop was set up stands ready.
  const told = useQuery(onboardingAnswersQuery())
  // The url is "" while the answers load or when none was given, so the field has a string from
  // the start.
  const address = useEdits('feed-address', { url: told.data?.answers?.xmlFeedUrl ?? '' }, told.isSuccess)
  const { url } = address.values
  const [xml, setXml, forgetXml, isReading] = useTyped('feed-xml', '')
  // Holds back the message about the blank form until the first submit, so that an untouched form
  // does not complain.
  const [wasTried, setWasTried] = useState(false)
  // Either field is enough. The message appears at the address only, but typing in the XML field
  // takes it away too.
  const isBlank = !xml.trim() && !url.trim()
  const importing = useChange(importFeedMutation(), {
    inForm: texts.failed,
    // Forgets by what was sent, not by what the fields hold now, since something else may have
    // been typed while the feed was read.
    onDone(_answer, sent) {
      address.forget({ url: sent.url })
      forgetXml(sent.xml)
      // The fields may be empty again after a success; without this line the message about the
      // blank form would appear right away.
      setWasTried(false)
    },
  })
  // Before the first answer this gives 0 saved and nothing left out, so the lines below need no
  // check of their own.
  const { saved = 0, ...leftOut }: Partial<FeedImport> = importing.answer ?? {}
  // A missing count and a count of 0 both give [], which `flatMap` drops. With 4 saved, `skipped`
  // 1 and `noPrice` 0, the English line is "4 product cards saved. 1 product had no image."
  const notes = LEFT_OUT.flatMap((what) => (leftOut[what] ? texts[what](leftOut[what]) : []))

  function save(event: FormEvent) {
    event.preventDefault()
    setWasTried(true)
    if (!isBlank) void importing.send({ xml, url })
  }

  // A failure takes the place of the status line. Until an answer comes, that line names the
  // accepted formats.
  return (
    <form className="grid grid-cols-1 gap-3" onSubmit={save}>
      <div>
        <h2 className="text-section">{texts.title}</h2>
        <p className="mt-1 text-small text-soft">{texts.hint}</p>
      </div>
      <TextField
        label={texts.address}
        placeholder="https://magazam.example/xml/products.xml"
        inputMode="url"
        autoCapitalize="none"
        value={url}
        error={wasTried && isBlank && texts.blank}
        onValue={(typed) => address.set('url', typed)}
      />
      <TextareaField
        label="XML"
        rows={5}
        spellCheck={false}
        placeholder={texts.example}
        value={xml}
        onValue={setXml}
      />
      <WorkingButton
        type="submit"
        disabled={isReading}
        working={importing.isPending}
        workingLabel={texts.reading}
      >
        {texts.save}
      </WorkingButton>
      {importing.error ? (
        <FailureLine error={importing.error} fallback={texts.failed} />
      ) : (
        <p role="status" className="text-smallest text-soft">
          {importing.answer ? [texts.saved(saved), ...notes].join(' ') : texts.formats}
        </p>
      )}
    </form>
  )
}
