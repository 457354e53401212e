/** As X counts, see `x-length.ts`. */
export const X_MAX_LENGTH = 280
