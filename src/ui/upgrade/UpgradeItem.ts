import type { Image, ImageSource } from '../../engine/kit/Image.ts';
import { LINK, type Label } from '../../engine/kit/Label.ts';
import { UIColorType } from '../../core/shared/uiStyles.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';
import { colours } from '../skins/look.ts';

/** The status of a condition; it tells the list's owner what is to be put right. */
type StatusLabel = Label & { unRichFlag?: unknown };

/** One condition or effect: a bullet, a line, and whether it is met. */
export class UpgradeItem extends CComponent {
  declare m_pIcon: Image;
  /** Lies on the bullet of a condition: whether it is met. */
  declare imgVerdict: Image;
  declare m_pInfoLbl: Label;
  declare m_pReachLbl: StatusLabel;
  /** Where the line begins beside a bullet. */
  m_iInfoLeft = 0;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('common', 'UpgradeItemSkin');
    this.m_iInfoLeft = this.m_pInfoLbl.left ?? 0;
  }

  setIconVisible(visible: boolean): void {
    this.m_pIcon.visible = visible;
    if (!visible) this.imgVerdict.visible = false;
    this.m_pInfoLbl.left = visible ? this.m_iInfoLeft : 0;
  }

  /** What the line is about, in place of the bullet. */
  setPicture(source: ImageSource, size = 38): void {
    Object.assign(this.m_pIcon, { source, x: 15 - size / 2, width: size, height: size });
  }

  setContent(line: string): void {
    lumo.Utils.setRichLabel(this.m_pInfoLbl, line);
  }

  setContentWH(width?: number, height?: number): void {
    if (width) this.m_pInfoLbl.width = width;
    if (height) this.m_pInfoLbl.height = height;
  }

  /** For taps on the line's links. */
  addClickListener(callback: (event: { data: unknown }) => unknown, receiver: unknown): void {
    lumo.EventManager.addEventListener(this.m_pInfoLbl, LINK, receiver, callback);
  }

  setReach(reached: boolean, underline = true, text?: string): void {
    this.imgVerdict.source = reached ? 'FCommon_Met_png' : 'FCommon_Unmet_png';
    this.imgVerdict.visible = this.m_pIcon.visible;
    const status = text ?? lumo.Language.getLanguage(reached ? 402118 : 402119);
    this.setReachText(status, reached ? UIColorType.CGreen : colours.unmet, underline);
  }

  setReachText(text: string, colour?: number, underline = false): void {
    if (colour !== undefined) this.m_pReachLbl.textColor = colour;
    if (underline) lumo.Utils.setLineLabel(this.m_pReachLbl, text);
    else this.m_pReachLbl.text = text;
  }

  /** Without looks of its own the status takes those of the line. */
  setTextAttr(line: Partial<Label>, status: Partial<Label> = line): void {
    Object.assign(this.m_pInfoLbl, line);
    Object.assign(this.m_pReachLbl, status);
  }

  protected override onLeaveStage(): void {
    lumo.EventManager.removeEventListener(this.m_pInfoLbl);
    super.onLeaveStage();
  }
}
