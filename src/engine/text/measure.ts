/** What decides how wide a character is. */
export interface FontStyle {
  font: string;
  size: number;
  bold: boolean;
  italic: boolean;
  /** Width of the outline; 0 for none. */
  stroke: number;
  /** By how much the outline widens a blank; without it, by its own width. */
  widening?: number;
}

/** The game's own letters; the device has the Chinese characters, and all others where ours did not load. */
export const DEFAULT_FONT =
  'lumoFont, "PingFang SC", "Noto Sans CJK SC", "Noto Sans SC", "Microsoft YaHei", "Source Han Sans SC", system-ui, sans-serif';

export function cssFont(style: FontStyle): string {
  return `${style.italic ? 'italic ' : ''}${style.bold ? 'bold ' : ''}${style.size}px ${style.font}`;
}

/** Width of a character at size 100. */
export type Measure = (character: string, font: string) => number;

/** Until there is something to measure with, every character is a full square. */
let measure: Measure = () => 100;
/** By family; of each its faces. */
let advances = new Map<string, Map<string, number>[]>();

/** The painter brings the measure of the fonts it draws with, so that what is measured is what is drawn. */
export function useMeasure(next: Measure): void {
  measure = next;
  advances = new Map();
}

/** Ideographs all fill the same square: one of them is measured for all. */
const isIdeograph = (text: string): boolean => text.length === 1 && text >= '\u4e00' && text <= '\u9fff';

/**
 * Tells how far each character moves the pen in a style. Fonts scale evenly, so one look-up at size 100 serves every
 * size. The outlines of two words reach into the blank between them, which grows by as much.
 */
export function advancesIn(style: FontStyle): (text: string) => number {
  let faces = advances.get(style.font);
  if (!faces) advances.set(style.font, (faces = []));
  const known = (faces[(style.bold ? 1 : 0) + (style.italic ? 2 : 0)] ??= new Map());
  return (text) => {
    const character = isIdeograph(text) ? '国' : text;
    let width = known.get(character);
    if (width === undefined) known.set(character, (width = measure(character, cssFont({ ...style, size: 100 }))));
    return (width * style.size) / 100 + (text === ' ' || text === '\u00a0' ? (style.widening ?? style.stroke) : 0);
  };
}
