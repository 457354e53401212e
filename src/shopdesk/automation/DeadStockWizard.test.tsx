import { expect, test, vi } from 'vitest'
import { fire, renderWithData, see } from '#core/testing/render.tsx'
import { withFlags } from '#shopdesk/products/product-card.ts'
import { DeadStockWizard } from './DeadStockWizard.tsx'

let priceTl = 380
vi.mock('#shopdesk/products/operations.ts', () => ({
  listProductCards: async () => [{ id: 'bal', name: 'Çiçek balı', photo: '', ...withFlags({ priceTl }) }],
}))

test('a chosen product’s price is the one that it has by now', async () => {
  const first = await renderWithData(<DeadStockWizard />)
  await see('Çiçek balı')
  const choice = first.querySelector('select')!
  choice.value = 'bal'
  await fire(choice, new Event('change', { bubbles: true }))
  const valuesIn = (form: Element) => Array.from(form.querySelectorAll('input'), ({ value }) => value)
  expect(valuesIn(first)).toEqual(['Çiçek balı', '65', '380 TL', '35'])

  priceTl = 420
  first.remove()
  const later = await renderWithData(<DeadStockWizard />)
  await see('Çiçek balı')
  expect(valuesIn(later)).toEqual(['Çiçek balı', '65', '420 TL', '35'])

  const name = later.querySelector('input')
  Reflect.set(HTMLInputElement.prototype, 'value', 'Çiçek balı 450 g', name)
  await fire(name, new Event('input', { bubbles: true }))
  expect(valuesIn(later), 'a better name takes no price away').toEqual([
    'Çiçek balı 450 g',
    '65',
    '420 TL',
    '35',
  ])
})
