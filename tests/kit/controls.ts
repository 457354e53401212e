// How a journey finds what a person sees: by role and visible words, on the page or within a part of it.
import type { Locator, Page } from 'playwright-core'

type Within = Page | Locator
type Words = string | RegExp

export const button = (within: Within, name: Words) => within.getByRole('button', { name, exact: true })

export const field = (within: Within, name: Words) => within.getByRole('textbox', { name, exact: true })

export const press = (within: Within, name: Words) => button(within, name).click()

export const sees = (within: Within, text: Words) => within.getByText(text).first().waitFor()

export const unfold = (within: Within, title: string) => within.locator('summary', { hasText: title }).click()
