/*
 * Holds the questions page to the platform table: each sentence of one answer must name exactly
 * the stores that have the matching abilities, in both languages.
 */
import { expect, test } from 'vitest'
import { SHOP_FAQ_GROUPS_EN } from '#site/content/faq-en.ts'
import { SHOP_FAQ_GROUPS_TR } from '#site/content/faq-tr.ts'
import { STORE_PLATFORMS, type StorePlatform } from './store-platforms.ts'

/**
 * Sorted, so the order of the table does not matter.
 */
const named = (can: (platform: StorePlatform) => boolean) =>
  STORE_PLATFORMS.filter(can)
    .map(({ en }) => en)
    .toSorted()

test.each([
  ['Turkish', SHOP_FAQ_GROUPS_TR],
  ['English', SHOP_FAQ_GROUPS_EN],
])('the %s questions page promises for each store what the desk can do there', (_language, groups) => {
  const sentences = groups[1]!.items[0]!.a.split('. ')
  const promised = sentences.map((sentence) => named(({ en }) => sentence.includes(en)))
  // Compared by position: the answer must split into four sentences, and the last may name no
  // store.
  expect(promised).toEqual([
    named(({ create }) => create),
    named(({ importApi, stockSync }) => importApi && stockSync),
    named(({ inbound, importApi }) => inbound === 'xml' && !importApi),
    [],
  ])
})
