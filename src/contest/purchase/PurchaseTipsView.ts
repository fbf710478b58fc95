import { atLogout } from '../../core/atLogout.ts';
import type { Stop } from '../../core/chores.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../engine/events.ts';
import { lumo } from '../../lumo.ts';
import type { ProgressTip } from '../../ui/bars/ProgressTip.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

/** What the bubble keeps from the edge of the screen when it has to give way. */
const MARGIN = 15;
/** From the anchor's corner to the bubble's middle, before the caller's offset. */
const SHIFT = 17;
const ARROW = { fromMiddle: 20, fromAnchor: 8 };

/** The one floating bubble that explains a control. It goes with the next touch, and with the control. */
export class PurchaseTipsView extends BasePanel {
  declare m_pTips: ProgressTip;

  private static made: PurchaseTipsView | null = null;
  private leaveAnchor: Stop = () => {};

  static get instance(): PurchaseTipsView {
    return (PurchaseTipsView.made ??= new PurchaseTipsView());
  }

  static readonly removeInstance = atLogout(() => {
    const tip = PurchaseTipsView.made;
    PurchaseTipsView.made = null;
    tip?.endChores();
    tip?.removeFromParent();
  });

  constructor() {
    super();
    this.initApp('Purchase/Center/PurchaseTipsSkin');
    this.touchEnabled = this.touchChildren = false;
  }

  /** Without an anchor, it shows again what it last showed. */
  showTips(richText: string, anchor?: DisplayObject | null, offset = 2): void {
    this.visible = true;
    if (!anchor) return;
    const { popUpLevel, topLevel, stageWidth } = lumo.ApplicationMediator.app();
    if (!this.parent) {
      topLevel.addChild(this);
      this.listen(popUpLevel, TouchEvent.BEGIN, this.hideTips);
    }
    this.leaveAnchor();
    this.leaveAnchor = this.listen(anchor, DisplayObject.REMOVED_FROM_STAGE, PurchaseTipsView.removeInstance);
    const bubble = this.m_pTips;
    bubble.setRichText(richText);

    const corner = anchor.localToGlobal();
    const centred = corner.x - bubble.width / 2 + offset + SHIFT;
    const left =
      centred + bubble.width > stageWidth ? stageWidth - bubble.width - MARGIN : centred < 0 ? MARGIN : centred;
    bubble.x = left;
    bubble.y = corner.y - bubble.height;
    bubble.m_pArrow.horizontalCenter = NaN;
    bubble.m_pArrow.x = left === centred ? bubble.width / 2 - ARROW.fromMiddle : corner.x - left - ARROW.fromAnchor;
  }

  hideTips(): void {
    if (this.stage) this.visible = false;
  }

  resetState(state: number): void {
    this.m_pTips.resetState(state);
  }

  override onDestroy(): void {
    super.onDestroy();
    PurchaseTipsView.removeInstance();
  }

  /** Taken off the stage, it can be shown again. */
  protected override cleanUp(): void {}
}
