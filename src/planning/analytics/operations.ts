/*
 * Opens the figures and the report mail to signed-in users. The guard puts the actor in the
 * context, a validator checks the input where there is one, and the handler passes both to a
 * service.
 */
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { facebookCommentsOf, facebookInsightsOf } from '#service/figures/facebook.ts'
import * as input from '#service/figures/inputs.ts'
import { readMonthlyReport } from '#service/figures/monthly-report.ts'
import { setReportMail } from '#service/notifications/report-mail.ts'

export const getFacebookInsights = signedIn().handler(({ context }) => facebookInsightsOf(context.actor))

export const getFacebookPostComments = signedIn()
  .validator(checked(input.ofPost))
  .handler(({ context, data }) => facebookCommentsOf(context.actor, data.postId))

export const getMonthlyReport = signedIn()
  .validator(checked(input.month))
  .handler(({ context, data }) => readMonthlyReport(context.actor, data.current))

/**
 * The user comes from the session, not from the input. The answer carries the service's own `on`,
 * which the mutation then writes into the held reports.
 */
export const setMonthlyReportMail = signedIn({ method: 'POST' })
  .validator(checked(input.reportMail))
  .handler(({ context: { actor }, data }) => ({ on: setReportMail(actor.userId, data.on, actor.locale).on }))
