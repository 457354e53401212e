/** The oldest browsers that the pages are built for. Chrome stands for Android's web views too. */
export const OLDEST_BROWSERS = { safari: 16.4, chrome: 111, firefox: 128 }
