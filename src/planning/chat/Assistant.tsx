/*
 * Puts the assistant's screen together around one gate query, one conversation and one draft. The
 * gate decides whether the account may chat: if not, the key form is shown and the chat column
 * stays visible but inert. Suggestions, idea card and chat bar send through the same draft, so
 * they share its photo, modes and sending state, while the transcript and the history read the
 * conversation. The desk chooses the titles, and only 'pelora' gets the idea card and the mode
 * chips.
 */
import { usePrefetchQuery, useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { getDeskFromHost } from '#core/desk/desk-from-host.ts'
import { PageTitle } from '#core/ui/page/PageTitle.tsx'
import { State } from '#core/ui/status/State.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { ASSISTANT_MODES } from './chat.ts'
import { ChatBar } from './ChatBar.tsx'
import { ChatHistory } from './ChatHistory.tsx'
import { ChatSuggestions, WAITING_SUGGESTIONS } from './ChatSuggestions.tsx'
import { ChatTranscript } from './ChatTranscript.tsx'
import { IdeaGeneratorCard } from './IdeaGeneratorCard.tsx'
import { KeyForm } from './KeyForm.tsx'
import { assistantGateQuery, postingAdviceQuery } from './queries.ts'
import { useChatDraft } from './use-chat-draft.ts'
import { useConversation } from './use-conversation.ts'

const TEXTS = defineTexts({
  tr: {
    shopTitle: 'Ardena Asistanı',
    shopLead: 'Ürün, stok, sipariş ve pazar yeri asistanı.',
  },
  en: {
    shopTitle: 'Shop Assistant',
    shopLead: 'Product, stock, order and marketplace assistant.',
  },
})

/**
 * Exported because the page around the assistant shows the same sentence when the entitlement
 * cannot be read.
 */
export const NOT_OPENED = defineTexts({
  tr: 'Asistan açılamadı.',
  en: 'The assistant could not be opened.',
})

export function Assistant({ isOwner }: { isOwner: boolean }) {
  const t = useDictionary()
  const texts = useTexts(TEXTS)
  const notOpened = useTexts(NOT_OPENED)
  const desk = getDeskFromHost()
  const gate = useQuery(assistantGateQuery())
  // Starts this request along with the gate's. ChatSuggestions reads the same query but may mount
  // only after the conversation has loaded, and would otherwise begin its wait then.
  usePrefetchQuery(postingAdviceQuery(useLocale().locale))
  // Either a direct service or a stored key opens the chat, so only { direct: false, hasKey: false
  // } locks it. An unanswered gate does not count as locked, which keeps the key form from
  // flashing up while the page loads.
  const isLocked = gate.data !== undefined && !gate.data.direct && !gate.data.hasKey
  // False both while the gate is unanswered and when it is locked. Testing isLocked alone would
  // let the conversation start before the gate is known.
  const conversation = useConversation(gate.data !== undefined && !isLocked)
  const draft = useChatDraft(conversation, desk)
  const { thread } = conversation
  // False for a missing thread as well as for an empty one. Suggestions give way to the transcript
  // as soon as there is a first turn.
  const hasTurns = Boolean(thread?.turns.length)
  // Until the talk begins, the suggestions above offer the same. What goes with the next message is always seen.
  const offeredModes = hasTurns ? ASSISTANT_MODES : draft.modes
  // One element for two places in the markup: directly in the column when locked, and inside
  // Loaded otherwise. Only one of them is rendered at a time.
  const suggestions = <ChatSuggestions desk={desk} onSend={draft.send} />

  return (
    <>
      {isLocked && <KeyForm />}
      <div className="chat-column" inert={isLocked}>
        <header className="mb-5">
          <div className="tools">
            <PageTitle>{desk === 'tarvik' ? texts.shopTitle : t('assist.title')}</PageTitle>
            <State tone="done" pill lang="tr">
              Aktif
            </State>
          </div>
          <p className="mt-2 text-soft">{desk === 'tarvik' ? texts.shopLead : t('assist.lead')}</p>
          {isOwner && <p className="mt-1 text-smallest text-soft">{t('assist.desk')}</p>}
          {gate.data?.hasKey && !gate.data.direct && (
            <p className="mt-1 text-smallest text-soft">{t('chat.helper')}</p>
          )}
        </header>

        {isLocked ? (
          suggestions
        ) : (
          <Loaded
            query={gate.data ? conversation.reading : { ...gate, data: undefined }}
            failed={notOpened}
            waiting={WAITING_SUGGESTIONS}
          >
            {() => !hasTurns && suggestions}
          </Loaded>
        )}

        <div className="chat-folded">
          {desk === 'pelora' && (
            <IdeaGeneratorCard
              hasPhoto={draft.photo !== undefined}
              onPickPhoto={draft.attach}
              onSend={draft.send}
              busy={draft.isSending}
            />
          )}
          {thread && (
            <ChatHistory
              history={thread.history}
              openId={thread.threadId}
              onOpen={(id) => void conversation.open(id)}
            />
          )}
        </div>

        <ChatTranscript conversation={conversation} />
        {!isLocked && <ChatBar draft={draft} modes={desk === 'pelora' ? offeredModes : []} />}
      </div>
    </>
  )
}
