import { RefreshCw } from 'lucide-react'
import { useState } from 'react'
import { textsToSend, type PlatformCustomText } from '#composer/caption/combined-caption.ts'
import { ChannelLogo } from '#composer/channels/ChannelLogo.tsx'
import type { PostWish, TargetCheck } from '#composer/rules/check-targets.ts'
import { getPlatformRules } from '#composer/rules/platform-rules.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Button } from '#core/ui/Button.tsx'
import { State } from '#core/ui/State.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { PlatformFields } from './PlatformFields.tsx'
import { PlatformPreviewCard } from './PlatformPreviewCard.tsx'
import { RuleVerdict } from './RuleVerdict.tsx'
import { useAutoFix } from './use-auto-fix.ts'

const TEXTS = defineTexts({
  tr: { sync: 'Ana Metni Eşitle', syncHint: 'Ana metinden tekrar yükle' },
  en: { sync: 'Sync Master', syncHint: 'Sync from master caption' },
})

const NOTHING_TYPED: PlatformCustomText = { caption: '', title: '', hashtags: '' }

interface PlatformCustomizationPanelProps {
  wish: PostWish
  /** One for each target, in their order. */
  checks: TargetCheck[]
  /** Stands in a platform's field for as long as there are no own words at all. */
  masterCaption: string
  /** A picture: of a video, its cover. */
  mediaPreviewUrl?: string | null
  onChange: (platform: PlatformId, entry: PlatformCustomText) => void
}

export function PlatformCustomizationPanel(props: PlatformCustomizationPanelProps) {
  const { wish, checks, masterCaption, mediaPreviewUrl, onChange } = props
  const texts = useTexts(TEXTS)
  const [tab, setTab] = useState(() => checks.find(({ valid }) => !valid)?.platform)
  const { targets, customTexts, readyCaption, productName } = wish
  const sent = textsToSend(targets, customTexts, readyCaption)
  const entryOf = (platform: PlatformId) => customTexts[platform] ?? NOTHING_TYPED
  const autoFix = useAutoFix(
    (platform) => sent?.[platform] ?? '',
    (platform, caption) => onChange(platform, { ...entryOf(platform), caption, hashtags: '' }),
  )

  const check = checks.find(({ platform }) => platform === tab) ?? checks[0]
  if (!check) return null
  const { platform } = check
  const rules = getPlatformRules(platform)
  const entry = entryOf(platform)
  const inherited = textsToSend(targets, { ...customTexts, [platform]: NOTHING_TYPED }, readyCaption)?.[
    platform
  ]
  const defaults = { caption: inherited ?? masterCaption, title: productName }

  return (
    <>
      <div className="ui-filters border-b">
        {checks.map(({ platform: id, errors: [error] }) => (
          <button key={id} type="button" aria-pressed={id === platform} onClick={() => setTab(id)}>
            <ChannelLogo id={id} />
            {getPlatformRules(id).name}
            {error && (
              <State tone="failed" title={error} className="relative">
                <span className="sr-only">{error}</span>
              </State>
            )}
          </button>
        ))}
      </div>
      <PlatformFields
        key={platform}
        {...{ rules, entry, defaults }}
        hashtagCount={check.hashtagCount}
        writerWrites={!sent}
        onChange={(changed) => onChange(platform, changed)}
      />
      <RuleVerdict rules={rules} check={check} autoFix={autoFix} />
      <Button
        variant="ghost"
        size="sm"
        className="justify-self-start"
        title={texts.syncHint}
        onClick={() => onChange(platform, NOTHING_TYPED)}
      >
        <RefreshCw />
        {texts.sync}
      </Button>
      <PlatformPreviewCard
        platform={platform}
        title={rules.hasTitle ? entry.title.trim() || productName : ''}
        picture={mediaPreviewUrl}
        text={sent?.[platform]}
        hashtags={sent ? '' : entry.hashtags}
      />
    </>
  )
}
