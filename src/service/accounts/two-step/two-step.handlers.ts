import { z } from 'zod'
import { SECOND_STEP_PATH } from '#core/session/second-step.ts'
import { type Actor, requireActor } from '#service/accounts/actor.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { json } from '#service/http/answers.ts'
import { readJson } from '#service/http/body.ts'
import { approveByQrCode } from './challenges.ts'
import { startSetup, turnOff, turnOn, twoStepStatus } from './factors.ts'
import { WAITING_PATH } from './second-step-page.ts'
import { answerSecondStep, isStillWaiting, showSecondStep } from './second-step.ts'

const withCode = z.object({ code: z.string() })

function signedIn(answer: (actor: Actor, request: Request) => unknown) {
  return async ({ request }: Call) => json(await answer(await requireActor(request.headers), request))
}

const status = signedIn(({ userId }) => twoStepStatus(userId))

const enable = signedIn(async ({ userId }, request) => {
  const { code } = await readJson(request, withCode)
  return { ok: true, backupCodes: turnOn(userId, code, new Date()) }
})

const disable = signedIn(async ({ userId }, request) => {
  const { code } = await readJson(request, withCode)
  turnOff(userId, code, new Date())
  return { ok: true }
})

const approve = signedIn(async ({ userId }, request) => {
  const { id } = await readJson(request, z.object({ id: z.string() }))
  return approveByQrCode(userId, id, new Date())
})

export const handlers: Handlers = {
  addresses: [
    { host: 'sites', method: 'GET', path: '/api/sso/2fa/status', answer: status },
    { host: 'sites', method: 'POST', path: '/api/sso/2fa/setup', answer: signedIn(startSetup) },
    { host: 'sites', method: 'POST', path: '/api/sso/2fa/enable', answer: enable },
    { host: 'sites', method: 'POST', path: '/api/sso/2fa/disable', answer: disable },
    { host: 'sites', method: 'POST', path: '/api/sso/approve', answer: approve },
    { host: 'maker', method: 'GET', path: SECOND_STEP_PATH, answer: showSecondStep },
    { host: 'maker', method: 'POST', path: SECOND_STEP_PATH, answer: answerSecondStep },
    { host: 'maker', method: 'GET', path: WAITING_PATH, answer: isStillWaiting },
  ],
}
