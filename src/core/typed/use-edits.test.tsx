/*
 * Runs the form hook inside a small page with a query and a change, against a record kept in a
 * module variable. `Page` reads the record, `Screen` lays the form over it and publishes the
 * result in `form`, and the tests type through that variable instead of through inputs. A save
 * waits until a test releases it from `answers`, so the time while it is under way can be looked
 * at step by step.
 */
import { useQuery } from '@tanstack/react-query'
import { act, useLayoutEffect, useState } from 'react'
import { beforeEach, expect, test } from 'vitest'
import { useChange } from '#core/data/use-change.ts'
import { press, renderWithData, see } from '#core/testing/render.tsx'
import { type Edits, useEdits } from './use-edits.ts'

const SHOP = { name: 'Taş Fırın', open: true, tags: ['ekmek', 'simit'] }
type Shop = typeof SHOP

/** The record as the service has it, and the answers that it still owes. */
let record = SHOP
let answers: (() => void)[] = []

let form: Edits<Shop>

function Screen({ shop }: { shop: Shop }) {
  const edits = useEdits('shop', shop)
  // Without a dependency list this runs after each commit, so `form` has the functions and values
  // of the newest render. A test has to read `form` again after each step.
  useLayoutEffect(() => {
    form = edits
  })
  const { send } = useChange(
    {
      async mutationFn(sent: Partial<Shop>) {
        // Until a test calls the stored `resolve`, the change counts as under way and the record
        // stays as it was.
        await new Promise<void>((resolve) => void answers.push(resolve))
        record = { ...record, ...sent }
      },
      meta: { changes: ['business'] },
    },
    { onDone: (_answer, sent) => edits.forget(sent) },
  )
  return <button onClick={() => send(edits.edits)}>Kaydet</button>
}

function Page() {
  const { data, refetch } = useQuery({
    queryKey: ['shop'],
    queryFn: () => record,
    meta: { shows: ['business'] },
  })
  return (
    <>
      {data && <Screen shop={data} />}
      <button onClick={() => refetch()}>Yenile</button>
      {data?.name} {data?.open ? 'açık' : 'kapalı'}
    </>
  )
}

const type = <Name extends keyof Shop>(name: Name, value: Shop[Name]) =>
  act(async () => form.set(name, value))

beforeEach(async () => {
  sessionStorage.clear()
  record = SHOP
  answers = []
  await renderWithData(<Page />)
  await see('açık')
})

test('what was typed and taken back is no edit, so it undoes nobody’s later change', async () => {
  await type('name', 'Taş Fırın Moda')
  await type('name', 'Taş Fırın')
  await type('open', false)
  await type('open', true)
  await type('tags', ['ekmek'])
  // A new array with equal entries: objects are compared by their JSON, so this too counts as
  // taken back.
  await type('tags', ['ekmek', 'simit'])
  record = { name: 'Köşe Fırın', open: false, tags: [] }
  await press('Yenile')
  await see('Köşe Fırın kapalı')
  expect([form.values, form.edits]).toEqual([record, {}])
})

test('a blank behind the stored text stays for the next word, is not sent, and goes with the focus', async () => {
  await type('name', 'Taş Fırın ')
  expect([form.values.name, form.edits, form.isChanged]).toEqual(['Taş Fırın ', {}, false])
  await type('name', 'Taş Fırın Moda')
  expect(form.edits).toEqual({ name: 'Taş Fırın Moda' })
  await act(async () => form.leave('name'))
  expect(form.edits).toEqual({ name: 'Taş Fırın Moda' })

  // `leave` drops the blank here. If it stayed held, ' Taş Fırın' would differ from the new name
  // below and cover it as an edit.
  await type('name', ' Taş Fırın')
  await act(async () => form.leave('name'))
  record = { ...SHOP, name: 'Köşe Fırın' }
  await press('Yenile')
  await see('Köşe Fırın')
  expect(form.values.name).toBe('Köşe Fırın')
})

test('a field that was emptied stays so while its record is read anew', async () => {
  function Note() {
    const [isLoaded, setLoaded] = useState(false)
    // Before loading, the held '' equals the stored '' and would be dropped as taken back if
    // `isLoaded` did not prevent it.
    const note = useEdits('note', { text: isLoaded ? 'Yeni ekmek' : '' }, isLoaded)
    return (
      <>
        <button onClick={() => note.set('text', '')}>Sil</button>
        <button onClick={() => setLoaded(true)}>Oku</button>
        {JSON.stringify(note.edits)}
      </>
    )
  }
  await renderWithData(<Note />)
  await press('Sil')
  await see('{}')
  await press('Oku')
  await see('{"text":""}')
})

test('what is set back while its save is under way stands against the new record', async () => {
  await type('open', false)
  await press('Kaydet')
  await type('open', true)
  expect(form.values.open).toBe(true)
  // `forget` is told `open: false`, but `true` is held by now, so the field stays and differs from
  // the record that is read next.
  await act(async () => answers.pop()!())
  await see('kapalı')
  expect(form.edits).toEqual({ open: true })

  await press('Kaydet')
  await act(async () => answers.pop()!())
  await see('açık')
  expect(form.edits).toEqual({})
})
