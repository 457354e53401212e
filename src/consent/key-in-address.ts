/**
 * An invitation's or a mail's key, also within the address that a sign-in leads on to. Scripts that count visits report
 * the page's address and the one before it, so they stay away where either holds one.
 */
export const KEY_IN_ADDRESS = /(?:[?&]|%3F|%26)(?:t|token)(?:=|%3D)/i
