import { BrimloProgressIndicator } from '#app/ui/status/BrimloProgressIndicator.tsx'

/** The bar of game statistics: a share from 0 to 1, coloured from its one end to the other. */
export function BrimloLinearGradientProgressBar(props: {
  value: number
  startColor: string
  endColor: string
}) {
  const { value, startColor, endColor } = props
  return (
    <BrimloProgressIndicator
      value={value}
      height={4}
      trackColor="rgb(from var(--white) r g b / 0.1)"
      thumbColor={`linear-gradient(90deg, ${startColor}, ${endColor})`}
    />
  )
}
