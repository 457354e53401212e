/*
 * Turns the plan operations into mutation options. Creating and opening both end in a
 * `VelkoPlanView`, so one view can show either.
 */
import { mutationOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { approveVelkoPlanStep, createVelkoPlan, openVelkoPlan } from './operations.ts'
import type { VelkoPlanView, VelkoStep } from './velko-plan.ts'

export const createPlanMutation = () =>
  mutationOptions({
    // No step of a new plan has been approved yet, so `done` starts out empty.
    mutationFn: async (data: Parameters<typeof createVelkoPlan>[0]['data']): Promise<VelkoPlanView> => ({
      ...(await createVelkoPlan({ data })),
      done: [],
    }),
    retry: retryIfLost,
  })

export const openPlanMutation = () =>
  mutationOptions({
    // The answer calls the approved steps `approved` and is joined with the id that was asked for.
    async mutationFn(id: string): Promise<VelkoPlanView> {
      const { plan, approved } = await openVelkoPlan({ data: { id } })
      return { id, plan, done: approved }
    },
    retry: retryIfLost,
  })

export const approveStepMutation = () =>
  mutationOptions({
    mutationFn: (data: { id: string; step: VelkoStep }) => approveVelkoPlanStep({ data }),
    meta: { changes: ['products', 'posts', 'planItems'], refreshInBackground: true },
    retry: retryIfLost,
  })
