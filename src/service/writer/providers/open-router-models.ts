/*
 * Decides which OpenRouter models to try, and in what order. Models named in the settings win;
 * otherwise the free ones are fetched, sorted by context length and kept in a module-wide cache
 * for six hours. The result is never empty, since a default model stands in for both kinds of
 * request.
 */
import { HOUR_MS } from '#locale/dates.ts'
import { type Env, readSetting } from './catalog.ts'
import { dig, providerUrl } from './request.ts'

/** OpenRouter's own choice among its free models. */
const ANY_FREE_MODEL = 'openrouter/free'
const FALLBACK_VISION_MODEL = 'google/gemma-3-27b-it:free'
const LIST_TIMEOUT_MS = 8000
const CACHE_MS = 6 * HOUR_MS

interface FreeModel {
  id: string
  contextLength: number
  sees: boolean
}

let cache: { filledAt: number; models: FreeModel[] } | undefined

function readModel(entry: unknown): FreeModel {
  const modalities = dig(entry, 'architecture', 'input_modalities')
  // Nothing in the entry is taken for granted: a missing length becomes 0, and without a list of
  // modalities the model counts as blind.
  return {
    id: String(dig(entry, 'id')),
    contextLength: Number(dig(entry, 'context_length')) || 0,
    sees: Array.isArray(modalities) && modalities.includes('image'),
  }
}

async function fetchFreeModels(key: string, env: Env): Promise<FreeModel[]> {
  const response = await fetch(providerUrl('openrouter', '/api/v1/models', env), {
    headers: key ? { Authorization: `Bearer ${key}` } : {},
    signal: AbortSignal.timeout(LIST_TIMEOUT_MS),
  })
  const entries = dig(await response.json(), 'data')
  return (Array.isArray(entries) ? entries : [])
    .map(readModel)
    .filter((model) => model.id.endsWith(':free'))
    .sort((a, b) => b.contextLength - a.contextLength)
}

/** A failed fetch is kept like a good one, so that a provider in trouble is not asked at every call. */
async function cachedFreeModels(key: string, env: Env): Promise<FreeModel[]> {
  if (!cache || Date.now() - cache.filledAt > CACHE_MS) {
    // The empty list makes callers fall back on the default models until the cache runs out.
    const models = await fetchFreeModels(key, env).catch(() => [])
    cache = { filledAt: Date.now(), models }
  }
  return cache.models
}

export async function openRouterFreeModels(key: string, vision: boolean, env: Env): Promise<string[]> {
  let ids = readSetting(env, vision ? 'OPENROUTER_VISION_MODELS' : 'OPENROUTER_MODELS')
    .split(',')
    .map((id) => id.trim())
    .filter(Boolean)
  if (ids.length === 0) {
    ids = (await cachedFreeModels(key, env)).filter((model) => model.sees || !vision).map((model) => model.id)
  }
  if (vision) return ids.length > 0 ? ids : [FALLBACK_VISION_MODEL]
  // The router goes first, and is removed from the rest so that it does not use up two tries.
  return [ANY_FREE_MODEL, ...ids.filter((id) => id !== ANY_FREE_MODEL)]
}
