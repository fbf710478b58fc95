import { Utils } from '../../../core/Utils.ts';
import { notify, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { UpgradeCom } from '../../../ui/upgrade/UpgradeCom.ts';
import { BourseCommand } from '../BourseCommand.ts';
import { BourseData } from '../BourseData.ts';
import { BourseModel } from '../BourseModel.ts';
import { LOT } from '../bourseTypes.ts';
import { BourseUtil } from '../BourseUtil.ts';
import { showGains } from '../gains.tsx';
import { titleName, titlePicture, titleRow } from '../tables.ts';
import { inGold, inGreen, perMille, rising, showConditions } from '../terms.ts';

const TEXT = {
  quota: 420201,
  held: 420202,
  profit: 420301,
  conditions: 420311,
  effects: 420321,
  topEffects: 420521,
  unmet: 420339,
  top: 420382,
};
const NEEDS = { level: 420312, profit: 420313 };
const BRINGS = { title: 420322, income: 420323, quota: 420325, stocks: 420326 };

/** Behind a figure that has the unit already. */
const lots = (shares: number): string => Utils.ConvertNumberCommon(shares / LOT);

/** The player's title on the bourse, and what the next one takes and brings. */
export class EquityMarketTitle extends BasePanel {
  declare titleImage: Image;
  declare lbl_titleText: Label;
  declare lbl_totalGain: Rich;
  declare lbl_buy: Label;
  declare lbl_limit: Label;
  declare groupGift: Group;
  declare redSpot: Image;
  declare groupTradeRecord: Group;
  declare redSpotRecord: Image;
  /** A stair for each title, with its rosette. */
  declare ladder: Group;
  /** Stands on his title's stair. */
  declare imgPlayer: Image;
  declare conditions: UpgradeCom;
  declare lblGains: Label;
  declare gains: Group;
  declare btn_Up: ComButton;
  declare lbl_textTip: Label;

  constructor() {
    super();
    this.initApp('Bourse/EquityMarketTitleSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btn_Up, () => BourseModel.GReqBourseTitleLvUp());
    this.tap(this.groupGift, () => notify(BourseCommand.EquityMarketTitleGiftView), { spring: true });
    this.tap(this.groupTradeRecord, this.openRecords, { spring: true });
    this.hear(BourseCommand.EquityMarketTitleRefresh, this.onrefresh);
    this.hear(BourseCommand.ManagementListedRefresh, this.onrefresh);
    this.hear(BourseCommand.Mine_ListingStockInfosRefresh, this.onrefresh);
    this.hear(BourseCommand.EquityMarketTradeRecordStateUpdate, this.showRecordDot);
    if (!BourseData.Mine_StockList.length) BourseModel.loadHoldings();
    this.imgPlayer.source = lumo.IconHelper.getRoleBodyImg(lumo.RoleData.Head);
    this.conditions.setGroupGap(0);
    this.onrefresh();
    lumo.TaskGuidanceUtil.continueBourseGuide(this, () => lumo.TaskGuide.ReqTaskUpdateGuidance());
  }

  override onrefresh(): void {
    this.showRecordDot();
    const { ListingInfo, titleLevel, quotaLeft, othersHeld, holdingLimit } = BourseData;
    if (!ListingInfo) return void BourseModel.GReqCompanyListingInfo();
    this.titleImage.source = titlePicture(titleLevel);
    this.lbl_titleText.text = titleName(titleLevel);
    this.lbl_totalGain.text = rich(TEXT.profit, inGold(Utils.ConvertNumberCommon(ListingInfo.profit)));
    this.lbl_buy.text = text(TEXT.quota) + BourseUtil.ConvertStockNum(quotaLeft);
    this.lbl_limit.text = `${text(TEXT.held)}${othersHeld.length}/${holdingLimit}`;
    this.redSpot.visible = !ListingInfo.title_bag_st;
    this.showStairs(titleLevel);
    this.showNextStep(titleLevel, ListingInfo.profit);
  }

  private showStairs(level: number): void {
    (this.ladder.children as Group[]).forEach((stair, n) => {
      const [isReached, isOwn] = [n < level, n === level - 1];
      (stair.getChildByName('stone') as Image).source = `FBourse_Step${isReached ? 'Gold' : ''}_png`;
      const rosette = stair.getChildByName('rosette') as Image;
      rosette.source = (isReached ? '' : 'gray_') + titlePicture(n + 1);
      rosette.visible = !isOwn;
      if (!isOwn) return;
      const [middle, top] = [stair.x + stair.width / 2, this.ladder.height - stair.height];
      Object.assign(this.imgPlayer, { x: middle - this.imgPlayer.width / 2, y: top - this.imgPlayer.height + 2 });
      Object.assign(this.titleImage, { x: middle - this.titleImage.width / 2, y: top - 12 });
    });
  }

  private showNextStep(level: number, profit: number): void {
    const [now, next] = [titleRow(level)!, titleRow(level + 1)];
    const isDue = showConditions(
      this.conditions,
      TEXT.conditions,
      next
        ? [
            [text(NEEDS.level, next.NeedCompanyLevel), lumo.RoleData.CompanyLevel >= next.NeedCompanyLevel],
            [text(NEEDS.profit, Utils.ConvertNumberCommon(next.NeedIncome)), profit >= next.NeedIncome],
          ]
        : text(TEXT.top),
    );
    this.lblGains.text = text(next ? TEXT.effects : TEXT.topEffects);
    const { quota, stocks, income, title } = BRINGS;
    showGains(this.gains, [
      ...(next ? [[titlePicture(next.Level), rich(title, inGreen(titleName(next.Level)))] as const] : []),
      ['FCommon_PreIncome_png', rich(income, rising(now.CompanyAddition, next?.CompanyAddition, perMille))],
      [
        'FBourse_Bought_png',
        rich(quota, rising(now.BuyStockPerDay, next?.BuyStockPerDay, BourseUtil.ConvertStockNum, lots)),
      ],
      ['FBourse_Holdings_png', rich(stocks, rising(now.StockHoldingNum, next?.StockHoldingNum))],
    ]);
    this.btn_Up.whyNot = isDue ? null : text(TEXT.unmet);
    this.btn_Up.visible = Boolean(next);
    this.lbl_textTip.visible = !next;
  }

  private showRecordDot(): void {
    this.redSpotRecord.visible = BourseData.TradeNewRecordState === 1;
    BourseData.checkIsShowRedSpot();
  }

  private openRecords(): void {
    BourseData.TradeNewRecordState = 0;
    this.showRecordDot();
    notify(BourseCommand.EquityMarketTradeRecord);
  }
}
