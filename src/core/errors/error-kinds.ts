function errorText(value: unknown): string {
  return value instanceof Error ? `${value.name} ${value.message}` : errorMessage(value)
}

/** The message of an error, or a thrown text itself. Any other value has none. */
export function errorMessage(value: unknown): string {
  if (value instanceof Error) return value.message
  return typeof value === 'string' ? value : ''
}

function textMatches(pattern: RegExp) {
  return (value: unknown) => pattern.test(errorText(value))
}

/** How the browsers, and our own entry, say that a file of the build did not come. */
export const CHUNK_LOAD_PATTERN =
  /dynamically imported module|Importing a module script failed|ChunkLoadError|Loading chunk/i

export const isChunkLoadError = textMatches(CHUNK_LOAD_PATTERN)

export const isNetworkError = textMatches(
  /(?:^|\s)(?:Failed to fetch|Load failed)$|NetworkError when attempting to fetch resource/i,
)

const isHydrationError = textMatches(
  /Minified React error #(?:418|423)\b|Hydration failed because the server rendered|There was an error while hydrating/,
)

const isLayoutLoopWarning = textMatches(
  /ResizeObserver loop (?:limit exceeded|completed with undelivered notifications)/i,
)

const isViewTransitionAbort = textMatches(/Transition was aborted|Snapshot capture failed/i)

function isCrossOriginScriptError(value: unknown): boolean {
  return /^Script error\.?$/.test(errorMessage(value).trim())
}

const isEndedSession = textMatches(/^(?:\w*Error )?Unauthorized$/)

/** Noise that says nothing about a fault of ours, and is never reported. */
export function isIgnorableError(value: unknown): boolean {
  return [
    isChunkLoadError,
    isNetworkError,
    isCrossOriginScriptError,
    isHydrationError,
    isLayoutLoopWarning,
    isViewTransitionAbort,
    isEndedSession,
  ].some((is) => is(value))
}

/**
 * Thrown by the engine, the browser or a library: its message is for developers, whatever it says. A sentence for the
 * reader, the server's too, comes in a plain `Error`.
 */
export function isTechnicalError(value: unknown): boolean {
  return value instanceof Error && Object.getPrototypeOf(value) !== Error.prototype
}
