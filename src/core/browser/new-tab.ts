import { tabStorage } from './storage.ts'

// Every page imports this as it starts, and nothing that runs before it.

const TAB_KEY = 'pelora-tab'

/** In a new tab, and in one that is back after the phone has ended the whole browser. */
export const wasTabStorageEmpty = tabStorage.read(TAB_KEY) === null
tabStorage.write(TAB_KEY, '1')
