import { formatDayTime, readTime } from '#locale/dates.ts'

export interface AdminKpis {
  users: number
  /** Of the last seven days. */
  openErrors: number
  /** Of the last 30 days; null while nothing was measured. */
  uptimePct: number | null
}

export interface HealthReport {
  id: string
  ranAt: string
  ok: boolean
  passed: number
  total: number
  lines: string[]
}

/** The latest run of the checks, and the reports of the last few. */
export interface HealthDesk {
  ranAt?: string
  lastSuccess?: string
  siteOk: boolean
  ok: boolean
  lines: string[]
  reports: HealthReport[]
}

export const WARNING_MARK = 'Dikkat:'

export const isWarning = (line: string) => line.startsWith(WARNING_MARK)

export function healthState({
  ranAt,
  siteOk,
}: Pick<HealthDesk, 'ranAt' | 'siteOk'>): 'empty' | 'up' | 'down' {
  if (!ranAt) return 'empty'
  return siteOk ? 'up' : 'down'
}

/** "5 Mart 14:07"; empty for what is no time. */
export function formatAdminTime(time: string | undefined): string {
  return readTime(time) ? formatDayTime(time, 'tr', 'long') : ''
}

export function healthWarnings(run?: Pick<HealthDesk, 'ok' | 'lines'>): string[] {
  return run && !run.ok ? run.lines.filter(isWarning) : []
}

/** Only the latest report says what is to be done. */
export function stripOlderWarnings(reports: HealthReport[]): HealthReport[] {
  return reports.map((report, place) =>
    place === 0 ? report : { ...report, lines: report.lines.filter((line) => !isWarning(line)) },
  )
}
