/*
 * Collects the pages of the gallery in one table, with a title and a component under each name.
 * JavaScript keeps such keys as they were written, so moving an entry moves the page wherever the
 * table is looped over. The satisfies clause checks the shape of each entry yet leaves the exact
 * keys in the type. A new page needs an import and an entry.
 */
import type { ComponentType } from 'react'
import { ButtonsGallery } from '#app/ui/gallery/ButtonsGallery.tsx'
import { ColoursGallery } from '#app/ui/gallery/ColoursGallery.tsx'
import { ControlsGallery } from '#app/ui/gallery/ControlsGallery.tsx'
import { FieldsGallery } from '#app/ui/gallery/FieldsGallery.tsx'
import { IconsGallery } from '#app/ui/gallery/IconsGallery.tsx'
import { OverlaysGallery } from '#app/ui/gallery/OverlaysGallery.tsx'
import { PagesGallery } from '#app/ui/gallery/PagesGallery.tsx'
import { PicturesGallery } from '#app/ui/gallery/PicturesGallery.tsx'
import { ScaffoldGallery } from '#app/ui/gallery/ScaffoldGallery.tsx'
import { ScrollGallery } from '#app/ui/gallery/ScrollGallery.tsx'
import { SheetsGallery } from '#app/ui/gallery/SheetsGallery.tsx'
import { StatusGallery } from '#app/ui/gallery/StatusGallery.tsx'
import { TabsGallery } from '#app/ui/gallery/TabsGallery.tsx'
import { TypeGallery } from '#app/ui/gallery/TypeGallery.tsx'

/** The pages of the gallery, in their order. */
export const galleries = {
  Colours: { title: '颜色', View: ColoursGallery },
  Type: { title: '文字', View: TypeGallery },
  Icons: { title: '图标', View: IconsGallery },
  Buttons: { title: '按钮', View: ButtonsGallery },
  Controls: { title: '选择', View: ControlsGallery },
  Fields: { title: '输入', View: FieldsGallery },
  Tabs: { title: '标签栏', View: TabsGallery },
  Overlays: { title: '提示', View: OverlaysGallery },
  Sheets: { title: '底部面板', View: SheetsGallery },
  Scroll: { title: '列表', View: ScrollGallery },
  Pages: { title: '翻页', View: PagesGallery },
  Scaffold: { title: '页面与栏', View: ScaffoldGallery },
  Pictures: { title: '图片', View: PicturesGallery },
  Status: { title: '状态与进度', View: StatusGallery },
} satisfies Record<string, { title: string; View: ComponentType }>

/**
 * Drawn from the table, so a new entry widens it by itself. If the table were annotated as a
 * Record with string keys instead, any string would pass as a name.
 */
export type GalleryName = keyof typeof galleries
