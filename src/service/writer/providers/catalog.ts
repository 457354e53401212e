/**
 * Lists the outside services and works out which of them can be used, and in what order, for a
 * kind of work. Settings are read through readSetting, so a blank value counts as missing wherever
 * a service is checked. A request for providers passes through sortedProviders, which picks by
 * mode and sorts by preference, and then loses those that are switched off or lack a setting.
 */
export interface AiProvider {
  id: string
  label: string
  kind: 'text' | 'place' | 'stock' | 'translate'
  /** The settings it needs, its key the last. */
  env: string[]
  /** Whether it can read a photo. */
  vision: boolean
}

export interface ProviderPreference {
  id: string
  enabled?: boolean
  sort?: number
}

export type Env = Record<string, string | undefined>

type ProviderMode = AiProvider['kind'] | 'vision'

function provider(
  id: string,
  label: string,
  kind: AiProvider['kind'],
  env: string[] = [],
  { vision = false } = {},
): AiProvider {
  return { id, label, kind, env, vision }
}

const SEES = { vision: true }

/** The outside services, in the default order of preference. */
export const AI_PROVIDERS: readonly AiProvider[] = [
  provider('gemini', 'Gemini', 'text', ['GEMINI_API_KEY'], SEES),
  provider('openrouter', 'OpenRouter', 'text', ['OPENROUTER_API_KEY'], SEES),
  provider('groq', 'Groq', 'text', ['GROQ_API_KEY'], SEES),
  provider(
    'cloudflare',
    'Cloudflare Workers AI',
    'text',
    ['CLOUDFLARE_ACCOUNT_ID', 'CLOUDFLARE_API_TOKEN'],
    SEES,
  ),
  provider('huggingface', 'Hugging Face', 'text', ['HF_TOKEN'], SEES),
  provider('mistral', 'Mistral', 'text', ['MISTRAL_API_KEY']),
  provider('pollinations', 'Pollinations', 'text'),
  provider('nominatim', 'OpenStreetMap Nominatim', 'place'),
  provider('photon', 'Photon', 'place'),
  provider('pexels', 'Pexels', 'stock', ['PEXELS_API_KEY']),
  provider('unsplash', 'Unsplash', 'stock', ['UNSPLASH_ACCESS_KEY']),
  provider('pixabay', 'Pixabay', 'stock', ['PIXABAY_API_KEY']),
  provider('mymemory', 'MyMemory', 'translate'),
]

/**
 * Tried only when the first name is unset or blank.
 */
const SECOND_NAMES: Env = { GEMINI_API_KEY: 'gemini_api', HF_TOKEN: 'HUGGINGFACE_API_KEY' }

/** A setting under either of its names, trimmed; empty when it is not set. */
export function readSetting(env: Env, name: string): string {
  return env[name]?.trim() || env[SECOND_NAMES[name] ?? name]?.trim() || ''
}

/**
 * Three names are tried in turn: GEMINI_FREE_API_KEY, GEMINI_API_KEY and, as the second name of
 * that one, gemini_api.
 */
export function readGeminiFreeKey(env: Env): string {
  return readSetting(env, 'GEMINI_FREE_API_KEY') || readSetting(env, 'GEMINI_API_KEY')
}

export function readGeminiPaidKey(env: Env): string {
  return readSetting(env, 'GEMINI_PAID_API_KEY')
}

/**
 * A service with an empty list of settings, such as Photon, counts as configured, for every() is
 * true of an empty list.
 */
export const isProviderConfigured = (provider: AiProvider, env: Env) =>
  provider.env.every((name) => readSetting(env, name))

export function preferenceOf(
  provider: AiProvider,
  prefs: readonly ProviderPreference[],
): ProviderPreference | undefined {
  return prefs.find((preference) => preference.id === provider.id)
}

function sortedProviders(mode: ProviderMode, prefs: readonly ProviderPreference[]): AiProvider[] {
  // A chosen sort competes with list positions. Mistral with sort 2 ties with Groq at index 2, and
  // the ids then put groq first.
  const rank = (provider: AiProvider) => preferenceOf(provider, prefs)?.sort ?? AI_PROVIDERS.indexOf(provider)
  // filter() returns a new array, so sorting it leaves AI_PROVIDERS and its default order alone.
  return AI_PROVIDERS.filter((provider) =>
    mode === 'vision' ? provider.vision : provider.kind === mode,
  ).sort((a, b) => rank(a) - rank(b) || a.id.localeCompare(b.id))
}

export function availableProviders(
  mode: ProviderMode,
  prefs: readonly ProviderPreference[],
  env: Env,
): AiProvider[] {
  return sortedProviders(mode, prefs).filter((provider) => {
    const preference = preferenceOf(provider, prefs)
    // A provider without a preference is on, but one whose preference does not say `enabled: true`
    // is off.
    return (!preference || preference.enabled === true) && isProviderConfigured(provider, env)
  })
}
