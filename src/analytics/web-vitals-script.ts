// The entry of a script of its own, which the head asks for once the page has loaded.
import { onCLS, onINP, onLCP } from 'web-vitals'
import { reportWebVital } from './report-web-vital.ts'

/** Without it the package would fail later, each time that something on the page moves. */
const canMeasure = 'at' in Array.prototype

try {
  if (canMeasure) for (const measure of [onLCP, onINP, onCLS]) measure(reportWebVital)
} catch {
  // A browser that cannot measure is no fault of the page.
}
