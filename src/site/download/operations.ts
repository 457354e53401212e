/*
 * Offers the release access read as an operation behind the `open()` guard.
 */
import { open } from '#core/operations/guards.ts'
import { readReleaseAccess } from '#service/android/android-package.ts'

export const getReleaseAccess = open().handler(() => readReleaseAccess())
