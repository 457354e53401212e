import { type Env, readSetting } from './catalog.ts'

/** What each provider writes with, and what it reads photos with. */
export const MODELS = {
  gemini: ['gemini-3.5-flash-lite', 'gemini-3.5-flash-lite'],
  groq: ['openai/gpt-oss-120b', 'qwen/qwen3.6-27b'],
  cloudflare: ['@cf/google/gemma-4-26b-a4b-it', '@cf/google/gemma-4-26b-a4b-it'],
  huggingface: ['meta-llama/Llama-3.1-8B-Instruct', 'meta-llama/Llama-3.1-8B-Instruct'],
  mistral: ['mistral-small-latest', 'mistral-small-latest'],
} as const

/** A setting such as `GROQ_MODEL` or `GROQ_VISION_MODEL` chooses another. */
export function modelOf(id: keyof typeof MODELS, hasPhoto: boolean, env: Env): string {
  const name = `${id.toUpperCase()}_${hasPhoto ? 'VISION_MODEL' : 'MODEL'}`
  return readSetting(env, name) || MODELS[id][hasPhoto ? 1 : 0]
}

/** The least that those which think before they answer let themselves be told. Any other model refuses the word. */
const LEAST_THOUGHT = [
  [/gpt-oss/, 'low'],
  [/qwen3/, 'none'],
  [/gemini/, 'minimal'],
] as const

/** Somebody is waiting for the text. */
export function thoughtFor(model: string) {
  const effort = LEAST_THOUGHT.find(([name]) => name.test(model))?.[1]
  return effort && { reasoning_effort: effort }
}
