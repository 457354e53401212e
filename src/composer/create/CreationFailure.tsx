import { useShop } from '#composer/draft/use-shop.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { isUnauthorized } from '#core/operations/refusal.ts'
import { hasStaffRole } from '#core/session/account.ts'
import { FieldError } from '#core/ui/FieldError.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { creationFailureText } from './creation-failure.ts'
import { useCreation } from './creation.ts'

export function CreationFailure() {
  const { locale } = useLocale()
  const shop = useShop()
  const { error } = useCreation()
  if (!error) return null
  if (isUnauthorized(error)) return <FailureLine error={error} />
  return <FieldError>{creationFailureText(error, hasStaffRole(shop?.entitlement), locale)}</FieldError>
}
