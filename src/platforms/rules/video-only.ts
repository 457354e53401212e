/** Written out, so that the composer's first view does without the table of all rules. A test keeps the two alike. */
export const VIDEO_ONLY_PLATFORMS: ReadonlySet<string> = new Set(['youtube', 'tiktok'])
