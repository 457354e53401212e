import { LANG_COOKIE, LANG_COOKIE_LEGACY } from '#core/config/locale.ts'
import type { PathPair } from '#site/meta/paths.ts'
import { TURKISH_LANGUAGE_TAG } from './pick-locale.ts'

/** Crawlers and link previews get the page they asked for. */
const BOT_USER_AGENT_PATTERN =
  /bot|crawl|spider|slurp|mediapartners|lighthouse|headlesschrome|facebookexternalhit|embedly|whatsapp|preview|google-inspectiontool|pagespeed/i

/**
 * The first script of the head. It sends a visitor from a public page to its twin in their own language, before
 * the wrong one is shown. Without a cookie it only ever leads to English, and nobody whose link asks for Turkish.
 */
export function buildLangBootScript(pathPairs: readonly PathPair[]): string {
  const pairs = JSON.stringify(pathPairs).replaceAll('<', '\\u003c')
  return String.raw`(() => { try {
    const agent = navigator.userAgent;
    if (!agent || ${BOT_USER_AGENT_PATTERN}.test(agent)) return;
    const cookie = (name) => document.cookie.match('(?:^|;\\s*)' + name + '=(tr|en)(?:;|$)')?.[1];
    let target = cookie('${LANG_COOKIE}') || cookie('${LANG_COOKIE_LEGACY}');
    if (!target) {
      if (/[?&]lang=tr(&|$)/.test(location.search)) return;
      const languages = navigator.languages?.length ? navigator.languages : [navigator.language];
      if (!languages[0] || languages.some((tag) => ${TURKISH_LANGUAGE_TAG}.test(tag))) return;
      target = 'en';
    }
    const path = location.pathname.replace(/\/+$/, '') || '/';
    const side = target === 'en' ? 1 : 0;
    const twin = ${pairs}.find((pair) => pair[1 - side] === path)?.[side];
    if (twin && twin !== path) location.replace(twin + location.search + location.hash);
  } catch {} })()`
}
