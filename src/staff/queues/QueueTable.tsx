import { RefreshCw } from 'lucide-react'
import type { ReactNode } from 'react'
import { Button, type ButtonProps } from '#core/ui/Button.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { EmptyNote } from '#core/ui/status/EmptyNote.tsx'

interface QueueTableProps {
  label: string
  columns: string[]
  /** Stands in the place of a table without rows. */
  empty: string
  children: ReactNode[]
}

/** Without room each row becomes a block. A table that is still too wide scrolls sideways, also by the keyboard. */
export function QueueTable({ label, columns, empty, children }: QueueTableProps) {
  if (children.length === 0) return <EmptyNote>{empty}</EmptyNote>
  return (
    // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex
    <div role="group" aria-label={label} tabIndex={0} className="relative overflow-x-auto">
      <table className="ui-table staff-queue">
        <thead>
          <tr>
            {columns.map((column) => (
              <th key={column} scope="col">
                {column}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>{children}</tbody>
      </table>
    </div>
  )
}

export function ChannelCell({ channel }: { channel: string }) {
  return <td className="staff-code">{channel.toUpperCase()}</td>
}

export function StatusCell({ status }: { status: string }) {
  return (
    <td>
      <Badge variant={status === 'failed' ? 'destructive' : 'secondary'}>{status}</Badge>
    </td>
  )
}

/** Only a row that failed can be tried again. */
export function RetryCell({ status, children, ...button }: { status: string } & ButtonProps) {
  return (
    <td className="staff-retry">
      {status === 'failed' && (
        <Button variant="outline" size="sm" {...button}>
          <RefreshCw />
          {children}
        </Button>
      )}
    </td>
  )
}
