/** The business as it was entered once in Lodran, for all sites of the family. */
export interface SharedBusinessProfile {
  /** Off for this account, not entered yet, or there. */
  durum: 'kapali' | 'yok' | 'var'
  /** The address of the page on which it is edited. */
  duzenle: string
  profil?: SharedDetails
}

export interface SharedDetails {
  logo: string
  name: string
  category: string
  colors: string[]
  address: string
  phone: string
  email: string
  hours: string
  site: string
}
