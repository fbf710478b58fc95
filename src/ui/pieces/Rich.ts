import { Group } from '../../engine/display/Group.ts';
import { Label, LINK, type LinkEvent, type TextAlign } from '../../engine/kit/Label.ts';
import type { TextBox, TextRun } from '../../engine/text/layout.ts';
import { lumo } from '../../lumo.ts';
import type { CCImage } from '../controls/CCImage.ts';
import { sizes } from '../skins/look.ts';
import { RichElementType, RichLabelTextParser } from '../text/CCRichLabelTextParser.ts';
import { blanks, isPictureKey, PICTURE_GAP } from '../text/inlinePictures.ts';
import { RichTextEvent } from '../text/RichTextEvent.ts';

/** Pictures are square, and this much higher than the letters. */
const PICTURE = 1.25;

/**
 * Text with colours, line breaks, pictures and links that wraps at whatever width it is given. A tap on a link comes
 * as `RichTextEvent.Link`. It reads mark-up: other players' words come through `rich`.
 */
export class Rich extends Group {
  readonly label = this.addChild(new Label());
  private source = '';
  private pictures = new Map<TextBox, CCImage>();

  constructor() {
    super();
    this.touchThrough = true;
    Object.assign(this.label, { size: sizes.body, lineSpacing: 6, left: 0, right: 0 });
  }

  /** Read, it is what can be seen of the text; pictures count as blanks. */
  get text(): string {
    return this.label.text;
  }

  set text(text: string | null) {
    if ((text ?? '') === this.source) return;
    this.source = String(text ?? '');
    this.compose();
  }

  get typed(): number {
    return this.label.typed;
  }

  set typed(count: number) {
    this.label.typed = count;
    this.invalidateBox();
  }

  /** What a skin's state changes must be readable: leaving the state, it is set back. */
  get size(): number {
    return this.label.size;
  }

  set size(size: number) {
    this.label.size = size;
    if (this.source) this.compose();
  }

  get textColor(): number {
    return this.label.textColor;
  }

  set textColor(colour: number) {
    this.label.textColor = colour;
  }

  set recolour(recolour: Label['recolour']) {
    this.label.recolour = recolour;
  }

  set bold(bold: boolean) {
    this.label.bold = bold;
  }

  set stroke(width: number) {
    this.label.stroke = width;
  }

  set strokeColor(colour: number) {
    this.label.strokeColor = colour;
  }

  set lineSpacing(gap: number) {
    this.label.lineSpacing = gap;
  }

  set textAlign(align: TextAlign) {
    this.label.textAlign = align;
  }

  set fit(fit: Label['fit']) {
    this.label.fit = fit;
  }

  set maxLines(count: number) {
    this.label.maxLines = count;
  }

  private compose(): void {
    for (const image of this.pictures.values()) image.removeFromParent();
    this.pictures.clear();
    const { Utils } = lumo;
    const marked = Utils.parseClickRich(Utils.parseLanRich(this.source)).replace(/<br>/gi, '\n');
    const runs = new RichLabelTextParser().parser(marked).flatMap(({ type, text, style }): TextRun[] => {
      if (type === RichElementType.text) return text ? [{ ...style, text }] : [];
      return isPictureKey(text) ? [{ ...style, ...this.addPicture(text, style?.size ?? this.label.size) }] : [];
    });
    this.label.runs = runs;
    if (runs.some((run) => run.link != null)) this.label.on(LINK, this.onLink, this);
  }

  /** Its room is kept from the start, so that nothing moves when the picture has come. */
  private addPicture(key: string, letters: number): TextRun {
    const image = new lumo.CCImage();
    image.inLayout = false;
    image.width = image.height = Math.round(letters * PICTURE);
    this.addChild(image).source = key;
    const box = { width: image.width + 2 + PICTURE_GAP, overhang: 0 };
    this.pictures.set(box, image);
    return { text: blanks(box.width, letters).text, box };
  }

  private onLink(event: LinkEvent): void {
    this.dispatch(new RichTextEvent(RichTextEvent.Link, true, false, event.text));
  }

  protected override applyBox(width: number, height: number): void {
    super.applyBox(width, height);
    const seen = new Map(this.label.boxes.map((place) => [place.box, place]));
    for (const [box, image] of this.pictures) {
      const place = seen.get(box);
      image.visible = place !== undefined;
      if (place) image.placeBox(place.x + 2, place.middle - image.height / 2);
    }
  }
}
