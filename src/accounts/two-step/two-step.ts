export interface TwoStepStatus {
  enabled: boolean
  backupLeft: number
}

/** A new authenticator secret, twice. It is never kept beyond the screen that asked for it. */
export interface TwoStepSetup {
  svg: string
  key: string
}
