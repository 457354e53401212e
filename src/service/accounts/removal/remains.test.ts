/*
 * Searches the raw data files for words of removed accounts, since a deleted record can leave its
 * bytes behind. emptyLogs is the quick pass and rewriteFiles the thorough one. The second test
 * relies on the first, whose rewrite left the record that makes rewriteFiles return early.
 */
import { expect, test } from 'vitest'
import { removeAccount } from '#service/accounts/removal/remove-account.ts'
import { DATA_DIR, openDatabase } from '#service/store/data-dir.ts'
import { SERVICE } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { makeJob } from '#tests/kit/make-job.ts'
import { storedIn } from '#tests/kit/stored.ts'
import { emptyLogs, rewriteFiles } from './remains.ts'

const letters = collection<string>('test-letter')
const isReadable = (words: string) => storedIn(DATA_DIR).includes(words)

test('a deleted account’s messages are soon gone from the data files, and all remains with the next start', async () => {
  const [stays, goes] = [makeActor(), makeActor()]
  // The ids of the account that goes repeat: 0 to 599 are written three times, 600 to 1699 twice,
  // with changing lengths. So older versions lie scattered between the letters that stay.
  for (let n = 0; n < 4000; n++) {
    letters.put(stays.workspaceId, `${n}`, 'open on Sunday?'.repeat(1 + (n % 40)))
    letters.put(goes.workspaceId, `${n % 1700}`, 'a customer wrote this'.repeat(1 + (n % 37)))
  }
  letters.put(goes.workspaceId, 'last', 'the last letter')
  await removeAccount(goes, 'sil')

  await emptyLogs.run(makeJob(SERVICE, null))
  expect(isReadable('the last letter')).toBe(false)
  expect(isReadable('open on Sunday?')).toBe(true)

  await rewriteFiles()
  expect(isReadable('a customer wrote this')).toBe(false)
})

test('what an earlier release has deleted goes too, and the files are written anew only after a removal', async () => {
  const earlier = openDatabase('records.sqlite')
  // With secure_delete off, SQLite leaves the bytes of a deleted row in the file.
  earlier.exec(`PRAGMA secure_delete = OFF;
    INSERT INTO records VALUES ('test-letter', 'somebody', 'old', '', NULL, 'deleted long ago');
    DELETE FROM records WHERE id = 'old'`)
  await emptyLogs.run(makeJob(SERVICE, null))
  await rewriteFiles()
  expect(isReadable('deleted long ago')).toBe(true)

  // Anybody's removal will do, as noteRemoval clears the one record for all files.
  await removeAccount(makeActor(), 'sil')
  await rewriteFiles()
  expect(isReadable('deleted long ago')).toBe(false)
})
