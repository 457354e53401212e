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

const REACT = /^react(-dom)?(\/|$)|\/node_modules\/react(-dom)?\//

/** Stops the build when the service reaches React by way of other files, which the linter cannot follow. */
export function keepReactOutOfService(): Plugin {
  return {
    name: 'keep-react-out-of-service',
    applyToEnvironment: (environment) => environment.name === 'ssr',
    generateBundle() {
      const inProject = (id: string) => relative(this.environment.config.root, id).replaceAll('\\', '/')
      const service = [...this.getModuleIds()].filter((id) => inProject(id).startsWith('src/service/'))
      // A map is walked to its end, also over what is added on the way.
      const ways = new Map(service.map((id) => [id, inProject(id)]))
      for (const [id, way] of ways) {
        for (const imported of this.getModuleInfo(id)?.importedIds ?? []) {
          if (REACT.test(imported)) this.error(`The service reaches React: ${way}.`)
          const file = inProject(imported)
          if (file.startsWith('src/') && !ways.has(imported)) ways.set(imported, `${way} → ${file}`)
        }
      }
    },
  }
}
