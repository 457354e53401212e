/*
 * Draws the switch with which a shop shows or hides itself in a community. The state comes from
 * the parent's query, and a press goes out through optInMutation. The row keeps no copy of the
 * value: the switch moves when the parent hands down a new state, not at the press itself.
 */
import type { Desk } from '#core/config/desk.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { useRight } from '#core/session/use-right.ts'
import { ShellSwitch } from '#core/ui/form/Switch.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { RowText } from '#core/ui/page/RowText.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useLocale } from '#locale/use-locale.ts'
import { type CommunityState, NO_SHOP_NAME } from './community.ts'
import { optInMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    showShop: 'Mağazamı göster',
    shopName: 'Ayarlardaki mağaza kullanıcı adı',
    ownerOnly: 'Bunu yalnızca işletme sahibi değiştirebilir.',
  },
  en: {
    showShop: 'Show my shop',
    shopName: 'Shop username from Settings',
    ownerOnly: 'Only the owner of the business can change this.',
  },
})

/** Until the state has come it claims nothing, and takes no press. */
export function ConsentRow({ desk, state }: { desk: Desk; state: CommunityState | undefined }) {
  const { locale } = useLocale()
  const t = useDictionary()
  const texts = TEXTS[locale]
  // Compared with "no" and not with "yes", so an owner doesn't see the owner-only note flash up
  // while the right is still unknown.
  const isMember = useRight('manage') === 'no'
  const change = useChange(optInMutation(desk), {
    fallback: t('community.needIg'),
    // The message goes by the value that came back, not by the one that was pressed.
    onDone: ({ optedIn }) => toast(t(optedIn ? 'community.on' : 'community.off')),
  })
  // The label, then the hint for a shop with a handle, then the hint for one without.
  const [label, withHandle, withoutHandle] =
    desk === 'tarvik'
      ? [texts.showShop, texts.shopName, NO_SHOP_NAME[locale]]
      : [t('community.consent'), t('community.consentBody'), t('community.needIg')]

  // With no handle and not opted in, the switch is disabled. With no handle but opted in, it can
  // be pressed, so a shop that lost its handle can still leave; after that it is disabled. A
  // change under way also blocks it, so two presses can't overlap.
  return (
    <div>
      <div className="ui-row wrap-anywhere">
        <RowText
          label={label}
          hint={state && (state.handle ? `@${state.handle} · ${withHandle}` : withoutHandle)}
        />
        <ShellSwitch
          label={label}
          checked={Boolean(state?.optedIn)}
          disabled={isMember || change.isPending || !(state?.handle || state?.optedIn)}
          onChange={change.send}
        />
      </div>
      {isMember && <p className="text-smallest text-soft">{texts.ownerOnly}</p>}
    </div>
  )
}
