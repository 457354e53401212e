/*
 * Leads through a WhatsApp broadcast in four steps: account, consenting contacts, post and
 * template, sending. One query reads everything but the template list, and `Steps` hands the parts
 * down. The chosen post is held here because both the template request and the send need it, and
 * it is cleared after a send without failures.
 */
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { Loaded } from '#core/data/Loaded.tsx'
import { useRight } from '#core/session/use-right.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { SelectField } from '#core/ui/form/SelectField.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { RowText } from '#core/ui/page/RowText.tsx'
import { AddContactForm } from './AddContactForm.tsx'
import { countActive, type WhatsAppBroadcast } from './broadcast.ts'
import { BusinessAccountForm } from './BusinessAccountForm.tsx'
import { ContactList } from './ContactList.tsx'
import { broadcastQuery } from './queries.ts'
import { RequestTemplateForm } from './RequestTemplateForm.tsx'
import { SendBroadcast } from './SendBroadcast.tsx'
import { TemplateChoice } from './TemplateChoice.tsx'

const ACCOUNT = '1. WhatsApp Business hesabı'

/**
 * An empty ID means that no account is saved, and the line then tells where to find one.
 */
const accountLine = (wabaId: string) =>
  wabaId
    ? `Hesap kimliği kayıtlı: ${wabaId}.`
    : "WhatsApp Manager → Hesap araçları'ndaki WhatsApp Business hesap kimliğini (WABA ID) yaz."

/**
 * `first` keeps the broadcast of the first render, and the folds follow it. With the current one
 * instead, adding the first contact would take the count from 0 to 1 and turn `startsOpen` false
 * while the person is still adding.
 */
function Steps({ broadcast }: { broadcast: WhatsAppBroadcast }) {
  const { wabaId, webhookError, contacts, posts, template } = broadcast
  // Either right counts as missing until it is exactly `yes`. `manage` governs the account form
  // and the templates, `sendDirectly` the adding and removing of contacts.
  const isOwner = useRight('manage') === 'yes'
  const maySend = useRight('sendDirectly') === 'yes'
  const [chosenId, setChosenId] = useTyped('whatsapp-post', '')
  // The typed store may hold a post that the list no longer has, which counts as no choice. With
  // posts `a` and `b` and a stored `c`, `postId` is empty and the select shows "Seç".
  const postId = posts.some(({ id }) => id === chosenId) ? chosenId : ''
  // What was done before the panel opened is folded. What is done now stays open.
  const [first] = useState(broadcast)

  // Who is not the owner sees step 1 as a plain row, unless delivery reports are off: then it
  // unfolds to show the reason, still without the form.
  return (
    <>
      {isOwner || webhookError ? (
        <Disclosure
          title={ACCOUNT}
          hint={accountLine(wabaId)}
          startsOpen={!first.wabaId || Boolean(first.webhookError)}
        >
          {webhookError && <p className="text-small text-bad">Teslim bildirimleri kapalı: {webhookError}</p>}
          {isOwner && <BusinessAccountForm stored={broadcast} />}
        </Disclosure>
      ) : (
        <div className="ui-row">
          <RowText label={ACCOUNT} hint={accountLine(wabaId)} />
        </div>
      )}
      <Disclosure
        title={`2. İzin vermiş kişiler (${countActive(contacts)})`}
        startsOpen={countActive(first.contacts) === 0}
      >
        <p className="text-small text-soft">
          Yalnız WhatsApp'tan mesaj almaya açıkça izin vermiş müşterilerini ekle. İzin kaynağı ve tarihi
          saklanır; kişi DUR yazarsa listeden çıkar.
        </p>
        {maySend && <AddContactForm />}
        <ContactList contacts={contacts} mayRemove={maySend} />
      </Disclosure>
      <Disclosure title="3. Paylaşım ve şablon" startsOpen>
        <SelectField label="Paylaşım" value={postId} onValue={setChosenId}>
          <option value="">Seç</option>
          {posts.map(({ id, title, hasImage }) => (
            <option key={id} value={id} disabled={!hasImage}>
              {hasImage ? title : `${title} (görsel yok)`}
            </option>
          ))}
        </SelectField>
        {wabaId ? (
          <TemplateChoice stored={template} mayChoose={isOwner} />
        ) : (
          <p className="text-small text-soft">Şablonları görmek için önce WABA ID'yi kaydet.</p>
        )}
        {isOwner && <RequestTemplateForm postId={postId} hasAccount={Boolean(wabaId)} />}
      </Disclosure>
      <SendBroadcast broadcast={broadcast} postId={postId} onSent={() => setChosenId('')} />
    </>
  )
}

/**
 * `Steps` is rendered with the loaded broadcast, so the state it takes on its first render is a
 * real answer.
 */
export function WhatsAppBroadcastPanel() {
  return (
    <div data-testid="wa-broadcast" className="mt-2 divide-y border-t">
      <Loaded query={useQuery(broadcastQuery())} failed="WhatsApp yayını okunamadı.">
        {(broadcast) => <Steps broadcast={broadcast} />}
      </Loaded>
    </div>
  )
}
