import type { ImageSource } from '../../engine/kit/Image.ts';
import { pictures } from '../../engine/resource/pictures.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import type { TextBox, TextRun } from '../../engine/text/layout.ts';
import { lumo } from '../../lumo.ts';
import type { CCImage } from '../controls/CCImage.ts';
import { type RichElement, RichElementType } from './CCRichLabelTextParser.ts';

/** Whether a mark in a text can name a picture of ours. An address never does: anybody may have written the text. */
export function isPictureKey(key: string): boolean {
  return /^\w+$/.test(key);
}

/** The picture of a key, when it is loaded. */
export function loadedPicture(key: string): Texture | null {
  return isPictureKey(key) ? pictures().get(key) : null;
}

/** A picture that stands in a line of text. */
export interface InlinePicture {
  image: CCImage;
  box: TextBox;
  /** What of the box lies behind it. */
  gap: number;
}

/** Between a picture and the figure behind it. */
export const PICTURE_GAP = 4;

/** Pictures that make up one word, such as a VIP level, stay together. */
export const gapBefore = (next?: RichElement): number => (next?.type === RichElementType.text ? PICTURE_GAP : 0);

/**
 * Makes the picture of a key and the run of blanks that keeps room for it. Most money icons are drawn for larger places:
 * without a scale of its own a picture grows no higher than one and a half times the letters.
 */
export function inlinePicture(
  key: string,
  size: number,
  options: { gap: number; scale?: number; offsetX?: number; overhang?: number },
): { picture: InlinePicture; run: TextRun } | null {
  const texture = loadedPicture(key);
  if (!texture) return null;
  const scale = options.scale ?? Math.min(1, (1.5 * size) / texture.height);
  const image = new lumo.CCImage(key as ImageSource);
  image.width = texture.width * scale;
  image.height = texture.height * scale;
  const { gap, offsetX = 0, overhang = 0 } = options;
  const width = image.width + offsetX + gap;
  const box = { width, overhang: overhang * image.width + gap };
  return { picture: { image, box, gap }, run: { text: blanks(width, size).text, box } };
}

/** As many blanks as cover a width, and what of it is left: zero or less. */
export function blanks(width: number, size: number): { text: string; rest: number } {
  const step = size < 10 ? 4 : size / 3.3333;
  // Steps that end on the width must not take one more for the sake of a rounding error.
  const count = Math.max(0, Math.ceil(width / step - 0.001));
  return { text: ' '.repeat(count), rest: width - count * step };
}
