/*
 * Keeps the brands a workspace can make posts for, and which of them is active. One record per
 * workspace holds the added brands and the active id; the business itself is built from the
 * account at each read, so a new business name shows at once. Changes are checked first and then
 * written through one function, so a refusal leaves the record as it was.
 */
import { randomUUID } from 'node:crypto'
import { isReservedName, RESERVED_NAME_MESSAGE } from '#accounts/identity/reserved-names.ts'
import { type BrandProfile, type BrandProfileList, DEFAULT_BRAND_ID } from '#business/brand.ts'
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
  same: {
    tr: 'Bu adla bir marka zaten var. Ayırt etmek için farklı bir ton yaz.',
    en: 'A brand of that name exists already. Give this one a tone of its own.',
  },
  gone: { tr: 'Bu marka silinmiş.', en: 'That brand has been deleted.' },
}

interface StoredBrands {
  added: BrandProfile[]
  activeId: string
}

const stored = collection<StoredBrands>('brands')

/**
 * Until something is stored, there are no added brands and the business is the active one.
 */
const read = (workspaceId: WorkspaceId): StoredBrands =>
  stored.get(workspaceId, 'own') ?? { added: [], activeId: DEFAULT_BRAND_ID }

function change(workspaceId: WorkspaceId, changes: Partial<StoredBrands>): { ok: true } {
  // Merging over the stored record lets the list and the active id change apart. The list is
  // replaced as a whole, so callers must pass all of it.
  stored.put(workspaceId, 'own', { ...read(workspaceId), ...changes })
  return { ok: true }
}

function businessItself(workspaceId: WorkspaceId): BrandProfile {
  return { id: DEFAULT_BRAND_ID, name: readAccount(ownerOf(workspaceId)).businessName.trim(), tone: '' }
}

/**
 * A missing or unknown id finds nothing, which lets the callers fall back to another brand.
 */
const findBrand = (workspaceId: WorkspaceId, brandId: string | null | undefined) =>
  brandId === DEFAULT_BRAND_ID
    ? businessItself(workspaceId)
    : read(workspaceId).added.find(({ id }) => id === brandId)

/** The business itself again, once the chosen brand has been deleted. */
const activeBrand = (workspaceId: WorkspaceId): BrandProfile =>
  findBrand(workspaceId, read(workspaceId).activeId) ?? businessItself(workspaceId)

/** The one that a post was made for, or else the active one. */
export const brandFor = (workspaceId: WorkspaceId, brandId?: string | null): BrandProfile =>
  findBrand(workspaceId, brandId) ?? activeBrand(workspaceId)

/**
 * The active id is that of the brand actually found, so the id of a deleted brand is never passed
 * on.
 */
export function listBrands(workspaceId: WorkspaceId): BrandProfileList {
  return {
    profiles: [businessItself(workspaceId), ...read(workspaceId).added],
    active: { id: activeBrand(workspaceId).id },
  }
}

type Face = Omit<BrandProfile, 'id'>

const isSame = (one: Face, other: Face) => one.name === other.name && one.tone === other.tone

/** Several may have the shop's own name. Any other is one brand's. */
function requireFreeName(workspaceId: WorkspaceId, name: string, others: BrandProfile[]): void {
  if (isReservedName(name, 'display')) throw new Refusal(RESERVED_NAME_MESSAGE)
  // The shop's own name skips the check for duplicates; `requireOwnTone` then has to tell those
  // brands apart.
  const isShops = name === businessItself(workspaceId).name
  if (!isShops && others.some((brand) => brand.name === name)) throw new Refusal(REFUSALS.taken)
}

/** Brands of one name are told apart by their tones. */
function requireOwnTone(workspaceId: WorkspaceId, brand: Face, others: BrandProfile[]): void {
  if ([businessItself(workspaceId), ...others].some((other) => isSame(brand, other)))
    throw new Refusal(REFUSALS.same)
}

function requireAdded(workspaceId: WorkspaceId, id: string): BrandProfile {
  const brand = read(workspaceId).added.find((added) => added.id === id)
  if (!brand) throw new Refusal(REFUSALS.gone, 404)
  return brand
}

export function createBrand(workspaceId: WorkspaceId, brand: Face): { ok: true } {
  const { added } = read(workspaceId)
  // It was sent again after a lost answer.
  if (added.some((other) => isSame(brand, other))) return { ok: true }
  // The repeat has to be answered before these checks, as they would refuse the very same brand.
  requireFreeName(workspaceId, brand.name, added)
  requireOwnTone(workspaceId, brand, added)
  // The business takes one of the five places, so four can be added: with four stored, 4 + 1
  // reaches the limit.
  if (added.length + 1 >= MOST_BRANDS) throw new Refusal(REFUSALS.full)
  return change(workspaceId, { added: [...added, { ...brand, id: randomUUID() }] })
}

export function changeBrand(
  workspaceId: WorkspaceId,
  changes: Pick<BrandProfile, 'id'> & Partial<BrandProfile>,
): { ok: true } {
  const changed = { ...requireAdded(workspaceId, changes.id), ...changes }
  const { added } = read(workspaceId)
  // The brand itself is left out, or saving it unchanged would be refused as its own double.
  const others = added.filter(({ id }) => id !== changes.id)
  if (changes.name) requireFreeName(workspaceId, changes.name, others)
  // Checked on the merged brand, since a new tone alone can make it the same as another.
  requireOwnTone(workspaceId, changed, others)
  return change(workspaceId, { added: added.map((brand) => (brand.id === changes.id ? changed : brand)) })
}

export function deleteBrand(workspaceId: WorkspaceId, id: string): { ok: true } {
  // The active id stays as it is, since `activeBrand` copes with one that leads nowhere. An
  // unknown id changes nothing, so a deletion can be repeated.
  return change(workspaceId, { added: read(workspaceId).added.filter((brand) => brand.id !== id) })
}

export function setActiveBrand(workspaceId: WorkspaceId, activeId: string): { ok: true } {
  // The business is not in the stored list, so looking for its id there would refuse it.
  if (activeId !== DEFAULT_BRAND_ID) requireAdded(workspaceId, activeId)
  return change(workspaceId, { activeId })
}
