/*
 * Tells the shopkeeper how many accounts can be used for campaigns, and links to where they are
 * managed. ConnectedAccounts reads the connections and reduces them to one number; AccountCount
 * turns that number into wording and tone.
 */
import { useQuery } from '@tanstack/react-query'
import { ArrowRight } from 'lucide-react'
import { ConnectLink } from '#connections/ConnectLink.tsx'
import { isUsable } from '#connections/expiry.ts'
import { connectionsQuery } from '#connections/queries.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { State } from '#core/ui/status/State.tsx'

export function ConnectedAccounts() {
  // Usability is judged at the time the answer arrived, not at the time of drawing, so the same
  // data gives the same count on each render. With three connections of which one fails isUsable,
  // the count is 2.
  const connections = useQuery(connectionsQuery())
  return (
    <Loaded
      query={connections}
      failed="Bağlı hesaplar yüklenemedi."
      waiting={<Skeleton className="h-29 sm:h-20" />}
    >
      {(all) => <AccountCount count={all.filter((one) => isUsable(one, connections.dataUpdatedAt)).length} />}
    </Loaded>
  )
}

/**
 * Zero is a proper answer here, not a missing one: it changes the tone, both sentences and the
 * link's label, and adds the arrow.
 */
function AccountCount({ count }: { count: number }) {
  return (
    <div className="flex min-h-20 flex-wrap items-center justify-between gap-x-6">
      <div className="min-w-0">
        <State tone={count ? 'done' : 'due'} className="text-body">
          {count ? `${count} Sosyal Medya Hesabı Bağlı` : 'Henüz Bağlı Hesap Yok'}
        </State>
        <p className="mt-1 text-small text-soft">
          {count
            ? 'Kampanyalarınız bağlı kanallarda tek tıkla eşzamanlı yayınlanır.'
            : 'Kampanyalarınızı yayınlamak için önce platform hesaplarınızı bağlayın.'}
        </p>
      </div>
      <ConnectLink variant="ghost">
        {count ? 'Bağlantıları Yönet' : 'Hesapları Bağla'}
        {count === 0 && <ArrowRight />}
      </ConnectLink>
    </div>
  )
}
