/*
 * Shows its children in one paragraph of the `empty` class.
 */
import type { ReactNode } from 'react'

export function EmptyNote({ children }: { children: ReactNode }) {
  return <p className="empty">{children}</p>
}
