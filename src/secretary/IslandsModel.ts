import { text } from '../core/words.ts';
import { MapClass } from '../core/MapClass.ts';
import type { Point } from '../core/platform/mapLayout.ts';
import { lumo } from '../lumo.ts';
import { request, send } from '../net/request.ts';
import { offerRetry } from '../ui/panel/offerRetry.ts';
import type { IslandLocation } from '../map/boards/IslandBoardItem.ts';
import type { IslandOwner, IslandSecretary, IslandTile, IslandTiles } from '../net/messages.ts';
import { askForBlock, cellsOf } from './reclamation.ts';

const LAND_SECRETARY = 4;

/** The player's island and where it lies among the others. */
export class IslandsModel {
  static myIslandLocation: IslandLocation | null = null;
  /** The island that the map is to show, or that was chosen from afar. */
  static curLocation: IslandLocation | null = null;
  /** The island that was touched last. */
  static curClickIsland: IslandLocation | null = null;
  /** The island whose land was shown or touched last: requests about another player's land name it. */
  static curActiveX: number | null = null;
  static curActiveY: number | null = null;
  /** How far the islands reach in every direction; null until the first visit. */
  static maxRange: number | null = null;
  static scaleIslandMapData: IslandOwner[] = [];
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
    let withdraw: (() => void) | undefined;
    request(
      ConfigProto.GReqIslandReclamationMessage,
      {},
      {
        answered: (island) => {
          withdraw?.();
          this.myIslandLocation = { islandX: island.island_x, islandY: island.island_y };
          this.maxRange = island.max_range;
          this.hotelLevel = island.hotel_level;
          this.landCount = island.unlocked_land_count;
          this.hotel_exp = island.hotel_exp;
          this.rob_times = island.rob_times ?? 0;
          this.protect_buy_times = island.protect_buy_times;
          this.protect_time = island.protect_time;
          this.buyCount = island.buy_land_count;
          this.curLocation ??= this.myIslandLocation;
          if (!isAwaited()) return;
          if (mapType === AppConfig.MAP_SCALE_ISLAND) lumo.ScaleIslandsMap.enter(this.curLocation);
          else lumo.IsLandsMap.enter(this.curLocation, row, col, dx, dy);
        },
        failed: (why) => {
          // The map before is gone by now.
          if (why === 'disconnected' || !isAwaited()) return;
          withdraw = offerRetry(text('mapFail'), () => this.enterIsland(mapType, row, col, dx, dy));
        },
      },
    );
  }

  /** The answers come island by island, as news. */
  static getIslandMapData(points: IslandTiles[]): void {
    if (!points.length) return;
    send(lumo.ConfigProto.GReqIslandReclamationLands, { points });
  }

  static getScaleIslandMapData(points: IslandTile[]): void {
    const { ApplicationFacade, ConfigProto, MapCommand } = lumo;
    request(ConfigProto.GReqIslandReclamationMap, { point: points }, ({ islandReclamations }) => {
      this.scaleIslandMapData = islandReclamations;
      ApplicationFacade.sendNotification(MapCommand.MAP_SHOW_SCALE_ISLAND, islandReclamations);
    });
  }

  /** Follows a link to somebody's island. */
  static jumpToIslandByRid(rid: number, place: { map_type: number; serverId: number; x: number; y: number }): void {
    const { ConfigProto, Utils } = lumo;
    request(ConfigProto.GReqIslandReclamation, { rid }, ({ success, islandX, islandY }) => {
      if (!success) return;
      this.curLocation = { islandX, islandY };
      Utils.jumpArea(place.map_type, place.y, place.x, place.serverId);
    });
  }

  // ── Own island ─────────────────────────────────────────────────────────────────────────────────────────────────

  /** Opens a block of the own island for its price. */
  static unlockBlock(blockId: number, row: number, col: number): void {
    askForBlock(blockId, () => {
      const { ApplicationFacade, ConfigProto, MapCommand } = lumo;
      request(ConfigProto.GReqIslandReclamationUnlock, { block_id: blockId }, () => {
        this.landCount += cellsOf(blockId);
        ApplicationFacade.sendNotification(MapCommand.MAP_UNLOCK_BLOCK, { row, col });
      });
    });
  }

  /** Makes the material that opening land takes. */
  static GReqIslandUnlockItemExchange(count: number): void {
    const { ApplicationFacade, ConfigProto, MapCommand } = lumo;
    request(ConfigProto.GReqIslandUnlockItemExchange, { num: count }, () =>
      ApplicationFacade.sendNotification(MapCommand.MAP_AREA_REFRESH),
    );
  }

  static GReqIslandUnlock(): void {
    request(lumo.ConfigProto.GReqIslandUnlock, {}, () => (this.dubai_unlock = true));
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
    const ring = Math.max(Math.abs(islandX), Math.abs(islandY));
    const areas = Object.values(lumo.Config.MapDubaiArea).sort((a, b) => a.AreaID - b.AreaID);
    return areas.find(({ RangeStart, RangeEnd }) => RangeStart <= ring && ring <= RangeEnd)?.AreaID ?? -1;
  }

  /** What the secretary of that type adds: per mille, but for the one who allows more land, blocks. */
  static getAdditionBySecretaryType(type: number): number {
    const { GameConfig } = lumo;
    const secretary = this.IslandSecretaryList.find((one) => one.type === type);
    if (!secretary) return 0;
    const level = GameConfig.selectOne('MapDubaiSecretaryLevel', {
      SecretaryType: type,
      SecretaryLevel: secretary.level,
    });
    const star = GameConfig.selectOne('MapDubaiSecretaryStar', { SecretaryType: type, SecretaryStar: secretary.star });
    const sum = Number(level?.Addition ?? 0) + Number(star?.StarAddition ?? 0);
    return type === LAND_SECRETARY ? Math.round(sum / 100) : sum;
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

  /** Between two logins; the rest stays until the next role comes. */
  static clear(): void {
    this.curLocation = this.myIslandLocation = this.curClickIsland = null;
    this.maxRange = this.curActiveX = this.curActiveY = null;
    this.scaleIslandMapData = [];
  }
}
