/*
 * Renders the contact form and sends what was typed. The fields share one draft held through
 * useTyped; a submit trims it, looks for the first fault and, finding none, passes it to the
 * contact mutation. The mutation's flags then drive the button and the status line, which shows a
 * consent fault, a failure or the success text, while the other faults appear at their own field.
 */
import { type FormEvent, useState } from 'react'
import { useHydrated } from '#core/browser/use-hydrated.ts'
import { readEmailAddress } from '#core/config/email-address.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { isUnanswered } from '#core/errors/failure-text.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { EMAIL_FIELD } from '#core/ui/form/email-field.ts'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { BothLanguages } from '#site/company/BothLanguages.tsx'
import { contactMessageMutation } from '#site/company/queries.ts'
import { CONSENT_MISSING, type ContactFault, findContactFault } from './contact-message.ts'

const TEXTS = defineTexts({
  tr: {
    consent: {
      before: '',
      link: 'KVKK aydınlatma metnini',
      href: '/yasal/kvkk',
      after: ' okudum; mesajımın yanıt için işlenmesini kabul ediyorum.',
    },
    send: 'Gönder',
    sending: 'Gönderiliyor…',
    sent: 'Talebin alındı',
    failed: 'Gönderilemedi. Biraz sonra yeniden dene.',
  },
  en: {
    consent: {
      before: 'I have read the ',
      link: 'privacy notice (KVKK)',
      href: '/legal/privacy-notice',
      after: ' and agree that my message is processed to answer me.',
    },
    send: 'Send',
    sending: 'Sending…',
    sent: 'We received your message.',
    failed: 'Could not send. Please try again in a moment.',
  },
})

/** A Turkish letter tells a sentence meant for the reader from a technical message. */
const isTurkishRefusal = (error: Error) => !isUnanswered(error) && /[çğıöşüÇĞİÖŞÜ]/.test(error.message)

/**
 * Doubles as the draft's type: `change` takes a Partial of it, so a field added here is accepted
 * there too.
 */
const EMPTY = { name: '', email: '', message: '', consents: false }

export function ContactForm() {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const hydrated = useHydrated()
  const [{ name, email, message, consents }, setDraft] = useTyped('contact', EMPTY)
  // Merges into the newest draft through the updater form, so a change to one field doesn't put
  // back an older value of another.
  const change = (changes: Partial<typeof EMPTY>) => setDraft((before) => ({ ...before, ...changes }))
  const [fault, setFault] = useState<ContactFault>()
  const { send, isPending, isSuccess, error } = useChange(contactMessageMutation(), {
    quiet: true,
    // The answer may come after the reader has typed on. Only a box that still holds the sent text
    // is emptied: "Hello there " trims to the sent "Hello there" and is cleared, while "Hello
    // there, one more thing" stays. Name, email and the tick are kept either way.
    onDone: (_answer, sent) =>
      setDraft((now) => (now.message.trim() === sent.message ? { ...now, message: '' } : now)),
  })

  function submit(event: FormEvent) {
    event.preventDefault()
    // The same trimmed object is checked and sent, which is what ContactMessage asks for and what
    // the comparison in onDone relies on.
    const contact = { name: name.trim(), email: readEmailAddress(email), message: message.trim() }
    // A field's fault goes before the missing tick, so consent is asked for only once name, email
    // and message pass. Storing undefined clears the fault of an earlier try.
    const found = findContactFault(contact) ?? (consents ? undefined : CONSENT_MISSING)
    setFault(found)
    if (!found) void send(contact)
  }

  // An error's own sentence reaches only a Turkish reader, and only when isTurkishRefusal accepts
  // it. An English reader gets the general text even for a refusal.
  const failure = error && (locale === 'tr' && isTurkishRefusal(error) ? error.message : texts.failed)
  const errorOf = (field: ContactFault['field']) => fault?.field === field && fault.text[locale]
  // The tick has no error text beside it, so its fault is shown in the status line, ahead of an
  // earlier failure. `||` is needed because errorOf gives false, not undefined, when the fault
  // lies elsewhere.
  const problem = errorOf('consent') || failure

  return (
    <form noValidate className="grid grid-cols-1 gap-4" onSubmit={submit}>
      <TextField
        name="name"
        label={<BothLanguages tr="Ad" en="Name" />}
        autoComplete="name"
        value={name}
        error={errorOf('name')}
        onValue={(typed) => change({ name: typed })}
      />
      <TextField
        name="email"
        {...EMAIL_FIELD}
        label={<BothLanguages tr="E-posta" en="Email" />}
        autoComplete="email"
        value={email}
        error={errorOf('email')}
        onValue={(typed) => change({ email: typed })}
      />
      <TextareaField
        name="message"
        label={<BothLanguages tr="Mesaj" en="Message" />}
        rows={5}
        value={message}
        error={errorOf('message')}
        onValue={(typed) => change({ message: typed })}
      />
      <Checkbox
        name="consent"
        aria-invalid={fault?.field === 'consent'}
        className="text-small"
        checked={consents}
        onChange={(ticked) => change({ consents: ticked })}
      >
        {texts.consent.before}
        <a href={texts.consent.href} className="ui-link">
          {texts.consent.link}
        </a>
        {texts.consent.after}
      </Checkbox>
      <div className="flex flex-wrap items-center gap-x-5 gap-y-3">
        {/* Sent before the script has come, the form would load the page anew and lose what was typed. */}
        <WorkingButton
          type="submit"
          size="lg"
          className="max-sm:w-full"
          disabled={!hydrated}
          working={isPending}
          workingLabel={texts.sending}
        >
          {texts.send}
        </WorkingButton>
        <p role="status" className={problem ? 'font-semibold text-bad' : 'font-semibold text-ok'}>
          {problem || (isSuccess && texts.sent)}
        </p>
      </div>
    </form>
  )
}
