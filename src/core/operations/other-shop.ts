/** To whoever has left the team in which they began something, or was removed from it. */
export const OTHER_SHOP = {
  tr: 'Buna başka bir işletmede başladın. Yazdıkların burada duruyor; şimdiki işletmende kaydetmek için sayfayı yenile.',
  en: 'You began this in another business. Your words stay here; to save it in the one you work in now, reload the page.',
}
