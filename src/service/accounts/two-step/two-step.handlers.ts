/*
 * Ties the addresses of two-step verification to the code behind them. Those for settings and
 * approval need a signed-in caller and act on that actor's own account. The second step's
 * addresses are open, since their caller has no session yet and is known by the challenge cookie.
 */
import { z } from 'zod'
import { SECOND_STEP_PATH } from '#core/session/second-step.ts'
import type { Handlers, SignedInCall } from '#service/feature.ts'
import { openAddress, signedInAddress } from '#service/http/address.ts'
import { json } from '#service/http/answers.ts'
import { readJson } from '#service/http/body.ts'
import { approveByQrCode } from './challenges.ts'
import { startSetup, turnOff, turnOn, twoStepStatus } from './factors.ts'
import { WAITING_PATH } from './second-step-page.ts'
import { answerSecondStep, isStillWaiting, showSecondStep } from './second-step.ts'

const withCode = z.object({ code: z.string() })

const status = ({ actor }: SignedInCall) => json(twoStepStatus(actor.userId))
const setup = ({ actor }: SignedInCall) => json(startSetup(actor))

async function enable({ actor, request }: SignedInCall): Promise<Response> {
  const { code } = await readJson(request, withCode)
  // The only answer that contains the backup codes; the store keeps just their digests.
  return json({ ok: true, backupCodes: turnOn(actor.userId, code, new Date()) })
}

async function disable({ actor, request }: SignedInCall): Promise<Response> {
  const { code } = await readJson(request, withCode)
  // Throws on a wrong code, so ok is not reached. With two-step already off it returns without
  // checking the code.
  turnOff(actor.userId, code, new Date())
  return json({ ok: true })
}

async function approve({ actor, request }: SignedInCall): Promise<Response> {
  // The id is the one in the QR code's address.
  const { id } = await readJson(request, z.object({ id: z.string() }))
  return json(approveByQrCode(actor.userId, id, new Date()))
}

export const handlers: Handlers = {
  addresses: [
    signedInAddress('GET', '/api/sso/2fa/status', status),
    signedInAddress('POST', '/api/sso/2fa/setup', setup),
    signedInAddress('POST', '/api/sso/2fa/enable', enable),
    signedInAddress('POST', '/api/sso/2fa/disable', disable),
    signedInAddress('POST', '/api/sso/approve', approve),
    openAddress('GET', SECOND_STEP_PATH, showSecondStep, { host: 'maker' }),
    openAddress('POST', SECOND_STEP_PATH, answerSecondStep, { host: 'maker' }),
    openAddress('GET', WAITING_PATH, isStillWaiting, { host: 'maker' }),
  ],
}
