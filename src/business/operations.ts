import { createServerFn } from '@tanstack/react-start'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as input from '#service/business/inputs.ts'
import * as shop from '#service/business/shop-profile.ts'
import { listBrands } from '#service/voice/brands.ts'
import { listWritingTemplates } from '#service/writer/writing-templates.ts'

export const getProfile = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => shop.readProfile(context.actor))

export const updateProfileSettings = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.profileSettings))
  .handler(({ context, data }) => shop.updateProfileSettings(context.actor, data))

export const listBrandProfiles = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => listBrands(context.actor.workspaceId))

export const listActivePromptSchemas = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => listWritingTemplates(context.actor.locale))

export const getGrowthAccess = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => shop.readGrowthAccess(context.actor.workspaceId))
