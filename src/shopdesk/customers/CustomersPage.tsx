/*
 * Lists the people who wrote to the shop, with a search by name. The server does the searching,
 * and the page draws the answer in pieces so that a long list stays quick. An empty answer has two
 * meanings, which NoCustomers keeps apart.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { Users } from 'lucide-react'
import { useLeftState } from '#core/browser/use-left-state.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { Button } from '#core/ui/Button.tsx'
import { SearchField } from '#core/ui/form/SearchField.tsx'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { EmptyNote } from '#core/ui/status/EmptyNote.tsx'
import { EmptyState } from '#core/ui/status/EmptyState.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { CustomerRow } from './CustomerRow.tsx'
import { customersQuery } from './queries.ts'

/** A shop has years of customers, and drawing them all would take a cheap phone seconds. */
const PIECE = 100

export function CustomersPage() {
  const [search, setSearch] = useLeftState('search', '')
  // A limit on the rows drawn, not on those loaded. With 250 customers the page draws 100, then
  // 200; at 300 all are shown and the button goes. A new search does not set it back.
  const [rows, setRows] = useLeftState('rows', PIECE)
  // The search is part of the query's key, so each text has its own cached answer.
  const list = useQuery(customersQuery(search))

  // The rows get the time of the answer as their "now", so all of them reckon from the same moment
  // and a mere redraw doesn't change their dates.
  return (
    <div lang="tr" className="page pt-3 pb-12">
      <ShellPageHeader title="Müşteriler" sub="Sana DM veya yorum yazan herkes, son mesaja göre.">
        <SearchField
          label="Müşteri ara"
          placeholder="İsimle ara"
          className="max-sm:grow"
          value={search}
          onValue={setSearch}
        />
      </ShellPageHeader>
      <Loaded query={list} failed="Liste yüklenemedi." waiting={<RowsSkeleton />}>
        {({ customers }) =>
          customers.length === 0 ? (
            <NoCustomers isSearch={search !== ''} />
          ) : (
            <>
              <ul className="divide-y border-y">
                {customers.slice(0, rows).map((customer) => (
                  <CustomerRow key={customer.key} customer={customer} now={list.dataUpdatedAt} />
                ))}
              </ul>
              {customers.length > rows && (
                <Button variant="ghost" onClick={() => setRows(rows + PIECE)}>
                  Önceki müşterileri göster
                </Button>
              )}
            </>
          )
        }
      </Loaded>
    </div>
  )
}

/**
 * An empty search result calls for a short note only. A shop with no customers at all is told
 * where they will come from, with a way to connect an account.
 */
function NoCustomers({ isSearch }: { isSearch: boolean }) {
  if (isSearch) return <EmptyNote>Bu isimle müşteri yok.</EmptyNote>
  return (
    <EmptyState
      icon={<Users />}
      title="Henüz mesaj yazan müşteri yok."
      body="Instagram veya Facebook bağlıysa gelen DM ve yorumlar burada kişi kişi toplanır."
      action={
        <Button asChild>
          <Link to="/connect">Bağlı hesaplar</Link>
        </Button>
      }
    />
  )
}
