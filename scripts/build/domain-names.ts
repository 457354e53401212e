import { readEnv } from '../../src/core/config/build-env.ts'

/** All addresses are made from these names. An error that the build reported itself would bury the sentence. */
export function requireDomainNames(): void {
  for (const setting of ['MAKER_DOMAIN', 'BUILDER_DOMAIN']) {
    if (/^[a-z\d.-]*$/i.test(readEnv(setting))) continue
    console.error(`${setting} must be a name alone, such as example.com: no "https://", no port and no path.`)
    process.exit(1)
  }
}
