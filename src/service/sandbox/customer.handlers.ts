/*
 * Serves the customer form and takes what it sends. A message that is taken ends in a 303 to the
 * GET page, so that reloading does not send it again. A `Refusal` draws the form anew with the
 * typed values, and other errors pass through.
 */
import { Refusal } from '#core/operations/refusal.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { sandboxAddress } from '#service/http/address.ts'
import { redirectTo } from '#service/http/answers.ts'
import { readForm } from '#service/http/body.ts'
import { customerPage } from './customer-page.ts'
import { type CustomerForm, writeAsCustomer } from './customer.ts'

/**
 * The defaults stand first, so a field that was sent replaces its default.
 */
const formIn = (fields: URLSearchParams): CustomerForm => ({
  to: '',
  name: '',
  text: '',
  ...Object.fromEntries(fields),
})

async function takeMessage({ request, url, locale }: Call): Promise<Response> {
  const form = formIn(await readForm(request))
  try {
    writeAsCustomer(form)
  } catch (error) {
    if (error instanceof Refusal) return customerPage(form, locale, error.sentence[locale])
    throw error
  }
  // The language stays in the address only if it was there before.
  const language = url.searchParams.has('lang') ? `&lang=${locale}` : ''
  return redirectTo(`/customer?name=${encodeURIComponent(form.name.trim())}${language}`, 303)
}

export const handlers: Handlers = {
  addresses: [
    sandboxAddress('GET', '/customer', ({ url, locale }) => customerPage(formIn(url.searchParams), locale)),
    sandboxAddress('POST', '/customer', takeMessage),
  ],
}
