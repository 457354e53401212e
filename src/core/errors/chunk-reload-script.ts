import { CHUNK_RELOAD_LIMIT, CHUNK_RELOAD_MARKER, CHUNK_RELOAD_STORAGE_KEY } from './chunk-reload.ts'
import { ASK_AGAIN_MS, ASKED_FILE } from './connection.ts'
import { CHUNK_LOAD_PATTERN } from './error-kinds.ts'

/**
 * The first script of the body: the twin of `reloadOnceForChunkError`, with which it shares flag and counter. It
 * cannot know whether anybody waits for a file, so it acts only until the page can be used, and once the server
 * answers: without a line the served text stays. A preload counts for nothing: Firefox says of a module that it already
 * has that it failed, and one that is really missing fails again where it is imported.
 */
export const CHUNK_RELOAD_SCRIPT = `(() => {
  let isAsking;
  const isUsable = () => document.documentElement.hasAttribute('data-hydrated');
  const recover = () => {
    if (isAsking || isUsable()) return;
    isAsking = true;
    fetch('${ASKED_FILE}', { method: 'HEAD', cache: 'no-store' }).then(({ status }) => status < 500, () => false).then((answers) => {
      isAsking = false;
      if (answers) reload();
      else setTimeout(recover, ${ASK_AGAIN_MS});
    });
  };
  const reload = () => {
    if (window.__peloraChunkReload || isUsable()) return;
    try {
      const reloads = Number(sessionStorage.getItem('${CHUNK_RELOAD_STORAGE_KEY}'));
      if (!Number.isFinite(reloads) || reloads >= ${CHUNK_RELOAD_LIMIT}) return;
      sessionStorage.setItem('${CHUNK_RELOAD_STORAGE_KEY}', String(reloads + 1));
    } catch { return }
    window.__peloraChunkReload = 1;
    const address = new URL(location.href);
    address.searchParams.set('${CHUNK_RELOAD_MARKER}', String(Date.now()));
    location.replace(address.href);
  };
  window.addEventListener('error', ({ target }) => {
    const counts = target?.tagName === 'SCRIPT' || target?.rel === 'stylesheet';
    if (counts && (target.src || target.href || '').includes('/assets/')) recover();
  }, true);
  window.addEventListener('unhandledrejection', (event) => {
    if (!${CHUNK_LOAD_PATTERN}.test(event.reason?.message ?? event.reason)) return;
    event.preventDefault();
    recover();
  });
})()`
