import { createServerFn } from '@tanstack/react-start'
import { signedIn } from '#core/operations/guards.ts'
import { dashboardOf, todayBoardOf } from '#service/today/boards.ts'

export const getTodayBoard = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => todayBoardOf(context.actor))

export const getDashboard = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => dashboardOf(context.actor))
