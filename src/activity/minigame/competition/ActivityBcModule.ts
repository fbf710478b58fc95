/*
 * Sends the competition's requests, stores the answers in `ActivityBcData` and notifies the views.
 * Entering a game is a chain that starts in `getFileData`: old map data is cleared, then land,
 * shops, staff and public buildings are read, and `jumpArea` moves the player. Staff must come
 * before public buildings, whose directors are counted from the staff list. Some of these reads
 * also run alone, without `isChained`, to refresh the game on show. Requests on the map name the
 * file by `curVisitFile`, which is set on entering.
 */
import { IEffectType } from '../../../anim/celebration/IEffectType.ts';
import { AppConfig } from '../../../core/platform/AppConfig.ts';
import { hasRow } from '../../../core/tables/hasRow.ts';
import { dictionary } from '../../../core/tables/KeyedTable.ts';
import { whereabouts } from '../../../core/whereabouts.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { CompetitionPost, GResBcActivity, GResBcEnterMap } from '../../../net/messages.ts';
import { type Asked, isWaiting, query, request } from '../../../net/request.ts';
import type { GPanel } from '../../../ui/panel/GPanel.ts';
import { competitionSetting } from './ActivityBcData.ts';
import { workplaceKind } from './entrants.ts';

const CLEARED = 'competition.cleared';
/** What is asked one after the other before a game is on show. */
const WAY_IN = [
  ConfigProto.GReqBcGetGameInfo,
  ConfigProto.GReqBcRoleLandList,
  ConfigProto.GReqBcShopList,
  ConfigProto.GReqBcStaffPosition,
  ConfigProto.GReqBcPublicBuildingList,
  ConfigProto.GReqBcEnterMap,
];
/** Codes of the small map that name whose building it is. */
const [SHOP, PUBLIC] = [7, 8];

/** The requests of the business competition. What they learn is kept in `ActivityBcData`. */
export class ActivityBcModule {
  /**
   * The dates are stored first, as `BcIsOpen` works from them.
   */
  static getBcOpenData({ start_time, end_time }: GResBcActivity): void {
    Object.assign(lumo.ActivityBcData, { start_time, end_time });
    lumo.MenuBtnData.initBtn('ActivityBcBtn');
    lumo.ActivityData.awaitNext('NextCompetition', [{ start_date: start_time }]);
  }

  // ── The window ─────────────────────────────────────────────────────────────────────────────────────────────────

  static getBcMainInfo() {
    return query(ConfigProto.GReqBcOpenGame, {}, (answer) => {
      const { ActivityBcCommand, ActivityBcData } = lumo;
      ActivityBcData.income = ActivityBcData.maxPoint = 0;
      for (const { incomme, bc_points } of answer.games) {
        // The best file is the one with the highest income, and its points go with it even if
        // another file has more: of 300 with 90 points and 500 with 40, the result is 500 and 40.
        // On a tie the first stays. If no file has earned anything, both values remain 0.
        if (incomme <= ActivityBcData.income) continue;
        ActivityBcData.income = incomme;
        ActivityBcData.maxPoint = bc_points;
      }
      notify(ActivityBcCommand.BC_REFRESH_MAIN_VIEW, answer);
    });
  }

  /**
   * Nothing is stored here; the request is returned, so the answer is the caller's to use.
   */
  static GReqBcReward() {
    return request(ConfigProto.GReqBcReward);
  }

  static GReqBcServerChart() {
    return query(ConfigProto.GReqBcServerChart, {}, ({ charts }) => {
      lumo.ActivityBcData.localRankList = charts;
      notify(lumo.ActivityBcCommand.BC_LOCAL_RANK_REFRESH);
    });
  }

  static GReqBcCrossServerChart() {
    return query(ConfigProto.GReqBcAllServerChart, {}, ({ charts }) => {
      lumo.ActivityBcData.worldRankList = charts;
      notify(lumo.ActivityBcCommand.BC_WORLD_RANK_REFRESH);
    });
  }

  static GReqClearFileData(type: number) {
    // The answer is not used to update the list of games, so the main info is read again after
    // success as well as through `reads`.
    const reads = (): unknown => this.getBcMainInfo();
    const answered = (): void => {
      lumo.MessageTip.AddMessageInfo(text(CLEARED));
      reads();
    };
    return request(ConfigProto.GReqClearFileData, { type }, { answered, reads });
  }

  // ── Into the map. Each step waits for the one before. ──────────────────────────────────────────────────────────

  static GReqBcInitConfigBuilding(type: number) {
    // The empty `answered` leaves the next step to the caller: building the file does not yet
    // enter it.
    const reads = (): unknown => this.getBcMainInfo();
    return request(ConfigProto.GReqBcInitConfigBuilding, { type }, { answered() {}, reads });
  }

  /** Does nothing while another game is on its way: the people and shops of two would mix. */
  static getFileData(type: number): void {
    // Checking all six ids covers the whole chain, since just one of its requests is under way at
    // a time.
    if (lumo.SceneData.IsChanging || WAY_IN.some((id) => isWaiting(id))) return;
    whereabouts.move();
    request(ConfigProto.GReqBcGetGameInfo, { type }, ({ game }) => {
      // The field is optional rather than nullable, so null from the server becomes undefined.
      lumo.ActivityBcData.FileData[type] = { game: game ?? undefined };
      // Cleared only when the answer is there, so the old map keeps its data while the request is
      // under way. It must happen before the next lists are stored.
      lumo.ActivityBcData.clearOldMapData();
      this.GReqBcRoleLandList(type);
    });
  }

  static GReqBcRoleLandList(type: number): void {
    request(ConfigProto.GReqBcRoleLandList, { type }, ({ list }) => {
      lumo.ActivityBcData.roleLandList = list;
      this.GReqBcShopList(type, true);
    });
  }

  /**
   * `isChained` decides whether the way into the map goes on after the list or ends here.
   */
  static GReqBcShopList(type: number, isChained = false): void {
    query(ConfigProto.GReqBcShopList, { type }, ({ bc_shop_list_elems: shops }) => {
      // The list is null after `clearOldMapData`, and is created here.
      const list = (lumo.ActivityBcData.shopList ??= dictionary());
      // Shops whose type has no row in the table are left out, as later lookups by type would find
      // nothing. A known shop is updated in place, so whoever holds its record sees the new
      // values.
      for (const shop of shops.filter(hasRow('BuildingShop', 'building_type')))
        list[shop.building_id] = Object.assign(list[shop.building_id] ?? {}, shop);
      notify(lumo.ActivityBcCommand.BC_SHOP_LIST_REFRESH);
    }).for({}, () => isChained && this.GReqStaffPosition(type, true));
  }

  static GReqStaffPosition(type: number, isChained = false): void {
    query(ConfigProto.GReqBcStaffPosition, { type }, ({ staff_positions }) => {
      const { ActivityBcData } = lumo;
      const known = new Map(staff_positions.map((post) => [post.staff_id, post]));
      // The answer may leave people out, and those are idle. With `Staff_Num` 5 and an answer
      // naming 2 and 4, staff 1, 3 and 5 are added in building 0.
      for (let id = 1; id <= competitionSetting('Staff_Num'); id++) if (!known.has(id)) known.set(id, idle(id));
      for (const { staff_id, building_id, building_type, is_manager } of known.values()) {
        // Each model is built anew, so posts numbered earlier are lost until the getters in
        // `ActivityBcData` number them again.
        ActivityBcData.staffList[staff_id] = ActivityBcData.getStaffModel(
          staff_id,
          building_id,
          building_type,
          is_manager,
        );
      }
    }).for({}, () =>
      isChained ? this.GReqBcPublicBuildingList(type, true) : void lumo.UpManager.refreshCurrentPanel(),
    );
  }

  /**
   * Run it after the staff list: the number of directors is counted from there, not taken from the
   * server.
   */
  static GReqBcPublicBuildingList(type: number, isChained = false): void {
    query(ConfigProto.GReqBcPublicBuildingList, { type }, ({ public_building_list: buildings }) => {
      const { ActivityBcCommand, ActivityBcData } = lumo;
      for (const building of buildings) {
        const { public_id: building_id } = building;
        // They have no posts until they are numbered, and without a post a director brings nobody.
        const director_num = ActivityBcData.getPublicStaffData(building_id).length;
        // The server calls the id `public_id`; it is copied to `building_id` so that public
        // buildings can be treated like shops.
        ActivityBcData.publicBuildList[building_id] = { ...building, building_id, director_num };
      }
      notify(ActivityBcCommand.BC_PUBLISH_LIST_REFRESH);
    }).for({}, () => isChained && this.jumpArea(type));
  }

  /**
   * Last step of the chain. The file on show is not entered a second time.
   */
  static jumpArea(type: number): void {
    // A second jump would be dropped, and leave this file marked as the one on show.
    if (type === lumo.ActivityBcData.curVisitFile || lumo.SceneData.IsChanging) return;
    request(ConfigProto.GReqBcEnterMap, { type }, (answer) => this.enter(type, answer));
  }

  private static enter(type: number, { x, y, width, height }: GResBcEnterMap): void {
    const { ActivityBcData, MapModel, SceneData, TaskGuide, ToolBarCommand, UpManager, Utils } = lumo;
    const { MAP_BC } = AppConfig;
    // Checked again, because another change of scene may have begun while the answer was on its
    // way.
    if (SceneData.IsChanging || SceneData.keepsPlayer) return;
    MapModel.setMapSize(`0_${MAP_BC}`, width, height);
    // A map of 20 by 15 has 300 blocks.
    ActivityBcData.LandCount = width * height;
    // A negative y means that the server names no place, and the map's own starting position is
    // used. In the answer x is the column and y the row.
    const start = y < 0 ? MapModel.getMapInitPos(MAP_BC, 0) : { row: y, col: x };
    ActivityBcData.curVisitFile = type;
    // Runs once the jump is done, so windows stay open until then and the notice appears on the
    // new map.
    const done = (): void => {
      UpManager.closeAll(false);
      notify(ToolBarCommand.ShowBcMapNotice);
    };
    Utils.jumpArea(MAP_BC, start.row, start.col, 0, { animate: !MapModel.isFirstEnterGame, done });
    // Only after the jump has been called: `animate` reads the flag, and clearing it earlier would
    // animate the first entry too.
    MapModel.isFirstEnterGame = false;
    TaskGuide.stopGuide();
  }

  // ── Out of it ──────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqSaveFileData(type: number | null): void {
    // Without a file the type is sent as 0. The notice goes only when the server has answered.
    request(ConfigProto.GReqSaveFileData, { type: type ?? 0 }, () => notify(lumo.ToolBarCommand.RemoveNotice));
  }

  static BackToLastMap(): void {
    const { ActivityBcCommand, ActivityBcData, MapModel, MenuBtnData, TaskGuide, ToolBarCommand } = lumo;
    notify(ToolBarCommand.RemoveNotice);
    // The rest waits until the usual map is back. The guide was stopped on entering and starts
    // again here.
    MapModel.initMapWithGame(() => {
      TaskGuide.restartGuide();
      // The competition may have ended while the player was on its map. Then the button goes
      // instead of the window opening.
      if (ActivityBcData.BcIsOpen()) notify(ActivityBcCommand.BC_CREATE_MAIN_VIEW);
      else MenuBtnData.RemoveBtn('ActivityBcBtn');
    });
  }

  // ── On the map ─────────────────────────────────────────────────────────────────────────────────────────────────

  /** After silence nobody knows what the server did: the lists of the game on show tell. */
  static readAnew(): void {
    // With no file on show there is nothing to read.
    const type = lumo.ActivityBcData.curVisitFile;
    if (!type) return;
    this.GReqBcShopList(type);
    this.GReqStaffPosition(type);
    this.GReqBcPublicBuildingList(type);
  }

  static getLandInfo(column: number, row: number) {
    // The server wants x as the column and y as the row.
    const place = { type: lumo.ActivityBcData.curVisitFile ?? 0, x: column, y: row };
    return query(ConfigProto.GReqBcCheckLandInfo, place, (answer) =>
      notify(lumo.ActivityBcCommand.BcBlockInfoRefresh, answer),
    );
  }

  static GReqBcLandRecommendList(type: number, x: number, y: number) {
    return request(ConfigProto.GReqBcLandRecommendList, { type, x, y });
  }

  static GReqBcLandCompetitionList(type: number, x: number, y: number) {
    return request(ConfigProto.GReqBcLandCompetitionList, { type, x, y });
  }

  /** Appoints a director of that public building. */
  static GReqBcStaffSetPosition(staff_id: number, building_id: number, position: number): void {
    const { ActivityBcData } = lumo;
    if (!ActivityBcData.GetBuildingData(building_id)) return;
    // Remembered before asking, so that `seat` can tell whether the player is still on the same
    // panel when the answer comes.
    const postPanel = lumo.UpManager.CurrentPanel;
    request(
      ConfigProto.GReqBcStaffSetPosition,
      { type: ActivityBcData.curVisitFile ?? 0, staff_id, position, building_id },
      {
        answered: (answer) => this.seat(answer.staff_id, position, building_id, postPanel),
        // Instead of guessing whether the appointment went through, the lists are read again.
        reads: () => this.readAnew(),
      },
    );
  }

  private static seat(staffId: number, position: number, building_id: number, postPanel: GPanel | null): void {
    const { ActivityBcData, EffectManager, UpManager } = lumo;
    const director = ActivityBcData.staffList[staffId];
    const building = ActivityBcData.GetBuildingData(building_id);
    // The player has left the map meanwhile.
    if (!director || !building) return;
    // The post is the one asked for; the server's answer names only the person. The kind is set
    // along with the building, because lookups of directors compare both.
    Object.assign(director, { position, building_id, building_type: workplaceKind.public });
    // Kept in step by hand, as the list of buildings is not read again here.
    // `GetCompanyBuildingAdditionByBuildingId` reckons with this number.
    building.director_num = (building.director_num ?? 0) + 1;
    // Unless the player has left it himself.
    if (UpManager.CurrentPanel === postPanel) UpManager.history(false);
    EffectManager.startupEffect(IEffectType.DepartmentStaffPosition, director);
  }

  /** Idle people become clerks of a shop. */
  static GReqBcStaffAdjustIn(building_id: number, list: number[], change: () => () => void): Asked<object> {
    // The answer writes nothing here: what happens to the staff on show lies in the caller's
    // `change`.
    const fields = { type: lumo.ActivityBcData.curVisitFile ?? 0, building_id, list };
    return request(ConfigProto.GReqBcStaffAdjustInList, fields, {
      change,
      answered() {},
      reads: () => this.readAnew(),
    });
  }

  static GReqBcStaffAdjustOut(building_id: number, list: number[], change: () => () => void): Asked<object> {
    const type = lumo.ActivityBcData.curVisitFile ?? 0;
    // Unlike moving in, moving out also names the kind of building.
    const fields = { type, building_type: workplaceKind.shop, building_id, list };
    return request(ConfigProto.GReqBcStaffAdjustOutList, fields, {
      change,
      answered() {},
      reads: () => this.readAnew(),
    });
  }

  /** A byte for each block, column by column. */
  static GReqBCMiniMap() {
    const { ActivityBcData, MapModel } = lumo;
    return query(ConfigProto.GReqBCMiniMap, { type: ActivityBcData.curVisitFile ?? 0 }, ({ miniMapDatas }) => {
      const rows = MapModel.getMapTileMaxGid(0, AppConfig.MAP_BC).col;
      const cells = [...(miniMapDatas ?? [])].map((code, n) => {
        // The running number is split by the height of a column: with 20 rows, cell 45 is row 5,
        // column 2, and gets the key "5_2".
        const [row, column] = [n % rows, Math.floor(n / rows)];
        const isBuilt = code === SHOP || code === PUBLIC;
        // The colour depends on the shop and building lists, so these must be loaded before the
        // map is asked for. Other codes are taken over as they are.
        return [`${row}_${column}`, isBuilt ? ActivityBcData.getMiniMapColor(row, column, code) : code];
      });
      // Replaced as a whole, so no cells of an earlier map remain. An answer without data gives an
      // empty map, which is drawn all the same.
      ActivityBcData.miniMapData = Object.fromEntries(cells);
      notify(lumo.ActivityBcCommand.DrawMiniMap);
    });
  }
}

/**
 * Has the shape of a post from the server, so missing people pass through the same code as the
 * rest.
 */
const idle = (staff_id: number): CompetitionPost => ({
  staff_id,
  building_id: 0,
  building_type: workplaceKind.none,
  is_manager: false,
});
