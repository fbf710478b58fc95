import { atLogout } from '../../core/atLogout.ts';
import { atMidnight } from '../../core/atMidnight.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { notify, rich, text } from '../../core/words.ts';
import { MapClass } from '../../core/MapClass.ts';
import type { Point } from '../../core/platform/mapLayout.ts';
import { lumo } from '../../lumo.ts';
import { query, request, send } from '../../net/request.ts';
import { offerRetry } from '../../ui/windows/offerRetry.ts';
import type { IslandLocation } from '../../map/boards/IslandBoardItem.ts';
import type {
  GResIslandReclamationMessage,
  GResIslandReclamationRob,
  IslandOwner,
  IslandSecretary,
  IslandTile,
  IslandTiles,
} from '../../net/messages.ts';
import { additionOf, ringOf } from './formulas.ts';
import { askForBlock, cellsOf, PERMIT } from './reclamation.ts';

/** Which page of the suite asked for the secretaries: only that one is drawn anew. */
export type SecretaryTag = 'all' | 'gift' | 'level' | 'star';

const TEXT = { exchange: 726055, fewPermits: 726056 };
/** Why there was no fight, by the answer's `result`. */
const NO_FIGHT: Record<number, string | undefined> = {
  1: 'islands.notSetUp',
  2: 'islands.beingSeized',
  3: 'islands.isProtected',
};

/** The player's island and where it lies among the others. */
export class IslandsModel {
  static myIslandLocation: IslandLocation | null = null;
  /** The island that the map is to show, or that was chosen from afar. */
  static curLocation: IslandLocation | null = null;
  /** The island that was touched last. */
  static curClickIsland: IslandLocation | null = null;
  /** How far the islands reach in every direction; null until the first visit. */
  static maxRange: number | null = null;
  static scaleIslandMapData: IslandOwner[] = [];
  private static islandsInView: IslandTile[] = [];
  /** How much larger islands are on their map than in their layout. */
  static readonly scaleX = 2.508;
  static readonly scaleY = 2.498;
  static isClickMyScaleIsland = false;
  static dubai_area = -1;
  /** 0 without a hotel. */
  static hotelLevel = 0;
  static hotel_exp = 0;
  /** Cells of the own island that are unlocked. */
  static landCount = 0;
  static buyCount = 0;
  static rob_times = 0;
  static protect_buy_times = 0;
  static protect_time = 0;
  static IslandSecretaryList: IslandSecretary[] = [];
  /** Gifts given today, and how often more of them were bought. */
  static gift_times = 0;
  static gift_buy_times = 0;
  /** The secretary whom the suite and its pages show. */
  static currentSecretaryType = 1;
  /** The islands were opened early, with permits. */
  static dubai_unlock: boolean | 1 = false;
  /** The museum's buildings by type. */
  static readonly museum_data = new MapClass<{ level: number }>();

  private static places: Map<string, Point> | null = null;

  /** Asks where the player's island is, and enters the map. */
  static enterIsland(mapType: number, row = 3, col = 3, dx = 520, dy = -80): void {
    const { AppConfig, ConfigProto } = lumo;
    // The player may go elsewhere meanwhile.
    const isAwaited = (): boolean => lumo.SceneData.MapType === mapType && !lumo.Utils.getMapObject();
    const enter = (): void => this.enterIsland(mapType, row, col, dx, dy);
    let withdraw: (() => void) | undefined;
    request(
      ConfigProto.GReqIslandReclamationMessage,
      {},
      {
        again: true,
        answered: (island) => {
          withdraw?.();
          this.keepIsland(island);
          this.curLocation ??= this.myIslandLocation!;
          if (!isAwaited()) return;
          if (mapType === AppConfig.MAP_SCALE_ISLAND) lumo.ScaleIslandsMap.enter(this.curLocation);
          else lumo.IsLandsMap.enter(this.curLocation, row, col, dx, dy);
        },
        failed: (why) => {
          // The map before is gone by now.
          if (why === 'disconnected' || !isAwaited()) return;
          withdraw = offerRetry(text('mapFail'), enter);
        },
        // The error may have been meant for another, while the map before was still there.
        reads: () => !withdraw && isAwaited() && enter(),
      },
    );
  }

  private static keepIsland(island: GResIslandReclamationMessage): void {
    this.myIslandLocation = { islandX: island.island_x, islandY: island.island_y };
    this.maxRange = island.max_range;
    this.hotelLevel = island.hotel_level;
    this.landCount = island.unlocked_land_count;
    this.hotel_exp = island.hotel_exp;
    this.rob_times = island.rob_times;
    this.protect_buy_times = island.protect_buy_times;
    this.protect_time = island.protect_time;
    this.buyCount = island.buy_land_count;
  }

  /** The island's figures are told only when asked for. */
  static catchUp() {
    return query(lumo.ConfigProto.GReqIslandReclamationMessage, {}, (island) => {
      this.keepIsland(island);
      this.changeArea();
      notify(lumo.IslandsCommand.MyIslandCenterView_Refresh);
      notify(lumo.IslandsCommand.IslandGrabEnd_Refresh);
    });
  }

  /** The answers come island by island, as news. */
  static getIslandMapData(points: IslandTiles[]): void {
    if (!points.length) return;
    send(lumo.ConfigProto.GReqIslandReclamationLands, { points });
  }

  /** Over a new line: who holds which island has changed, and so may have the player's own. */
  static readOverview(): void {
    if (lumo.SceneData.MapType !== lumo.AppConfig.MAP_SCALE_ISLAND || !this.islandsInView.length) return;
    this.getScaleIslandMapData(this.islandsInView);
    this.catchUp();
  }

  static getScaleIslandMapData(points: IslandTile[]): void {
    const { ConfigProto, MapCommand } = lumo;
    this.islandsInView = points;
    query(ConfigProto.GReqIslandReclamationMap, { point: points }, ({ islandReclamations }) => {
      this.scaleIslandMapData = islandReclamations;
      notify(MapCommand.MAP_SHOW_SCALE_ISLAND, islandReclamations);
    });
  }

  /** The overview itself says nothing of an answer that has failed. */
  static askOwnersAgain(): void {
    this.getScaleIslandMapData(this.islandsInView);
  }

  static visit(island: IslandLocation, row: number, col: number, dx = 0, dy = 0): void {
    const { AppConfig, Utils } = lumo;
    Utils.jumpArea(AppConfig.MAP_ISLAND, row, col, 0, { offsetX: dx, offsetY: dy, owner: { island } });
  }

  /** Follows a link to somebody's island. */
  static jumpToIslandByRid(rid: number, place: { x: number; y: number }): void {
    whereabouts.move();
    request(lumo.ConfigProto.GReqIslandReclamation, { rid }, ({ success, islandX, islandY }) => {
      if (!success) return;
      this.visit({ islandX, islandY }, place.y, place.x);
    });
  }

  // ── Own island ─────────────────────────────────────────────────────────────────────────────────────────────────

  /** Opens a block of the own island for its price. */
  static unlockBlock(blockId: number, row: number, col: number): void {
    askForBlock(blockId, () => {
      const { ConfigProto, MapCommand } = lumo;
      const open = (): void => notify(MapCommand.MAP_UNLOCK_BLOCK, { row, col });
      const answered = (): void => {
        this.landCount += cellsOf(blockId);
        open();
      };
      const reads = (): void => {
        const before = this.landCount;
        this.catchUp().for({}, () => this.landCount > before && open());
      };
      request(ConfigProto.GReqIslandReclamationUnlock, { block_id: blockId }, { answered, reads });
    });
  }

  /** Offers to make the missing material from permits. */
  static tipsCombineAptitude(have: number, need: number): void {
    const missing = need - have;
    const permits = missing * Number(lumo.Config.Item[PERMIT]?.Value);
    lumo.UpManager.dialog(rich(TEXT.exchange, permits, missing), (isAgreed) => {
      if (!isAgreed) return;
      if (permits <= lumo.BagData.GetNum(PERMIT)) this.GReqIslandUnlockItemExchange(missing);
      else lumo.MessageTip.AddMessageInfo(text(TEXT.fewPermits));
    });
  }

  /** Makes the material that opening land takes. */
  static GReqIslandUnlockItemExchange(count: number): void {
    const answered = (): void => notify(lumo.MapCommand.MAP_AREA_REFRESH);
    request(lumo.ConfigProto.GReqIslandUnlockItemExchange, { num: count }, answered);
  }

  static GReqIslandUnlock(): void {
    const answered = (): void => {
      this.dubai_unlock = true;
      notify(lumo.MapCommand.MAP_AREA_REFRESH);
    };
    request(lumo.ConfigProto.GReqIslandUnlock, {}, { answered, reads: () => lumo.RoleData.reload() });
  }

  static isOpenDubaiHotel(): boolean {
    const { Config, RoleData } = lumo;
    const isLarge = RoleData.CompanyLevel >= Number(Config.System.Map_Dubai_Open_Level?.Value);
    return (isLarge && this.hotelLevel > 0) || Boolean(this.dubai_unlock);
  }

  /** The area that the own island lies in by now. */
  static changeArea(): void {
    this.dubai_area = this.myIslandLocation ? this.areaOf(this.myIslandLocation) : -1;
  }

  /** Areas are rings around the middle; -1 outside all of them. */
  static areaOf({ islandX, islandY }: IslandLocation): number {
    const ring = ringOf(islandX, islandY);
    const areas = Object.values(lumo.Config.MapDubaiArea).sort((a, b) => a.AreaID - b.AreaID);
    return areas.find(({ RangeStart, RangeEnd }) => RangeStart <= ring && ring <= RangeEnd)?.AreaID ?? -1;
  }

  static isMyIsland({ islandX, islandY }: IslandLocation): boolean {
    return islandX === this.myIslandLocation?.islandX && islandY === this.myIslandLocation.islandY;
  }

  /** The middle of a cell on its island. The first call enlarges the layout itself, once for all its readers. */
  static getTilePos(col: number, row: number): Point | undefined {
    this.places ??= this.enlargeLayout();
    return this.places.get(`${col}_${row}`);
  }

  private static enlargeLayout(): Map<string, Point> {
    const { ISLAND_TILECOORDINATE, ISLAND_VERTICES } = lumo.AppConfig;
    return new Map(
      ISLAND_TILECOORDINATE.map((point, i) => {
        [point[0], point[1]] = [Math.ceil(point[0] * this.scaleX), Math.ceil(point[1] * this.scaleX)];
        const [col, row] = ISLAND_VERTICES[i];
        return [`${col}_${row}`, point];
      }),
    );
  }

  // ── Hotel and museum ───────────────────────────────────────────────────────────────────────────────────────────

  static GReqUpgradeDubaiHotel(): void {
    const answered = (): void => {
      this.hotelLevel++;
      this.hotel_exp -=
        lumo.GameConfig.selectOne('MapDubaiHotel', { HotelLevel: this.hotelLevel })?.NeedExperience ?? 0;
      notify(lumo.IslandsCommand.MyIslandCenterView_Refresh);
    };
    request(lumo.ConfigProto.GReqUpgradeDubaiHotel, {}, { answered, reads: () => this.catchUp() });
  }

  static GReqStaffSetPosition(staffId: number, position: number, _turn = 0, moveCards = 0) {
    return lumo.StaffSeating.seatInTeam(staffId, position, moveCards, {
      answered: () => lumo.StaffModule.GReqDubaiStaffCapability(),
      failed: () => notify(lumo.IslandsCommand.DubaiHotelTeamEditView_Refresh, undefined),
    });
  }

  static GReqMuseumUpgrade(buildingType: number): void {
    request(
      lumo.ConfigProto.GReqMuseumUpgrade,
      { building_type: buildingType },
      {
        answered: ({ museum_list }) => {
          this.museum_data.clear();
          for (const exhibit of museum_list) this.museum_data.set(exhibit.building_type, exhibit);
          notify(lumo.IslandsCommand.BuildingMuseumView_Refresh);
        },
        reads: () => lumo.GameData.reload(lumo.ConfigProto.PRO_REQ_PUBLICLIST),
      },
    );
  }

  // ── Seizing and protecting ─────────────────────────────────────────────────────────────────────────────────────

  static GReqIslandReclamationRob(islandX: number, islandY: number): void {
    const reads = (): void => {
      const before = this.myIslandLocation;
      this.catchUp().for({}, () => before && !this.isMyIsland(before) && this.showNewPlace());
    };
    request(
      lumo.ConfigProto.GReqIslandReclamationRob,
      { rob_islandX: islandX, rob_islandY: islandY },
      { answered: (fight) => this.showFight(fight), reads },
    );
  }

  /** The overview knows the island where it was, and its card another owner. Nobody is called back to it. */
  private static showNewPlace(): void {
    const { MAP_SCALE_ISLAND } = lumo.AppConfig;
    const isGone = whereabouts.hasMovedOn;
    this.changeArea();
    if (isGone && lumo.SceneData.MapType !== MAP_SCALE_ISLAND) return;
    this.curLocation = this.myIslandLocation;
    // On show it is put right all the same, under whatever he has opened since.
    whereabouts.onBehalfOf(null, () => lumo.Utils.jumpArea(MAP_SCALE_ISLAND, 0, 0, 0, { closePopups: !isGone }));
    this.isClickMyScaleIsland = true;
    notify(lumo.IslandsCommand.OtherIslandCenterView);
  }

  private static showFight(fight: GResIslandReclamationRob): void {
    const { result, battles, protect_time, islandX, islandY } = fight;
    const { ClanCommand, IslandsCommand } = lumo;
    const whyNot = NO_FIGHT[result];
    if (whyNot) return lumo.MessageTip.AddMessageInfo(text(whyNot));
    if (!result && battles && battles.atk_point > battles.def_point) {
      this.protect_time = protect_time;
      this.protect_buy_times = 0;
      this.myIslandLocation = { islandX, islandY };
      this.showNewPlace();
    }
    this.rob_times++;
    if (whereabouts.hasMovedOn) return notify(IslandsCommand.IslandGrabEnd_Refresh);
    notify(ClanCommand.AthleticeVsView, {
      battle: battles,
      isIslandWar: true,
      callback: () => notify(IslandsCommand.IslandGrabEnd_Refresh),
    });
  }

  static GReqIslandBuyProtectTime(islandX: number, islandY: number, buyTimes: number): void {
    request(
      lumo.ConfigProto.GReqIslandBuyProtectTime,
      { islandX, islandY, buy_times: buyTimes },
      {
        answered: ({ is_success, protect_time }) => {
          if (!is_success) return;
          this.protect_buy_times++;
          this.protect_time = protect_time;
          notify(lumo.IslandsCommand.IslandGrabEnd_Refresh);
        },
        reads: () => this.catchUp(),
      },
    );
  }

  // ── Secretaries ────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqIslandSecretary(callback: (() => void) | null, tag: SecretaryTag): void {
    query(lumo.ConfigProto.GReqIslandSecretary, {}, ({ secretary, gift_times, gift_buy_times }) => {
      this.IslandSecretaryList = secretary;
      this.gift_times = gift_times;
      this.gift_buy_times = gift_buy_times;
      notify(lumo.IslandsCommand.IslandSecretaryInfo_Refresh, tag);
    }).for({}, () => callback?.());
  }

  /** She rejoices at the server's answer. After silence the page only shows how far she is. */
  private static growth(tag: SecretaryTag, rejoice: () => void) {
    return {
      answered: () => this.GReqIslandSecretary(rejoice, tag),
      reads: () => this.GReqIslandSecretary(null, tag),
    };
  }

  static GReqIslandSecretaryGift(itemId: number, type: number): void {
    const then = this.growth('gift', () => notify(lumo.IslandsCommand.IslandSecretaryGiveGift_Update));
    request(lumo.ConfigProto.GReqIslandSecretaryGift, { item_id: itemId, type }, { pays: true, ...then });
  }

  static GReqIslandSecretaryBuyGiftTimes(): void {
    const answered = (): void => {
      this.gift_buy_times++;
      notify(lumo.IslandsCommand.IslandSecretaryInfo_Refresh, 'gift');
    };
    request(
      lumo.ConfigProto.GReqIslandSecretaryBuyGiftTimes,
      {},
      { answered, reads: () => this.GReqIslandSecretary(null, 'gift') },
    );
  }

  static GReqIslandSecretaryLevelUp(type: number): void {
    const then = this.growth('level', () => notify(lumo.IslandsCommand.IslandSecretaryLevel_Update));
    request(lumo.ConfigProto.GReqIslandSecretaryLevelUp, { type }, then);
  }

  static GReqIslandSecretaryStarUp(type: number): void {
    const then = this.growth('star', () => notify(lumo.IslandsCommand.IslandSecretaryStar_Update));
    request(lumo.ConfigProto.GReqIslandSecretaryStarUp, { type }, then);
  }

  static GReqIslandUnlockSecretary(type: number): void {
    const answered = (): void => {
      lumo.EffectManager.startupEffect(IEffectType.IslandSecretaryEmploy, type);
      this.GReqIslandSecretary(null, 'all');
    };
    request(
      lumo.ConfigProto.GReqIslandUnlockSecretary,
      { type },
      { answered, reads: () => this.GReqIslandSecretary(null, 'all') },
    );
  }

  /** What the secretary of that type adds: per mille, but for the one who allows more land, blocks. */
  static getAdditionBySecretaryType(type: number): number {
    const { GameConfig } = lumo;
    const secretary = this.IslandSecretaryList.find((one) => one.type === type);
    if (!secretary) return 0;
    return additionOf(
      type,
      GameConfig.selectOne('MapDubaiSecretaryLevel', { SecretaryType: type, SecretaryLevel: secretary.level }),
      GameConfig.selectOne('MapDubaiSecretaryStar', { SecretaryType: type, SecretaryStar: secretary.star }),
    );
  }

  static {
    atMidnight(() => {
      this.rob_times = 0;
      // The waters around the island have brought the hotel the new day's experience.
      if (this.maxRange !== null) this.catchUp();
    });
  }

  /** Between two logins; the rest stays until the next role comes. */
  static readonly clear = atLogout(() => {
    this.curLocation = this.myIslandLocation = this.curClickIsland = null;
    this.maxRange = null;
    this.scaleIslandMapData = this.islandsInView = [];
    this.gift_times = this.gift_buy_times = this.rob_times = this.protect_buy_times = this.protect_time = 0;
    this.hotelLevel = this.hotel_exp = this.landCount = this.buyCount = 0;
    this.dubai_area = -1;
  });
}
