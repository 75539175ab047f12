/*
 * Drives the form controls in a browser page: renders them, taps them by label, and compares what
 * the page shows as chosen with what reached the callback. The callback's mock and the form are
 * shared by the tests and renewed before each. The radio fields are tried with different values of
 * onChangeType, which decides when a choice is reported: at once, when the form saves, or when the
 * view goes.
 */
import type { ReactNode } from 'react'
import { StrictMode } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { BrimloCheckBox } from '#app/ui/controls/BrimloCheckBox.tsx'
import { BrimloForm, FormContext } from '#app/ui/controls/BrimloForm.ts'
import { BrimloMultiRadioGroupField } from '#app/ui/controls/BrimloMultiRadioGroupField.tsx'
import type { BrimloOption } from '#app/ui/controls/BrimloOption.ts'
import { BrimloRadioGroupFormField } from '#app/ui/controls/BrimloRadioGroupFormField.tsx'
import { BrimloSwitchBox } from '#app/ui/controls/BrimloSwitchBox.tsx'

const options = [
  { label: '全部', value: 'all' },
  { label: '最新', value: 'new' },
  { label: '折扣', value: 'cheap' },
  { label: '即将推出', value: 'soon', enabled: false },
]
const onChanged = vi.fn()
let form: BrimloForm

beforeEach(() => {
  // Also drops the implementation that one test installs, which would otherwise go on emptying
  // reports in later tests.
  onChanged.mockReset()
  form = new BrimloForm()
})

/**
 * Reads the current form, so it must be called inside a test. StrictMode runs effects twice in
 * development, which would expose a field that reports twice.
 */
const inForm = (field: ReactNode) => (
  <StrictMode>
    <FormContext value={form}>{field}</FormContext>
  </StrictMode>
)
const reports = () => onChanged.mock.calls.map(([value]) => value)
const tap = (name: string) => page.getByLabelText(name).click()
/**
 * Lists the texts in the order of the page, not of the taps.
 */
const chosen = () =>
  [...document.querySelectorAll(':checked')].map((input) => input.parentElement?.textContent)

test('a single choice reports each change, and its reset only if that changes something', async () => {
  const field = { options, onChanged, defaultValue: 'new', onChangeType: 'autoSave' } as const
  await render(inForm(<BrimloRadioGroupFormField {...field} />))
  expect(chosen()).toEqual(['最新'])
  await tap('最新')
  await tap('折扣')
  await expect.element(page.getByLabelText('即将推出')).toBeDisabled()
  form.reset()
  await expect.poll(chosen).toEqual(['最新'])
  form.reset()
  // Four actions make two reports: tapping what is already chosen and resetting a second time
  // change nothing.
  expect(reports()).toEqual(['cheap', 'new'])
})

test('a value that no option has chooses the first, and a new value is followed', async () => {
  const field = (value: string) =>
    inForm(
      <BrimloRadioGroupFormField {...{ options, onChanged, value }} onChangeType="saveInForm" />,
    )
  const { rerender } = await render(field('gone'))
  expect(chosen()).toEqual(['全部'])
  await tap('折扣')
  // The same value given again must not undo the tap; only a different one, as 'new' below,
  // replaces the user's choice.
  await rerender(field('gone'))
  expect(chosen()).toEqual(['折扣'])
  expect(reports()).toEqual([])
  form.save()
  expect(reports()).toEqual(['cheap'])
  await rerender(field('new'))
  expect(chosen()).toEqual(['最新'])
})

test('a choice is reported once after its view has gone', async () => {
  const { unmount } = await render(
    inForm(<BrimloRadioGroupFormField {...{ options, onChanged }} onChangeType="saveOnDispose" />),
  )
  await tap('最新')
  expect(reports()).toEqual([])
  await unmount()
  await expect.poll(reports).toEqual(['new'])
  // The field has already reported its choice on leaving, so a later save must not repeat it.
  form.save()
  expect(reports()).toEqual(['new'])
})

test('of several choices the first excludes the others, and none may be left', async () => {
  const defaults: number[] = []
  await render(
    inForm(
      <BrimloMultiRadioGroupField
        {...{ options, onChanged }}
        selectedIndexes={[2, 1]}
        defaultIndexes={defaults}
        onChangeType="autoSave"
      />,
    ),
  )
  const seen: unknown[] = []
  onChanged.mockImplementation((report: BrimloOption[]) => {
    seen.push(report.map(({ label }) => label))
    // Whoever gets a report may do with it as they like.
    report.length = 0
  })
  // Traced from 折扣 and 最新: 全部 drops both, 折扣 drops 全部, 最新 joins behind it, then the two are taken
  // away one by one. The reset to no indexes ends at 全部.
  for (const name of ['全部', '折扣', '最新', '折扣', '最新']) await tap(name)
  form.reset()
  await expect.poll(chosen).toEqual(['全部'])
  expect(seen).toEqual([['全部'], ['折扣'], ['折扣', '最新'], ['最新'], [], ['全部']])
  // The field must not write its fallback into the array it was given.
  expect(defaults).toEqual([])
})

test('a check box follows its notifier, a switch keeps its state until the parent’s changes', async () => {
  const agreed = new ValueNotifier(false)
  const view = (value: boolean) => (
    <>
      <BrimloCheckBox notifier={agreed} size="small">
        同意
      </BrimloCheckBox>
      <BrimloSwitchBox value={value} onChanged={onChanged} aria-label="公开" />
    </>
  )
  const { rerender } = await render(view(false))
  await page.getByRole('checkbox', { name: '同意' }).click()
  expect(agreed.value).toBe(true)
  await expect.element(page.getByRole('checkbox')).toBeChecked()

  const box = page.getByRole('switch', { name: '公开' })
  await box.dblClick()
  await box.click()
  expect(reports()).toEqual([true, false, true])
  await rerender(view(false))
  await expect.element(box).toBeChecked()
  // Giving false again changed nothing above, so the parent has to pass through true before its
  // false counts as a change.
  await rerender(view(true))
  await rerender(view(false))
  await expect.element(box).not.toBeChecked()
})
