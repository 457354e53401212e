/*
 * Runs `arrangeTools` on a small set of tools and compares the whole arrangement as one string:
 * first the tools beside the photo, then each group of the menu, parted by bars.
 */
import { Crop } from 'lucide-react'
import { expect, test } from 'vitest'
import { EMPTY_DRAFT, type Draft } from '#composer/draft/draft.ts'
import { defaultAppSettings, type AppSettings } from '#core/settings/app-settings.ts'
import { arrangeTools, forPhotos, withPhoto, type Tool } from './tool.ts'

/**
 * Every tool needs an action, and `to` is the simplest one. The fixed fields come after the
 * spread, so an entry cannot replace them.
 */
const tool = (name: string, entry: Partial<Tool>): Tool => ({
  ...entry,
  icon: Crop,
  label: { tr: name, en: name },
  to: '/',
})

const TOOLS = [
  tool('sample', {
    menu: { group: 'photo', rank: 3 },
    beside: { photo: 4, emptyPlace: 2 },
    shows: forPhotos,
  }),
  tool('voice', { menu: { group: 'caption', rank: 1 }, feature: 'feature_voice_to_post' }),
  tool('stock', { beside: { photo: 3, emptyPlace: 1 }, shows: forPhotos }),
  tool('edit', { beside: { photo: 1 }, shows: withPhoto }),
  tool('cut', { beside: { photo: 2 }, shows: withPhoto }),
  tool('card', { menu: { group: 'photo', rank: 2 }, beside: { emptyPlace: 3 } }),
]

// With a photo, edit (1), cut (2) and stock (3) fill the three places. Sample has rank 4 and falls
// to the menu, where card (2) stands before it (3). For a video nothing stands beside, hence the
// leading space.
test.for<[string, Partial<Draft>, Partial<AppSettings>, string]>([
  ['before a photo', {}, {}, 'stock sample card | voice'],
  ['with a photo, where three have room', { photo: 'a' }, {}, 'edit cut stock | card sample | voice'],
  ['for a video', { mediaKind: 'video' }, {}, ' | card | voice'],
  ['with a switch off', {}, { feature_voice_to_post: false }, 'stock sample card'],
])('each tool stands once, on the page or in its group: %s', ([, draft, settings, expected]) => {
  const { beside, groups } = arrangeTools(TOOLS, {
    draft: { ...EMPTY_DRAFT, ...draft },
    settings: { ...defaultAppSettings(), ...settings },
    mediaBusy: false,
    shopLoaded: true,
    hasCards: false,
  })
  const lists = [beside, ...groups.map(({ tools }) => tools)]
  expect(lists.map((tools) => tools.map(({ label }) => label.tr).join(' ')).join(' | ')).toBe(expected)
})
