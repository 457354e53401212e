/*
 * Lists the tool labels that are the same in both languages and allows only the known names.
 */
import { expect, test } from 'vitest'
import type { Tool } from './tool.ts'

/**
 * Keep it sorted, as the found labels are sorted before they are compared.
 */
const NAMES = ['Canva', 'Snap']

test('a tool is called in the reader’s language', () => {
  const tools = import.meta.glob<Tool>('/src/composer/**/*.tool.ts', { eager: true, import: 'tool' })
  const untranslated = Object.values(tools).flatMap(({ label }) => (label.en === label.tr ? label.en : []))
  expect(untranslated.toSorted()).toEqual(NAMES)
})
