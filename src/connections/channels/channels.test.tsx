// The local service never answers these states; the hosted server does.
import { expect, test, vi } from 'vitest'
import { renderWithData, see } from '#core/testing/render.tsx'
import { getWhatsAppBroadcast } from './broadcast/operations.ts'
import { getOwnChannels, getTelegramLink, getWhatsAppLink } from './operations.ts'
import { OwnChannelsCard } from './OwnChannelsCard.tsx'
import { TelegramLinkPanel } from './TelegramLinkPanel.tsx'
import { WhatsAppLinkPanel } from './WhatsAppLinkPanel.tsx'

// Grants every right, so the parts meant for the owner are rendered as well.
vi.mock('#core/session/use-right.ts', () => ({ useRight: () => 'yes' }))
// A bare `vi.fn()` returns undefined, so each test has to set the answers its components read
// before it renders them.
vi.mock('./operations.ts', () => ({
  getOwnChannels: vi.fn(),
  getTelegramLink: vi.fn(),
  getWhatsAppLink: vi.fn(),
}))
vi.mock('./broadcast/operations.ts', () => ({
  getWhatsAppBroadcast: vi.fn(),
  // Needed once an account is saved, because the panel then asks for the templates too.
  listWhatsAppTemplates: async () => [],
}))

/**
 * Only WhatsApp's state varies between tests; Telegram stays unconnected and Google closed.
 */
function showCard(whatsapp: string): Promise<HTMLElement> {
  vi.mocked(getOwnChannels).mockResolvedValue({
    telegram: { connected: false, handle: '' },
    whatsapp: { state: whatsapp },
    gbp: { state: 'closed' },
  })
  return renderWithData(<OwnChannelsCard />)
}

test('where the staff have switched WhatsApp off, the card asks for Telegram alone', async () => {
  const card = await showCard('hidden')
  await see('WhatsApp yayını şu an kapalı')
  await see('Google İşletme: Bu bağlantı şu an kapalı.')
  // Compares the complete list in order, so a WhatsApp field left on the card would fail the test.
  expect([...card.querySelectorAll('label')].map((label) => label.textContent)).toEqual([
    'Bot anahtarı',
    'Kanal',
  ])
})

// The saved ID alone would leave step 1 folded. The error opens it from the start, so the reason
// can be seen without a click.
test('a saved account whose delivery reports are off says why', async () => {
  const lists = { contacts: [], posts: [], answers: [], recent: [] }
  const account = { wabaId: '2077', appId: '', template: '', used: 0, webhookError: 'İzin eksik' }
  vi.mocked(getWhatsAppBroadcast).mockResolvedValue({ ...account, ...lists })
  await showCard('ready')
  await see('Teslim bildirimleri kapalı: İzin eksik')
})

test('without a bot or a line no chat can be linked', async () => {
  vi.mocked(getTelegramLink).mockResolvedValue({ available: false, linked: false })
  vi.mocked(getWhatsAppLink).mockResolvedValue({ state: 'off', reason: '', linked: false, phone: '' })
  const panels = await renderWithData(
    <>
      <TelegramLinkPanel />
      <WhatsAppLinkPanel />
    </>,
  )
  await see('Telegram bağlantısı şu an kullanılamıyor.')
  await see('WhatsApp kanalı şu an kullanılamıyor.')
  // Checked after both texts have appeared, since a panel still waiting for its answer might have
  // no button either and would prove nothing.
  expect(panels.querySelector('button')).toBeNull()
})
