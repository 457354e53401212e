/*
 * Draws one platform as a toggle with its logo and name, and puts a connect button under it where
 * the account is missing. It holds no state: presses go to the caller's `onToggle` and
 * `onConnect`, and the new state comes back through the props.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { ChannelLogo } from './ChannelLogo.tsx'

const TEXTS = defineTexts({
  tr: { notLinked: 'bağlı değil', connect: 'Bağla' },
  en: { notLinked: 'not connected', connect: 'Connect' },
})

interface ChannelItemProps {
  id: PlatformId
  label: string
  /**
   * Drawn as pressed only together with `connected`, so a choice left over from a lost account
   * does not show.
   */
  selected: boolean
  connected: boolean
  onToggle: () => void
  /**
   * Without it there is no connect button, even for a platform that is not connected.
   */
  onConnect?: (platform: PlatformId) => void
}

export function ChannelItem({ id, label, selected, connected, onToggle, onConnect }: ChannelItemProps) {
  const texts = useTexts(TEXTS)
  // Goes into the tooltip and the text for screen readers; the eye gets the grey logo instead.
  const suffix = connected ? '' : ` · ${texts.notLinked}`
  return (
    <li className="flex flex-col items-center">
      <button
        type="button"
        aria-pressed={connected && selected}
        disabled={!connected}
        title={label + suffix}
        className="flex w-full flex-col items-center gap-1 rounded py-1 text-smallest enabled:hover:bg-hover disabled:text-soft aria-pressed:font-bold"
        onClick={onToggle}
      >
        <span className="ui-choice grid size-12 place-items-center">
          <ChannelLogo id={id} grayscale={!connected} className="size-8" />
        </span>
        <span>
          {label}
          <span className="sr-only">{suffix}</span>
        </span>
      </button>
      {!connected && onConnect && (
        <Button variant="ghost" size="sm" className="text-smallest" onClick={() => onConnect(id)}>
          <span className="sr-only">{label} · </span>
          {texts.connect}
        </Button>
      )}
    </li>
  )
}
