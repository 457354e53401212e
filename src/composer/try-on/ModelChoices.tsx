/*
 * Shows the try-on models as a grid of buttons, one of which can be chosen. The choice belongs to
 * the parent: a press reports the `id`, and `chosenId` comes back to mark the button.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { TryOnModel } from './try-on.ts'

const TEXTS = defineTexts({
  tr: {
    label: 'Manken',
    woman: 'Kadın',
    man: 'Erkek',
    preparing: 'Hazırlanıyor',
  },
  en: {
    label: 'Model',
    woman: 'Woman',
    man: 'Man',
    preparing: 'Preparing',
  },
})

interface ModelChoicesProps {
  models: TryOnModel[]
  /**
   * While it is `undefined`, no model is marked.
   */
  chosenId: string | undefined
  onChoose: (id: string) => void
}

export function ModelChoices({ models, chosenId, onChoose }: ModelChoicesProps) {
  const texts = useTexts(TEXTS)
  // With no models, the legend is left out too.
  if (models.length === 0) return null

  // A model without a reference cannot be chosen and says that it is being prepared. Any `gender`
  // other than `kadin` is labelled as a man. The explicit spaces keep name, details and note apart
  // when the button is read as one text.
  return (
    <fieldset className="min-w-0">
      <legend className="mb-2 text-small font-semibold">{texts.label}</legend>
      <div className="grid grid-cols-2 gap-3 md:grid-cols-4">
        {models.map(({ id, name, gender, ageRange, hasReference }) => (
          <button
            key={id}
            type="button"
            aria-pressed={id === chosenId}
            disabled={!hasReference}
            className="ui-choice grid content-start border p-3 text-left disabled:opacity-60"
            onClick={() => onChoose(id)}
          >
            <span className="font-semibold wrap-anywhere">{name}</span>{' '}
            <span className="text-smallest text-soft">
              {gender === 'kadin' ? texts.woman : texts.man} · {ageRange}
            </span>{' '}
            {!hasReference && <span className="text-smallest text-soft">{texts.preparing}</span>}
          </button>
        ))}
      </div>
    </fieldset>
  )
}
