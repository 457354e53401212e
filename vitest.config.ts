import { availableParallelism } from 'node:os'
import { defineConfig } from 'vitest/config'
import { BaseSequencer, type TestSpecification } from 'vitest/node'

/** Files start by size. These are short and run long, so the others would all end up waiting for them. */
const RUNS_LONG = /\/(?:every-screen|photo-tools|half-made-posts|main-road|cross-origin)\.test\.ts$/
const runsLong = ({ moduleId }: TestSpecification) => Number(RUNS_LONG.test(moduleId))

class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    return (await super.sort(files)).toSorted((a, b) => runsLong(b) - runsLong(a))
  }
}

/** Only what hangs meets these. On a busy machine all takes ten times as long. */
const PATIENT = { testTimeout: 300_000, hookTimeout: 300_000, expect: { poll: { timeout: 20_000 } } }

// Far from Turkey, so that what leans on the machine's zone fails. A test's thread cannot set a zone of its own.
process.env.TZ = 'America/Los_Angeles'

export default defineConfig({
  test: {
    globalSetup: 'tests/kit/run-data.ts',
    sequence: { sequencer: LongestFirst },
    projects: [
      {
        test: {
          name: 'unit',
          pool: 'threads',
          include: ['{src,scripts}/**/*.test.ts'],
          setupFiles: 'tests/kit/fresh-data.ts',
          ...PATIENT,
        },
      },
      {
        test: {
          name: 'dom',
          pool: 'threads',
          include: ['src/**/*.test.tsx'],
          setupFiles: 'tests/kit/fresh-data.ts',
          environment: 'happy-dom',
          ...PATIENT,
        },
      },
      {
        test: {
          name: 'journeys',
          include: ['tests/**/*.test.ts'],
          globalSetup: 'tests/kit/global-setup.ts',
          // A journey is three processes, the test, a browser and often an app, which wait for each other.
          maxWorkers: Math.max(2, Math.floor(availableParallelism() * 0.75)),
          sequence: { groupOrder: 1 },
          // The files of a worker share its browser.
          isolate: false,
          // A step that hangs ends by itself after 20 s and names itself.
          ...PATIENT,
        },
      },
    ],
  },
})
