/*
 * Offers the photo filters as a radio group in which the person's own thumbnail shows the effect
 * of each. The samples use the same `cssFilterOf` styles as the large preview, so the two agree
 * and no image is rendered for them. A choice reports only the filter's id through `onChange`.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useLocale } from '#locale/use-locale.ts'
import { cssFilterOf, PHOTO_FILTERS } from '#media/editor/photo-filters.ts'
import type { EditControlsProps } from './edit-controls.ts'
import { PictureChoice } from './PictureChoice.tsx'

const TITLE = defineTexts({ tr: 'Filtre', en: 'Filter' })

export function FilterControls({ edit, onChange, thumbnail }: EditControlsProps & { thumbnail: string }) {
  const { locale } = useLocale()
  return (
    <div role="radiogroup" aria-label={TITLE[locale]} className="editor-filters">
      {PHOTO_FILTERS.map((filter) => (
        <PictureChoice
          key={filter.id}
          chosen={filter.id === edit.filter}
          thumbnail={thumbnail}
          look={{ filter: cssFilterOf(filter.id) }}
          onChoose={() => onChange({ filter: filter.id })}
        >
          {filter[locale]}
        </PictureChoice>
      ))}
    </div>
  )
}
