import { queryOptions } from '@tanstack/react-query'
import { ssoRequest } from './sso.ts'
import type { TwoStepStatus } from './two-step.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    twoStep: true
  }
}

/** Only a visitor whom the sign-on service does not know reads as "off"; any other failure is one. */
async function readStatus(): Promise<TwoStepStatus> {
  const { ok, status, data } = await ssoRequest('2fa/status')
  if (status === 401) return { enabled: false, backupLeft: 0 }
  if (!ok || typeof data.enabled !== 'boolean') throw new Error(`The two-step status answered ${status}.`)
  return { enabled: data.enabled, backupLeft: Number(data.backupLeft) || 0 }
}

export const twoStepStatusQuery = () =>
  queryOptions({ queryKey: ['2fa-status'], meta: { shows: ['twoStep'] }, queryFn: readStatus })
