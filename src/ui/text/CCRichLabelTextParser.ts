import { report } from '../../engine/report.ts';
import type { TextRun } from '../../engine/text/layout.ts';
import { parseMarkup } from '../../engine/text/markup.ts';

export enum RichElementType {
  text,
  image,
}

/** A stretch of text, or a picture by its key. */
export interface RichElement {
  text: string;
  type: RichElementType;
  /** What the tags around it change; shared by all that was cut from one stretch. */
  style?: Omit<TextRun, 'text'>;
}

const [OPEN, CLOSE] = ['[img]', '[/img]'];

/** Cuts marked-up text into stretches of one style, and the pictures out of them. */
export class CCRichLabelTextParser {
  m_pTexts: RichElement[] = [];

  /** Colour and link tags, and line breaks where they count, have been rewritten before. */
  parser(text: string): RichElement[] {
    this.m_pTexts = parseMarkup(text.replace(/<br\b[^<>]*>/gi, '')).flatMap(({ text: piece, ...style }) => {
      const elements = cut(piece);
      if (Object.keys(style).length) for (const element of elements) element.style = style;
      return elements;
    });
    return this.m_pTexts;
  }

  dispose(): void {
    this.m_pTexts.length = 0;
  }
}

/** The same for texts without links. */
export class RichLabelTextParser extends CCRichLabelTextParser {}

function cut(text: string): RichElement[] {
  const elements: RichElement[] = [];
  const add = (piece: string, type: RichElementType): void => void elements.push({ text: piece, type });
  let at = 0;
  for (;;) {
    const open = text.indexOf(OPEN, at);
    add(text.slice(at, open < 0 ? undefined : open), RichElementType.text);
    if (open < 0) return elements;
    const close = text.indexOf(CLOSE, open);
    if (close < 0) {
      report('a text has a picture without an end (1038)');
      // One character goes with it.
      at = open + OPEN.length + 1;
    } else {
      add(text.slice(open + OPEN.length, close), RichElementType.image);
      at = close + CLOSE.length;
    }
  }
}
