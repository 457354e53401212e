import { currentUrl } from '#core/browser/current-request.ts'
import { type Desk, deskForHost } from '#core/config/desk.ts'

/** The site by its host alone: `?desk=` does not count here. */
export function getDeskFromHost(): Desk {
  return deskForHost(new URL(currentUrl()).host)
}
