/*
 * Folds the layout choices away under a title that names the present choice, so it can be read
 * without opening them. The choices are loaded as a separate part, with a skeleton in their place
 * until then.
 */
import { useDraft } from '#composer/draft/draft-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Disclosure } from '#core/ui/Disclosure.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Skeleton } from '#core/ui/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { BRAND_TEMPLATES } from '#media/templates/catalog.ts'
import { useBrandLayout } from './customization-store.ts'

const LayoutChoices = lazyPart(async () => (await import('./LayoutChoices.tsx')).LayoutChoices)

const TEXTS = defineTexts({
  tr: { title: 'Görsel düzeni', none: 'Şablon Yok' },
  en: { title: 'Image layout', none: 'No template' },
})

export function LayoutSection() {
  const texts = useTexts(TEXTS)
  const layout = useBrandLayout(useDraft())
  // Ids count from 1 and the list from 0, so layout 4 is read at index 3. This holds only while
  // the catalogue is in order of id without gaps; an id beyond it leaves the note empty.
  const chosen = layout.useBuiltInLayout ? (
    <span lang="tr">{BRAND_TEMPLATES[layout.layoutId - 1]?.name}</span>
  ) : (
    (layout.activeTemplate?.name ?? texts.none)
  )

  return (
    <Disclosure title={texts.title} note={chosen} className="border-y">
      <LayoutChoices layout={layout} noTemplateLabel={texts.none} fallback={<Skeleton className="h-40" />} />
    </Disclosure>
  )
}
