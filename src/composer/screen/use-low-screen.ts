import { useMediaQuery } from '#core/browser/use-media-query.ts'

/** A phone too low to show the formats above the name field. `composer.css` tightens the page at the same size. */
export const useLowScreen = () => useMediaQuery('(width < 35rem) and (height < 52rem)')
