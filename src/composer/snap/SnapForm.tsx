/*
 * Shows a snap draft for editing, with a checkbox for each place that an approval can go to. It
 * keeps no state: every edit builds a whole new draft or set of targets and hands it to the
 * parent, whose next render brings the new value back into the field. Product fields and texts are
 * labelled in Turkish in both locales, while the targets follow the person's language.
 */
import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import {
  SNAP_DESCRIPTION_MAX,
  SNAP_PRICE_MAX,
  SNAP_TARGETS,
  SNAP_TEXT_MAX,
  type SnapApproveTargets,
  type SnapDraft,
} from './snap-draft.ts'

/**
 * Besides `noPrice` and `targets`, the keys are target names. The checkboxes look up their labels
 * by them, so a new target needs a text here in both languages.
 */
const TEXTS = defineTexts({
  tr: {
    noPrice: 'Söylenmediyse boş kalır',
    targets: 'Onaylayınca',
    tarvik: 'Ardena ürünü',
    pelora: 'Pelora taslağı',
    ads: 'Reklam sayfasına geç (kendiliğinden yayınlanmaz)',
    whatsapp: 'WhatsApp metni ve QR',
  },
  en: {
    noPrice: "Left empty if you didn't say it",
    targets: 'When you approve',
    tarvik: 'Store product',
    pelora: 'Pelora draft',
    ads: 'Go to the ads page (nothing publishes by itself)',
    whatsapp: 'WhatsApp text and QR',
  },
})

interface SnapFormProps {
  draft: SnapDraft
  onDraft: (draft: SnapDraft) => void
  want: SnapApproveTargets
  onWant: (want: SnapApproveTargets) => void
}

export function SnapForm({ draft, onDraft, want, onWant }: SnapFormProps) {
  const texts = useTexts(TEXTS)
  // Spreads over the draft of this render, so `{ price: '45' }` changes the price and keeps the
  // name. Two calls from one render would both start from the same draft, and the second would
  // undo the first.
  const change = (changes: Partial<SnapDraft>) => onDraft({ ...draft, ...changes })
  const { platforms, ads } = draft

  // A platform's name is its key, so it may occur only once. Ads go by their place, which holds
  // because nothing here adds, removes or reorders them. `with` copies the list and leaves the old
  // draft untouched.
  return (
    <>
      <div lang="tr" className="grid grid-cols-1 gap-3 border-t pt-3">
        <TextField
          label="Ürün adı"
          maxLength={PRODUCT_NAME_MAX}
          value={draft.name}
          onValue={(name) => change({ name })}
        />
        <TextField
          label="Fiyat"
          inputMode="decimal"
          placeholder={texts.noPrice}
          maxLength={SNAP_PRICE_MAX}
          value={draft.price}
          onValue={(price) => change({ price })}
        />
        <TextareaField
          label="Açıklama"
          rows={3}
          maxLength={SNAP_DESCRIPTION_MAX}
          value={draft.description}
          onValue={(description) => change({ description })}
        />
        {platforms.map(({ platform, text }, place) => (
          <TextareaField
            key={platform}
            label={`${platformDisplayName(platform)} metni`}
            rows={2}
            maxLength={SNAP_TEXT_MAX}
            value={text}
            onValue={(typed) => change({ platforms: platforms.with(place, { platform, text: typed }) })}
          />
        ))}
        {ads.map(({ text }, place) => (
          <TextareaField
            key={place}
            label="Reklam metni"
            rows={2}
            maxLength={SNAP_TEXT_MAX}
            value={text}
            onValue={(typed) => change({ ads: ads.with(place, { text: typed }) })}
          />
        ))}
      </div>
      <fieldset>
        <legend className="font-bold">{texts.targets}</legend>
        {SNAP_TARGETS.map((target) => (
          <Checkbox
            key={target}
            checked={want[target]}
            onChange={(isWanted) => onWant({ ...want, [target]: isWanted })}
          >
            {texts[target]}
          </Checkbox>
        ))}
      </fieldset>
    </>
  )
}
