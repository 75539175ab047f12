import { useEffect } from 'react'
import { useValue } from '#app/arch/useValue.ts'
import styles from '#app/ui/overlay/LoadingView.module.css'
import { loading } from '#app/ui/overlay/loading.ts'
import { ToastBox } from '#app/ui/overlay/ToastBox.tsx'
import { BrimloCircularProgressIndicator } from '#app/ui/status/BrimloCircularProgressIndicator.tsx'

/** Draws the loading indicator, over a mask that takes all taps. */
export function LoadingView() {
  const isShowing = useValue(loading.isShowing)
  const message = useValue(loading.message)
  useEffect(() => (isShowing ? refuseKeys() : undefined), [isShowing])
  return (
    <div role="status" className={styles.loading} data-showing={isShowing || undefined}>
      <LoadingBox message={message} />
    </div>
  )
}

export function LoadingBox({ message }: { message?: string | undefined }) {
  return <ToastBox icon={<BrimloCircularProgressIndicator size={34} />}>{message}</ToastBox>
}

/** Keeps the focus where it is, so that a text field keeps its keyboard, but takes all keys but "back". */
function refuseKeys(): () => void {
  const refuse = (event: KeyboardEvent) => {
    if (event.key === 'Escape') return
    event.preventDefault()
    event.stopImmediatePropagation()
  }
  addEventListener('keydown', refuse, { capture: true })
  return () => removeEventListener('keydown', refuse, { capture: true })
}
