/*
 * Connects an account from details typed into a form, with the fields for each platform taken from
 * FIELDS_OF. Plain fields live in the typed store and secrets in component state, and the two are
 * merged for display and sending. A submit goes either to the connect mutation or, for Mastodon,
 * to the parent, which carries on with the server name. When the mutation succeeds, onDone
 * announces the account and clears the form, while end closes the dialog and tells the parent.
 */
import { useState } from 'react'
import { EXAMPLE_MASTODON_SERVER } from '#connections/connect-errors.ts'
import { tellConnected } from '#connections/tell-connected.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useTyped } from '#core/typed/typed-store.ts'
import type { InputProps } from '#core/ui/form/Input.tsx'
import { SERVICE_KEY } from '#core/ui/form/service-key.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import {
  type DialogPlatform,
  type DirectConnectFields,
  directConnectInput,
  type DirectConnectResult,
  EMPTY_CONNECT_FIELDS,
  FIELDS_OF,
} from './direct-connect.ts'
import { directConnectMutation } from './queries.ts'

const BLUESKY_SERVICE = 'bsky.social'

const DIRECT_CONNECT_TEXTS = defineTexts({
  tr: {
    titles: { bluesky: 'Bluesky', telegram: 'Telegram kanalı', mastodon: 'Mastodon' },
    descriptions: {
      bluesky:
        "Bluesky > Ayarlar > Gizlilik ve güvenlik > Uygulama şifreleri'nden yeni bir uygulama şifresi oluştur. Hesap şifreni yazma; uygulama şifresini istediğin an iptal edebilirsin.",
      telegram:
        'Kanalının ayarlarından Pelora botunu (ya da kendi botunu) yönetici yap ve "Mesaj gönder" iznini aç. Sonra kanal adını yaz.',
      mastodon:
        'Hesabının bulunduğu sunucuyu yaz. Pelora o sunucuda kendini kaydeder ve seni izin ekranına götürür.',
    },
    labels: {
      identifier: 'Kullanıcı adı',
      appPassword: 'Uygulama şifresi',
      service: `Sunucu (isteğe bağlı, boşsa ${BLUESKY_SERVICE})`,
      chat: 'Kanal (@kanaladi ya da -100…)',
      botToken: 'Kendi bot anahtarın (isteğe bağlı)',
      instance: 'Sunucu adresi',
    },
    submit: 'Bağla',
    success: (handle: string) => `${handle} bağlandı`,
  },
  en: {
    titles: { bluesky: 'Bluesky', telegram: 'Telegram channel', mastodon: 'Mastodon' },
    descriptions: {
      bluesky:
        "Create an app password in Bluesky > Settings > Privacy and security > App passwords. Don't enter your account password; you can revoke the app password any time.",
      telegram:
        'Make the Pelora bot (or your own bot) an admin of your channel with "Post messages" on, then enter the channel name.',
      mastodon:
        'Enter the server your account lives on. Pelora registers itself there and takes you to the permission screen.',
    },
    labels: {
      identifier: 'Handle',
      appPassword: 'App password',
      service: `Server (optional, defaults to ${BLUESKY_SERVICE})`,
      chat: 'Channel (@name or -100…)',
      botToken: 'Your own bot token (optional)',
      instance: 'Server address',
    },
    submit: 'Connect',
    success: (handle) => `${handle} connected`,
  },
})

const FAILED = 'Bağlantı kurulamadı'

/**
 * Its keys decide which fields count as secret: the change handler looks a field up here to choose
 * where the value is kept. A new secret field has to be added here, or it would land in the typed
 * store.
 */
const NO_SECRETS = { appPassword: '', botToken: '' }

/**
 * The Record type demands an entry for every field, so a field added without one fails to compile.
 */
const INPUTS: Record<keyof DirectConnectFields, InputProps> = {
  identifier: { required: true, autoComplete: 'off', placeholder: `dukkanim.${BLUESKY_SERVICE}` },
  appPassword: { ...SERVICE_KEY, required: true, placeholder: 'xxxx-xxxx-xxxx-xxxx' },
  service: { inputMode: 'url', placeholder: `https://${BLUESKY_SERVICE}` },
  chat: { required: true, placeholder: '@kanalim' },
  botToken: SERVICE_KEY,
  instance: { required: true, inputMode: 'url', placeholder: EXAMPLE_MASTODON_SERVER },
}

interface DirectConnectDialogProps {
  platform: DialogPlatform | undefined
  onClose: () => void
  onConnected: () => void
  onMastodon: (server: string) => void
}

/** What was typed stays, open or closed, until an account has been connected with it. */
export function DirectConnectDialog({
  platform,
  onClose,
  onConnected,
  onMastodon,
}: DirectConnectDialogProps) {
  const texts = useTexts(DIRECT_CONNECT_TEXTS)
  const [typed, setTyped, forget] = useTyped('direct-connect', EMPTY_CONNECT_FIELDS)
  // Kept apart from the typed store, so these values last no longer than this component stays
  // mounted.
  const [secrets, setSecrets] = useState(NO_SECRETS)
  // Secrets are spread last, so they win over fields of the same name in the typed values.
  const fields = { ...typed, ...secrets }
  const connecting = useChange(directConnectMutation(), {
    quiet: true,
    // The platform is read from what was sent, not from the prop, which may have changed by the
    // time the answer arrives.
    onDone(answer, { platform: connected }) {
      if (!answer.ok) return
      void tellConnected(connected, texts.success(answer.handle))
      forget(typed)
      // Each key press makes a new secrets object, so being the same object means that nothing was
      // typed since this callback was made. Anything newer is left in place.
      setSecrets((now) => (now === secrets ? NO_SECRETS : now))
    },
  })
  // False as long as there is no answer or the answer was good. A refusal without a message falls
  // back to the general text.
  const refusal = connecting.answer?.ok === false && (connecting.answer.message || FAILED)

  // Given to one send call as its follow-up. A refusal returns early, so the dialog stays open
  // with its fields and the failure line.
  function end({ ok }: DirectConnectResult) {
    if (!ok) return
    close()
    onConnected()
  }

  // Resets the mutation before closing, so that an old error or refusal does not greet the next
  // opening, perhaps for another platform.
  function close() {
    connecting.reset()
    onClose()
  }

  // Must stay below the hooks: React needs the same hooks to run on every render, with a platform
  // or without.
  if (!platform) return null

  // Mastodon sends nothing from here. Its server name is trimmed and handed up, and the permission
  // screen does the rest. The other platforms are not awaited, since their result arrives through
  // end and the connecting state.
  const submit = () => {
    if (platform === 'mastodon') onMastodon(fields.instance.trim())
    else void connecting.send(directConnectInput(platform, fields), end)
  }

  // An error from the request itself is shown ahead of a refusal in the answer. The shared text
  // settings come after the INPUTS spread and would override it. Only the first field gets
  // data-autofocus; undefined leaves the attribute out, where false would be written as text.
  return (
    <Dialog
      title={texts.titles[platform]}
      description={texts.descriptions[platform]}
      onClose={close}
      onSubmit={submit}
      foot={
        <>
          <FailureLine error={connecting.error ?? refusal} fallback={FAILED} />
          <WorkingButton type="submit" working={connecting.isPending}>
            {texts.submit}
          </WorkingButton>
        </>
      }
    >
      {FIELDS_OF[platform].map((field, place) => (
        <TextField
          key={field}
          {...INPUTS[field]}
          label={texts.labels[field]}
          autoCapitalize="none"
          autoCorrect="off"
          spellCheck={false}
          data-autofocus={place === 0 || undefined}
          value={fields[field]}
          onValue={(value) =>
            field in secrets
              ? setSecrets({ ...secrets, [field]: value })
              : setTyped({ ...typed, [field]: value })
          }
        />
      ))}
    </Dialog>
  )
}
