// The forms ask for this, their texts say it, and the service keeps to it.
export const MIN_PASSWORD_LENGTH = 8
export const MAX_PASSWORD_LENGTH = 128
