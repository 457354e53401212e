/*
 * Draws the settings rows in their groups, narrowed by the search text and by what this person is
 * offered. `shownGroups` decides which rows remain; a row then either opens a popup through the
 * settings context or is a link to another page. The same list serves the settings page and the
 * account drawer, which differ in heading level and in whether somebody wants to know that a link
 * was followed.
 */
import { Link } from '@tanstack/react-router'
import { useAiVideoVisible } from '#composer/video/use-ai-video-visible.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { useRight } from '#core/session/use-right.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { finishProductTour } from '#locale/tour/tour-store.ts'
import { useTexts } from '#locale/use-locale.ts'
import { SETTINGS_POPUPS } from './popups.ts'
import { type PopupRow, shownGroups } from './rows.ts'
import { type SettingsPopupId, useSettings } from './settings-context.ts'
import { useLabel } from './use-label.ts'

/**
 * Shown as the value of the team row, and fetched by a dynamic import.
 */
const TeamSeats = lazyPart<object>(async () => (await import('#accounts/team/TeamSeats.tsx')).TeamSeats)

const NOTHING_FOUND = defineTexts({ tr: 'Sonuç yok', en: 'No results' })

interface SettingsGroupsProps {
  search: string
  /** Whether something else on the page has been found. */
  foundMore: boolean
  /**
   * Puts the headings one level lower, for a place that has a title of its own above them.
   */
  embedded?: boolean
  /**
   * Called for the rows that are links. A row that opens a popup does not call it, since the
   * person stays where they are.
   */
  onNavigate?: () => void
}

export function SettingsGroups({ search, foundMore, embedded, onNavigate }: SettingsGroupsProps) {
  const label = useLabel()
  // A verdict that is not a clear 'no' counts as the owner's here, so the row is not held back
  // while the right is undecided.
  const isOwners = useRight('manage') !== 'no'
  // Only popups that depend on the person or the desk are named here. The hooks inside the object
  // run on every render in the same order, so none of them may be put behind a condition.
  const offered: Partial<Record<SettingsPopupId, boolean>> = {
    aivideo: useAiVideoVisible(),
    merchant: useDesk() === 'tarvik',
    byok: isOwners,
  }
  const Heading = embedded ? 'h3' : 'h2'
  const nothingFound = useTexts(NOTHING_FOUND)
  // The search gets its labels by the same rule as the rows below: a popup row uses its own label,
  // or else the popup's title, and a link row has its own. If the two rules drifted apart, a
  // search could miss a name that is on screen.
  const groups = shownGroups(search, offered, (row) =>
    label('popup' in row ? (row.label ?? SETTINGS_POPUPS[row.popup].title) : row.label),
  )
  // The message has to wait for both: a search for signing out may leave no group here and still
  // find a button further down the page.
  if (groups.length === 0 && !foundMore)
    return (
      <p role="status" className="text-soft">
        {nothingFound}
      </p>
    )

  // `words` is the key because a group may have no title. Such a group gets a line on top instead
  // of the heading.
  return groups.map(({ title, words, rows }) => (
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

  // Opening the tour's popup by its row also finishes the product tour, before the popup is shown.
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
