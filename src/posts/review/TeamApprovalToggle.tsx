/*
 * Lets the shop's owner switch on or off that team posts wait for approval. The query says who is
 * looking and how the switch stands, and the mutation sends the wanted state. Nothing is drawn
 * while the query is loading, so other members see no placeholder that then vanishes.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { teamApprovalMutation, teamApprovalQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    heading: 'Onay',
    title: 'Ekibin gönderileri onayımdan geçsin',
    hint: 'Bir üye paylaşınca ya da planlayınca gönderi sen onaylayana kadar bekler.',
    failed: 'Onay ayarı yüklenemedi.',
  },
  en: {
    heading: 'Approval',
    title: 'Team posts need my approval',
    hint: 'When a member shares or schedules, the post waits until you approve it.',
    failed: 'The approval setting could not be loaded.',
  },
})

/** The owner's switch; nobody else sees it. */
export function TeamApprovalToggle() {
  const texts = useTexts(TEXTS)
  const setting = useQuery(teamApprovalQuery())
  // While a change is under way, the box shows the wanted state from `request`. Afterwards it
  // shows the stored `on` again, so a failed change falls back to what the query last read.
  const { send, isPending, request } = useChange(teamApprovalMutation(), { title: useTexts(SAVE_FAILED) })
  return (
    <Loaded query={setting} failed={texts.failed} waiting={null}>
      {({ owner, on }) =>
        owner && (
          <section>
            <h2 className="text-section">{texts.heading}</h2>
            <Checkbox data-testid="team-approval" checked={isPending ? Boolean(request) : on} onChange={send}>
              <span className="block font-medium">{texts.title}</span>
              <span className="block text-small text-soft">{texts.hint}</span>
            </Checkbox>
          </section>
        )
      }
    </Loaded>
  )
}
