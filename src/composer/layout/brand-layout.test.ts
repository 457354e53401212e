/*
 * Checks which of three sources gives a picture its look: the built-in layout, a saved template or
 * an uploaded frame. Drafts are spread over EMPTY_DRAFT and joined with a cut-down shop, device
 * choices and, for frames, a map of shapes, then passed to brandLayoutOf. The assertions read the
 * resulting layout directly or through drawnTemplate, which gives null as soon as a layout is
 * drawn.
 */
import { expect, test } from 'vitest'
import type { BusinessProfile, ProfileRead } from '#business/business-profile.ts'
import { type Draft, EMPTY_DRAFT } from '#composer/draft/draft.ts'
import { brandLayoutOf, drawnTemplate } from './brand-layout.ts'

const OWN_COLORS = { lineColor: '#a10000', bandColor: '#a20000', textColor: '#a30000' }
/**
 * The default stands second, so taking the first template would not pass for finding the default.
 * Only the logo lacks customLook and serves as the uploaded frame. The other two differ in whether
 * a look was saved with them.
 */
const TEMPLATES = [
  { id: 'logo', name: 'Logo', imageData: '', isDefault: false, look: null },
  { id: 'lüks', name: 'Lüks', imageData: '', isDefault: true, customLook: true },
  { id: 'panel', name: 'Panel', customLook: true, look: { layoutId: 19, ...OWN_COLORS } },
]

/**
 * The cast lets a test name just the profile fields it is about.
 */
const shopWith = (profile: Partial<BusinessProfile>, templates = TEMPLATES) =>
  ({ profile, templates }) as ProfileRead

// The last case holds because an explicit false is not nullish: the lock is consulted only where
// the draft has made no choice.
test.each<[string, Partial<Draft>, Partial<BusinessProfile>, string | undefined]>([
  ['the default template', {}, {}, 'lüks'],
  ['the layout, when that is locked', {}, { templateLocked: true }, undefined],
  [
    'what was chosen for it',
    { useBuiltInLayout: false, templateId: 'logo' },
    { templateLocked: true },
    'logo',
  ],
])('a draft gets %s', (_, choices, profile, used) => {
  const layout = brandLayoutOf({ ...EMPTY_DRAFT, ...choices }, shopWith(profile), {})
  expect(layout.isTemplateUsed ? layout.activeTemplate?.id : undefined).toBe(used)
})

test.each<[string, string, Draft['formatChoice'], object]>([
  ['saved with its look', 'panel', 'portrait', { layoutId: 19, details: OWN_COLORS }],
  ['saved without, by its name,', 'lüks', 'story', { layoutId: 16, details: { bandColor: '#b20000' } }],
])('a template %s is drawn from it with today’s details', (_, templateId, formatChoice, drawn) => {
  const shop = shopWith({ phone: '0533', templateBandColor: '#b20000' })
  // These values must lose: a saved look brings its own layout number and colours, and autoColor
  // is forced to false with it.
  const onDevice = { layoutId: 3, bandColor: '#c20000', autoColor: true }
  const draft = { ...EMPTY_DRAFT, useBuiltInLayout: false, templateId, formatChoice }
  const layout = brandLayoutOf(draft, shop, onDevice)
  expect(layout).toMatchObject({ useBuiltInLayout: true, givesWay: false, ...drawn })
  expect(layout.details).toMatchObject({ phone: '0533', autoColor: false })
})

test.each([
  ['is drawn over its own shape', 'portrait', 4 / 5, 'logo'],
  ['gives way in another, also where it was chosen', 'square', 4 / 5, undefined],
  ['is drawn over a Story when made for one', 'story', 9 / 16, 'logo'],
] as const)('an uploaded frame %s', (_, formatChoice, shape, drawn) => {
  const draft = { ...EMPTY_DRAFT, formatChoice, useBuiltInLayout: false, templateId: 'logo' }
  // Shapes are looked up by template id. A frame of 4 / 5 = 0.8 does not match a square's 1, so
  // givesWay turns true and drawnTemplate returns null.
  const layout = brandLayoutOf(draft, shopWith({}), {}, { logo: shape })
  expect([drawnTemplate(layout)?.id, layout.givesWay]).toEqual([drawn, !drawn])
})

test('a design that was finished elsewhere gets no layout, whatever was chosen before, until one is chosen', () => {
  const draft = { ...EMPTY_DRAFT, useBuiltInLayout: true, picked: { name: 'afiş.png', isDesign: true } }
  // The lock would switch the layout on if the draft's choice were merely dropped. A bare design
  // sets it to false instead, and its empty template id matches none of the templates.
  const layout = brandLayoutOf(draft, shopWith({ templateLocked: true }), {})
  expect([layout.useBuiltInLayout, drawnTemplate(layout)]).toEqual([false, null])
  const dressed = { ...draft, picked: { ...draft.picked, isLayoutChosen: true } }
  expect(brandLayoutOf(dressed, shopWith({}), {}).useBuiltInLayout).toBe(true)
})

test('the shop’s colours hold where the device has none of its own', () => {
  const shop = shopWith({ templateLineColor: '#111111', templateBandColor: '#222222' }, [])
  // Each colour falls back by itself: the device's line colour wins while the band colour still
  // comes from the shop. Without templates no saved look can step in.
  expect(brandLayoutOf(EMPTY_DRAFT, shop, { lineColor: '#333333' }).details).toMatchObject({
    lineColor: '#333333',
    bandColor: '#222222',
    autoColor: false,
  })
})
