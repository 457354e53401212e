import { Asset, useTags } from '@tanstack/react-router'

/** Without module preloads: no script is fetched before the first paint. */
export function HeadTags() {
  return useTags()
    .filter((tag) => !(tag.tag === 'link' && tag.attrs?.rel === 'modulepreload'))
    .map((tag) => <Asset {...tag} key={JSON.stringify(tag)} />)
}
