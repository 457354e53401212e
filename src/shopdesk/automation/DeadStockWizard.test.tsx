import { expect, test, vi } from 'vitest'
import { fire, press, renderWithData, see } from '#core/testing/render.tsx'
import { withFlags } from '#shopdesk/products/product-card.ts'
import { DeadStockWizard } from './DeadStockWizard.tsx'

let priceTl = 380
vi.mock('#shopdesk/products/operations.ts', () => ({
  listProductCards: async () => [{ id: 'bal', name: 'Çiçek balı', photo: '', ...withFlags({ priceTl }) }],
}))

vi.mock('./queries.ts', () => ({
  clearanceMutation: () => ({
    mutationFn: async () => ({ campaignTitle: 'Son kalanlar', offerText: '', caption: '', hashtags: [] }),
  }),
}))
vi.mock('./CampaignResult.tsx', () => ({
  CampaignResult: ({ onAgain }: { onAgain: () => void }) => <button onClick={onAgain}>Yeni Ürün</button>,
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
  await press('Eritme Kampanyası Üret')
  await see('Yeni Ürün')
  await press('Yeni Ürün')
  expect(valuesIn(later), 'the next product begins with nothing of the last one').toEqual([
    '',
    '65',
    '',
    '35',
  ])
})
