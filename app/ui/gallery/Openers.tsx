/*
 * Lays out a titled grid of buttons from a record: the key is the label, the value is what a press
 * calls. Each button finds its own view context and passes it on together with its element, so the
 * callbacks need no hooks.
 */
import { type ReactNode, useRef } from 'react'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import { Exhibit } from '#app/ui/gallery/Exhibit.tsx'

/** What a button opens: over the page, or beside the button. */
export type Open = (context: ViewContext, button: Element) => unknown

/** Buttons by what they open. */
export function Openers(props: { title: string; open: Readonly<Record<string, Open>> }) {
  return (
    <Exhibit title={props.title}>
      <div style={{ display: 'grid', gridTemplateColumns: 'repeat(3, 1fr)', gap: 8 }}>
        {Object.entries(props.open).map(([name, open]) => (
          <Opener key={name} open={open}>
            {name}
          </Opener>
        ))}
      </div>
    </Exhibit>
  )
}

function Opener({ open, children }: { open: Open; children: ReactNode }) {
  const context = useViewContext()
  // Refers to the div around the button, not to the button itself. It is null until mounted, hence
  // the check before opening.
  const button = useRef<HTMLDivElement>(null)
  return (
    <div ref={button}>
      <BrimloButton
        variant="weak"
        size="s40"
        onPressed={() => button.current && open(context, button.current)}
      >
        {children}
      </BrimloButton>
    </div>
  )
}
