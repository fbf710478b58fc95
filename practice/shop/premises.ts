/*
 * Looks up the fixed data behind a shop in the tables, and picks out of a company's holdings the
 * people and buildings that belong to one shop. The row pair for a type and size is found once and
 * then shared by all callers, so it is to be read and not changed.
 */
import type { Shop, Staff } from '../../data/schema/messages.d.ts';
import type { Premises } from '../../src/shop/model/formulas.ts';
import { type Row, rowBy, table } from '../kit/index.ts';
import { type Holdings, landAt } from '../land/ground.ts';

export const NO_SUCH_SHOP = 400755;

export type Site = Pick<Shop, 'map_type' | 'server_id' | 'x' | 'y'>;

const premises = new Map<string, Premises>();

export function premisesOf({ building_type, scale_size }: Pick<Shop, 'building_type' | 'scale_size'>): Premises {
  const key = `${building_type}_${scale_size}`;
  if (!premises.has(key)) {
    const type = table('BuildingShop').find((row) => row.ShopType === building_type);
    const size = table('BuildingSize').find((row) => row.Type === building_type && row.SizeId === scale_size);
    // Thrown before anything is stored, so a failed pair is looked up again next time.
    if (!type || !size) throw new Error(`There is no shop of type and size ${key}`);
    premises.set(key, { type, size });
  }
  return premises.get(key)!;
}

/**
 * Goes by position, not by a level column: level 1 is the first row, so the table must stay in
 * order without gaps.
 */
export const levelRow = (level: number): Row<'BuildingShopLevel'> => table('BuildingShopLevel')[level - 1];

const settingRow = rowBy('BuildingSystem', 'Key');
/**
 * A key without a row gives NaN rather than an error.
 */
export const buildingSetting = (key: string): number => Number(settingRow(key)?.Value);

export const decorationRow = rowBy('BuildingEnvironment', 'TypeId');

/** Keeper, supervisors and clerks. */
export const staffOf = ({ staff }: Holdings, shop: Shop): Staff[] =>
  staff.filter((member) => member.position > 0 && member.building_id === shop.building_id);

/** The types of all that stands on a shop's block. */
export const typesAround = (holdings: Holdings, site: Site): number[] =>
  landAt(holdings, site)?.buildings.map(({ building_type }) => building_type) ?? [];

/** Whether one site lies in the square of that side around another. */
export const isWithin = (side: number, a: Omit<Site, 'server_id'>, b: Omit<Site, 'server_id'>): boolean =>
  a.map_type === b.map_type && Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y)) <= Math.floor(side / 2);
