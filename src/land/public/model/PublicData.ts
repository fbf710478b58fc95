import { IEffectType } from '../../../anim/celebration/IEffectType.ts';
import { freshAtLogout } from '../../../core/atLogout.ts';
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { selects } from '../../../core/selection.ts';
import { DepartmentType } from '../../../core/shared/departments.ts';
import { Config, type Row } from '../../../core/tables/Config.ts';
import { type Island, TileGID } from '../../../core/TileGID.ts';
import type { Dictionary } from '../../../core/tables/KeyedTable.ts';
import { whereabouts } from '../../../core/whereabouts.ts';
import { notify, rich } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { MapListsInfo } from '../../../map/blocks/MapListsInfo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { letGo } from '../../../net/holds.ts';
import type { GResBuildingPublicDirectorHunting, Staff } from '../../../net/messages.ts';
import { isWaiting, query, request } from '../../../net/request.ts';
import type { DirectorRow } from './ConfigBuildingPublic.ts';
import { DirectorSeating } from './DirectorSeating.ts';
import {
  AssociateState,
  type Director,
  GiftResult,
  type OtherPublic,
  type OwnPublic,
  type Partner,
  type Vacancy,
} from './records.ts';

const TEXT = {
  tooFewTickets: 599429,
  applied: 610140,
  withdrawn: 610141,
  /** Plus the `result` of an acceptance that failed. */
  notAvailable: 610142,
  associated: 610151,
  noInvitationsLeft: 620009,
  invited: 620011,
  noGift: 620051,
};
const HUNTING_TICKET = 9086;

/** The player's public buildings, and the one, his or not, whose window is open. */
export class PublicData {
  static building_id = 0;
  static rid = 0;
  static from_other = false;
  static map_type = 0;
  static server_id = 0;
  static x = 0;
  static y = 0;
  /** Where it was tapped. */
  static tapped: TileGID | null = null;
  /** Of an own building; another's is in `other_data`. */
  static building_type = 0;
  static other_data: OtherPublic | null = null;
  /** The post that is about to be filled or opened. */
  static get tmp_data(): DirectorRow | null {
    return this.vacancy?.row ?? null;
  }

  static set tmp_data(row: DirectorRow | null) {
    this.vacancy = row && { row, building_id: this.building_id };
  }

  /** That post with its building: whichever is looked at meanwhile, it is filled there. */
  static vacancy: Vacancy | null = null;

  /** What the last hunt cost in gold. */
  static NeedGold = 0;

  static {
    freshAtLogout(this);
    selects(this, ['building_id', 'rid', 'map_type', 'server_id', 'x', 'y', 'tapped', 'from_other', 'building_type']);
    // Nobody else keeps what was told of another's.
    selects(this, ['other_data']);
  }

  /** For a director or for a shop's supervisor. */
  static get isHunting(): boolean {
    return isWaiting(ConfigProto.GReqBuildingPublicDirectorHunting) || isWaiting(ConfigProto.GReqShopSupervisorHunting);
  }

  // ── The player's buildings ─────────────────────────────────────────────────────────────────────────────────────

  static get PublicDataList(): Dictionary<OwnPublic> {
    return this.buildingsOn(lumo.SceneData.MapType);
  }

  /** The competition's buildings are a list of their own. */
  static buildingsOn(mapType: number): Dictionary<OwnPublic> {
    return mapType === lumo.AppConfig.MAP_BC ? lumo.ActivityBcData.publicBuildList : lumo.GameData.PublicList;
  }

  static get buildings(): OwnPublic[] {
    return Object.values(this.PublicDataList);
  }

  static GetShopData(buildingId: number): OwnPublic | undefined {
    return this.PublicDataList[buildingId];
  }

  static IsBuildingFromOther(buildingId: number): boolean {
    return !this.GetShopData(buildingId);
  }

  static getDataXY(mapType: number, x: number, y: number): OwnPublic | null {
    return this.buildings.find((one) => one.map_type === mapType && one.x === x && one.y === y) ?? null;
  }

  static CaculatePulicNum(): number {
    return this.buildings.length;
  }

  static CaculatePulicWealth(): number {
    return this.buildings.reduce((sum, one) => sum + (Config.BuildingPublic[one.building_type]?.BuildNeedCash ?? 0), 0);
  }

  static GetBuildingNum(type: number): number {
    return this.buildings.filter(({ building_type }) => building_type === type).length;
  }

  // ── The selected building ──────────────────────────────────────────────────────────────────────────────────────

  /** None while another's has not been told of, or once the own is pulled down. */
  static get selected(): OwnPublic | OtherPublic | undefined {
    return this.from_other ? (this.other_data ?? undefined) : this.GetShopData(this.building_id);
  }

  /** Its directors. */
  static get staff_data(): Director[] {
    if (this.from_other) return this.other_data?.staff ?? [];
    if (lumo.SceneData.inBcMap) return lumo.ActivityBcData.getPublicStaffData(this.building_id);
    return lumo.StaffData.getPublicStaffList(this.building_id);
  }

  /** Another player's building opens its window when the server has told of it; an own one is the caller's to open. */
  static SetShopBuildingId(
    rid: number,
    building_id: number,
    map_type: number,
    server_id: number,
    x: number,
    y: number,
    tile = TileGID.at({ map_type, server_id, x, y }),
  ): void {
    const { SceneData } = lumo;
    Object.assign(this, { rid, building_id, map_type, server_id, x, y, tapped: tile });
    this.from_other = !SceneData.inBcMap && this.IsBuildingFromOther(building_id);
    if (!this.from_other) this.building_type = this.GetShopData(building_id)?.building_type ?? 0;
    if (rid === lumo.RoleData.RoleID) return;
    whereabouts.move();
    if (this.isOnIsland) this.IslandOtherPublicInfoReq();
    else this.OtherPublicInfoReq();
  }

  /** An own building may have moved since it was selected. */
  static get tile(): TileGID {
    const { selected } = this;
    return selected && !this.from_other ? TileGID.at(selected) : (this.tapped ?? new TileGID());
  }

  static get isOnIsland(): boolean {
    return this.map_type === lumo.AppConfig.MAP_ISLAND;
  }

  static OtherPublicInfoReq(): void {
    const { rid, building_id, map_type, server_id, x, y } = this;
    request(
      ConfigProto.PRO_REQ_OtherPublicInfo,
      { rid, building_id, map_type, server_id, x, y },
      ({ directors, ...building }) => this.showOther(building, directors),
    );
  }

  private static get island(): Island {
    return this.tapped?.island ?? { islandX: 0, islandY: 0 };
  }

  static IslandOtherPublicInfoReq(): void {
    const { building_id, x, y } = this;
    request(ConfigProto.GReqIslandPublicInfo, { ...this.island, building_id, x, y }, ({ info, ...site }) => {
      if (!info) return;
      const { target_nick: nick, directors, ...building } = info;
      const other = { ...site, ...building, nick, map_type: lumo.AppConfig.MAP_ISLAND, server_id: 0 };
      this.showOther(other, directors);
    });
  }

  private static showOther(building: OtherPublic, directors: readonly Staff[]): void {
    // What is selected by now may be another building.
    if (whereabouts.hasMovedOn) return;
    const staff = directors.map(({ skills, ...director }) => ({ ...director, skill: skills }));
    this.other_data = { ...building, staff };
    notify(lumo.PublicCommand.PublicBuildingInfoPanel, undefined);
  }

  // ── Directors ──────────────────────────────────────────────────────────────────────────────────────────────────

  static StaffSetPositionReq(
    { staff_id }: { staff_id: number },
    position: number,
    buildingId = this.building_id,
  ): void {
    DirectorSeating.seat(staff_id, position, buildingId);
  }

  static RefreshPublicDirectorNum(buildingId: number): void {
    const building = this.GetShopData(buildingId);
    if (building) building.director_num = lumo.StaffData.getPublicStaffList(buildingId).length;
    lumo.MapBlockManager.updateBoard(buildingId);
  }

  /** The caller has seen to the silver. */
  static GReqPublicDirectorOpen(director_id: number, building_id = this.building_id) {
    return request(
      ConfigProto.PRO_REQ_PublicDirectorOpen,
      { building_id, director_id },
      {
        answered: ({ max_director_num }) => {
          const building = this.GetShopData(building_id);
          if (building) building.max_director_num = max_director_num;
          notify(lumo.PublicCommand.Refresh_PublicBuildingInfo, undefined);
        },
        reads: () => lumo.GameData.reload(ConfigProto.PRO_REQ_PUBLICLIST),
      },
    );
  }

  static GReqBuildingPublicDirectorHunting(
    position: number,
    buildingId: number,
    post: DirectorRow,
    gold: number,
  ): void {
    const { Gold, Tickets } = lumo.HuntPayment;
    if (post.HuntingOpen === Gold) {
      const hunt = (): void => DirectorSeating.hunt(position, buildingId, gold);
      lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, gold, MoneyEvent.StaffHeadHire, hunt);
    } else if (post.HuntingOpen === Tickets) {
      if (lumo.BagData.GetNum(HUNTING_TICKET) >= post.HuntingTicket) DirectorSeating.hunt(position, buildingId, 0);
      else lumo.MessageTip.AddMessageInfo2Tag(TEXT.tooFewTickets);
    }
  }

  static GResBuildingPublicDirectorHunting(
    answer: GResBuildingPublicDirectorHunting,
    postPanel = lumo.UpManager.CurrentPanel,
  ): void {
    DirectorSeating.takeHunt(answer, postPanel);
  }

  // ── The people that buildings draw ─────────────────────────────────────────────────────────────────────────────

  /** To all the blocks in its reach together, not rounded. */
  static GetPublicAddPolulation(type: number, buildingId: number): number {
    const row = Config.BuildingPublic[type];
    if (!row) return 0;
    const held = lumo.StaffData.getPublicStaffList(buildingId).map(({ position }) => position % 1000);
    const byDirectors = lumo.ConfigBuildingPublic.GetDirectorListWithType(type)
      .filter(({ Director }) => held.includes(Director))
      .reduce(
        (sum, post) => sum + post.DirectorAddPopulationPerLand * this.getStaffAssociateBonus(buildingId, type),
        0,
      );
    return (
      row.RadiationSize ** 2 * (row.PopulationPerLand * this.getLandAssociateBonus(buildingId, type) + byDirectors)
    );
  }

  static checkAssociateState(buildingId: number): boolean {
    const onMap = lumo.SceneData.BuildingData[buildingId];
    if (onMap) return onMap.is_associated;
    const own = this.GetShopData(buildingId);
    if (!own && this.isOnIsland) return (this.other_data?.associated_building_id ?? 0) > 0;
    return Boolean(own?.is_associated);
  }

  /** The partner of an own building may have agreed while another map was shown, and only an answer tells of it. */
  static get mayHavePartner(): boolean {
    const { building_id, from_other, selected } = this;
    const isGrouped = (Config.BuildingPublic[selected?.building_type ?? 0]?.Group ?? 0) > 0;
    return this.checkAssociateState(building_id) || (isGrouped && !from_other && !lumo.SceneData.inBcMap);
  }

  static getStaffAssociateBonus(buildingId: number, type: number): number {
    return this.associateBonus(buildingId, type, 'DirectorAddition');
  }

  static getLandAssociateBonus(buildingId: number, type: number): number {
    return this.associateBonus(buildingId, type, 'PublicAddition');
  }

  private static associateBonus(
    buildingId: number,
    type: number,
    column: 'PublicAddition' | 'DirectorAddition',
  ): number {
    const group = Config.BuildingPublic[type]?.Group ?? 0;
    if (group <= 0 || !this.checkAssociateState(buildingId)) return 1;
    return 1 + (Config.BuildingPublicGroup[group]?.[column] ?? 0) / 1000;
  }

  static getMuseumLevel(type: number): number {
    return lumo.IslandsModel.museum_data.get(type)?.level ?? 0;
  }

  /** No level of the museum adds anything. */
  static getMuseumBaseBonus(_type: number, _level: number): number {
    return 1;
  }

  static getMuseumDirectorBonus(_type: number, _level: number): number {
    return 1;
  }

  /** The most people a block can get from all the buildings of a type that one company may have. */
  static getPublicMax({ PublicType, PopulationPerLand, MaxNum }: Row<'BuildingPublic'>): number {
    const posts = lumo.ConfigBuildingPublic.GetDirectorListWithType(PublicType);
    return MaxNum * posts.reduce((sum, post) => sum + post.DirectorAddPopulationPerLand, PopulationPerLand);
  }

  /** The same over all types that research has reached. */
  static getAddUp(): number {
    const level = lumo.DepartmentData.getDepartmentItem(DepartmentType.Development)?.level ?? 0;
    return Object.values(Config.BuildingPublic).reduce(
      (sum, row) => sum + (row.NeedResearchLevel <= level ? this.getPublicMax(row) : 0),
      0,
    );
  }

  // ── Associations ───────────────────────────────────────────────────────────────────────────────────────────────

  static GReqNearbyAssociatedPublic(building_id: number): void {
    query(ConfigProto.GReqNearbyAssociatedPublic, { building_id }, (answer) => {
      if (building_id === this.building_id) notify(lumo.PublicCommand.PublicBuildingAssocateList_Refresh, answer);
    });
  }

  static GReqSendAssociatedApply(ownId: number, targetId: number, target_rid: number, state: AssociateState): void {
    const answered = ({ success }: { success: boolean }): void => {
      if (state !== AssociateState.Free) return;
      this.GReqNearbyAssociatedPublic(ownId);
      lumo.MessageTip.AddMessageInfo2Tag(success ? TEXT.applied : TEXT.notAvailable);
    };
    const fields = { send_building_id: ownId, target_building_id: targetId, target_rid };
    request(ConfigProto.GReqSendAssociatedApply, fields, {
      answered,
      reads: () => this.GReqNearbyAssociatedPublic(ownId),
    });
  }

  static GReqCancelAssociateApply(ownId: number, targetId: number): void {
    const answered = (): void => {
      this.GReqNearbyAssociatedPublic(ownId);
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.withdrawn);
    };
    const fields = { send_building_id: ownId, target_building_id: targetId };
    request(ConfigProto.GReqCancelAssociateApply, fields, {
      answered,
      reads: () => this.GReqNearbyAssociatedPublic(ownId),
    });
  }

  /** The list from which it was asked closes itself. */
  static GReqAssociatedPublicAccept(applicantId: number, ownId: number) {
    const answered = ({ result }: { result: number }): void => {
      if (result) {
        this.GReqNearbyAssociatedPublic(ownId);
        return lumo.MessageTip.AddMessageError2Tag(TEXT.notAvailable + result);
      }
      for (const id of [applicantId, ownId]) this.setAssociated(id, true);
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.associated);
    };
    const fields = { send_building_id: applicantId, target_building_id: ownId };
    const reads = (): void => this.GReqAssociatedPublicInfo(ownId, Number(lumo.RoleData.RoleID));
    return request(ConfigProto.GReqAssociatedPublicAccept, fields, { answered, reads });
  }

  static GReqAssociatedPublicInfo(building_id: number, owner_rid: number): void {
    query(ConfigProto.GReqAssociatedPublicInfo, { building_id, owner_rid }, (answer) => {
      this.setAssociated(building_id, answer.success);
      if (building_id !== this.building_id) return;
      const partner: Partner | null = answer.success ? { ...answer, is_associated: true } : null;
      notify(lumo.PublicCommand.PublicBuildingAssocate_Refresh, partner);
      notify(lumo.PublicCommand.PublicBuildingInfo_UpdatePartner, partner);
    });
  }

  static IslandOtherAssociatePublicInfoReq(partnerId: number, col: number, row: number): void {
    const fields = { ...this.island, building_id: partnerId, x: col, y: row };
    query(ConfigProto.GReqIslandPublicInfo, fields, ({ info, rid, building_id, x, y }) => {
      if (!info) return;
      const { building_type, directors, target_nick: nick } = info;
      const site = { map_type: lumo.AppConfig.MAP_ISLAND, server_id: 0, x, y };
      const building = { ...site, rid, public_id: building_id, building_type, director_num: directors.length };
      notify(lumo.PublicCommand.PublicBuildingAssocate_Refresh, { public: building, nick, is_associated: true });
    });
  }

  private static setAssociated(buildingId: number, is_associated: boolean): void {
    const other = this.other_data?.building_id === buildingId ? this.other_data : null;
    for (const record of [lumo.SceneData.BuildingData[buildingId], this.GetShopData(buildingId), other]) {
      if (record) record.is_associated = is_associated;
    }
  }

  // ── Special buildings ──────────────────────────────────────────────────────────────────────────────────────────

  static GReqBuildingGiftMessage(): void {
    query(ConfigProto.GReqBuildingGiftMessage, { building_id: this.building_id }, (answer) => {
      notify(lumo.PublicCommand.BuildingEspecialViewRefresh, answer);
    });
  }

  static GReqBuildingInviteVisit(): void {
    const fields = { building_id: this.building_id };
    request(ConfigProto.GReqBuildingInviteVisit, fields, {
      answered: (answer) => {
        const left = answer.left_number;
        lumo.MessageTip.AddMessageInfo(left > 0 ? rich(TEXT.invited, left) : rich(TEXT.noInvitationsLeft));
        notify(lumo.PublicCommand.BuildingEspecialViewRefresh, answer);
      },
      reads: () => this.GReqBuildingGiftMessage(),
    });
  }

  /** Bag and purse stand still until the gift has been shown. */
  static GReqBuildingGiftReward(target_rid: number, building_id: number, block: MapListsInfo | null): void {
    if (!block) return;
    const tile = lumo.TileGID.create(block.row, block.col);
    // The map empties its records when it loads the land anew.
    const giver = { ...block, buildings: [...block.buildings] };
    const answered = ({ is_success }: { is_success: GiftResult }): void => {
      // Others may have taken the last one since the map was told of it.
      const shown = lumo.BlockData.getBlockData(tile);
      if (shown) shown.building_gift = 0;
      notify(lumo.MapCommand.MAP_Update_Board);
      if (!is_success) {
        lumo.MessageTip.AddMessageInfo2Tag(TEXT.noGift);
        return letGo('items', 'coins');
      }
      const gift = { block_data: giver, haveSpecial: is_success === GiftResult.Special };
      lumo.EffectManager.startupEffect(IEffectType.BuildingGift, gift);
    };
    request(ConfigProto.GReqBuildingGiftReward, { target_rid, building_id }, { hold: ['items', 'coins'], answered });
  }
}
