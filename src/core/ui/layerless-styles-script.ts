/**
 * An iPhone before iOS 15.4 passes over all that stands in a cascade layer, which is nearly the whole stylesheet. The
 * layers come in their order, so it gets the same rules without them.
 */
export const layerlessStylesScript = (stylesheet: string) =>
  `window.CSSLayerBlockRule || fetch('${stylesheet}').then((answer) => answer.text()).then((rules) => {
    const style = document.createElement('style');
    style.textContent = rules.replace(/@layer [^{;]+;/g, '').replace(/@layer [^{;]+{/g, '@media all{');
    document.head.appendChild(style);
  })`
