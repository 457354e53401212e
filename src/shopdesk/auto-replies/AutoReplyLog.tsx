/*
 * Lists the automatic replies it is given, with their source and time, or a note when there are
 * none. It neither sorts nor cuts the list: the 20 in its heading has to agree with what the
 * caller passes.
 */
import { EmptyNote } from '#core/ui/status/EmptyNote.tsx'
import { formatWhen } from '#locale/dates.ts'
import type { AutoReplyLogEntry } from './keyword-rule.ts'

/**
 * Times are worded relative to now, which comes from outside so that they match the moment the log
 * was loaded. Any kind other than 'keyword' is labelled as AI.
 */
export function AutoReplyLog({ log, now }: { log: AutoReplyLogEntry[]; now: number }) {
  return (
    <section>
      <div className="flex flex-wrap items-baseline justify-between gap-x-4 border-b-2 border-ink pb-2">
        <h2 className="text-section">Gönderim kaydı</h2>
        <p className="text-smallest text-soft">Son 20 otomatik yanıt</p>
      </div>
      {log.length === 0 && <EmptyNote>Henüz otomatik gönderilen yanıt yok.</EmptyNote>}
      <ul>
        {log.map(({ id, text, kind, at }) => (
          <li key={id} className="border-b py-2">
            <p translate="no" className="line-clamp-2 text-small font-semibold wrap-anywhere">
              {text}
            </p>
            <p className="text-smallest text-soft">
              {kind === 'keyword' ? 'Kural' : 'Yapay zekâ'} · {formatWhen(at, 'tr', now)}
            </p>
          </li>
        ))}
      </ul>
    </section>
  )
}
