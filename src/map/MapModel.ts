import { AppConfig } from '../core/platform/AppConfig.ts';
import { isSameServer, type MapOwner, serverOf, TileGID } from '../core/TileGID.ts';
import { whereabouts } from '../core/whereabouts.ts';
import { notify, text } from '../core/words.ts';
import { resources, URGENT } from '../engine/resource/Resources.ts';
import { clock } from '../engine/time/Clock.ts';
import { lumo } from '../lumo.ts';
import type { GResEnterMap, GResLandList, GResShopIncomeCollect } from '../net/messages.ts';
import { type Asked, isWaiting, request } from '../net/request.ts';
import { offerRetry } from '../ui/windows/offerRetry.ts';
import { LandQueue, type LandRequest } from './ground/LandQueue.ts';
import type { TileVertex } from './ground/TileVertex.ts';
import type { BlockPlace } from './MapCommand.ts';

/** How many blocks the screen shows from its middle on: to either side, and up or down. */
const IN_VIEW = { aside: 2, along: 5 };
/** So many kinds of shops come before the map's ground. */
const FIRST_SHOPS = 3;
/** A map whose size nobody told. */
const NO_SIZE = { width: 10, height: 10 };

const sizeKey = (mapType: number, serverId: number, clanId: number): string =>
  `${mapType === AppConfig.MAP_CITY_E ? clanId : serverOf(mapType, serverId)}_${mapType}`;

/** Chooses which map the player sees, and asks the server for the land of the part on the screen. */
export class MapModel {
  /** The blocks that the last search found on the screen. */
  static currentMapGids: TileVertex[] = [];
  /** The first map of a login opens without clouds. */
  static isFirstEnterGame = true;
  /** The next map that is entered closes all popups. */
  static needClosePop = false;

  private static readonly queue = new LandQueue();

  // ── Which map ──────────────────────────────────────────────────────────────────────────────────────────────────

  /** The map last visited on this device, else home. */
  static initMapWithGame(done?: (() => void) | null): void {
    const { AppConfig, LocalData } = lumo;
    const [mapType, serverId, col, row] = LocalData.getLastMapVist().map(Number);
    const isClan = mapType === AppConfig.MAP_CITY_E;
    const isUsable = isClan
      ? lumo.ClanInfo.ClanId > 0
      : mapType >= AppConfig.MAP_TOWN && mapType < AppConfig.MAP_CITY_E;
    if (!isUsable) {
      this.gotoMapTown(done);
      return;
    }
    // The clan's district may be another and smaller one since.
    this.enter(mapType, serverId, this.startAt(row, col, mapType, serverId), {}, done);
  }

  /** The highest map that holds one of the player's shops, else the town. */
  static gotoMapTown(done?: (() => void) | null): void {
    const { MAP_ISLAND, MAP_TOWN } = lumo.AppConfig;
    let home = { map_type: MAP_TOWN as number, server_id: 0 };
    for (const shop of Object.values(lumo.GameData.ShopList)) {
      if (shop.map_type !== MAP_ISLAND && shop.map_type > home.map_type) home = shop;
    }
    this.fetchShops(home);
    this.jumpArea(home.map_type, home.server_id, done);
  }

  /** The player looks for his own first: the nearest come while the map and its land are asked for. */
  private static fetchShops({ map_type, server_id }: { map_type: number; server_id: number }): void {
    const { row, col } = this.getMapInitPos(map_type, server_id);
    const distance = (shop: { x: number; y: number }): number => {
      const [x, y] = [shop.x - col, shop.y - row];
      return Math.max(Math.abs(x + y) / IN_VIEW.aside, Math.abs(x - y) / IN_VIEW.along);
    };
    const files = Object.values(lumo.GameData.ShopList)
      .filter((shop) => shop.map_type === map_type && isSameServer(map_type, shop.server_id, server_id))
      .filter((shop) => distance(shop) <= 1)
      .sort((a, b) => distance(a) - distance(b))
      .map(({ building_type, scale_size }) => resources.fileOf(`Bottom_${building_type}_${scale_size}`))
      .filter((file) => resources.knows(file));
    for (const file of [...new Set(files)].slice(0, FIRST_SHOPS)) {
      resources.loadItem(file, undefined, { priority: URGENT });
    }
  }

  static jumpArea(
    mapType: number,
    serverId: number,
    done?: (() => void) | null,
    owner: MapOwner = {},
  ): Asked<GResEnterMap> {
    const place = { map_type: mapType, clan_id: lumo.RoleData.ClanId, server_id: serverId };
    let withdraw: (() => void) | undefined;
    whereabouts.move();
    return request(lumo.ConfigProto.PRO_REQ_ENTERMAP, place, {
      again: true,
      answered: (answer) => {
        withdraw?.();
        this.GResJumpArea(answer, done, owner);
      },
      failed: (why) => {
        this.giveUp();
        // Later on the map before stays; at the login there would be none at all.
        if (lumo.SceneData.MapType !== -1 || why === 'disconnected') return;
        withdraw = offerRetry(text('mapFail'), () => this.jumpArea(mapType, serverId, done, owner));
      },
    });
  }

  /** The answer is about the player's own clan, whichever he visits. */
  static GResJumpArea(answer: GResEnterMap, done?: (() => void) | null, owner: MapOwner = {}): void {
    const { map_type, server_id, clan_id, width, height, x, y } = answer;
    this.setMapSize(sizeKey(map_type, server_id, clan_id), width, height);
    // What was chosen for the journey may be another one's by now.
    if (lumo.SceneData.keepsPlayer) return this.giveUp();
    this.enter(map_type, server_id, this.startAt(y, x, map_type, server_id, owner.clanId), owner, done);
    notify(lumo.ToolBarCommand.ResetBtn);
  }

  /**
   * What was to happen on arrival does not wait for some later journey, unless the player is on his way by now. But the
   * guide waits for whoever is away from home.
   */
  private static giveUp(): void {
    if (isWaiting(lumo.ConfigProto.PRO_REQ_ENTERMAP)) return;
    this.needClosePop = false;
    const { IsChanging, isOnlyLook, inBcMap } = lumo.SceneData;
    lumo.TaskData.IsChangeMapContinue &&= IsChanging || isOnlyLook || inBcMap;
  }

  private static enter(
    mapType: number,
    serverId: number,
    { row, col }: BlockPlace,
    owner?: MapOwner,
    done?: (() => void) | null,
  ): void {
    const closePopups = this.needClosePop;
    const animate = !this.isFirstEnterGame;
    lumo.Utils.jumpArea(mapType, row, col, serverId, { closePopups, animate, done, owner });
    this.needClosePop = false;
    this.isFirstEnterGame = false;
  }

  /** A clan's district; without a place the server's answer chooses one. */
  static visitOtherClanMap(clanId: number, level: number, col = -1, row = -1): void {
    const { ClanInfo, Config, SceneData } = lumo;
    const { MAP_CITY_E } = lumo.AppConfig;
    const owner = clanId === ClanInfo.ClanId ? {} : { clanId };
    const size = Number(Config.ClanDistrictLevel[level]?.Size ?? 0);
    // Of the own district and the one on show the size is known, and not every link knows the level.
    if (size && ![ClanInfo.ClanId, SceneData.clanId].includes(clanId)) {
      this.setMapSize(`${clanId}_${MAP_CITY_E}`, size, size);
    }
    this.needClosePop = true;
    if (col === -1) this.jumpArea(MAP_CITY_E, 0, null, owner);
    else this.enter(MAP_CITY_E, 0, { row, col }, owner);
  }

  // ── Sizes and places ───────────────────────────────────────────────────────────────────────────────────────────

  /** The key is "server_type", for a clan's district "clan_type". */
  static setMapSize(key: string, width: number, height: number): void {
    const sizes = lumo.GameData.MapSizeInfo;
    if (!sizes) return;
    const [server_id, map_type] = key.split('_').map(Number);
    const known = sizes[key];
    if (known) Object.assign(known, { width, height });
    else sizes[key] = { server_id, map_type, width, height };
  }

  /** How many rows and columns of blocks a map has. */
  static getMapTileMaxGid(serverId: number, mapType: number, clanId = lumo.SceneData.clanId): TileGID {
    const key = sizeKey(mapType, serverId, clanId || lumo.ClanInfo.ClanId);
    const { width, height } = lumo.GameData.MapSizeInfo?.[key] ?? NO_SIZE;
    return new TileGID(height, width, mapType, serverId);
  }

  /** The block to show first: the player's oldest shop there, else a land, else the middle. */
  static getMapInitPos(mapType: number, serverId: number, clanId = 0): TileGID {
    const isThere = (place: { map_type: number; server_id: number }): boolean =>
      !clanId && place.map_type === mapType && isSameServer(mapType, place.server_id, serverId);
    const shops = Object.values(lumo.ShopData.shopsOn(mapType)).filter(isThere);
    const [oldest] = shops.sort((a, b) => a.building_id - b.building_id);
    const own = oldest ?? lumo.SceneData.landsOn(mapType).find(isThere);
    if (own) return new TileGID(own.y, own.x, mapType, serverId);
    const { row, col } = this.getMapTileMaxGid(serverId, mapType, clanId);
    return new TileGID(Math.floor(row / 2), Math.floor(col / 2), mapType, serverId);
  }

  /** That place, unless the map does not reach so far. */
  private static startAt(row: number, col: number, mapType: number, serverId: number, clanId = 0): BlockPlace {
    const size = this.getMapTileMaxGid(serverId, mapType, clanId);
    const isInside = row >= 0 && row < size.row && col < size.col;
    return isInside ? { row, col } : this.getMapInitPos(mapType, serverId, clanId);
  }

  static getTileVertex(col: number, row: number): TileVertex | null {
    return this.currentMapGids.find((vertex) => vertex.realCol === col && vertex.realRow === row) ?? null;
  }

  // ── Land ───────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Takes the blocks on the screen over and asks for what stands on them, unless that was the last question. */
  static getMapDataWithGids<Target extends object>(
    vertices: TileVertex[],
    callback: (this: Target, answer: GResLandList) => void,
    target: Target,
  ): void {
    const { LocalData, SceneData } = lumo;
    this.currentMapGids = vertices;
    if (!vertices.length) {
      // The map was dragged so far that none of its land is left on the screen.
      SceneData.req_land_xy = '';
      callback.call(target, { occupied_datas: [], unlocked_datas: [] });
    } else {
      const part = rectangleOf(vertices);
      if (!SceneData.is_same_req_landlist(part.x, part.y, part.width, part.height, SceneData.serverId)) {
        this.queue.ask(landRequest(part), (answer) => callback.call(target, answer), target);
      }
    }
    if (SceneData.isOnlyLook || SceneData.inBcMap) return;
    LocalData.setLastMapVisit(SceneData.MapType, SceneData.serverId, SceneData.PosX, SceneData.PosY);
  }

  /** The map is gone: what was asked for it is not to be shown on the next one. */
  static dropLand(target: object): void {
    this.queue.drop(target);
  }

  /** The player sees the money at once: `change` takes it, and returns how to put it back. */
  static ShopIncomeCollectReq(change?: () => () => void) {
    return request(
      lumo.ConfigProto.PRO_REQ_SHOPINCOMECOLLECT,
      {},
      {
        change,
        // Shops may have earned more since the tap before.
        again: true,
        answered: (answer) => this.ShopIncomeCollectRes(answer),
        reads: () => {
          lumo.RoleData.reload();
          lumo.ShopModule.ShopListRefreshReq();
        },
      },
    );
  }

  /** The coins fly for a second before the server's sum counts, unless the purse has changed again or is another's. */
  static ShopIncomeCollectRes({ total_cash }: GResShopIncomeCollect): void {
    // The next sum will be the newer one.
    if (isWaiting(lumo.ConfigProto.PRO_REQ_SHOPINCOMECOLLECT)) return;
    const { Cash, RoleID } = lumo.RoleData;
    clock.after(1000, () => {
      if (lumo.RoleData.Cash !== Cash || lumo.RoleData.RoleID !== RoleID) return;
      lumo.RoleData.Cash = total_cash;
      notify(lumo.MenuCommand.UPDATEINFO, false);
    });
  }
}

function rectangleOf(vertices: TileVertex[]): { x: number; y: number; width: number; height: number } {
  let [left, top, right, bottom] = [Infinity, Infinity, 0, 0];
  for (const { realCol, realRow } of vertices) {
    left = Math.min(left, realCol);
    top = Math.min(top, realRow);
    right = Math.max(right, realCol);
    bottom = Math.max(bottom, realRow);
  }
  const [x, y] = [Math.max(0, left), Math.max(0, top)];
  return { x, y, width: right - x + 1, height: bottom - y + 1 };
}

function landRequest(part: ReturnType<typeof rectangleOf>): LandRequest {
  const { ConfigProto, ProtoBuilder, SceneData } = lumo;
  if (SceneData.inBcMap) {
    return Object.assign(ProtoBuilder.newClazz(ConfigProto.GReqBcDragMap), part, {
      type: lumo.ActivityBcData.curVisitFile,
    });
  }
  return Object.assign(ProtoBuilder.newClazz(ConfigProto.PRO_REQ_LANDLIST), part, {
    map_type: SceneData.MapType,
    clan_id: SceneData.clanId,
    other_rid: SceneData.visitId,
    server_id: SceneData.serverId,
  });
}
