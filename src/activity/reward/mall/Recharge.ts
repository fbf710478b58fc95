import type { VipStanding } from '../../../company/vip/VipStanding.ts';
import { notify, rich } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { TouchEvent } from '../../../engine/events.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { Scroller } from '../../../engine/kit/Scroller.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { BonusTip } from './RechargeItem.ts';
import { doublingOf, type RechargeOffer, rechargeOffers } from './rechargeOffers.ts';

const TEXT = { gift: 740215, loyalty: 740216, doubled: 745512 };
const BUBBLE = { usual: { width: 227, height: 78 }, doubled: { width: 270, height: 60 } };

/** Rounded down, but not for the hair by which 0.29 × 100 falls short of 29. */
const percent = (fraction: number): number => Math.floor(100 * fraction + 1e-9);

/** Gold for money, under the VIP level that it raises. */
export class Recharge extends BasePanel {
  declare group_vip: VipStanding;
  declare list_RechargeItem: ListBox<RechargeOffer>;
  declare DescInfo: Group;
  declare Desc_img0: Image;
  declare ContentLabel: Rich;
  private lastImage: Image | null = null;
  private double_gold_open = false;

  constructor(data?: unknown) {
    super(data);
    this.initApp('mall/RechargeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.MallCommand.MALL_RECHARGE_REFRESH, () => this.show(this.visible));
    this.hear(lumo.MallCommand.MALL_SHOW_TIP, this.toggleTip);
    this.tap(this.group_vip, () => notify(lumo.RoleCommand.ROLE_VIP), { spring: true });
    this.listen(this.list_RechargeItem.scroller, Scroller.CHANGE, this.hideTip);
    this.listen(this, TouchEvent.TAP, this.hideTip);
    this.onrefresh();
  }

  /** A payment is made outside the page, and its news may be lost. */
  override onrefresh(): void {
    this.show(false);
    lumo.MallData.GReqRechargeList().for(this, { failed: () => this.showRows() });
  }

  private show(rising: boolean): void {
    this.hideTip();
    this.double_gold_open = lumo.GoldDoubleData.isOpen();
    this.group_vip.show(rising);
    // Rows that come before the list would jump with it.
    if (lumo.MallData.rechargeList) this.showRows();
  }

  private showRows(): void {
    this.list_RechargeItem.items = rechargeOffers();
  }

  private hideTip(): void {
    this.DescInfo.visible = false;
  }

  private toggleTip({ image, giftPercent, giftPercent1, idx }: BonusTip): void {
    const bubble = this.DescInfo;
    bubble.visible = !(bubble.visible && image === this.lastImage);
    this.lastImage = image;
    if (!bubble.visible) return;

    const doubling = this.double_gold_open && doublingOf(idx, percent(giftPercent + giftPercent1));
    this.ContentLabel.text = doubling
      ? rich(TEXT.doubled, doubling.addition)
      : `${rich(TEXT.gift, percent(giftPercent))}\n${rich(TEXT.loyalty, percent(giftPercent1))}`;
    const { width, height } = doubling ? BUBBLE.doubled : BUBBLE.usual;
    Object.assign(this.Desc_img0, { width, height });
    const top = image.localToGlobal(image.width / 2, 0);
    const { x, y } = bubble.parent!.globalToLocal(top.x, top.y);
    bubble.x = Math.min(x - width / 2, bubble.parent!.width - width);
    bubble.y = y - height;
  }
}
