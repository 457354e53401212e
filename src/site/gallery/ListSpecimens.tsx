/*
 * Draws two gallery sections: links, settings rows and a menu in the first, a table and a legal
 * text in the second. Clicking the team row or a menu tool only raises a toast, so nothing is
 * saved, and the switch writes to local state. The back link is a real link to the home page.
 */
import { Eraser, FlaskConical, PenLine, Users } from 'lucide-react'
import { useState } from 'react'
import { Avatar } from '#core/ui/Avatar.tsx'
import { Switch } from '#core/ui/form/Switch.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { BackLink } from '#core/ui/page/BackLink.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { LegalSection } from '#core/ui/page/LegalSection.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { State } from '#core/ui/status/State.tsx'
import { formatMoney } from '#locale/numbers.ts'
import { SAMPLE_PHOTO } from './sample-photo.ts'
import { Row, Specimen } from './Specimen.tsx'

/**
 * Each pair holds an icon component, not a drawn element. It is taken out under the capitalised
 * name Icon because JSX reads a lower-case tag as an HTML element. The text is button label, toast
 * and React key at once, so no two may be equal.
 */
const TOOLS = [
  [FlaskConical, 'Örnekle dene'],
  [PenLine, "X'te yaz"],
  [Eraser, 'Formu temizle'],
] as const

/**
 * The total is shown as it stands and is not multiplied by the count: the first row reads 2 pieces
 * and 1240 in the money column. The tone picks the look of State, and the state is the word inside
 * it. The name is the row key and has to be unique.
 */
const ORDERS = [
  { name: 'Seramik kâse', count: 2, total: 1240, tone: 'ready', state: 'Kargoda' },
  { name: 'Kahve fincanı', count: 1, total: 380, tone: 'done', state: 'Teslim edildi' },
  { name: 'Peştamal', count: 3, total: 1350, tone: 'failed', state: 'İptal edildi' },
] as const

/**
 * One settings row is clickable and carries a value, the other holds a control as its child. In
 * the table the product name is a row header, so a screen reader can announce it with the other
 * cells of its row.
 */
export function ListSpecimens() {
  // The switch reads this value and writes back through its change handler. The choice is lost
  // when the page is left, and starts off again.
  const [visible, setVisible] = useState(false)
  return (
    <>
      <Specimen name="Satır ve liste">
        <BackLink to="/" className="-mb-4">
          Ana sayfa
        </BackLink>
        <ShellPageHeader title="Ayarlar" sub="Dükkânın ve hesabın." />
        <div className="divide-y">
          <SettingsRow label="Ekip ve davetler" value="3 / 5" onClick={() => toast('Ekip')} />
          <SettingsRow label="Toplulukta görün" hint="Dükkânın Keşfet'te çıkar.">
            <Switch label="Toplulukta görün" on={visible} onChange={setVisible} />
          </SettingsRow>
          <Disclosure icon={<Users />} title="Ekip notları" note={2}>
            <Row>
              <Avatar name="Nermin Aydın" />
              <Avatar name="Taş Fırın" photo={SAMPLE_PHOTO} size={44} />
              Fiyatı da yazalım.
            </Row>
          </Disclosure>
        </div>
        <div className="ui-menu">
          {TOOLS.map(([Icon, name]) => (
            <button key={name} type="button" className="ui-tool" onClick={() => toast(name)}>
              <Icon />
              {name}
            </button>
          ))}
        </div>
      </Specimen>

      <Specimen name="Tablo ve yazı">
        <table className="ui-table" data-stacked>
          <thead>
            <tr>
              <th>Sipariş</th>
              <th className="text-right">Adet</th>
              <th className="text-right">Tutar</th>
              <th>Durum</th>
            </tr>
          </thead>
          <tbody>
            {ORDERS.map(({ name, count, total, tone, state }) => (
              <tr key={name}>
                <th scope="row">{name}</th>
                <td className="text-right" data-unit="adet">
                  {count}
                </td>
                <td className="text-right">{formatMoney(total, 'tr')}</td>
                <td>
                  <State tone={tone}>{state}</State>
                </td>
              </tr>
            ))}
          </tbody>
        </table>
        <LegalSection heading="Verilerin">
          <p>Fotoğrafların yalnız senin seçtiğin hesaplara gider.</p>
        </LegalSection>
      </Specimen>
    </>
  )
}
