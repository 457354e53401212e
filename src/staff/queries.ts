/*
 * Supplies the options with which the staff console reads and changes its data through
 * react-query. Reads name the topics they show and changes name the topics they touch, so a change
 * and the lists it affects meet in a shared topic. The calls pass through behindLock, except for
 * the two about the lock itself and the recounts after a lost answer. Where a retry moves rows,
 * the cached list is taken before the call and compared with a new reading if the answer is lost.
 */
import { mutationOptions, type QueryClient, queryOptions } from '@tanstack/react-query'
import { recoverAnswer, retryIfLost } from '#core/data/lost-answer.ts'
import { refreshTopics } from '#core/data/topics.ts'
import { errorMessage } from '#core/errors/error-kinds.ts'
import { CONSOLE_LOCKED } from './console.ts'
import {
  getAdminData,
  getAdminKpis,
  getCommunityAdmin,
  getErrorLog,
  getHealthDesk,
  getPanelUnlock,
  listNotificationOutbox,
  listPublishQueue,
  requeueFailedPosts,
  resendOutboxNotification,
  resolveErrorLogEntry,
  setCommunityMemberHidden,
  unlockPanel,
} from './operations.ts'
import type { Requeued } from './queues/publish-queue-row.ts'

/**
 * Declaration merging adds these names to the shared interface. The topics 'posts' and
 * 'community', also used below, are not declared here.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    consoleLock: true
    errorLog: true
    outbox: true
  }
}

/**
 * The lists and the recounts after a lost answer must use the same limit: with a smaller one for
 * the recount, rows beyond it would be missing and count as retried.
 */
const ROW_LIMIT = 60
const QUEUE_POLL_MS = 15_000

/** A call that is refused as locked has the lock read again, which brings back the form for the code. */
async function behindLock<Answer>(client: QueryClient, call: Promise<Answer>): Promise<Answer> {
  try {
    // The await is needed: a bare return of the promise would let its rejection pass by the catch.
    return await call
  } catch (error) {
    // The refresh is not awaited, so the caller gets the error at once. Any other message leaves
    // the lock as it was read.
    if (errorMessage(error) === CONSOLE_LOCKED) void refreshTopics(client, ['consoleLock'])
    throw error
  }
}

/** For a retry whose answer was lost: how many of the rows that stood as failed are no longer as they were. */
async function countRetried<Row extends { id: string; status: string }>(
  shown: Row[] = [],
  reading: Promise<Row[]>,
  id?: string,
): Promise<number> {
  // Whole rows are compared as text, so a change in any field counts, and so does a row that has
  // left the list. With failed rows a and b shown, and a new reading where a is queued and b
  // unchanged, the result is 1.
  const rows = new Set((await reading).map((row) => JSON.stringify(row)))
  // Without an id each row is compared with its own id, so all failed rows are meant.
  const meant = shown.filter((row) => row.status === 'failed' && row.id === (id ?? row.id))
  return meant.filter((row) => !rows.has(JSON.stringify(row))).length
}

export const panelUnlockQuery = () =>
  queryOptions({
    queryKey: ['panel-unlock'],
    meta: { shows: ['consoleLock'] },
    queryFn: () => getPanelUnlock(),
  })

export const unlockMutation = () =>
  mutationOptions({
    mutationFn: (code: string) => unlockPanel({ data: code }),
    meta: { changes: ['consoleLock'] },
  })

export const adminDataQuery = () =>
  queryOptions({
    queryKey: ['admin'],
    queryFn: ({ client }) => behindLock(client, getAdminData()),
    refetchInterval: 20_000,
  })

export const adminKpisQuery = () =>
  queryOptions({
    queryKey: ['admin-kpis'],
    meta: { shows: ['errorLog'] },
    queryFn: ({ client }) => behindLock(client, getAdminKpis()),
    refetchInterval: 60_000,
  })

export const healthDeskQuery = () =>
  queryOptions({
    queryKey: ['health-desk'],
    queryFn: ({ client }) => behindLock(client, getHealthDesk()),
  })

export const errorLogQuery = () =>
  queryOptions({
    queryKey: ['error-log'],
    meta: { shows: ['errorLog'] },
    queryFn: ({ client }) => behindLock(client, getErrorLog()),
  })

export const resolveErrorMutation = () =>
  mutationOptions({
    mutationFn: (id: string, { client }) => behindLock(client, resolveErrorLogEntry({ data: id })),
    meta: { changes: ['errorLog'] },
    retry: retryIfLost,
  })

export const publishQueueQuery = () =>
  queryOptions({
    queryKey: ['operator-queue'],
    meta: { shows: ['posts'] },
    queryFn: ({ client }) => behindLock(client, listPublishQueue({ data: ROW_LIMIT })),
    refetchInterval: QUEUE_POLL_MS,
  })

export const requeueMutation = () =>
  mutationOptions({
    mutationFn(data: { postId?: string }, { client }): Promise<Requeued> {
      // Read before the call is sent: a later poll could put new rows in the cache, and the
      // recount would then find no difference.
      const shown = client.getQueryData(publishQueueQuery().queryKey)
      // Maps each post's id to the digest that was on screen. Rows without a digest are left out,
      // and a list not loaded yet gives an empty object.
      const seen = Object.fromEntries(
        shown?.flatMap(({ id, content }) => (content ? [[id, content]] : [])) ?? [],
      )
      return recoverAnswer(behindLock(client, requeueFailedPosts({ data: { ...data, seen } })), async () => {
        const requeuedCount = await countRetried(shown, listPublishQueue({ data: ROW_LIMIT }), data.postId)
        // Gives false, not a count of zero, when no failed row has changed.
        return requeuedCount > 0 && { requeuedCount }
      })
    },
    meta: { changes: ['posts'] },
  })

export const outboxQuery = () =>
  queryOptions({
    queryKey: ['operator-outbox'],
    meta: { shows: ['outbox'] },
    queryFn: ({ client }) => behindLock(client, listNotificationOutbox({ data: ROW_LIMIT })),
    refetchInterval: QUEUE_POLL_MS,
  })

export const resendMutation = () =>
  mutationOptions({
    mutationFn(id: string, { client }) {
      const shown = client.getQueryData(outboxQuery().queryKey)
      return recoverAnswer(
        behindLock(client, resendOutboxNotification({ data: { id } })),
        async () =>
          (await countRetried(shown, listNotificationOutbox({ data: ROW_LIMIT }), id)) > 0 && { ok: true },
      )
    },
    meta: { changes: ['outbox'] },
  })

export const communityAdminQuery = () =>
  queryOptions({
    queryKey: ['community-admin'],
    meta: { shows: ['community'] },
    queryFn: ({ client }) => behindLock(client, getCommunityAdmin()),
  })

export const hideMemberMutation = () =>
  mutationOptions({
    // The wanted state is sent, not a toggle, so a repeated call asks for the same thing.
    mutationFn: (data: { userId: string; hidden: boolean }, { client }) =>
      behindLock(client, setCommunityMemberHidden({ data })),
    meta: { changes: ['community'] },
    retry: retryIfLost,
  })
