import { defineTexts } from '#core/config/locale.ts'

/** The entries of the dictionary that public pages show. They travel with every page, so keep them few. */
export const PUBLIC_WORDS = defineTexts({
  tr: {
    'ads.label': 'Reklam',
    'footer.seller': 'Satıcı bilgileri',
    'footer.rights': '© Dovrel Works. Tüm hakları saklıdır.',
    'theme.label': 'Tema',
    'theme.dark': 'Karanlık',
    'theme.light': 'Aydınlık',
    'theme.system': 'Otomatik',
  },
  en: {
    'ads.label': 'Ad',
    'footer.seller': 'Seller details',
    'footer.rights': '© Dovrel Works. All rights reserved.',
    'theme.label': 'Theme',
    'theme.dark': 'Dark',
    'theme.light': 'Light',
    'theme.system': 'Auto',
  },
})

export type PublicKey = keyof typeof PUBLIC_WORDS.tr
