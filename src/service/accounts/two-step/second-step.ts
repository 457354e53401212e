/*
 * Serves the second step: it finds the challenge by its cookie, then shows the page, takes a code
 * or mails a link. An approval or an accepted code ends in letIn, which trades the challenge for a
 * session and redirects.
 */
import { parseCookies } from 'better-auth/cookies'
import { safeNextUrl } from '#accounts/sign-in/next-url.ts'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { findActor } from '#service/accounts/actor.ts'
import { auth } from '#service/accounts/auth.ts'
import type { Call } from '#service/feature.ts'
import { json, redirectTo, withCookiesOf } from '#service/http/answers.ts'
import { readForm } from '#service/http/body.ts'
import { type Challenge, endChallenge, findChallenge, mailApprovalLink } from './challenges.ts'
import { spendCode } from './factors.ts'
import { challengeCookie } from './gate.ts'
import { expiredPage, secondStepPage } from './second-step-page.ts'

/**
 * Asks the auth context for the name, so that reading uses the very name gate.ts sets.
 */
const COOKIE_NAME = challengeCookie(await auth.$context).name

function challengeOf({ request }: Call): Challenge | undefined {
  const key = parseCookies(request.headers.get('cookie') ?? '').get(COOKIE_NAME)
  return key ? findChallenge(key, new Date()) : undefined
}

function leadOn({ url }: Call): Response {
  // 303 makes the browser follow a posted form with a GET.
  return redirectTo(new URL(safeNextUrl(url.searchParams.get('next')) ?? '/', PRODUCT_ORIGIN), 303)
}

/** Nothing may be awaited between finding the challenge and this, or one approval could open two sessions. */
async function letIn(call: Call, challenge: Challenge): Promise<Response> {
  endChallenge(challenge)
  const { headers } = await auth.api.openVerifiedSession({
    body: { userId: challenge.userId },
    headers: call.request.headers,
    returnHeaders: true,
  })
  // The session cookie was set on the inner call, so its headers are copied onto the redirect.
  return withCookiesOf(headers, leadOn(call))
}

/** "Back", or a second tab, finds the step already made. */
async function withoutChallenge(call: Call): Promise<Response> {
  return (await findActor(call.request.headers)) ? leadOn(call) : expiredPage(call)
}

export async function showSecondStep(call: Call): Promise<Response> {
  const challenge = challengeOf(call)
  if (!challenge) return withoutChallenge(call)
  return challenge.isApproved ? letIn(call, challenge) : secondStepPage(call, challenge)
}

export async function answerSecondStep(call: Call): Promise<Response> {
  // Read before the challenge is looked up, because waiting for the body afterwards would break
  // the rule of letIn.
  const form = await readForm(call.request)
  const challenge = challengeOf(call)
  // If approval came while a code was being typed, the form is ignored and no code is spent.
  if (!challenge || challenge.isApproved) return showSecondStep(call)

  if (form.has('mail')) {
    const isSent = mailApprovalLink(challenge, call.locale, new Date())
    return secondStepPage(call, challenge, isSent ? { mail: 'sent' } : { mail: 'exhausted', status: 429 })
  }
  const field = form.has('backup') ? 'backup' : 'code'
  try {
    spendCode(challenge.userId, form.get(field) ?? '', new Date())
  } catch (error) {
    // Only refusals become a message on the page; other errors go on to the caller.
    if (!(error instanceof Refusal)) throw error
    return secondStepPage(call, challenge, {
      field,
      refusal: error.sentence[call.locale],
      status: error.status,
    })
  }
  return letIn(call, challenge)
}

export function isStillWaiting(call: Call): Response {
  // Without a challenge the comparison gives false too, so the page reloads and learns that its
  // sign-in has ended.
  return json(challengeOf(call)?.isApproved === false)
}
