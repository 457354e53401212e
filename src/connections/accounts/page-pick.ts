/**
 * The Page on offer, and how picking it can end.
 */
export interface FacebookPagePick {
  id: string
  name: string
}

export type FacebookPagePickResult = { ok: true; handle: string } | { ok: false; code?: 'expired' }
