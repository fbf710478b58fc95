import type { TextRun, TextStyle } from './layout.ts';

const TAG = /<(\/?)([a-z][a-z0-9]*)\b([^<>]*)>/gi;
const ATTRIBUTE = /([a-z]+)\s*=\s*(?:'([^']*)'|"([^"]*)"|([^\s'">]+))/gi;
const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", nbsp: '\u00a0' };

/**
 * Reads the small mark-up of the game's texts into styled runs: font (colour, size, u, b), u, b, i, and a with an
 * "event:" address for links. Other tags vanish and leave their text; a "<" that begins no tag is a character.
 */
export function parseMarkup(text: string): TextRun[] {
  const runs: TextRun[] = [];
  const open: { tag: string; style: Partial<TextStyle> }[] = [];
  let at = 0;
  const add = (piece: string): void => {
    if (piece) runs.push(Object.assign({ text: unescape(piece) }, ...open.map((o) => o.style)) as TextRun);
  };
  for (const match of text.matchAll(TAG)) {
    add(text.slice(at, match.index));
    at = match.index + match[0].length;
    const tag = match[2].toLowerCase();
    if (tag === 'br') {
      add('\n');
    } else if (match[1]) {
      const opened = open.findLastIndex((o) => o.tag === tag);
      if (opened >= 0) open.splice(opened, 1);
    } else if (!match[3].endsWith('/')) {
      open.push({ tag, style: styleOf(tag, match[3]) });
    }
  }
  add(text.slice(at));
  return runs;
}

function unescape(text: string): string {
  return text.replace(/&(?:#(\d{1,7})|([a-z]+));/gi, (whole, code, name) => {
    if (code) return Number(code) <= 0x10ffff ? String.fromCodePoint(Number(code)) : whole;
    return Object.hasOwn(ENTITIES, name) ? ENTITIES[name] : whole;
  });
}

function styleOf(tag: string, source: string): Partial<TextStyle> {
  if (tag === 'u') return { underline: true };
  if (tag === 'b') return { bold: true };
  if (tag === 'i') return { italic: true };
  const style: Partial<TextStyle> = {};
  for (const [, name, a, b, c] of source.matchAll(ATTRIBUTE)) {
    const value = a ?? b ?? c ?? '';
    const number = Number.parseFloat(value);
    if (tag === 'a' && name === 'href') {
      style.link = unescape(value.replace(/^event:/, ''));
    } else if (tag === 'font') {
      if (name === 'color' && colourOf(value) !== null) style.colour = colourOf(value)!;
      // Sizes come from texts of others too: none may blow a panel up.
      if (name === 'size' && number > 0) style.size = Math.min(number, 200);
      if (name === 'u') style.underline = value === 'true';
      if (name === 'b' || name === 'bold') style.bold = value === 'true';
      if (name === 'i') style.italic = value === 'true';
      if (name === 'stroke' && number >= 0) style.stroke = Math.min(number, 10);
      if (name === 'strokecolor' && colourOf(value) !== null) style.strokeColour = colourOf(value)!;
    }
  }
  return style;
}

function colourOf(value: string): number | null {
  const digits = /^(?:#|0x)?([0-9a-f]{6})/i.exec(value)?.[1];
  return digits ? Number.parseInt(digits, 16) : null;
}
