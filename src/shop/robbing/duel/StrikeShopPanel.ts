/*
 * Runs a paid strike on a competitor's shop. The other side's data fills the condition, the price
 * and the satisfaction left; a tap goes through the checks, then the money check, then the
 * request. The answer notes whether the shop has closed down and starts the replay, after which
 * onFightEnd or a refresh closes the panel and tells the player. The percentage last drawn is kept
 * between refreshes, both to animate from it and to decide whether a strike is still possible.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { DepartmentType } from '../../../core/shared/departments.ts';
import { Config } from '../../../core/tables/Config.ts';
import { notify, rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResShopStrike } from '../../../net/messages.ts';
import { isWaiting } from '../../../net/request.ts';
import type { StrikeTarget } from '../RobbedCommand.ts';
import { type OtherSide, RobbedModule } from '../RobbedModule.ts';
import { clearingGold, strikeGold } from '../terms.ts';
import { RobbedShopBaseView } from './RobbedShopBaseView.ts';

const TEXT = {
  ownTeam: 598511,
  otherTeam: 598512,
  share: 598516,
  competes: 598521,
  harm: 598531,
  end: 598532,
  strike: 598540,
  shielded: 598541,
  noCompetitor: 598551,
  protected: 598552,
  closedDown: 598553,
  nothingLeft: 598555,
};
/** Tells the server which of the department's cooldowns is meant. */
const STRIKE_COOLDOWN = 1;

const setting = (key: string): number => Number(Config.CompanySystem[key].Value);
const shareText = (percent: number): string => text(TEXT.share, lumo.Utils.ConvertNumberCommon(percent));

/** The marketing team wears a competitor's satisfaction down; without any, the shop leaves the map. */
export class StrikeShopPanel extends RobbedShopBaseView<StrikeTarget> {
  m_canStrike = false;
  /** The satisfaction that was last shown, in percent. */
  m_preProgress: number | undefined;
  /** The last strike has closed the shop down, and the player has not been told yet. */
  private isClosedDown = false;

  constructor(target: StrikeTarget) {
    super(target, lumo.RobbedCommand.refresh_StrikeShopPanel, 'Robbed/StrikeShopPanelSkin');
    // A count that is still running must not go on writing to the label after the panel has ended.
    this.atEnd(() => lumo.UIAnimUtil.removeAction(this.m_animLbl));
  }

  get m_clickStrike(): boolean {
    return isWaiting(ConfigProto.GReqShopStrike);
  }

  /** After a lost battle the replay does not call back. */
  override onrefresh(): void {
    // A closed shop is not drawn again: the refresh stands in for the end of the fight. onFightEnd
    // clears the flag, so the message comes once even if both paths reach it.
    if (this.isClosedDown) this.later(this.onFightEnd);
    else super.onrefresh();
  }

  protected override askOtherSide(): void {
    RobbedModule.requestStrikeDefendInfo(this.shop.building_id);
  }

  override getTeamString(nick: string): [own: string, other: string] {
    return [text(TEXT.ownTeam), rich(TEXT.otherTeam, nick)];
  }

  protected override get department(): DepartmentType {
    return DepartmentType.Marketing;
  }

  override onClickMyTeam(): void {
    notify(lumo.RobbedCommand.RobbedMarketingView);
  }

  getStrikeCash(): number {
    const { building_type, scale_size, level } = this.shop;
    const size = lumo.ConfigBuildingSize.GetConfigByKey(building_type, scale_size)!;
    // The price depends on the shop's type, size and level, and on a configured share, so it can
    // differ from shop to shop.
    const [type, share] = [Config.BuildingShop[building_type], setting('Shop_Strike_Cost_Rate')];
    return strikeGold(type, size, Config.BuildingShopLevel[level], share, Config.Exchange.ShopStrikeCash_Gold);
  }

  isProtected(): boolean {
    // Missing information about the other company counts as no strikes. The limit itself already
    // protects: with a setting of 5, a count of 4 may be struck and 5 may not.
    return (this.robbed_role_info?.shop_strike_num ?? 0) >= setting('Shop_Strike_Protect_Num');
  }

  protected override updateNormalInfo(other: OtherSide): void {
    const isProtected = this.isProtected();
    // This has to run before the button is drawn, because it sets the m_preProgress that the
    // button's last argument reads.
    this.updateCondition(other);
    this.showButton(isProtected ? TEXT.shielded : TEXT.strike, 'Blue', isProtected || !this.m_preProgress);
    this.cost.price = { money: MoneyTypeConfig.MTC_GOLD, amount: this.getStrikeCash(), reason: MoneyEvent.StrikeCosts };
    // The two tips exclude each other: a protected shop shows the warning in place of the cost.
    this.label_tip.visible = isProtected;
    this.m_gpTip.visible = !isProtected;
  }

  updateCondition({ strike_competive }: OtherSide): void {
    const { UIAnimUtil } = lumo;
    this.m_canStrike = Boolean(strike_competive);
    this.m_pCondition.clearItems();
    this.showCondition(text(TEXT.competes), this.m_canStrike);

    const { satisfaction, building_type } = this.shop;
    // Satisfaction 50 of a maximum of 200 gives 25 percent. Anything above the maximum is capped,
    // so the meter does not go past 100.
    const share = Math.min((100 * satisfaction) / Config.BuildingShop[building_type].SatisfactionMax, 100);
    // On the first draw nothing is stored, so both values are equal and nothing is animated.
    // Later, a fall from 60 to 45 starts the label at 60 and counts down to 45. A stored 0 is
    // treated like no value.
    const before = this.m_preProgress || share;
    // The setting is divided by ten and rounded down, so 55 would be shown as 5.
    const harm = text(TEXT.harm, Math.floor(setting('Shop_Strike_Satisfaction_Down') / 10));
    // The old count is stopped before the text is set, or its next step would overwrite the new
    // value.
    UIAnimUtil.removeAction(this.m_animLbl);
    this.m_animLbl.text = shareText(before);
    this.m_pEffects.clearItems();
    for (const line of [harm, text(TEXT.end)]) this.m_pEffects.appendEff(line);
    this.wear.progress = [share, 100];
    this.m_preProgress = share;
    if (share !== before) UIAnimUtil.DoMoneyValue(this.m_animLbl, before, share, 1, shareText);
  }

  protected override get cooldown(): number {
    return lumo.DepartmentData.GetDepartmentCDTime(DepartmentType.Marketing);
  }

  protected override get clearingPrice(): number {
    return clearingGold(this.cooldown, Config.Exchange.MarketingCd_Gold);
  }

  override onSpeedClick(): void {
    this.payForClearing(MoneyEvent.StrikeCDCosts, () => this.clearCooldown(DepartmentType.Marketing, STRIKE_COOLDOWN));
  }

  override onClickBtn(): void {
    const { MessageTip } = lumo;
    // The order decides what the player is told: the cooldown leads to the speed-up first, then
    // come protection, the missing competitor and a shop with nothing left. The pending request is
    // checked last and ends the tap silently, so one answer is awaited at a time.
    if (this.cooldown > 0) return this.onSpeedClick();
    if (this.isProtected()) return MessageTip.AddMessageError2Tag(TEXT.protected);
    if (!this.m_canStrike) return MessageTip.AddMessageError2Tag(TEXT.noCompetitor);
    if (!this.m_preProgress) return MessageTip.AddMessageError2Tag(TEXT.nothingLeft);
    if (this.asksForTeam() || this.m_clickStrike) return;
    const strike = (): void => RobbedModule.strike(this.shop).for(this, (answer) => this.onRequestStrike(answer));
    // The request is handed over as a callback and goes out only when the money check calls it.
    this.IsEnoughMoney(MoneyTypeConfig.MTC_GOLD, this.getStrikeCash(), strike, '', MoneyEvent.StrikeCosts);
  }

  onRequestStrike({ battle }: GResShopStrike): void {
    // This reads the shop and not the answer, so the shop must already carry its new satisfaction
    // here. The flag is set before the replay starts, because the end of the replay depends on it.
    this.isClosedDown = this.shop.satisfaction <= 0;
    this.visible = !this.isClosedDown;
    this.OnFightStart(battle, lumo.AthleticeVsView.PT_STRIKE);
  }

  override onFightEnd(): void {
    // A shop that survived the strike leaves the panel open, and there is nothing to announce.
    if (!this.isClosedDown) return;
    this.isClosedDown = false;
    lumo.UpManager.close();
    lumo.MessageTip.AddMessageInfo2Tag(TEXT.closedDown);
  }
}
