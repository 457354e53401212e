import { type AdminSection, LEGACY_ADMIN_SECTIONS } from './admin-urls.ts'

export const ADMIN_SECTION_LABELS: Record<AdminSection, string> = {
  rapor: 'Rapor',
  hatalar: 'Hatalar',
  erisim: 'Erişilebilirlik',
  gunluk: 'Bağlantı günlüğü',
  publish_queue: 'Paylaşım kuyruğu',
  outbox: 'Bildirim kutusu',
  topluluk: 'Topluluk moderasyonu',
}

/** What is open to staff who are not the service's owner. */
const STAFF_SECTIONS: readonly AdminSection[] = ['rapor', 'hatalar']

export const visibleSections = (isOwner: boolean) => (isOwner ? LEGACY_ADMIN_SECTIONS : STAFF_SECTIONS)

/** The refusal of a session that has not given the code, or whose time is up. */
export const CONSOLE_LOCKED = 'Yönetim kilitli. Şifreyi yeniden gir.'

/** One attempt to connect a platform's account, or the end of a connection's life. */
export interface ConnectLogEntry {
  created_at: string
  platform: string
  detail: string
}

export interface AdminData {
  connectLog: ConnectLogEntry[]
}
