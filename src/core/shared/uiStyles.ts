/** Colours of labels. */
export enum UIColorType {
  White = 0xffffff,
  Red = 0xff1c1c,
  CGreen = 0x209d0f,
  CYellow = 0xf7e08e,
}

/** Colours for the colour marks of rich texts. */
export const UIColorTypeStr = {
  Blue: '#286892',
  White: '#FFFFFF',
  Red: '#FF1C1C',
  Green: '#209D0F',
  Orange: '#E77F3B',
  Yellow: '#E6BD51',
  EffectPlus: '#F78200',
  EffectSub: '#E53170',
  Real_Red: '#CE6C6C',
  CDeepBlue: '#31587F',
} as const;

/** Bitmap fonts: the green one for incomes. */
export const UIArtFont = {
  GreenSmall: 'art-font-small-green_fnt',
  YellowSmall: 'art-font-small0407_fnt',
} as const;

/** Colours by the place of a label: frame, list or content. */
export enum UILabelStyleLua {
  WFrameTitle = 0xe8ede6,
  WListTitle = 0x39738e,
  WListContent = 0x5d8ca3,
  WContentTitle = 0x39738e,
  WContentBlue = 0x286892,
  WContentOrange = 0xd98b3e,
  WContentGreen = 0x56ad00,
  WContentRed = 0xe7306f,
  WContentBrown = 0x887f75,
}

/** A dialog's answer yes, `true`, equals `DBT_YES` when compared loosely. */
export enum UIDialogButtonType {
  DBT_YES = 1,
  DBT_NO = 2,
}

export enum UIDialogStyle {
  DS_SingleBtn = 1,
  DS_YesNoBtn = 2,
}
