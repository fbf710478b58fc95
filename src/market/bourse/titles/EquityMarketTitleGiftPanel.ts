import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rewards } from '../../../ui/pieces/Rewards.ts';
import type { Reward } from '../../../ui/pieces/Rewards.ts';
import { BourseCommand } from '../BourseCommand.ts';
import { BourseData } from '../BourseData.ts';
import { BourseModel } from '../BourseModel.ts';
import { titleName, titlePicture, titleRow } from '../tables.ts';

const TEXT = { forTitle: 420385, claim: 420386, claimed: 420387, otherTitle: 420388, claimedBefore: 420389 };
const MONEY = [
  ['bindingGold', MoneyTypeConfig.MTC_BINDING_GOLD],
  ['gold', MoneyTypeConfig.MTC_GOLD],
  ['cash', MoneyTypeConfig.MTC_CASH],
  ['silver', MoneyTypeConfig.MTC_SILVER],
] as const;

function giftOf(level: number): Reward[] {
  const gift = titleRow(level)?.GiftReward ?? {};
  return [
    ...MONEY.flatMap(([key, item_id]) => (gift[key] ? { item_id, amount: gift[key] } : [])),
    ...(gift.item ?? []).map(({ id, num }) => ({ item_id: id, amount: num })),
  ];
}

/** The gifts of all titles; that of the player's own can be claimed once. */
export class EquityMarketTitleGiftPanel extends BasePanel {
  declare img_left: Image;
  declare imgTitle: Image;
  declare img_right: Image;
  declare lbl_tip: Label;
  declare m_ListView: Rewards;
  declare btn_get: ComButton;

  /** The player's own title, as the panel first knew it: a rise meanwhile does not move it. 0 until it is known. */
  private current = 0;
  private selected = 0;

  constructor() {
    super();
    this.initApp('Bourse/EquityMarketTitleGiftPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.img_left, () => this.turn(-1), { spring: true });
    this.tap(this.img_right, () => this.turn(1), { spring: true });
    this.tap(this.btn_get, () => this.current && BourseModel.GReqGetBourseTitleBag());
    this.hear(BourseCommand.EquityMarketTitleRefresh, this.onrefresh);
    this.hear(BourseCommand.ManagementListedRefresh, this.onrefresh);
    this.onrefresh();
  }

  private turn(step: number): void {
    if (this.current && titleRow(this.selected + step)) this.selected += step;
    this.onrefresh();
  }

  override onrefresh(): void {
    const { ListingInfo, titleLevel } = BourseData;
    if (!ListingInfo) return void BourseModel.GReqCompanyListingInfo();
    this.current ||= titleLevel;
    const selected = (this.selected ||= this.current);
    const claimed = ListingInfo.title_bag_st ?? 0;
    this.imgTitle.source = titlePicture(selected);
    this.lbl_tip.text = text(TEXT.forTitle, titleName(selected));
    this.m_ListView.items = giftOf(selected);
    this.img_left.visible = selected > 1;
    this.img_right.visible = Boolean(titleRow(selected + 1));
    this.btn_get.text = text(claimed === selected ? TEXT.claimed : TEXT.claim);
    this.btn_get.whyNot = this.obstacle(claimed);
  }

  private obstacle(claimed: number): string | null {
    const { selected, current } = this;
    if (selected !== current && selected !== claimed) return text(TEXT.otherTitle, titleName(selected));
    return claimed ? text(TEXT.claimedBefore, titleName(claimed)) : null;
  }
}
