import { targetsOf } from '#composer/channels/selection.ts'
import { changeDraft, currentDraft, useDraft } from '#composer/draft/draft-store.ts'
import { checkTargets } from '#composer/rules/check-targets.ts'
import { useXCounter } from '#composer/rules/x-counter.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Disclosure } from '#core/ui/Disclosure.tsx'
import { FieldError } from '#core/ui/FieldError.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Skeleton } from '#core/ui/Skeleton.tsx'
import { useLocale } from '#locale/use-locale.ts'

const PlatformCustomizationPanel = lazyPart(
  async () => (await import('./PlatformCustomizationPanel.tsx')).PlatformCustomizationPanel,
)

const TEXTS = defineTexts({
  tr: { title: 'Platforma Özel Ayarlar ve Kurallar', count: (count: number) => `${count} kanal` },
  en: { title: 'Platform Customization & Rules', count: (count) => `${count} platform` },
})

/** Closed until somebody wants it; a text that breaks a platform's rules is named under it meanwhile. */
export function PlatformTextsSection() {
  const { locale } = useLocale()
  const draft = useDraft()
  const { ruleTargets } = targetsOf(draft)
  const hasOwnWords = Boolean(draft.readyCaption || Object.keys(draft.customTexts).length)
  const countX = useXCounter(hasOwnWords ? ruleTargets : [])
  if (ruleTargets.length === 0) return null

  const wish = { ...draft, targets: ruleTargets, locale }
  const checks = checkTargets(wish, countX)

  return (
    <div>
      <Disclosure
        title={TEXTS[locale].title}
        note={TEXTS[locale].count(checks.length)}
        className="peer border-y"
      >
        <PlatformCustomizationPanel
          wish={wish}
          checks={checks}
          masterCaption={draft.readyCaption || draft.topicBrief || draft.productName}
          mediaPreviewUrl={draft.previewImage ?? draft.photo ?? draft.videoCover}
          onChange={(platform, entry) =>
            changeDraft({ customTexts: { ...currentDraft().customTexts, [platform]: entry } })
          }
          fallback={<Skeleton className="h-80" />}
        />
      </Disclosure>
      <div className="pt-2 peer-open:hidden empty:hidden">
        <FieldError>{checks.flatMap(({ errors }) => errors)[0]}</FieldError>
      </div>
    </div>
  )
}
