/** Ends a call after this time. On a customer's phone of years ago, which knows no such signal, it takes its time. */
export const timeLimit = (ms: number): AbortSignal | undefined => AbortSignal.timeout?.(ms)
