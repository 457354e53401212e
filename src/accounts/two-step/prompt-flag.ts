import { deviceStorage } from '#core/browser/storage.ts'

export const TWO_STEP_PROMPT_STORAGE_KEY = 'dovrelworks_prompt_2fa'

/** Set while a setup that was begun in the prompt has been neither finished nor put off. */
export const promptFlag = {
  isSet: () => deviceStorage.read(TWO_STEP_PROMPT_STORAGE_KEY) === '1',
  set: () => deviceStorage.write(TWO_STEP_PROMPT_STORAGE_KEY, '1'),
  remove: () => deviceStorage.remove(TWO_STEP_PROMPT_STORAGE_KEY),
}
