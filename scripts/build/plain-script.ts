/*
 * Bundles one source file by a build of its own and serves the code at a fixed address. A finished
 * build emits it as an asset; the development server answers requests for it. Both go through
 * `bundle`, so they share the same settings.
 */
import { build, type Plugin, type ResolvedConfig, type Rolldown } from 'vite'

async function bundle({ root, define }: ResolvedConfig, input: string): Promise<string> {
  // Without the config file the nested build does not load the project's plugins, which would
  // otherwise start it again. `define` is handed over so that constants match the main build.
  const built = await build({
    root,
    define,
    configFile: false,
    publicDir: false,
    logLevel: 'warn',
    build: {
      write: false,
      rolldownOptions: { input, output: { format: 'iife' }, checks: { pluginTimings: false } },
    },
  })
  // With `write: false` the result stays in memory, and its first output is the entry's script.
  return (built as Rolldown.RolldownOutput).output[0].code
}

/** One source file as a plain script at a fixed address, which shares no file with the pages. */
export function plainScript(address: string, input: string): Plugin {
  return {
    name: `plain-script ${address}`,
    applyToEnvironment: (environment) => environment.name === 'client',
    async generateBundle() {
      const source = await bundle(this.environment.getTopLevelConfig(), input)
      // Asset names are relative to the output folder, so the leading slash goes: `/a.js` becomes
      // `a.js`.
      this.emitFile({ type: 'asset', fileName: address.slice(1), source })
    },
    configureServer({ config, middlewares }) {
      middlewares.use(address, (_request, response, fail) => {
        bundle(config, input).then(
          (code) => response.setHeader('content-type', 'text/javascript').end(code),
          fail,
        )
      })
    },
  }
}
