/** All texts are the server's, ready to be shown. */
export interface AccountSecurity {
  methods: string[]
  /** False until the link in its mail was opened. */
  emailConfirmed?: boolean
  /** False for whoever only ever signed in through a provider. */
  hasPassword?: boolean
  devices: { id: string; label: string; seen: string }[]
}

export interface StorageUsage {
  /** The figures, after a Turkish label. */
  usageLine: string
}

export function storageFigures({ usageLine }: StorageUsage): string {
  return usageLine.replace(/^Depolama( \(yaklaşık\))?: /, '')
}
