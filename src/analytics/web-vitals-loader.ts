/** Not below `/assets/`, where a file that an ad blocker stops would pass for a new release. */
export const WEB_VITALS_SCRIPT = '/web-vitals.js'

/** In the head. The script is ours and only writes to the data layer, so it needs no consent. */
export const WEB_VITALS_LOADER_SCRIPT = `window.addEventListener('load', () => {
  const load = () => {
    const script = document.createElement('script');
    document.head.append(Object.assign(script, { async: true, src: '${WEB_VITALS_SCRIPT}' }));
  };
  if (window.requestIdleCallback) requestIdleCallback(load, { timeout: 4000 });
  else setTimeout(load, 1500);
}, { once: true })`
