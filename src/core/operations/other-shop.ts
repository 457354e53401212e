/** To whoever has joined a team or left one since the page was loaded. It loads anew by itself. */
export const OTHER_SHOP = {
  tr: 'Artık başka bir işletmede çalışıyorsun; sayfa yenileniyor. Buraya yazdıkların önceki işletmede duruyor.',
  en: 'You work in another business now, and the page is loading anew. What you wrote here stays with the first one.',
}
