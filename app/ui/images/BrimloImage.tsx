import { useLayoutEffect, useMemo, useState } from 'react'
import { fileAddress, mediaAddress } from '#app/platform/surroundings.ts'
import { BrimloImageResource } from '#app/ui/images/BrimloImageResource.ts'
import { Picture, type PictureLook } from '#app/ui/images/Picture.tsx'
import { useTheme } from '#app/ui/theme/BrimloTheme.tsx'

/** Where a picture comes from. */
export type ImageSource =
  /** The server's text for a picture, as `BrimloImageResource` reads it; mostly an address. */
  | { readonly src: string }
  /** A path on the phone. */
  | { readonly file: string }
  | { readonly bytes: Uint8Array }
  /** A picture of the application's own, as its import gives it. */
  | { readonly asset: string }

/** The one view for pictures. Those of the network show a placeholder when they can't be loaded. */
export function BrimloImage(props: ImageSource & PictureLook) {
  if ('src' in props) return <NetworkImage {...props} />
  if ('bytes' in props) return <MemoryImage {...props} />
  if ('file' in props) {
    const { file, ...look } = props
    return <OwnImage address={fileAddress(file)} fit="cover" {...look} />
  }
  const { asset, ...look } = props
  return <OwnImage address={asset} {...look} />
}

function NetworkImage({ src, ...look }: { src: string } & PictureLook) {
  const resource = useMemo(() => readResource(src), [src])
  // Only a picture of two addresses is drawn anew when the theme changes.
  const addresses = useTheme((theme) => resource?.addresses(theme.colorScheme.brightness))
  if (!addresses) return null
  return (
    <Picture
      key={addresses.join()}
      addresses={addresses.map(mediaAddress)}
      fade={100}
      {...look}
      color={look.color ?? resource?.color?.css}
    />
  )
}

function readResource(src: string): BrimloImageResource | undefined {
  try {
    return BrimloImageResource.parse(src)
  } catch {
    return undefined
  }
}

function MemoryImage({ bytes, ...look }: { bytes: Uint8Array } & PictureLook) {
  const [address, setAddress] = useState('')
  useLayoutEffect(() => {
    const url = URL.createObjectURL(new Blob([bytes as BlobPart]))
    setAddress(url)
    return () => URL.revokeObjectURL(url)
  }, [bytes])
  return address && <OwnImage address={address} {...look} />
}

function OwnImage({ address, ...look }: { address: string } & PictureLook) {
  return <Picture key={address} addresses={[address]} fade={200} error={null} {...look} />
}
