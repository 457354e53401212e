/*
 * Holds the filters, their labels and the props that the chips and the sheet share.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { InboxFilter } from '#shopdesk/inbox/entries.ts'

export const FILTER_TEXTS = defineTexts({
  tr: { name: 'Mesaj filtresi', filter: 'Filtre', all: 'Tümü', unreplied: 'Yanıtsız', negative: 'Olumsuz' },
  en: { name: 'Message filter', filter: 'Filter', all: 'All', unreplied: 'Unreplied', negative: 'Negative' },
})

/**
 * Shown in this order; each value is also the key of its label in `FILTER_TEXTS`.
 */
export const FILTERS: InboxFilter[] = ['all', 'unreplied', 'negative']

export interface FilterChoice {
  filter: InboxFilter
  onPick: (filter: InboxFilter) => void
}
