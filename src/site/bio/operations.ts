/*
 * Publishes the bio page's reads and writes, each as a guard, an optional input check and a
 * handler that delegates to a service. The checks run before the handlers, so the services receive
 * data that has already passed its schema.
 */
import { checked } from '#core/operations/checked.ts'
import { open, shopOwner, signedIn } from '#core/operations/guards.ts'
import { updateBioSettings } from '#service/bio/bio-settings.ts'
import { bioSettings, pageName, taggedVisit } from '#service/bio/inputs.ts'
import { readBioEditor, readPublicPage } from '#service/bio/public-page.ts'
import { recentTaps } from '#service/bio/taps.ts'
import { recordVisit } from '#service/bio/visits.ts'

export const getPublicBioPage = open()
  .validator(checked(pageName))
  .handler(({ data }) => readPublicPage(data.slug, data.product))

export const recordBioAttribution = open({ method: 'POST' })
  .validator(checked(taggedVisit))
  .handler(({ data }) => recordVisit(data))

/**
 * Takes no input: the workspace comes from the guard's context, so a caller can't choose whose
 * settings are read.
 */
export const getBioSettings = signedIn().handler(({ context }) => readBioEditor(context.actor.workspaceId))

export const saveBioSettings = shopOwner({ method: 'POST' })
  .validator(checked(bioSettings))
  .handler(({ context, data }) => updateBioSettings(context.actor, data))

export const getBioClicks = signedIn().handler(({ context }) => recentTaps(context.actor.workspaceId))
