/*
 * Draws one page in two forms: what the company must reach before it can be listed, and afterwards
 * the stock's level, record price and next upgrade. Events and the shareholder reply call show,
 * which reads BourseData, chooses the form from ListingState and passes on to showListing or
 * showUpgrade. Both write to the same facts, conditions and gains parts, so each has to fill all
 * three whenever it runs. Polling and catching up ask for the listing info again, and closing the
 * page clears it together with the holdings.
 */
import type { GResCompanyListingInfo } from '../../../../data/schema/messages.d.ts';
import type { RoleHeadView } from '../../../company/role/RoleHeadView.ts';
import { NumberUtil } from '../../../core/NumberUtil.ts';
import { Utils } from '../../../core/Utils.ts';
import { notify, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Meter } from '../../../ui/pieces/Meter.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { inTheEvening } from '../../../ui/skins/look.ts';
import type { UpgradeCom } from '../../../ui/upgrade/UpgradeCom.ts';
import { BourseCommand } from '../BourseCommand.ts';
import { BourseData } from '../BourseData.ts';
import { BourseModel } from '../BourseModel.ts';
import { BoursePage } from '../BoursePage.ts';
import { ListingStatus } from '../bourseTypes.ts';
import { showGains } from '../gains.tsx';
import { bourseSetting, stockLevelRow } from '../tables.ts';
import { inGold, inGreen, perMille, rising, showConditions } from '../terms.ts';
import { reviewTip } from './ListingReviewView.ts';

/**
 * Text ids for the page before listing. UPGRADE has those for afterwards; the shared parts take
 * their words from one or the other.
 */
const LISTING = { level: 420401, value: 420402, stake: 420403, conditions: 420411, effects: 420421, unmet: 420484 };
const UPGRADE = {
  level: 420501,
  record: 420502,
  plate: 420504,
  conditions: 420511,
  effects: 420521,
  topEffects: 420526,
  top: 420582,
  unmet: 420583,
};
/**
 * The price is a condition of showUpgrade; the other four belong to showListing.
 */
const NEEDS = { level: 420412, seat: 420413, value: 420414, stake: 420415, price: 420512 };
/**
 * Words for what the first stock level brings, as whole amounts. RAISES has the words for a step
 * between levels and for the top.
 */
const BRINGS = { visitors: 420422, company: 420423, plate: 420424, issue: 420425, privilege: 420426 };
const RAISES = { issue: 420522, visitors: 420523, company: 420524, plate: 420525, issued: 420527 };
const PICTURES = {
  visitors: 'FBourse_Visitors_png',
  company: 'FCommon_PreIncome_png',
  plate: 'FBourse_Plate1_png',
  issue: 'FBourse_Trades_png',
  privilege: 'FBourse_Privilege_png',
};
/** The company's tower, and its headquarters. */
const SEATS = [2071, 2072];

const figure = (value: number): string => Utils.ConvertNumberCommon(value);

/** The own company on the bourse: what going public takes, and afterwards the levels of its stock. */
export class ManagementListed extends BoursePage {
  declare head: RoleHeadView;
  declare lblNick: Label;
  declare lblCode: Label;
  declare lblFacts: Rich;
  declare group_privilege: Group;
  declare groupStockDetail: Group;
  declare lblRecord: Label;
  declare priceMeter: Meter;
  declare conditions: UpgradeCom;
  declare lblGains: Label;
  declare gains: Group;
  declare btn_Up: ComButton;
  declare lbl_applyTip: Label;
  declare btn_upgrade: ComButton;
  declare lbl_maxTip: Label;

  constructor() {
    super();
    this.initApp('Bourse/ManagementListedSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { RoleData } = lumo;
    this.head.setHead(RoleData.Head, Number(RoleData.RoleID), RoleData.Head_img.length, RoleData.hangerID);
    this.lblNick.text = RoleData.Nick;
    this.conditions.setGroupGap(0);
    for (const label of [this.priceMeter.captionLabel, this.priceMeter.figure]) label.recolour = inTheEvening;
    this.tap(this.lbl_applyTip, () => notify(BourseCommand.ListingReviewView));
    this.tap(this.btn_Up, () => notify(BourseCommand.ApplyListingView));
    this.tap(this.btn_upgrade, () => BourseModel.GReqBourseLevelUp());
    this.tap(this.group_privilege, () => notify(BourseCommand.PrivilegeListedCenter), { spring: true });
    this.tap(this.groupStockDetail, this.openBoard, { spring: true });
    // Both events lead to the same full redraw, so a successful upgrade also renews the goal, the
    // conditions and the gains.
    this.hear(BourseCommand.ManagementListedRefresh, this.show);
    this.hear(BourseCommand.StockUpgradeSucceed, this.show);
    // With ListingInfo null, show draws nothing when the page is opened again until new info has
    // come, so figures from the last visit do not appear.
    this.atEnd(() => {
      BourseData.ListingInfo = null;
      BourseData.holdings.reset();
    });
    BourseModel.GReqCompanyListingInfo();
    BourseModel.loadHoldings();
    // What the company is worth and who owns it may have changed since the login.
    lumo.CompanyModule.ReqShareholder().for(this, { shows: () => this.show() });
    lumo.TaskGuidanceUtil.checkBourseGuide(this);
  }

  protected override poll(): void {
    BourseModel.GReqCompanyListingInfo();
  }

  protected override catchUp(): void {
    this.poll();
  }

  private openBoard(): void {
    // Without info, or with a stock_id of 0, the tap does nothing.
    const stockId = BourseData.ListingInfo?.stock_id;
    if (stockId) notify(BourseCommand.EquityMarketTradeView, stockId);
  }

  private show(): void {
    const { ListingInfo, ListingState } = BourseData;
    // The shareholder reply may come before the listing info. The page then stays as it is until
    // the info arrives and calls show again.
    if (!ListingInfo) return;
    // This relies on the order of ListingStatus: values from Listed upwards count as listed, so a
    // state before listing needs a lower number.
    const isListed = ListingState >= ListingStatus.Listed;
    // The skin shows its listed-only parts in the state 'Upgrade', so the names must agree.
    this.currentState = isListed ? 'Upgrade' : 'Listed';
    this.btn_Up.visible = ListingState === ListingStatus.None;
    // Before listing exactly one of the two is visible: the button in state None, the tip in the
    // others. The tip opens the review panel when tapped.
    this.lbl_applyTip.visible = !isListed && !this.btn_Up.visible;
    if (isListed) this.showUpgrade(ListingInfo);
    else this.showListing();
  }

  private showFacts(...facts: [caption: number, value: string | number][]): void {
    // Each pair becomes one line, with the value in gold; three pairs give three lines and two
    // breaks.
    this.lblFacts.text = facts.map(([caption, value]) => text(caption) + inGold(value)).join('<br>');
  }

  private showListing(): void {
    const { RoleData, CompanyModule, PublicData } = lumo;
    // The order is that of the needs below, so level, value and stake can be compared pair by
    // pair. A share that is null or undefined counts as 0.
    const [level, value, stake] = [
      RoleData.CompanyLevel,
      CompanyModule.market_wealth,
      RoleData.getMySharePercent() ?? 0,
    ];
    // These words complete the setting names, such as Company_Listing_Need_Level. Their order
    // decides which need gets which value.
    const [needLevel, needValue, needStake] = ['Level', 'Market_Value', 'Shares'].map((what) =>
      bourseSetting(`Company_Listing_Need_${what}`),
    );
    this.showFacts(
      [LISTING.level, level],
      [LISTING.value, figure(value)],
      [LISTING.stake, NumberUtil.ConvertNumberPrecent(stake)],
    );
    // The limits are inclusive: with a needed level of 20, level 20 passes and 19 does not. For
    // the second condition one building of either type in SEATS is enough.
    const isFit = showConditions(this.conditions, LISTING.conditions, [
      [text(NEEDS.level, needLevel), level >= needLevel],
      [text(NEEDS.seat), SEATS.some((type) => PublicData.GetBuildingNum(type) > 0)],
      [text(NEEDS.value, Utils.currencyForamt(needValue)), value >= needValue],
      [text(NEEDS.stake, NumberUtil.ConvertNumberPrecent(needStake)), stake >= needStake],
    ]);
    // null leaves the button without an objection; a text says why the application cannot be made
    // yet.
    this.btn_Up.whyNot = isFit ? null : text(LISTING.unmet);
    // In state None this gives the rejection text, but show has already hidden the label.
    Utils.setLineLabel(this.lbl_applyTip, reviewTip());

    // The gains promised before listing are those of stock level 1, so the level table must hold
    // that row.
    const first = stockLevelRow(1)!;
    this.lblGains.text = text(LISTING.effects);
    showGains(this.gains, [
      [PICTURES.visitors, rich(BRINGS.visitors, inGreen(first.DreamPopulation))],
      [PICTURES.company, rich(BRINGS.company, inGreen(perMille(first.CompanyAddition)))],
      [PICTURES.plate, rich(BRINGS.plate, inGreen(perMille(first.BoardAddition)))],
      [PICTURES.issue, rich(BRINGS.issue, inGreen(figure(first.StockIssueNum)))],
      [PICTURES.privilege, text(BRINGS.privilege)],
    ]);
  }

  private showUpgrade({ stock_code, stock_level, highest_price, plate }: GResCompanyListingInfo): void {
    // A missing or zero level counts as 1.
    const level = stock_level || 1;
    // At the top level there is no row for level + 1. The undefined next then switches the goal,
    // the conditions, the button and the gains below to their top-level form.
    const [now, next] = [stockLevelRow(level)!, stockLevelRow(level + 1)];
    this.lblCode.text = String(stock_code);
    this.showFacts(
      [UPGRADE.level, level],
      [UPGRADE.record, highest_price],
      [UPGRADE.plate, BourseData.getPlateName(plate)],
    );
    // The price stands in the row of the level to be reached: at level 3 the goal comes from row
    // 4. At the top the current row's price is used, so the meter still has a goal.
    const goal = next?.NeedPrice ?? now.NeedPrice;
    this.lblRecord.text = String(highest_price);
    this.priceMeter.progress = [highest_price, goal];
    this.priceMeter.figure.text = `${highest_price} / ${figure(goal)}`;
    // At the top a plain text takes the place of the conditions. Whatever comes back then, the
    // button is hidden below.
    const isDue = showConditions(
      this.conditions,
      UPGRADE.conditions,
      next ? [[text(NEEDS.price, figure(goal)), highest_price >= goal]] : text(UPGRADE.top),
    );
    this.btn_upgrade.whyNot = isDue ? null : text(UPGRADE.unmet);
    this.btn_upgrade.visible = Boolean(next);
    this.lbl_maxTip.visible = !next;
    this.lblGains.text = text(next ? UPGRADE.effects : UPGRADE.topEffects);
    // New shares are shown as a difference: 1000 now and 1500 at the next level give 500. At the
    // top the whole 1000 appears under other words, and rising gets undefined as its second value.
    showGains(this.gains, [
      [
        PICTURES.issue,
        next
          ? rich(RAISES.issue, inGreen(figure(next.StockIssueNum - now.StockIssueNum)))
          : rich(RAISES.issued, inGreen(figure(now.StockIssueNum))),
      ],
      [PICTURES.visitors, rich(RAISES.visitors, rising(now.DreamPopulation, next?.DreamPopulation))],
      [PICTURES.company, rich(RAISES.company, rising(now.CompanyAddition, next?.CompanyAddition, perMille))],
      [PICTURES.plate, rich(RAISES.plate, rising(now.BoardAddition, next?.BoardAddition, perMille))],
    ]);
  }
}
