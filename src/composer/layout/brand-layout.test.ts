import { expect, test } from 'vitest'
import type { BusinessProfile, ProfileRead } from '#business/business-profile.ts'
import { type Draft, EMPTY_DRAFT } from '#composer/draft/draft.ts'
import { brandLayoutOf, drawnTemplate } from './brand-layout.ts'

const TEMPLATES = [
  { id: 'logo', name: 'Logo', imageData: '', isDefault: false },
  { id: 'lüks', name: 'Lüks', imageData: '', isDefault: true, customLook: true },
]

const shopWith = (profile: Partial<BusinessProfile>) => ({ profile, templates: TEMPLATES }) as ProfileRead

test.each<[string, Partial<Draft>, Partial<BusinessProfile>, string | undefined]>([
  ['the default template', {}, {}, 'lüks'],
  ['the layout, when that is locked', {}, { templateLocked: true }, undefined],
  ['the layout, in a frame that the template was not drawn for', { formatChoice: 'story' }, {}, undefined],
  [
    'what was chosen for it',
    { useBuiltInLayout: false, templateId: 'logo' },
    { templateLocked: true },
    'logo',
  ],
])('a draft gets %s', (_, choices, profile, drawn) => {
  expect(drawnTemplate(brandLayoutOf({ ...EMPTY_DRAFT, ...choices }, shopWith(profile), {}))?.id).toBe(drawn)
})

test.each([
  ['is drawn over its own shape', 'portrait', 4 / 5, 'logo'],
  ['gives way in another, also where it was chosen', 'square', 4 / 5, undefined],
  ['is drawn over a Story when made for one', 'story', 9 / 16, 'logo'],
] as const)('an uploaded frame %s', (_, formatChoice, shape, drawn) => {
  const draft = { ...EMPTY_DRAFT, formatChoice, useBuiltInLayout: false, templateId: 'logo' }
  const layout = brandLayoutOf(draft, shopWith({}), {}, { logo: shape })
  expect([drawnTemplate(layout)?.id, layout.givesWay]).toEqual([drawn, !drawn])
})

test('a design that was finished elsewhere gets no layout, whatever was chosen before, until one is chosen', () => {
  const draft = { ...EMPTY_DRAFT, useBuiltInLayout: true, picked: { name: 'afiş.png', isDesign: true } }
  const layout = brandLayoutOf(draft, shopWith({ templateLocked: true }), {})
  expect([layout.useBuiltInLayout, drawnTemplate(layout)]).toEqual([false, null])
  const dressed = { ...draft, picked: { ...draft.picked, isLayoutChosen: true } }
  expect(brandLayoutOf(dressed, shopWith({}), {}).useBuiltInLayout).toBe(true)
})

test('the shop’s colours hold where the device has none of its own', () => {
  const shop = shopWith({ templateLineColor: '#111111', templateBandColor: '#222222' })
  expect(brandLayoutOf(EMPTY_DRAFT, shop, { lineColor: '#333333' }).details).toMatchObject({
    lineColor: '#333333',
    bandColor: '#222222',
    autoColor: false,
  })
})
