/*
 * Edits the short text on the photo: its words, its place and whether it is light or dark. Nothing
 * is stored here; input goes to `onChange` as a partial change and returns through `edit`. These
 * fields are marks drawn over the finished picture, so changing them does not make `prepareEdit`
 * render the photo again.
 */
import { Contrast } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { EDITOR_TEXT_MAX } from '#media/editor/photo-edit.ts'
import type { EditControlsProps } from './edit-controls.ts'

/**
 * The values are stored as `textPos` and are also the keys of `places` in both languages, so a new
 * place needs its label in each. The order here is that of the tabs.
 */
const PLACES = ['top', 'center', 'bottom'] as const

const TEXTS = defineTexts({
  tr: {
    label: 'Yazı',
    placeholder: 'örn. Bu hafta %20 indirim',
    place: 'Yazının yeri',
    places: { top: 'Üst', center: 'Orta', bottom: 'Alt' },
    light: 'Açık yazı',
    dark: 'Koyu yazı',
  },
  en: {
    label: 'Text',
    placeholder: 'e.g. 20% off this week',
    place: 'Text position',
    places: { top: 'Top', center: 'Middle', bottom: 'Bottom' },
    light: 'Light text',
    dark: 'Dark text',
  },
})

/**
 * The contrast button names the current colour, not the one that a click would bring: with
 * `textDark` set it reads "Dark text".
 */
export function TextControls({ edit, onChange }: EditControlsProps) {
  const texts = useTexts(TEXTS)
  return (
    <>
      <TextField
        label={texts.label}
        placeholder={texts.placeholder}
        maxLength={EDITOR_TEXT_MAX}
        autoComplete="off"
        value={edit.text}
        onValue={(text) => onChange({ text })}
      />
      <div className="tools justify-between">
        <SegmentedTabs
          label={texts.place}
          options={PLACES.map((value) => ({ value, label: texts.places[value] }))}
          value={edit.textPos}
          onChange={(textPos) => onChange({ textPos })}
        />
        <Button variant="outline" size="sm" onClick={() => onChange({ textDark: !edit.textDark })}>
          <Contrast />
          {edit.textDark ? texts.dark : texts.light}
        </Button>
      </div>
    </>
  )
}
