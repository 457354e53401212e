import { tabStorage } from './storage.ts'

const KEY = 'pelora-round-trip'

/** Browsers keep this many entries, and from then on their number tells no place. */
const FULL_HISTORY = 50

/** Ends the address of a page that the server would lead on from at once. It then waits for the script below. */
export const PASSED_MARK = '&passed=1'

/**
 * Leaves for pages that send the person back in the end. "Back" would lead to them again, and there begin anew what is
 * done. So the page that the person comes back to takes the place of the one that they left.
 */
export function setOut(address: string): void {
  // Ends the history here, so that its length tells this page's place. The new entry becomes the other page's.
  History.prototype.pushState.call(history, history.state, '')
  tabStorage.write(KEY, JSON.stringify({ length: history.length }))
  location.replace(address)
}

/** The first script of the head, which steps back to the page that was left, and there goes on to the new one. */
export const ROUND_TRIP_SCRIPT = `(() => { try {
  const take = () => {
    const trip = JSON.parse(sessionStorage.getItem('${KEY}'));
    sessionStorage.removeItem('${KEY}');
    return trip;
  };
  const goOn = (trip) => trip?.target && location.replace(trip.target);
  addEventListener('pageshow', ({ persisted }) => persisted && goOn(take()));
  const trip = take();
  if (!trip) return;
  const { type } = performance.getEntriesByType('navigation')[0];
  if (type === 'back_forward') return goOn(trip);
  const steps = history.length - trip.length + 1;
  if (type !== 'navigate' || trip.target || steps < 1 || history.length >= ${FULL_HISTORY}) return;
  const target = location.href.replace('${PASSED_MARK}', '');
  sessionStorage.setItem('${KEY}', JSON.stringify({ target }));
  stop();
  history.go(-steps);
  setTimeout(() => location.reload(), 5000);
} catch {} })()`
