import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { OWN_KEY_PROVIDERS } from './own-ai-keys.ts'
import { OwnKeyForm } from './OwnKeyForm.tsx'
import { ownKeysQuery } from './queries.ts'

export function OwnAiKeysCard() {
  const keys = useQuery(ownKeysQuery())

  return (
    <div lang="tr" data-testid="p27-byok" className="grid grid-cols-1 gap-6">
      <Loaded query={keys} failed="Okunamadı.">
        {(masked) => (
          <>
            <p className="text-small text-soft">
              Metinler önce kendi anahtarınla yazılır. Anahtarlar şifreli saklanır, yalnız ilk ve son 4
              karakteri görünür.
            </p>
            {OWN_KEY_PROVIDERS.map((provider) => (
              <OwnKeyForm key={provider} provider={provider} masked={masked[provider]} />
            ))}
          </>
        )}
      </Loaded>
    </div>
  )
}
