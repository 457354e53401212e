import type { AddressInfo } from 'node:net'
import { isRunnableDevEnvironment, type Plugin, type ViteDevServer } from 'vite'
import type * as Application from '#app/server.ts'

async function startService({ httpServer, environments, config }: ViteDevServer): Promise<void> {
  if (!httpServer || !isRunnableDevEnvironment(environments.ssr)) return
  const { port } = httpServer.address() as AddressInfo
  process.env.LOCAL_ADDRESS = `http://localhost:${port}`
  const application = await environments.ssr.runner.import<typeof Application>('/src/app/server.ts')
  config.logger.info((await application.serviceReport()).join('\n'))
}

/** The development server runs the service too: it tells it where it is reached, and prints what a start prints. */
export function devReport(): Plugin {
  return {
    name: 'dev-report',
    configureServer(server) {
      server.httpServer?.once('listening', () => {
        startService(server).catch((error: unknown) => server.config.logger.error(String(error)))
      })
    },
  }
}
