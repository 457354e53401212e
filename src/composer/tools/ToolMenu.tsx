/*
 * The dialog with the tools that have no place on the page, by group, and with the button that
 * clears the form. Choosing a button tool closes the menu before the tool starts. The tool's sheet
 * is rendered by `ToolSheets` and not in here, so it outlives the menu.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { ClearForm } from './ClearForm.tsx'
import { ToolButton } from './ToolButton.tsx'
import { useTools } from './use-tools.ts'

/**
 * The keys have to match the group names in `tool.ts`, because the heading is looked up by
 * `group`.
 */
const GROUP_NAMES = defineTexts({
  tr: { photo: 'Fotoğraf', caption: 'Açıklama', otherPosts: 'Başka gönderiler' },
  en: { photo: 'Photo', caption: 'Caption', otherPosts: 'Other posts' },
})

/** All the tools that the page leaves out. */
export function ToolMenu({ title, onClose }: { title: string; onClose: () => void }) {
  const { locale } = useLocale()
  // Groups without a tool are already dropped, so no heading stands alone.
  const { groups } = useTools()
  return (
    <Dialog title={title} onClose={onClose}>
      <div className="grid grid-cols-1 gap-2">
        {groups.map(({ group, tools }) => (
          <section key={group} className="grid grid-cols-1 border-b pb-1">
            <h3 className="text-smallest font-semibold text-soft">{GROUP_NAMES[locale][group]}</h3>
            {tools.map((tool) => (
              <ToolButton key={tool.label.tr} tool={tool} onChosen={onClose}>
                {tool.hint && (
                  <span className="ms-auto text-end text-smallest font-normal text-soft">
                    {tool.hint[locale]}
                  </span>
                )}
              </ToolButton>
            ))}
          </section>
        ))}
        <ClearForm onCleared={onClose} />
      </div>
    </Dialog>
  )
}
