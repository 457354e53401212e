/** What a link may bring into the composer. */
export interface ComposerStart {
  product?: string
  /** The id of a product card, which brings its photo and facts. */
  card?: string
  /** A new product: the post is made together with its card, and each press begins another. */
  newCard?: true
  /** The topic that the caption is written from. */
  brief?: string
  /** Goes out as it stands. */
  caption?: string
  occasion?: string
  /** A day, `2027-05-01`: the post is wished for 10:00 in Turkey. */
  date?: string
  /** Another time of that day, `18:30`. */
  time?: string
  /** The occasion to look for stock photos of; empty for any. */
  stock?: string
  /** The address of a stock photo. */
  img?: string
  /** A plan of Velko's. */
  velko?: string
  weatherCampaign?: { product?: string; caption?: string; angle?: string }
}

/** For `<Link {...composerLink(…)}>` and `navigate(composerLink(…))`. */
export function composerLink({ weatherCampaign, ...values }: ComposerStart) {
  const campaign = weatherCampaign && {
    fromCampaign: 'weather',
    payload: encodeURIComponent(JSON.stringify(weatherCampaign)),
  }
  return { to: '/create', search: { ...values, ...campaign } } as const
}
