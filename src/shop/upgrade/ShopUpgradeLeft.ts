/*
 * Shows what the shop's next level brings and what is still in its way, and sends the upgrade.
 * Each refresh first settles on one post in `job`; the holder, the demands, the hunting price and
 * the offers are then all read from it. The main button appoints as long as there are fewer
 * supervisors than the level asks for, and upgrades after that. A successful start goes through
 * `UpgradeBtnClick`, which collects the figures for the celebration before it sends the request
 * and then returns to the status screen.
 */
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import type { PostHolder } from '../../company/departments/upgrade/PostHolder.ts';
import type { SkillStrip } from '../../company/departments/upgrade/SkillStrip.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { RoleDot } from '../../core/RoleDot.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { ShopUpgrade } from '../../effects/shop/EffectShopUpgrade.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { isWaiting } from '../../net/request.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Star } from '../../ui/controls/Star.ts';
import { BasePanel, type GuideStep } from '../../ui/panel/BasePanel.ts';
import type { Cost } from '../../ui/pieces/Cost.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';
import type { ShopRecord } from '../model/records.ts';
import { SUPERVISORS_TAB } from '../ShopCommand.ts';
import { demandsOf, followStatus, hunt, huntLine, lossLine, neglectedJob, openShop, postName } from './posts.ts';

const { MTC_CASH, MTC_SILVER } = MoneyTypeConfig;
const TEXT = {
  needs: 508811,
  fullyStaffed: 508812,
  postVacant: 508883,
  upgrade: 290203,
  appoint: 508852,
  inPost: 599418,
  askedLevel: 599063,
  level: 600003,
};
const ON_TIP = 0xffd35c;

/** What the next level brings, and the way there: through the vacant posts, one at a time. */
export class ShopUpgradeLeft extends BasePanel {
  declare imgShop: Image;
  declare lblShopLevel: Label;
  declare lblAddition: Label;
  declare lblAdditionGain: Label;
  declare lblCapacity: Label;
  declare lblCapacityGain: Label;
  declare lblStrength: Label;
  declare lblStrengthGain: Label;
  declare lblServed: Label;
  declare lblServedGain: Label;
  declare lblCondition: Label;
  declare tagUnmet: Group;
  declare lblCount: Label;
  declare btnTip: Image;
  declare grpTip: Group;
  declare lblTip: Rich;
  declare needStars: Star;
  declare lblNeedLevel: Label;
  declare grpHolder: PostHolder;
  declare holderSkills: SkillStrip;
  declare lblVacantTip: Label;
  declare huntPrice: Rich;
  declare grpCost: Group;
  declare cashCost: Cost;
  declare silverCost: Cost;
  /** Cheers the last level of the largest size. */
  declare grpSummit: Group;
  /** The last level of a size that can still be left behind. */
  declare lblTop: Label;
  declare lblExpand: Label;
  declare btnHunt: ComButton;
  declare btnUpgrade: ComButton;

  /** The first vacant post, or the highest when all are held. */
  private job = 0;

  constructor() {
    super();
    this.initApp('shop/ShopUpgradeLeftSkin');
  }

  /**
   * Looked up anew at each reading, so it follows `job` and the current staff; `undefined` means
   * that the post is vacant.
   */
  private get holder(): StaffModel | undefined {
    return lumo.ShopData.GetChargeDataList(lumo.ShopData.building_id)[this.job];
  }

  private get charge_count(): number {
    return lumo.ShopData.getChargeCount(lumo.ShopData.building_id);
  }

  /**
   * A shop of level 5 needs 5 supervisors, so 4 are too few. The button's text, the guide's arrow
   * and the upgrade itself all rest on this one test.
   */
  private get hasEnoughSupervisors(): boolean {
    return this.charge_count >= (openShop()?.level ?? 0);
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ShopCommand.refresh_shop_upgrade_left_panel, this.onrefresh);
    // A refused appointment is taken back while this tab shows its holder.
    this.hear(lumo.ShopCommand.refresh_shop_upgrade_panel, this.onrefresh);
    this.hear(lumo.MenuCommand.UPDATEINFO, this.showHuntPrice);
    this.tap(this.lblCount, () => lumo.UpManager.currentTagPanal?.selectTab(SUPERVISORS_TAB));
    this.tap(this.grpHolder, this.openPost);
    this.tap(this.btnHunt, () => hunt(this.job));
    this.tap(this.btnUpgrade, this.UpgradeBtnClick);
    // A tap anywhere on the panel closes the tip.
    this.listen(this, TouchEvent.TAP, () => (this.grpTip.visible = false));
    this.tap(this.btnTip, (event) => {
      // Otherwise the tap would go on to the panel, whose listener above would hide the tip as
      // soon as it was opened.
      event.stopPropagation();
      this.grpTip.visible = !this.grpTip.visible;
    });
    followStatus(this);
    this.onrefresh();
  }

  override onrefresh(): void {
    const shop = openShop();
    // Without an open shop the panel stays as it was last drawn.
    if (!shop) return;
    const isAtTop = lumo.ShopData.isShopMaxLv(shop);
    // Has to come before the parts below, since `holder` and the texts of the post depend on it.
    this.job = lumo.ShopData.getDefalutCommissionChargeId(shop);
    this.currentState = isAtTop ? 'top' : 'normal';
    this.showGains(shop);
    this.showCondition(shop, isAtTop);
    this.showPost();
    this.showOffers(shop, isAtTop);
    this.showGuideWithType(lumo.GuideUI.ShopUpgradeLeft);
  }

  override getGuideNode(step: GuideStep): DisplayObject | null {
    const shop = openShop();
    // Who steps back to this page after the upgrade is not to be led to a level that the task does not ask for.
    if (lumo.TaskGuidanceUtil.isShopDone() || (shop && lumo.ShopData.isShopMaxLv(shop))) {
      step.ArrowPos = lumo.ArrowPos.BOTTOM;
      return lumo.UpManager.getCloseBtn();
    }
    // The guide goes to the vacant post first, and to the upgrade only when enough posts are held.
    step.ArrowPos = this.hasEnoughSupervisors ? lumo.ArrowPos.RIGHT : lumo.ArrowPos.TOP;
    return this.hasEnoughSupervisors ? this.btnUpgrade : this.grpHolder;
  }

  private showGains(shop: ShopRecord): void {
    const { ShopData, Utils } = lumo;
    const { building_id: id, level } = shop;
    const { pre_capacity, new_capacity, pre_competition, new_competition } = upgradeOf(shop);
    const top = ShopData.GetShopLimitLevel(shop.building_type, shop.scale_size);
    // Both values are in tenths of a percent. With 120 now and 150 at the next level, the lines
    // read 12% and +3%.
    const [addition, nextAddition] = [level, level + 1].map((at) => ShopData.CalculateShopLevelAdd(at, top));
    // Each row holds the two labels, the present value, the gain and the unit. Capacity and
    // strength come as totals, so the gain is a difference; `getShopLimitAdd` already gives a
    // gain.
    const lines = [
      [
        this.lblAddition,
        this.lblAdditionGain,
        Math.floor(addition / 10),
        Math.floor((nextAddition - addition) / 10),
        '%',
      ],
      [this.lblCapacity, this.lblCapacityGain, pre_capacity, new_capacity - pre_capacity, ''],
      [this.lblStrength, this.lblStrengthGain, pre_competition, new_competition - pre_competition, ''],
      [this.lblServed, this.lblServedGain, ShopData.getShopLimitPop(id), ShopData.getShopLimitAdd(id), ''],
    ] as const;
    for (const [now, more, value, gain, unit] of lines) {
      now.text = Utils.ConvertNumberCommon(value) + unit;
      more.text = `+${Utils.ConvertNumberCommon(gain)}${unit}`;
    }
    this.imgShop.source = lumo.IconHelper.getBuildingIcon(shop.building_type);
    this.lblShopLevel.text = text('shopWork.nameLine', level, ShopData.GetShopNameWithSize(id));
  }

  private showCondition(shop: ShopRecord, isAtTop: boolean): void {
    // The last post's id is one more than the number shown: 6 gives 5. A shop without posts shows
    // 0 instead of -1.
    const posts = Math.max(0, lumo.ShopData.getLastChargeId(shop) - 1);
    this.lblCondition.text = text(TEXT.needs, shop.level);
    // At the top there is no next level, so a lack of supervisors is not marked as unmet.
    this.tagUnmet.visible = !isAtTop && !this.hasEnoughSupervisors;
    this.lblCount.text = text(TEXT.inPost, this.charge_count, posts);
    this.lblCount.textColor = neglectedJob(shop) ? colours.unmet : colours.gold;
    // An empty loss line means that nothing is lost to vacancies, and the tip says that the shop
    // is fully staffed.
    this.lblTip.text = lossLine(shop, ON_TIP) || rich(TEXT.fullyStaffed);
    // A refresh closes the tip, even if the player had it open.
    this.grpTip.visible = false;
  }

  private showPost(): void {
    const { holder } = this;
    const { SupervisorLevel, SupervisorStar } = demandsOf(this.job);
    this.needStars.setStaffStar(SupervisorStar, true);
    this.lblNeedLevel.text = text(TEXT.askedLevel, SupervisorLevel);
    this.grpHolder.show(holder, postName(this.job), 'FPublic_PosOn_png');
    this.holderSkills.visible = !!holder;
    this.lblVacantTip.visible = !holder;
    if (holder) this.holderSkills.show(holder.skill, 'small');
  }

  private showOffers(shop: ShopRecord, isAtTop: boolean): void {
    const { ConfigBuildingShop, SceneData, ShopData } = lumo;
    const { cash, silver } = ConfigBuildingShop.getUpgradePrice(shop.building_id);
    // Set first, because the next two lines read it. At the top exactly one of the two messages
    // shows: the way to a larger size, or the final cheer, which also appears on the competition
    // map, where no larger size is offered.
    this.lblExpand.visible = isAtTop && !ShopData.isLargest(shop) && !SceneData.inBcMap;
    this.lblTop.visible = this.lblExpand.visible;
    this.grpSummit.visible = isAtTop && !this.lblExpand.visible;
    this.lblExpand.text = ShopData.isShopCanExpand(shop)
      ? text('shopWork.expandHint')
      : text('shopWork.expandLater', ShopData.expansionLevel(shop));
    // Hunting is offered for a vacant post and the cost of the upgrade for a held one, so the two
    // never show together. At the top neither does.
    this.btnHunt.visible = this.huntPrice.visible = !isAtTop && !this.holder;
    this.grpCost.visible = !isAtTop && !!this.holder;
    this.showHuntPrice();
    this.cashCost.price = { money: MTC_CASH, amount: cash };
    this.silverCost.price = { money: MTC_SILVER, amount: silver };
    // This depends on the number of supervisors and not on the post shown, just as the tap on the
    // button does.
    this.btnUpgrade.text = text(this.hasEnoughSupervisors ? TEXT.upgrade : TEXT.appoint);
  }

  private showHuntPrice(): void {
    this.huntPrice.text = huntLine(this.job);
  }

  /**
   * A held post leads to its holder's page, a vacant one to the choice of a candidate.
   */
  private openPost(): void {
    const { holder } = this;
    if (holder) return notify(lumo.StaffCommand.STAFF_INFO, holder);
    lumo.DotUtils.sendTPUpShopDot(RoleDot.D_BTN_COMMISSION_U);
    notify(lumo.ShopCommand.ShopCommissionPanel, this.job);
  }

  /**
   * The checks run from the cheapest reason to stop to the money, and the first that fails ends
   * the tap. Nothing has been sent or changed for the shop by then.
   */
  UpgradeBtnClick(): void {
    const { ConfigBuildingShop, MainTaskModule, MoneyManager, ShopData, TaskKey } = lumo;
    const shop = openShop();
    if (!shop || ShopData.isShopMaxLv(shop)) return;
    // A second tap before the answer does nothing, so one level is not asked for twice. The
    // building id keeps a pending upgrade of another shop from blocking this one.
    if (isWaiting(lumo.ConfigProto.PRO_REQ_BuildingUpgrade, { building_id: shop.building_id })) return;
    if (!this.hasEnoughSupervisors) return this.openPost();
    // Asked separately from the number of supervisors, which can be high enough while a post is
    // still empty.
    if (ShopData.hasChargeEmpty(shop)) return lumo.MessageTip.AddMessageError2Tag(TEXT.postVacant);
    const { cash, silver } = ConfigBuildingShop.getUpgradePrice(shop.building_id);
    if (!MoneyManager.MoneyCheck(MTC_CASH, cash, MoneyEvent.ShopUpgrade)) return;
    if (!MoneyManager.MoneyCheck(MTC_SILVER, silver, MoneyEvent.ShopUpgrade)) return;

    lumo.DotUtils.sendTPUpShopDot(RoleDot.D_BTN_UPGRADE_U);
    // Must be taken before the request, which raises the client's level at once. From level 2 this
    // gives a new level of 3; taken afterwards, it would announce 4.
    const upgrade = upgradeOf(shop);
    // If no request comes back, there is nothing to wait for and no celebration.
    ShopData.BuildingUpgradeReq()?.for({}, () => {
      lumo.EffectManager.startupEffect(IEffectType.ShopUpgrade, upgrade);
      // The guide's arrow comes back with the refresh, which this celebration does not ask for by itself.
      if (lumo.TaskData.IsGuiding) lumo.EffectManager.IsRefreshPanel = true;
    });
    for (const key of [TaskKey.shopTrafficNum, TaskKey.shopLevelNum]) MainTaskModule.CurrCheckKeyType(key);
    // The status screen takes its shop from here, so this has to be set before the screen is
    // shown.
    ShopData.OPEN_SITUATION_DATA = { ...shop };
    lumo.ShopCommand.showSituationPanel();
  }
}

/**
 * Serves both the gains on the panel and the celebration, so the two tell the same numbers. Calls
 * without a level give the present value, those with `level + 1` the next one.
 */
function upgradeOf({ building_id, building_type, level }: ShopRecord): Required<ShopUpgrade> {
  const { ConfigBuildingShop, ShopData } = lumo;
  return {
    building_id,
    type: building_type,
    new_level: level + 1,
    pre_capacity: ConfigBuildingShop.GetShopCapacityUpperLimit(building_id),
    new_capacity: ConfigBuildingShop.GetShopCapacityUpperLimit(building_id, level + 1),
    pre_competition: ShopData.CalculateCompetition(building_id),
    new_competition: ShopData.CalculateCompetition(building_id, level + 1),
  };
}
