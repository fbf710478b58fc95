import { IMiniMapType } from '../../core/shared/mapTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { MapListsInfo } from '../../map/blocks/MapListsInfo.ts';
import type { GResLandInfo } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import { FouceBuyState } from '../model/BlockData.ts';
import { RemoveType } from '../RemoveType.ts';
import type { BlockPreview } from './BlockPreview.tsx';
import { LandPanel } from './LandPanel.ts';
import { areaQuota, companyQuota } from './limits.ts';

const TEXT = {
  people: 599017,
  clanLand: 599026,
  decorate: 599030,
  build: 599032,
  competition: 599035,
  takeOver: 599038,
  publicStands: 599999,
  nowhereToMove: 598732,
  pledged: 740481,
  go: 720255,
};
/** A shop of this size leaves no room around it. */
const LARGEST_SHOP = 3;
const REPAY_TAB = 2;

/** Whose a block is and what it is worth, with the ways to all that can be done with it. */
export class BlockInfo extends LandPanel {
  declare preview: BlockPreview;
  declare lblNick: Label;
  declare lblBlockWorth: Label;
  declare lblAreaPeo: Label;
  declare lblExtendPeo: Label;
  declare BtnBuild: ComButton;
  declare BtnView: ComButton;
  /** The owner's card. */
  declare BtnDiscard: ComButton;
  declare GroupRemoveBtn: Group;
  declare GroupMoveBtn: Group;

  /** Buildings' windows, which have this for a tab, are opened with the building. */
  protected readonly tile = lumo.SceneOperModel.tileGid;
  private readonly isFromMap = lumo.SceneData.isClickBlock && lumo.BlockData.isOnShownMap(this.tile);
  private info: GResLandInfo | null = null;
  /** Whose the block was when the information was asked for. */
  private owner?: number;

  constructor() {
    super();
    this.initApp('sceneOper/BlockInfoSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.BtnBuild, this.build);
    this.tap(this.BtnView, this.compare);
    this.tap(this.BtnDiscard, () => this.block && notify(lumo.RoleCommand.ROLE_CARDINFO, this.block.roleInfo.rid));
    this.tap(this.GroupRemoveBtn, this.remove, { spring: true });
    this.tap(this.GroupMoveBtn, this.move, { spring: true });
    this.hear(lumo.SceneOperCommand.BLOCK_INFO_REFRESH, this.show);
    this.hear(lumo.SceneOperCommand.BLOCK_LAND_REFRESH, this.followOwner);
    // Land that is taken from the player has news of its own.
    this.hear(lumo.ShopCommand.refresh_shop_removed, this.followOwner);
    this.atEnd(() => (lumo.SceneData.isClickBlock = false));
    this.show();
    this.showGuideWithType(lumo.GuideUI.BlockInfo);
    if (!this.block || !lumo.BlockData.isOnShownMap(this.tile)) this.askBlock();
    this.askInfo();
  }

  override onrefresh(): void {
    this.show();
    // Another block out of view may have been looked at meanwhile.
    if (!this.block) this.askBlock();
    this.showGuideWithType(lumo.GuideUI.BlockInfo, null, false);
  }

  private get block(): MapListsInfo | null {
    return lumo.BlockData.getBlockData(this.tile);
  }

  private get isOwn(): boolean {
    return this.block?.roleInfo.rid === lumo.GameData.rid;
  }

  private get shop() {
    return this.block?.buildings.find(({ building_type }) => Config.BuildingShop[building_type]);
  }

  private holds(kind: BuildingType): boolean {
    const { buildings = [] } = this.block ?? {};
    return buildings.some(({ building_type }) => lumo.ConfigBuildingShop.GetShopClassify(building_type) === kind);
  }

  /** Whether this is a tab of the window of a building that stands here, and no window of the block's own. */
  private get isBuildingsTab(): boolean {
    const [current] = lumo.BlockData.getCurrentBuildingData() ?? [];
    return this.block?.buildings.some(({ building_id }) => building_id === current?.building_id) ?? false;
  }

  private followOwner(): void {
    this.show();
    if (this.block?.roleInfo.rid !== this.owner) this.askInfo();
  }

  // ── Asking ─────────────────────────────────────────────────────────────────────────────────────────────────────

  private askBlock(): void {
    lumo.SceneOperModel.getLandRefresh(this.tile).for(this, {
      shows: (refresh) => {
        lumo.BlockData.takeRefresh(this.tile, refresh);
        this.show();
        this.keepPeople();
      },
    });
  }

  private askInfo(): void {
    const { IslandsModel, SceneOperModel } = lumo;
    const { tile } = this;
    this.owner = this.block?.roleInfo.rid;
    if (!tile.island || IslandsModel.isMyIsland(tile.island)) {
      return SceneOperModel.getLandInfo(tile).for(this, { shows: (info) => this.showInfo(info) });
    }
    const asked = SceneOperModel.getIslandLandInfo(tile.island, tile);
    asked.for(this, { shows: ({ landInfo }) => landInfo && this.showInfo(landInfo) });
  }

  // ── Showing ────────────────────────────────────────────────────────────────────────────────────────────────────

  private show(): void {
    const { block } = this;
    if (block) this.preview.show(block.buildings, this.isOwn);
    this.showButtons();
    this.showCounts();
  }

  private showInfo(info: GResLandInfo): void {
    const { ConvertNumberCommon } = lumo.Utils;
    this.info = info;
    this.lblAreaPeo.text = text(TEXT.people, ConvertNumberCommon(info.basic_population));
    this.lblExtendPeo.text = text(TEXT.people, ConvertNumberCommon(info.total_population));
    this.lblBlockWorth.text = ConvertNumberCommon(info.land_valuation);
    this.lblNick.text = info.nick || text('land.noOwner');
    this.showButtons();
    this.keepPeople();
  }

  /** For the building's move. The block and its figures are told one after the other, in either order. */
  private keepPeople(): void {
    if (this.info && this.isBuildingsTab) lumo.BlockData.refreshTotalPopulation(this.info.total_population);
  }

  private showButtons(): void {
    const { AppConfig, BlockData, ConfigMap } = lumo;
    const { block, isOwn, shop } = this;
    if (!block) return;
    const { mapType } = this.tile;
    const isCivic = this.holds(BuildingType.Public) || this.holds(BuildingType.Official);
    this.BtnBuild.visible = isOwn && this.isFromMap && !isCivic && shop?.scale_size !== LARGEST_SHOP;
    this.BtnBuild.text = text(shop ? TEXT.decorate : TEXT.build);
    this.BtnView.visible = !isCivic && (isOwn || ConfigMap.GetMapIsCouldFouceBuy(mapType));
    this.BtnView.text = text(isOwn ? TEXT.competition : TEXT.takeOver);
    this.BtnView.currentState = isOwn ? 'Blue' : 'Yellow';
    this.BtnView.gray = !isOwn && BlockData.InitFouceBuyState(this.tile) !== FouceBuyState.Possible;
    this.BtnDiscard.visible = !isOwn && mapType !== AppConfig.MAP_ISLAND && block.roleInfo.rid > 0;
    this.GroupRemoveBtn.visible = this.removeType !== RemoveType.REMOVE_NONE;
    this.GroupMoveBtn.visible = isOwn && this.isBuildingsTab;
  }

  private get removeType(): RemoveType {
    const { MAP_CITY_E, MAP_ISLAND, MAP_TOWN } = lumo.AppConfig;
    if (!this.isOwn) {
      const { info, tile } = this;
      const mayReset = tile.mapType === MAP_CITY_E && info && lumo.ClanInfo.canRemoveBlock(info.clan_position);
      return mayReset ? RemoveType.REMOVE_OTHER : RemoveType.REMOVE_NONE;
    }
    if (this.block?.buildings.length) return RemoveType.REMOVE_ALL_BUILDING;
    const isForGood = this.tile.mapType === MAP_TOWN || this.tile.mapType === MAP_ISLAND;
    return isForGood ? RemoveType.REMOVE_NONE : RemoveType.REMOVE_BLOCK;
  }

  private showCounts(): void {
    const { MAP_CITY_E, MAP_TOWN } = lumo.AppConfig;
    const { mapType } = this.tile;
    const isCounted = this.isOwn && mapType !== MAP_TOWN;
    const inClan = mapType === MAP_CITY_E;
    this.grpCompanyCount.visible = isCounted;
    this.grpAreaCount.visible = isCounted && !inClan;
    this.BtnCompanyUp.visible = !inClan;
    if (!isCounted) return;
    if (inClan) this.lblComByName.text = text(TEXT.clanLand);
    this.showQuota(this.CompanyNumCount, inClan ? areaQuota(mapType) : companyQuota());
    this.showQuota(this.AreaNumCount, areaQuota(mapType));
  }

  // ── Buttons ────────────────────────────────────────────────────────────────────────────────────────────────────

  private build(): void {
    const { DotUtils, RoleDot } = lumo;
    if (this.holds(BuildingType.Public)) return lumo.MessageTip.AddMessageError2Tag(TEXT.publicStands);
    if (this.shop) DotUtils.sendTPBuildEnvDot(RoleDot.D_BTN_ENV);
    else DotUtils.sendTPBuildShopDot(RoleDot.D_BTN_BUILD);
    notify(lumo.SceneOperCommand.BLOCK_BUILD, this.tile);
  }

  /** On an own block its competition, on another's the takeover, which cannot be priced without the block's worth. */
  private compare(): void {
    const { BlockData, SceneOperCommand } = lumo;
    if (this.isOwn) notify(SceneOperCommand.BLOCK_COMPETITION, { tileGid: this.tile });
    else if (this.info) {
      BlockData.CanFouceBuy(this.tile, BlockData.InitFouceBuyState(this.tile), this.info.land_valuation);
    } else this.askInfo();
  }

  private remove(): void {
    const { SceneOperCommand } = lumo;
    const { block, removeType, tile } = this;
    if (!block) return;
    if (removeType === RemoveType.REMOVE_BLOCK) notify(SceneOperCommand.REMOVE_BLOCK, tile);
    else if (removeType === RemoveType.REMOVE_OTHER) {
      notify(SceneOperCommand.REMOVE_OTHER, { tile, nick: this.lblNick.text });
    } else this.clearBlock(block);
  }

  private clearBlock({ buildings }: MapListsInfo): void {
    const { BankCommand, SceneOperCommand, ShopData, UpManager } = lumo;
    const isPledged = buildings.some(({ building_id }) => ShopData.GetShopData(building_id)?.mortgage_time);
    if (!isPledged) return notify(SceneOperCommand.REMOVE_ALL_BUILDING, { tile: this.tile, first: buildings[0] });
    UpManager.offer(text(TEXT.pledged), text(TEXT.go), () => notify(BankCommand.LOAN_PANEL, { index: REPAY_TAB }));
  }

  private move(): void {
    const { BlockData, MessageTip, SceneOperCommand } = lumo;
    const idle = BlockData.getNullBlock(this.tile.mapType, this.tile.serverId, IMiniMapType.Buy);
    const block_list = BlockData.getIsBigPublic() ? BlockData.getCanBigPublicMoveBlock(idle) : idle;
    if (block_list.length) notify(SceneOperCommand.BLOCK_MOVE, { block_list });
    else MessageTip.AddMessageInfo2Tag(TEXT.nowhereToMove);
  }
}
