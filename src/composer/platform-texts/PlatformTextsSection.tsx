/*
 * Offers the per-platform settings in a closed disclosure, with the count of targets in its
 * heading. The panel and the error summary are loaded as separate chunks, so the composer's first
 * load does without them.
 */
import { draftTargets } from '#composer/channels/selection.ts'
import { useDraft } from '#composer/draft/draft-store.ts'
import { isStoryOnly } from '#composer/draft/frame.ts'
import { defineTexts } from '#core/config/locale.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'

const BrokenRule = lazyPart(async () => (await import('./BrokenRule.tsx')).BrokenRule)
const PlatformCustomizationPanel = lazyPart(
  async () => (await import('./PlatformCustomizationPanel.tsx')).PlatformCustomizationPanel,
)

const TEXTS = defineTexts({
  tr: { title: 'Platforma Özel Ayarlar ve Kurallar', count: (count: number) => `${count} kanal` },
  en: { title: 'Platform Customization & Rules', count: (count) => `${count} platform` },
})

/** Closed until somebody wants it. Own words that break a platform's rules are named under it meanwhile. */
export function PlatformTextsSection() {
  const texts = useTexts(TEXTS)
  const draft = useDraft()
  const { ruleTargets } = draftTargets(draft)
  // A draft that goes out only as a Story has no platform texts to set.
  if (ruleTargets.length === 0 || isStoryOnly(draft)) return null

  // Either a ready caption or one custom entry is enough to need checking.
  const hasOwnWords = draft.readyCaption !== '' || Object.keys(draft.customTexts).length > 0
  // The summary must follow the disclosure as a sibling: its peer-open style hides it while the
  // panel, which shows the errors itself, is open.
  return (
    <div>
      <Disclosure title={texts.title} note={texts.count(ruleTargets.length)} className="peer border-y">
        <PlatformCustomizationPanel fallback={<Skeleton className="h-80" />} />
      </Disclosure>
      {hasOwnWords && <BrokenRule />}
    </div>
  )
}
