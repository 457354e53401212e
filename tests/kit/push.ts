/*
 * Plays both ends of web push for a test: the browser that holds the keys, and the push service
 * that takes the messages. The local server keeps each request as it came, still encrypted, and a
 * browser later picks out its own by their random path and decrypts them. The path is the only
 * link between the two, so one server can serve several browsers.
 */
import { createDecipheriv, createECDH, hkdfSync, randomBytes } from 'node:crypto'
import { once } from 'node:events'
import { createServer, type IncomingHttpHeaders } from 'node:http'
import type { AddressInfo } from 'node:net'
import { buffer } from 'node:stream/consumers'
import type { PushPayload, PushTarget } from '#push/push-message.ts'

interface Push {
  path: string
  headers: IncomingHttpHeaders
  body: Buffer
}

const derive = (secret: Buffer, salt: Buffer, info: Buffer | string, length: number) =>
  Buffer.from(hkdfSync('sha256', secret, salt, info, length))

/** A browser's subscription, with the private key that reads what is sent to it (RFC 8291). */
export function makeBrowser() {
  const keys = createECDH('prime256v1')
  const [publicKey, auth] = [keys.generateKeys(), randomBytes(16)]
  const path = `/send/${randomBytes(8).toString('hex')}`
  const subscription = {
    endpoint: `https://push.example.com${path}`,
    expirationTime: null,
    keys: { p256dh: publicKey.toString('base64url'), auth: auth.toString('base64url') },
  }

  function read({ body }: Push): PushPayload {
    // The header is 16 bytes of salt, 4 of record size, 1 of key length and the sender's 65-byte
    // public key: 16 + 4 + 1 = 21, and 21 + 65 = 86.
    const [salt, sender, sealed] = [body.subarray(0, 16), body.subarray(21, 86), body.subarray(86)]
    const info = Buffer.concat([Buffer.from('WebPush: info\0'), publicKey, sender])
    const secret = derive(keys.computeSecret(sender), auth, info, 32)
    const key = derive(secret, salt, 'Content-Encoding: aes128gcm\0', 16)
    const cipher = createDecipheriv('aes-128-gcm', key, derive(secret, salt, 'Content-Encoding: nonce\0', 12))
    // The last 16 bytes are the tag; with a wrong key or changed data `final()` throws.
    cipher.setAuthTag(sealed.subarray(-16))
    const padded = Buffer.concat([cipher.update(sealed.subarray(0, -16)), cipher.final()])
    // A byte of 2 ends the text of the last record and only zeros may follow, so the search runs
    // from the back.
    return JSON.parse(padded.subarray(0, padded.lastIndexOf(2)).toString())
  }

  return {
    subscription,
    target: { kind: 'web', token: JSON.stringify(subscription), notify: true } satisfies PushTarget,
    readFrom: ({ pushes }: { pushes: Push[] }) => pushes.filter((push) => push.path === path).map(read),
  }
}

/** Give its `origin` to the service as `PUSH_API_ORIGIN`. Without a `status` it never answers. */
export async function playPushService() {
  const server = createServer((request, response) => {
    void buffer(request).then((body) => {
      service.pushes.push({ path: request.url ?? '', headers: request.headers, body })
      // Read anew for each request, so a test can change `status` while the server runs.
      if (service.status) response.writeHead(service.status).end()
    })
  })
  // Port 0 lets the system choose a free one, which `address()` knows only once the server
  // listens.
  await once(server.listen(0, '127.0.0.1'), 'listening')
  const service = {
    origin: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    pushes: [] as Push[],
    status: 201 as number | undefined,
    // Requests left without an answer would otherwise hold the server open.
    close: () => server.close().closeAllConnections(),
  }
  return service
}
