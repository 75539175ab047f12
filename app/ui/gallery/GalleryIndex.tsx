/*
 * Draws the entrance to the gallery: a tile for each page with a small live sample and the page's
 * title. The tiles follow the keys of galleries, and the sample for a name is looked up in tastes.
 * A tap hands the name to open, so moving to the page is left to the caller. The samples use the
 * app's real controls but cannot be operated here.
 */
import type { ReactNode } from 'react'
import { hosts } from '#app/platform/surroundings.ts'
import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import { BrimloSwitch } from '#app/ui/controls/BrimloSwitch.tsx'
import { RadioButton } from '#app/ui/controls/RadioButton.tsx'
import styles from '#app/ui/gallery/GalleryIndex.module.css'
import { type GalleryName, galleries } from '#app/ui/gallery/galleries.ts'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons, icons } from '#app/ui/icons/icons.ts'
import { BrimloImage } from '#app/ui/images/BrimloImage.tsx'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'
import { SearchInput } from '#app/ui/input/SearchInput.tsx'
import { ToastBox } from '#app/ui/overlay/ToastBox.tsx'
import { BrimloBannerIndicator } from '#app/ui/pages/BrimloBannerIndicator.tsx'
import { Racer } from '#app/ui/scroll/Racer.tsx'
import { BrimloCircularProgressIndicator } from '#app/ui/status/BrimloCircularProgressIndicator.tsx'
import { BrimloTabBar } from '#app/ui/tabs/BrimloTabBar.tsx'
import { BrimloTabLayoutController } from '#app/ui/tabs/BrimloTabLayoutController.ts'

/**
 * Made once with the module and not per render, so the sample keeps its controller when the index
 * is left and entered again. Index 1 selects 周, the middle tab.
 */
const segment = new BrimloTabLayoutController({ initialIndex: 1 })

/** A taste of each page. */
const tastes: Readonly<Record<GalleryName, () => ReactNode>> = {
  // The record's type asks for an entry per gallery name, so a page added to galleries without a
  // taste does not compile.
  Colours: () =>
    ['Blue', 'Purple', 'Red', 'Yellow', 'Green'].map((name) => (
      <i key={name} className={styles.drop} style={{ background: `var(--gradient${name})` }} />
    )),
  Type: () => <span style={{ font: 'var(--medium18)', fontSize: 32 }}>文 Aa</span>,
  // The icons carry no name here, so their place serves as the key.
  Icons: () =>
    [icons.search, accIcons.speedUp, accIcons.translate].map((icon, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they never change
      <GlyphIcon key={place} icon={icon} />
    )),
  Buttons: () => (
    <div style={{ width: 112 }}>
      <BrimloButton variant="filled" size="s36">
        立即加速
      </BrimloButton>
    </div>
  ),
  Controls: () => (
    <>
      <RadioButton selected size={20} />
      <BrimloSwitch value />
    </>
  ),
  Fields: () => <SearchInput hint="搜索话题" style={{ width: 140 }} />,
  Tabs: () => (
    <BrimloTabBar.filled
      controller={segment}
      tabs={['日', '周', '月'].map((text) => ({ text }))}
      compact
      isScrollable
    />
  ),
  Overlays: () => (
    <ToastBox icon={<GlyphIcon icon={icons.toastSuccess} size={20} />}>操作成功</ToastBox>
  ),
  Sheets: () => (
    <div className={styles.sheet}>
      <i />
      <i />
      <i />
    </div>
  ),
  Scroll: () => <Racer mood="racing" />,
  // The index counts from zero, so the second of the four marks is the current one.
  Pages: () => (
    <div className={styles.slide}>
      <BrimloBannerIndicator count={4} currentIndex={1} />
    </div>
  ),
  Scaffold: () => (
    <div className={styles.bar}>
      <GlyphIcon icon={icons.back} size={16} />
      标题
      <GlyphIcon icon={icons.search} size={16} />
    </div>
  ),
  // The host is asked for when the sample is drawn and not when the module loads, so the addresses
  // follow the surroundings of that moment.
  Pictures: () =>
    [20102, 20101, 20103].map((id) => (
      <BrimloImage
        key={id}
        src={`https://${hosts().pictures}/game/icon/${id}.png`}
        width={40}
        height={40}
        borderRadius={8}
      />
    )),
  Status: () => <BrimloCircularProgressIndicator size={36} value={0.7} />,
}

/** Leads to the pages of the gallery. */
export function GalleryIndex({ open }: { open: (name: GalleryName) => void }) {
  // Object.keys is typed as plain strings, hence the cast. The tastes are called as functions and
  // not mounted as components, so a hook used directly in one would count as a hook of
  // GalleryIndex. Being inert, a sample takes neither focus nor taps: a tap on the sample's switch
  // or button goes to the tile around it, and screen readers skip the sample.
  return (
    <div className={styles.index}>
      {(Object.keys(galleries) as GalleryName[]).map((name) => (
        <BrimloInkWell key={name} role="link" borderRadius={12} onTap={() => open(name)}>
          <div className={styles.taste} inert>
            {tastes[name]()}
          </div>
          <div className={styles.title}>{galleries[name].title}</div>
        </BrimloInkWell>
      ))}
    </div>
  )
}
