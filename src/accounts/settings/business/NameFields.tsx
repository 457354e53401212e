/*
 * Shows the name and location of the business, as plain rows for somebody who isn't the owner and
 * as two text fields for the owner. Both views read the one settings form, so the rows show what
 * that form holds at the moment. Nothing is stored from here; the fields work on the form.
 */
import { useSettingsForm } from '#accounts/settings/use-settings-form.ts'
import { defineTexts } from '#core/config/locale.ts'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { editedField } from '#core/typed/edited-field.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { ValueList, ValueRow } from '#core/ui/page/ValueList.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: {
    name: 'İşletme adı',
    location: 'Şehir / semt',
    example: 'Örn. İstanbul',
    ownerOnly: 'Bunları işletme sahibi değiştirebilir.',
  },
  en: {
    name: 'Business name',
    location: 'City / district',
    example: 'e.g. İstanbul',
    ownerOnly: 'The owner of the business can change these.',
  },
})

export function NameFields({ isOwner }: { isOwner: boolean }) {
  const texts = useTexts(TEXTS)
  const { form } = useSettingsForm()

  // The rows use `||` and not `??`, so an empty string gets the dash as well as a missing value.
  if (!isOwner) {
    return (
      <ValueList>
        <ValueRow label={texts.name} translate="no">
          {form.values.businessName || '—'}
        </ValueRow>
        <ValueRow label={texts.location} note={texts.ownerOnly} translate="no">
          {form.values.location || '—'}
        </ValueRow>
      </ValueList>
    )
  }

  // `editedField` is spread before the other props, so a prop written after it wins if both set
  // the same one. The length limit is put on the name here, not on the location.
  return (
    <div className="grid grid-cols-1 gap-4 md:grid-cols-2">
      <TextField
        id="biz"
        {...editedField(form, 'businessName', texts.name)}
        autoComplete="organization"
        maxLength={MAX_NAME_LENGTH}
      />
      <TextField
        id="loc"
        {...editedField(form, 'location', texts.location)}
        placeholder={texts.example}
        hint={
          <span lang="tr">
            Yapay zekâ açıklama yazarken kullanır. Paylaşımdaki konum etiketi aşağıdaki alandan gelir.
          </span>
        }
      />
    </div>
  )
}
