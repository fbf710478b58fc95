/*
 * Moves staff between posts and keeps what depends on a post in step: shop and director counts, a
 * shop's keeper, cards and teams. `put` writes a post onto a record and `recount` then counts the
 * places touched; `place` joins the two and returns an undo. Moves made at once pass such an undo
 * out of a request's `change`, while `seatInDepartment` and `leavePost` wait for the answer and
 * use `free`, which has none. Counting reads the live records, so it must follow the writing.
 */
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';
import { isOnShopFloor, isSupervisor, kindOfPost, StaffPost, StaffPostKind } from './posts.ts';
import type { StaffModel } from './StaffModel.ts';

export interface Workplace {
  building_id: number;
  building_type: number;
}

type Place = Workplace & { position: number };

const NOWHERE: Workplace = { building_id: 0, building_type: 0 };
/** Public relations and marketing have a negotiation team. */
const DEPARTMENTS_WITH_TEAMS = [3, 5];

/** Changes of post, with all that hangs on them: a shop's count and keeper, a building's directors, the teams. */
export class StaffSeating {
  /** After silence: who has which post, and how many each house counts. */
  static readonly reads = (): void => {
    // The counts of staff and directors sit on the shop and public lists, so these are loaded
    // along with the roster.
    lumo.StaffModule.loadRoster();
    for (const list of [lumo.ConfigProto.PRO_REQ_SHOPLIST, lumo.ConfigProto.PRO_REQ_PUBLICLIST])
      lumo.GameData.reload(list);
  };

  /** Puts records on a post and returns how to put them back, for a request's `change`. */
  static place(records: readonly StaffModel[], position: number, workplace: Workplace = NOWHERE): () => void {
    const { building_id, building_type } = workplace;
    // The old places are copied out first, because `put` overwrites them on the records
    // themselves.
    const before = records.map((record) => ({ record, was: placeOf(record) }));
    for (const record of records) put(record, { position, building_id, building_type });
    // Both ends of a move are counted. For a clerk going from shop 7 to shop 9 this holds both
    // shops, so 7 loses him and 9 gains him.
    const touched = [...before.map(({ was }) => was), { position, building_id, building_type }];
    recount(touched);
    return () => {
      // An editor may have put a copy in the record's place since.
      for (const { record, was } of before) put(lumo.StaffData.staff_list[record.staff_id] ?? record, was);
      recount(touched);
      tellOfMove();
    };
  }

  /** He has lost his post, and with it his cards and his seat in a department's team. */
  static free(record: StaffModel): void {
    // Read before `put` clears them: the recount below needs the place he left.
    const { position, building_id, building_type } = record;
    put(record, { position: StaffPost.IDLE, ...NOWHERE });
    record.card_list = [];
    // The competition's buildings have ids of their own: only the company's are counted here.
    recountOwn({ position, building_id, building_type });
    const teams = DEPARTMENTS_WITH_TEAMS.map((type) => lumo.RobbedModule.getNegoStaffByDepartment(type));
    for (const team of [...teams, lumo.DevelopmentData.departmentNegoTeam] as ({ staff_id: number }[] | null)[]) {
      // A team can be missing, and then the index is -1 and nothing is removed. Otherwise he is
      // taken out of the array itself, so whoever holds it sees the change.
      const seat = team?.findIndex((member) => member?.staff_id === record.staff_id) ?? -1;
      if (seat >= 0) team?.splice(seat, 1);
    }
  }

  /** In a standing team, at once. With `moveCards` 1 he takes over the seat's cards. */
  static seatInTeam(
    staffId: number,
    position: number,
    moveCards: number,
    then: { answered: () => unknown; failed: () => unknown },
  ) {
    return request(
      lumo.ConfigProto.PRO_REQ_STAFFSETPOSITION,
      { staff_id: staffId, position, move_equip: moveCards },
      {
        ...then,
        change: () => this.takeSeat(staffId, position, moveCards === 1),
        reads: () => lumo.StaffModule.loadRoster(),
      },
    );
  }

  /** Gives what puts both people and their cards back. */
  private static takeSeat(staffId: number, position: number, takesCards: boolean): () => void {
    const { StaffData } = lumo;
    const comer = StaffData.m_pStaffList[staffId];
    // With nobody to move, or with him already in the seat, nothing changes, and the undo has
    // nothing to do.
    if (!comer || comer.position === position) return () => {};
    const holders = StaffData.everybody.filter((record) => record.position === position);
    // Keeps the old arrays themselves. That is enough, because the lines below assign new arrays
    // and do not alter these.
    const cards = [comer, ...holders].map(({ staff_id, card_list }) => ({ staff_id, card_list }));

    // Must come before the holders' lists are emptied. If the holder has cards 11 and 12 and the
    // newcomer has 13, he ends with 11 and 12 when he takes the cards and with none otherwise; the
    // holder ends with none either way.
    comer.card_list = takesCards ? holders.flatMap(({ card_list }) => card_list) : [];
    for (const holder of holders) holder.card_list = [];
    const bringBack = this.place(holders, StaffPost.IDLE);
    const unseat = this.place([comer], position);
    return () => {
      // For somebody who has left, the cards are written onto a throwaway object, so the undo goes
      // on for the others.
      for (const { staff_id, card_list } of cards) Object.assign(StaffData.m_pStaffList[staff_id] ?? {}, { card_list });
      unseat();
      bringBack();
    };
  }

  static seatInDepartment(staffId: number, position: number) {
    return request(
      lumo.ConfigProto.PRO_REQ_STAFFSETPOSITION,
      { staff_id: staffId, position },
      { answered: () => this.onSeatedInDepartment(staffId, position), reads: this.reads },
    );
  }

  private static onSeatedInDepartment(staffId: number, position: number): void {
    const { StaffData } = lumo;
    const record = StaffData.m_pStaffList[staffId];
    if (!record) return;
    // He himself is left out of the search: if he already has this post, `free` would otherwise
    // take his cards and his seat in a team.
    const holder = StaffData.everybody.find((other) => other.position === position && other !== record);
    if (holder) this.free(holder);
    StaffData.curStaffId = 0;
    this.place([record], position);
    // The effect gets a copy, so later changes to the record do not reach what it shows.
    lumo.EffectManager.startupEffect(IEffectType.DepartmentStaffPosition, record.copyData());
    notify(lumo.DepartmentCommand.DEPARTMENT_UPGRADE_REFRESH);
    notify(lumo.DepartmentCommand.refresh_DepartmentStallPanel);
    notify(lumo.MapCommand.MAP_Update_Board);
  }

  /** As keeper or supervisor. A keeper who is displaced stays as a clerk; a supervisor becomes idle. */
  static seatInShop(staffId: number, { building_id, building_type }: Workplace, position: number) {
    const { StaffData } = lumo;
    const shop = { building_id, building_type };
    // A function and not a stored record, because it is asked again when the answer comes and the
    // roster may have been read anew by then.
    const record = (): StaffModel[] => StaffData.recordsOf([{ staff_id: staffId }]);
    const asked = request(
      lumo.ConfigProto.PRO_REQ_STAFFSETPOSITION,
      { staff_id: staffId, position, ...shop },
      {
        change: () => {
          // A shop has room for several clerks, so seating one displaces nobody. For another post,
          // its present holders in this building make way.
          const holders = StaffData.GetBuildStaffList(building_id).filter(
            (other) => other.position === position && position !== StaffPost.CLERK,
          );
          const bringBack =
            position === StaffPost.KEEPER
              ? this.place(holders, StaffPost.CLERK, shop)
              : this.place(holders, StaffPost.IDLE);
          // The undo below runs in reverse for this reason: if he already held the post, he is in
          // both moves, and `unseat` brings back the state in between, from which `bringBack`
          // restores the first.
          const unseat = this.place(record(), position, shop);
          refreshShopViews();
          return () => {
            unseat();
            bringBack();
            refreshShopViews();
          };
        },
        answered: () => {
          const [seated] = record();
          const { ShopChargeSetPosition, ShopChiefSetPosition } = IEffectType;
          const kind = position === StaffPost.KEEPER ? ShopChiefSetPosition : ShopChargeSetPosition;
          if (seated) lumo.EffectManager.startupEffect(kind, seated.copyData());
          notify(lumo.MapCommand.MAP_Update_Board);
        },
        reads: this.reads,
      },
    );
    // Sent as soon as the request is made, without waiting for its answer.
    if (isSupervisor(position)) notify(lumo.ShopCommand.shop_upgrade_view, { shopId: building_id });
    return asked;
  }

  /** Idle staff become clerks of a shop: from the moving page, or straight from hiring. */
  static moveIn(records: readonly StaffModel[], shop: Workplace, { areNew = false } = {}) {
    const { PRO_REQ_STAFF_ADJUST_IN, GReqStaffShopToShop } = lumo.ConfigProto;
    // Both messages carry the same body; `areNew` decides only which of them is sent.
    return request(
      areNew ? GReqStaffShopToShop : PRO_REQ_STAFF_ADJUST_IN,
      { building_id: shop.building_id, list: records.map(({ staff_id }) => staff_id) },
      {
        change: () => this.move(records, StaffPost.CLERK, shop),
        answered: () => lumo.MainTaskModule.CheckFinishTask('shopNum'),
        reads: this.reads,
      },
    );
  }

  static moveOut(records: readonly StaffModel[], { building_id, building_type }: Workplace) {
    // The records become idle in `change`, so `answered` has nothing left to do.
    return request(
      lumo.ConfigProto.PRO_REQ_STAFF_ADJUST_OUT,
      { building_type, building_id, list: records.map(({ staff_id }) => staff_id) },
      { change: () => this.move(records, StaffPost.IDLE), answered: () => {}, reads: this.reads },
    );
  }

  /** `place`, and the map and the open lists are told. */
  static move(records: readonly StaffModel[], position: number, workplace?: Workplace): () => void {
    // The roster may have been read anew since they were chosen.
    const current = records.map((record) => lumo.StaffData.staff_list[record.staff_id] ?? record);
    // `place` itself is silent so that callers can group several moves; the first notice is sent
    // from here. The undo it returns sends its own.
    const undo = this.place(current, position, workplace);
    tellOfMove();
    return undo;
  }

  static leavePost(staffId: number) {
    const answered = (): void => {
      const record = lumo.StaffData.m_pStaffList[staffId];
      if (!record) return;
      // The record stays the same object and is already idle when the listeners below receive it.
      this.free(record);
      tellOfMove();
      notify(lumo.DepartmentCommand.CheckDepartmentFromExpel, record);
      notify(lumo.ShopCommand.CheckCommissionFromExpel, record);
    };
    return request(lumo.ConfigProto.PRO_REQ_STAFF_POSITION_OFF, { staff_id: staffId }, { answered, reads: this.reads });
  }
}

const placeOf = ({ position, building_id, building_type }: StaffModel): Place => ({
  position,
  building_id,
  building_type,
});

function put(record: StaffModel, place: Place): void {
  // `is_manager` is worked out from the post in the same step, so the two cannot disagree after a
  // move.
  Object.assign(record, place, { is_manager: isSupervisor(place.position) });
}

/** Counted anew, not up and down: the server may have told of the change already. */
function recount(places: readonly Place[]): void {
  // Places of the same kind and building share a key, so five clerks leaving one shop cause one
  // count and not five.
  const distinct = new Map(places.map((place) => [`${kindOfPost(place.position)} ${place.building_id}`, place]));
  for (const place of distinct.values()) {
    // On this map the count goes to the shop from `ShopData`, and places of other kinds are left
    // uncounted. Elsewhere the company's own lists are used.
    if (!lumo.SceneData.inBcMap) {
      recountOwn(place);
    } else if (kindOfPost(place.position) === StaffPostKind.Shop) {
      const shop = lumo.ShopData.GetShopData(place.building_id);
      if (shop) shop.staff_num = lumo.StaffData.GetBuildStaffList(place.building_id, false).length;
    }
  }
}

function recountOwn({ position, building_id }: Place): void {
  const kind = kindOfPost(position);
  const { ShopList, PublicList } = lumo.GameData;
  // An id without an entry in the list is passed over, as for an idle member with building 0.
  if (kind === StaffPostKind.Shop && ShopList[building_id]) {
    const floor = lumo.StaffData.workingIn(building_id, kind).filter((one) => isOnShopFloor(one.position));
    const shopkeeper = floor.find((one) => one.position === StaffPost.KEEPER);
    // With no keeper on the floor, `shopkeeper` is written as undefined, which clears the former
    // one.
    Object.assign(ShopList[building_id], { staff_num: floor.length, shopkeeper });
  } else if (kind === StaffPostKind.Director && PublicList[building_id]) {
    PublicList[building_id].director_num = lumo.StaffData.workingIn(building_id, kind).length;
  }
}

function tellOfMove(): void {
  notify(lumo.MapCommand.MAP_Update_Board);
  notify(lumo.StaffCommand.RefreshStaffInfo, lumo.StaffData.curStaffId);
}

/**
 * Called after a seating in a shop and again after its undo, so the open shop views follow the
 * records both ways.
 */
function refreshShopViews(): void {
  notify(lumo.ShopCommand.refresh_shop_upgrade_panel);
  notify(lumo.ShopCommand.refresh_staff_panel);
  notify(lumo.ShopCommand.refresh_ShopCommissionPanel);
  notify(lumo.StaffCommand.RefreshStaffAdjustManager);
}
