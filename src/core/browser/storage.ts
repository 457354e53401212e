/** Browser storage that never throws. Blocked, full or absent (on the server), it reads as empty. */
function guarded(name: 'localStorage' | 'sessionStorage') {
  function attempt<T>(action: (storage: Storage) => T, otherwise: T): T {
    try {
      // Even reaching the property throws where storage is blocked.
      return action(window[name])
    } catch {
      return otherwise
    }
  }

  return {
    read: (key: string): string | null => attempt((storage) => storage.getItem(key), null),
    /** Whatever was stored, of any shape; null when it is missing or no JSON. */
    readJson: (key: string): unknown =>
      attempt((storage) => JSON.parse(storage.getItem(key) ?? 'null'), null),
    /** False when the value could not be kept. */
    write: (key: string, value: string): boolean =>
      attempt((storage) => {
        storage.setItem(key, value)
        return true
      }, false),
    remove: (key: string): void => attempt((storage) => storage.removeItem(key), undefined),
    clear: (): void => attempt((storage) => storage.clear(), undefined),
    entries: (): [key: string, value: string][] => attempt((storage) => Object.entries(storage), []),
  }
}

export const deviceStorage = guarded('localStorage')
export const tabStorage = guarded('sessionStorage')
