import { ADMIN_CONSOLE_ORIGIN } from './hosts.ts'
import { isRecord } from './is-record.ts'
import { isShopPage } from './shop-page.ts'

export const SUPPORT_CONFIG_PATH = '/api/support/config'
export const SUPPORT_WIDGET_PATH = '/support/widget.js'
export const SUPPORT_CONFIG_URL = ADMIN_CONSOLE_ORIGIN + SUPPORT_CONFIG_PATH
export const SUPPORT_WIDGET_URL = ADMIN_CONSOLE_ORIGIN + SUPPORT_WIDGET_PATH

/** The widget draws itself inside this element, raised by the length in this property. */
export const SUPPORT_HOST_ID = 'dovrel-support-host'
export const SUPPORT_LIFT_PROPERTY = '--dovrel-lift'

/** Not on the staff's paths, nor on the builder's. On a shop's page an order would come to us. */
export function supportWidgetAllowedOnPath(path: string): boolean {
  return !isShopPage(path) && !/^\/(__duda(\/|$)|yonetim([/_]|$))/i.test(path)
}

/** Whatever the staff site answers, no other address is ever loaded. */
export function allowedSupportWidgetUrl(answer: unknown): string | undefined {
  const support = isRecord(answer) ? answer.support : undefined
  if (!isRecord(support) || support.enabled !== true || typeof support.widgetUrl !== 'string')
    return undefined
  return support.widgetUrl.trim() === SUPPORT_WIDGET_URL ? SUPPORT_WIDGET_URL : undefined
}
