import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { startApp } from './kit/app.ts'
import { ownApp, sharedApp } from './kit/journey.ts'

test('a stop loses nothing, and a first password is shown until it is changed', async () => {
  const app = await ownApp()
  const { password } = app.credentials('shop')
  expect(app.output).toContain(app.url('', 'tarvik'))
  expect(password).not.toBe(sharedApp.credentials('shop').password)

  await app.call('POST', 'savePhone', { as: 'newcomer', data: { phone: '0532 111 22 33' } })
  await app.call('POST', 'disconnectAccount', { as: 'shop', data: 'x' })
  await app.request('/api/auth/change-password', {
    as: 'shop',
    json: { currentPassword: password, newPassword: 'yepyeni-bir-sifre' },
    headers: { origin: app.url('') },
  })
  expect(await app.halt('SIGINT')).toBe(0)
  await app.restart()

  expect(await app.call('GET', 'getAccountHome', { as: 'newcomer' })).toMatchObject({ phone: '905321112233' })
  expect(await app.call('GET', 'listConnections', { as: 'member' })).not.toContainEqual(
    expect.objectContaining({ platform: 'x' }),
  )
  expect(app.output).not.toContain(password)
  expect(app.output).toContain(app.credentials('newcomer').password)

  const { dataDir } = app.facts
  for (const file of readdirSync(dataDir).filter((name) => name.includes('.sqlite'))) {
    expect(readFileSync(join(dataDir, file)).includes(app.credentials('newcomer').password), file).toBe(false)
  }
})

test.each([
  [{ PORT: String(sharedApp.facts.port) }, /^Port \d+ is taken\.[^\n]*\n$/],
  [{ PORT: 'abc' }, /^PORT must be a number[^\n]*\n$/],
  [{ DATA_DIR: import.meta.filename }, /^The data file .* cannot be opened[^\n]*\n$/],
])('a start with %j fails in one sentence', async (settings, sentence) => {
  await expect(startApp(settings)).rejects.toThrow(sentence)
})
