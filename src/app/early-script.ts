// A plain script for signed-in pages, which come without their records. It asks for them while the page's own scripts
// are on their way, and shares no file with those.
import { apiUrl } from '#core/config/build-env.ts'
import { forgetEarlyAnswers, isEarly } from '#core/operations/early-answers.ts'
import { fetchEarly } from '#core/operations/fetch-json.ts'
import { bearerHeaders } from '#core/session/bearer-token.ts'
import { LAST_USER_STORAGE_KEY, sessionCall } from '#core/session/session-call.ts'

/** As the framework sends them. Where it changes them, the screen asks again by itself. */
const OPERATION_HEADERS = {
  accept: 'application/x-tss-framed, application/x-ndjson, application/json',
  'x-tsr-serverfn': 'true',
}

const { firstRead } = document.documentElement.dataset
if (isEarly) fetchEarly(...sessionCall())
if (isEarly && firstRead)
  fetchEarly(apiUrl(firstRead), {
    credentials: 'include',
    headers: { ...OPERATION_HEADERS, ...bearerHeaders() },
  })

// Another tab has signed out, or somebody else in. One of the other site cannot say so, but whoever uses it has left
// this one.
window.addEventListener('storage', ({ key }) => {
  if (key === LAST_USER_STORAGE_KEY) forgetEarlyAnswers()
})
document.addEventListener('visibilitychange', forgetEarlyAnswers)
