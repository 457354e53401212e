declare global {
  interface Window {
    __dovrelTranslatorInitialized?: true
    __originalText?: (node: Node) => string
  }
}

/**
 * Keeps React working on a page that is being translated. A translator puts a `<font>` in the place of each text, also
 * of later ones, and React would go on changing, moving and removing texts that are no longer there. So this remembers
 * what took which text's place. Before React touches such a text, it takes its place again, and the translator, which
 * follows the page, translates it anew. Where a text's place cannot be told, nothing fails.
 *
 * When React takes over the served page it also reads it, and would draw all of it anew over one foreign text. So until
 * then each text is again where it was, and as it was, once it is read. What changes a text before all of the page has
 * come is no translator: the browser adds to it.
 */
export const TRANSLATED_TEXTS_SCRIPT = `(() => {
  if (window.__dovrelTranslatorInitialized) return;
  window.__dovrelTranslatorInitialized = true;
  const nodes = Node.prototype;
  const { insertBefore, removeChild } = nodes;
  const { get: read, set: write } = Object.getOwnPropertyDescriptor(nodes, 'nodeValue');
  const successors = new WeakMap();
  const originals = new WeakMap();
  const served = new WeakMap();
  const isFont = (node) => node?.nodeName === 'FONT';
  const isNewFont = (node) => isFont(node) && (node === guessed || !originals.has(node));
  const originalOf = (node) => originals.get(node) || node;
  let isTranslated = false;
  let isServed = true;
  let gone, guessed;

  const replace = (taken, successor) => {
    successors.delete(successor);
    successors.set(taken, successor);
    if (!isFont(successor)) return;
    originals.set(successor, originalOf(taken));
    isTranslated = true;
    watchReading();
  };
  const leave = (text) => {
    let last = text;
    while (successors.has(last)) last = successors.get(last);
    successors.delete(text);
    return last;
  };
  const note = (changes) => {
    for (const change of changes) {
      const { target } = change;
      if (change.type === 'characterData') {
        if (!isServed || document.readyState === 'loading' || served.has(target)) continue;
        served.set(target, change.oldValue);
        watchReading();
      }
      const removed = change.removedNodes[0];
      const isTextGone = removed?.nodeType === 3 || isFont(removed);
      if (!isTranslated && !isTextGone && !gone || isFont(target)) continue;
      const { previousSibling, nextSibling } = change;
      const added = change.addedNodes[0];
      if (successors.has(added)) {
        const successor = leave(added);
        if (successor !== removed) successor.remove();
      }
      if (isTextGone) {
        const successor = added || [previousSibling, nextSibling].find(isNewFont);
        if (successor) replace(removed, successor);
        else gone = { removed, previousSibling, nextSibling };
      } else if (isNewFont(added) && gone?.previousSibling === previousSibling && gone.nextSibling === nextSibling)
        replace(gone.removed, guessed = added);
    }
  };
  const observer = new MutationObserver(note);
  const places = { childList: true, subtree: true };
  observer.observe(document, { ...places, characterDataOldValue: true });

  const back = (node) => {
    if (node.nodeType !== 3) return node;
    if (isTranslated || isServed) note(observer.takeRecords());
    if (successors.has(node)) leave(node).replaceWith(node);
    return node;
  };
  const say = (text, words) => {
    write.call(text, words);
    if (!isServed) return;
    observer.takeRecords();
    served.delete(text);
  };
  nodes.removeChild = function (child) {
    return back(child).parentNode === this ? removeChild.call(this, child) : child;
  };
  nodes.insertBefore = function (node, next) {
    back(node);
    if (!next || back(next).parentNode === this) return insertBefore.call(this, node, next);
    return node.parentNode === this ? node : insertBefore.call(this, node, null);
  };
  Object.defineProperty(nodes, 'nodeValue', {
    configurable: true,
    get: read,
    set(words) { say(back(this), words) },
  });

  const show = (node) => {
    const text = back(originalOf(node));
    if (served.has(text)) say(text, served.get(text));
    return text;
  };
  let natives = [];
  const watchReading = () => {
    if (natives.length || !isServed) return;
    natives = ['firstChild', 'nextSibling', 'nodeValue', 'textContent'].map((name) => {
      const native = Object.getOwnPropertyDescriptor(nodes, name);
      const get = function () {
        [this, ...this.childNodes].forEach(show);
        const found = native.get.call(this);
        return found?.nodeType ? show(found) : found;
      };
      Object.defineProperty(nodes, name, { ...native, get });
      return [name, native];
    });
  };
  new MutationObserver((_, self) => {
    self.disconnect();
    isServed = false;
    observer.observe(document, places);
    natives.forEach(([name, native]) => Object.defineProperty(nodes, name, native));
  }).observe(document.documentElement, { attributeFilter: ['data-hydrated'] });

  window.__originalText = function read(node) {
    const original = originalOf(node);
    return original.nodeType === 3 ? original.data : Array.from(original.childNodes, read).join('');
  };
})()`
