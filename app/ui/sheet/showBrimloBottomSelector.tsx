import type { CSSProperties, ReactNode } from 'react'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import type { BrimloOption } from '#app/ui/controls/BrimloOption.ts'
import { OptionList, type OptionListLook } from '#app/ui/sheet/OptionList.tsx'
import { showBrimloBottomDialog } from '#app/ui/sheet/showBrimloBottomDialog.tsx'

interface BottomSelectorSettings<T> extends OptionListLook {
  title?: ReactNode
  /** The value that is chosen now; `null` is one too. */
  defaultValue?: T
  /** Whether a tap on the chosen option answers it as well; else that answers nothing. */
  alwaysPopOption?: boolean
  backgroundColor?: string
  cancelButtonBackgroundColor?: string
  cancelButtonTextStyle?: CSSProperties
  /** Whether a line divides the cancel button from the options; it does by default. */
  showButtonTopBorder?: boolean
}

/** Lets a person choose one of several options; answers nothing when they leave it as it is. */
export function showBrimloBottomSelector<T>(
  context: ViewContext,
  options: readonly BrimloOption<T>[],
  settings: BottomSelectorSettings<T> = {},
): Promise<BrimloOption<T> | undefined> {
  const { title, backgroundColor, cancelButtonBackgroundColor, cancelButtonTextStyle } = settings
  return showBrimloBottomDialog(context, <Selector options={options} {...settings} />, {
    label: typeof title === 'string' ? title : '请选择',
    backgroundColor,
    cancelText: '取消',
    cancelBackgroundColor: cancelButtonBackgroundColor,
    cancelTextStyle: cancelButtonTextStyle,
    showBottomButtonTopBorder: settings.showButtonTopBorder,
  })
}

function Selector<T>(props: BottomSelectorSettings<T> & { options: readonly BrimloOption<T>[] }) {
  const { title, options, defaultValue, alwaysPopOption, ...look } = props
  const sheet = useViewContext()
  const isChosen =
    defaultValue === undefined ? undefined : ({ value }: BrimloOption<T>) => value === defaultValue
  return (
    <OptionList
      {...look}
      title={title}
      options={options}
      isChosen={isChosen}
      onTap={(option) => sheet.close(isChosen?.(option) && !alwaysPopOption ? undefined : option)}
    />
  )
}
