/** What stands for `rem` in a value: `--rem` of `core/ui/styles/tokens.css`. */
const asVariable = (value: string) =>
  value.replace(/(?<![\w.-])(-?[\d.]+)rem\b/g, (_, times: string) => `calc(${times} * var(--rem))`)

/** A query takes no variable. The root's line is one and a half times as high as its letters. */
const inLines = (query: string) =>
  query.replace(/\b([\d.]+)rem\b/g, (_, times: string) => `${+(Number(times) / 1.5).toFixed(2)}rlh`)

/**
 * A length in `rem` is meant to grow with the letters. Where a phone enlarges the letters alone, Android's web views
 * leave `rem` as it is, but not the height of a line. So all that is no size of letters is measured by that.
 */
export const growWithLetters = {
  postcssPlugin: 'grow-with-letters',
  Declaration(declaration: { prop: string; value: string }) {
    // Larger letters need more lines for the words that are shown.
    if (declaration.prop === '-webkit-line-clamp')
      declaration.value = declaration.value.replace(/^\d+$/, 'calc($& / var(--text-stop))')
    if (!/^(font|initial-value|--rem|--text)/.test(declaration.prop))
      declaration.value = asVariable(declaration.value)
  },
  AtRule: {
    container(rule: { params: string }) {
      rule.params = inLines(rule.params)
    },
  },
}
