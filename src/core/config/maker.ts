import { CONTACT_EMAIL } from './hosts.ts'

export const MAKER_NAME = 'Dovrel Works'

/** What anybody may know of the seller. The legal identity comes from the server, for a signed-in reader. */
export const BUILT_IN_SELLER = { tradeName: MAKER_NAME, email: CONTACT_EMAIL }

/** The account that the platforms' reviewers use. */
export const DEMO_INSTAGRAM_HANDLE = '@pelora.demo'
