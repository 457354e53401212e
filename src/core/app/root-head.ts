import stylesheet from '#styles.css?url'

export function buildRootHead() {
  return {
    meta: [{ charSet: 'utf-8' }, { name: 'viewport', content: 'width=device-width, initial-scale=1' }, { title: 'Pelora' }],
    links: [{ rel: 'stylesheet', href: stylesheet }, { rel: 'icon', href: 'data:,' }],
  }
}
