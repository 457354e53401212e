/** The same fault, however often it came. */
export interface ErrorLogEntry {
  id: string
  message: string
  context: string
  /** Where it arose: `server`, or the kind of client. */
  platform: string
  count: number
  release: string
  lastSeen: string
  resolved: boolean
}

export interface ErrorLog {
  open: number
  rows: ErrorLogEntry[]
}
