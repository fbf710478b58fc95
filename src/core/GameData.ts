import { atLogout } from './atLogout.ts';
import type { Point } from '../engine/geometry.ts';
import { report } from '../engine/report.ts';
import { lumo } from '../lumo.ts';
import type { Answers, MapSize, RequestId } from '../net/messages.ts';
import { request } from '../net/request.ts';
import type { ShopRecord } from '../shop/model/records.ts';
import { initialRequests, type PublicBuildingRecord } from './initialRequests.ts';
import { AppConfig } from './platform/AppConfig.ts';
import { type Dictionary, dictionary, type KeyedTable } from './tables/KeyedTable.ts';
import { serverOf } from './TileGID.ts';
import { arrayToMap2 } from './utils/collections.ts';

const MAP_SIZES = 1106014;
const SHOPS = 1108001;
const PUBLIC_BUILDINGS = 1108015;
const FIRST_CITY = 2;

/** A clan's district is listed by its clan. */
const asKnown = (size: MapSize): MapSize =>
  size.map_type === AppConfig.MAP_CITY_E ? size : { ...size, server_id: serverOf(size.map_type, size.server_id) };

/** What the server told at login, by the request that asked for it. */
export class GameData {
  /** The servers of this world have been merged: a city map exists once for each of them. */
  static IsMerge = false;

  private static answers = new Map<number, unknown>();
  private static mapSizes: KeyedTable<MapSize> | null = null;
  private static tradePosition: Point | null = null;

  static create(answer: unknown, id: number): void {
    this.answers.set(id, this.parseData(id, answer));
  }

  /** Asks anew for one of the tables that came with the login. What is open shows it. */
  static reload(id: RequestId): void {
    request(id, {}, (answer) => this.create(answer, id)).for({}, () => lumo.UpManager.refreshCurrentPanel());
  }

  /** Hands an answer to its model and gives back what is to be kept of it. */
  static parseData(id: number, answer: unknown): unknown {
    const request = initialRequests.find((initial) => initial.id === id);
    try {
      request?.receive(answer as never);
    } catch (error) {
      // One broken model must not keep the player out of the game.
      report(`the answer to ${id} could not be taken over`, error);
    }
    return request?.convert ? request.convert(answer as never) : answer;
  }

  static readonly clear = atLogout(() => {
    this.answers.clear();
    this.tradePosition = null;
    this.mapSizes = null;
  });

  /** Known between two lines, too. */
  static get rid(): number {
    return lumo.RoleData.RoleID ?? 0;
  }

  /** Map sizes by "server_type"; null until the server has told them. */
  static get MapSizeInfo(): KeyedTable<MapSize> | null {
    const answer = this.answerTo(MAP_SIZES);
    if (this.mapSizes || !answer) return this.mapSizes;
    this.mapSizes = arrayToMap2(answer.datas.map(asKnown), 'server_id', 'map_type');
    this.answers.delete(MAP_SIZES);
    this.IsMerge = lumo.SceneData.GetCurMapServerFilterData(FIRST_CITY)?.length > 1;
    return this.mapSizes;
  }

  static get RoleInfo(): Answers[1102001] | undefined {
    return this.answerTo(1102001);
  }

  static get RoleLandList(): Answers[1106009] | undefined {
    return this.answerTo(1106009);
  }

  static get DepartmentList(): Answers[1103010] | undefined {
    return this.answerTo(1103010);
  }

  static get RoleSkillInfo(): Answers[1102003] | undefined {
    return this.answerTo(1102003);
  }

  static get ItemList(): Answers[1120001] | undefined {
    return this.answerTo(1120001);
  }

  /** The player's shops by building id. */
  static get ShopList(): Dictionary<ShopRecord> {
    return this.table<ShopRecord>(SHOPS);
  }

  /** The player's public buildings by building id. */
  static get PublicList(): Dictionary<PublicBuildingRecord> {
    return this.table<PublicBuildingRecord>(PUBLIC_BUILDINGS);
  }

  static get ClanInfo() {
    return lumo.ClanInfo;
  }

  static get Role_Nick(): string {
    return lumo.RoleData.Nick;
  }

  static get Role_Head(): number {
    return lumo.RoleData.Head;
  }

  static get Role_Cash(): number | string {
    return lumo.RoleData.Cash;
  }

  static get Role_Company_Level(): number {
    return lumo.RoleData.CompanyLevel;
  }

  static get Role_Vip_Level(): number {
    return lumo.RoleData.VipLevel;
  }

  static saveTradePos(x: number, y: number): void {
    this.tradePosition = { x, y };
  }

  static getTradePos(): Point | null {
    return this.tradePosition;
  }

  /** One number for a position on a map. */
  static GenPosHash(x: number, y: number): number {
    return 10240 * x + y;
  }

  private static answerTo<Id extends keyof Answers>(id: Id): Answers[Id] | undefined {
    return this.answers.get(id) as Answers[Id] | undefined;
  }

  private static table<T>(id: number): Dictionary<T> {
    const table = (this.answers.get(id) as Dictionary<T> | undefined) ?? dictionary<T>();
    this.answers.set(id, table);
    return table;
  }
}
