import type { Schema } from '../../src/net/Schema.ts';

/** What our rules tell beyond need: where something stands whose place the client has named itself. */
const KNOWN = new Set([
  'GResBcBuildBuilding.map_type',
  'GResBcBuildBuilding.server_id',
  'GResLandBuy.server_id',
  'GResRobLand.data.server_id',
  'GResRobLand.shop_datas.server_id',
  'GResShopExpand.basic_info.server_id',
]);

/**
 * What reads the same when it is left out does not travel: zeros and flags, but not those that say something by it; nor
 * what the client knows.
 */
export function thrifty(schema: Schema, name: string, record: object, path = name): object {
  const fields = new Map(schema.fieldsOf(name).map((field) => [field.name, field]));
  const told = Object.entries(record).filter(
    ([key, value]) => value !== '' && value !== fields.get(key)?.absent && !KNOWN.has(`${path}.${key}`),
  );
  return Object.fromEntries(
    told.map(([key, value]: [string, unknown]) => {
      const message = fields.get(key)?.message;
      if (!message || !value) return [key, value];
      const within = (one: object): object => thrifty(schema, message, one, `${path}.${key}`);
      return [key, Array.isArray(value) ? value.map(within) : within(value)];
    }),
  );
}
