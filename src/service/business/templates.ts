/*
 * Keeps a workspace's picture templates, of which one is the default. Adding checks the PNG and
 * writes its file first, since the record takes its id and address from that file; when no new
 * record comes of it, the file is removed again. Every change of default goes through one
 * transaction that rewrites the flags of the whole list. Deleting, and adding without the default
 * flag, end in a repair step that picks a default if none is left.
 */
import type { PostTemplate } from '#business/business-profile.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { sniffImageFormat } from '#media/convert/sniff.ts'
import { MAX_UPLOAD_BYTES } from '#media/formats.ts'
import { keepFile, removeAsset } from '#service/media/assets.ts'
import { digestOf } from '#service/secrets.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'

const MOST_TEMPLATES = 20
const PNG_HEADER = 'data:image/png;base64,'

const REFUSALS = {
  noPng: { tr: 'Şablon bir PNG görseli olmalı.', en: 'A template must be a PNG image.' },
  tooLarge: { tr: 'Şablon görseli çok büyük.', en: 'That template image is too large.' },
  full: {
    tr: `En fazla ${MOST_TEMPLATES} şablon kaydedebilirsin. Önce birini sil.`,
    en: `You can keep up to ${MOST_TEMPLATES} templates. Delete one first.`,
  },
  gone: { tr: 'Bu şablon silinmiş.', en: 'That template has been deleted.' },
}

/** A template has the id of its file, and `imageData` is that file's address. */
const templates = collection<PostTemplate & { createdAt: string; digest: string }>('post-template', {
  // These are ISO strings in UTC, so sorting them as text sorts them by time.
  sortBy: (template) => template.createdAt,
  defaults: { look: null },
})

/** Newest first. */
export const listTemplates = (workspaceId: WorkspaceId): PostTemplate[] => templates.list(workspaceId)

function makeDefault(workspaceId: WorkspaceId, id: string): void {
  transaction(() => {
    // An id that is not in the list would leave the workspace without a default, so callers pass
    // the id of a stored template.
    for (const template of templates.list(workspaceId)) {
      templates.put(workspaceId, template.id, { ...template, isDefault: template.id === id })
    }
  })
}

/** A shop that has templates has a default one. */
function keepOneDefault(workspaceId: WorkspaceId): void {
  const all = listTemplates(workspaceId)
  // An empty list has nothing to mark. Otherwise the first one listed takes over.
  if (all[0] && !all.some(({ isDefault }) => isDefault)) makeDefault(workspaceId, all[0].id)
}

/** In the composer only the name tells one template from another. */
function freeName(workspaceId: WorkspaceId, name: string): string {
  const taken = listTemplates(workspaceId).map((template) => template.name)
  // With "A" and "A 2" taken, the candidates are "A", "A 2" and "A 3". There is one candidate more
  // than there are taken names, so one is free and the `!` holds.
  const numbered = taken.map((_, at) => `${name} ${at + 2}`)
  return [name, ...numbered].find((free) => !taken.includes(free))!
}

/** The same picture or look under the same name is one template, so a lost answer may be asked for again. */
export async function addTemplate(
  workspaceId: WorkspaceId,
  { name, imageData, isDefault, customLook, look }: Omit<PostTemplate, 'id'>,
): Promise<{ id: string }> {
  // Bad base64 makes no error here; it only gives other bytes, which the format check then judges.
  const bytes = Buffer.from(imageData.slice(PNG_HEADER.length), 'base64')
  if (!imageData.startsWith(PNG_HEADER) || sniffImageFormat(bytes) !== 'png')
    throw new Refusal(REFUSALS.noPng)
  // The limit is for the decoded bytes, not for the longer base64 text.
  if (bytes.length > MAX_UPLOAD_BYTES) throw new Refusal(REFUSALS.tooLarge)

  const { assetId: id, ref } = await keepFile(workspaceId, 'variant', 'png', bytes)
  // The name goes in as it was sent, not as `freeName` may number it, or a repeated request would
  // miss the stored record. A look takes the place of the picture.
  const digest = digestOf(JSON.stringify([name, look ?? imageData, customLook]))
  // The others are read only now, since one may have come while the file was written.
  const [known] = templates.list(workspaceId, { where: { digest } })
  if (known) {
    if (isDefault) makeDefault(workspaceId, known.id)
    await removeAsset(workspaceId, id)
    return { id: known.id }
  }
  // With 19 stored the twentieth still goes in; with 20 the next is refused.
  if (templates.count(workspaceId) >= MOST_TEMPLATES) {
    await removeAsset(workspaceId, id)
    throw new Refusal(REFUSALS.full)
  }
  // Nothing is awaited between the digest lookup and the put, so two calls in this process cannot
  // both pass the checks with the same picture.
  const createdAt = new Date().toISOString()
  templates.put(workspaceId, id, {
    id,
    name: freeName(workspaceId, name || 'Şablon'),
    imageData: ref,
    isDefault: false,
    customLook,
    look,
    createdAt,
    digest,
  })
  // The first template becomes the default even if nobody asked for that.
  if (isDefault) makeDefault(workspaceId, id)
  else keepOneDefault(workspaceId)
  return { id }
}

export function setDefaultTemplate(workspaceId: WorkspaceId, id: string): { ok: true } {
  // Without this check an unknown id would clear the flag of every template.
  if (!templates.get(workspaceId, id)) throw new Refusal(REFUSALS.gone, 404)
  makeDefault(workspaceId, id)
  return { ok: true }
}

export async function deleteTemplate(workspaceId: WorkspaceId, id: string): Promise<{ ok: true }> {
  // The record goes before its file, so no listed template points to a removed picture. Deleting
  // twice also answers ok.
  if (templates.remove(workspaceId, id)) {
    keepOneDefault(workspaceId)
    await removeAsset(workspaceId, id)
  }
  return { ok: true }
}
