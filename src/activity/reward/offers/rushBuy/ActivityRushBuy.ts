import { isOnView } from '../../../../core/pageOf.ts';
import { ActivityRewardType } from '../../../../core/shared/ActivityRewardType.ts';
import { IGoldType } from '../../../../core/shared/paidGoods.ts';
import { Config } from '../../../../core/tables/Config.ts';
import { notify, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResPanicBuyingGift } from '../../../../net/messages.ts';
import type { CardStrip } from '../../../../ui/controls/CardStrip.tsx';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { Countdown } from '../../../../ui/pieces/Countdown.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { colours } from '../../../../ui/skins/look.ts';
import { isRushBuyLeft } from './RushBuyData.ts';
import type { RushLevel } from './ActivityRushBuyItem.ts';

const TEXT = { gold: 740019, worth: 732000, saleIsOver: 732097, ownLimit: 732098, worldLimit: 732099 };
const WAITING = 1;
/** A payment is begun once, however fast the taps. */
const BREATH = 2000;
const BUTTON = 'RushBuyBtn';

/** Packs at a discount, of which each player and the whole world can have only so many. */
export class ActivityRushBuy extends BasePanel {
  declare m_pListView: CardStrip<RushLevel>;
  declare offer: Group;
  declare lblOver: Label;
  declare BuyButton: ComButton;
  declare GetButton: ComButton;
  declare ActivityRestTime: Countdown;
  declare BuyNumLabel: Label;
  declare RestNumLabel: Label;
  declare Discount: Label;
  declare OriginalCostLabel: Label;
  declare CostLabel: Label;
  declare ItemName: Image;
  declare rewardName1: Label;
  declare rewardIcon2: ItemIcon;
  declare rewardIcon3: ItemIcon;
  declare rewardIcon4: ItemIcon;
  declare rewardName2: Label;
  declare rewardName3: Label;
  declare rewardName4: Label;
  declare rewardInfo2: Rich;
  declare rewardInfo3: Rich;
  declare rewardInfo4: Rich;
  declare rewardNum3: Label;
  declare rewardNum4: Label;

  /** The chosen level. */
  curType = 0;
  curState = 0;
  /** How many more the player can have. */
  restTime = 0;
  selfLimit = false;
  worldLimit = false;
  /** The level of which the server is being asked whether the payment may begin; 0 once nobody expects a cashier. */
  private ordered = 0;

  constructor(skinName = 'activity/ActivityRushBuy') {
    super();
    this.initApp(skinName);
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand, RushBuyData } = lumo;
    this.ActivityRestTime.format = lumo.Utils.FormatTime2;
    this.ActivityRestTime.until = RushBuyData.RushBuyEndTime;
    this.curType = this.firstLevel();
    this.offer.visible = this.curType > 0;
    this.lblOver.visible = this.curType === 0;
    this.m_pListView.onItemTap(({ SubType }) => {
      if (SubType !== this.curType) this.ordered = 0;
      this.curType = SubType;
      this.refreshActInfo();
    });
    this.tap(this.BuyButton, this.buy);
    for (const icon of [this.rewardIcon2, this.rewardIcon3, this.rewardIcon4]) {
      const { Item: itemType } = ActivityRewardType;
      this.tap(icon, () => notify(ActivityCommand.AwardItemInfo, { itemId: Number(icon.itemId), itemType }));
    }
    this.tap(this.GetButton, () => this.curState === WAITING && RushBuyData.GeqReceivePanicBuyingGift(this.curType));
    this.hear(ActivityCommand.RefreshActivityRushBuy, this.refreshActInfo);
    this.atEnd(settleButton);
    this.refreshActInfo();
  }

  /** Those that this platform sells, and that can be bought or claimed. The chosen one stays while the panel is open. */
  protected get levels(): number[] {
    return lumo.RushBuyData.RushBuyList.map((entry, place) => ({ entry, level: place + 1 }))
      .filter(({ level }) => lumo.ConfigBuyGift.getBuySecConfig(IGoldType.rushBuy, level))
      .filter(({ entry, level }) => level === this.curType || isRushBuyLeft(entry, level))
      .map(({ level }) => level);
  }

  protected firstLevel(): number {
    return this.levels.at(0) ?? 0;
  }

  protected showPrice(yuan: number | undefined): void {
    this.CostLabel.text = `¥${yuan ?? ''}`;
  }

  /** How many the player, and the world, can still have. */
  protected showRest(own: number, ownLimit: number, world: number): void {
    this.BuyNumLabel.text = `${own}/${ownLimit}`;
    this.BuyNumLabel.textColor = this.selfLimit ? colours.unmet : colours.gold;
    this.RestNumLabel.text = String(world);
  }

  private showLevels(): void {
    const { RushBuyData } = lumo;
    this.m_pListView.items = this.levels.map((SubType) => ({
      SubType,
      type: SubType,
      isSelect: SubType === this.curType,
      isShowRedPoint: RushBuyData.RushBuyList[SubType - 1]?.state === WAITING,
    }));
    RushBuyData.countWaiting();
  }

  refreshActInfo(): void {
    const { ConfigBuyGift, IconHelper, RushBuyData, Utils } = lumo;
    const level = this.curType;
    const row = Config.BuyLimitGift[level];
    const counts = RushBuyData.RushBuyList[level - 1];
    this.showLevels();
    // The sale may end while the page is open.
    if (!row || !counts) return;
    const worth = (line: number): string => text(TEXT.worth + 10 * (level - 1) + line);
    const [main, second, third] = row.Content.item;
    this.rewardName1.text = `${Utils.ConvertNumberCommon(row.Content.gold)} ${text(TEXT.gold)}${worth(1)}`;
    this.Discount.text = row.Discount;
    this.OriginalCostLabel.text = `¥${row.Value}`;
    this.showPrice(ConfigBuyGift.getBuySecConfig(IGoldType.rushBuy, level)?.Money);
    this.ItemName.source = `FActivity_RushBuy_${main.id}_png`;
    const lines = [
      [main, this.rewardIcon2, this.rewardName2, this.rewardInfo2],
      [second, this.rewardIcon3, this.rewardName3, this.rewardInfo3],
      [third, this.rewardIcon4, this.rewardName4, this.rewardInfo4],
    ] as const;
    for (const [place, [{ id }, icon, name, info]] of lines.entries()) {
      icon.setItemId(id);
      name.text = IconHelper.getItemName(id) + worth(place + 2);
      info.text = IconHelper.getItemDesc(id);
    }
    this.rewardNum3.text = `×${second.num}`;
    this.rewardNum4.text = `×${third.num}`;
    this.setRewardTimes(level, counts);
    RushBuyData.GReqPanicBuyingGift(level).for(this, { shows: (answer) => this.setRewardTimes(level, answer) });
  }

  /** An answer about a level that was left meanwhile only goes into the list. */
  setRewardTimes(level: number, counts: GResPanicBuyingGift): void {
    lumo.RushBuyData.setRushButListData(level, counts);
    this.showLevels();
    const row = Config.BuyLimitGift[level];
    if (level !== this.curType || !row) return;
    this.curState = counts.state;
    this.restTime = Math.max(0, row.SelfBuyLimit - counts.personal_buy_number);
    this.selfLimit = this.restTime === 0;
    this.worldLimit = counts.all_buy_number >= row.WorldBuyLimit;
    this.GetButton.visible = counts.state === WAITING;
    this.BuyButton.visible = counts.state !== WAITING;
    this.BuyButton.gray = this.selfLimit || this.worldLimit;
    this.showRest(this.restTime, row.SelfBuyLimit, Math.max(0, row.WorldBuyLimit - counts.all_buy_number));
  }

  private buy(): void {
    const { BuyGoldData, ConfigBuyGift, MessageTip, RushBuyData } = lumo;
    const level = this.curType;
    if (this.curState === WAITING || this.ordered) return;
    if (this.ActivityRestTime.secondsLeft < 1) return MessageTip.AddMessageError2Tag(TEXT.saleIsOver);
    if (this.selfLimit) return MessageTip.AddMessageInfo2Tag(TEXT.ownLimit);
    if (this.worldLimit) return MessageTip.AddMessageInfo2Tag(TEXT.worldLimit);
    this.BuyButton.enabled = false;
    this.after(BREATH, () => (this.BuyButton.enabled = true));
    this.ordered = level;
    // Others may have been quicker.
    RushBuyData.GReqPanicBuyingGift(level).for(this, {
      answered: (answer) => {
        const isExpected = this.ordered === level;
        if (isExpected) this.ordered = 0;
        this.setRewardTimes(level, answer);
        // Nobody expects a cashier any more who was given no answer for so long, or looks at something else by now.
        if (!isExpected || !isOnView(this) || answer.state === WAITING) return;
        if (isRushBuyLeft(answer, level)) BuyGoldData.recharge(ConfigBuyGift.getGiftIndex(IGoldType.rushBuy, level));
        else MessageTip.AddMessageInfo2Tag(TEXT.worldLimit);
      },
      failed: () => {
        if (this.ordered === level) this.ordered = 0;
      },
    });
  }
}

/** The dot stays as long as a pack waits, and the offer goes with its last pack. */
function settleButton(): void {
  const { MenuBtnData, RushBuyData } = lumo;
  if (!RushBuyData.isAnyLeft()) RushBuyData.GReqAllPanicBuyingGift();
  RushBuyData.keepDot();
  MenuBtnData.RefreshBtn(BUTTON);
}
