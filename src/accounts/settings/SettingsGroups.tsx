import { Link } from '@tanstack/react-router'
import { useAiVideoVisible } from '#composer/video/use-ai-video-visible.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { useRight } from '#core/session/use-right.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { finishProductTour } from '#locale/tour/tour-store.ts'
import { SETTINGS_POPUPS } from './popups.ts'
import { type PopupRow, shownGroups } from './rows.ts'
import { type SettingsPopupId, useSettings } from './settings-context.ts'
import { useLabel } from './use-label.ts'

const TeamSeats = lazyPart<object>(async () => (await import('#accounts/team/TeamSeats.tsx')).TeamSeats)

interface SettingsGroupsProps {
  search: string
  embedded?: boolean
  onNavigate?: () => void
}

export function SettingsGroups({ search, embedded, onNavigate }: SettingsGroupsProps) {
  const label = useLabel()
  const isOwners = useRight('manage') !== 'no'
  const offered: Partial<Record<SettingsPopupId, boolean>> = {
    aivideo: useAiVideoVisible(),
    merchant: useDesk() === 'tarvik',
    byok: isOwners,
  }
  const Heading = embedded ? 'h3' : 'h2'

  return shownGroups(search, offered).map(({ title, words, rows }) => (
    <section key={words}>
      {title && <Heading className="mb-1 text-name">{label(title)}</Heading>}
      <div className={title ? 'divide-y' : 'divide-y border-t'}>
        {rows.map((row) =>
          'popup' in row ? (
            <OpensPopup key={row.popup} {...row} />
          ) : (
            <SettingsRow
              key={`${row.to}#${row.hash}`}
              label={label(row.label)}
              link={
                <Link
                  to={row.to}
                  hash={row.hash}
                  preload="intent"
                  activeOptions={{ includeHash: true }}
                  data-shortcut={row.to}
                  onClick={onNavigate}
                />
              }
            />
          ),
        )}
      </div>
    </section>
  ))
}

function OpensPopup({ popup, label: ownLabel }: PopupRow) {
  const label = useLabel()
  const { openPopup } = useSettings()

  function open() {
    if (popup === 'tour') finishProductTour()
    openPopup?.(popup)
  }

  return (
    <SettingsRow
      label={label(ownLabel ?? SETTINGS_POPUPS[popup].title)}
      value={popup === 'team' ? <TeamSeats /> : undefined}
      onClick={open}
    />
  )
}
