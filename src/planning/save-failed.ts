/*
 * Holds the message for a failed save, in Turkish and English.
 */
import { defineTexts } from '#core/config/locale.ts'

export const NOT_SAVED = defineTexts({ tr: 'Kaydedilemedi. Yeniden dene.', en: "Couldn't save. Try again." })
