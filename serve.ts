/*
 * Serves the built application over HTTP on the loopback address. A request meets the file
 * middleware first, which answers from the built client folder; what it passes on goes to the
 * application, whose HTML and JSON are gzipped on the way out. The port is opened before the
 * application is imported, because the application needs the address while it loads, and requests
 * that come in between wait on a shared promise. On SIGINT or SIGTERM the server closes before the
 * application's service stops.
 */
import { existsSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import { serve, type ServerMiddleware } from 'srvx'
import { staticMiddleware } from 'srvx/static'
import type * as Application from '#app/server.ts'
import { isDiskFull } from '#service/store/disk-full.ts'

// Before anything that was built is imported, or React's development build renders the pages.
process.env.NODE_ENV = 'production'

const STOP_GRACE_MS = 3000
const YEAR_IN_SECONDS = 31_536_000

/**
 * `||` rather than `??`, so an empty variable also falls back to the default.
 */
const built = resolve(process.env.BUILD_DIR || join(import.meta.dirname, 'dist'))
const port = Number(process.env.PORT || 3000)

/**
 * Returning `never` lets the import further down keep the module's type although its `catch`
 * yields no module.
 */
function giveUp(sentence: string): never {
  console.error(sentence)
  process.exit(1)
}

// Text such as 'abc' becomes NaN and fails the integer test. '0' is a string with content, so it
// passes the fallback to 3000 and lets the system pick a free port.
if (!Number.isInteger(port) || port < 0 || port > 65_535) giveUp('PORT must be a number from 0 to 65535.')
if (!existsSync(built)) giveUp('Nothing is built yet. Run `npm start`.')

const assets = staticMiddleware({
  dir: join(built, 'client'),
  maxAge: YEAR_IN_SECONDS,
  immutable: true,
  encodings: true,
})
/**
 * Outside /assets/ a file is kept for five minutes instead of a year, so a change under the same
 * address reaches browsers soon.
 */
const otherFiles = staticMiddleware({ dir: join(built, 'client'), maxAge: 300 })

const files: ServerMiddleware = async (request, next) => {
  const { pathname } = new URL(request.url)
  // No file has two dots in a row, and looking for one with thousands would hold up everybody.
  const isFile = /\.\w+$/.test(pathname) && !pathname.includes('..')
  // A script of an earlier release must fail plainly: that is how an open page learns of the new one.
  const gone = () => new Response('Not found', { status: 404 })
  // An asset that is not there ends in a 404 and never reaches the application. Elsewhere a
  // missing file does go on to it.
  if (pathname.startsWith('/assets/')) return isFile ? assets(request, gone) : gone()
  if (!isFile) return next()
  const response = await otherFiles(request, next)
  if (response.ok && pathname.endsWith('.webmanifest'))
    response.headers.set('content-type', 'application/manifest+json')
  return response
}

/**
 * Leaves an answer as it is unless it is HTML or JSON, has a body and the caller accepts gzip. The
 * length is dropped because it counted the bytes before compression, and `vary` is appended so
 * that a value already set stays.
 */
function compressed(request: Request, response: Response): Response {
  const isText = /^(text\/html|application\/json)/.test(response.headers.get('content-type') ?? '')
  if (!isText || !response.body || !request.headers.get('accept-encoding')?.includes('gzip')) return response
  const headers = new Headers(response.headers)
  headers.set('content-encoding', 'gzip')
  headers.append('vary', 'Accept-Encoding')
  headers.delete('content-length')
  return new Response(response.body.pipeThrough(new CompressionStream('gzip')), {
    status: response.status,
    headers,
  })
}

/**
 * Settled once the application is loaded; until then each request that gets past the files waits
 * on it.
 */
const started = Promise.withResolvers<typeof Application>()

const server = serve({
  port,
  hostname: '127.0.0.1',
  manual: true,
  silent: true,
  gracefulShutdown: false,
  middleware: [files],
  async fetch(request) {
    // Limits on guessing count for each visitor; what a caller claims here is overwritten.
    request.headers.set('x-client-ip', request.ip ?? '127.0.0.1')
    const application = await started.promise
    return compressed(request, await application.default.fetch(request))
  },
  error: () => new Response('The request could not be read.', { status: 400 }),
})

try {
  // `manual: true` above leaves the start to this call, so a taken port can be caught and
  // explained.
  await server.serve()
  await server.ready()
} catch (error) {
  const isTaken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE'
  giveUp(isTaken ? `Port ${port} is taken. Stop what uses it, or choose another PORT.` : String(error))
}

// The application builds its addresses from this one while it loads.
process.env.LOCAL_ADDRESS = server.url

/**
 * A dynamic import, because a static one would run before NODE_ENV and LOCAL_ADDRESS are set. The
 * file URL is needed for absolute Windows paths, which `import()` does not take.
 */
const application: typeof Application = await import(
  pathToFileURL(join(built, 'server', 'server.js')).href
).catch((error: Error) => {
  // The disk error may be wrapped, so the cause is looked at first, and the error itself when it
  // has none.
  if (isDiskFull(error.cause ?? error))
    giveUp('The disk that keeps the data is full. Make some room, or choose another DATA_DIR.')
  giveUp(error.name === 'StartError' ? error.message : (error.stack ?? error.message))
})
started.resolve(application)

let isStopping = false

async function stop(): Promise<void> {
  // A second signal, such as Ctrl+C pressed twice, must not start the shutdown again.
  if (isStopping) return
  isStopping = true
  // After 3 seconds this closes the connections that are still open, so one slow request cannot
  // hold up the `close()` awaited below. The service stops only after that, since requests still
  // running may use it.
  setTimeout(() => void server.close(true).catch(() => {}), STOP_GRACE_MS)
  await server.close()
  await application.stopService()
  process.exit(0)
}

process.on('SIGINT', () => void stop())
process.on('SIGTERM', () => void stop())

console.log(
  [...(await application.serviceReport()), '', `Ready on port ${new URL(server.url ?? '').port}.`].join('\n'),
)
