const LONGEST = 254

/** Only a mail can show whether somebody reads there. */
export const isEmailAddress = (text: string) =>
  text.length <= LONGEST && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text)
