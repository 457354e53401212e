/**
 * For the key of another service. Browsers fill this site's password into any field of a password, also where it says
 * "off", and offer to save a "new-password" as this site's. A code is hidden like both, but neither filled in nor saved.
 */
export const SERVICE_KEY = { type: 'password', autoComplete: 'one-time-code' } as const
