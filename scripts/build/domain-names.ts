import { readEnv } from '../../src/core/config/build-env.ts'

const NAME = {
  form: /^[a-z\d.-]*$/i,
  told: 'a name alone, such as example.com: no "https://", no port and no path',
}
const ORIGIN = {
  form: /^(?:https?:\/\/[a-z\d.-]+(?::\d+)?)?$/i,
  told: 'a whole origin, such as https://api.example.com: with "https://", and without a path',
}

/** All addresses are made from these names. An error that the build reported itself would bury the sentence. */
export function requireDomainNames(): void {
  const settings = { MAKER_DOMAIN: NAME, BUILDER_DOMAIN: NAME, API_ORIGIN: ORIGIN }
  for (const [setting, { form, told }] of Object.entries(settings)) {
    if (form.test(readEnv(setting))) continue
    console.error(`${setting} must be ${told}.`)
    process.exit(1)
  }
}
