/*
 * Shows broadcast contacts as rows with a consent line and lets a person with the right remove one
 * after confirming. The whole array comes from the parent and is drawn in pieces, so showing more
 * needs no request. Removing only sends the mutation; the list changes when the parent hands down
 * contacts that were read again.
 */
import { useState } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { Button } from '#core/ui/Button.tsx'
import { ConfirmButton } from '#core/ui/overlay/ConfirmButton.tsx'
import { ownDirection } from '#core/ui/own-direction.tsx'
import { RowText } from '#core/ui/page/RowText.tsx'
import { turkeyDay } from '#locale/dates.ts'
import { BROADCAST_CONSENT_SOURCES, type BroadcastContact } from './broadcast.ts'
import { removeContactMutation } from './queries.ts'

const PIECE = 50

/**
 * An opted-out contact gets that line alone, without source or date. A source that has no label is
 * shown by its raw key.
 */
function ConsentLine({ optedOut, source, optInAt }: BroadcastContact) {
  if (optedOut) return 'Listeden çıktı'
  return (
    <>
      İzin: {BROADCAST_CONSENT_SOURCES[source] ?? source} ·{' '}
      <span className="whitespace-nowrap">{turkeyDay(new Date(optInAt))}</span>
    </>
  )
}

/**
 * `phone` is digits only, so the plus is added for display while the mutation gets the bare
 * digits. The hidden number gives each button its own name for screen readers.
 */
export function RemoveContact({ phone }: { phone: string }) {
  const { send } = useChange(removeContactMutation(), NOT_COMPLETED)
  return (
    <ConfirmButton
      variant="secondary"
      size="sm"
      className="shrink-0"
      confirmTitle={`+${phone} listeden çıkarılsın mı?`}
      confirmBody="İzin kaydı da silinir."
      confirmLabel="Çıkar"
      onConfirm={() => send(phone)}
    >
      Çıkar<span className="sr-only"> +{phone}</span>
    </ConfirmButton>
  )
}

export function ContactList({ contacts, mayRemove }: { contacts: BroadcastContact[]; mayRemove: boolean }) {
  // Counts rows, not pages. With 120 contacts it goes 50, 100, 150, and at 150 the slice yields
  // all 120 and the button is gone.
  const [rows, setRows] = useState(PIECE)
  if (contacts.length === 0) {
    return <p className="text-small text-soft">Henüz kişi yok. İlk izinli müşterini yukarıdan ekle.</p>
  }

  return (
    <>
      <ul className="divide-y">
        {contacts.slice(0, rows).map((contact) => (
          <li key={contact.phone} className="ui-row">
            <RowText
              label={
                <span translate="no">
                  {ownDirection(contact.name && `${contact.name} · `)}+{contact.phone}
                </span>
              }
              hint={<ConsentLine {...contact} />}
            />
            {mayRemove && !contact.optedOut && <RemoveContact phone={contact.phone} />}
          </li>
        ))}
      </ul>
      {contacts.length > rows && (
        <Button variant="ghost" onClick={() => setRows(rows + PIECE)}>
          Önceki kişileri göster
        </Button>
      )}
    </>
  )
}
