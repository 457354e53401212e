import { relative } from 'node:path'
import type { Plugin } from 'vite'

const SERVER_ONLY = /^src\/service\/|^src\/.*\.server\.ts/

/** Stops the build when a file of the service is reachable from the browser's code. */
export function keepServerCodeOut(): Plugin {
  return {
    name: 'keep-server-code-out',
    applyToEnvironment: (environment) => environment.name === 'client',
    generateBundle() {
      const inProject = (id: string) => relative(this.environment.config.root, id).replaceAll('\\', '/')
      const isServerOnly = (id: string) => SERVER_ONLY.test(inProject(id))
      for (const id of [...this.getModuleIds()].filter(isServerOnly)) {
        const importer = this.getModuleInfo(id)?.importers.find((other) => !isServerOnly(other))
        if (importer) this.error(`${inProject(importer)} brings ${inProject(id)} into the browser.`)
      }
    },
  }
}
