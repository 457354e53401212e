import { afterEach, expect, test, vi } from 'vitest'
import { z } from 'zod'
import { ask, configuredProviders } from './ask.ts'

afterEach(() => {
  vi.unstubAllEnvs()
  vi.unstubAllGlobals()
})

test('the installation’s Gemini key is asked first, and the other providers where it brings no answer', async () => {
  vi.stubEnv('GEMINI_FREE_API_KEY', 'free-key')
  vi.stubEnv('GROQ_API_KEY', 'groq-key')
  vi.spyOn(console, 'warn').mockReturnValue()
  let isDown = false
  const calls = vi.fn(async (url: string, _request: RequestInit) =>
    isDown && !url.includes('groq')
      ? new Response(null, { status: 429 })
      : Response.json({ choices: [{ message: { content: '{"text":"Sıcak simit"}' } }] }),
  )
  vi.stubGlobal('fetch', calls)
  const shape = z.object({ text: z.string() })

  expect(configuredProviders()).toEqual(['Gemini', 'Groq'])
  expect(await ask('Yaz', shape)).toMatchObject({ value: { text: 'Sıcak simit' }, provider: 'gemini' })
  expect(calls.mock.calls[0]?.[1].headers).toMatchObject({ Authorization: 'Bearer free-key' })
  isDown = true
  expect((await ask('Yaz', shape))?.provider).toBe('groq')
})
