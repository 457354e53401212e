/*
 * Shows the posts that wait or have failed, and lets staff queue them again, one by one or all at
 * once. Both kinds of button go through the same requeueMutation: a row sends its postId, the
 * button in the header sends an empty object. The answer's counts then choose the toast.
 */
import { useQuery } from '@tanstack/react-query'
import { RefreshCw } from 'lucide-react'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { formatDateTime } from '#locale/dates.ts'
import { POST_CHANGED } from '#posts/post.ts'
import { ConsoleSection } from '#staff/ConsoleSection.tsx'
import { publishQueueQuery, requeueMutation } from '#staff/queries.ts'
import type { PublishQueueRow, Requeued } from './publish-queue-row.ts'
import { ChannelCell, QueueTable, RetryCell, StatusCell } from './QueueTable.tsx'

/**
 * Six headings for the six cells of a row, in the same order.
 */
const COLUMNS = ['Gönderi / Ürün', 'Kanal', 'Planlanan Zaman', 'Durum', 'Dönen Kod / API Cevabı', 'İşlem']

/**
 * With 3 requeued and 2 left, both sentences are joined by a space. A missing leftCount becomes 0,
 * its entry becomes false, and the filter drops it, so no stray "false" is shown.
 */
const toldOf = ({ requeuedCount, leftCount = 0 }: Requeued) =>
  [
    `${requeuedCount} gönderi tekrar kuyruğa alındı.`,
    leftCount > 0 && `${leftCount} eski gönderi sahibine bırakıldı.`,
  ]
    .filter(Boolean)
    .join(' ')

export function PublishQueuePanel() {
  const queue = useQuery(publishQueueQuery())
  // One pending state covers the header button and all rows, so a second retry cannot be pressed
  // while one is under way.
  const { send, isPending } = useChange(requeueMutation(), {
    fallback: 'İşlem başarısız.',
    // The variables of the press tell which button it was. If nothing was requeued, a single row
    // is told that its post has changed, while the button for all reports its count of 0, along
    // with any posts left to their owners.
    onDone(answer, { postId }) {
      if (answer.requeuedCount > 0) toast.success(toldOf(answer))
      else toast(postId ? POST_CHANGED.tr : toldOf(answer))
    },
  })

  return (
    <ConsoleSection
      title="Paylaşım Kuyruğu (Publish Queue)"
      description="Planlanan, onay bekleyen ve başarısız olmuş paylaşımlar. Toplu deneme son üç saatin planlarını alır; eskileri tek tek dene."
      action={
        <Button variant="outline" size="sm" disabled={isPending} onClick={() => send({})}>
          {isPending ? <Spinner /> : <RefreshCw />}
          Tüm Başarısızları Yeniden Sıraya Al
        </Button>
      }
    >
      <Loaded query={queue} failed="Paylaşım kuyruğu yüklenemedi.">
        {(rows) => (
          <QueueTable
            label="Paylaşım kuyruğu"
            columns={COLUMNS}
            empty="Kuyrukta bekleyen veya başarısız paylaşım yok."
          >
            {rows.map((row) => (
              <tr key={row.id}>
                <th scope="row">{row.productName || '—'}</th>
                <ChannelCell channel={row.channel} />
                <td className="whitespace-nowrap">{row.dueTime ? formatDateTime(row.dueTime) : 'Hemen'}</td>
                <StatusCell status={row.status} />
                <AnswerCell {...row} />
                <RetryCell status={row.status} disabled={isPending} onClick={() => send({ postId: row.id })}>
                  Tekrar Dene
                </RetryCell>
              </tr>
            ))}
          </QueueTable>
        )}
      </Loaded>
    </ConsoleSection>
  )
}

/** A table has room for one of the two; a block shows both, each with its name. */
function AnswerCell({ apiResponse, lastError }: PublishQueueRow) {
  // Where both texts exist, the error gets the class that keeps it to the block layout; alone, it
  // shows in either layout. Empty strings count as absent, and the dash appears when both are.
  return (
    <td className="staff-reason">
      {apiResponse && (
        <p>
          <span className="staff-block-only">API Cevabı: </span>
          {apiResponse}
        </p>
      )}
      {lastError && (
        <p data-failed className={apiResponse ? 'staff-block-only' : undefined}>
          <span className="staff-block-only">Dönen Hata: </span>
          {lastError}
        </p>
      )}
      {!apiResponse && !lastError && '—'}
    </td>
  )
}
