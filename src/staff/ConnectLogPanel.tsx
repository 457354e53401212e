/*
 * Lists the technical log of account connections, one line with platform and detail for each
 * entry.
 */
import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { EmptyNote } from '#core/ui/status/EmptyNote.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { ConsoleSection } from './ConsoleSection.tsx'
import { adminDataQuery } from './queries.ts'

export function ConnectLogPanel() {
  // This is the query that AdminConsole keeps polling, so the list follows those refreshes without
  // a timer here.
  const admin = useQuery(adminDataQuery())
  // Entries carry no id, so their position is the key; that suffices because the lines hold no
  // state. A log that is missing is treated like an empty one and gives the note.
  return (
    <ConsoleSection
      title="Bağlantı günlüğü"
      description="Meta ve OAuth teknik ayrıntısı. Üye ekranına yazılmaz."
    >
      <Loaded query={admin} failed="Bağlantı günlüğü yüklenemedi." waiting={<Skeleton className="h-13" />}>
        {({ connectLog }) =>
          connectLog?.length ? (
            <ul className="staff-list">
              {connectLog.map(({ platform, detail }, place) => (
                <li key={place}>
                  {platform} · {detail}
                </li>
              ))}
            </ul>
          ) : (
            <EmptyNote>Kayıt yok.</EmptyNote>
          )
        }
      </Loaded>
    </ConsoleSection>
  )
}
