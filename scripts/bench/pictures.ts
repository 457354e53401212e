/*
 * Times the drawing of a finished picture from a master photo, for a plain preview and for a
 * loaded Story. Each picture is composed five times in one page on the same photo. The duration is
 * reported as a median, but the blocking as the worst turn, since a single long standstill is what
 * a user would notice.
 */
import type { PostImageRequest } from '#media/compose/request.ts'
import { INSTAGRAM_FORMATS } from '#media/formats.ts'
import { buildLab } from '../../tests/kit/lab.ts'
import { median } from '../../tests/kit/measuring.ts'
import type { Measure } from '../bench.ts'

const TURNS = 5
const BLOCKED_LIMIT_MS = 50

const PICTURES: Record<string, Partial<PostImageRequest>> = {
  'preview, 4:5': {},
  'Story with layout and line, for upload': {
    size: INSTAGRAM_FORMATS.story,
    templateLayoutId: 16,
    templateAutoColor: true,
    companyData: { businessName: 'Taş Fırın', phone: '0216 555 01 23', address: 'Moda Cad. 12' },
    storyText: { text: 'Bugün fırından taze', x: 0.5, y: 0.3 },
    output: 'upload',
  },
}

/** Master to finished picture: how long it takes, and how long the page stands still for it. */
export const measure: Measure = async ({ app, browser }) => {
  const lab = await buildLab<typeof import('../../tests/labs/drawing-bench.ts')>('drawing-bench')
  const media = await lab.open(await browser.newPage(), app.url(''))
  // Stays in the page as a handle, so the photo's data does not travel with each turn.
  const photo = await media.evaluateHandle(async (media) => ({ photoDataUrl: await media.masterPhoto() }))
  const rows = []
  for (const [picture, request] of Object.entries(PICTURES)) {
    const turns = []
    for (let turn = 0; turn < TURNS; turn++) {
      // Later spreads win: a picture's request may override the three defaults, and the photo
      // overrides both.
      turns.push(
        await media.evaluate(
          (media, { photo, request }) =>
            media.timeComposing({ platform: 'instagram', adjust: true, score: true, ...request, ...photo }),
          { photo, request },
        ),
      )
    }
    rows.push({
      picture,
      'median ms': Math.round(median(turns.map(({ took }) => took))),
      'page blocked at most, ms': Math.round(Math.max(...turns.map(({ blocked }) => blocked))),
      limit: BLOCKED_LIMIT_MS,
    })
  }
  return rows
}
