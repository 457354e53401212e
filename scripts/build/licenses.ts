import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'

/** What comes without a package of its own, or inside another's, has its licence here. */
const OWN_FOLDERS = {
  'src/core/ui/fonts': 'font',
  'src/media/cutout': 'model',
  'src/composer/video': 'codec',
}
const LICENSE_ENDING = '-LICENSE.txt'
/** For packages that ship no text of their own. The build stops at one that is missing here. */
const MISSING_TEXTS = 'scripts/build/licenses'
/** Packages that reach a browser in a script of their own. */
const BUNDLED_APART = ['node_modules/web-vitals']

interface Notice {
  name: string
  text: string
}

const escaped = (text: string) => text.replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`)

function packageFolder(moduleId: string): string[] {
  const folder = /^\0?(.*\/node_modules\/(?:@[^/]+\/)?[^./][^/]*)\//.exec(moduleId)?.[1]
  return folder ? [folder] : []
}

function packageNotice(folder: string): Notice {
  const { name, version } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'))
  const texts = readdirSync(folder)
    .filter((file) => /^(?:licen[cs]e|copying|notice)\b/i.test(file))
    .map((file) => readFileSync(join(folder, file), 'utf8'))
  const text = texts.join('\n\n') || readFileSync(join(MISSING_TEXTS, `${name}.txt`), 'utf8')
  return { name: `${name} ${version}`, text }
}

function ownNotices(): Notice[] {
  return Object.entries(OWN_FOLDERS).flatMap(([folder, kind]) =>
    readdirSync(folder)
      .filter((file) => file.endsWith(LICENSE_ENDING))
      .map((file) => ({
        name: `${file.replace(LICENSE_ENDING, '')} (${kind})`,
        text: readFileSync(join(folder, file), 'utf8'),
      })),
  )
}

function page(notices: Notice[]): string {
  const entries = notices.map(
    ({ name, text }) => `<details><summary>${escaped(name)}</summary><pre>${escaped(text)}</pre></details>`,
  )
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="robots" content="noindex">
<title>Open-source licenses</title>
<style>
${readFileSync('src/service/http/plain-page.css', 'utf8')}
summary { padding-block: 0.625rem; cursor: pointer }
pre { white-space: pre-wrap }
</style>
<main>
<p class="kicker" lang="tr">Açık kaynak lisansları</p>
<h1>Open-source licenses</h1>
${entries.join('\n')}
</main>
</html>`
}

/** Writes the page that the footers link to: the licence of every package, font, model and codec that reaches a browser. */
export function licensesPage(): Plugin {
  return {
    name: 'licenses-page',
    applyToEnvironment: (environment) => environment.name === 'client',
    generateBundle(_, bundle) {
      const modules = Object.values(bundle).flatMap((output) =>
        output.type === 'chunk' ? output.moduleIds : [],
      )
      const notices = [...new Set([...modules.flatMap(packageFolder), ...BUNDLED_APART])]
        .map(packageNotice)
        .concat(ownNotices())
      notices.sort((one, other) => one.name.localeCompare(other.name, 'en'))
      this.emitFile({ type: 'asset', fileName: 'licenses/third-party.html', source: page(notices) })
    },
  }
}
