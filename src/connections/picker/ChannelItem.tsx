import type { ComponentType, ReactNode } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { LogoProps } from '#platforms/logos/LogoFrame.tsx'

const TEXTS = defineTexts({
  tr: { notLinked: 'bağlı değil', connect: 'Bağla' },
  en: { notLinked: 'not connected', connect: 'Connect' },
})

export interface Channel {
  id: PlatformId
  label: string
  selected: boolean
  connected: boolean
  disabled?: boolean
  /** Its state in words, under the name. Without it, only a missing connection is told. */
  standing?: ReactNode
  onToggle: () => void
}

export interface ChannelOptions {
  /** Handed in, so that a screen with few channels does not carry all fifteen marks. */
  Logo: ComponentType<LogoProps & { id: PlatformId }>
  /** They are read out as checkboxes, and not as buttons that stay pressed. */
  checkboxes?: boolean
  onConnect?: (platform: PlatformId) => void
}

export function ChannelItem(props: Channel & ChannelOptions) {
  const { id, label, selected, connected, disabled, standing, onToggle, Logo, checkboxes, onConnect } = props
  const texts = useTexts(TEXTS)
  const suffix = connected ? '' : ` · ${texts.notLinked}`
  return (
    <li className="flex flex-col items-center">
      <button
        type="button"
        {...(checkboxes ? { role: 'checkbox', 'aria-checked': selected } : { 'aria-pressed': selected })}
        disabled={disabled}
        title={label + suffix}
        className="relative flex w-full flex-col items-center gap-1 rounded py-1 text-smallest enabled:hover:bg-hover disabled:text-soft aria-checked:font-bold aria-pressed:font-bold"
        onClick={onToggle}
      >
        <span className="ui-choice grid size-12 place-items-center">
          <Logo id={id} grayscale={!connected} className="size-8" />
        </span>
        <span>
          {label}
          {!standing && <span className="sr-only">{suffix}</span>}
        </span>{' '}
        {standing}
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
