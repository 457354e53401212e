import type { Answer, App } from './app-client.ts'

interface Fields {
  to?: string
  hoursAgo?: string
  id?: string
}

/** Through the sandbox's form, to the bakery's Instagram account unless `to` names another. */
export function customerWrites(app: App, name: string, text: string, fields: Fields = {}): Promise<Answer> {
  return app.request('/customer', {
    site: 'sandbox',
    body: new URLSearchParams({ to: 'instagram:tasfirin', name, text, ...fields }).toString(),
  })
}

/** The page on which this customer reads their answers. */
export async function customerReads(app: App, name: string): Promise<string> {
  return (await app.request(`/customer?name=${encodeURIComponent(name)}`, { site: 'sandbox' })).text
}
