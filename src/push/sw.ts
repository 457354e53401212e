// The service worker. Its scope holds no page and it caches nothing: it only shows pushes and opens what is tapped.
import { isRecord } from '#core/config/is-record.ts'
import type { PushPayload } from './push-message.ts'

interface WorkerEvents {
  push: { data: { text(): string } | null }
  notificationclick: { action: string; notification: Notification }
}

/** The page's types and a worker's cannot be loaded together, so the little that is used stands here. */
declare const self: {
  registration: { showNotification(title: string, options: object): Promise<void> }
  clients: { openWindow(address: string): Promise<unknown> }
  addEventListener<Name extends keyof WorkerEvents>(
    name: Name,
    listener: (event: WorkerEvents[Name] & { waitUntil(work: Promise<unknown>): void }) => void,
  ): void
}

const OPT_OUT = { action: 'optout', title: 'Kampanya bildirimlerini kapat' }

function readPayload(text: string): PushPayload {
  try {
    const payload: unknown = JSON.parse(text)
    return isRecord(payload) ? payload : { body: text }
  } catch {
    return { body: text }
  }
}

self.addEventListener('push', (event) => {
  const { title, body, url, optOut, tag } = readPayload(event.data?.text() ?? '')
  event.waitUntil(
    self.registration.showNotification(title || 'Pelora', {
      body: body || '',
      data: { url: url || '/', optOut: optOut || '' },
      // Silent otherwise, in the place of an earlier one: "approved" would turn into "cancelled" unheard.
      ...(tag && { tag, renotify: true }),
      ...(optOut && { actions: [OPT_OUT] }),
    }),
  )
})

self.addEventListener('notificationclick', (event) => {
  const { url, optOut }: PushPayload = event.notification.data ?? {}
  event.notification.close()
  event.waitUntil(self.clients.openWindow((event.action === OPT_OUT.action && optOut) || url || '/'))
})
