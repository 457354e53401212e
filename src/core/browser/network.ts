interface NetworkInformation extends EventTarget {
  saveData?: boolean
  /** In Mbit/s. */
  downlink?: number
}

const WEAK_BELOW_MBITS = 0.5

/** Only some browsers offer it. */
export const networkInformation = () => (navigator as { connection?: NetworkInformation }).connection

/** Whoever has the phone save data may still have a good line. */
export const savesData = () => networkInformation()?.saveData ?? false

export function isWeakConnection(): boolean {
  const downlink = networkInformation()?.downlink ?? 0
  return !navigator.onLine || (downlink > 0 && downlink < WEAK_BELOW_MBITS)
}
