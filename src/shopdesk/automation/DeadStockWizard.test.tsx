/*
 * Tests the clearance wizard with its server operations and result view replaced. The product's
 * price lives in `priceTl`, which the tests change to play a colleague's edit. `pickHoney` renders
 * the form and chooses the product, after which the tests compare the fields, the data sent and
 * the result shown.
 */
import type { ComponentProps } from 'react'
import { expect, test, vi } from 'vitest'
import { fire, press, renderWithData, see } from '#core/testing/render.tsx'
import { withFlags } from '#shopdesk/products/product-card.ts'
import type { CampaignResult } from './CampaignResult.tsx'
import { DeadStockWizard } from './DeadStockWizard.tsx'

/**
 * Read each time the products are listed, not when the mock is set up, so a change shows at the
 * next listing.
 */
let priceTl = 380
vi.mock('#shopdesk/products/operations.ts', () => ({
  listProductCards: async () => [{ id: 'bal', name: 'Çiçek balı', photo: '', ...withFlags({ priceTl }) }],
}))

/**
 * Vitest moves `vi.mock` calls to the top of the module, so a mock function that a factory reads
 * at once must be hoisted as well.
 */
const { startCampaign } = vi.hoisted(() => ({ startCampaign: vi.fn(async () => ({ jobId: '1' })) }))
vi.mock('./operations.ts', () => ({
  startDeadStockCampaignJob: startCampaign,
  logAutomationRun: async () => ({}),
}))
vi.mock('#core/operations/poll-job.ts', () => ({
  pollJobResult: async () => ({ campaignTitle: 'Son kalanlar', offerText: '', caption: '', hashtags: [] }),
}))
// Writes the handed-over product and card out as plain text, so that a test can look for them.
vi.mock('./CampaignResult.tsx', () => ({
  CampaignResult: ({ handOver, onAgain, children }: ComponentProps<typeof CampaignResult>) => (
    <>
      {handOver.product} {handOver.card} {children}
      <button onClick={onAgain}>Yeni Ürün</button>
    </>
  ),
}))

async function type(field: HTMLInputElement | undefined, text: string): Promise<void> {
  // Uses the prototype's setter because React puts its own on the field to track the value. Plain
  // assignment would update that record too, and React would then ignore the input event as no
  // change.
  Reflect.set(HTMLInputElement.prototype, 'value', text, field)
  await fire(field!, new Event('input', { bubbles: true }))
}

async function pickHoney(): Promise<HTMLElement> {
  const form = await renderWithData(<DeadStockWizard />)
  // The products arrive asynchronously, and the select cannot take the value `bal` before its
  // option is there.
  await see('Çiçek balı')
  const choice = form.querySelector('select')!
  choice.value = 'bal'
  await fire(choice, new Event('change', { bubbles: true }))
  return form
}

test('a campaign has the price that a colleague has changed, and stays that product’s while the form turns to another', async () => {
  const form = await pickHoney()
  // Changed after the choice, so the 395 TL expected below can only come from a later reading of
  // the price.
  priceTl = 395
  // Holds the start of the job open, so that the form can be edited while the campaign is under
  // way.
  const started = Promise.withResolvers<{ jobId: string }>()
  startCampaign.mockReturnValueOnce(started.promise)
  await press('Eritme Kampanyası Üret')
  await expect.poll(() => startCampaign).toHaveBeenCalledOnce()
  const data = {
    productTitle: 'Çiçek balı',
    daysInactive: 65,
    currentPrice: '395 TL',
    clearanceDiscount: 35,
  }
  expect(startCampaign).toHaveBeenCalledWith({ data })

  // The inputs stand in the order name, days, price, discount; the second and third are skipped.
  const [name, , , discount] = form.querySelectorAll('input')
  await type(name, 'Reçel')
  await type(discount, '50')
  started.resolve({ jobId: '1' })
  // Still honey with 35%, although the form by now says "Reçel" and 50.
  await see('Çiçek balı bal SON ŞANS KAMPANYASI %35 İNDİRİM')
  await press('Yeni Ürün')
  form.remove()
  // The variable is shared by the whole module, and the next test expects to begin at 380 TL.
  priceTl = 380
})

test('a chosen product’s price is the one that it has by now', async () => {
  const first = await pickHoney()
  const valuesIn = (form: Element) => Array.from(form.querySelectorAll('input'), ({ value }) => value)
  expect(valuesIn(first)).toEqual(['Çiçek balı', '65', '380 TL', '35'])

  priceTl = 420
  first.remove()
  // Rendered without choosing again: the product is still filled in from the removed form, but its
  // price is the new one.
  const later = await renderWithData(<DeadStockWizard />)
  await see('Çiçek balı')
  expect(valuesIn(later)).toEqual(['Çiçek balı', '65', '420 TL', '35'])

  await type(later.querySelector('input')!, 'Çiçek balı 450 g')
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
