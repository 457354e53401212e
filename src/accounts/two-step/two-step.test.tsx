/*
 * Runs the two-step card and the setup prompt against a stubbed global fetch, so that the request
 * and answer handling beneath them takes part in each test. serviceAnswers fixes what the
 * endpoints say, press and sendCode act as the visitor, and the checks read the visible text and
 * promptFlag. Where the outcome of a code matters, serviceAnswers is called again once the key is
 * on screen, because the status has to differ from the one that let setup begin.
 */
import { act } from 'react'
import { afterEach, describe, expect, test, vi } from 'vitest'
import { fire, press, renderWithData, see } from '#core/testing/render.tsx'
import { CARD_TEXTS } from './card-texts.ts'
import { promptFlag } from './prompt-flag.ts'
import { PROMPT_TEXTS } from './prompt-texts.ts'
import { SSO_TIMEOUT_MS } from './sso.ts'
import { TwoStepSetupPrompt } from './TwoStepSetupPrompt.tsx'
import { TwoStepVerificationCard } from './TwoStepVerificationCard.tsx'

type Answer = [status: number, body: object]

const OFF: Answer = [200, { enabled: false }]
const ON: Answer = [200, { enabled: true }]
/**
 * The stub compares this by identity and throws before using the status, since a Response cannot
 * be built with status 0.
 */
const LOST: Answer = [0, {}]
/**
 * Also compared by identity: the service is meant to be unreachable behind a page of HTML that
 * comes with status 200.
 */
const PORTAL: Answer = [200, {}]
const SETUP: Answer = [200, { svg: '<svg/>', key: 'ABCD' }]

/** By the last word of the address; whatever is not listed never answers. */
function serviceAnswers(answers: Record<string, Answer>): void {
  vi.stubGlobal('fetch', async (address: string, { signal }: RequestInit) => {
    // Takes the last run of word characters before a query string or the end, so
    // "/api/sso/2fa/enable" gives "enable" and the origin does not matter.
    const answer = answers[/\w+(?=\?|$)/.exec(address)?.[0] ?? '']
    if (answer === LOST) throw new TypeError('Failed to fetch')
    if (answer === PORTAL) return new Response('<h1>Wi-Fi</h1>', { headers: { 'content-type': 'text/html' } })
    if (answer) return Response.json(answer[1], { status: answer[0] })
    // Stays pending until the caller aborts its signal; a call without a signal never settles.
    return new Promise((_resolve, reject) => signal?.addEventListener('abort', reject))
  })
}

async function sendCode(code: string): Promise<void> {
  const field = document.querySelector('input')
  // Calls the prototype's setter on the field. Setting field.value directly would go through
  // React's own tracking, and the input event would then look like no change.
  Reflect.set(HTMLInputElement.prototype, 'value', code, field)
  await fire(field, new Event('input', { bubbles: true }))
  await fire(document.querySelector('form'), new Event('submit', { bubbles: true, cancelable: true }))
}

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
  // The flag outlives the rendered tree, so one left set would leak into the next test.
  promptFlag.remove()
})

describe('the card', () => {
  test.each([
    [401, 'Durum: Kapalı'],
    [500, 'Durum yüklenemedi.'],
    [200, 'Durum yüklenemedi.'],
  ])('reads an empty status with %i as "%s"', async (status, text) => {
    serviceAnswers({ status: [status, {}] })
    await renderWithData(<TwoStepVerificationCard />)
    await see(text)
  })

  // Both bodies have a key and a status below 500, which requireSwitched takes for a refused code
  // without asking the status again. Only the second has its own sentence; the first falls back to
  // the text for a wrong code.
  test.each([
    [{ ok: false }, 'Kod hatalı.'],
    [{ error: 'Kodun süresi dolmuş.' }, 'Kodun süresi dolmuş.'],
  ])('takes %j for a refusal, also with status 200, and tells it under the field', async (body, text) => {
    serviceAnswers({ status: OFF, setup: SETUP, enable: [200, body] })
    await renderWithData(<TwoStepVerificationCard />)
    await see('Kapalı')
    await press('Aç')
    await see('ABCD')
    await sendCode('123456')
    await see(text)
    const field = document.querySelector('input')
    expect(document.getElementById(field?.getAttribute('aria-describedby') ?? '')?.textContent).toBe(text)
    expect(field?.value).toBe('123456')
  })
})

describe.each([
  ['the card', <TwoStepVerificationCard key="card" />, 'Aç'],
  [
    'the prompt',
    <TwoStepSetupPrompt key="prompt" en={false} email="" needsEmailVerify={false} onDone={() => {}} />,
    PROMPT_TEXTS.tr.start,
  ],
])('%s says what is so', (_name, piece, start) => {
  // A lost answer leaves no data, and 409 is exempt from being a refusal, so in these rows the
  // status decides. ON means the code worked but the backup codes were not seen, OFF means it did
  // not, and a lost status leaves the outcome unknown.
  test.each<[Answer, Answer, string]>([
    [LOST, ON, CARD_TEXTS.tr.codesUnseen],
    [[409, { error: 'Zaten açık.' }], ON, CARD_TEXTS.tr.codesUnseen],
    [LOST, OFF, CARD_TEXTS.tr.noAnswer],
    [PORTAL, OFF, CARD_TEXTS.tr.noAnswer],
    [LOST, LOST, CARD_TEXTS.tr.outcomeUnknown],
  ])('when turning on answers %j and the status then %j', async (enable, status, text) => {
    serviceAnswers({ status: OFF, setup: SETUP })
    await renderWithData(piece)
    await see(start)
    await press(start)
    await see('ABCD')
    serviceAnswers({ enable, status })
    await sendCode('123456')
    await see(text)
  })
})

describe('the prompt', () => {
  const texts = PROMPT_TEXTS.en
  const prompt = (onDone = () => {}) => (
    <TwoStepSetupPrompt en email="" needsEmailVerify={false} onDone={onDone} />
  )

  test.each<[Answer, string]>([
    [[401, { error: 'Unauthorized' }], texts.reminder],
    [[200, { svg: '<svg/>' }], texts.setupFailed],
  ])('stays due after the answer %j, until it is skipped', async (setup, message) => {
    const onDone = vi.fn<() => void>()
    serviceAnswers({ setup })
    await renderWithData(prompt(onDone))
    await press(texts.start)
    await see(message)
    expect(promptFlag.isSet()).toBe(true)

    await press(texts.skip)
    expect(promptFlag.isSet()).toBe(false)
    expect(onDone).toHaveBeenCalledOnce()
  })

  test('gives up on a service that does not answer', async () => {
    serviceAnswers({})
    await renderWithData(prompt())
    // Faked before the press, so that the time limit begun by it runs on the fake clock; 7010 ms
    // then passes the limit of 7000.
    vi.useFakeTimers()
    await press(texts.start)
    await act(() => vi.advanceTimersByTimeAsync(SSO_TIMEOUT_MS + 10))
    expect(document.body.textContent).toContain(texts.setupFailed)
  })

  test('takes a code for accepted only when the answer says so', async () => {
    serviceAnswers({ setup: SETUP, enable: [200, {}], status: OFF })
    await renderWithData(prompt())
    await press(texts.start)
    await see('ABCD')
    await sendCode('123456')
    await see(texts.wrongCode)
    expect(promptFlag.isSet()).toBe(true)
  })
})
