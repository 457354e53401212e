/**
 * Site-root path of the sample photo that the gallery's specimens share.
 */
export const SAMPLE_PHOTO = '/samples/borek-360.webp'
