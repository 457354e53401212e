const LONGEST = 254

/** With Caps Lock on, a Turkish keyboard writes "GMAİL", and without its dot "gmaıl". No address has these letters. */
export const readEmailAddress = (typed: string) => typed.trim().replace(/İ|ı|i\u0307/gi, 'i')

/** Only a mail can show whether somebody reads there. */
export const isEmailAddress = (text: string) =>
  text.length <= LONGEST && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text)
