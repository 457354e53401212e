/*
 * Holds the bilingual sentence for data that did not load.
 */
import { defineTexts } from '#core/config/locale.ts'

export const LOAD_FAILED = defineTexts({ tr: 'Veriler yüklenemedi.', en: 'The data could not be loaded.' })
