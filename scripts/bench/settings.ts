/*
 * Compares the composer's start for an account with twenty saved templates and for one that was
 * given none here. The templates are stored first, then both accounts open the page in alternating
 * turns, each time as a new visitor. The size of the profile answer is reported too, as it would
 * show whether the images travel with it.
 */
import { randomBytes } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { nameField } from '../../tests/kit/composer.ts'
import { median } from '../../tests/kit/measuring.ts'
import { newVisitor, open, PHONE } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'

const TEMPLATES = 20
const TURNS = 7

/** Whether saved templates slow the composer's start. The script weight of the settings is a row of `pages`. */
export const measure: Measure = async ({ app, browser }) => {
  const png = await readFile(new URL('../../tests/fixtures/photos/quarters.png', import.meta.url))
  // Random bytes after the picture bring it past 1 MB and cannot be compressed away. As base64 it
  // grows by a third, to over 1.3 million characters.
  const imageData = `data:image/png;base64,${Buffer.concat([png, randomBytes(1e6)]).toString('base64')}`
  for (let count = 1; count <= TEMPLATES; count++) {
    await app.call('POST', 'addPostTemplate', {
      as: 'shop',
      data: { name: `Şablon ${count}`, imageData, isDefault: true },
    })
  }

  // The clock starts after the visitor is made and stops when the name field shows.
  async function timeStart(as: 'shop' | 'owner'): Promise<number> {
    const page = await newVisitor(browser, app, { as, viewport: PHONE })
    const start = performance.now()
    await open(page, '/create')
    await nameField(page).waitFor()
    const took = performance.now() - start
    await page.context().close()
    return took
  }

  // In turns, so that a busy machine slows both alike.
  const turns = []
  for (let turn = 0; turn < TURNS; turn++)
    turns.push({ none: await timeStart('owner'), full: await timeStart('shop') })
  const [full, none] = [median(turns.map((turn) => turn.full)), median(turns.map((turn) => turn.none))]
  const profile = JSON.stringify(await app.call('GET', 'getProfile', { as: 'shop' }))

  return [
    {
      what: `/create until usable, ${TEMPLATES} templates of 1 MB against none`,
      measured: `${Math.round(full)} ms / ${Math.round(none)} ms = ${(full / none).toFixed(2)}`,
      aim: '1.2',
    },
    { what: 'the profile with them', measured: `${(profile.length / 1000).toFixed(1)} KB`, aim: '' },
  ]
}
