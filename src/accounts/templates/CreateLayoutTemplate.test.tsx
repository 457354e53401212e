/*
 * Checks where the parts of a new template come from when the settings on screen are older than
 * the saved profile. The settings context holds one phone number and layout, the mocked server
 * another, and the arguments of the overlay renderer show which was taken.
 */
import { expect, test, vi } from 'vitest'
import { SettingsContext } from '#accounts/settings/settings-context.ts'
import type { ProfileRead } from '#business/business-profile.ts'
import { press, renderWithData } from '#core/testing/render.tsx'
import { renderTemplateOverlay } from '#media/templates/overlay.ts'
import { CreateLayoutTemplate } from './CreateLayoutTemplate.tsx'

/**
 * Carries just the fields this test needs, hence the cast through `unknown`.
 */
const readWith = (phone: string, selectedTemplateLayout: number) =>
  ({
    profile: { businessName: 'Taş Fırın', location: '', phone, selectedTemplateLayout, pinnedHashtags: [] },
    entitlement: { teamRole: 'owner' },
  }) as unknown as ProfileRead

vi.mock('#media/templates/overlay.ts', () => ({ renderTemplateOverlay: vi.fn(async () => 'picture') }))
vi.mock('./operations.ts', () => ({ addPostTemplate: async () => ({}) }))
vi.mock('#accounts/settings/operations.ts', () => ({
  getShareCredit: vi.fn(),
  getSharedBusinessProfile: async () => ({}),
}))
vi.mock('#business/operations.ts', () => ({
  // Differs from the context in both values, so neither source alone passes: the context would
  // give '0352' with layout 4, the server '0533' with layout 9.
  getProfile: async () => readWith('0533', 9),
  updateProfileSettings: async () => ({}),
}))

test('a template has the layout that is shown, and the phone number that another device has saved', async () => {
  const settings = { read: readWith('0352', 4), earlier: {} }
  await renderWithData(
    <SettingsContext value={settings}>
      <CreateLayoutTemplate />
    </SettingsContext>,
  )
  await press('Seçili Düzeni Şablon Olarak Oluştur')
  // The press starts asynchronous work, an import and a profile read, before the renderer is
  // called, so the call has to be waited for.
  await expect.poll(() => renderTemplateOverlay).toHaveBeenCalledOnce()
  expect(renderTemplateOverlay).toHaveBeenCalledWith(expect.objectContaining({ layoutId: 4, phone: '0533' }))
})
