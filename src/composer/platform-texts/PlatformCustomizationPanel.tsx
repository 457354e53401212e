/*
 * Lets the user edit, check and preview the text of one platform at a time, with a tab for each
 * checked target. The draft yields a wish and its checks; the chosen tab picks one check, and from
 * it come the fields, the verdict and the preview. Edits go back through changeEntry into the
 * draft's custom texts, so what is shown is derived anew on each render. A platform that borrows
 * another's text gets neither the automatic fix nor the sync button.
 */
import { RefreshCw } from 'lucide-react'
import { useState } from 'react'
import { ComposerChannelLogo } from '#composer/channels/ComposerChannelLogo.tsx'
import { useDraft } from '#composer/draft/draft-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { FilterBar } from '#core/ui/form/FilterBar.tsx'
import { State } from '#core/ui/status/State.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { textsToSend } from '#platforms/caption/combined-caption.ts'
import { withOwnText } from '#platforms/caption/sections.ts'
import { getPlatformRules } from '#platforms/rules/platform-rules.ts'
import { changeEntry, NOTHING_TYPED, takeShortened } from './custom-texts.ts'
import { PlatformFields } from './PlatformFields.tsx'
import { PlatformPreviewCard } from './PlatformPreviewCard.tsx'
import { RuleVerdict } from './RuleVerdict.tsx'
import { useAutoFix } from './use-auto-fix.ts'
import { useTargetChecks } from './use-target-checks.ts'

const TEXTS = defineTexts({
  tr: { channels: 'Kanallar', sync: 'Ana Metni Eşitle', syncHint: 'Ana metinden tekrar yükle' },
  en: { channels: 'Channels', sync: 'Sync Master', syncHint: 'Sync from master caption' },
})

export function PlatformCustomizationPanel() {
  const draft = useDraft()
  const { wish, checks: all } = useTargetChecks(draft)
  // Nobody reads the words of a Story, unless another platform gets them for want of its own.
  const isStoryRead = !wish.isStory || withOwnText(wish.targets).length < wish.targets.length
  // With two targets that both have their own text, Instagram's tab goes away for a Story. If just
  // one of the two has its own, the tab stays.
  const checks = isStoryRead ? all : all.filter((check) => check.platform !== 'instagram')
  const texts = useTexts(TEXTS)
  // The initializer runs on the first render only, so the panel opens on a platform with an error
  // but does not jump when validity changes later.
  const [tab, setTab] = useState(() => checks.find(({ valid }) => !valid)?.platform)
  const { targets, customTexts, readyCaption, productName } = wish
  const sent = textsToSend(targets, customTexts, readyCaption)
  const autoFix = useAutoFix((platform) => sent?.[platform] ?? '', takeShortened)

  // Falls back to the first check when no tab was set, or when the chosen platform is no longer
  // among the checks.
  const check = checks.find(({ platform }) => platform === tab) ?? checks[0]
  // Must stay below the hooks, which have to run on every render.
  if (!check) return null
  const { platform } = check
  // The first target with its own text is the one whose words a borrowing platform is said to get.
  const [source, ...others] = withOwnText(targets)
  const borrows = platform !== source && !others.includes(platform)
  const rules = getPlatformRules(platform)
  const entry = customTexts[platform] ?? NOTHING_TYPED
  // Works out what would be sent if this platform's entry were empty. Using the current texts
  // instead would offer the user's own words as their default.
  const inherited = textsToSend(targets, { ...customTexts, [platform]: NOTHING_TYPED }, readyCaption)?.[
    platform
  ]
  // The brief or the product name fills in only where no text is to be sent yet. An empty
  // inherited caption stays empty, because ?? passes over nothing but null and undefined.
  const defaults = { caption: inherited ?? (draft.topicBrief || productName), title: productName }
  const tabs = checks.map(({ platform: id, errors: [error] }) => ({
    value: id,
    label: (
      <>
        <ComposerChannelLogo id={id} />
        {getPlatformRules(id).name}
        {error && (
          <State tone="failed" title={error} className="relative">
            <span className="sr-only">{error}</span>
          </State>
        )}
      </>
    ),
  }))

  // The key gives each platform fresh fields, so the memory of which one is being typed in does
  // not carry over to another tab. Syncing stores the empty entry, which brings the defaults back.
  // The preview gets the tags separately only while the writer has yet to write.
  return (
    <>
      <FilterBar
        label={texts.channels}
        options={tabs}
        value={platform}
        onChange={setTab}
        className="border-b"
      />
      <PlatformFields
        key={platform}
        {...{ rules, entry, defaults }}
        source={borrows ? source : undefined}
        hashtagCount={check.hashtagCount}
        writerWrites={!sent}
        onChange={(changed) => changeEntry(platform, changed)}
      />
      <RuleVerdict rules={rules} check={check} autoFix={borrows ? undefined : autoFix} />
      {!borrows && (
        <Button
          variant="ghost"
          size="sm"
          className="justify-self-start"
          title={texts.syncHint}
          onClick={() => changeEntry(platform, NOTHING_TYPED)}
        >
          <RefreshCw />
          {texts.sync}
        </Button>
      )}
      <PlatformPreviewCard
        platform={platform}
        title={rules.hasTitle ? entry.title.trim() || productName : ''}
        picture={draft.previewImage ?? draft.screenPhoto ?? draft.photo ?? draft.videoCover}
        text={sent && check.text}
        hashtags={sent ? '' : entry.hashtags}
      />
    </>
  )
}
