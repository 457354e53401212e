declare global {
  interface Window {
    __dovrelTranslatorInitialized?: true
    __originalText?: (node: Node) => string
  }
}

/**
 * Keeps React working on a page that is being translated. A translator puts a `<font>` in the place of each text, also
 * of later ones, and React would go on changing, moving and removing texts that are no longer there. So `note` remembers
 * what took which text's place. Before React touches such a text, it takes its place again (`back`), and the translator,
 * which follows the page, translates it anew. Where a text's place cannot be told, nothing fails.
 *
 * Some translators change a place in one step, others put the new text there first, or take the old one away first.
 *
 * On a slow line the browser has often translated the served page before React takes it over. React would draw all of
 * it anew, without what somebody has typed by then. So until the page is usable, React also reads the texts that were
 * there (`watch`).
 */
export const TRANSLATED_TEXTS_SCRIPT = `(() => {
  if (window.__dovrelTranslatorInitialized) return;
  window.__dovrelTranslatorInitialized = true;
  const nodes = Node.prototype;
  const { insertBefore, removeChild } = nodes;
  const natives = Object.getOwnPropertyDescriptors(nodes);
  const successors = new WeakMap();
  const originals = new WeakMap();
  const unwatched = ['firstChild', 'nextSibling'];
  const originalOf = (node) => originals.get(node) || node;
  const isFont = (node) => node?.nodeName === 'FONT';
  const isText = (node) => node?.nodeType === 3 || isFont(node);
  const isSamePlace = (one, other) =>
    ['target', 'previousSibling', 'nextSibling'].every((key) => one[key] === other[key]);

  const note = (changes) => {
    let last;
    for (const change of changes) {
      let removed = change.removedNodes[0];
      let added = change.addedNodes[0];
      if (last && !removed && isSamePlace(last, change)) removed = last.removedNodes[0];
      if (last && !added && isFont(last.addedNodes[0])) added = last.addedNodes[0];
      last = isText(removed || added) && change;
      if (!isText(removed) || !isText(added)) continue;
      last = 0;
      successors.set(originalOf(removed), added);
      if (!isFont(added)) continue;
      originals.set(added, originalOf(removed));
      unwatched.splice(0).forEach(watch);
    }
  };
  const observer = new MutationObserver(note);
  observer.observe(document, { childList: true, subtree: true });

  const back = (node) => {
    if (node?.nodeType !== 3 || node.isConnected && !isFont(node.parentNode)) return node;
    note(observer.takeRecords());
    const successor = successors.get(node);
    if (successor?.isConnected) successor.replaceWith(node);
    return node;
  };
  nodes.removeChild = function (child) {
    return back(child).parentNode === this ? removeChild.call(this, child) : child;
  };
  nodes.insertBefore = function (node, next) {
    return insertBefore.call(this, back(node), back(next)?.parentNode === this ? next : null);
  };
  Object.defineProperty(nodes, 'nodeValue', {
    set(words) { natives.nodeValue.set.call(back(this), words) },
  });

  const show = (node) => 'hydrated' in document.documentElement.dataset ? node : back(originalOf(node));
  const watch = (name) => Object.defineProperty(nodes, name, {
    get() { return show(natives[name].get.call(show(this))) },
  });

  window.__originalText = function read(node) {
    const original = originalOf(node);
    return original.nodeType === 3 ? original.data : Array.from(original.childNodes, read).join('');
  };
})()`
