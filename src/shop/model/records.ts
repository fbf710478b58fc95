import type { GResOtherShopInfo, Shop } from '../../net/messages.ts';
import type { TileGID } from '../../core/TileGID.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';

/** An own shop: an entry of the list, and what later answers and the client have added to it. */
export interface ShopRecord extends Shop {
  sales_addition?: number;
  /** How much of `sales_addition` the client's own sources made when it was last brought up to date. */
  m_preAddition?: number;
  consume_willing?: number;
  competiveness?: number;
  total_competiveness?: number;
  /** An official has closed the shop until then. */
  close_time?: number;
  official_id?: number;
  official_nick?: string;
  official_rid?: number;
  shopkeeper?: StaffModel | null;
  max_level?: number;
  population_limit?: boolean;
  /** The list for moving staff leaves out this shop's head count. */
  isHideNum?: boolean;
  /** Placed in advance by a competition's file. */
  is_config?: boolean;
}

/** A shop of another company. */
export type OtherShop = Shop &
  Omit<GResOtherShopInfo, 'basic_info' | 'robbed_end_time' | 'clan_id'> & {
    rob_end_time: number;
    /** The owner's clan. */
    robbed_clan_id: number;
  };

/** What whoever opens a status screen must know of the shop. */
export interface ShopAddress {
  building_id: number;
  rid?: number | null;
  map_type: number;
  server_id: number | string;
  x: number;
  y: number;
  /** It was tapped on the map. */
  show_street?: boolean;
  /** Where it was tapped; without it the place above is the player's own, or in the city. */
  tile?: TileGID | null;
}

/** Those of the named fields that a message has brought. */
export function given<T extends object, K extends keyof T>(message: T, keys = Object.keys(message) as K[]): Pick<T, K> {
  const present = keys.filter((key) => message[key] !== null && message[key] !== undefined);
  return Object.fromEntries(present.map((key) => [key, message[key]])) as Pick<T, K>;
}
