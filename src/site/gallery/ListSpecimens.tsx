import { Eraser, FlaskConical, PenLine } from 'lucide-react'
import { useState } from 'react'
import { Switch } from '#core/ui/form/Switch.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { LegalSection } from '#core/ui/page/LegalSection.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { State } from '#core/ui/status/State.tsx'
import { Specimen } from './Specimen.tsx'

const TOOLS = [
  [FlaskConical, 'Örnekle dene'],
  [PenLine, "X'te yaz"],
  [Eraser, 'Formu temizle'],
] as const

const ORDERS = [
  { name: 'Seramik kâse', total: 1240, tone: 'ready', state: 'Kargoda' },
  { name: 'Kahve fincanı', total: 380, tone: 'done', state: 'Teslim edildi' },
  { name: 'Peştamal', total: 1350, tone: 'failed', state: 'İptal edildi' },
] as const

export function ListSpecimens() {
  const [visible, setVisible] = useState(false)
  return (
    <>
      <Specimen name="Satır ve liste">
        <ShellPageHeader title="Ayarlar" sub="Dükkânın ve hesabın." />
        <div className="divide-y">
          <SettingsRow label="Ekip ve davetler" value="3 / 5" onClick={() => toast('Ekip')} />
          <SettingsRow label="Toplulukta görün" hint="Dükkânın Keşfet'te çıkar.">
            <Switch label="Toplulukta görün" on={visible} onChange={setVisible} />
          </SettingsRow>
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
        <table className="ui-table">
          <thead>
            <tr>
              <th>Sipariş</th>
              <th className="text-right">Tutar</th>
              <th>Durum</th>
            </tr>
          </thead>
          <tbody>
            {ORDERS.map(({ name, total, tone, state }) => (
              <tr key={name}>
                <th scope="row">{name}</th>
                <td className="text-right">{total} TL</td>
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
