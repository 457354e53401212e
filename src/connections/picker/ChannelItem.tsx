import type { ComponentType, ReactNode } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { LogoProps } from '#platforms/logos/LogoFrame.tsx'

const TEXTS = defineTexts({
  tr: { notLinked: 'bağlı değil', connect: 'Bağla', expired: 'Süresi doldu', renew: 'Yenile' },
  en: { notLinked: 'not connected', connect: 'Connect', expired: 'Expired', renew: 'Renew' },
})

export interface Channel {
  id: PlatformId
  label: string
  selected: boolean
  connected: boolean
  /** It is no longer connected only because its permission has run out. */
  expired?: boolean
  disabled?: boolean
  /** Its state in words, under the name. Without it, only a missing or expired connection is told. */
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
  const { id, label, selected, connected, expired, disabled, onToggle, Logo, checkboxes, onConnect } = props
  const texts = useTexts(TEXTS)
  const suffix = connected ? '' : ` · ${expired ? texts.expired : texts.notLinked}`
  const standing =
    props.standing ?? (expired && <span className="font-normal text-soft">{texts.expired}</span>)
  return (
    <li className="flex flex-col items-center">
      <button
        type="button"
        {...(checkboxes ? { role: 'checkbox', 'aria-checked': selected } : { 'aria-pressed': selected })}
        disabled={disabled}
        className="relative flex w-full flex-col items-center gap-1 rounded py-1 text-smallest enabled:hover:bg-hover disabled:text-soft aria-checked:font-bold aria-pressed:font-bold"
        onClick={onToggle}
      >
        {/* The button's name says the same as the tooltip. */}
        <span aria-hidden title={label + suffix} className="ui-choice grid size-12 place-items-center">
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
          {expired ? texts.renew : texts.connect}
        </Button>
      )}
    </li>
  )
}
