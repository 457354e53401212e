/*
 * Shows the notification outbox as a table in the staff console and lets a failed notification be
 * sent again. The rows come from outboxQuery, and a press in a row hands its id to resendMutation,
 * whose answer decides between a success and an error toast. Cells shared with the publish queue
 * come from QueueTable.
 */
import { useQuery } from '@tanstack/react-query'
import type { NotificationOutboxRow } from '#connections/notify/outbox-row.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { formatDateTime } from '#locale/dates.ts'
import { ConsoleSection } from '#staff/ConsoleSection.tsx'
import { outboxQuery, resendMutation } from '#staff/queries.ts'
import { ChannelCell, QueueTable, RetryCell, StatusCell } from './QueueTable.tsx'

/**
 * The headings stand in the order of the cells built below; a column added here needs its cell in
 * each row.
 */
const COLUMNS = ['Tür', 'Kanal', 'Durum', 'Dedupe Key', 'Gönderim Zamanı', 'Hata', 'İşlem']

export function NotificationOutboxPanel() {
  const outbox = useQuery(outboxQuery())
  // There is one isPending for the whole panel, so while one notification is being resent the
  // buttons of all failed rows are disabled.
  const { send, isPending } = useChange(resendMutation(), {
    fallback: 'İşlem başarısız.',
    // An answer without ok also arrives here, and is told as a notification that was not found.
    onDone: ({ ok }) =>
      ok ? toast.success('Bildirim tekrar sıraya alındı.') : toast.error('Bildirim bulunamadı.'),
  })

  return (
    <ConsoleSection
      title="Bildirim Giden Kutusu (Outbox)"
      description="Yalnızca gerçek persisted olaylardan üretilmiş bildirimler. Kaynak satırı olmayan bildirim üretilmez."
    >
      <Loaded query={outbox} failed="Bildirimler yüklenemedi.">
        {(rows) => (
          <QueueTable label="Bildirim kutusu" columns={COLUMNS} empty="Giden kutusunda bildirim bulunamadı.">
            {rows.map((row) => (
              <tr key={row.id}>
                <th scope="row">{row.type}</th>
                <ChannelCell channel={row.channel} />
                <StatusCell status={row.status} />
                <td className="staff-code staff-key" title={row.dedupeKey}>
                  {row.dedupeKey}
                </td>
                <td className={row.status === 'failed' ? 'staff-table-only' : undefined}>
                  <SendingTime {...row} />
                </td>
                <td className="staff-reason">
                  {row.lastError ? (
                    <p data-failed>
                      <span className="staff-block-only">Hata: </span>
                      {row.lastError}
                    </p>
                  ) : (
                    '—'
                  )}
                </td>
                <RetryCell status={row.status} disabled={isPending} onClick={() => send(row.id)}>
                  Yeniden Gönder
                </RetryCell>
              </tr>
            ))}
          </QueueTable>
        )}
      </Loaded>
    </ConsoleSection>
  )
}

/**
 * The order of the checks matters: a failed row shows a dash even if it has a sentAt, and
 * notBefore appears only for a row that has neither failed nor been sent.
 */
function SendingTime({ status, sentAt, notBefore }: NotificationOutboxRow) {
  if (status === 'failed') return '—'
  if (!sentAt) return `Bekliyor (${formatDateTime(notBefore)})`
  return (
    <>
      <span className="staff-block-only">Gönderildi: </span>
      {formatDateTime(sentAt)}
    </>
  )
}
