import { DAY_MS } from '#locale/dates.ts'
import { SERVICE, type ServiceId, shopOwnedBy, type UserId } from '#service/store/owner.ts'
import { deriveSecret } from '#service/store/secret.ts'
import { collection, transaction } from '#service/store/store.ts'
import { updateAccount } from './account.ts'
import { auth } from './auth.ts'
import { PEOPLE, PERSON_NAMES, type SeededPerson, type PersonName } from './people.ts'

/** User ids by person. A row outlives its account, so that a deleted person stays deleted. */
const seeded = collection<UserId, ServiceId>('seeded-person')
/** Marks of the hashes that proved to be of a first password. Verifying them all would slow every start. */
const verified = collection<string, ServiceId>('first-password-mark')

function firstPassword(name: PersonName): string {
  return deriveSecret(`password of ${name}`)
    .slice(0, 12)
    .replace(/(.{4})(?!$)/g, '$1-')
}

async function passwordHashOf(id: string): Promise<string | undefined> {
  const logins = await (await auth.$context).internalAdapter.findAccounts(id)
  return logins.find((login) => login.providerId === 'credential')?.password ?? undefined
}

/** Each step may be found done: an earlier start can have been stopped between them. */
async function createPerson(name: PersonName): Promise<string> {
  const { email, account, ageDays = 0 }: SeededPerson = PEOPLE[name]
  const createdAt = new Date(Date.now() - ageDays * DAY_MS)
  const { internalAdapter, password } = await auth.$context
  const { id } =
    (await internalAdapter.findUserByEmail(email))?.user ??
    (await internalAdapter.createUser(
      { email, name: account.fullName, emailVerified: true, createdAt },
      { method: 'seed' },
    ))
  if (!(await passwordHashOf(id))) {
    const hash = await password.hash(firstPassword(name))
    await internalAdapter.linkAccount({ userId: id, accountId: id, providerId: 'credential', password: hash })
  }
  return id
}

export async function seedPeople(): Promise<Record<PersonName, UserId>> {
  const entries = await Promise.all(
    PERSON_NAMES.map(async (name) => [name, seeded.get(SERVICE, name) ?? (await createPerson(name))]),
  )
  const ids = Object.fromEntries(entries) as Record<PersonName, UserId>
  transaction(() => {
    for (const name of PERSON_NAMES) {
      if (seeded.get(SERVICE, name)) continue
      updateAccount(ids[name], {
        ...PEOPLE[name].account,
        memberOf: name === 'member' ? shopOwnedBy(ids.shop) : null,
      })
      seeded.put(SERVICE, name, ids[name])
    }
  })
  return ids
}

async function isFirstPassword(name: PersonName, hash: string): Promise<boolean> {
  const mark = deriveSecret(`mark of ${hash}`)
  if (verified.get(SERVICE, name) === mark) return true
  const isFirst = await (await auth.$context).password.verify({ hash, password: firstPassword(name) })
  if (isFirst) verified.put(SERVICE, name, mark)
  return isFirst
}

/** A line for each seeded person who still exists; the password shows until it was changed. */
export async function whoCanSignIn(): Promise<string[]> {
  const lines = await Promise.all(
    PERSON_NAMES.map(async (name) => {
      const hash = await passwordHashOf(seeded.get(SERVICE, name) ?? '')
      if (!hash) return []
      const shown = (await isFirstPassword(name, hash)) ? firstPassword(name) : '(changed)'
      return `  ${PEOPLE[name].email.padEnd(20)}${shown.padEnd(16)}${PEOPLE[name].role}`
    }),
  )
  return ['Sign in as', ...lines.flat()]
}
