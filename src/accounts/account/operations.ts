/*
 * Server operations for the account page, each behind `signedIn()`. They take the person from
 * `context.actor` and accept no id from the caller, so nobody can ask for another account's data
 * here.
 */
import { getRequestHeaders } from '@tanstack/react-start/server'
import { signedIn } from '#core/operations/guards.ts'
import { ownDataOf, storageUsageOf } from '#service/accounts/own-data.ts'
import { securityOf } from '#service/accounts/security.ts'
import { jsonInPieces } from '#service/http/answers.ts'

export const getAccountSecurity = signedIn().handler(({ context }) =>
  securityOf(context.actor, getRequestHeaders()),
)

export const getStorageUsage = signedIn().handler(({ context }) => storageUsageOf(context.actor))

/** Answers plain JSON, like the list of posts. */
export const exportMyData = signedIn().handler(async ({ context }) =>
  jsonInPieces(await ownDataOf(context.actor)),
)
