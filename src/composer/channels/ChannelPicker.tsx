import { ChannelList } from '#connections/picker/ChannelList.tsx'
import type { PlatformStatuses } from '#connections/platform-statuses.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { MediaKind, PlatformId } from '#core/config/platforms.ts'
import { useTexts } from '#locale/use-locale.ts'
import { getPlatformSpec } from '#media/platform-specs.ts'
import { ComposerChannelLogo } from './ComposerChannelLogo.tsx'
import { offeredPlatforms } from './selection.ts'

const NONE_CONNECTED = defineTexts({
  tr: 'Yayınlamak için bir hesap bağla. Taslak olarak kaydedebilirsin.',
  en: 'Connect an account to publish. You can still save a draft.',
})

interface ChannelPickerProps {
  /** In the order in which they were chosen. */
  value: readonly PlatformId[]
  onChange: (platforms: PlatformId[]) => void
  connected: readonly PlatformId[]
  /** They can still be chosen: the draft waits while the account is connected again. */
  expired: readonly PlatformId[]
  mediaKind: MediaKind
  facebook?: { selected: boolean; onToggle: () => void; label: string }
  adminStatuses?: Partial<PlatformStatuses>
  onConnect?: (platform: PlatformId) => void
}

export function ChannelPicker(props: ChannelPickerProps) {
  const { value, onChange, connected, expired, mediaKind, facebook, adminStatuses, onConnect } = props
  const noneConnected = useTexts(NONE_CONNECTED)

  const items = offeredPlatforms(mediaKind, adminStatuses).map((id) => ({
    id,
    label: getPlatformSpec(id).label,
    selected: value.includes(id),
    onToggle: () => onChange(value.includes(id) ? value.filter((other) => other !== id) : [...value, id]),
  }))
  if (facebook && adminStatuses?.facebook !== 'gizli') items.push({ id: 'facebook', ...facebook })
  const channels = items.map((item) => {
    const isLinked = connected.includes(item.id)
    const isExpired = expired.includes(item.id)
    return {
      ...item,
      connected: isLinked && !isExpired,
      expired: isExpired,
      selected: isLinked && item.selected,
      disabled: !isLinked,
    }
  })

  return (
    <div className="grid grid-cols-1 gap-2">
      <ChannelList channels={channels} Logo={ComposerChannelLogo} onConnect={onConnect} />
      {!items.some(({ id }) => connected.includes(id)) && <p className="text-small">{noneConnected}</p>}
    </div>
  )
}
