/*
 * Ties the shared length rules to X's weighted count, so that checking and shortening measure a
 * text alike.
 */
import { fitsPlatform as fitsAsCounted, shortenPost } from '#platforms/rules/shorten.ts'
import { xWeightedLength } from '#platforms/rules/x-length.ts'

export const fitsPlatform = (text: string, platform: string) => fitsAsCounted(text, platform, xWeightedLength)

export const shortenForPlatform = (text: string, platform: string) =>
  shortenPost(text, (part) => fitsPlatform(part, platform))
