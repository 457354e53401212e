/*
 * Offers the service's current site texts as an operation.
 */
import { open } from '#core/operations/guards.ts'
import { currentSiteTexts } from '#service/site-texts/site-texts.ts'

export const getSiteTexts = open().handler(() => currentSiteTexts())
