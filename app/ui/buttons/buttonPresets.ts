export type BrimloButtonVariant = 'filled' | 'gradient' | 'weak' | 'outlined' | 'correct'

/** A button's height in pixels; `content` makes it as high as its label. */
export type BrimloButtonSize =
  's20' | 's24' | 's30' | 's32' | 's36' | 's40' | 's42' | 's44' | 'content'
