/*
 * Opens the landing of each site twice, once with consent denied and once undecided, and notes the
 * layout shift. The difference between a site's two rows is the banner's share.
 */
import { AD_BOOT_SCRIPT } from '#ads/ad-boot.ts'
import { WEB_VITALS_LOADER_SCRIPT } from '#analytics/web-vitals-loader.ts'
import {
  CONSENT_BOOT_SCRIPT,
  CONSENT_DEFAULT_SCRIPT,
  TAG_MANAGER_LOADER_SCRIPT,
} from '#consent/consent-boot.ts'
import { layoutShift } from '../../tests/kit/measuring.ts'
import { loaded, newVisitor, open, PHONE } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'
import { gzipKb } from '../build/budgets.ts'

/**
 * Joined and compressed as one text, so what the scripts have in common is not paid for five
 * times. The size does not depend on site or consent and is the same in each row.
 */
const HEAD_SCRIPTS = [
  CONSENT_DEFAULT_SCRIPT,
  CONSENT_BOOT_SCRIPT,
  TAG_MANAGER_LOADER_SCRIPT,
  WEB_VITALS_LOADER_SCRIPT,
  AD_BOOT_SCRIPT,
]

/** What the cookie banner costs the two landings: the head's scripts, and the layout shift with and without it. */
export const measure: Measure = async ({ app, browser }) => {
  const rows = []
  for (const site of ['pelora', 'tarvik'] as const) {
    for (const consent of ['denied', 'undecided'] as const) {
      const page = await newVisitor(browser, app, { site, consent, viewport: PHONE })
      await open(page, '/')
      await loaded(page)
      rows.push({
        site,
        banner: consent === 'undecided' ? 'shown' : 'hidden',
        'layout shift': Number((await layoutShift(page)).toFixed(4)),
        'head scripts KB': gzipKb(HEAD_SCRIPTS.join('')),
      })
      await page.context().close()
    }
  }
  return rows
}
