/*
 * Declares the server calls that read, save and remove a shop's own AI keys, all behind the
 * shopOwner guard. The shop comes from the context and never from the input, so a caller can name
 * a provider but not another workspace.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { shopOwner } from '#core/operations/guards.ts'
import { readOwnKeys, removeOwnKey, saveOwnKey } from '#service/writer/own-keys.ts'
import { MAX_AI_KEY_LENGTH, OWN_KEY_PROVIDERS } from './own-ai-keys.ts'

/**
 * Shared by both schemas, so a provider added to OWN_KEY_PROVIDERS is accepted for saving and
 * removing alike.
 */
const provider = z.enum(OWN_KEY_PROVIDERS)

export const getOwnAiKeys = shopOwner().handler(({ context }) => readOwnKeys(context.actor.workspaceId))

/**
 * The length is measured after trimming, so blanks around a pasted key do not count towards the
 * limit.
 */
export const saveOwnAiKey = shopOwner({ method: 'POST' })
  .validator(checked(z.object({ provider, key: z.string().trim().max(MAX_AI_KEY_LENGTH) })))
  .handler(({ context, data }) => saveOwnKey(context.actor, data))

export const removeOwnAiKey = shopOwner({ method: 'POST' })
  .validator(checked(z.object({ provider })))
  .handler(({ context, data }) => removeOwnKey(context.actor, data.provider))
