import { pageLocale } from './page-locale.ts'

let english: Record<string, string> = {}

/** The table of the server's fixed sentences. Only a page in English asks for it. */
export async function loadEnglishMessages(): Promise<void> {
  english = (await import('./server-messages-en.ts')).SERVER_MESSAGES_EN
}

/** A message that the table does not know, such as a platform's own error text, stays as it came. */
export function translateServerMessage(message: string, isEnglish: boolean): string {
  const key = message.trim()
  return (isEnglish && Object.hasOwn(english, key) && english[key]) || message
}

/** For handlers and callbacks, which hold no locale. While rendering use `translateServerMessage`. */
export function localizeServerMessage(message: string): string {
  return translateServerMessage(message, pageLocale() === 'en')
}
