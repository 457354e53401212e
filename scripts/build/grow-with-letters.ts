/** The root's line is one and a half times as high as its letters. */
const inLines = (lengths: string) =>
  lengths.replace(/(?<![\w.-])-?[\d.]+rem\b/g, (rem) => `${+(parseFloat(rem) / 1.5).toFixed(2)}rlh`)

/**
 * A length in `rem` is meant to grow with the letters. Where a phone enlarges the letters alone, Android's web views
 * leave `rem` as it is, but not the height of a line. So all that is no size of letters is built in `rlh`.
 */
export const growWithLetters = {
  postcssPlugin: 'grow-with-letters',
  Declaration(declaration: { prop: string; value: string }) {
    if (!/^(font|--text)/.test(declaration.prop)) declaration.value = inLines(declaration.value)
  },
  AtRule: {
    container(rule: { params: string }) {
      rule.params = inLines(rule.params)
    },
  },
}
