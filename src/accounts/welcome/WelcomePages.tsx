/*
 * Leads through the feature pages by swipe, by dot or by the button below, which calls onPassed
 * from the last page. The desk chooses the pages, and usePager holds the index that the row, the
 * dots and the button share. A press sets the index first and scrolls the row after it; a swipe
 * scrolls the row, and the index follows.
 */
import { useDesk } from '#core/desk/use-desk.ts'
import { Button } from '#core/ui/Button.tsx'
import { moveInRadioGroup } from '#core/ui/form/radio-keys.ts'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useLocale } from '#locale/use-locale.ts'
import { productPages, shopDeskPages } from './feature-pages.ts'
import { usePager } from './use-pager.ts'
import { WELCOME_TEXTS, WELCOME_TITLE_ID } from './welcome-texts.ts'
import { WelcomePage } from './WelcomePage.tsx'

/** What the site can do, page by page. */
export function WelcomePages({ onPassed }: { onPassed: () => void }) {
  const desk = useDesk()
  const { locale } = useLocale()
  const t = useDictionary()
  // The shop desk has one page, so no dots are drawn and the first press of the button already
  // passes on. The product has three, so the third press does.
  const pages = desk === 'tarvik' ? shopDeskPages(locale) : productPages(t)
  // rowProps brings the ref and the scroll, touch and wheel handlers. It belongs on the element
  // that scrolls, or goTo would move nothing and a swipe would leave the index behind.
  const { index, goTo, rowProps } = usePager()

  return (
    <>
      <div
        {...rowProps}
        role="tabpanel"
        aria-labelledby={WELCOME_TITLE_ID}
        tabIndex={0}
        className="flex snap-x snap-mandatory [scrollbar-width:none] overflow-x-auto overscroll-x-contain motion-safe:scroll-smooth"
      >
        {pages.map((page, place) => (
          <WelcomePage key={page.label} desk={desk} page={page} isCurrent={place === index} />
        ))}
      </div>
      {pages.length > 1 && (
        <div role="tablist" aria-label={WELCOME_TEXTS[locale].hello} className="-mb-4 flex justify-center">
          {pages.map(({ label }, place) => (
            <button
              key={label}
              type="button"
              role="tab"
              aria-label={label}
              aria-selected={place === index}
              tabIndex={place === index ? 0 : -1}
              onClick={() => goTo(place)}
              onKeyDown={moveInRadioGroup}
              className="group grid h-11 w-8 place-items-center rounded-thumb"
            >
              <span className="size-2.5 rounded-full border-2 border-bound group-aria-selected:border-ink group-aria-selected:bg-ink" />
            </button>
          ))}
        </div>
      )}
      <Button
        data-autofocus
        size="lg"
        className="mt-5 w-full"
        onClick={() => (index + 1 < pages.length ? goTo(index + 1) : onPassed())}
      >
        {t('welcome.continue')}
      </Button>
    </>
  )
}
