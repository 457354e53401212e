/*
 * Turns the offered platforms into the entries of `ChannelList`, each with its state and what a
 * press on it does. The choice itself lives with the caller: it comes in as `value` and
 * `facebook`, and a press goes back out through `onChange` or Facebook's own `onToggle`.
 */
import { ChannelList } from '#connections/picker/ChannelList.tsx'
import type { PlatformStatuses } from '#connections/platform-statuses.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { MediaKind, PlatformId } from '#core/config/platforms.ts'
import { useTexts } from '#locale/use-locale.ts'
import { platformName } from '#platforms/names.ts'
import { ComposerChannelLogo } from './ComposerChannelLogo.tsx'
import { offeredChannels } from './selection.ts'

const NONE_CONNECTED = defineTexts({
  tr: 'Yayınlamak için bir hesap bağla. Taslak olarak kaydedebilirsin.',
  en: 'Connect an account to publish. You can still save a draft.',
})

interface ChannelPickerProps {
  /** In the order in which they were chosen. */
  value: readonly PlatformId[]
  /**
   * Gets the whole new list, not just the platform that was pressed.
   */
  onChange: (platforms: PlatformId[]) => void
  connected: readonly PlatformId[]
  /** They can still be chosen: the draft waits while the account is connected again. */
  expired: readonly PlatformId[]
  mediaKind: MediaKind
  /** The draft keeps it apart from the others. */
  facebook: { selected: boolean; onToggle: () => void }
  /**
   * A platform whose status here is "gizli" is not offered, even if it is connected.
   */
  adminStatuses?: Partial<PlatformStatuses>
  onConnect?: (platform: PlatformId) => void
}

export function ChannelPicker(props: ChannelPickerProps) {
  const { value, onChange, connected, expired, mediaKind, facebook, adminStatuses, onConnect } = props
  const noneConnected = useTexts(NONE_CONNECTED)

  const offered = offeredChannels({ mediaKind, connected, statuses: adminStatuses })
  // An expired account is linked but not connected, so it stays enabled and keeps its tick. One
  // that is not linked is disabled and shows no tick, even if `value` still names it.
  const channels = offered.map((id) => {
    const isLinked = connected.includes(id)
    const isExpired = expired.includes(id)
    const { selected, onToggle } = id === 'facebook' ? facebook : choiceOf(id)
    return {
      id,
      label: platformName(id),
      connected: isLinked && !isExpired,
      expired: isExpired,
      selected: isLinked && selected,
      disabled: !isLinked,
      onToggle,
    }
  })

  function choiceOf(id: PlatformId) {
    const selected = value.includes(id)
    return {
      selected,
      // A new choice goes to the end, which keeps `value` in order of choosing: pressing X on
      // ['instagram'] gives ['instagram', 'x'], and pressing Instagram then gives ['x'].
      onToggle: () => onChange(selected ? value.filter((other) => other !== id) : [...value, id]),
    }
  }

  return (
    <div className="grid grid-cols-1 gap-2">
      <ChannelList channels={channels} Logo={ComposerChannelLogo} onConnect={onConnect} />
      {!offered.some((id) => connected.includes(id)) && <p className="text-small">{noneConnected}</p>}
    </div>
  )
}
