import type { ZodType } from 'zod'
import { errorMessage } from '#core/errors/error-kinds.ts'
import { withoutCustomers } from '#service/inbox/customer-names.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { noteOwnKey, ownKeysOf } from './own-keys.ts'
import { callWithOwnKey, isReady } from './providers/call-provider.ts'
import { AI_PROVIDERS, readGeminiFreeKey } from './providers/catalog.ts'
import { askInTurn, chainOrder, type ChainAnswer } from './providers/chain.ts'

/** For all providers together. Somebody is waiting, and the own writer answers at once. */
const PATIENCE_MS = 20_000

export interface AskOptions {
  /** As a data URL. Only providers that can see are asked then. */
  photo?: string
  /** For a longer wait, or one that several questions share. */
  deadline?: AbortSignal
  /** The shop for which a text is written: its own keys are tried first. */
  shop?: WorkspaceId
}

interface Answer<Value> extends Omit<ChainAnswer, 'text'> {
  value: Value
}

export const BUSY = {
  tr: 'Yapay zekâ şu an yoğun. Bir dakika sonra yeniden dene.',
  en: 'The AI is busy right now. Try again in a minute.',
}

function providersInOrder(vision: boolean) {
  const chain = chainOrder({ vision, env: process.env })
  const gemini = AI_PROVIDERS.filter(({ id }) => id === 'gemini' && readGeminiFreeKey(process.env))
  return [...gemini, ...chain]
}

/** The providers that have their keys, by name, in the order in which they are asked. */
export const configuredProviders = (vision = false) => providersInOrder(vision).map(({ label }) => label)

/** Whether nobody was asked because all have had their calls of this minute, or rest. */
export function isBusy(vision = false): boolean {
  const providers = providersInOrder(vision)
  return providers.length > 0 && !providers.some(({ id }) => isReady(id, process.env))
}

export function hasProvider(shop?: WorkspaceId, vision = false): boolean {
  return configuredProviders(vision).length > 0 || (shop !== undefined && ownKeysOf(shop).length > 0)
}

export const canSeePhotos = (shop?: WorkspaceId) => hasProvider(shop, true)

/**
 * Asks the providers for JSON of a shape, until one gives it. Plain words are no answer, for they may be an apology or a
 * preamble. Nothing comes back without keys, or without such an answer in time. A failure goes to the log.
 */
export async function ask<Value>(
  question: string,
  shape: ZodType<Value>,
  { photo, deadline = AbortSignal.timeout(PATIENCE_MS), shop }: AskOptions = {},
): Promise<Answer<Value> | undefined> {
  const prompt = shop ? withoutCustomers(shop, question) : question
  let usable: Answer<Value> | undefined
  const accepts = (answer: ChainAnswer) => (usable = readAnswer(answer, shape)) !== undefined

  for (const own of shop ? ownKeysOf(shop) : []) {
    try {
      const completion = await callWithOwnKey(own, prompt, photo, deadline)
      noteOwnKey(own)
      if (accepts({ ...completion, provider: own.provider })) return usable
    } catch (error) {
      console.warn(`A shop's own key for ${own.provider} brought no answer: ${errorMessage(error)}`)
      noteOwnKey(own, error)
    }
  }

  const vision = photo !== undefined
  await askInTurn(providersInOrder(vision), {
    prompt,
    vision,
    imageDataUrl: photo,
    env: process.env,
    deadline,
    accepts,
    onError: (id, reason) => console.warn(`The AI provider ${id} failed: ${reason}`),
  })
  return usable
}

function readAnswer<Value>(answer: ChainAnswer, shape: ZodType<Value>): Answer<Value> | undefined {
  const { success, data, error } = shape.safeParse(jsonIn(answer.text))
  if (success) return { value: data, provider: answer.provider, tokens: answer.tokens }
  const reason = error.issues[0]?.message
  console.warn(`The AI provider ${answer.provider} did not answer what it was asked: ${reason}`)
  return undefined
}

const TEXT_OR_LAST_COMMA = /"(?:\\.|[^"\\])*"|,(?=\s*[}\]])/gs
/** No other sign may stand behind a backslash. */
const ESCAPED = /\\(?!["\\/bfnrt]|u[\da-f]{4})(.)|(\\.)/gis
const asJson = (found: string) =>
  found
    .replace(/^,$/, '')
    .replace(ESCAPED, (_, wrong?: string, right = '') => wrong ?? right)
    .replace(/[\n\r\t]/g, (sign) => JSON.stringify(sign).slice(1, -1))

/**
 * Models like to think aloud first, to wrap their JSON in a code fence or a friendly sentence, and to break the lines of
 * its texts, and to write "İzmir\\'de".
 */
function jsonIn(text: string): unknown {
  const said = text.slice(text.lastIndexOf('</think>') + 1)
  try {
    return JSON.parse(
      said.slice(said.indexOf('{'), said.lastIndexOf('}') + 1).replace(TEXT_OR_LAST_COMMA, asJson),
    )
  } catch {
    return undefined
  }
}
