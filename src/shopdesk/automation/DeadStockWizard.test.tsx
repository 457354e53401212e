import { expect, test, vi } from 'vitest'
import { fire, press, renderWithData, see } from '#core/testing/render.tsx'
import { withFlags } from '#shopdesk/products/product-card.ts'
import type { DeadStockRequest } from './campaign.ts'
import { DeadStockWizard } from './DeadStockWizard.tsx'

let priceTl = 380
vi.mock('#shopdesk/products/operations.ts', () => ({
  listProductCards: async () => [{ id: 'bal', name: 'Çiçek balı', photo: '', ...withFlags({ priceTl }) }],
}))

const { requests } = vi.hoisted(() => ({ requests: [] as DeadStockRequest[] }))
vi.mock('./queries.ts', () => ({
  clearanceMutation: () => ({
    async mutationFn(latest: () => Promise<DeadStockRequest>) {
      requests.push(await latest())
      return { campaignTitle: 'Son kalanlar', offerText: '', caption: '', hashtags: [] }
    },
  }),
}))
vi.mock('./CampaignResult.tsx', () => ({
  CampaignResult: ({ onAgain }: { onAgain: () => void }) => <button onClick={onAgain}>Yeni Ürün</button>,
}))

async function pickHoney(): Promise<HTMLElement> {
  const form = await renderWithData(<DeadStockWizard />)
  await see('Çiçek balı')
  const choice = form.querySelector('select')!
  choice.value = 'bal'
  await fire(choice, new Event('change', { bubbles: true }))
  return form
}

test('a price that a colleague changes beside the open form is the campaign’s', async () => {
  const form = await pickHoney()
  priceTl = 395
  await press('Eritme Kampanyası Üret')
  await see('Yeni Ürün')
  const asked = {
    productTitle: 'Çiçek balı',
    daysInactive: 65,
    currentPrice: '395 TL',
    clearanceDiscount: 35,
  }
  expect(requests).toEqual([asked])
  await press('Yeni Ürün')
  form.remove()
  priceTl = 380
})

test('a chosen product’s price is the one that it has by now', async () => {
  const first = await pickHoney()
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
