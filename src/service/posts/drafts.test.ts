/*
 * Checks that making a post with a photo replaces the draft of the same name and text, and that
 * notes and collection entries move over to it.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import {
  addToCollection,
  createCollection,
  listCollections,
  listItems,
} from '#service/collections/collections.ts'
import { startJobs, stopJobs } from '#service/jobs/runner.ts'
import { addNote, listNotes } from '#service/team/notes.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { makeDraft } from '#tests/kit/make-draft.ts'
import { addDraft } from './drafts.ts'
import { postJob } from './make-post.ts'
import { findPost } from './posts.ts'

// The new post is stored by this job, so without the runner it would never appear.
beforeAll(() => startJobs([postJob]))
afterAll(stopJobs)

test('a draft that gets its photo hands notes and collection on to the new post, and takes no other along', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  const bare = addDraft(shop, { key: 'week', title: 'Simit', caption: 'Simitler çıktı.' })
  // Same title but another text, which must be enough to keep this draft.
  const other = addDraft(shop, { key: 'other', title: 'Simit', caption: 'Akşama da simit var.' })
  addNote(shop, { postId: bare.id, body: 'Fiyatı da yazalım.' })
  createCollection(workspaceId, { name: 'Bu hafta', locale: 'tr' })
  const collectionId = listCollections(workspaceId)[0]!.id
  addToCollection(workspaceId, { collectionId, kind: 'post', ref: bare.id })

  // Repeats the name and text of `bare` exactly, as these are what a replaced draft is matched by.
  const post = await makeDraft(shop, { productName: 'Simit', readyCaption: 'Simitler çıktı.' })

  expect(findPost(workspaceId, bare.id)).toBeUndefined()
  expect(findPost(workspaceId, other.id)).toEqual(other)
  expect.soft(listNotes(shop, post.id)).toMatchObject([{ body: 'Fiyatı da yazalım.' }])
  expect(listItems(workspaceId, collectionId)).toMatchObject([{ ref: post.id }])
})
