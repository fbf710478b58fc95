import type { BagItem } from '../../data/schema/messages.d.ts';
import { debug } from '../core/debug.ts';
import { MoneyTypeConfig } from '../core/MoneyTypeConfig.ts';
import { AppConfig } from '../core/platform/AppConfig.ts';
import { PropUseType } from '../core/shared/companyTypes.ts';
import { ItemId, ItemType } from '../core/shared/itemTypes.ts';
import { notify, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import { query } from '../net/request.ts';

/** What is to be used, and where. Without an expiry it means the item, whichever stack. */
export interface UseRecord {
  item_id: number;
  number?: number;
  expire_time?: number;
  is_clan?: number;
  use_type?: PropUseType;
  staff_id?: number;
  /** A head frame that is used from the list of frames, which then wants to be brought up to date. */
  getData?: boolean;
}

const GAINED = {
  loyalty: 291119,
  experience: 291138,
  ability: 291139,
  salary: 291155,
  electionVotes: 740016,
  impeachVotes: 740017,
};
const TOWN_LAND_PERMIT = 9030;
const CLAN_LAND_PERMIT = 9040;
/** What a member of staff has only so much room for. */
const CAPPED: readonly number[] = [ItemType.Loyalty, ItemType.Experience, ItemType.Ability];

const isLive = (stack: BagItem): boolean => stack.expire_time > lumo.Utils.getServerTime();
const isSameStack = (a: BagItem, b: BagItem): boolean =>
  a.item_id === b.item_id && a.expire_time === b.expire_time && a.is_clan === b.is_clan;
const countOf = (stacks: BagItem[]): number => stacks.reduce((sum, stack) => sum + stack.number, 0);
const tell = (key: number, gain: number): void => lumo.MessageTip.AddMessageInfo(text(key, gain));

/** The player's items. Only the server's pushes change them; a stack that has expired stays, but counts for nothing. */
export class BagData {
  static get prop_list(): BagItem[] {
    return lumo.GameData.ItemList?.list ?? [];
  }

  /** The stacks that have not expired: all of them, those of an item, or those of an item with this expiry. */
  static liveStacks(itemId?: number, expiry?: number | null): BagItem[] {
    return BagData.prop_list.filter(
      (stack) =>
        (itemId === undefined || stack.item_id === Number(itemId)) &&
        (!expiry || stack.expire_time === expiry) &&
        isLive(stack),
    );
  }

  /** The item's first stack, expired or not. */
  static getItem(itemId: number): BagItem | null {
    return BagData.prop_list.find((stack) => stack.item_id === Number(itemId)) ?? null;
  }

  /** The stack to use: the one with this expiry, or else the item's first that has not expired. */
  static usable(itemId: number, expiry?: number | null): BagItem | null {
    return BagData.liveStacks(itemId, expiry)[0] ?? null;
  }

  static GetNum(itemId: number, expiry?: number | null): number {
    return countOf(BagData.liveStacks(Number(itemId), expiry));
  }

  static GetTotle(): number {
    return countOf(BagData.liveStacks());
  }

  /** The places that are taken. Stacks that differ only in `is_clan` share one. */
  static GetItemCount(): number {
    return new Set(BagData.liveStacks().map((stack) => `${stack.item_id} ${stack.expire_time}`)).size;
  }

  static GetItemLimit(): number {
    return Number(lumo.Config.System.Bag_Item_Max_Num?.Value ?? 0);
  }

  static IsExpire(itemId: number, expiry?: number | null): boolean {
    return BagData.liveStacks(Number(itemId), expiry).length === 0;
  }

  static GetBlockNumUpItemId(mapType: number): number {
    return mapType === AppConfig.MAP_CITY_E ? CLAN_LAND_PERMIT : TOWN_LAND_PERMIT + mapType - 1;
  }

  // ── What the server adds and takes ──

  /** The callback runs for each record, when its picture has flown into the bag. */
  static AddListProp(records: readonly BagItem[], callback: (() => unknown) | null = null): void {
    for (const record of records) BagData.AddProp(record, callback);
    BagData.changed();
  }

  static AddProp(record: BagItem, callback: (() => unknown) | null = null): void {
    lumo.GainEffectManager.getInstance().AddMessage(
      MoneyTypeConfig.OTHER_ITEM,
      record.number,
      callback,
      record.item_id,
    );
    const stack = BagData.prop_list.find((one) => isSameStack(one, record));
    if (stack) stack.number += record.number;
    else BagData.prop_list.push(record);
  }

  static RemoveListProp(records: readonly BagItem[]): void {
    for (const record of records) BagData.RemoveProp(record);
    BagData.changed();
  }

  static RemoveProp(record: BagItem): void {
    const list = BagData.prop_list;
    for (const stack of list.filter((one) => isSameStack(one, record))) {
      if (stack.number < record.number) {
        debug(`扣除道具过多：itemid = ${record.item_id}拥有数量：${stack.number}扣除数量：${record.number}`);
        continue;
      }
      if (stack.number === record.number) list.splice(list.indexOf(stack), 1);
      else stack.number -= record.number;
      return;
    }
  }

  static readAnew(): void {
    query(ConfigProto.PRO_REQ_ITEMSLIST, {}, (answer) => {
      lumo.GameData.create(answer, ConfigProto.PRO_REQ_ITEMSLIST);
      BagData.changed();
    });
  }

  private static changed(): void {
    notify(lumo.BagCommand.REFRESH_LIST);
    // The festival's exchange shows a red point for what the bag holds.
    lumo.MenuBtnData.RefreshBtn('ChristmasBtn');
  }

  // ── Using ──

  /** The most that one use should take: all there is, but no more than a member of staff has room for. */
  static GetOptimizeNum(use: UseRecord): number {
    const owned = BagData.GetNum(use.item_id, use.expire_time);
    const item = lumo.Config.Item[use.item_id];
    if (!item || !CAPPED.includes(item.Type) || use.use_type !== PropUseType.PUT_STAFF) return owned;
    return Math.min(owned, Math.ceil(roomOfStaff(use) / item.Value));
  }

  /** Does here what the server has done for a use that it accepted. */
  static AddAttribute(use: UseRecord, count: number): void {
    const item = lumo.Config.Item[use.item_id];
    if (!item) return;
    const gain = item.Value * count;
    if (item.Type === ItemType.ElectionVote) {
      lumo.RoleData.ElectionVote += gain;
      tell(GAINED.electionVotes, gain);
    } else if (item.Type === ItemType.ImpeachVote) {
      lumo.RoleData.ImpeachVote += gain;
      tell(GAINED.impeachVotes, gain);
    } else if (item.Type === ItemType.Salary || CAPPED.includes(item.Type)) {
      improveStaff(use, item.Value, count);
    }
  }
}

const staffOf = ({ staff_id }: UseRecord) => lumo.StaffData.m_pStaffList[staff_id ?? 0];

function roomOfStaff(use: UseRecord): number {
  const staff = staffOf(use);
  if (!staff) return 0;
  const top = lumo.ConfigStaffLevel.GetLastConfig();
  switch (use.item_id) {
    case ItemId.Loyalty:
      return Number(lumo.GameConfig.getCfgStaffLevel(staff.level)?.LoyaltyLimit ?? 0) - staff.loyalty;
    case ItemId.Experience:
      return Number(top?.NeedExperience ?? 0) - staff.exp;
    case ItemId.Ability:
      return Number(top?.NeedAbility ?? 0) - staff.ability;
    default:
      return Infinity;
  }
}

function improveStaff(use: UseRecord, value: number, count: number): void {
  const staff = staffOf(use);
  if (!staff) return;
  const gain = value * count;
  if (use.item_id === ItemId.Loyalty) {
    const taken = Math.max(0, Math.min(gain, roomOfStaff(use)));
    staff.loyalty += taken;
    tell(GAINED.loyalty, taken);
  } else if (use.item_id === ItemId.Experience) {
    staff.exp += gain;
    tell(GAINED.experience, gain);
  } else if (use.item_id === ItemId.Ability) {
    staff.ability += gain;
    tell(GAINED.ability, gain);
  } else if (use.item_id === ItemId.Salary && staff.salary > 1) {
    const paid = (salary: number): number => Math.floor(lumo.StaffData.getRealSalary(salary));
    const lowered = staff.salary - Math.ceil((staff.salary * value) / 1000);
    tell(GAINED.salary, paid(staff.salary) - paid(lowered));
    staff.salary = lowered;
  }
  lumo.StaffData.UpdateStaffInfo(staff);
}
