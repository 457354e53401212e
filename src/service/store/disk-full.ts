/** SQLite's words for it. The second comes when the index beside a database cannot grow. */
const SQLITE_CODES = [13, 4874]
const FILE_CODES = ['ENOSPC', 'EDQUOT']

/** Whether something could not be written because the disk has no room, or the service none of it. */
export function isDiskFull(error: unknown): boolean {
  const { code, errcode } = Object(error) as { code?: string; errcode?: number }
  return FILE_CODES.includes(code ?? '') || SQLITE_CODES.includes(errcode ?? 0)
}
