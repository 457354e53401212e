/*
 * Shows the logo of a channel's platform and names it for screen readers. Any platform other than
 * Instagram gets the Facebook logo and name.
 */
import { FacebookLogo, InstagramLogo } from '#platforms/logos/MainLogos.tsx'
import { type InboxChannel, platformOf } from './inbox.ts'

export function InboxChannelLogo({ channel }: { channel: InboxChannel }) {
  const isInstagram = platformOf(channel) === 'instagram'
  const Logo = isInstagram ? InstagramLogo : FacebookLogo
  return (
    <>
      <Logo className="size-4.5 shrink-0" />
      <span className="sr-only">{isInstagram ? 'Instagram' : 'Facebook'}</span>
    </>
  )
}
