/*
 * Answers the two support addresses on the admin host: a configuration that says whether the
 * widget is on and where its script lies, and the script itself. The script is one fixed text for
 * everybody, and it picks its language from the page it runs in.
 */
import {
  SUPPORT_CONFIG_PATH,
  SUPPORT_HOST_ID,
  SUPPORT_LIFT_PROPERTY,
  SUPPORT_WIDGET_PATH,
  SUPPORT_WIDGET_URL,
} from '#core/config/support-widget.ts'
import type { Handlers } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { json, script } from '#service/http/answers.ts'
import { readSettingsFile } from '#service/settings-file.ts'

/** There is no chat here: the launcher leads to the contact page. */
const WIDGET = `(() => {
  const isEnglish = document.documentElement.lang === 'en'
  const host = Object.assign(document.createElement('aside'), { id: '${SUPPORT_HOST_ID}' })
  host.ariaLabel = isEnglish ? 'Support' : 'Destek'
  host.style.cssText = 'position:fixed;z-index:9;right:12px;bottom:var(${SUPPORT_LIFT_PROPERTY},12px)'
  const launcher = Object.assign(document.createElement('a'), { href: isEnglish ? '/contact' : '/iletisim' })
  launcher.textContent = host.ariaLabel
  launcher.style.cssText =
    'display:block;padding:10px 16px;border-radius:22px;font-weight:650;background:var(--color-ink);color:var(--color-floor)'
  host.append(launcher)
  document.body.append(host)
})()`

/**
 * Only a literal `true` in the settings file turns the widget on; a missing value or the text
 * "true" leaves it off. The file is consulted on each request for the configuration.
 */
function supportConfig(): Response {
  return json({
    support: { enabled: readSettingsFile().supportWidget === true, widgetUrl: SUPPORT_WIDGET_URL },
  })
}

export const handlers: Handlers = {
  addresses: [
    openAddress('GET', SUPPORT_CONFIG_PATH, supportConfig, { host: 'admin' }),
    openAddress('GET', SUPPORT_WIDGET_PATH, () => script(WIDGET), { host: 'admin' }),
  ],
}
