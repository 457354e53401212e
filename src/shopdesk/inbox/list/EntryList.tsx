/*
 * Draws one tab's entries as a list of rows under a heading with their count and a filter picker.
 * It does not filter: a new choice goes up through `onNarrow`, and the rows shown are the
 * `entries` handed in. A picked row likewise goes up through `onPick`, and comes back as
 * `openKey`.
 */
import { memo } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useRowKeys } from '#core/ui/form/row-keys.ts'
import { EmptyNote } from '#core/ui/status/EmptyNote.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { Entry, InboxFilter, InboxTab } from '#shopdesk/inbox/entries.ts'
import { EntryRow } from './EntryRow.tsx'
import { FilterPicker } from './FilterPicker.tsx'

const TEXTS = defineTexts({
  tr: {
    dm: 'Gelen Direkt Mesajlar',
    comments: 'Gelen Gönderi Yorumları',
    none: 'Bu filtreye uyan mesaj yok.',
  },
  en: { dm: 'Direct messages', comments: 'Post comments', none: 'Nothing matches this filter.' },
})

interface EntryListProps {
  tab: InboxTab
  filter: InboxFilter
  /**
   * Memoised by identity, like the two callbacks: a new array or function on each render would
   * draw every row again.
   */
  entries: Entry[]
  openKey: string | undefined
  onPick: (entry: Entry) => void
  onNarrow: (to: { filter: InboxFilter }) => void
}

/** It can have 500 rows, and is not drawn again for each letter of a reply. */
export const EntryList = memo(function EntryList(props: EntryListProps) {
  const { tab, filter, entries, openKey, onPick, onNarrow } = props
  const texts = useTexts(TEXTS)
  // Given the keys in the order in which the rows are drawn, since `tabIndexOf` is asked by row
  // index below.
  const keys = useRowKeys(
    entries.map(({ key }) => key),
    { chosen: openKey },
  )
  return (
    <div>
      <div className="flex flex-wrap items-center justify-between gap-x-3 gap-y-2 pb-2">
        <h2 className="text-smallest font-semibold text-soft">
          {texts[tab]} ({entries.length})
        </h2>
        <FilterPicker filter={filter} onPick={(value) => onNarrow({ filter: value })} />
      </div>
      {entries.length === 0 ? (
        <EmptyNote>{texts.none}</EmptyNote>
      ) : (
        <ul {...keys.list} className="inbox-list">
          {entries.map((entry, index) => (
            <EntryRow
              key={entry.key}
              {...{ entry, index, onPick }}
              tabIndex={keys.tabIndexOf(index)}
              isOpen={entry.key === openKey}
            />
          ))}
        </ul>
      )}
    </div>
  )
})
