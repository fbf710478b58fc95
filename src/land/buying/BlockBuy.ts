/*
 * Shows a free block with its population, price and quotas, and buys it. The server's answer is
 * turned into `price`, on which the price line, the quota display and the refusal all depend.
 * Terms are redrawn whenever the purse or company data is reported as updated. A purchase passes
 * through the refusal, then the money check, then the request, and ends by returning to the map.
 * Should the block get an owner while the window is open, the block's information is called for
 * instead.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import type { TileGID } from '../../core/TileGID.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { GResLandBuyInfo } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { isWaiting } from '../../net/request.ts';
import { returnToMap } from '../../ui/panel/closeWindow.ts';
import { LandPanel } from '../block/LandPanel.ts';
import { areaQuota, companyQuota, isFull } from '../block/limits.ts';
import { blockPrice, type LandPrice } from './prices.ts';

const TEXT = {
  place: 599012,
  people: 599017,
  price: 599022,
  beyondLimit: 599028,
  clanLandLevel: 599029,
  companyFull: 599049,
  areaFull: 599050,
};
const PRICE_COLOUR = { met: '#C66524', unmet: '#FF0000' };

/** Sells the tapped block. */
export class BlockBuy extends LandPanel<TileGID> {
  declare lblMapName: Label;
  declare lblAreaName: Label;
  declare lblAreaPeo: Label;
  declare lblTweenPeo: Label;
  declare mapBlockLbl: Label;
  declare lblCost: Rich;
  declare BtnBuy: ComButton;

  /** Null until the server has told of the block. */
  private price: LandPrice | null = null;

  constructor(protected readonly tile: TileGID) {
    super(tile);
    this.initApp('sceneOper/BlockBuySkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.BtnBuy, this.buy);
    this.hear(lumo.MenuCommand.UPDATEINFO, this.showTerms);
    // A refresh that leaves the block without an owner changes nothing and the listener stays.
    // Once somebody owns it, the listener ends before BLOCK_INFO is sent, so that a further
    // refresh cannot call for the same information twice.
    const stopHearing = this.hear(lumo.SceneOperCommand.BLOCK_LAND_REFRESH, () => {
      const { BlockData, RoleData } = lumo;
      const owner = BlockData.getBlockData(this.tile)?.roleInfo.rid;
      // News of the player's own purchase may come before its answer, which ends this.
      if (!owner || (owner === RoleData.RoleID && isWaiting(ConfigProto.PRO_REQ_LANDBUY))) return;
      stopHearing();
      notify(lumo.SceneOperCommand.BLOCK_INFO, this.tile);
    });
    this.atEnd(() => (lumo.SceneData.isClickBlock = false));
    // The answer may take a while, so onrefresh fills in at once what is known without it;
    // showInfo adds the rest later.
    this.askPrice();
    this.onrefresh();
  }

  override onrefresh(): void {
    const mapName = lumo.Utils.getMapName();
    this.lblMapName.text = text(TEXT.place, mapName, this.tile.col, this.tile.row);
    this.lblAreaName.text = mapName;
    this.showTerms();
    this.showGuideWithType(lumo.GuideUI.BlockBuy);
  }

  /** Blocks of the town that are paid in silver do not count against the company's limit. */
  private get dreamIslandCostType(): number | undefined {
    // Undefined outside the town and also before the price is known, so until the answer comes a
    // town block is treated like one that counts against the company's limit.
    return lumo.SceneData.MapType === lumo.AppConfig.MAP_TOWN ? this.price?.money : undefined;
  }

  private askPrice(): void {
    lumo.SceneOperModel.getLandBuyInfo(this.tile).for(this, { shows: (info) => this.showInfo(info) });
  }

  private showInfo(info: GResLandBuyInfo): void {
    const { Utils } = lumo;
    this.lblAreaPeo.text = text(TEXT.people, Utils.ConvertNumberCommon(info.basic_population));
    this.lblTweenPeo.text = Utils.ConvertNumberCommon(info.total_population);
    // Set before showTerms, since both the price line and the counts read it. Null means that no
    // price applies to this block, and the button then carries the reason.
    this.price = blockPrice(lumo.SceneData.MapType, info.buy_land_cost);
    this.BtnBuy.whyNot = this.price ? null : text('refused.noLand');
    this.showTerms();
  }

  /** They follow the purse, and the lands that the company has. */
  private showTerms(): void {
    this.showPrice();
    this.showCounts();
  }

  private showPrice(): void {
    if (!this.price) return;
    const { MoneyManager, Utils } = lumo;
    const { money, amount } = this.price;
    // A price of 0 counts as met without asking the purse.
    const colour = !amount || MoneyManager.CheckMoney(money, amount) ? PRICE_COLOUR.met : PRICE_COLOUR.unmet;
    const isSilver = money === MoneyTypeConfig.MTC_SILVER;
    // Just silver in the town can appear as the plain number; other prices are shortened by
    // ConvertNumberCommon.
    const figure = isSilver && this.dreamIslandCostType ? amount : Utils.ConvertNumberCommon(amount);
    const coin = isSilver ? Utils.getRichSilver() : Utils.getRichCash();
    this.lblCost.text = rich(TEXT.price, markup(coin), markup(`<color=${colour}>${figure}</color>`));
  }

  private showCounts(): void {
    const { AppConfig, SceneData } = lumo;
    const { MapType: map, clanId, visitId } = SceneData;
    const [inTown, inClan] = [map === AppConfig.MAP_TOWN, map === AppConfig.MAP_CITY_E];
    const area = areaQuota(map);
    // Null when the company may hold land here. Otherwise the text takes the place of the area's
    // count, which is hidden below.
    const barred = clanLandRefusal();
    this.mapBlockLbl.text = barred ?? '';
    this.mapBlockLbl.visible = barred !== null;
    this.grpCompanyCount.visible = !inClan && !(inTown && visitId > 0);
    this.grpAreaCount.visible = !inTown && !(inClan && clanId > 0) && barred === null;
    this.showQuota(this.CompanyNumCount, companyQuota());
    this.showQuota(this.AreaNumCount, area);
    // A limit of 0 stands for no limit at all, as it does in refusal, so a count against it would
    // mislead.
    this.AreaNumCount.visible = area.limit !== 0;
    // Matches the exemption in refusal: a town block paid in silver is not held to the company's
    // limit, so its count and the button beside it give way to a line saying so.
    if (this.dreamIslandCostType !== MoneyTypeConfig.MTC_SILVER) return;
    this.CompanyNumCount.visible = this.BtnCompanyUp.visible = false;
    this.lblComByName.text = text(TEXT.beyondLimit);
  }

  /**
   * Gives the first reason against buying, or null. Visiting comes first, then the company's
   * limit, the clan's level rule and last the area's limit. A company with 5 blocks and a limit of
   * 5 is refused, because the new block would be the sixth.
   */
  private refusal(): string | null {
    const { SceneData } = lumo;
    const map = SceneData.MapType;
    if (this.visitRefusal) return this.visitRefusal;
    const counts =
      Config.District[map]?.IsCompanyBuyLand === 1 && this.dreamIslandCostType !== MoneyTypeConfig.MTC_SILVER;
    if (counts && SceneData.GetUserBlockCount() >= companyQuota().limit) return text(TEXT.companyFull);
    const area = areaQuota(map);
    return clanLandRefusal() ?? (area.limit !== 0 && isFull(area) ? text(TEXT.areaFull) : null);
  }

  /**
   * Without a price the tap asks the server again. Refusals come before the money check, so that
   * nobody is asked about money for a block they may not have. The request carries the very price
   * that was checked, even if a newer one arrives meanwhile.
   */
  private buy(): void {
    const { DotUtils, MessageTip, MoneyManager, RoleDot, SceneOperModel } = lumo;
    if (!this.price) return this.askPrice();
    const refusal = this.refusal();
    if (refusal !== null) return MessageTip.AddMessageError(refusal);
    const { money, amount } = this.price;
    MoneyManager.MoneyCheck(money, amount, MoneyEvent.LandBuy, () => {
      DotUtils.sendTPBuyLandDot(RoleDot.D_BTN_BUY_LAND);
      SceneOperModel.landBuy(this.tile, money, amount).for(this, () => void returnToMap(this));
    });
  }
}

/** In the clan's district: from which level on a company may hold land there, if it may not yet. */
function clanLandRefusal(): string | null {
  const { AppConfig, RoleData, SceneData } = lumo;
  // A level that the table lacks gives undefined, which is not above 0, so such a company is
  // barred as well.
  if (SceneData.MapType !== AppConfig.MAP_CITY_E || Config.CompanyLevel[RoleData.CompanyLevel]?.ClanLand > 0)
    return null;
  // Whole-number keys are walked in rising order, so this finds the lowest level that allows land.
  // With ClanLand 0, 0, 2, 3 for levels 1 to 4 the text names level 3.
  const first = Object.values(Config.CompanyLevel).find(({ ClanLand }) => ClanLand > 0);
  return text(TEXT.clanLandLevel, first?.CompanyLv ?? 0);
}
