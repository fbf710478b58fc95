/** The middle of the 750 × 1334 picture in which a celebration is laid out. */
export const MIDDLE = 375;

/** The picture itself, which stays in the middle of the stage when it is scaled. */
export const scenePicture = { width: 750, height: 1334, horizontalCenter: 0, verticalCenter: 0 } as const;

/** A box by its middle, about which it also turns and grows. */
export const around = (x: number, y: number, width: number, height: number) =>
  ({ x, y, width, height, anchorX: width / 2, anchorY: height / 2 }) as const;

/** A group without a size of its own: what is added to it stands about that point. */
export const point = (x: number, y: number) => ({ x, y, width: 0, height: 0 }) as const;

/** Whoever looks for somebody stands behind a plate with the words. */
export const SEEKER = { top: 290, plate: { x: 45, y: 1040, width: 660, height: 110 } } as const;

const headline = {
  size: 64,
  bold: true,
  stroke: 7,
  textAlign: 'center',
  verticalAlign: 'middle',
  fit: 'shrink',
} as const;

/** The large word of an outcome. */
export const triumphant = { ...headline, textColor: 0xffe9a0, strokeColor: 0x8a2a1c } as const;
export const crestfallen = { ...headline, textColor: 0xdfe6ea, strokeColor: 0x38454f } as const;
