import { createStartHandler, defaultStreamHandler } from '@tanstack/react-start/server'
import { answerRequest, fileOperations } from '#service/http/front-door.ts'
import { startService } from '#service/service.ts'
import { PublicChrome } from './frame/chrome.ts'

export { serviceReport, stopService } from '#service/service.ts'

// Every declared operation answers, also one that no screen of this release calls.
const operations = import.meta.glob<{ takeFiles?: { url: string }[] }>('/src/**/operations.ts', {
  eager: true,
})
for (const { url } of Object.values(operations).flatMap(({ takeFiles = [] }) => takeFiles))
  fileOperations.add(url)

// Operations load their service code when first called, but the store must know every record kind from the start.
import.meta.glob(['/src/service/**/*.ts', '!**/*.{test,seed}.ts', '!**/*-thread.ts'], { eager: true })

const application = createStartHandler(defaultStreamHandler)

await Promise.all([startService(), PublicChrome.prerender()])

export default { fetch: (request: Request) => answerRequest(request, application) }
