/*
 * Shows the shorter text that a platform would get in place of one that is too long for it. It is
 * cut and counted by the same functions as in the check of targets, with the limit for a post that
 * has a photo or video. With a callback the text is only offered, and a button hands it over;
 * without one it is announced as what will be sent.
 */
import { useDeferredValue } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Button } from '#core/ui/Button.tsx'
import { langOf } from '#locale/letters.ts'
import { useTexts } from '#locale/use-locale.ts'
import { platformName } from '#platforms/names.ts'
import { getPlatformRules } from './platform-rules.ts'
import { fitsPlatform, shortenPost } from './shorten.ts'
import { captionLimit } from './validate.ts'
import { useXCounter } from './x-counter.ts'

const TEXTS = defineTexts({
  tr: {
    sent: (name: string, max: number) => `${name} en fazla ${max} karakter alır. Ona şu metin gider:`,
    offered: (name: string, max: number) =>
      `${name} en fazla ${max} karakter alır. Ona şu kısaltılmış metin gidebilir:`,
    accept: 'Kısaltılmışı kullan',
  },
  en: {
    sent: (name, max) => `${name} takes up to ${max} characters. It gets this text:`,
    offered: (name, max) => `${name} takes up to ${max} characters. It could get this shortened text:`,
    accept: 'Use the shortened text',
  },
})

interface ShortenedTextProps {
  platform: PlatformId
  /** The whole one. */
  text: string
  /** Where it is not shortened unasked. */
  onAccept?: (shortened: string) => void
}

/** What a platform gets of a text that is too long for it; nothing where it gets the whole. */
export function ShortenedText({ platform, text, onAccept }: ShortenedTextProps) {
  const texts = useTexts(TEXTS)
  const countX = useXCounter([platform])
  // Shortening measures the text many times over, so it works on the deferred value: typing goes
  // first, and this box may lag a moment behind.
  const whole = useDeferredValue(text)
  const shortened = shortenPost(whole, (part) => fitsPlatform(part, platform, countX))
  // A text that fits comes back from shortenPost unchanged, so equality means that there is
  // nothing to show.
  if (shortened === whole) return null
  const say = onAccept ? texts.offered : texts.sent
  return (
    <div className="grid grid-cols-1 justify-items-start gap-1 text-small">
      <p>{say(platformName(platform), captionLimit(getPlatformRules(platform), true))}</p>
      <p
        translate="no"
        lang={langOf(shortened)}
        className="border-s-2 ps-3 wrap-anywhere whitespace-pre-line"
      >
        {shortened}
      </p>
      {onAccept && (
        <Button variant="ghost" size="sm" onClick={() => onAccept(shortened)}>
          {texts.accept}
        </Button>
      )}
    </div>
  )
}
