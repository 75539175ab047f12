export interface ViewContext {
  readonly mounted: boolean
}
