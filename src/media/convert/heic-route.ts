/**
 * Shares a request path and a limit of 3,145,728 bytes.
 */
export const HEIC_ROUTE = '/api/media/convert-heic'
export const HEIC_SERVER_MAX_BYTES = 3 * 1024 * 1024
