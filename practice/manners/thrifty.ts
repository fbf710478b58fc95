import type { Schema } from '../../src/net/Schema.ts';

/** What reads the same when it is left out does not travel: zeros and flags, but not those that say something by it. */
export function thrifty(schema: Schema, name: string, record: object): object {
  const fields = new Map(schema.fieldsOf(name).map((field) => [field.name, field]));
  const told = Object.entries(record).filter(([key, value]) => value !== '' && value !== fields.get(key)?.absent);
  return Object.fromEntries(
    told.map(([key, value]: [string, unknown]) => {
      const message = fields.get(key)?.message;
      if (!message || !value) return [key, value];
      const within = (one: object): object => thrifty(schema, message, one);
      return [key, Array.isArray(value) ? value.map(within) : within(value)];
    }),
  );
}
