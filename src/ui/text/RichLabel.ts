import type { Container } from '../../engine/display/Container.ts';
import { Label } from '../../engine/kit/Label.ts';
import type { TextRun } from '../../engine/text/layout.ts';
import { RichElementType, RichLabelTextParser } from './CCRichLabelTextParser.ts';
import { blanks, gapBefore, inlinePicture, type InlinePicture } from './inlinePictures.ts';

/** A label that wraps by itself, with pictures laid over the room it keeps for them. */
export class RichLabel extends Label {
  private m_pTextParser: RichLabelTextParser | null = new RichLabelTextParser();
  private m_pImages: InlinePicture[] = [];
  /** Where lines wrap. */
  readonly lineWidth: number;

  constructor(
    private readonly m_pParent: Container,
    width: number,
  ) {
    super();
    this.lineWidth = width || 300;
  }

  setStyle(source: Label): void {
    const { textColor, size, lineSpacing, bold, stroke, strokeColor, textAlign, verticalAlign } = source;
    Object.assign(this, { textColor, size, lineSpacing, bold, stroke, strokeColor, textAlign, verticalAlign });
  }

  setText(text: string, width = this.lineWidth): void {
    if (!this.m_pTextParser) return;
    for (const { image } of this.m_pImages) image.removeFromParent();
    this.m_pImages = [];
    const runs: TextRun[] = [];
    const elements = this.m_pTextParser.parser(text).filter((element) => element.text);
    for (const [n, element] of elements.entries()) {
      if (element.type === RichElementType.text) {
        runs.push({ ...element.style, text: element.text });
        continue;
      }
      // At the end of a line a picture stays as long as most of it fits.
      const made = inlinePicture(element.text, element.style?.size ?? this.size, {
        gap: gapBefore(elements[n + 1]),
        overhang: 0.5,
      });
      if (!made) continue;
      runs.push({ ...element.style, ...made.run });
      this.m_pImages.push(made.picture);
    }
    this.width = width;
    this.runs = runs;
    // No wider than its text. A picture may reach over the edge: then the lines stay as they are.
    this.width = Math.min(this.textWidth, width);
    this.placePictures();
  }

  private placePictures(): void {
    const places = new Map(this.boxes.map((place) => [place.box, place]));
    for (const { image, box } of this.m_pImages) {
      const place = places.get(box);
      if (!place) continue;
      image.x = place.x;
      image.y = place.middle - image.height / 2;
      this.m_pParent.addChild(image);
    }
  }

  genSpaceStr(width: number): { text: string; rest: number } {
    return blanks(width, this.size);
  }

  dispose(): void {
    this.m_pImages = [];
    this.m_pTextParser?.dispose();
    this.m_pTextParser = null;
    this.m_pParent.removeChildren();
  }
}
