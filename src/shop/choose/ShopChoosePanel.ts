import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { RoleDot } from '../../core/RoleDot.ts';
import { Config } from '../../core/tables/Config.ts';
import { inColour, notify, rich, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { isWaiting } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel, type GuideStep } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';
import { PublicizeWay, PurchaseRatio, ShopListViewContentType } from '../model/enums.ts';
import { shopSkills } from '../model/formulas.ts';
import type { ShopRecord } from '../model/records.ts';
import type { ShopChoice } from '../ShopCommand.ts';
import { leadOn } from '../status/deeds.ts';
import type { ChooseEntry } from './ShopChooseItem.ts';
import { goldMark, speedUp } from './speedUp.ts';
import { buyGoods, calculateCost, maxPurchaseNum, publicityPrice, publicize } from './supplies.ts';

const TEXT = {
  advertise: 599619,
  purchase: 599620,
  speedUp: 508549,
  speedUpCost: 290287,
  usesLeft: 290297,
  mostForOne: 599347,
  raiseDepartment: 599361,
  someCapped: 599356,
  noneCapped: 599357,
  skillHelps: 599353,
  skillWouldHelp: 599358,
  nothingToAdvertise: 599322,
  nothingToStock: 599362,
  full: 599377,
  fullerThanThat: 599378,
  goldPrompt: 599799,
};
const GUIDE_DELAY = 50;
const LAST_ENTRY = 4;

/** The second step of a campaign or a purchase: in which way, or how much; and the paying. */
export class ShopChoosePanel extends BasePanel<ShopChoice> {
  declare imgPurpose: Image;
  declare lblShops: Label;
  declare entries: ListBox<ChooseEntry>;
  declare grpCount: Group;
  declare lblCount: Label;
  declare btnCountHelp: Image;
  declare grpCooldown: Group;
  declare lblCooldown: Label;
  declare btnCooldownHelp: Image;
  declare lblSpeedCost: Rich;
  declare grpTip: Group;
  declare lblTip: Label;
  declare btnMain: ComButton;

  readonly actionType: ShopListViewContentType;
  readonly select_list: readonly ShopRecord[];
  readonly purchasePrices: readonly number[];
  /** The chosen way or ratio. */
  popularity_type = 1;

  constructor(choice: ShopChoice) {
    super(choice);
    const [type, rows, prices = []] = choice;
    this.actionType = type;
    this.select_list = rows.map((row) => ('shop_data' in row ? row.shop_data : row));
    this.purchasePrices = prices;
    lumo.ShopData.currChooseNum = rows.length;
    this.initApp('shop/ShopChoosePanelSkin');
  }

  private get isPurchase(): boolean {
    return this.actionType === ShopListViewContentType.SLVCT_PURCHASE;
  }

  /** In seconds. Publicity never waits. */
  private get cooldown(): number {
    const { DepartmentData, Utils } = lumo;
    const end = this.isPurchase ? DepartmentData.getDepartmentItem(DepartmentData.DT_PURCHASE)?.operation_time : 0;
    return Math.max(0, (end ?? 0) - Math.ceil(Utils.getServerTimeMill() / 1000));
  }

  get cd_gold_cost(): number {
    const rate = Config.Exchange.PurchaseCd_Gold;
    return rate ? Math.ceil((rate.Value2 * this.cooldown) / rate.Value1) : 0;
  }

  private get buildingIds(): number[] {
    return this.select_list.map(({ building_id }) => building_id);
  }

  private costAt(ratio: PurchaseRatio) {
    return calculateCost(this.select_list, ratio);
  }

  override onCreate(): void {
    super.onCreate();
    this.imgPurpose.source = this.isPurchase ? 'FShop_Purchases_png' : 'FShop_Publicity_png';
    this.lblShops.text = text('shopWork.chosen', this.select_list.length);
    this.entries.onItemTap(({ index }) => this.onChooseSelect(index));
    this.tap(this.btnMain, this.onCashClick);
    this.tap(this.lblCount, this.explainCount);
    for (const help of [this.btnCountHelp, this.btnCooldownHelp]) this.tap(help, () => this.toggleTip(help));
    this.every(1000, this.updateCd);
    this.updateViewShow();
    this.select(this.firstChoice());
  }

  /** The player may have come back with more uses, or a better department. */
  override onrefresh(): void {
    this.updateViewShow();
    this.select(this.popularity_type);
  }

  override getGuideNode(step: GuideStep): DisplayObject | null {
    const isFreeWayMissed =
      !this.isPurchase &&
      this.popularity_type !== LAST_ENTRY &&
      lumo.ShopData.getPublicizRemainFreeTime(LAST_ENTRY) > 0;
    step.ArrowPos = isFreeWayMissed ? lumo.ArrowPos.TOP : lumo.ArrowPos.RIGHT;
    return isFreeWayMissed ? this.entries.list.rowAt(LAST_ENTRY - 1) : this.btnMain;
  }

  // ── The four entries ───────────────────────────────────────────────────────────────────────────────────────────

  private updateViewShow(): void {
    this.entries.items = lumo.ShopData.getShopChooseList(this.actionType).map((entry) => {
      if (!this.isPurchase) return entry;
      const { cash, cooldown: totalCd } = this.costAt(entry.index);
      return { ...entry, realCost: this.purchasePrices[entry.index - 1], totalCd, isStocked: !cash };
    });
  }

  /** The remembered entry; of a purchase, the first from there on that brings any goods. */
  private firstChoice(): number {
    const remembered = lumo.ShopData.getSelectIndex(this.actionType);
    if (!this.isPurchase) return remembered;
    return this.entries.items.find(({ index }) => index >= remembered && this.costAt(index).cash)?.index ?? remembered;
  }

  private onChooseSelect(index: number): void {
    const bringsNothing = this.isPurchase && !this.costAt(index).cash;
    if (bringsNothing) lumo.MessageTip.AddMessageError2Tag(TEXT.fullerThanThat);
    this.select(bringsNothing ? this.popularity_type : index);
  }

  private select(index: number): void {
    this.popularity_type = index;
    this.entries.list.selectedIndex = index - 1;
    lumo.ShopData.setSelectIndex(this.actionType, index);
    this.updateCount();
    this.updateCd();
    this.after(GUIDE_DELAY, () => this.showGuideWithType(lumo.GuideUI.ShopPublicizeChoose));
  }

  // ── What stands above the button ───────────────────────────────────────────────────────────────────────────────

  private updateCount(): void {
    const { DepartmentData, Utils } = lumo;
    const line = this.isPurchase
      ? text(TEXT.mostForOne, Utils.ConvertNumberCommon(maxPurchaseNum()))
      : text(TEXT.usesLeft) + DepartmentData.getRemainPublicizeCount().join('/');
    Utils.setLineLabel(this.lblCount, line);
    this.lblCount.textColor = this.nofix_num ? colours.unmet : colours.met;
    this.btnCountHelp.visible = this.isPurchase;
  }

  /** The shops that want more than one delivery carries. */
  get nofix_num(): number {
    return this.isPurchase ? this.costAt(this.popularity_type).capped : 0;
  }

  private explainCount(): void {
    const { CompanyCommand, DepartmentData } = lumo;
    if (!this.isPurchase) return offerMoreUses();
    leadOn(rich(TEXT.raiseDepartment), () =>
      notify(CompanyCommand.COMPANY, { select: DepartmentData.DT_PURCHASE - 1 }),
    );
  }

  private updateCd(): void {
    const { cooldown } = this;
    const isCooling = cooldown > 0;
    // The tip belongs to the line that is about to go.
    if (isCooling !== this.grpCooldown.visible) this.grpTip.visible = false;
    this.grpCooldown.visible = isCooling;
    this.grpCount.visible = !isCooling;
    this.lblCooldown.text = lumo.Utils.formatTime(cooldown);
    this.lblSpeedCost.text = rich(
      'shopWork.price',
      text(TEXT.speedUpCost),
      goldMark(),
      inColour(this.cd_gold_cost, colours.gold),
    );
    this.updateBtnStateShow(isCooling);
    if (this.grpTip.visible) this.updateOneShopMaxTips();
  }

  /** Yellow stands for gold. */
  private updateBtnStateShow(isCooling: boolean): void {
    const takesGold = isCooling || (!this.isPurchase && this.popularity_type > PublicizeWay.PT_TELEVISION);
    const action = this.isPurchase ? TEXT.purchase : TEXT.advertise;
    this.btnMain.text = text(isCooling ? TEXT.speedUp : action);
    this.btnMain.changeCurrentState(takesGold ? 'Yellow' : 'Blue');
  }

  private toggleTip(help: Image): void {
    const { grpTip } = this;
    const centred = this.globalToLocal(help.localToGlobal(help.width / 2, 0).x, 0).x - grpTip.width / 2;
    grpTip.x = Math.max(0, Math.min(centred, this.width - grpTip.width));
    grpTip.visible = !grpTip.visible;
    this.updateOneShopMaxTips();
  }

  private updateOneShopMaxTips(): void {
    const skill = lumo.ShopData.CalculateSkillAddition(shopSkills.purchasing) / 10;
    const capped = this.nofix_num;
    if (this.cooldown) this.lblTip.text = skill > 0 ? text(TEXT.skillHelps, skill) : text(TEXT.skillWouldHelp);
    else this.lblTip.text = capped ? text(TEXT.someCapped, capped) : text(TEXT.noneCapped);
  }

  // ── Paying ─────────────────────────────────────────────────────────────────────────────────────────────────────

  /** It goes by what the button says: a cooldown that ran out a moment ago must not turn a speed-up into a purchase. */
  private onCashClick(): void {
    const { PRO_REQ_ShopPublicize, PRO_REQ_ShopPurchase } = lumo.ConfigProto;
    // What is paid for already must not be paid again for another choice.
    if (isWaiting(this.isPurchase ? PRO_REQ_ShopPurchase : PRO_REQ_ShopPublicize)) return;
    if (this.grpCooldown.visible) this.onSpeedClick();
    else if (this.isPurchase) this.onPurchaseClick();
    else this.OnPublicizeBtnClick();
  }

  private onSpeedClick(): void {
    if (this.cooldown) speedUp(this, lumo.DepartmentData.DT_PURCHASE, this.cd_gold_cost, () => this.updateCd());
    else this.updateCd();
  }

  private onPurchaseClick(): void {
    const { MessageTip, MoneyManager } = lumo;
    const ratio: PurchaseRatio = this.popularity_type;
    if (!this.select_list.length) return MessageTip.AddMessageError2Tag(TEXT.nothingToStock);
    const { cash } = this.costAt(ratio);
    if (!cash)
      return MessageTip.AddMessageInfo2Tag(ratio === PurchaseRatio.PR_FOUR_QUARTER ? TEXT.full : TEXT.fullerThanThat);
    MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_CASH, cash, MoneyEvent.ShopPurchase, () =>
      buyGoods(this, ratio, this.buildingIds),
    );
  }

  private OnPublicizeBtnClick(): void {
    const { DepartmentData, DotUtils, MessageTip, MoneyManager, ShopData } = lumo;
    const { popularity_type: way, buildingIds } = this;
    if (!buildingIds.length) return MessageTip.AddMessageError2Tag(TEXT.nothingToAdvertise);
    const isFree = ShopData.getPublicizRemainFreeTime(way) > 0;
    if (!isFree && DepartmentData.getRemainPublicizeCount()[0] <= 0) return offerMoreUses();
    const { money, amount } = publicityPrice(way, buildingIds.length);
    const send = (): void => {
      DotUtils.sendTPPublicDot(RoleDot.D_BTN_PUBLIC);
      publicize(
        this,
        way,
        money,
        buildingIds.sort((a, b) => a - b),
      );
    };
    if (isFree && money === MoneyTypeConfig.MTC_GOLD) send();
    else
      MoneyManager.MoneyCheck(money, amount, MoneyEvent.ShopPublicize, send, rich(TEXT.goldPrompt, goldMark(), amount));
  }
}

function offerMoreUses(): void {
  lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.ShopPubliceze);
}
