import { useQuery } from '@tanstack/react-query'
import { entitlementQuery } from './queries.ts'
import { type Right, type Verdict, verdictIn } from './rights.ts'

/** So that a screen offers nothing that would be refused. Undefined until the account's status has come. */
export function useRight(right: Right): Verdict | undefined {
  const { data } = useQuery(entitlementQuery())
  return data && verdictIn(data, right)
}
