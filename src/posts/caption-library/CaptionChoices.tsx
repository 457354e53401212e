/*
 * Lists the purposes as chips and the captions of the chosen purpose as buttons. It keeps no
 * state: the parent holds the purpose's id and gets both the new purpose and the picked caption
 * through callbacks. Captions are filled with the product and business names before they are
 * shown, so what is tapped is exactly what is handed on.
 */
import { Chip } from '#core/ui/form/Chip.tsx'
import { langOf } from '#locale/letters.ts'
import { useLocale } from '#locale/use-locale.ts'
import { CAPTION_LIBRARY } from './caption-library.ts'
import { fillCaptionTemplate } from './caption-template.ts'

interface CaptionChoicesProps {
  product: string
  business?: string
  purposeId?: string
  onPurpose: (id: string) => void
  onPick: (caption: string) => void
}

export function CaptionChoices({ product, business, purposeId, onPurpose, onPick }: CaptionChoicesProps) {
  const { locale } = useLocale()
  // With no id yet, or one that matches nothing, the first purpose is chosen, and its chip is
  // marked as well.
  const chosen = CAPTION_LIBRARY.find(({ id }) => id === purposeId) ?? CAPTION_LIBRARY[0]
  const captions = chosen.items.map((item) =>
    fillCaptionTemplate(item[locale], { urun: product, isletme: business, en: locale === 'en' }),
  )

  return (
    <div className="grid grid-cols-1 gap-3">
      <div className="flex flex-wrap gap-2">
        {CAPTION_LIBRARY.map((purpose) => (
          <Chip key={purpose.id} chosen={purpose === chosen} onClick={() => onPurpose(purpose.id)}>
            {purpose[locale]}
          </Chip>
        ))}
      </div>
      {/* As high as the longest list, so that the purposes stay under the finger. */}
      <ul translate="no" className="min-h-68 divide-y">
        {captions.map((caption) => (
          <li key={caption}>
            <button
              type="button"
              lang={langOf(caption)}
              className="ui-row py-3 text-small wrap-anywhere"
              onClick={() => onPick(caption)}
            >
              {caption}
            </button>
          </li>
        ))}
      </ul>
    </div>
  )
}
