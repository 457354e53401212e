/*
 * Runs the real start against a data folder and looks at what the samples leave behind. The first
 * test breaks the start at the first seed's mark, so no seed counts as sown, and the start in the
 * second test still has all of them to sow.
 */
import { afterAll, expect, test } from 'vitest'
import { recordsOf } from '#tests/kit/handed-data.ts'
import { auth } from './accounts/auth.ts'
import { seedPeople } from './accounts/seeded-people.ts'
import { readPublicPage } from './bio/public-page.ts'
import { joinedShops } from './community/community.ts'
import { startService, stopService } from './service.ts'
import { openDatabase } from './store/data-dir.ts'

afterAll(stopService)

test('a start that ends within a sample leaves nothing of it, or the next one would sow it twice', async () => {
  const disk = openDatabase('records.sqlite')
  // A seed's mark is written after its own records, so failing there shows that the records go
  // back with it.
  disk.exec(`CREATE TRIGGER ended BEFORE INSERT ON records WHEN NEW.kind = 'seed'
    BEGIN SELECT RAISE(ABORT, 'ended'); END`)
  await expect(startService()).rejects.toThrow('ended')
  disk.exec('DROP TRIGGER ended')
  expect(readPublicPage('tasfirin')).toBeNull()
})

test('samples that are new to a data folder leave nothing for an account that was deleted there', async () => {
  const people = await seedPeople()
  const { internalAdapter } = await auth.$context
  for (const gone of [people.shop, people.owner]) await internalAdapter.deleteUser(gone)

  await startService()

  expect(readPublicPage('tasfirin')).toBeNull()
  expect(joinedShops()).toEqual([])
  expect([recordsOf(people.shop), recordsOf(people.owner)]).toEqual([{}, {}])
  // The account that was kept does have records, so the empty results above are not due to a start
  // that sowed nothing.
  expect(recordsOf(people.newcomer)).toHaveProperty('notification')
})
