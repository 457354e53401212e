/*
 * Bundles the measuring script by a nested build and offers it at the address in
 * `WEB_VITALS_SCRIPT`. The client build emits it as an asset, while the development server bundles
 * it on request.
 */
import { build, type Plugin, type ResolvedConfig, type Rolldown } from 'vite'
import { WEB_VITALS_SCRIPT } from '#analytics/web-vitals-loader.ts'

async function bundle({ root, define }: ResolvedConfig): Promise<string> {
  // `configFile: false` keeps the project's plugins, this one among them, out of the nested build;
  // `write: false` returns the code instead of writing files.
  const built = await build({
    root,
    define,
    configFile: false,
    publicDir: false,
    logLevel: 'warn',
    build: {
      write: false,
      rolldownOptions: { input: 'src/analytics/web-vitals-script.ts', output: { format: 'iife' } },
    },
  })
  return (built as Rolldown.RolldownOutput).output[0].code
}

/** The measuring library and our reporter as one plain script, which shares no file with the pages. */
export function webVitalsScript(): Plugin {
  return {
    name: 'web-vitals-script',
    applyToEnvironment: (environment) => environment.name === 'client',
    async generateBundle() {
      const source = await bundle(this.environment.getTopLevelConfig())
      this.emitFile({ type: 'asset', fileName: WEB_VITALS_SCRIPT.slice(1), source })
    },
    configureServer({ config, middlewares }) {
      // Nothing is kept between requests, so an edit shows at the next load. A failed bundle goes
      // to `fail`, the server's error handling.
      middlewares.use(WEB_VITALS_SCRIPT, (_request, response, fail) => {
        bundle(config).then((code) => response.setHeader('content-type', 'text/javascript').end(code), fail)
      })
    },
  }
}
