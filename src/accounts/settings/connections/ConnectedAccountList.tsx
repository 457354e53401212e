/*
 * Lists the accounts connected in the product together with those connected in Sonvel. Two queries
 * run side by side and `mergeConnectedAccounts` turns their answers into one list of rows, so one
 * source can be shown while the other is loading or has failed. Connections without `oauth` are
 * kept apart as old notes. The owner also gets the links for connecting more.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { adsConnectionsQuery } from '#accounts/settings/queries.ts'
import { connectionsQuery } from '#connections/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { ADS_CONNECT_PAGE, mergeConnectedAccounts } from './connected-accounts.ts'
import { CONNECT_IN_ADS, ConnectedAccountRow } from './ConnectedAccountRow.tsx'

const TEXTS = defineTexts({
  tr: {
    loading: 'Yükleniyor…',
    none: 'Bağlı hesap yok.',
    notLoaded: 'Bağlı hesaplar yüklenemedi.',
    adsUnavailable: 'Sonvel bağlantı bilgisi şu an alınamıyor.',
    notes: 'Eski profil notları. Bağlı sayılmaz.',
    page: 'Facebook Sayfası',
    connect: 'Hesap bağla',
  },
  en: {
    loading: 'Loading…',
    none: 'No connected accounts.',
    notLoaded: 'Your connected accounts could not be loaded.',
    adsUnavailable: "Sonvel connection details can't be loaded right now.",
    notes: "Old profile notes. They don't count as connected.",
    page: 'Facebook Page',
    connect: 'Connect an account',
  },
})

/**
 * The empty text waits for both queries: while either is pending it says that it is loading, and
 * just afterwards that there is nothing. If the own query fails, that text stays away and `Loaded`
 * gets the failure text instead.
 */
export function ConnectedAccountList({ isOwner }: { isOwner: boolean }) {
  const texts = useTexts(TEXTS)
  const connectInAds = useTexts(CONNECT_IN_ADS)
  const own = useQuery(connectionsQuery())
  // Sonvel's trouble can arrive in two ways, as a failed query or as an answer with the state
  // `unavailable`. Both lead to the same line of text, and the own accounts stay visible.
  const ads = useQuery(adsConnectionsQuery())
  // `dataUpdatedAt` serves as the present time, so expiry is judged as of the moment the
  // connections were fetched and a mere new render can't change a status. It is 0 before the first
  // answer, when there are no own connections to judge.
  const entries = mergeConnectedAccounts(own.data ?? [], ads.data?.items ?? [], own.dataUpdatedAt)
  // The counterpart of the filter in `mergeConnectedAccounts`, so a connection shows up either as
  // a row or as a note, not as both.
  const notes = own.data?.filter(({ oauth }) => !oauth) ?? []

  return (
    <div className="grid grid-cols-1 gap-3">
      <p lang="tr" className="text-small text-soft">
        Bağlantın güvenle saklanır. Bağlantıyı kesince silinir.
      </p>
      <Loaded query={own} failed={texts.notLoaded} />
      <ul className="divide-y empty:hidden">
        {entries.map((entry) => (
          <ConnectedAccountRow key={entry.key} entry={entry} isOwner={isOwner} />
        ))}
      </ul>
      {entries.length === 0 && !own.isError && (
        <p>{own.isPending || ads.isPending ? texts.loading : texts.none}</p>
      )}
      {(ads.isError || ads.data?.state === 'unavailable') && (
        <p className="text-small text-soft">{texts.adsUnavailable}</p>
      )}
      {notes.length > 0 && (
        <div className="text-small">
          <p className="text-soft">{texts.notes}</p>
          {notes.map(({ platform, handle }) => (
            <p key={platform}>
              {platform === 'facebook' ? texts.page : platformDisplayName(platform)} · @{handle}
            </p>
          ))}
        </div>
      )}
      {isOwner && (
        <div className="flex flex-wrap gap-2">
          <Button asChild variant="outline">
            <Link to="/connect">{texts.connect}</Link>
          </Button>
          <Button asChild variant="ghost">
            <a href={ADS_CONNECT_PAGE}>{connectInAds}</a>
          </Button>
        </div>
      )}
    </div>
  )
}
