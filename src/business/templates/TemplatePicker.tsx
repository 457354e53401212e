import { defineTexts, type Locale } from '#core/config/locale.ts'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import {
  BRAND_TEMPLATES,
  TEMPLATE_LEVEL_NAMES,
  TEMPLATE_LEVELS,
  type BrandTemplateOptions,
} from '#media/templates/catalog.ts'
import type { PhotoInLayouts } from '#media/templates/previews.ts'
import { useTemplatePreviews } from './use-template-previews.ts'

const LEVEL_NAMES = defineTexts({
  tr: TEMPLATE_LEVEL_NAMES,
  en: { 1: 'Basic', 2: 'Good', 3: 'Better', 4: 'Professional' },
})

interface TemplatePickerProps {
  value: number
  onChange: (layoutId: number) => void
  /** The business's details and the three colours. */
  data: BrandTemplateOptions
  logoUrl?: string | null
  /** Without it the layouts lie on a plain ground. */
  photo?: PhotoInLayouts
  locale?: Locale
}

/** Only the row moves: `scrollIntoView` would also carry the page away from its title. */
function revealChosen(row: HTMLElement | null): void {
  const chosen = row?.querySelector('[aria-pressed=true]')?.getBoundingClientRect()
  if (!row || !chosen) return
  row.scrollLeft += chosen.left - row.getBoundingClientRect().left - (row.clientWidth - chosen.width) / 2
}

/**
 * The ready-made layouts, each drawn with the business's own name and colours. On a phone they stand in one row,
 * so that the photo which they change stays in view.
 */
export function TemplatePicker({ value, onChange, data, logoUrl, photo, locale }: TemplatePickerProps) {
  const page = useLocale()
  const levelNames = LEVEL_NAMES[locale ?? page.locale]
  const previews = useTemplatePreviews(data, logoUrl, photo)

  return (
    <div
      ref={revealChosen}
      data-testid="template-picker"
      className="flex gap-4 max-sm:-mx-edge max-sm:overflow-x-auto max-sm:px-edge sm:flex-col"
    >
      {TEMPLATE_LEVELS.map((level) => (
        <section key={level}>
          <h3 className="sticky left-0 mb-2 w-fit text-small font-semibold">{levelNames[level]}</h3>
          <div className="grid grid-cols-[repeat(5,6.5rem)] gap-1 sm:grid-cols-5">
            {BRAND_TEMPLATES.filter((template) => template.level === level).map(({ id, name }) => (
              <button
                key={id}
                type="button"
                aria-pressed={id === value}
                className="ui-choice flex min-w-0 flex-col gap-1 p-1.5 text-smallest font-semibold hover:bg-hover"
                onClick={() => onChange(id)}
              >
                <span className="aspect-4/5 w-full overflow-hidden rounded-thumb bg-line">
                  {previews[id] ? (
                    <img src={previews[id]} alt="" className="size-full" />
                  ) : (
                    <Skeleton className="size-full" />
                  )}
                </span>
                <span lang="tr">
                  {id}. {name}
                </span>
              </button>
            ))}
          </div>
        </section>
      ))}
    </div>
  )
}
