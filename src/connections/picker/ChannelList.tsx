import { type Channel, ChannelItem, type ChannelOptions } from './ChannelItem.tsx'

/** The picker of networks, wherever a post is told where to go. */
export function ChannelList({ channels, ...options }: ChannelOptions & { channels: readonly Channel[] }) {
  return (
    <ul className="grid max-w-[440px] grid-cols-[repeat(auto-fit,minmax(4.5rem,1fr))] gap-y-2">
      {channels.map((channel) => (
        <ChannelItem key={channel.id} {...channel} {...options} />
      ))}
    </ul>
  )
}
