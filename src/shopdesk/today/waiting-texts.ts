import { defineTexts } from '#core/config/locale.ts'

/** Both boards speak of the posts that wait for approval in the same words. */
export const WAITING_TEXTS = defineTexts({
  tr: {
    heading: 'Onayını bekleyenler',
    forOwner: 'İşletme sahibinin onayını bekleyenler',
    for: (day: string) => `${day} için`,
    noDate: 'Tarih seçilmedi',
    untitled: 'Gönderi',
  },
  en: {
    heading: 'Awaiting your approval',
    forOwner: 'Awaiting the owner’s approval',
    for: (day) => `For ${day}`,
    noDate: 'No date chosen',
    untitled: 'Post',
  },
})
