import { deviceStorage } from '#core/browser/storage.ts'

const ANNOUNCEMENT_DISMISSED_KEY = 'pelora.announcement.closed'
const KEPT_TEXTS = 30

/** Remembered by their texts, so that an announcement shows again once it is reworded. */
export function readDismissed(): string[] {
  const stored = deviceStorage.readJson(ANNOUNCEMENT_DISMISSED_KEY)
  // Anything but a list is one text, stored as it stood.
  const texts: unknown[] = Array.isArray(stored) ? stored : [deviceStorage.read(ANNOUNCEMENT_DISMISSED_KEY)]
  return texts
    .filter((text) => typeof text === 'string')
    .map((text) => text.trim())
    .slice(-KEPT_TEXTS)
}

/** Answers what is remembered from now on, also where it cannot be stored. */
export function storeDismissed(texts: string[]): string[] {
  const kept = texts.slice(-KEPT_TEXTS)
  deviceStorage.write(ANNOUNCEMENT_DISMISSED_KEY, JSON.stringify(kept))
  return kept
}
