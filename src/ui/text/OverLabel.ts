import type { Label } from '../../engine/kit/Label.ts';
import { CComponent } from '../panel/CComponent.ts';

/** What shows the text. */
interface ShownText {
  textColor: number;
  readonly textWidth: number;
  readonly textHeight: number;
  setStyle(place: Label): void;
  dispose(): void;
}

const SIDES = ['horizontalCenter', 'verticalCenter', 'top', 'bottom', 'left', 'right'] as const;

/** Takes the place of a label that a skin holds, and shows there what a label cannot. The caller adds it beside it. */
export abstract class OverLabel extends CComponent {
  /** Null once it is done with: later texts are ignored. */
  abstract label: ShownText | null;
  /** Whether the text stands in the middle of the label's box. */
  protected m_pIsCenter = false;
  protected m_pX = 0;
  protected m_pY = 0;
  protected m_pWidth = 0;
  protected m_pHeight = 0;
  /** The text laid out last; the same one again changes nothing. */
  protected m_pOldText = '';
  /** Whether it is done with when it leaves the stage. */
  isclear = true;

  constructor(place: Label) {
    super();
    for (const side of SIDES) this[side] = place[side];
  }

  set textColor(colour: number) {
    if (this.label) this.label.textColor = colour;
  }

  get textWidth(): number {
    return this.label?.textWidth ?? 0;
  }

  get textHeight(): number {
    return this.label?.textHeight ?? 0;
  }

  set textAlign(centred: boolean) {
    this.m_pIsCenter = centred;
    if (centred) {
      // A box that hangs between two edges is centred in it all the same.
      if (this.horizontalCenter === null) this.left = this.right = null;
      if (this.verticalCenter === null) this.top = this.bottom = null;
    }
    this.setPosition(this.m_pX, this.m_pY);
  }

  setStyle(place: Label): void {
    this.label?.setStyle(place);
    const { x, y, width, height } = place;
    this.m_pX = x;
    this.m_pY = y;
    this.m_pWidth = width;
    this.m_pHeight = height;
    this.setPosition(x, y);
  }

  /** Changes the box in which the text is centred, not where it wraps. */
  setWidth(width: number): void {
    this.m_pWidth = width;
  }

  setPosition(x: number, y: number): void {
    const { m_pIsCenter: centred } = this;
    // An axis with a centre of its own is the layout's business.
    if (!centred) this.x = x;
    else if (this.horizontalCenter === null) this.x = x + (this.m_pWidth - this.textWidth) / 2;
    if (!centred) this.y = y;
    else if (this.verticalCenter === null) this.y = y + (this.m_pHeight - this.textHeight) / 2;
  }

  /** Like a label it lets touches pass, unless somebody listens for them. */
  protected override takesTouch(): boolean {
    return false;
  }

  protected override coversPoint(x: number, y: number): boolean {
    return this.touchEnabled && super.coversPoint(x, y);
  }

  protected override cleanUp(): void {
    this.m_pOldText = '';
    if (this.isclear) {
      this.label?.dispose();
      this.label = null;
      this.removeChildren();
    }
    super.cleanUp(this.isclear);
  }
}
