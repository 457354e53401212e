import type { Post } from '#posts/post.ts'
import { readStatement } from '#service/writer/own/statement.ts'
import { productKey } from '#shopdesk/products/product-key.ts'
import { POST_IDEAS } from './post-ideas.ts'

const IDEA_TITLES = new Set(POST_IDEAS.flatMap(({ tr, en }) => [tr, en]).map(([title]) => productKey(title)))

/** The products that a shop has shown. A greeting, news and the week plan's own ideas have a title too. */
export const postedProducts = (posts: Post[]): string[] =>
  posts.flatMap(({ productName: name, processedImage }) =>
    name && processedImage && !readStatement(name, '') && !IDEA_TITLES.has(productKey(name)) ? name : [],
  )
