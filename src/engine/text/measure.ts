/** What decides how wide a character is. */
export interface FontStyle {
  font: string;
  size: number;
  bold: boolean;
  italic: boolean;
  /** Width of the outline; 0 for none. */
  stroke: number;
}

/** The fonts of the game, all of them on the device already; Chinese and Latin of one weight. */
export const DEFAULT_FONT =
  '"PingFang SC", "Noto Sans CJK SC", "Noto Sans SC", "Microsoft YaHei", "Source Han Sans SC", system-ui, sans-serif';

export function cssFont(style: FontStyle): string {
  return `${style.italic ? 'italic ' : ''}${style.bold ? 'bold ' : ''}${style.size}px ${style.font}`;
}

/** Width of a character at size 100. */
export type Measure = (character: string, font: string) => number;

/** Without a browser: every wide character is a full square, and Latin letters have the widths of a common font. */
const plainMeasure: Measure = (character) => {
  const code = character.codePointAt(0) ?? 0;
  if (code >= 0x2e80 || (code >= 0x1100 && code < 0x1200)) return 100;
  if (code < 32 || (code >= 0x200b && code <= 0x200f)) return 0;
  if ("il|!.,:;'`".includes(character)) return 28;
  if ('fjrt()[]{}-" '.includes(character)) return 36;
  if ('mMwW@%'.includes(character)) return 88;
  return code >= 65 && code <= 90 ? 66 : 56;
};

let measure: Measure = plainMeasure;
let advances = new Map<string, Map<string, number>>();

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
  const font = cssFont({ ...style, size: 100 });
  const known = advances.get(font) ?? new Map<string, number>();
  advances.set(font, known);
  return (text) => {
    const character = isIdeograph(text) ? '国' : text;
    let width = known.get(character);
    if (width === undefined) known.set(character, (width = measure(character, font)));
    return (width * style.size) / 100 + (text === ' ' || text === '\u00a0' ? style.stroke : 0);
  };
}
