/*
 * Lists recorded errors and lets staff mark one as resolved. The entries come from the parent in
 * the order it gives, and whether a row shows the button or the word 'Çözüldü' depends on the
 * entry alone.
 */
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { EmptyNote } from '#core/ui/status/EmptyNote.tsx'
import { resolveErrorMutation } from '#staff/queries.ts'
import type { ErrorLogEntry } from './error-log.ts'

export function ErrorList({ entries }: { entries: ErrorLogEntry[] }) {
  // One change serves the whole list, so while a request is pending all the buttons are disabled.
  // It must stand above the early return, because hooks have to run on each render.
  const resolve = useChange(resolveErrorMutation(), { title: 'Hata kapatılamadı' })
  if (entries.length === 0) return <EmptyNote>Kayıt yok.</EmptyNote>

  // An empty context gets no line of its own. The count tells how often the same fault came, so a
  // repeated error is one row.
  return (
    <ul className="staff-list">
      {entries.map(({ id, message, context, platform, count, release, lastSeen, resolved }) => (
        <li key={id} className="flex items-center gap-3">
          <div className="min-w-0 flex-1">
            <p className="font-semibold">{message}</p>
            {context && <p className="text-smallest text-soft">{context}</p>}
            <p className="text-smallest text-soft">
              {platform} · {count} kez · {release} · {lastSeen}
            </p>
          </div>
          {resolved ? (
            <p className="shrink-0 text-soft">Çözüldü</p>
          ) : (
            <Button variant="outline" size="sm" disabled={resolve.isPending} onClick={() => resolve.send(id)}>
              Çözüldü
            </Button>
          )}
        </li>
      ))}
    </ul>
  )
}
