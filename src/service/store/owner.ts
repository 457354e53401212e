declare const owns: unique symbol

/** Owns what is personal: name, notifications, requests for support. */
export type UserId = string & { [owns]: 'personal' }

/** Owns what belongs to the shop: posts, pictures, linked accounts. */
export type WorkspaceId = string & { [owns]: 'shop' }

/** Owns what belongs to no account. */
export type ServiceId = string & { [owns]: 'service' }

export type Owner = UserId | WorkspaceId | ServiceId

export const SERVICE = 'service' as ServiceId

/** For an id that the sign-in library gave. One that a caller sent is looked up, not trusted. */
export const asUserId = (id: string) => id as UserId

/** A shop has its owner's id. This is the person's own shop; the one they work in is `actor.workspaceId`. */
export const shopOwnedBy = (userId: UserId) => userId as string as WorkspaceId

export const ownerOf = (workspaceId: WorkspaceId) => workspaceId as string as UserId
