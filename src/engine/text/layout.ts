import { advancesIn, DEFAULT_FONT, type FontStyle } from './measure.ts';

export interface TextStyle extends FontStyle {
  colour: number;
  strokeColour: number;
  underline: boolean;
  /** What a tap on the piece hands to the listener; null where the piece is no link. */
  link: string | null;
}

const standard: TextStyle = {
  font: DEFAULT_FONT,
  size: 24,
  bold: false,
  italic: false,
  colour: 0x286892,
  stroke: 0,
  strokeColour: 0,
  underline: false,
  link: null,
};
export const defaultStyle: Readonly<TextStyle> = standard;

/** Labels made from now on are set in a font that came with the game; the device's own help out. */
export async function useFont(name: string, bytes: ArrayBuffer): Promise<void> {
  document.fonts.add(await new FontFace(name, bytes).load());
  standard.font = `${name}, ${DEFAULT_FONT}`;
}

/** A stretch of text in one style; what the run leaves out comes from the label. */
export interface TextRun extends Partial<TextStyle> {
  text: string;
  /** Makes the run one piece of that size, whatever its characters take: room for a picture. */
  box?: TextBox;
}

export interface TextBox {
  width: number;
  /** How far it may reach over the edge before it goes to the next line. */
  overhang: number;
}

/** A stretch of one line, ready to be drawn. */
export interface TextPiece {
  text: string;
  x: number;
  width: number;
  style: Readonly<TextStyle>;
  box?: TextBox;
}

export interface TextLine {
  pieces: TextPiece[];
  x: number;
  y: number;
  width: number;
  height: number;
  /** Where the letters stand, below the line's top. */
  baseline: number;
}

export interface TextLayout {
  lines: TextLine[];
  /** What the text itself takes, whatever box it stands in. */
  textWidth: number;
  textHeight: number;
}

export interface TextOptions {
  /** Lines break at this width; infinite for none. */
  width: number;
  lineSpacing: number;
  /** 0 left, 0.5 centre, 1 right, within `width` where it is finite, else within the widest line. */
  align: number;
  /** Lines of even length, and no more of them: for headings and short texts in the middle. */
  even?: boolean;
  /** With a number of lines, the last one ends in "…" when text is left over. */
  maxLines?: number;
  /** What a cut text ends in. */
  dots?: string;
}

const LINE_HEIGHT = 1.2;
/** Share of the size above the letters' feet, such that Chinese and Latin look centred in their line. */
const ASCENT = 0.96;

// What belongs together: a character with its joiners, marks and variation selectors; flags in pairs.
const CLUSTERS =
  /\p{RI}\p{RI}|(?:\r\n|[^])[\u{1f3fb}-\u{1f3ff}\u{fe00}-\u{fe0f}\p{M}]*(?:\u{200d}[^][\u{1f3fb}-\u{1f3ff}\u{fe00}-\u{fe0f}\p{M}]*)*/gu;
const HARD_SPACE = '\u00a0';
const NO_START = new Set(` ${HARD_SPACE}，。、！？；：）】》」』”’%…–/,.!?;:)]}`);
const NO_END = new Set(`${HARD_SPACE}（【《「『“‘([{`);
const WORD = /^[\p{Script=Latin}\p{Script=Cyrillic}\p{Script=Greek}\p{Script=Arabic}\p{Script=Hebrew}\p{Nd}'’_-]/u;
/** Stands for a glyph that is no letter. */
const PICTURE = '\ufffc';
/** A figure stays with its signs, its coin, the figure before it, as in "(32, 33)", and a short word, as in "at 7". */
const LEADS_FIGURE = /(?:[,.:/+×–年月时-]|\ufffc ?|\d[,，] ?|(?:^|[^a-z])[a-z]{1,2} )$/i;
/** And what it counts in Chinese stays with it. */
const AMOUNT = /\d\p{Script=Han}|小时|分钟/u;

interface Glyph {
  text: string;
  /** Where it would begin if the text were one line. */
  x: number;
  width: number;
  style: Readonly<TextStyle>;
  box?: TextBox;
}

/** A line or a paragraph, as a stretch of the list of glyphs. */
interface Stretch {
  from: number;
  to: number;
}

const isSpace = (glyph: Glyph): boolean => glyph.text === ' ' && !glyph.box;

export function clusters(text: string): string[] {
  // Most texts of the game hold nothing but single characters.
  return /^[\x20-\x7e\u3000-\u303f\u4e00-\u9fff\uff00-\uffef]*$/.test(text) ? [...text] : (text.match(CLUSTERS) ?? []);
}

export function layoutText(runs: readonly TextRun[], base: Readonly<TextStyle>, options: TextOptions): TextLayout {
  const { width } = options;
  const whole = onOneLine(runs, base, width);
  const lines = whole ? [[whole]] : breakLines(runs, base, options);
  const widths = lines.map(widthOf);
  const textWidth = Math.max(0, ...widths);
  const room = Number.isFinite(width) ? width : textWidth;
  let y = 0;
  const done = lines.map((glyphs, i): TextLine => {
    const size = glyphs.reduce((most, g) => Math.max(most, g.style.size), glyphs.length ? 0 : base.size);
    const height = Math.round(size * LINE_HEIGHT);
    const line = {
      pieces: join(glyphs),
      x: (room - widths[i]) * options.align,
      y,
      width: widths[i],
      height,
      baseline: Math.round(size * ASCENT),
    };
    y += height + options.lineSpacing;
    return line;
  });
  return { lines: done, textWidth: Math.ceil(textWidth), textHeight: Math.max(0, y - options.lineSpacing) };
}

/** Most texts are short and in one style: if one fits, nobody has to know where it might break. */
function onOneLine(runs: readonly TextRun[], base: Readonly<TextStyle>, width: number): Glyph | null {
  const [run] = runs;
  if (runs.length !== 1 || run.box || !run.text || /[\t\r\n]/.test(run.text)) return null;
  const { text, ...own } = run;
  const style = { ...base, ...own };
  const advance = advancesIn(style);
  let length = 0;
  for (const cluster of clusters(text)) {
    length += advance(cluster);
    if (length > width) return null;
  }
  return { text, x: 0, width: length, style };
}

function breakLines(runs: readonly TextRun[], base: Readonly<TextStyle>, options: TextOptions): Glyph[][] {
  const glyphs = glyphsOf(runs, base);
  const { width, maxLines = Infinity, dots = '…' } = options;
  let lines = paragraphsOf(glyphs);
  if (Number.isFinite(width)) {
    const wrapped = lines.map((paragraph) => wrap(glyphs, paragraph, width));
    const isWhole = wrapped.flat().length <= maxLines;
    const improve = options.even ? evenOut : keepCompany;
    lines = isWhole ? wrapped.flatMap((part) => improve(glyphs, part, width)) : wrapped.flat();
  }
  const shown = lines.slice(0, maxLines).map(({ from, to }) => glyphs.slice(from, to));
  if (lines.length > maxLines) shown[maxLines - 1] = shorten(shown[maxLines - 1], width, dots);
  return shown;
}

function glyphsOf(runs: readonly TextRun[], base: Readonly<TextStyle>): Glyph[] {
  const glyphs: Glyph[] = [];
  let x = 0;
  const add = (text: string, width: number, style: TextStyle, box?: TextBox): void => {
    glyphs.push({ text, x, width, style, box });
    x += width;
  };
  for (const run of runs) {
    const { text, box, ...own } = run;
    const style = { ...base, ...own };
    if (box) {
      add(text, box.width, style, box);
      continue;
    }
    const advance = advancesIn(style);
    for (const cluster of clusters(text)) {
      if (cluster === '\n' || cluster === '\r\n' || cluster === '\r') add('\n', 0, style);
      else if (cluster === '\t') add(' ', style.size, style);
      else add(cluster, advance(cluster), style);
    }
  }
  return glyphs;
}

function paragraphsOf(glyphs: readonly Glyph[]): Stretch[] {
  const ends = glyphs.flatMap((glyph, i) => (glyph.text === '\n' ? i : []));
  return [...ends, glyphs.length].map((to, n) => ({ from: n ? ends[n - 1] + 1 : 0, to }));
}

/** Cuts a line so that it ends in "…" within the width; a line that fits stays as it is. */
export function ellipsis(runs: readonly TextRun[], base: Readonly<TextStyle>, width: number): TextLayout {
  const whole = layoutText(runs, base, { width: Infinity, lineSpacing: 0, align: 0 });
  if (whole.textWidth <= width) return whole;
  return layoutText(runs, base, { width, lineSpacing: 0, align: 0, maxLines: 1 });
}

function widthOf(glyphs: readonly Glyph[]): number {
  return glyphs.reduce((sum, g) => sum + g.width, 0);
}

function shorten(glyphs: Glyph[], width: number, dots: string): Glyph[] {
  const last = glyphs[glyphs.length - 1];
  if (!last) return glyphs;
  const { style } = last;
  const advance = advancesIn(style);
  const end = [...dots].map((text) => ({ text, x: 0, width: advance(text), style }));
  const kept = [...glyphs];
  while (kept.length && widthOf(kept) + widthOf(end) > width) kept.pop();
  return [...kept, ...end];
}

/** Whether a line may begin with that character. */
function isStart(glyphs: readonly Glyph[], at: number): boolean {
  const [before, after] = [glyphs[at - 1].text, glyphs[at].text];
  if (NO_START.has(after) || NO_END.has(before) || AMOUNT.test(before + after)) return false;
  if (WORD.test(before) && WORD.test(after)) return false;
  if (!/\d/.test(after)) return true;
  return !LEADS_FIGURE.test(lettersOf(glyphs.slice(Math.max(0, at - 4), at)));
}

/** A letter for each glyph. */
const lettersOf = (glyphs: readonly Glyph[]): string =>
  glyphs.map(({ text, box }) => (box || text.length > 1 ? PICTURE : text)).join('');

function wrap(glyphs: readonly Glyph[], { from, to }: Stretch, width: number): Stretch[] {
  const lines: Stretch[] = [];
  let start = from;
  let breakAt = from;
  let blankAt = from;
  for (let i = from + 1; i < to; i++) {
    if (isStart(glyphs, i)) breakAt = i;
    if (/[ \u00a0]/.test(glyphs[i - 1].text)) blankAt = i;
    const { x, width: own, box } = glyphs[i];
    const end = x + own - (box?.overhang ?? 0);
    // A space may hang over the edge; a hundredth is forgiven to sums of fractions.
    while (i > start && end - glyphs[start].x > width + 0.01 && !isSpace(glyphs[i])) {
      // Words that belong together part before one of them breaks.
      const next = [breakAt, blankAt].find((at) => at > start) ?? i;
      lines.push(trimEnd(glyphs, start, next));
      start = next;
      while (start < i && isSpace(glyphs[start])) start++;
    }
  }
  lines.push(lines.length ? trimEnd(glyphs, start, to) : { from, to });
  return lines;
}

/** Longer texts are read as paragraphs, whose lines are full. */
const MOST_EVEN_LINES = 4;
const HAN = /\p{Script=Han}/u;
const PHRASE_END = /[\s，。！？；：…,.!?;:]/;

/** Browsers know the words of a Chinese sentence; in the older ones each character is a word. */
const chinese = 'Segmenter' in Intl ? new Intl.Segmenter('zh', { granularity: 'word' }) : null;

/** So many characters a Chinese line may be longer or shorter to end with its phrase, or at least with a word. */
function strayFor(end: string, isWord: boolean): number {
  if (PHRASE_END.test(end)) return 0;
  return end === '、' ? 3 : isWord ? 4 : 8;
}

/** Breaks a paragraph anew on as many lines, such that the squares of their lengths sum up to the least. */
function evenOut(glyphs: readonly Glyph[], lines: Stretch[], width: number): Stretch[] {
  if (lines.length < 2 || lines.length > MOST_EVEN_LINES) return lines;
  const [{ from }, { to }] = [lines[0], lines[lines.length - 1]];
  const starts: number[] = [];
  for (let i = from + 1; i < to; i++) if (isStart(glyphs, i)) starts.push(i);
  const words = chinese && Array.from(chinese.segment(lettersOf(glyphs.slice(from, to))), ({ index }) => from + index);
  let ways = [{ end: from, cost: 0, lines: [] as Stretch[] }];
  for (let left = lines.length - 1; left >= 0; left--) {
    ways = (left ? starts : [to]).flatMap((end) => {
      const last = glyphs[end - 1];
      const edge = isSpace(last) ? last.x : last.x + last.width;
      const torn = left ? 2 * (strayFor(last.text, words?.includes(end) ?? true) * last.width) ** 2 : 0;
      const best = ways.reduce<(typeof ways)[number] | null>((best, way) => {
        const length = edge - glyphs[way.end].x;
        const cost = way.cost + length ** 2 + torn;
        if (way.end >= end || length > width + 0.01 || (best && cost > best.cost + 0.01)) return best;
        return { end, cost, lines: [...way.lines, trimEnd(glyphs, way.end, end)] };
      }, null);
      return best ?? [];
    });
  }
  // None where a word is longer than the line.
  return ways[0]?.lines ?? lines;
}

/** A single word on the last line takes the one before it along, from the same phrase and a line that stays longer. */
function keepCompany(glyphs: readonly Glyph[], lines: Stretch[]): Stretch[] {
  const [above, last] = lines.slice(-2);
  if (!last || above.to === above.from || glyphs[last.from].box) return lines;
  const before = glyphs[above.to - 1].text;
  // A figure is worth no torn Chinese word.
  if (PHRASE_END.test(before) || (HAN.test(before) && !HAN.test(glyphs[last.from].text))) return lines;
  for (let i = last.from + 1; i < last.to; i++) if (isStart(glyphs, i)) return lines;
  let at = last.from - 1;
  while (at > above.from && !isStart(glyphs, at)) at--;
  if (at === above.from) return lines;
  const [rest, company] = [trimEnd(glyphs, above.from, at), { from: at, to: last.to }];
  const isLonger = widthOf(glyphs.slice(rest.from, rest.to)) >= widthOf(glyphs.slice(company.from, company.to));
  return isLonger ? [...lines.slice(0, -2), rest, company] : lines;
}

/** What is seen of a text as long as only its beginning is: each letter stands where it will stand in the end. */
export function beginning(layout: TextLayout, seen: string): TextLayout {
  // Blanks at the ends of lines are not laid out.
  let left = clusters(seen.replace(/\s/g, '')).length;
  const cut = (piece: TextPiece): TextPiece | [] => {
    if (!left) return [];
    const advance = advancesIn(piece.style);
    let [text, width] = ['', 0];
    for (const letter of clusters(piece.text)) {
      if (letter.trim() && !left--) {
        left = 0;
        return { ...piece, text, width };
      }
      text += letter;
      width += advance(letter);
    }
    return piece;
  };
  return { ...layout, lines: layout.lines.map((line) => ({ ...line, pieces: line.pieces.flatMap(cut) })) };
}

function trimEnd(glyphs: readonly Glyph[], from: number, to: number): Stretch {
  let end = to;
  while (end > from && isSpace(glyphs[end - 1])) end--;
  return { from, to: end };
}

function join(glyphs: Glyph[]): TextPiece[] {
  const pieces: TextPiece[] = [];
  let x = 0;
  for (const glyph of glyphs) {
    const last = pieces[pieces.length - 1];
    if (last && last.style === glyph.style && !glyph.box) {
      last.text += glyph.text;
      last.width += glyph.width;
    } else {
      pieces.push({ ...glyph, x });
    }
    x += glyph.width;
  }
  return pieces;
}
