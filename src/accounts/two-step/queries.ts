import { mutationOptions, queryOptions } from '@tanstack/react-query'
import type { CardTexts } from './card-texts.ts'
import {
  backupCodesIn,
  isAccepted,
  refusalIn,
  setupIn,
  SSO_TIMEOUT_MS,
  type SsoAnswer,
  ssoRequest,
} from './sso.ts'
import type { TwoStepStatus } from './two-step.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    twoStep: true
  }
}

/** Only a visitor whom the sign-on service does not know reads as "off"; any other failure is one. */
async function readStatus(): Promise<TwoStepStatus> {
  const answer = await ssoRequest('2fa/status')
  const { ok, status, data } = answer
  if (status === 401) return { enabled: false, backupLeft: 0 }
  if (!ok || typeof data.enabled !== 'boolean') throw new Error(refusalIn(answer, ''))
  return { enabled: data.enabled, backupLeft: Number(data.backupLeft) || 0 }
}

export const twoStepStatusQuery = () =>
  queryOptions({ queryKey: ['2fa-status'], meta: { shows: ['twoStep'] }, queryFn: readStatus })

/** Undefined when it cannot be told in time. */
function isOnNow(): Promise<boolean | undefined> {
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, SSO_TIMEOUT_MS)
    readStatus()
      .then(
        ({ enabled }) => resolve(enabled),
        () => resolve(undefined),
      )
      .finally(() => clearTimeout(timer))
  })
}

/**
 * For a code whose answer was no yes. Unless the code itself was refused, this call or an earlier one may have
 * done its work, so the status decides. Throws the sentence to show when it has not.
 */
export async function requireSwitched(to: 'on' | 'off', answer: SsoAnswer, texts: CardTexts): Promise<void> {
  const refusal = refusalIn(answer, answer.status ? texts.wrongCode : texts.noAnswer)
  const isCodeRefused = answer.status < 500 && answer.status !== 409 && Object.keys(answer.data).length > 0
  if (isCodeRefused) throw new Error(refusal)

  const isOn = await isOnNow()
  if (isOn === undefined) throw new Error(texts.outcomeUnknown)
  if (isOn !== (to === 'on')) throw new Error(refusal)
}

export const startSetupMutation = (texts: CardTexts) =>
  mutationOptions({
    // A refusal may mean that another tab has turned it on.
    meta: { changes: ['twoStep'], refreshInBackground: true },
    async mutationFn() {
      const answer = await ssoRequest('2fa/setup', {})
      const setup = setupIn(answer)
      if (!setup) throw new Error(refusalIn(answer, texts.setupFailed))
      return setup
    },
  })

/** Answers the backup codes; none when it is on and they were lost on the way. */
export const turnOnMutation = (texts: CardTexts) =>
  mutationOptions({
    meta: { changes: ['twoStep'], refreshInBackground: true },
    async mutationFn(code: string) {
      const answer = await ssoRequest('2fa/enable', { code })
      if (!isAccepted(answer)) await requireSwitched('on', answer, texts)
      return backupCodesIn(answer)
    },
  })

export const turnOffMutation = (texts: CardTexts) =>
  mutationOptions({
    meta: { changes: ['twoStep'] },
    async mutationFn(code: string) {
      const answer = await ssoRequest('2fa/disable', { code })
      if (!isAccepted(answer)) await requireSwitched('off', answer, texts)
    },
  })
