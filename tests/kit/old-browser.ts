import type { Identifier, SupportBlock } from '@mdn/browser-compat-data'
import compatibility from '@mdn/browser-compat-data/forLegacyNode'
import type { BrowserContext } from 'playwright-core'
import { OLDEST_BROWSERS } from '../../scripts/build/oldest-browsers.ts'

const { safari, chrome, firefox } = OLDEST_BROWSERS
const OLDEST = { safari_ios: safari, chrome_android: chrome, webview_android: chrome, firefox }

/** Without it Playwright finds nothing on a page. */
const KEPT = 'Element.checkVisibility'

const isIn = (support: SupportBlock, browser: keyof typeof OLDEST) =>
  [support[browser]].flat().some((statement) => {
    if (!statement?.version_added || statement.flags || statement.prefix) return false
    const [added, removed = Infinity] = [statement.version_added, statement.version_removed || undefined].map(
      (version) => version && Number.parseFloat(version.replace('≤', '')),
    )
    return Number(added) <= OLDEST[browser] && Number(removed) > OLDEST[browser]
  })

const isLacking = ({ __compat: feature }: Identifier) =>
  feature !== undefined &&
  Object.keys(OLDEST).some((browser) => !isIn(feature.support, browser as keyof typeof OLDEST))

const FEATURES: Record<string, Identifier> = { ...compatibility.api, ...compatibility.javascript.builtins }

/** What one of the oldest lacks, such as `Temporal`, `Map.groupBy` or `URL.canParse_static`. */
const LACKING = Object.entries(FEATURES)
  .flatMap(([name, feature]) =>
    isLacking(feature)
      ? name
      : Object.keys(feature)
          .filter((member) => isLacking(feature[member]!))
          .map((member) => `${name}.${member}`),
  )
  .filter((name) => name !== KEPT)

/** Runs in the page, and before the script of each worker. */
function takeAway(names: string[]): void {
  const found = names.flatMap((name) => {
    const [, owner = '', member = owner, isStatic] = /^(\w+)(?:\.(.+?))?(_static)?$/.exec(name) ?? []
    const place = owner === 'Window' ? self : Reflect.get(self, owner)
    const holders = member === owner ? [self] : [place, !isStatic && place?.prototype]
    return holders.filter(Boolean).map((holder) => ({ holder, member }))
  })
  // All are found before the first one goes: `Iterator` would take along the way to the `map` of every iterator.
  for (const { holder, member } of found) Reflect.deleteProperty(holder, member)

  if (typeof Worker === 'undefined') return
  const addressOf = (code: string) => URL.createObjectURL(new Blob([code], { type: 'text/javascript' }))
  const first = addressOf(`(${String(takeAway)})(${JSON.stringify(names)})`)
  self.Worker = class extends Worker {
    constructor(script: string | URL, options?: WorkerOptions) {
      super(addressOf(`import '${first}'; import '${String(new URL(script, location.href))}'`), options)
    }
  }
}

/** Every page from now on finds no more than the oldest browsers have that the pages are built for. */
export const makeOld = (context: BrowserContext) => context.addInitScript(takeAway, LACKING)
