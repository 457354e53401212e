/*
 * Starts the service and exports the fetch handler that passes requests to `answerRequest` with
 * the application.
 */
import { createStartHandler, defaultStreamHandler } from '@tanstack/react-start/server'
import { answerRequest } from '#service/http/front-door.ts'
import { startService } from '#service/service.ts'
import { preloadFrames } from './frame/chrome.ts'

export { serviceReport, stopService } from '#service/service.ts'

const application = createStartHandler(defaultStreamHandler)

// Importers wait here, so no request comes before both are ready.
await Promise.all([startService(), preloadFrames()])

export default { fetch: (request: Request) => answerRequest(request, application) }
