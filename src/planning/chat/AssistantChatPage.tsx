/*
 * Loads the entitlement before it draws the assistant, since the assistant needs to know whether
 * the reader is the owner. An entitlement that doesn't say so counts as not the owner.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { deviceStorage, tabStorage } from '#core/browser/storage.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { entitlementQuery } from '#core/session/queries.ts'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { Assistant, NOT_OPENED } from './Assistant.tsx'
import { OLD_CHAT_KEY_STORAGE_KEY } from './chat.ts'
import './chat.css'

export function AssistantChatPage() {
  const t = useDictionary()
  const notOpened = useTexts(NOT_OPENED)

  // Clears the old key from both storages once after mounting; effects do not run during server
  // rendering, where no browser storage exists.
  useEffect(() => {
    deviceStorage.remove(OLD_CHAT_KEY_STORAGE_KEY)
    tabStorage.remove(OLD_CHAT_KEY_STORAGE_KEY)
  }, [])

  return (
    <div className="page pt-3 pb-6">
      <div className="chat">
        <Loaded query={useQuery(entitlementQuery())} title={t('assist.title')} failed={notOpened}>
          {({ isOwner = false }) => <Assistant isOwner={isOwner} />}
        </Loaded>
      </div>
    </div>
  )
}
