/*
 * Shows the island at IslandsModel.curLocation and sends what its two buttons ask for. Each
 * refresh goes through fill, which settles the area from the coordinates first, because the level
 * needed, the gains and the price of protection come from it. The owner follows, then the shield.
 * protectEndTime is shared by the shield, the countdown and the refusal to seize a protected
 * island. The player's own island uses the same card: isClickMyScaleIsland switches the captions,
 * the price and what the second button does.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import type { Row } from '../../../core/tables/Config.ts';
import { rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { IslandLocation } from '../../../map/boards/IslandBoardItem.ts';
import type { IslandOwner } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { UpgradeCom } from '../../../ui/upgrade/UpgradeCom.ts';
import { Countdown } from '../../../ui/pieces/Countdown.ts';
import { protectionPrice, ringOf } from '../formulas.ts';

const TEXT = {
  firstArea: 726011,
  nobody: 726302,
  population: 726304,
  social: 726305,
  experience: 726306,
  conditions: 726311,
  needsLevel: 726312,
  effects: 726321,
  protects: 726322,
  levelTooLow: 726324,
  furtherOut: 726325,
  visit: 726351,
  goHome: 726352,
  seize: 726353,
  buyProtection: 726382,
  isProtected: 726383,
  minutes: 719007,
};

/** Unlike the model, the card counts whatever lies in no other area to the middle one. */
function areaAt({ islandX, islandY }: IslandLocation): Row<'MapDubaiArea'> {
  const { MapDubaiArea } = lumo.Config;
  const ring = ringOf(islandX, islandY);
  // Both ends of the range count: a row from 2 to 4 holds rings 2, 3 and 4. Area 0 is kept out of
  // the search because it is the fallback below.
  const holds = ({ AreaID, RangeStart, RangeEnd }: Row<'MapDubaiArea'>) =>
    AreaID > 0 && RangeStart <= ring && ring <= RangeEnd;
  // Row 0 has to exist in the table, since the assertion hides its absence from the type checker.
  return Object.values(MapDubaiArea).find(holds) ?? MapDubaiArea[0]!;
}

/**
 * The division is not rounded: 540 seconds pass on 9, and 90 pass on 1.5.
 */
const inMinutes = (seconds: number): string => text('islands.minutes', seconds / 60, text(TEXT.minutes));

/** The card of an island on the overview: what its waters bring, who holds it, and how to take or keep it. */
export class RobIslandView extends BasePanel {
  declare lblArea: Label;
  declare head: RoleHead;
  declare lblOwner: Label;
  declare lblServer: Label;
  declare grpShield: Group;
  declare protection: Countdown;
  declare lblPopulation: Label;
  declare lblSocial: Label;
  declare lblExperience: Label;
  declare conditions: UpgradeCom;
  declare effects: UpgradeCom;
  declare grpFights: Group;
  declare lblFights: Label;
  declare btnVisit: ComButton;
  declare btnSeize: ComButton;

  /**
   * Filled by fill once there is a curLocation; the price, the questions and the checks before a
   * seizure rely on it.
   */
  private areaConfig!: Row<'MapDubaiArea'>;
  /**
   * Seconds on the server's clock; 0 stands for no protection.
   */
  private protectEndTime = 0;

  constructor() {
    super();
    this.initApp('sceneOper/island/RobIslandView');
  }

  override onCreate(): void {
    super.onCreate();
    const { IslandsCommand, IslandsModel, MapCommand, Utils } = lumo;
    this.conditions.setTitle(text(TEXT.conditions));
    this.effects.setTitle(text(TEXT.effects));
    for (const list of [this.conditions, this.effects]) list.setIconRes('FCommon_PointSC_png');
    this.protection.format = Utils.formatTime;
    // When the countdown ends, the same check runs again and takes the shield away, without
    // waiting for news from the server.
    this.listen(this.protection, Countdown.END, this.showProtection);
    // Both taps read the model when they happen, so they follow the island that is current then
    // and not the one at creation.
    this.tap(this.btnVisit, () => IslandsModel.visit(IslandsModel.curLocation!, 3, 3, 520, -85));
    this.tap(this.btnSeize, () => (IslandsModel.isClickMyScaleIsland ? this.protect() : this.seize()));
    this.hear(IslandsCommand.IslandGrabEnd_Refresh, this.fill);
    // After a won fight the card opens before the overview has heard who lies where.
    this.hear(MapCommand.MAP_SHOW_SCALE_ISLAND, this.fill);
    // Draws what is known at once. Only then is the owner looked up, and asked for again if the
    // list has no entry for this island.
    this.fill();
    if (!this.owner) IslandsModel.askOwnersAgain();
  }

  private fill(): void {
    const { Config, IslandsModel } = lumo;
    const { curLocation, isClickMyScaleIsland: isOwn } = IslandsModel;
    if (!curLocation) return;
    this.areaConfig = areaAt(curLocation);
    this.showArea();
    this.showOwner();
    // Has to come after showOwner, which takes a time from the list of owners. For the player's
    // own island the model's own time wins, and showProtection then draws from it.
    if (isOwn) this.protectEndTime = IslandsModel.protect_time;
    this.showProtection();

    const daily = Number(Config.System.Map_Dubai_Rob_Times_Perday?.Value);
    this.grpFights.visible = !isOwn;
    // With 5 fights a day and 2 used it reads 3/5. The lower bound keeps a count above the daily
    // number at 0/5.
    this.lblFights.text = `${Math.max(0, daily - IslandsModel.rob_times)}/${daily}`;
    this.btnVisit.text = text(isOwn ? TEXT.goHome : TEXT.visit);
    this.btnSeize.text = text(isOwn ? 'islands.protect' : TEXT.seize);
    // The price depends on the area and on how often protection was bought, so it is set anew with
    // each fill. Null takes it off the button when the card shows someone else's island.
    this.btnSeize.price = isOwn ? { money: MoneyTypeConfig.MTC_GOLD, amount: this.price } : null;
  }

  private showArea(): void {
    const area = this.areaConfig;
    // Without a district row the side is 1, which leaves the population of a single cell.
    const side = lumo.Config.District[lumo.AppConfig.MAP_ISLAND]?.LandRadiationSize ?? 1;
    // The names of the areas are consecutive texts: area 2 takes 726011 + 2 = 726013.
    this.lblArea.text = text(TEXT.firstArea + area.AreaID);
    // The addition counts per cell of a square: 100 with a side of 3 makes 900.
    this.lblPopulation.text =
      text(TEXT.population) + lumo.Utils.ConvertNumberCommon(area.PopulationAddition * side * side);
    this.lblSocial.text = text(TEXT.social, area.SocialTimes);
    this.lblExperience.text = text(TEXT.experience, area.ExperiencePerDay);
    // The card is filled more than once while open, so both lists are emptied first; otherwise
    // their lines would pile up.
    this.conditions.clearItems();
    const isLargeEnough = lumo.RoleData.CompanyLevel >= area.NeedCompanyLevel;
    this.conditions.appendItem(rich(TEXT.needsLevel, area.NeedCompanyLevel), isLargeEnough, true, true, null, false);
    this.effects.clearItems();
    this.effects.appendEff(rich(TEXT.protects, inMinutes(area.FightProtectTime)));
  }

  /** Undefined while nobody has told. */
  private get owner(): IslandOwner | undefined {
    const { curLocation: at, scaleIslandMapData } = lumo.IslandsModel;
    // Without a curLocation the first comparison is made against undefined and fails, so islandY
    // is not read from a missing place.
    return scaleIslandMapData.find((one) => one.island_x === at?.islandX && one.island_y === at.islandY);
  }

  private showOwner(): void {
    const { owner } = this;
    // Until the owner is known, the labels and protectEndTime stay as they were.
    if (!owner) return;
    const { head, rid, head_url, hanger_id, owner_nick, server_name, protect_time } = owner;
    // An empty owner_nick marks an island that nobody holds. It then gets no head, no server line
    // and no protection, whatever else the entry carries.
    this.head.role = { head: owner_nick ? head : null, rid, head_url: head_url?.length, hanger_id };
    this.lblOwner.text = owner_nick || text(TEXT.nobody);
    this.lblServer.text = owner_nick ? server_name : '';
    this.lblServer.visible = Boolean(owner_nick);
    this.protectEndTime = owner_nick ? protect_time : 0;
  }

  private get isProtected(): boolean {
    // Strictly later than now: at the very second of the end the island is open again.
    return this.protectEndTime > lumo.Utils.getServerTime();
  }

  private showProtection(): void {
    this.grpShield.visible = this.isProtected;
    this.protection.until = this.isProtected ? this.protectEndTime : null;
  }

  private get price(): number {
    const prices = lumo.Config.MapDubaiProtectBasicCost ?? [];
    return protectionPrice(prices, lumo.IslandsModel.protect_buy_times, this.areaConfig);
  }

  private protect(): void {
    const { IslandsModel, MoneyManager, UpManager } = lumo;
    const { myIslandLocation: own, protect_buy_times } = IslandsModel;
    if (!own) return;
    // Read once, so that the sum in the question is also the sum checked after the player agrees,
    // even if the card is filled again meanwhile.
    const { price } = this;
    // The request carries the count of purchases from which that price was worked out.
    const buy = (): void => IslandsModel.GReqIslandBuyProtectTime(own.islandX, own.islandY, protect_buy_times);
    UpManager.dialog(rich(TEXT.buyProtection, price, inMinutes(this.areaConfig.BuyProtectTime)), (isAgreed) => {
      if (isAgreed) MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, price, MoneyEvent.PokerRestart, buy);
    });
  }

  /** The fights of the day are the server's to count. */
  private seize(): void {
    const { IslandsModel, MessageTip, RoleData } = lumo;
    const { curLocation: target, myIslandLocation: own } = IslandsModel;
    if (!target || !own) return;
    // The first reason that applies is the one told: level, then area, then protection. A target
    // may lie in the area of the player's own island or in one with a lower AreaID: from area 1,
    // area 2 is refused and area 0 is not.
    if (RoleData.CompanyLevel < this.areaConfig.NeedCompanyLevel) MessageTip.AddMessageInfo(text(TEXT.levelTooLow));
    else if (this.areaConfig.AreaID > areaAt(own).AreaID) MessageTip.AddMessageInfo(text(TEXT.furtherOut));
    else if (this.isProtected) MessageTip.AddMessageInfo(text(TEXT.isProtected));
    else IslandsModel.GReqIslandReclamationRob(target.islandX, target.islandY);
  }
}
