import { randomUUID } from 'node:crypto'
import { isReservedName, RESERVED_NAME_MESSAGE } from '#accounts/identity/reserved-names.ts'
import { type BrandProfile, type BrandProfileList, DEFAULT_BRAND_ID } from '#accounts/voice/caption-voice.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { readAccount } from '#service/accounts/account.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

/** The business itself is one of them. */
const MOST_BRANDS = 5

const REFUSALS = {
  full: {
    tr: `En fazla ${MOST_BRANDS} marka olabilir. Önce birini sil.`,
    en: `You can have up to ${MOST_BRANDS} brands. Delete one first.`,
  },
  taken: { tr: 'Bu adla bir marka zaten var.', en: 'A brand of that name exists already.' },
  gone: { tr: 'Bu marka silinmiş.', en: 'That brand has been deleted.' },
}

interface StoredBrands {
  added: BrandProfile[]
  activeId: string
}

const stored = collection<StoredBrands>('brands')

const read = (workspaceId: WorkspaceId): StoredBrands =>
  stored.get(workspaceId, 'own') ?? { added: [], activeId: DEFAULT_BRAND_ID }

function change(workspaceId: WorkspaceId, changes: Partial<StoredBrands>): { ok: true } {
  stored.put(workspaceId, 'own', { ...read(workspaceId), ...changes })
  return { ok: true }
}

function businessItself(workspaceId: WorkspaceId): BrandProfile {
  return { id: DEFAULT_BRAND_ID, name: readAccount(ownerOf(workspaceId)).businessName.trim(), tone: '' }
}

/** The business itself again, once the chosen brand has been deleted. */
export function activeBrand(workspaceId: WorkspaceId): BrandProfile {
  const { added, activeId } = read(workspaceId)
  return added.find(({ id }) => id === activeId) ?? businessItself(workspaceId)
}

export function listBrands(workspaceId: WorkspaceId): BrandProfileList {
  return {
    profiles: [businessItself(workspaceId), ...read(workspaceId).added],
    active: { id: activeBrand(workspaceId).id },
  }
}

function requireFreeName(name: string, others: BrandProfile[]): void {
  if (isReservedName(name, 'display')) throw new Refusal(RESERVED_NAME_MESSAGE)
  if (others.some((brand) => brand.name === name)) throw new Refusal(REFUSALS.taken)
}

function requireAdded(workspaceId: WorkspaceId, id: string): void {
  if (!read(workspaceId).added.some((brand) => brand.id === id)) throw new Refusal(REFUSALS.gone, 404)
}

export function createBrand(
  workspaceId: WorkspaceId,
  { name, tone }: Omit<BrandProfile, 'id'>,
): { ok: true } {
  const { added } = read(workspaceId)
  if (added.some((brand) => brand.name === name && brand.tone === tone)) return { ok: true }
  requireFreeName(name, added)
  if (added.length + 1 >= MOST_BRANDS) throw new Refusal(REFUSALS.full)
  return change(workspaceId, { added: [...added, { id: randomUUID(), name, tone }] })
}

export function changeBrand(
  workspaceId: WorkspaceId,
  changes: Pick<BrandProfile, 'id'> & Partial<BrandProfile>,
): { ok: true } {
  requireAdded(workspaceId, changes.id)
  const { added } = read(workspaceId)
  const others = added.filter(({ id }) => id !== changes.id)
  if (changes.name) requireFreeName(changes.name, others)
  return change(workspaceId, {
    added: added.map((brand) => (brand.id === changes.id ? { ...brand, ...changes } : brand)),
  })
}

export function deleteBrand(workspaceId: WorkspaceId, id: string): { ok: true } {
  return change(workspaceId, { added: read(workspaceId).added.filter((brand) => brand.id !== id) })
}

export function setActiveBrand(workspaceId: WorkspaceId, activeId: string): { ok: true } {
  if (activeId !== DEFAULT_BRAND_ID) requireAdded(workspaceId, activeId)
  return change(workspaceId, { activeId })
}
