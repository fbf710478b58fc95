import { Container } from '../../engine/display/Container.ts';
import { Label, LINK, type LinkEvent } from '../../engine/kit/Label.ts';
import { resources } from '../../engine/resource/Resources.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import { defaultStyle, layoutText, type TextLine, type TextRun } from '../../engine/text/layout.ts';
import { lumo } from '../../lumo.ts';
import { CCRichLabelTextParser, type RichElement, RichElementType } from './CCRichLabelTextParser.ts';
import { blanks, gapBefore, inlinePicture, type InlinePicture, isPictureKey, loadedPicture } from './inlinePictures.ts';
import { RichTextEvent } from './RichTextEvent.ts';

/** Lays out text with links and pictures: a label for each line, and the pictures beside them. */
export class CCRichLabel extends Container {
  /** Where lines wrap. */
  lineWidth: number;
  textColor = 0;
  size = 0;
  lineSpacing = 0;
  bold = false;
  stroke = 0;
  strokeColor = 0;

  textWidth = 0;
  textHeight = 0;

  /** Ends in "..." where it is cut. */
  isSubStr = false;
  /** 0 for as many as the text has. */
  limitLines = 0;
  /** Left alone, pictures drawn for larger places shrink to the line. */
  imageScale = 1;
  imgOffsetX = 0;
  imgOffsetY = 0;

  /** For the owning widget, and for whoever waits for each layout. */
  onComplete: (() => void) | null = null;
  callFunc: (() => void) | null = null;

  private m_pTextParser: CCRichLabelTextParser | null = new CCRichLabelTextParser();
  /** Only the newest text is shown, whatever pictures an older one still waits for. */
  private round = 0;

  constructor(width: number) {
    super();
    this.lineWidth = width || 300;
  }

  /** Labels and pictures. */
  get lineNum(): number {
    return this.numChildren;
  }

  setStyle({ textColor, size, lineSpacing, bold, stroke, strokeColor }: Label): void {
    Object.assign(this, { textColor, size, lineSpacing, bold, stroke, strokeColor });
  }

  setWidth(width: number): void {
    this.width = width;
    this.lineWidth = width;
  }

  setCompleteFunc(callback: (() => void) | null): void {
    this.callFunc = callback;
  }

  genSpaceStr(width: number): { text: string; rest: number } {
    return blanks(width, this.size);
  }

  /** Shows a text whose colour and link tags have been rewritten, once its pictures are loaded. */
  setText(text: string, width = this.lineWidth): void {
    if (!this.m_pTextParser) return;
    const round = ++this.round;
    this.textWidth = 0;
    this.textHeight = 0;
    this.removeChildren();
    this.width = width;
    const elements = this.m_pTextParser.parser(text).filter((element) => element.text);
    const missing = new Set(
      elements
        .filter(({ type, text: key }) => type === RichElementType.image && isPictureKey(key) && resources.knows(key))
        .map((element) => element.text)
        .filter((key) => !loadedPicture(key)),
    );
    const show = (): void => {
      if (round === this.round) this.show(elements, round);
    };
    if (!missing.size) show();
    let awaited = missing.size;
    // A picture that cannot be loaded is left out; the text is shown all the same, and anew if the picture still comes.
    const patient = (): boolean => round === this.round;
    for (const key of missing) {
      const late = (picture: Texture | null): void => {
        if (picture && !awaited && round === this.round) this.setText(text, width);
      };
      resources.load(key, late, { patient });
      resources.loadItem(key, () => void (--awaited === 0 && show()));
    }
  }

  private show(elements: readonly RichElement[], round: number): void {
    const pictures: InlinePicture[] = [];
    const runs: TextRun[] = [];
    for (const [n, { type, text, style }] of elements.entries()) {
      if (type === RichElementType.text) {
        runs.push({ ...style, text });
        continue;
      }
      const scale = this.imageScale === 1 ? undefined : this.imageScale;
      const made = inlinePicture(text, this.size, { gap: gapBefore(elements[n + 1]), scale, offsetX: this.imgOffsetX });
      if (!made) continue;
      pictures.push(made.picture);
      runs.push({ ...style, ...made.run });
    }
    const { size, bold, stroke, textColor: colour, strokeColor: strokeColour } = this;
    const base = { ...defaultStyle, size, bold, stroke, colour, strokeColour };
    const maxLines = this.isSubStr ? this.limitLines || 1 : Infinity;
    const layout = layoutText(runs, base, {
      width: this.lineWidth,
      lineSpacing: 0,
      align: 0,
      maxLines,
      dots: '...',
    });
    this.textWidth = layout.textWidth;
    const place = this.drawLines(runs.length ? layout.lines : [], pictures);
    lumo.Utils.callLater(() => {
      if (round !== this.round) return;
      place();
      this.onComplete?.();
      this.callFunc?.();
    });
  }

  /** Draws the lines at once, and answers what puts the pictures in. */
  private drawLines(lines: readonly TextLine[], pictures: readonly InlinePicture[]): () => void {
    const { size, lineSpacing, imgOffsetY } = this;
    const pitch = size + lineSpacing;
    const isBlank = (line?: TextLine): boolean => !!line && line.pieces.every((piece) => !piece.text.trim());
    const spread = imgOffsetY !== 0 && isBlank(lines[0]) ? lineSpacing : 0;
    const places: (() => void)[] = [];
    let extraHeight = spread;
    /** How far high pictures have pushed down what follows them. */
    let shift = 0;
    lines.forEach((line, i) => {
      if (this.limitLines && i >= this.limitLines) return;
      this.addChild(this.lineLabel(line)).y = i * pitch + shift;

      const found = line.pieces.flatMap(({ box, x }) => {
        const picture = box && pictures.find((p) => p.box === box);
        return picture ? [{ image: picture.image, right: line.x + x + box.width - picture.gap }] : [];
      });
      const tallest = found.reduce((most, { image }) => Math.max(most, image.height), 0);
      const push = imgOffsetY || Math.max(0, tallest - size) / 2;
      if (found.length) shift += spread + push;
      extraHeight += push + (imgOffsetY !== 0 && isBlank(line) ? (lineSpacing * 3) / 4 : 0);
      const bottom = i * pitch + size + shift;
      for (const { image, right } of found) {
        places.push(() => {
          image.x = right - image.width;
          image.y = bottom - image.height;
          this.addChild(image);
        });
      }
    });
    this.textHeight = Math.max(0, lines.length * pitch + extraHeight - lineSpacing);
    return () => places.forEach((place) => place());
  }

  private lineLabel(line: TextLine): Label {
    const label = new Label();
    label.size = this.size;
    label.runs = line.pieces.map(({ text, box, style }) => ({ ...style, text, box }));
    // Lines stand closer than the letters' own height would have them.
    label.anchorY = (label.height - this.size) / 2;
    if (line.pieces.some((piece) => piece.style.link !== null)) label.on(LINK, this.linkClick, this);
    return label;
  }

  private linkClick(event: LinkEvent): void {
    this.dispatch(new RichTextEvent(RichTextEvent.Link, true, false, event.text));
  }

  dispose(): void {
    this.round++;
    this.m_pTextParser?.dispose();
    this.m_pTextParser = null;
    this.onComplete = null;
    this.callFunc = null;
    this.removeChildren();
  }
}
