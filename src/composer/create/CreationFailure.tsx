/*
 * Shows on the page why creating a post failed, with the error taken from `useCreation`. A refused
 * sign-in or a part of the app that did not load gets the general `FailureLine`; other errors get
 * a sentence from `creationFailureText`, chosen with regard to the shop's staff role and the
 * language.
 */
import { usePostingShop } from '#business/posting-shop.ts'
import { bringIntoView } from '#core/browser/bring-into-view.ts'
import { isChunkLoadError } from '#core/errors/error-kinds.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { isUnauthorized } from '#core/operations/refusal.ts'
import { hasStaffRole } from '#core/session/account.ts'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { creationFailureText } from './creation-failure.ts'
import { useCreation } from './creation.ts'

/** The share bar is pressed from anywhere on the page, and the sentence outlasts its toast. */
export function CreationFailure() {
  const { locale } = useLocale()
  const shop = usePostingShop()
  const { error } = useCreation()
  // This also unmounts the `div`, so its ref runs anew and brings the next error into view.
  if (!error) return null
  return (
    <div ref={bringIntoView}>
      {isUnauthorized(error) || isChunkLoadError(error) ? (
        <FailureLine error={error} />
      ) : (
        <FieldError>{creationFailureText(error, hasStaffRole(shop?.entitlement), locale)}</FieldError>
      )}
    </div>
  )
}
