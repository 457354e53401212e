import { afterAll, expect, test } from 'vitest'
import { auth } from './accounts/auth.ts'
import { seedPeople } from './accounts/seeded-people.ts'
import { readPublicPage } from './bio/public-page.ts'
import { joinedShops } from './community/community.ts'
import { startService, stopService } from './service.ts'
import { recordsOf } from './store/store.ts'

afterAll(stopService)

test('samples that are new to a data folder leave nothing for an account that was deleted there', async () => {
  const people = await seedPeople()
  const { internalAdapter } = await auth.$context
  for (const gone of [people.shop, people.owner]) await internalAdapter.deleteUser(gone)

  await startService()

  expect(readPublicPage('tasfirin')).toBeNull()
  expect(joinedShops()).toEqual([])
  expect([recordsOf(people.shop), recordsOf(people.owner)]).toEqual([{}, {}])
  expect(recordsOf(people.newcomer)).toHaveProperty('notification')
})
