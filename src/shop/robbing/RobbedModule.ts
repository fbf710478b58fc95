/*
 * Sends the requests for robbing shops, winning them back, striking them and filling the teams,
 * and takes in the answers and pushes. Robbings and teams are stored in `RobbedData`, and where a
 * refresh note follows, it goes out after the data is stored, so that a listener reads the new
 * state. The defender's details wait here between the answer and the screen's reading, with the id
 * of the shop they belong to. Team members are the roster's own records, so a team is matched with
 * the roster each time it is read.
 */
import { atLogout } from '../../core/atLogout.ts';
import { DepartmentType } from '../../core/shared/departments.ts';
import { Config } from '../../core/tables/Config.ts';
import { type Note, notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type * as Net from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import type { OtherShop } from '../model/records.ts';
import { type PlacedRobbing, RobbedData, type Robbing, type TeamMember } from './RobbedData.ts';
import { isWon } from './terms.ts';

/** What a robbing's screen is told of the defender, or a strike's. */
export type OtherSide = Pick<Net.GResDefendInfo, 'head' | 'score'> &
  Partial<Net.GResDefendInfo & Net.GResStrikeDefendInfo>;

type Place = Pick<Net.Shop, 'map_type' | 'x' | 'y'>;
type Struck = Place & Pick<OtherShop, 'building_id' | 'rid' | 'server_id' | 'satisfaction'>;
type OfShop = { building_id: number };

const { Relations, Marketing, Development } = DepartmentType;

/** The requests and pushes of robbing and striking shops, and of the teams that do it. */
export class RobbedModule {
  /**
   * Null from the asking until an answer comes. Duels and strikes share this one slot, so a reader
   * has to compare `defendedShop` with its own shop before using it.
   */
  static robbed_other_info: OtherSide | null = null;
  /** The shop that `robbed_other_info` speaks of. */
  static defendedShop = 0;
  /** The editor or list in view is that of the robbing side; its rows choose their words by this. */
  static isRobbedView = false;

  static {
    // `defendedShop` can stay as it is, because it means nothing while the details are null.
    atLogout(() => {
      this.robbed_other_info = null;
      this.isRobbedView = false;
    });
  }

  // ── Who robs whom ──────────────────────────────────────────────────────────────────────────────────────────────

  static GetRobbedShopList(): PlacedRobbing[] {
    // The getter builds a new array at each call, so sorting in place does not touch the stored
    // records.
    return RobbedData.GetRobbedOtherList().sort(byCustomers);
  }

  static GetMarketShopList(): PlacedRobbing[] {
    const joined = RobbedData.GetRobbedSelfList().flatMap((robbing) => {
      const shop = lumo.ShopData.GetShopData(robbing.building_id);
      // A robbing of an own shop is stored without place, name or level, which are joined on from
      // `ShopData`. One whose shop is not found there is left out, so this list can be shorter
      // than `GetRobbedSelfList`.
      if (!shop) return [];
      const { map_type, x, y, server_id, name, building_type, level } = shop;
      return { ...robbing, map_type, x, y, server_id, name, building_type, level };
    });
    return joined.sort(byCustomers);
  }

  static getHaveBeenRobbedList() {
    return this.askLists(lumo.RobbedCommand.refresh_HaveBeenRobbedView);
  }

  static getRobbedShopList() {
    return this.askLists(lumo.RobbedCommand.refresh_RobbedShopListView);
  }

  private static askLists(refresh: Note) {
    return request(
      ConfigProto.GReqShopRobList,
      {},
      {
        again: true,
        shows: (answer) => {
          this.RobbedListResp(answer);
          notify(refresh);
        },
      },
    );
  }

  static RobbedListResp({ rob_infos, robbed_infos }: Net.GResShopRobList): void {
    // The answer replaces both lists. Without the clearing, a robbing that the server no longer
    // names would stay until its end time.
    RobbedData.Clear();
    for (const entry of rob_infos) RobbedData.AddRobbedOtherInfo({ ...held(entry), server_id: entry.server_id });
    for (const entry of robbed_infos) RobbedData.AddRobbedSelfInfo(robbingOf(entry));
  }

  // ── The other side ─────────────────────────────────────────────────────────────────────────────────────────────

  static RobbedInfoReq(building_shop_id: number) {
    const { RobbedCommand } = lumo;
    // Which screen is open is not known here, so all four notes go out. A duel's view takes the
    // details only if `defendedShop` is its own shop.
    return query(
      ConfigProto.GReqDefendInfo,
      { building_shop_id },
      this.takingOtherSide(building_shop_id, [
        RobbedCommand.refresh_RobbedShopRelationsView,
        RobbedCommand.refresh_RobbedShopGiveupView,
        RobbedCommand.refresh_RobbedShopMarketingView,
        RobbedCommand.refresh_StrikeShopPanel,
      ]),
    );
  }

  static requestStrikeDefendInfo(building_shop_id: number) {
    const taking = this.takingOtherSide(building_shop_id, [lumo.RobbedCommand.refresh_StrikeShopPanel]);
    return query(ConfigProto.GReqStrikeDefendInfo, { building_shop_id }, taking);
  }

  private static takingOtherSide(shop: number, refreshes: readonly string[]) {
    // Done at the asking and not in the handler, so that a screen that refreshes in between does
    // not find the last defender here.
    this.robbed_other_info = null;
    return (answer: OtherSide): void => {
      this.robbed_other_info = answer;
      this.defendedShop = shop;
      // The note has no payload, which a duel's view reads as a plain refresh and not as the start
      // of a fight.
      for (const refresh of refreshes) notify(refresh as Note);
    };
  }

  // ── Duels ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static RobbedBuildingReq(rid: number, building_id: number, cooldown: number, { map_type, x, y }: Place) {
    return request(
      ConfigProto.GReqShopRobFight,
      { rid, building_id, map_type, x, y },
      { ...duelOfRelations(cooldown), answered: (answer) => this.RobbedBuildingResp(answer, building_id) },
    );
  }

  static RobbedBuildingResp({ battle, shop_rob }: Net.GResShopRobFight, building_id: number): void {
    // A win is stored only if the answer brings the robbing with it. The note below goes out after
    // a defeat as well, since it is what starts the replay.
    if (isWon(battle) && shop_rob) RobbedData.AddRobbedOtherInfo(held(shop_rob));
    notify(lumo.RobbedCommand.refresh_RobbedShopRelationsView, { t: 'fs', building_id, data: battle });
    lumo.ShopData.RefreshSituationInfo();
  }

  static DefandBuildingReq(building_id: number, cooldown: number) {
    const shop = lumo.ShopData.GetShopData(building_id);
    // The caller gets undefined and not a request when the shop is unknown, and has to allow for
    // that.
    if (!shop) return undefined;
    return request(
      ConfigProto.GReqShopRobFightBack,
      { building_id, map_type: shop.map_type, x: shop.x, y: shop.y },
      { ...duelOfRelations(cooldown), answered: (answer) => this.DefandBuildingResp(answer) },
    );
  }

  static DefandBuildingResp(answer: Net.GResShopRobFightBack): void {
    const { battle, building_id } = answer;
    const win = isWon(battle);
    // This also refreshes the situation, so after a defeat no such refresh is asked for here.
    if (win) this.DefandRemoveBuildingResp(answer);
    // After a win the robbing is already out of `RobbedData`, so the outcome travels in the note.
    notify(lumo.RobbedCommand.refresh_RobbedShopMarketingView, { t: 'fs', building_id, data: battle, win });
  }

  static RobbedGiveUpReq(building_id: number) {
    const answered = (answer: OfShop): void => this.RobbedGiveUpResp(answer);
    return request(ConfigProto.GReqShopRobGiveUp, { building_id }, { answered, reads: () => this.getRobbedShopList() });
  }

  static RobbedGiveUpResp({ building_id, remove }: OfShop & { remove?: boolean }): void {
    RobbedData.RemoveRobbedOtherInfo(building_id);
    // With `remove` set, only the record goes and the situation is not asked for again.
    if (!remove) lumo.ShopData.RefreshSituationInfo();
  }

  /** The caller has seen to the gold. The answer is written into `shop`. */
  static strike(shop: Struck) {
    return request(
      ConfigProto.GReqShopStrike,
      { building_shop_id: shop.building_id, server_id: shop.server_id },
      {
        answered: ({ satisfaction_down }) => {
          // A strike's cooldown is set by the answer, whereas a duel's already begins with the
          // asking.
          lumo.DepartmentData.UpdateDepartmentCDTime(Marketing, Number(Config.CompanySystem.Marketing_Attack_Cd.Value));
          // Satisfaction stops at zero: from 30, a drop of 45 would give -15 and becomes 0, which
          // also clears the block below. A drop of 10 leaves 20, and the block stays.
          shop.satisfaction = Math.max(0, shop.satisfaction - satisfaction_down);
          if (!shop.satisfaction) clearBlock(shop);
        },
        reads() {
          loadCooldowns();
          const { building_id, rid, map_type, server_id, x, y } = shop;
          const asked = { building_id, rid, map_type, server_id, x, y };
          query(ConfigProto.PRO_REQ_OTHERSHOPINFO, asked, ({ basic_info }) => {
            // The server's figure replaces the one worked out above; an answer without
            // `basic_info` leaves that standing.
            if (basic_info) shop.satisfaction = basic_info.satisfaction;
          });
        },
      },
    );
  }

  // ── Pushes ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static RobbedBuildingSuccessResp({ robbed_info }: Net.GResShopRobFightSuccess): void {
    // A push without the robbing adds no record, but the situation is still refreshed.
    if (robbed_info) RobbedData.AddRobbedSelfInfo(robbingOf(robbed_info));
    lumo.ShopData.RefreshSituationInfo();
  }

  /** An owner has won his customers back. */
  static DefandBuildingSuccessResp(shop: OfShop): void {
    this.RobRemoveBuildingResp(shop);
  }

  /**
   * Ends the player's hold on another's shop. `DefandRemoveBuildingResp` is its mirror and ends
   * another's hold on an own one.
   */
  static RobRemoveBuildingResp({ building_id }: OfShop): void {
    RobbedData.RemoveRobbedOtherInfo(building_id);
    lumo.ShopData.RefreshSituationInfo();
  }

  static DefandRemoveBuildingResp({ building_id }: OfShop): void {
    RobbedData.RemoveRobbedSelfInfo(building_id);
    lumo.ShopData.RefreshSituationInfo();
  }

  // ── Teams ──────────────────────────────────────────────────────────────────────────────────────────────────────

  /** The list itself: whoever loses his post is taken out of it in place. */
  static getNegoStaffByDepartment(department: number): TeamMember[] {
    // A missing team is stored as an empty list, and that same list is handed out. A caller should
    // not keep it for long, because `takeTeam` puts a new one in its place.
    return this.followRoster((RobbedData.departmentNegoTeam[department] ??= []));
  }

  static GetRobbedStaffList(): TeamMember[] {
    return this.getNegoStaffByDepartment(Relations);
  }

  static GetMarketStaffList(): TeamMember[] {
    return this.getNegoStaffByDepartment(Marketing);
  }

  /** The department in whose team he sits, or 0. */
  static isDepartmentNegoStaff(staffId: number): number {
    const sitsIn = (department: number): boolean =>
      this.getNegoStaffByDepartment(department).some(({ staff_id }) => staff_id === staffId);
    // Relations is searched first and the first match ends the search. Development is not
    // searched, so someone who sits only in that team gives 0.
    return [Relations, Marketing].find(sitsIn) ?? 0;
  }

  /** An editor may have put a copy in a member's place in the roster: the seat passes to that. */
  static followRoster(team: TeamMember[]): TeamMember[] {
    // Capability and seat are taken from the team's entry and all else from the roster's record.
    // Where both are the same object nothing changes, and a member whom the roster lacks keeps his
    // old entry.
    team.forEach(({ staff_id, capability, seat }, place) => {
      const record = lumo.StaffData.m_pStaffList[staff_id];
      if (record) team[place] = Object.assign(record, { capability, seat });
    });
    return team;
  }

  static GetDepartmentNegoInfo(department_type: number) {
    // An answer that names no department is filed under the one that was asked for.
    return query(ConfigProto.GReqDepartmentNegoInfo, { department_type }, (answer) =>
      takeTeam(answer.department_type || department_type, answer.staffs),
    );
  }

  static GReqDepartmentNegoOneKey(key_office: boolean, department_type: number) {
    const answered = ({ staffs }: Net.GResDepartmentNegoOneKey): void => takeTeam(department_type, staffs);
    const reads = () => this.GetDepartmentNegoInfo(department_type);
    return request(ConfigProto.GReqDepartmentNegoOneKey, { key_office, department_type }, { answered, reads });
  }

  /** The cards of the member who is `replaced` go at once: to the newcomer with `move_equip` 1, else to the bag. */
  static GReqDepartmentNegoSet(
    staff_id: number,
    department_type: number,
    seat: number,
    move_equip: number,
    replaced = 0,
  ) {
    return request(
      ConfigProto.GReqDepartmentNegoSet,
      { staff_id, department_type, seat, move_equip },
      {
        change() {
          // Has to be read before `handCards` empties that member's list. If he is not found,
          // there are no cards to pass on.
          const cards = lumo.StaffData.m_pStaffList[replaced]?.card_list ?? [];
          // If the member has cards A and B, `move_equip` 1 leaves him none and gives the newcomer
          // A and B; with 0 both end up with none. The newcomer's earlier list is replaced either
          // way. The copy keeps his new list apart from the old one, which the undo puts back.
          const undo = [handCards(replaced, []), handCards(staff_id, move_equip ? [...cards] : [])];
          return () => undo.forEach((handBack) => handBack());
        },
        answered: () => notify(lumo.RobbedCommand.DepartmentNegoSet, seat),
        // The cards belong to the roster and the seats to the team, so both are read again.
        reads: () => [lumo.StaffModule.loadRoster(), this.GetDepartmentNegoInfo(department_type)],
      },
    );
  }
}

/**
 * Most customers first: with 300 in `a` and 120 in `b` the result is -180, which puts `a` in
 * front.
 */
const byCustomers = (a: Robbing, b: Robbing): number => b.population - a.population;

function robbingOf({ role_info, building_id, end_time, population }: Net.RobbedShop): Robbing {
  // Without `role_info` the record still comes out whole, with `rid` and `head` 0 and an empty
  // `nick`.
  const { rid = 0, nick, head = 0 } = role_info ?? {};
  return { rid, nick: nick ?? '', head, building_id, end_time, population };
}

function held(entry: Net.RobbedShop): PlacedRobbing {
  const { map_type, x, y, building_type, level } = entry;
  return { ...robbingOf(entry), map_type, x, y, building_type, level };
}

/** The cooldown begins with the asking. What the duel does to the income is not shown before the replay's end. */
function duelOfRelations(cooldown: number) {
  // The end is fixed once, and `change` sets what is left of it whenever it runs. A cooldown of
  // 600 asked for at 1000 ends at 1600, so a run at 1005 sets 595 and does not start the 600
  // afresh.
  const end = lumo.Utils.getServerTime() + cooldown;
  const change = () => lumo.DepartmentData.UpdateDepartmentCDTime(Relations, end - lumo.Utils.getServerTime());
  const reads = () => [lumo.RobbedModule.getRobbedShopList(), loadCooldowns()];
  return { hold: ['labels'], change, toldBy: [ConfigProto.PRO_REQ_DEPARTMENTLIST], reads } as const;
}

const loadCooldowns = (): void => lumo.GameData.reload(ConfigProto.PRO_REQ_DEPARTMENTLIST);

/** The map on show may be another, with a block of its own at that place. */
function clearBlock({ building_id, x, y }: Struck): void {
  const { buildings = [] } = lumo.SceneData.GetBlockData(x, y) ?? {};
  // The place alone is not enough, so the shop's id must be found in the block. With no block
  // there, the list is empty and no note goes out.
  const isShown = buildings.some((building) => building.building_id === building_id);
  const tile = isShown && lumo.MapModel.getTileVertex(x, y);
  if (tile) notify(lumo.MapCommand.MAP_TILE_ACTION, { tile, act: lumo.ITileAction.BLOCKDISCARD, data: false });
}

function takeTeam(department: number, staffs: readonly Net.NegotiationSeat[]): void {
  // The seat's data is written onto the roster's record, and that same object joins the team. A
  // seat whose member is not in the roster is dropped, so the team can be shorter than the answer.
  const team = staffs.flatMap(({ staffId, capability, position, seat }) => {
    const record = lumo.StaffData.m_pStaffList[staffId];
    return record ? Object.assign(record, { capability, position, seat }) : [];
  });
  // `DevelopmentData` keeps its own team, and the refresh note below is not sent for it.
  if (department === Development) return lumo.DevelopmentData.takeTeam(team);
  RobbedData.departmentNegoTeam[department] = team;
  notify(lumo.RobbedCommand.refresh_DepartmentNegoInfo);
}

/** Returns how to undo it. */
function handCards(staffId: number, cards: StaffModel['card_list']): () => void {
  const record = lumo.StaffData.m_pStaffList[staffId];
  // Nothing was changed, so there is nothing to undo, and callers can run the result without a
  // check.
  if (!record) return () => {};
  const before = record.card_list;
  record.card_list = cards;
  lumo.StaffData.UpdateStaffInfo(record);
  // The undo looks the record up again by its id, so one that has since taken its place in the
  // roster gets the old cards. `void` drops the second undo that this call returns.
  return () => void handCards(staffId, before);
}
