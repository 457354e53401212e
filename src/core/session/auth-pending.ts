/** Names the method of a sign-in that has left the page, so that it can be counted once the person is back. */
export const AUTH_PENDING_STORAGE_KEY = 'pelora-auth-pending'
