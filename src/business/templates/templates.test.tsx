/*
 * Pins down how a shop's template choice is stored and read back, and when the picker draws its
 * previews. The first two tests put text or written choices into local storage and read them
 * through `customizationOf`. The last one renders the picker inside a small parent that holds its
 * state, with media jobs that finish when the test says so. That control over the finishing order
 * is what lets it check a late answer.
 */
import { act, useState } from 'react'
import { expect, onTestFinished, test, vi } from 'vitest'
import type { Entitlement } from '#core/session/account.ts'
import { button, press, render } from '#core/testing/render.tsx'
import { DEFAULT_TEMPLATE_COLORS } from '#media/templates/catalog.ts'
import type { TemplatePreviews } from '#media/templates/previews.ts'
import {
  customizationOf,
  readTemplateChoices,
  writeTemplateAutoColor,
  writeTemplateCustomization,
} from './template-customization.ts'
import { TemplatePicker } from './TemplatePicker.tsx'

/**
 * Holds the finishing function of each started job, in the order of starting. It has to be
 * hoisted, because `vi.mock` is moved above the imports and its factory uses this list.
 */
const drawings = vi.hoisted(() => [] as ((previews: TemplatePreviews) => void)[])
vi.mock('#media/worker/client.ts', () => ({
  runMediaJob: () => new Promise((finish) => drawings.push(finish)),
}))

const BAKERY = { shopId: 'bakery' } as Entitlement
const KEY = 'pelora-template-customization'
const readTemplateCustomization = () => customizationOf(readTemplateChoices(BAKERY))
const DEFAULTS = { layoutId: 1, ...DEFAULT_TEMPLATE_COLORS, autoColor: true }

// A broken text gives the plain defaults. Layout 57 comes back as 40, and the number and the empty
// text given as colours fall back to the default colours. A stored colour without a stored switch
// reads as `autoColor: false`, whereas the defaults have it on.
test.each([
  ['{broken', {}],
  ['{"layoutId":57,"lineColor":7,"bandColor":""}', { layoutId: 40 }],
  ['{"layoutId":7,"lineColor":"#000000"}', { layoutId: 7, lineColor: '#000000', autoColor: false }],
])('the stored choice %s is read safely', (stored, read) => {
  localStorage.setItem(KEY, stored)
  expect(readTemplateCustomization()).toEqual({ ...DEFAULTS, ...read })
})

test('the switch for automatic colours is merged in, and a full write drops it', () => {
  writeTemplateCustomization(BAKERY, { ...DEFAULTS, layoutId: 3 })
  writeTemplateAutoColor(BAKERY, false)
  expect(readTemplateCustomization()).toMatchObject({ layoutId: 3, autoColor: false })
  // Writes back what was just read, with `autoColor: false` in it. The stored text must then hold
  // the layout and the three colours, and no switch.
  writeTemplateCustomization(BAKERY, readTemplateCustomization())
  expect(JSON.parse(localStorage.getItem(KEY)!)).toEqual({ layoutId: 3, ...DEFAULT_TEMPLATE_COLORS })
})

test('the picker draws again only for new details, and drops previews that come too late', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const settle = () => act(() => vi.runAllTimersAsync())
  function Settings() {
    const [layoutId, setLayoutId] = useState(1)
    const [businessName, setBusinessName] = useState('Fırın')
    return (
      <>
        <TemplatePicker value={layoutId} onChange={setLayoutId} data={{ businessName }} />
        <button onClick={() => setBusinessName('Taş Fırın')}>rename</button>
      </>
    )
  }
  const page = await render(<Settings />)
  await settle()
  await press('16. Lüks')
  await settle()
  expect(button('16. Lüks').getAttribute('aria-pressed')).toBe('true')
  // Choosing layout 16 changes `value` but not `data`, so the count of jobs stays at one.
  expect(drawings).toHaveLength(1)

  await press('rename')
  await settle()
  // The second job finishes before the first, so the old pictures arrive last and must not replace
  // the new ones.
  await act(async () => drawings[1]?.({ 1: '/new.jpg' }))
  await act(async () => drawings[0]?.({ 1: '/old.jpg' }))
  expect(page.querySelector('img')?.getAttribute('src')).toBe('/new.jpg')
})
