/*
 * Defines the three boost operations that the queries call. Each one requires a signed-in caller
 * and checks its input before the handler passes the work to a service.
 */
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as boost from '#service/figures/boost.ts'
import * as input from '#service/figures/inputs.ts'
import { postMetricsOf } from '#service/figures/post-metrics.ts'

/**
 * The workspace comes from the signed-in actor and not from the request, which names only the
 * post.
 */
export const getPostRealMetrics = signedIn()
  .validator(checked(input.ofPost))
  .handler(({ context, data }) => postMetricsOf(context.actor.workspaceId, data.postId))

export const analyzeBoostEligibility = signedIn({ method: 'POST' })
  .validator(checked(input.boostQuestion))
  .handler(({ context, data }) => boost.analyzeBoost(data, context.actor.locale))

export const createBoostCampaign = signedIn({ method: 'POST' })
  .validator(checked(input.boostCampaign))
  .handler(({ context, data }) => boost.startBoost(context.actor, data.postId))
