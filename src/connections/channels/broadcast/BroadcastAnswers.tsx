/*
 * Lists the answers to broadcasts with sender and time and, where allowed, a button that removes
 * the sender from the list. Whether a sender is still on the list is looked up in `contacts` by
 * phone number, since this component does not take it from the answer.
 */
import { useState } from 'react'
import { bringIntoView } from '#core/browser/bring-into-view.ts'
import { Button } from '#core/ui/Button.tsx'
import { ownDirection } from '#core/ui/own-direction.tsx'
import { formatDayTime } from '#locale/dates.ts'
import type { BroadcastAnswer, BroadcastContact } from './broadcast.ts'
import { RemoveContact } from './ContactList.tsx'

/**
 * With 12 answers ten are shown and the button reads (12); with exactly 10 there is no button.
 */
const FIRST_SHOWN = 10

interface BroadcastAnswersProps {
  answers: BroadcastAnswer[]
  contacts: BroadcastContact[]
  mayRemove: boolean
}

export function BroadcastAnswers({ answers, contacts, mayRemove }: BroadcastAnswersProps) {
  const [areAllShown, setAllShown] = useState(false)
  // `flatMap` filters and maps in one step: an empty array adds nothing, a bare phone adds itself.
  const active = new Set(contacts.flatMap(({ phone, optedOut }) => (optedOut ? [] : phone)))
  // A phone in neither set belongs to no contact, so its answer gets neither the button nor the
  // note about leaving.
  const left = new Set(contacts.flatMap(({ phone, optedOut }) => (optedOut ? phone : [])))
  // Stands after `useState`, because hooks have to run in the same order on every render.
  if (answers.length === 0) return null

  return (
    <section ref={bringIntoView}>
      <h3 className="font-sans font-medium">Gelen yanıtlar</h3>
      <ul className="divide-y text-small">
        {answers.slice(0, areAllShown ? undefined : FIRST_SHOWN).map(({ id, phone, name, text, at }) => (
          <li key={id} className="flex items-start gap-3 py-2">
            <div className="min-w-0 flex-1">
              <p translate="no" dir="auto" className="wrap-anywhere whitespace-pre-line">
                {text}
              </p>
              <p className="text-smallest text-soft tabular-nums">
                <span translate="no">
                  {ownDirection(name && `${name} · `)}+{phone}
                </span>{' '}
                · {formatDayTime(at, 'tr')}
                {left.has(phone) && ' · Listeden çıktı'}
              </p>
            </div>
            {mayRemove && active.has(phone) && <RemoveContact phone={phone} />}
          </li>
        ))}
      </ul>
      {!areAllShown && answers.length > FIRST_SHOWN && (
        <Button variant="ghost" size="sm" onClick={() => setAllShown(true)}>
          Tümünü göster ({answers.length})
        </Button>
      )}
    </section>
  )
}
