/** A window of a real browser. Both protocols behind it name fingers and keys alike. */
export interface Driver {
  goTo: (address: string) => Promise<unknown>
  /** What the expression gives in the page. */
  evaluate: (expression: string) => Promise<unknown>
  perform: (sources: ActionSource[]) => Promise<unknown>
  /** As base64. */
  takePicture: () => Promise<string>
  close: () => Promise<void>
}

export interface ActionSource {
  type: 'pointer' | 'key'
  id: string
  actions: object[]
}

export interface Engine {
  name: string
  /** Each Debian package with a file that it brings. */
  packages: Record<string, string>
  launch: () => Promise<Driver>
}
