import { once } from 'node:events'
import { createServer, request, type RequestListener } from 'node:http'
import type { AddressInfo } from 'node:net'
import { text } from 'node:stream/consumers'
import { gzipSync } from 'node:zlib'
import { afterAll, beforeEach, expect, test } from 'vitest'
import { fetchOutside, type Network } from './fetch-outside.ts'
import { isPublicAddress } from './public-address.ts'

const NOT_PUBLIC = 'herkese açık bir siteye ait olmalı'

const PAGES: Record<string, RequestListener> = {
  '/echo': (call, answer) => {
    void text(call).then((body) => answer.end(`${call.method} ${call.headers.authorization} ${body}`))
  },
  '/to': (call, answer) => answer.writeHead(302, { location: call.url?.slice('/to?'.length) }).end(),
  '/gone': (_call, answer) => answer.writeHead(410).end(),
  '/packed': (_call, answer) =>
    answer.writeHead(200, { 'content-encoding': 'gzip' }).end(gzipSync('a'.repeat(100_000))),
  '/dripping': (_call, answer) => answer.write('a'),
  '/dripping-without-length': ({ socket }) => socket.write('HTTP/1.0 200 OK\r\n\r\na'),
  '/cut': ({ socket }) => socket.end('HTTP/1.1 200 OK\r\ncontent-length: 9\r\n\r\na'),
  '/upgrade': ({ socket }) => socket.write('HTTP/1.1 101 Go\r\nconnection: upgrade\r\nupgrade: x\r\n\r\n'),
}

let asked: string[] = []
const server = createServer((call, answer) => {
  asked.push(call.headers.host?.split(':')[0] ?? '')
  PAGES[call.url?.split('?')[0] ?? '']?.(call, answer)
})
await once(server.listen(0, '127.0.0.1'), 'listening')
beforeEach(() => void (asked = []))
afterAll(() => server.close().closeAllConnections())

/** The test's server counts as public here; `mixed.example.com` also has an inner address. */
const network: Network = {
  findAddresses: async (name) =>
    ['127.0.0.1', ...(name.startsWith('mixed.') ? ['10.0.0.1'] : [])].map((address) => ({
      address,
      family: 4,
    })),
  isPublicAddress: (address) => address === '127.0.0.1',
  request: (url, options) =>
    request(url, { ...options, protocol: 'http:', port: (server.address() as AddressInfo).port }),
}

const call = (path: string, options?: Parameters<typeof fetchOutside>[1]) =>
  fetchOutside(`https://shop.example.com${path}`, options, network)

test.each([
  'http://shop.example.com/echo',
  'https://shop.example.com:8443/echo',
  'https://me:secret@shop.example.com/echo',
  'https://127.0.0.1/echo',
  'https://2130706433/echo',
  'https://[::1]/echo',
  'https://localhost/echo',
  'https://mixed.example.com/echo',
  'file:///etc/passwd',
])('%s is not called, nor led to', async (address) => {
  await expect(fetchOutside(address, {}, network)).rejects.toThrow(NOT_PUBLIC)
  await expect(call(`/to?${address}`)).rejects.toThrow(NOT_PUBLIC)
  expect(asked).toEqual(['shop.example.com'])
})

test('only addresses of the open internet are public', () => {
  const inner =
    `0.0.0.0 10.1.2.3 100.64.0.1 127.0.0.1 169.254.169.254 172.31.255.255 192.168.1.1 255.255.255.255
    :: ::1 ::ffff:127.0.0.1 64:ff9b::a00:1 fd00::1 fe80::1 2001:0:a00:1:: 2002:a00:1:: example.com`.split(
      /\s+/,
    )
  const outer = ['1.1.1.1', '172.32.0.1', '223.1.1.1', '2001:4860::1', '2a00:1450::1']
  expect([...inner, ...outer].filter(isPublicAddress)).toEqual(outer)
})

test('follows three redirects, and keeps the headers from another site', async () => {
  const headers = { authorization: 'key' }
  expect(await (await call('/to?/to?/to?/echo', { headers })).text()).toBe('GET key ')
  expect(await (await call('/to?https://other.example.com/echo', { headers })).text()).toBe('GET undefined ')
  await expect(call('/to?/to?/to?/to?/echo')).rejects.toThrow('çok fazla yönlendiriyor')
})

test('posts, and hands on any status; a post follows no redirect', async () => {
  expect(await (await call('/echo', { method: 'POST', body: 'simit' })).text()).toBe('POST undefined simit')
  expect((await call('/gone')).status).toBe(410)
  expect((await call('/to?/echo', { method: 'POST' })).status).toBe(302)
  expect((await call('/to?/echo', { redirect: 'manual' })).status).toBe(302)
})

test('the limit of size holds for what is unpacked', async () => {
  expect(await (await call('/packed', { maxBytes: 100_000 })).text()).toHaveLength(100_000)
  await expect(call('/packed', { maxBytes: 99_999 })).rejects.toThrow('çok büyük')
})

test.each([
  ['/silent', 100, 'zamanında yanıt vermedi'],
  ['/dripping', 100, 'zamanında yanıt vermedi'],
  ['/dripping-without-length', 100, 'zamanında yanıt vermedi'],
  ['/cut', undefined, 'ulaşılamadı'],
  ['/upgrade', undefined, 'ulaşılamadı'],
])('%s is no answer', async (path, timeoutMs, sentence) => {
  await expect(call(path, { timeoutMs })).rejects.toThrow(sentence)
})
