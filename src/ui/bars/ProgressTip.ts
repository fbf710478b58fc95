import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent2 } from '../panel/CComponent.ts';
import type { LProgressBar } from './LProgressBar.ts';
import type { RichText } from '../text/RichText.ts';

/** States whose bubble lies close around its text. */
const CLOSE = ['st4', 'st5', 'st6'];

/** A bubble with a rich text, and with a small bar in its first state. */
export class ProgressTip extends CComponent2 {
  declare m_pRichLbl: Label;
  declare m_pTextGroup: Group;
  declare m_pProgress: LProgressBar;
  declare m_pArrow: Image;
  m_pRichText: RichText | null = null;

  constructor(readonly isPro = false) {
    super();
    if (isPro) this.currentState = 'st1';
    else this.skinName = lumo.Utils.getAppSkin('common', 'progressTipSkin');
  }

  protected override usualSkin(): AnySkin {
    return lumo.ProgressTipSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.richText();
  }

  private richText(): RichText {
    if (this.m_pRichText) return this.m_pRichText;
    this.takeUsualSkin();
    const text = new lumo.RichText(this.m_pRichLbl);
    text.textAlign = true;
    text.isclear = false;
    return (this.m_pRichText = this.m_pTextGroup.addChild(text));
  }

  resetState(state: number): void {
    if (![1, 2, 3, 4, 5, 6].includes(state)) return;
    this.currentState = `st${state}`;
    if (state !== 5) return;
    this.takeUsualSkin();
    this.m_pRichLbl.bold = false;
    this.m_pRichText?.setStyle(this.m_pRichLbl);
  }

  /** Shows the tip; it grows with its text unless told not to. */
  setRichText(text: string, autoSize = true): void {
    this.visible = true;
    const label = this.richText();
    label.text = text;
    if (!autoSize) return;
    const [marginX, marginY] = CLOSE.includes(this.currentState) ? [25, 40] : [40, 80];
    this.width = Math.max(label.width + marginX, 100);
    this.height = label.height + marginY;
  }

  set text(text: string) {
    this.setRichText(text);
  }

  setProgress(value = 0, maximum = 0, label = ''): void {
    this.visible = true;
    this.m_pProgress.maximum = maximum;
    this.m_pProgress.value = value;
    this.m_pProgress.setLabelText(label);
  }

  setForePro(from = 0, to = 0): void {
    this.m_pProgress.setForePro(from, to);
  }

  get arrow(): Image {
    return this.m_pArrow;
  }

  /** 0 puts the arrow in the middle, −1 to the left of it, any other number to the right. */
  setArrowAlign(side: number): void {
    this.m_pArrow.horizontalCenter = side === 0 ? 0 : (side === -1 ? -0.16 : 0.16) * this.width;
  }

  setTipPositionBottomCenter(x: number, y: number): void {
    this.x = x - this.width / 2;
    this.y = y - this.height;
  }

  /** Callers of old still align the tip; its place is the skin's business. */
  setPositinXAlign(_x: unknown, _width: unknown, _flag = true): void {}
}
