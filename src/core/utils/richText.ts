import type { Label } from '../../engine/kit/Label.ts';
import type { TextRun } from '../../engine/text/layout.ts';
import { parseMarkup } from '../../engine/text/markup.ts';

/** Rewrites every complete tag of one kind, inner ones first; a tag that is never closed stays as it is. */
function rewrite(text: string, tag: string, render: (value: string, content: string) => string): string {
  const [open, close] = [`<${tag}=`, `</${tag}>`];
  let result = text;
  let from = result.lastIndexOf(open);
  while (from >= 0) {
    const valueEnd = result.indexOf('>', from);
    const end = valueEnd < 0 ? -1 : result.indexOf(close, valueEnd);
    if (end >= 0) {
      const value = result.slice(from + open.length, valueEnd);
      const content = result.slice(valueEnd + 1, end);
      result = result.slice(0, from) + render(value, content) + result.slice(end + close.length);
    }
    from = from === 0 ? -1 : result.lastIndexOf(open, from - 1);
  }
  return result;
}

/** Marks read as characters once they are as wide as ideographs; the chat has always sent "<" and ">" like this. */
const WIDE: Record<string, string> = { '<': '＜', '>': '＞', '[': '［', ']': '］', '%': '％', '&': '＆' };
const widen = (marks: string): string => marks.replace(/[<>[\]%&]/g, (mark) => WIDE[mark]);

const image = (key: string): string => `[img]${key}[/img]`;

/** For what other players may have written at any length: every letter that a page has not shown yet has to be drawn. */
export function shortened(words: string, room: number): string {
  const letters = Array.from(words);
  return letters.length > room ? `${letters.slice(0, room).join('')}…` : words;
}

export const richText = {
  /**
   * For every name or line of another player that is put into a text with mark-up or placeholders: it is shown as it was
   * written, whatever marks it holds.
   */
  escapeRich(text: string | number | null | undefined): string {
    return String(text ?? '').replace(/[<>]|\[\/?img\]|%(?=[sd%])|&(?=#?\w+;)/g, widen);
  },

  /**
   * For whole lines that other players wrote with mark-up of their own: colours, links, underlines and the chat's
   * faces stay, line breaks go, everything else becomes plain characters.
   */
  cleanRich(text: string): string {
    // Breaks go first: whoever shows the line would take them out later, and so join the halves of a mark.
    return text
      .replace(/<br>/gi, '')
      .replace(/<(?!\/?(?:color|clk|u)\b[^<>]*>)|&(?=#?\w+;)/gi, widen)
      .replace(/\[img\](?:FChat_\d\d?_png\[\/img\])?|\[\/img\]/g, (mark) =>
        mark.includes('FChat') ? mark : widen(mark),
      );
  },

  parseLanRich(text: string): string {
    return rewrite(text, 'color', (value, content) => {
      const colour = value.includes('#') ? value.slice(0, 7) : `#${value.slice(0, 6)}`;
      return `<font color='${colour}'>${content}</font>`;
    });
  },

  parseClickRich(text: string): string {
    return rewrite(text, 'clk', (value, content) => {
      // The argument stands between quotes: one of its own must not end it.
      return `<u><a href='event:${value.replaceAll("'", '&#39;')}'>${content}</a></u>`;
    });
  },

  setRichLabel(label: Label | null | undefined, text: string): void {
    if (!label) return;
    const rewritten = richText.parseClickRich(richText.parseLanRich(String(text ?? '')));
    label.runs = parseMarkup(rewritten.replace(/<br>/gi, '\n'));
  },

  /** The whole text underlined, and otherwise as it is. */
  setLineLabel(label: Label | null | undefined, text: string): void {
    if (label) label.runs = parseMarkup(`<font u=true>${text}</font>`);
  },

  getColorStr(text: string | number, colour: string): string {
    return `<color=${colour}>${text}</color>`;
  },

  getClickLineStr(text: string | number, argument: string | number): string {
    return `<clk=${argument}>${text}</clk>`;
  },

  getTextElement(text: string, colour: number, size = 30): TextRun {
    return { text, colour, size };
  },

  getNewLineElement(size = 5): TextRun {
    return { text: '\n', colour: 0xee00ee, size };
  },

  colorRed(): number {
    return 0xff0000;
  },

  newColor(red: number, green: number, blue: number): number {
    return red * 65536 + green * 256 + blue;
  },

  getRichPoint(): string {
    return `${image('FCommon_Point_png')} `;
  },

  getRichArrow(name: string): string {
    return `${image(`FCommon_${name}_png`)} `;
  },

  getWealthyIndex(): string {
    return image('FMap_WealthyIndex_png');
  },

  getTimeImg(): string {
    return image('FCommon_TimeSign_png');
  },

  getGoldKey(): string {
    return image('FBriefcase_Key_Icon_png');
  },
};
