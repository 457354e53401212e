/*
 * Takes in the two forms of audience-forms.ts and stores their counts. Each handler checks its
 * whole input before it writes, so a refused form changes nothing, and then redirects with 303, so
 * that reloading the page does not post again.
 */
import { Refusal } from '#core/operations/refusal.ts'
import { everyConnection } from '#service/connections/connections.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { sandboxAddress } from '#service/http/address.ts'
import { redirectTo } from '#service/http/answers.ts'
import { readForm } from '#service/http/body.ts'
import { MOST_PEOPLE } from './audience-forms.ts'
import { accountKey, hasAudience, NO_AUDIENCE, setFollowers } from './audience.ts'
import { copies, FIGURE_NAMES, type SetFigures } from './copies.ts'

const NO_COUNT = {
  tr: 'Sıfır ya da bir tam sayı yaz.',
  en: 'Enter zero or a whole number.',
}

function countIn(form: URLSearchParams, name: string): number {
  // A missing field becomes an empty text, which the pattern refuses along with "-1", "1.5" and
  // "+5". "007" passes as 7.
  const typed = form.get(name) ?? ''
  if (!/^\d+$/.test(typed) || Number(typed) > MOST_PEOPLE) throw new Refusal(NO_COUNT)
  return Number(typed)
}

async function takeFigures({ request, params: { id = '' }, locale }: Call): Promise<Response> {
  const form = await readForm(request)
  const found = copies.findByKey(id)
  if (!found || !hasAudience(found.value)) throw new Refusal(NO_AUDIENCE, 404)
  const figures: SetFigures = {}
  // An empty field is skipped, and the set is built anew, so clearing a field removes that figure.
  // A typed "0" is a non-empty text and is stored as a real zero.
  for (const name of FIGURE_NAMES) if (form.get(name)) figures[name] = countIn(form, name)
  copies.put(found.owner, id, { ...found.value, figures })
  return redirectTo(`/copies/${id}?lang=${locale}`, 303)
}

async function takeFollowers({ request, locale }: Call): Promise<Response> {
  const form = await readForm(request)
  const count = countIn(form, 'followers')
  // The same account may be connected in more than one workspace; the count is then set in each of
  // them.
  const linked = everyConnection().filter(
    ({ value }) => hasAudience(value) && accountKey(value) === form.get('account'),
  )
  if (!linked.length) throw new Refusal(NO_AUDIENCE, 404)
  for (const { owner, value } of linked) setFollowers(owner, value, count, Date.now())
  return redirectTo(`/?lang=${locale}`, 303)
}

export const handlers: Handlers = {
  addresses: [
    sandboxAddress('POST', '/copies/:id/figures', takeFigures),
    sandboxAddress('POST', '/followers', takeFollowers),
  ],
}
