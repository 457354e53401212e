/*
 * Tests reading and changing data through rendered components. `Shown` reads a topic and draws it
 * with `Loaded`, while `Save` sends a change that names the topic `posts`; several tests build a
 * small screen of their own around `useChange`. Mocked reads and promises settled by hand fix the
 * order of events, and call counts then show what was read, sent or told. Error toasts are caught
 * by a spy, so nothing is drawn for them.
 */
import { onlineManager, type UseMutationOptions, useQuery } from '@tanstack/react-query'
import { act, useState } from 'react'
import { afterEach, describe, expect, onTestFinished, test, vi } from 'vitest'
import { lostAnswer } from '#core/operations/fetch-json.ts'
import { UNAUTHORIZED } from '#core/operations/refusal.ts'
import { button, press, renderWithData, see } from '#core/testing/render.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Loaded } from './Loaded.tsx'
import { together } from './reading.ts'
import type { Topic } from './topics.ts'
import { useChange } from './use-change.ts'

type Read = () => Promise<string>

/**
 * The topic is both the query's key and its `meta.shows`. Two of these with the same topic under
 * one client would share one reading.
 */
function Shown({ shows, read }: { shows: Topic | 'anything'; read: Read }) {
  const query = useQuery({ queryKey: [shows], queryFn: () => read(), meta: { shows: [shows] } })
  return (
    <Loaded query={query} failed="Yüklenemedi.">
      {(text) => <p>{text}</p>}
    </Loaded>
  )
}

/**
 * `onDone` is taken out because it belongs to the second argument of `useChange`. The rest is
 * spread last, so a test can replace `meta` as well.
 */
function Save({ onDone, ...change }: UseMutationOptions<unknown, Error, void> & { onDone?: () => void }) {
  const { send } = useChange({ meta: { changes: ['posts'] }, ...change }, { onDone })
  return <button onClick={() => send()}>Kaydet</button>
}

/**
 * Stands for a call that is still on its way when the test ends.
 */
const never = () => new Promise<never>(() => {})

// `onlineManager` is one object for the whole module, so a test that ends offline would leave the
// next one offline.
afterEach(() => {
  onlineManager.setOnline(true)
  vi.restoreAllMocks()
})

describe('something loaded', () => {
  test('fails at once offline, and comes by itself with the network', async () => {
    onlineManager.setOnline(false)
    // Only the first read fails. A second try while offline would already bring "Simit", and the
    // failure would not be seen.
    const read = vi.fn<Read>().mockRejectedValueOnce(lostAnswer()).mockResolvedValue('Simit')
    await renderWithData(<Shown shows="posts" read={read} />)
    await see('Yüklenemedi.Bağlantı kurulamadı.')
    act(() => onlineManager.setOnline(true))
    await see('Simit')
  })

  test('offers the way to sign in when the session has ended, and no retry', async () => {
    const page = await renderWithData(
      <Shown shows="posts" read={() => Promise.reject(new Error(UNAUTHORIZED))} />,
    )
    await see('Oturumun kapanmış.')
    expect(page.querySelector('a')?.getAttribute('href')).toMatch(/^\/login\?next=http/)
    expect(page.querySelector('button')).toBeNull()
  })

  test('fails under the page’s title, and gives its advice once', async () => {
    // `Loaded` needs no more than these three fields, so a plain object can stand in for a query.
    const query = { data: undefined, error: new Error('Internal Server Error'), refetch: vi.fn() }
    const page = await renderWithData(
      <Loaded query={query} title="Asistan" failed="Açılamadı. Biraz sonra yeniden dene." />,
    )
    expect(page.querySelector('h1')?.textContent).toBe('Asistan')
    // `textContent` joins the message and the button's label without a space. The exact match
    // leaves no room for a second piece of advice.
    expect(page.querySelector('[role=alert]')?.textContent).toBe(
      'Açılamadı. Biraz sonra yeniden dene.Yeniden dene',
    )
  })

  test('from several queries waits for all, and asks again only for what is missing', () => {
    // Has data and an old error at once, as after a failed later reading. The error must not count
    // while the data is there.
    const there = { data: 1, error: new Error('old'), refetch: vi.fn() }
    const failed = { data: undefined, error: new Error('no'), refetch: vi.fn() }
    // `null` is an answer like any other; only `undefined` means that data is missing.
    expect(together(there, { ...there, data: null })).toMatchObject({ data: [1, null], error: undefined })
    expect(together(there, failed)).toMatchObject({ data: undefined, error: failed.error })
    together(there, failed).refetch()
    expect([there.refetch.mock.calls.length, failed.refetch.mock.calls.length]).toEqual([0, 1])
  })
})

describe('a change', () => {
  test('ends once its topic has been read again; summaries follow unawaited, and the rest is left', async () => {
    // The first read never ends, so the change has to start a new one instead of waiting for that.
    const posts = vi.fn<Read>().mockImplementationOnce(never).mockResolvedValue('yeni')
    // The second read never ends. If the change waited for it, `onDone` would not be called.
    const summary = vi.fn<Read>().mockResolvedValueOnce('özet').mockImplementation(never)
    const account = vi.fn<Read>().mockResolvedValue('hesap')
    // Returns how the latest read of the posts stood when `onDone` ran: `fulfilled` shows that the
    // reading had ended by then.
    const onDone = vi.fn(() => posts.mock.settledResults.at(-1)?.type)
    await renderWithData(
      <>
        <Shown shows="posts" read={posts} />
        <Shown shows="anything" read={summary} />
        <Shown shows="account" read={account} />
        <Save mutationFn={async () => {}} onDone={onDone} />
      </>,
    )
    await see('özethesap')
    await press('Kaydet')
    await see('yeniözethesap')
    expect(onDone).toHaveReturnedWith('fulfilled')
    expect([summary.mock.calls.length, account.mock.calls.length]).toEqual([2, 1])
  })

  test('whose answer is lost reads again, and a failed reading takes nothing away', async () => {
    const told = vi.spyOn(toast, 'error').mockReturnValue(1)
    // The reads give "eski", then "yeni", then failures. The second press thus meets a failed
    // reading, and "yeni" has to stay.
    const read = vi.fn<Read>().mockResolvedValueOnce('eski').mockResolvedValueOnce('yeni')
    read.mockRejectedValue(lostAnswer())
    await renderWithData(
      <>
        <Shown shows="posts" read={read} />
        <Save mutationFn={() => Promise.reject(lostAnswer())} />
      </>,
    )
    await see('eski')
    await press('Kaydet')
    await see('yeni')
    await press('Kaydet')
    await see('yeni')
    // Three reads are the first one and one after each press. The two toasts belong to the
    // changes; the failed reading adds none.
    expect([read.mock.calls.length, told.mock.calls.length]).toEqual([3, 2])
  })

  test.each([
    ['leads on', '', 1],
    ['leads nobody back who is on the way to another page', '/posts', 0],
  ])('that was waited for %s', async (_name, pressed, times) => {
    const { promise, resolve } = Promise.withResolvers<void>()
    const leadOn = vi.fn()
    function Go() {
      const { send, isPending } = useChange({ mutationFn: () => promise })
      return <button onClick={() => send(undefined, leadOn)}>{isPending ? 'Bekle' : 'Hazırla'}</button>
    }
    await renderWithData(<Go />)
    await press('Hazırla')
    // An empty address adds a history entry but stays on the same page, while `/posts` leaves it.
    // Either way one step back undoes it.
    history.pushState(null, '', pressed)
    onTestFinished(() => history.back())
    resolve()
    // Waits until the change is over. Counted earlier, the zero of the second row would prove
    // nothing.
    await see('Hazırla')
    expect(leadOn).toHaveBeenCalledTimes(times)
  })

  test.each([
    ['fails', () => Promise.reject(new Error('Stok eksi olamaz.'))],
    ['is refused', () => Promise.resolve({ ok: false, message: 'Stok eksi olamaz.' })],
  ])('of a form that %s is told by a toast only to whoever has left the form', async (_name, answer) => {
    const told = vi.spyOn(toast, 'error').mockReturnValue(1)
    const { promise, resolve } = Promise.withResolvers<void>()
    // The first call holds its answer until `resolve`; later calls answer at once. So the form
    // that was left fails last.
    const mutationFn = vi.fn(answer).mockImplementationOnce(() => promise.then(answer))
    function Form() {
      const { send } = useChange({ mutationFn }, { inForm: 'Kart kaydedilemedi.' })
      return <button onClick={() => send()}>Kaydet</button>
    }
    function Screen() {
      const [isLeft, setLeft] = useState(false)
      return isLeft ? (
        <Form />
      ) : (
        <>
          <Form key="left" />
          <button onClick={() => setLeft(true)}>Geri</button>
        </>
      )
    }
    await renderWithData(<Screen />)
    await press('Kaydet')
    await press('Geri')
    await press('Kaydet')
    // The second form has failed by now, but it is still on the screen and so no toast comes.
    expect(told).not.toHaveBeenCalled()
    resolve()
    await expect
      .poll(() => told.mock.calls)
      .toMatchObject([['Kart kaydedilemedi.', { description: 'Stok eksi olamaz.' }]])
  })

  test('offers the way to sign in when the session has ended', async () => {
    const told = vi.spyOn(toast, 'error').mockReturnValue(1)
    await renderWithData(<Save mutationFn={() => Promise.reject(new Error(UNAUTHORIZED))} />)
    await press('Kaydet')
    expect(told.mock.lastCall).toMatchObject([
      'Oturumun kapanmış.',
      { action: { label: 'Yeniden giriş yap' } },
    ])
  })

  test('that undoes something is offered again when it fails', async () => {
    const told = vi.spyOn(toast, 'error').mockReturnValue(1)
    const restore = vi.fn<() => Promise<void>>().mockRejectedValueOnce(lostAnswer()).mockResolvedValue()
    function Offer() {
      const { send } = useChange({ mutationFn: restore }, { undoes: true })
      return <button onClick={() => send()}>Geri al</button>
    }
    await renderWithData(<Offer />)
    await press('Geri al')
    // Presses undo in the toast. If no toast came, nothing runs here and the count of two calls
    // below fails.
    await act(async () => told.mock.lastCall?.[1]?.undo?.())
    expect([restore.mock.calls.length, told.mock.calls.length]).toEqual([2, 1])
  })

  // The last column is the number of calls after two presses.
  test.each([
    ['takes no second press', {}, 1],
    ['with a key takes none either', { mutationKey: ['save'] }, 1],
    ['with a scope sends every press in turn', { scope: { id: 'switch' } }, 2],
  ])('%s, and outlives its button', async (_name, options, calls) => {
    const answer = Promise.withResolvers<void>()
    const call = vi.fn(() => answer.promise)
    const onDone = vi.fn()
    function Screen() {
      const [isLeft, setLeft] = useState(false)
      if (isLeft) return null
      return (
        <>
          <Save {...options} mutationFn={call} onDone={onDone} />
          <button onClick={() => setLeft(true)}>Geri</button>
        </>
      )
    }
    await renderWithData(<Screen />)
    await act(async () => {
      // Both clicks come without an await between them, so the second falls while the first call
      // is unanswered.
      button('Kaydet').click()
      button('Kaydet').click()
    })
    // One call in every row: with a scope the second press waits for the first to end.
    expect(call).toHaveBeenCalledTimes(1)
    // Takes the button away before the answer comes; `onDone` must still be called for each call.
    await press('Geri')
    answer.resolve()
    await expect.poll(() => onDone).toHaveBeenCalledTimes(calls)
    expect(call).toHaveBeenCalledTimes(calls)
  })
})
