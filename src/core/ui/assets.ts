import calistoga from './fonts/calistoga.woff2?url'
import figtree from './fonts/figtree.woff2?url'
import stylesheet from '#styles.css?url'

/** A file is built only when the page's code names it, so server and page both take the addresses from here. */
export const STYLESHEET_URL = stylesheet
export const PRELOADED_FONT_URLS = [figtree, calistoga]
