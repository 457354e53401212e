import { openExternalLink } from '#core/browser/native-bridge.ts'
import { HOSTS, isFamilyHost } from '#core/config/hosts.ts'
import { leavePage } from '#core/errors/not-loaded.ts'
import { saveAndTell } from '#media/save/save-file.ts'

export { tellWhereFilesArrive } from '#media/save/save-file.ts'

/** The phone's browser has a session of its own, if any: pages of the family stay in the app, and "back" returns. */
const isOwnPage = ({ protocol, hostname }: HTMLAnchorElement) =>
  protocol.startsWith('http') && isFamilyHost(hostname) && hostname !== HOSTS.sandbox

export function followInApp(link: HTMLAnchorElement): void {
  if (link.hasAttribute('download')) void saveAndTell(link.href, link.download)
  else if (isOwnPage(link)) void leavePage(() => location.assign(link.href))
  else openExternalLink(link.href)
}
