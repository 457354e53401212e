export interface PushTarget {
  /** `fcm` is the phone app, `web` a browser. */
  kind: 'fcm' | 'web'
  /** The app's token, or the browser's subscription as JSON. */
  token: string
  notify: true
  permissionGranted?: true
}

export interface PushPayload {
  title?: string
  body?: string
  url?: string
  /** Opening it withdraws the consent to campaigns. */
  optOut?: string
  /** A notification takes the place of a shown one with the same tag. */
  tag?: string
}

export const PUSH_WORKER = { script: '/push/sw.js', scope: '/push/' }

/** Who turned notifications on in this browser. */
export const PUSH_PERSON_STORAGE_KEY = 'pelora-push-person'
