import { type IncomingHttpHeaders, type IncomingMessage, request } from 'node:http'
import { buffer } from 'node:stream/consumers'
import { createPlugin, fromCrossJSON, type SerovalNode, toJSONAsync } from 'seroval'
import { type FamilySite, HOSTS } from '#core/config/hosts.ts'
import type { Locale } from '#core/config/locale.ts'
import { PEOPLE, type PersonName } from '#service/accounts/people.ts'
import { operationId } from '../../scripts/build/operation-ids.ts'

/** Plain data, so that the shared app can be handed to every test process. */
export interface AppFacts {
  port: number
  dataDir: string
  /** What the start printed. */
  report: string
  cookies: Partial<Record<PersonName, string>>
}

export interface RequestOptions {
  site?: FamilySite
  as?: PersonName
  locale?: Locale
  method?: string
  headers?: Record<string, string>
  body?: string | Buffer
  json?: unknown
}

export interface Answer {
  status: number
  headers: IncomingHttpHeaders
  bytes: Buffer
  text: string
}

/** How the framework sends an error: its message alone. */
const errorPlugin = createPlugin<Error, { message: SerovalNode }>({
  tag: '$TSR/Error',
  test: () => false,
  parse: {},
  serialize: () => '',
  deserialize: (node, context) => new Error(context.deserialize(node.message)),
})

/** A running app as it is seen from outside, without a browser. */
export class App {
  readonly facts: AppFacts

  constructor(facts: AppFacts) {
    this.facts = facts
  }

  url(path: string, site: FamilySite = 'pelora'): string {
    return `http://${HOSTS[site]}:${this.facts.port}${path}`
  }

  /** As the start showed them. */
  credentials(person: PersonName): { email: string; password: string } {
    const { email } = PEOPLE[person]
    const line = this.facts.report.split('\n').find((text) => text.includes(email))
    return { email, password: line?.trim().split(/\s+/)[1] ?? '' }
  }

  /** The cookies of a session; each person signs in once. */
  async signInAs(person: PersonName): Promise<string> {
    if (!this.facts.cookies[person]) {
      const headers = { origin: this.url('') }
      const answer = await this.request('/api/auth/sign-in/email', {
        json: this.credentials(person),
        headers,
      })
      if (answer.status !== 200) throw new Error(`${person} could not sign in: ${answer.text}`)
      this.facts.cookies[person] = answer.headers['set-cookie']
        ?.map((cookie) => cookie.split(';')[0])
        .join('; ')
    }
    return this.facts.cookies[person] ?? ''
  }

  /** The same session as a bearer token. */
  async tokenOf(person: PersonName): Promise<string> {
    return decodeURIComponent(/session_token=([^;]+)/.exec(await this.signInAs(person))?.[1] ?? '')
  }

  /** Follows no redirect. Node cannot look up `*.localhost`, so the host travels as a header. */
  async request(path: string, options: RequestOptions = {}): Promise<Answer> {
    const { site = 'pelora', as, locale, json } = options
    const body = json === undefined ? options.body : JSON.stringify(json)
    const cookie = [as && (await this.signInAs(as)), locale && `dovrel_lang=${locale}`]
      .filter(Boolean)
      .join('; ')
    const headers = {
      host: `${HOSTS[site]}:${this.facts.port}`,
      ...(cookie && { cookie }),
      ...(json !== undefined && { 'content-type': 'application/json' }),
      ...options.headers,
    }
    const method = options.method ?? (body === undefined ? 'GET' : 'POST')
    const response = await new Promise<IncomingMessage>((resolve, reject) => {
      request({ host: '127.0.0.1', port: this.facts.port, path, method, headers, agent: false }, resolve)
        .on('error', reject)
        .end(body)
    })
    const bytes = await buffer(response)
    return { status: response.statusCode ?? 0, headers: response.headers, bytes, text: bytes.toString() }
  }

  /** Calls an operation as a page would: resolves with its result, rejects with its refusal. */
  async call<T = unknown>(
    method: 'GET' | 'POST',
    name: string,
    { data, ...options }: RequestOptions & { data?: unknown } = {},
  ): Promise<T> {
    const payload = await toJSONAsync({ data })
    const query = method === 'GET' ? `?payload=${encodeURIComponent(JSON.stringify(payload))}` : ''
    const answer = await this.request(`/_serverFn/${operationId(name)}${query}`, {
      ...options,
      json: method === 'POST' ? payload : undefined,
      headers: { 'x-tsr-serverFn': 'true', ...options.headers },
    })
    if (answer.status !== 200) throw new Error(answer.text)
    if (answer.headers['x-tss-raw']) return JSON.parse(answer.text)
    const { result, error } = fromCrossJSON<{ result: T; error?: Error }>(JSON.parse(answer.text), {
      plugins: [errorPlugin],
    })
    if (error) throw error
    return result
  }
}
