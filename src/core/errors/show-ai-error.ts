import { tellFailure } from './tell-failure.ts'

/** The toast of an AI job that failed outside a change: its own sentence, else the caller's. */
export function showAiError(error: unknown, fallback: string): void {
  tellFailure(error instanceof Error ? error : undefined, { fallback })
}
