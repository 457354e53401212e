/*
 * Shows a finished campaign, its caption and hashtags below whatever the caller passes as
 * children, and offers two ways on. One button calls `onAgain`; the other is a link that takes
 * `handOver` to the composer.
 */
import { Link } from '@tanstack/react-router'
import { ArrowRight } from 'lucide-react'
import type { ReactNode } from 'react'
import { takeFocus } from '#core/browser/take-focus.ts'
import { composerLink, type ComposerStart } from '#core/config/composer-link.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { langOf } from '#locale/letters.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { TaggedCaption } from '#platforms/caption/hand-over.ts'

const TEXTS = defineTexts({
  tr: {
    text: 'Sosyal Medya Metni',
    toComposer: 'İçerik Stüdyosuna Git',
    handedOver: 'İçerik Stüdyosuna aktarıldı, taslak hazır!',
  },
  en: {
    text: 'Social media text',
    toComposer: 'Go to Content Studio',
    handedOver: 'Sent to Content Studio; the draft is ready.',
  },
})

interface CampaignResultProps {
  campaign: TaggedCaption
  /**
   * Separate from `campaign`, which is only displayed: the composer link is built from this alone,
   * so the caller must put into it whatever the composer needs.
   */
  handOver: ComposerStart
  againLabel: string
  onAgain: () => void
  /** What the campaign is about. */
  children: ReactNode
}

export function CampaignResult({ campaign, handOver, againLabel, onAgain, children }: CampaignResultProps) {
  const texts = useTexts(TEXTS)
  // The heading takes the focus when the result appears, and needs `tabIndex={-1}` because a plain
  // heading cannot be focused. The caption keeps its line breaks and is marked with its own
  // language, which may differ from the page's. Hashtags pass through a `Set` since each serves as
  // its own React key: `#bal, #bal, #kış` gives two entries.
  return (
    <div className="grid grid-cols-1 gap-5 wrap-anywhere">
      <div className="grid grid-cols-1 gap-2 rounded bg-tint p-4">{children}</div>
      <div>
        <h3 ref={takeFocus} tabIndex={-1} className="text-smallest font-semibold text-soft">
          {texts.text}
        </h3>
        <p translate="no" lang={langOf(campaign.caption)} className="mt-1 whitespace-pre-line">
          {campaign.caption}
        </p>
        <ul translate="no" className="mt-3 flex flex-wrap gap-x-2 font-semibold">
          {[...new Set(campaign.hashtags)].map((tag) => (
            <li key={tag}>{tag}</li>
          ))}
        </ul>
      </div>
      <div className="flex flex-wrap gap-2.5 max-md:*:flex-auto">
        <Button variant="outline" onClick={onAgain}>
          {againLabel}
        </Button>
        <Button asChild>
          <Link {...composerLink(handOver)} onClick={() => toast.info(texts.handedOver)}>
            {texts.toComposer}
            <ArrowRight />
          </Link>
        </Button>
      </div>
    </div>
  )
}
