/*
 * Server operations for the business profile, its brands, the writing templates and growth access,
 * all behind the `signedIn` guard. Only the settings update takes input, which is checked before
 * its handler runs. The reads depend on the context alone.
 */
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as input from '#service/business/inputs.ts'
import * as shop from '#service/business/shop-profile.ts'
import { listBrands } from '#service/voice/brands.ts'
import { listWritingTemplates } from '#service/writer/writing-templates.ts'

export const getProfile = signedIn().handler(({ context }) => shop.readProfile(context.actor))

export const updateProfileSettings = signedIn({ method: 'POST' })
  .validator(checked(input.profileSettings))
  .handler(({ context, data }) => shop.updateProfileSettings(context.actor, data))

export const listBrandProfiles = signedIn().handler(({ context }) => listBrands(context.actor.workspaceId))

/**
 * The list is chosen by the actor's locale and not by the workspace, unlike the brands above.
 */
export const listActivePromptSchemas = signedIn().handler(({ context }) =>
  listWritingTemplates(context.actor.locale),
)

export const getGrowthAccess = signedIn().handler(({ context }) =>
  shop.readGrowthAccess(context.actor.workspaceId),
)
