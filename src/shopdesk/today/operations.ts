import { signedIn } from '#core/operations/guards.ts'
import { dashboardOf, todayBoardOf } from '#service/today/boards.ts'

export const getTodayBoard = signedIn().handler(({ context }) => todayBoardOf(context.actor))

export const getDashboard = signedIn().handler(({ context }) => dashboardOf(context.actor))
