/**
 * Marks each picture that does not load, and `base.css` draws a plain tile in place of the browser's sign. A script of
 * the document, because the served pictures may fail before any module has come.
 */
export const BROKEN_PHOTO_SCRIPT = `(() => {
  const mark = ({ type, target }) => {
    if (target.tagName === 'IMG') target.toggleAttribute('data-broken', type === 'error');
  };
  document.addEventListener('error', mark, true);
  document.addEventListener('load', mark, true);
})()`
