/*
 * Checks `buildPublishPlan` as a pure function, by two tables of cases. `planOf` lays the changes
 * of a case over a baseline that can be published, so that a case names just the inputs that
 * matter to it. The first table covers what runs, what is skipped and what the button says; the
 * second covers which image addresses Instagram takes.
 */
import { expect, test } from 'vitest'
import { buildPublishPlan, type PublishPlan, type PublishPlanInput } from './publish-plan.ts'

/**
 * The id has exactly 20 characters, the fewest that the plan accepts. The case that slices one off
 * therefore has 19 and is refused.
 */
const MEDIA = '/api/media/abcdefghij0123456789'

/**
 * With no changes, linked Instagram gets a JPEG on a professional account, so the plan is enabled.
 * `x` and `linkedin` are left out of `connected`, and the cases about unlinked accounts rely on
 * that.
 */
const planOf = (changes: Partial<PublishPlanInput>) =>
  buildPublishPlan({
    locale: 'tr',
    connectionsReady: true,
    connected: ['instagram', 'facebook', 'youtube'],
    alreadyLive: [],
    platforms: ['instagram'],
    fallbackPlatform: 'facebook',
    imageDataUrl: `${MEDIA}.jpg`,
    videoReady: false,
    professionalId: true,
    busy: false,
    ...changes,
  })

test.for<[string, Partial<PublishPlanInput>, Partial<PublishPlan>]>([
  [
    'runs what it can, in the order of selection',
    { platforms: ['facebook', 'x', 'instagram'] },
    { label: 'Paylaş', disabled: false, reason: '', runnable: ['facebook', 'instagram'] },
  ],
  ['falls back to the post’s platform', { platforms: [] }, { runnable: ['facebook'] }],
  [
    'waits for the connections, a retry too',
    { connectionsReady: false, busy: true, retryOnly: ['instagram'] },
    { label: 'Paylaş', disabled: true, mode: 'wait', runnable: [] },
  ],
  ['starts nothing while busy', { busy: true }, { disabled: true, reason: 'Yayın sürüyor.', runnable: [] }],
  [
    'leads to the accounts when none is linked',
    { platforms: ['x', 'linkedin'] },
    { label: 'Hesap bağla', disabled: false, mode: 'connect' },
  ],
  [
    'leads there also when only those are left that are not linked',
    { platforms: ['x', 'linkedin'], alreadyLive: ['x'] },
    { label: 'Hesap bağla', disabled: false, mode: 'connect' },
  ],
  [
    'calls a live platform live even when it is unlinked, and gives every reason',
    { platforms: ['x', 'youtube'], alreadyLive: ['x'] },
    { disabled: true, reason: 'Bu paylaşım zaten yayında. YouTube yalnız video kabul eder.' },
  ],
  [
    'retries only what failed and is still selected',
    { platforms: ['instagram', 'facebook'], retryOnly: ['facebook', 'youtube'] },
    { label: 'Başarısızları yeniden dene', runnable: ['facebook'] },
  ],
  [
    'has nothing left to retry',
    { retryOnly: ['x'] },
    { disabled: true, reason: 'Yayınlanacak hesap kalmadı.' },
  ],
  [
    'needs a professional Instagram account',
    { professionalId: false },
    { reason: 'Instagram hesabı tanınmadı. Hesabı yeniden bağla.' },
  ],
  [
    'keeps a photo from YouTube',
    { platforms: ['youtube'], videoReady: true },
    { reason: 'YouTube yalnız video kabul eder.' },
  ],
  [
    'needs the file for YouTube, and for Instagram neither file nor JPEG',
    { platforms: ['youtube', 'instagram'], mediaKind: 'video', imageDataUrl: '' },
    {
      runnable: ['instagram'],
      skipped: [{ platform: 'youtube', kind: 'blocked', message: 'Video yayını için dosyayı yeniden seç.' }],
    },
  ],
])('the plan %s', ([, input, plan]) => {
  // Keys that a case leaves out are not compared, but arrays must agree in length and order. That
  // is how the first case proves the order of selection: `x` drops out and `facebook` stays before
  // `instagram`.
  expect(planOf(input)).toMatchObject(plan)
})

test.for([
  [` DATA:image/JPG;base64,/9j/\n4A== `, true],
  [`HTTP://other.example${MEDIA}.JPEG?v=2`, true],
  ['data:image/jpeg;base64,', false],
  ['data:image/png;base64,AAAA', false],
  [`${MEDIA}.webp`, false],
  [`${MEDIA.slice(0, -1)}.jpg`, false],
  [`https://${MEDIA}.jpg`, false],
] as const)('Instagram takes %j: %s', ([imageDataUrl, isTaken]) => {
  // Instagram is the only platform selected here, so a refused image leaves nothing to run. The
  // skip is then `blocked`, not `unlinked`, which disables the button and does not turn it into
  // the link to the accounts.
  expect(planOf({ imageDataUrl }).disabled).toBe(!isTaken)
})
