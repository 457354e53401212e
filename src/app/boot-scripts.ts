/*
 * Gathers under short names the inline scripts that the document puts into its HTML. Each entry is
 * a function, so its text is fetched while a page is being rendered and can depend on that
 * request. `BootScript` calls them by name, on the server alone.
 */
import { AD_BOOT_SCRIPT } from '#ads/ad-boot.ts'
import { WEB_VITALS_LOADER_SCRIPT } from '#analytics/web-vitals-loader.ts'
import {
  CONSENT_BOOT_SCRIPT,
  CONSENT_DEFAULT_SCRIPT,
  TAG_MANAGER_LOADER_SCRIPT,
} from '#consent/consent-boot.ts'
import { currentUrl } from '#core/browser/current-request.ts'
import { TRANSLATED_TEXTS_SCRIPT } from '#core/browser/translated-texts-script.ts'
import { CHUNK_RELOAD_SCRIPT } from '#core/errors/chunk-reload-script.ts'
import { THEME_BOOT_SCRIPT } from '#core/theme/theme-boot.ts'
import { STYLESHEET_URL } from '#core/ui/assets.ts'
import { BROKEN_PHOTO_SCRIPT } from '#core/ui/broken-photo-script.ts'
import { layerlessStylesScript } from '#core/ui/layerless-styles-script.ts'
import { buildLangBootScript } from '#locale/lang-boot.ts'
import { isIndexablePath, PRODUCT_PATH_PAIRS } from '#site/meta/paths.ts'

/** The text of each inline script, for the page that the server is rendering. */
export const BOOT_SCRIPTS = {
  language: () => buildLangBootScript(PRODUCT_PATH_PAIRS),
  theme: () => THEME_BOOT_SCRIPT,
  consentDefaults: () => CONSENT_DEFAULT_SCRIPT,
  consent: () => CONSENT_BOOT_SCRIPT,
  tagManager: () => TAG_MANAGER_LOADER_SCRIPT,
  webVitals: () => WEB_VITALS_LOADER_SCRIPT,
  // Read anew on each call, so the answer follows the page at hand. Where the path is not
  // indexable, the tag goes out with no script in it.
  ads: () => (isIndexablePath(new URL(currentUrl()).pathname) ? AD_BOOT_SCRIPT : ''),
  translatedTexts: () => TRANSLATED_TEXTS_SCRIPT,
  chunkReload: () => CHUNK_RELOAD_SCRIPT,
  brokenPhotos: () => BROKEN_PHOTO_SCRIPT,
  layerlessStyles: () => layerlessStylesScript(STYLESHEET_URL),
}

/**
 * Taken from the table itself, so a name without an entry fails to compile.
 */
export type BootScriptName = keyof typeof BOOT_SCRIPTS
