/*
 * Shows options in a bottom dialog with fixed dark colours and answers the tapped one. Choice goes
 * by the option object, found from an index, and not by its value.
 */
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import type { BrimloOption } from '#app/ui/controls/BrimloOption.ts'
import { OptionList } from '#app/ui/sheet/OptionList.tsx'
import { showBrimloBottomDialog } from '#app/ui/sheet/showBrimloBottomDialog.tsx'

/** The selector of pages that are dark in every theme. It also answers the option that was chosen. */
export async function showFilterSelectBottomSheet<T>(
  context: ViewContext,
  options: readonly BrimloOption<T>[],
  selectedIndex: number,
  title: string,
): Promise<BrimloOption<T> | undefined> {
  // Nothing to choose from: it answers at once and opens no sheet.
  if (options.length === 0) return undefined
  // An index outside the list gives undefined, so no row is marked.
  const list = <FilterList options={options} selected={options[selectedIndex]} title={title} />
  return showBrimloBottomDialog(context, list, {
    label: title,
    backgroundColor: '#131926',
    cancelText: '取消',
    cancelBackgroundColor: 'rgb(255 255 255 / 0.05)',
    cancelTextStyle: { color: 'white' },
    showBottomButtonTopBorder: false,
  })
}

/**
 * A component of its own so that `useViewContext` runs inside the sheet and `close` ends the
 * sheet, not the page that opened it.
 */
function FilterList<T>(props: {
  options: readonly BrimloOption<T>[]
  selected: BrimloOption<T> | undefined
  title: string
}) {
  const { options, selected, title } = props
  const sheet = useViewContext()
  return (
    <OptionList
      isNight
      title={title}
      options={options}
      isChosen={(option) => option === selected}
      onTap={(option) => sheet.close(option)}
      radioButtonBackgroundColor="white"
      radioButtonIconColor="#14191e"
    />
  )
}
