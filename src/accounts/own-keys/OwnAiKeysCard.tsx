/*
 * Shows the shop's own AI keys, with one form for each provider, and says above them whether the
 * texts are written with these keys. It reads the keys through ownKeysQuery; the forms get their
 * masked key and failure as props and do their own saving and removing.
 */
import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { OWN_KEY_PROVIDERS, type OwnAiKeys } from './own-ai-keys.ts'
import { OwnKeyForm } from './OwnKeyForm.tsx'
import { ownKeysQuery } from './queries.ts'

/** Whether the stored keys write the texts, or the first one that is saved will. */
function isWriting({ failures, ...stored }: OwnAiKeys): boolean {
  // Only providers with a stored key count, so a failure left without its key has no effect.
  const providers = OWN_KEY_PROVIDERS.filter((provider) => stored[provider])
  // One working key is enough: with gemini working and openrouter failing the result is true, with
  // gemini alone and failing it is false. The length is tested first because `some` on an empty
  // list gives false, while a shop without keys should be told what its first one will do.
  return providers.length === 0 || providers.some((provider) => !failures[provider])
}

/**
 * A provider without a key gets its form too, with `masked` undefined, since that is where the
 * first key is entered.
 */
export function OwnAiKeysCard() {
  const keys = useQuery(ownKeysQuery())

  return (
    <div lang="tr" data-testid="p27-byok" className="grid grid-cols-1 gap-6">
      <Loaded query={keys} failed="Okunamadı.">
        {(stored) => (
          <>
            <p className="text-small text-soft">
              {isWriting(stored) && 'Metinler önce kendi anahtarınla yazılır. '}
              Anahtarlar şifreli saklanır, yalnız ilk ve son 4 karakteri görünür.
            </p>
            {OWN_KEY_PROVIDERS.map((provider) => (
              <OwnKeyForm
                key={provider}
                provider={provider}
                masked={stored[provider]}
                failure={stored.failures[provider]}
              />
            ))}
          </>
        )}
      </Loaded>
    </div>
  )
}
