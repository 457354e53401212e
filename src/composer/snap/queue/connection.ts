export interface ConnectionInfo {
  onLine: boolean
  saveData: boolean
  /** In Mbit/s; null where the browser does not say. */
  downlink: number | null
}

const WEAK_BELOW_MBITS = 0.5

/** Only some browsers offer it. */
export const networkInformation = () =>
  (navigator as { connection?: EventTarget & Partial<ConnectionInfo> }).connection

export function readConnectionInfo(): ConnectionInfo {
  const network = networkInformation()
  return {
    onLine: navigator.onLine,
    saveData: network?.saveData ?? false,
    downlink: network?.downlink ?? null,
  }
}

export function isWeakConnection({ onLine, saveData, downlink } = readConnectionInfo()): boolean {
  return !onLine || saveData || (downlink !== null && downlink > 0 && downlink < WEAK_BELOW_MBITS)
}
