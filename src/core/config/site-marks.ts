/**
 * Keeps the name, letter, colour and glyph of the family's sites as plain data, looked up by key.
 * The `Record` type makes the compiler ask for an entry as soon as a key is added here. These keys
 * are not quite those of `HOSTS`: `hallor` is missing there, so a key from here cannot go to
 * `originOf` unchecked.
 */
export type FamilySiteKey = 'pelora' | 'tarvik' | 'ads' | 'hallor' | 'admin'

export interface FamilySiteMark {
  key: FamilySiteKey
  name: string
  letter: string
  color: string
  /**
   * Differs from glyph to glyph, so a path is drawn right only with the box of its own entry.
   */
  viewBox: string
  /** The glyph as one path. Holes run against their outline, so it needs no fill rule. */
  path: string
}

/**
 * Shared by `hallor` and `admin`, which add their own key and name. A change here shows in both.
 */
const MAKER_GLYPH = {
  letter: 'D',
  color: '#0071e3',
  viewBox: '0 0 295 368',
  path: 'M42 0H122C226 0 295 76 295 184S226 368 122 368H42C19 368 0 349 0 326V42C0 19 19 0 42 0ZM84 84V284H122C178 284 211 243 211 184S178 84 122 84Z',
}

/**
 * Each `key` must repeat the property it stands under. The compiler accepts any other valid key
 * there.
 */
export const FAMILY_SITE_MARKS: Record<FamilySiteKey, FamilySiteMark> = {
  pelora: {
    key: 'pelora',
    name: 'Pelora',
    letter: 'P',
    color: '#8b5cf6',
    viewBox: '0 0 308 368',
    path: 'M42 0H172C247 0 308 59 308 133S247 266 172 266H140C117 266 98 247 98 224S117 182 140 182H172C201 182 224 160 224 133S201 84 172 84H84V326C84 349 65 368 42 368S0 349 0 326V42C0 19 19 0 42 0Z',
  },
  tarvik: {
    key: 'tarvik',
    name: 'Ardena',
    letter: 'A',
    color: '#14b8a6',
    viewBox: '0 0 400 366',
    path: 'M165 20A40 40 0 0 1 235 20L395 308A39 39 0 0 1 361 366H331A36 36 0 0 1 300 348L200 172L100 348A36 36 0 0 1 69 366H39A39 39 0 0 1 5 308ZM200 270A48 48 0 0 1 200 366A48 48 0 0 1 200 270Z',
  },
  ads: {
    key: 'ads',
    name: 'Sonvel',
    letter: 'S',
    color: '#f97316',
    viewBox: '0 0 292 369',
    path: 'M113 0H232C255 0 273 18 273 41S255 82 232 82H113C96 82 82 96 82 113S96 144 113 144H179C241 144 292 194 292 256S241 369 179 369H52C29 369 11 351 11 328S29 287 52 287H179C196 287 210 273 210 256S196 226 179 226H113C51 226 0 175 0 113S51 0 113 0Z',
  },
  hallor: { key: 'hallor', name: 'Dovrel Works', ...MAKER_GLYPH },
  admin: { key: 'admin', name: 'Yönetim', ...MAKER_GLYPH },
}
