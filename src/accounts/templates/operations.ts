/*
 * Server operations that add a template, make one the default, or delete one. Each checks its
 * input and passes it to the service together with the workspace id, which comes from the
 * signed-in context and not from the input.
 */
import { z } from 'zod'
import { MAX_TEMPLATE_NAME } from '#business/business-profile.ts'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { templateLook } from '#service/business/inputs.ts'
import { addTemplate, deleteTemplate, setDefaultTemplate } from '#service/business/templates.ts'
import { id } from '#service/posts/inputs.ts'

/**
 * The name is trimmed before it is measured, so outer blanks don't count, and an empty name
 * passes. A missing look becomes null, while a missing customLook stays undefined.
 */
const newTemplate = z.object({
  name: z.string().trim().max(MAX_TEMPLATE_NAME),
  imageData: z.string(),
  isDefault: z.boolean(),
  customLook: z.boolean().optional(),
  look: templateLook.nullable().default(null),
})

export const addPostTemplate = signedIn({ method: 'POST' })
  .validator(checked(newTemplate))
  .handler(({ context, data }) => addTemplate(context.actor.workspaceId, data))

export const setDefaultPostTemplate = signedIn({ method: 'POST' })
  .validator(checked(id))
  .handler(({ context, data }) => setDefaultTemplate(context.actor.workspaceId, data))

export const deletePostTemplate = signedIn({ method: 'POST' })
  .validator(checked(id))
  .handler(({ context, data }) => deleteTemplate(context.actor.workspaceId, data))

export const takeFiles = [addPostTemplate]
