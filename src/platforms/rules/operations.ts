/*
 * Two POST operations behind the signed-in guard, each with a schema that its input must pass
 * before the handler runs. One logs that a platform's rule was overridden, the other returns a
 * caption fitted to a platform.
 */
import { z } from 'zod'
import type { Refused } from '#core/operations/answers.ts'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { caption, platform } from '#service/posts/inputs.ts'
import { logRuleOverride } from '#service/posts/rule-overrides.ts'
import { fitCaption } from '#service/writer/short-texts.ts'

type CaptionFix = { ok: true; caption: string } | Refused

export const reportPlatformRuleFailure = signedIn({ method: 'POST' })
  .validator(checked(z.object({ platform, rule: z.string().max(2000), version: z.string().max(20) })))
  .handler(({ context, data }) => logRuleOverride(context.actor, data))

/**
 * The workspace is taken from the signed-in actor, not from the input, so a caller cannot name
 * another one.
 */
export const fixCaptionForPlatformFn = signedIn({ method: 'POST' })
  .validator(checked(z.object({ platform, caption })))
  .handler(async ({ context, data }): Promise<CaptionFix> => ({
    ok: true,
    caption: await fitCaption(data.caption, data.platform, context.actor.workspaceId),
  }))
