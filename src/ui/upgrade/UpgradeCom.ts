import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { ImageSource } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';
import type { UpgradeItem } from './UpgradeItem.ts';

type LinkCallback = (event: { data: unknown }) => unknown;

/** The conditions of a next step, or what it brings, under a title. */
export class UpgradeCom extends CComponent {
  declare m_pTitleBg: DisplayObject;
  declare m_pTitleLbl: Label;
  declare m_pScrollView: Scroller;
  declare m_pGroup: Group;
  /** Begins behind the title, whose ends are rounder than its corners. Not every skin has one. */
  declare plate?: DisplayObject;

  /** The bullet of the rows that are still to come; without one they keep their own. */
  iconRes: ImageSource = null;
  m_pReachTarget: unknown = null;
  m_pReachCallback: ((flag: unknown) => unknown) | null = null;

  protected override usualSkin(): AnySkin {
    return lumo.UpgradeComSkin;
  }

  setTitle(text: string): void {
    this.m_pTitleLbl.text = text;
  }

  setCondition(): void {
    this.setTitle(lumo.Language.getLanguage(402120));
  }

  setEffect(): void {
    this.setTitle(lumo.Language.getLanguage(402130));
  }

  hideTitle(): void {
    this.m_pTitleBg.visible = false;
    this.m_pTitleLbl.visible = false;
    if (this.plate) this.plate.top = 0;
  }

  /** A hidden title keeps its room: the rows begin below its background. */
  setLeftTopSpan(left = 15, top = 15, right = 50): void {
    this.m_pScrollView.left = left;
    this.m_pScrollView.top = this.m_pTitleBg.height + top;
    if (right > 0) this.m_pScrollView.right = right;
  }

  setGroupGap(gap: number, top = 0): void {
    this.m_pGroup.setLayout({ layout: 'column', gap, paddingTop: top, horizontalAlign: 'center' });
    this.m_pGroup.top = top;
  }

  setIconRes(picture: ImageSource): void {
    this.iconRes = picture;
  }

  /** Called with a condition's flag when the player taps that it is not met. */
  addReachListener(callback: (flag: never) => unknown, receiver: unknown): void {
    this.m_pReachCallback = callback as (flag: unknown) => unknown;
    this.m_pReachTarget = receiver;
  }

  appendItem(
    line: string,
    reached: boolean,
    showStatus = true,
    showBullet = true,
    flag: unknown = null,
    underline = true,
    onLink: LinkCallback | null = null,
    linkReceiver: unknown = null,
  ): UpgradeItem {
    const item = new lumo.UpgradeItem();
    item.setIconVisible(showBullet);
    if (this.iconRes) item.m_pIcon.source = this.iconRes;
    item.setContent(line);
    if (onLink && linkReceiver) item.addClickListener(onLink, linkReceiver);
    const status = item.m_pReachLbl;
    status.visible = showStatus;
    if (showStatus) item.setReach(reached, underline);
    // A line alone may use the whole row.
    else item.m_pInfoLbl.right = 0;
    if (showStatus && !reached) {
      status.unRichFlag = flag;
      lumo.EventManager.addTouchTapListener(status, this, () => this.onReachTap(status.unRichFlag));
    }
    return this.append(item);
  }

  /** A row with a status of its own, which cannot be tapped. */
  appendNormalItem(line: string, status: string, reached: boolean, underline = false): UpgradeItem {
    const item = new lumo.UpgradeItem();
    item.setContent(line);
    item.setReach(reached, underline, status);
    return this.append(item);
  }

  appendEff(line: string, showBullet = true, rowHeight?: number, lineWidth?: number, lineHeight?: number): UpgradeItem {
    const item = this.appendItem(line, false, false, showBullet);
    if (rowHeight) item.height = rowHeight;
    item.setContentWH(lineWidth, lineHeight);
    return item;
  }

  private append(item: UpgradeItem): UpgradeItem {
    item.left = 0;
    item.right = 0;
    return this.m_pGroup.addChild(item);
  }

  private get items(): readonly UpgradeItem[] {
    return this.m_pGroup.children as readonly UpgradeItem[];
  }

  private onReachTap(flag: unknown): void {
    if (this.m_pReachTarget) this.m_pReachCallback?.call(this.m_pReachTarget, flag);
  }

  setItemTextAttr(line: Partial<Label>, status?: Partial<Label>): void {
    for (const item of this.items) item.setTextAttr(line, status);
  }

  clearItems(): void {
    for (const item of this.items) lumo.EventManager.removeEventListener(item.m_pReachLbl);
    this.m_pGroup.removeChildren();
  }

  protected override onLeaveStage(): void {
    this.clearItems();
    this.removeChildren();
    this.m_pReachCallback = null;
    this.m_pReachTarget = null;
    super.onLeaveStage();
  }
}
