/*
 * Lets the person pick a ready-made layout and its colours, and shows which business details will
 * be printed on it. Everything is read from the settings form, and choices go back into it through
 * `changeLook`, so the picker's previews follow at once. Nothing is sent from here; the button at
 * the end turns the current look into a template.
 */
import { useSettingsForm } from '#accounts/settings/use-settings-form.ts'
import { TEMPLATE_COLOR_KEYS } from '#business/templates/template-customization.ts'
import { TemplatePicker } from '#business/templates/TemplatePicker.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { PopupSection } from '#core/ui/page/PopupSection.tsx'
import { ValueList, ValueRow } from '#core/ui/page/ValueList.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { CreateLayoutTemplate } from './CreateLayoutTemplate.tsx'

/**
 * `lineColor`, `bandColor` and `textColor` have to be named like the entries of
 * `TEMPLATE_COLOR_KEYS`, because the inputs look up their label by that key. The same holds for
 * `COLOR_LABELS`.
 */
const TEXTS = defineTexts({
  tr: {
    title: 'Hazır şablonlar',
    note: 'Firma kaydıyla otomatik 4:5',
    lineColor: 'Çizgi rengi',
    bandColor: 'Bant rengi',
    textColor: 'Yazı rengi',
    details: 'Firma Kaydı Bilgileri (Yoksa boş kalır):',
    business: 'Firma',
    logoSaved: 'Kayıtlı',
    location: 'Konum',
    phone: 'Telefon',
    address: 'Adres',
    blank: '(boş)',
  },
  en: {
    title: 'Ready-made templates',
    note: 'Auto 4:5 from your business details',
    lineColor: 'Line colour',
    bandColor: 'Bant rengi',
    textColor: 'Text colour',
    details: 'Business details (left blank if missing):',
    business: 'Business',
    logoSaved: 'Saved',
    location: 'Location',
    phone: 'Phone',
    address: 'Address',
    blank: '(blank)',
  },
})

/** As they are printed, in both languages. */
const COLOR_LABELS = { lineColor: 'Çizgi Rengi', bandColor: 'Bant Rengi', textColor: 'Yazı Rengi' }

export function LayoutTemplates() {
  const texts = useTexts(TEXTS)
  // `changeLook` is given just the part that changes, either the layout or one colour.
  const { form, read, changeLook } = useSettingsForm()
  // These are the form's values, so edits show in the previews and in the list of details before
  // they are saved.
  const { businessName, phone, location, address, look } = form.values
  // The logo is taken from the profile as read, unlike the details above, which come from the
  // form.
  const logo = read.profile.avatarData
  // Text of nothing but spaces counts as blank: "  " shows the placeholder, " 0533 " shows "0533".
  // What the person wrote is marked `translate="no"`, so that a browser's translation leaves it
  // alone; the placeholder may be translated.
  const written = (text: string) => (text.trim() ? <span translate="no">{text.trim()}</span> : texts.blank)

  // The colour inputs are named in the person's language through `aria-label`, while the visible
  // label remains Turkish and is marked with `lang` for screen readers. In the list of details a
  // blank address drops its row altogether, whereas the other blank values keep theirs with the
  // placeholder. The picker's `data` spreads the look last, so its fields would win over a detail
  // of the same name.
  return (
    <PopupSection title={texts.title} description={texts.note}>
      <TemplatePicker
        value={look.layoutId}
        data={{ businessName, phone, location, address, ...look }}
        logoUrl={logo}
        onChange={(layoutId) => changeLook({ layoutId })}
      />
      <div className="flex flex-wrap gap-x-6 gap-y-2">
        {TEMPLATE_COLOR_KEYS.map((key) => (
          <label key={key} className="flex items-center gap-2 text-small font-semibold">
            <input
              type="color"
              aria-label={texts[key]}
              className="size-11 cursor-pointer"
              value={look[key]}
              onChange={(event) => changeLook({ [key]: event.currentTarget.value })}
            />
            <span lang="tr">
              {COLOR_LABELS[key]}{' '}
              <span className="block text-smallest font-normal text-soft">{look[key]}</span>
            </span>
          </label>
        ))}
      </div>
      <Disclosure title={texts.details} className="border-y">
        <ValueList>
          <ValueRow label={texts.business}>{written(businessName)}</ValueRow>
          <ValueRow label="Logo">{logo ? texts.logoSaved : texts.blank}</ValueRow>
          <ValueRow label={texts.location}>{written(location)}</ValueRow>
          <ValueRow label={texts.phone}>{written(phone)}</ValueRow>
          {address.trim() && <ValueRow label={texts.address}>{written(address)}</ValueRow>}
        </ValueList>
      </Disclosure>
      <CreateLayoutTemplate />
    </PopupSection>
  )
}
