/*
 * Schemas that check the shape and size of profile settings and template looks before they are
 * used. Rules that depend on who sends them or on what is stored are not applied here.
 */
import { z } from 'zod'
import {
  BIO_MAX,
  HASHTAG_TOPICS_MAX,
  type ProfileSettingsUpdate,
  type TemplateLook,
} from '#business/business-profile.ts'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { id, text } from '#service/posts/inputs.ts'

/**
 * A # with three to eight hex digits, or the word auto, in either case.
 */
const colour = z.string().regex(/^(#[\da-f]{3,8}|auto)$/i)
const layoutId = z.int().min(1).max(40)

/**
 * A settings field without a schema here fails to compile, because of the satisfies clause. A form
 * may send just some of the fields.
 */
export const profileSettings: z.ZodType<ProfileSettingsUpdate, ProfileSettingsUpdate> = z
  .object({
    businessName: text(MAX_NAME_LENGTH),
    bio: text(BIO_MAX),
    location: text(200),
    phone: text(40).nullable(),
    address: text(500).nullable(),
    hashtagTopics: text(HASHTAG_TOPICS_MAX),
    pinnedHashtags: z.array(text(60)).max(30),
    n8nWebhookUrl: text(500),
    closeComments: z.boolean(),
    fixedSchemaId: id.nullable(),
    selectedTemplateLayout: layoutId.nullable(),
    templateLocked: z.boolean(),
    templateLineColor: colour,
    templateBandColor: colour,
    templateTextColor: colour,
  } satisfies Record<keyof ProfileSettingsUpdate, z.ZodType>)
  .partial()

export const templateLook: z.ZodType<TemplateLook, TemplateLook> = z.object({
  layoutId,
  lineColor: colour,
  bandColor: colour,
  textColor: colour,
})
