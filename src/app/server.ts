import { createStartHandler, defaultStreamHandler } from '@tanstack/react-start/server'
import { answerRequest } from '#service/http/front-door.ts'
import { startService } from '#service/service.ts'
import { PublicChrome } from './frame/chrome.ts'

export { serviceReport, stopService } from '#service/service.ts'

// Every declared operation answers, also one that no screen of this release calls.
import.meta.glob('/src/**/operations.ts', { eager: true })

const application = createStartHandler(defaultStreamHandler)

await Promise.all([startService(), PublicChrome.prerender()])

export default { fetch: (request: Request) => answerRequest(request, application) }
