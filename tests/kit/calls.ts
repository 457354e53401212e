import { request as httpRequest } from 'node:http'
import type { Page, Request, Response, Route } from 'playwright-core'
import { operationId } from '../../scripts/build/operation-ids.ts'

/** An operation by its name, or a REST address by the beginning of its path. */
type CallName = string

export function isCallOf(call: CallName): (url: URL) => boolean {
  const path = call.startsWith('/') ? call : `/_serverFn/${operationId(call)}`
  return (url) => url.pathname.startsWith(path)
}

/** The next time that the page asks for this call. */
export function sentCall(page: Page, call: CallName): Promise<Request> {
  return page.waitForRequest((request) => isCallOf(call)(new URL(request.url())))
}

/** The next answer to this call. */
export function answerTo(page: Page, call: CallName): Promise<Response> {
  return page.waitForResponse((response) => isCallOf(call)(new URL(response.url())))
}

/** The next time that this call fails, or its answer is lost. */
export function failureOf(page: Page, call: CallName): Promise<Request> {
  return page.waitForEvent('requestfailed', (request) => isCallOf(call)(new URL(request.url())))
}

interface Times {
  times?: number
}

/** Catches a call in the browser. What it gives back lets later calls through again. */
export async function catchCall(
  page: Page,
  call: CallName,
  handle: (route: Route) => unknown,
  { times }: Times = {},
) {
  const matches = isCallOf(call)
  await page.route(matches, handle, { times })
  return () => page.unroute(matches, handle)
}

/** The call never reaches the service. */
export function dropCall(page: Page, call: CallName, times?: Times) {
  return catchCall(page, call, (route) => route.abort(), times)
}

/**
 * Nothing that the page sends reaches this address, in which `*` stands for anything. While a call is caught, all that
 * the page loads and uploads passes through the test, and the browser uses no cache; this costs nothing.
 */
export async function blockAddress(page: Page, address: string): Promise<void> {
  const tools = await page.context().newCDPSession(page)
  await tools.send('Network.enable')
  await tools.send('Network.setBlockedURLs', { urls: [address] })
}

/** The call is refused with this sentence. */
export function failCall(page: Page, call: CallName, sentence = 'Sunucu hatası', times?: Times) {
  return catchCall(
    page,
    call,
    (route) => route.fulfill({ status: 500, contentType: 'text/plain', body: sentence }),
    times,
  )
}

/** The call gets this answer, of whatever shape. */
export function answerCall(page: Page, call: CallName, answer: unknown, times?: Times) {
  const body = JSON.stringify(call.startsWith('/') ? answer : { result: answer })
  return catchCall(page, call, (route) => route.fulfill({ contentType: 'application/json', body }), times)
}

/** A Wi-Fi portal answers in the service's place, with its own page. */
export function meetPortal(page: Page, call: CallName, times?: Times) {
  const portal = { contentType: 'text/html', body: '<h1>Wi-Fi</h1>' }
  return catchCall(page, call, (route) => route.fulfill(portal), times)
}

/** The call waits until what this gives back is called. */
export async function holdCall(page: Page, call: CallName): Promise<() => void> {
  const { promise, resolve } = Promise.withResolvers<void>()
  await catchCall(page, call, (route) => promise.then(() => route.continue()))
  return resolve
}

/** The service does what was asked, and its answer is lost on the way back. */
export function loseAnswer(page: Page, call: CallName, times: Times = { times: 1 }) {
  return catchCall(page, call, deliverAndDrop, times)
}

async function deliverAndDrop(route: Route): Promise<void> {
  const request = route.request()
  const { host, port, pathname, search } = new URL(request.url())
  const headers = { ...(await request.allHeaders()), host }
  const deliver = () =>
    new Promise((resolve, reject) => {
      httpRequest(
        { host: '127.0.0.1', port, path: pathname + search, method: request.method(), headers },
        (answer) => answer.resume().on('end', resolve),
      )
        .on('error', reject)
        .end(request.postDataBuffer())
    })
  await deliver()
  // On a connection that has served before, a browser tries again by itself, and the page never knows.
  await deliver()
  await route.abort()
}
