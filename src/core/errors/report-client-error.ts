/*
 * Turns an error into a bounded report without e-mail addresses and posts it to the API. Platform
 * and release come from the browser, and the context from the path and either the given action or
 * the last click.
 */
import { isInAppView } from '#core/browser/native-bridge.ts'
import { apiUrl } from '#core/config/build-env.ts'
import { isIgnorableError } from './error-kinds.ts'
import {
  type ClientErrorReport,
  ERROR_REPORT_PATH,
  errorContext,
  maskEmailAddresses,
  MAX_ERROR_LENGTH,
  MAX_STACK_LENGTH,
} from './error-report.ts'
import { lastClick } from './last-click.ts'

function clientPlatform(): ClientErrorReport['platform'] {
  if (isInAppView()) return 'apk'
  const agent = navigator.userAgent
  // Other browsers on an iPhone also carry "Safari" in their agent, so their own marks rule them
  // out.
  const isSafari = agent.includes('Safari') && !/CriOS|FxiOS|EdgiOS/.test(agent)
  return isSafari && /iPhone|iPad|iPod/.test(agent) ? 'ios-safari' : 'web'
}

export function stackOf(error: unknown): string {
  return (error instanceof Error && error.stack) || ''
}

/** Never throws and shows nothing: a report that cannot be sent is lost. */
export function reportClientError(error: { message: string; stack?: string; action?: string }): void {
  if (typeof window === 'undefined' || isIgnorableError(error.message)) return
  // Masking comes before cutting, or an address split at the limit would slip past the pattern.
  const report: ClientErrorReport = {
    message: maskEmailAddresses(error.message).slice(0, MAX_ERROR_LENGTH),
    stack: maskEmailAddresses(error.stack ?? '').slice(0, MAX_STACK_LENGTH),
    platform: clientPlatform(),
    release: /PeloraAndroid\/([\d.]+)/.exec(navigator.userAgent)?.[1] ?? 'web',
    context: errorContext(location.pathname, error.action || lastClick()),
  }
  // `keepalive` lets the request outlive the page. Without the `catch`, a failed send would itself
  // become an unhandled rejection.
  fetch(apiUrl(ERROR_REPORT_PATH), {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(report),
    keepalive: true,
  }).catch(() => {})
}
