/*
 * Offers a checkbox, in the page's language, for sharing the post's first photo as an Instagram
 * Story too. It keeps no state: the parent holds `value` and hears of changes through `onChange`.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: {
    label: "Instagram'da hikâye olarak da paylaş",
    hint: 'Gönderiden sonra ilk fotoğraf hikâyene de eklenir.',
  },
  en: {
    label: 'Also share as an Instagram Story',
    hint: 'After the post, the first photo goes to your Story too.',
  },
})

interface AlsoStoryToggleProps {
  value: boolean
  onChange: (on: boolean) => void
  disabled?: boolean
  allowed?: boolean
}

export function AlsoStoryToggle({ value, onChange, disabled, allowed = true }: AlsoStoryToggleProps) {
  const texts = useTexts(TEXTS)
  // This stays below the hook, which has to run on every render. Hiding the checkbox does not
  // reset `value`, so the parent may still hold true.
  if (!allowed) return null
  return (
    <Checkbox checked={value} onChange={onChange} disabled={disabled}>
      <span className="block text-small font-semibold">{texts.label}</span>
      <span className="block text-smallest text-soft">{texts.hint}</span>
    </Checkbox>
  )
}
