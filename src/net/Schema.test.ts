/*
 * Checks the message codec on a small strict schema: bytes and JSON must both end as the same
 * plain records, and misfits must be refused. Many tests go through `encode` and back through
 * `decode`; raw bytes serve where `encode` would not write such input. `Role` and `Older` share
 * field 1, so the bytes of one can be read as the other.
 */
import { describe, expect, it } from 'vitest';
import { loadSchema } from './Schema.ts';

const schema = loadSchema(
  `message Item { optional int32 item_id = 1; optional string name = 2; }
   message Role {
     optional int64 cash = 1; optional string nick = 2; repeated Item items = 3; optional Item best = 4;
     repeated int32 marks = 5; optional bytes cells = 6; optional bool open = 7; optional double rate = 8;
     optional int32 rank = 9 [(nullable) = true];
   }
   message Older { optional int64 cash = 1; }`,
  { strict: true },
);

/**
 * Text, bytes and sub-records are null when absent, numbers 0 and flags false; `rank` is null only
 * because it is marked nullable.
 */
const empty = { cash: 0, nick: null, items: [], best: null, marks: [], cells: null, open: false, rate: 0, rank: null };

describe('Schema', () => {
  it('reads an absent number as 0 unless that would say something else, and gives every record its own lists', () => {
    const first = schema.decode('Role', new Uint8Array());
    expect(first).toEqual(empty);
    // If records shared their lists, this entry would turn up in the next decoded record.
    (first.items as unknown[]).push(1);
    // `encode` leaves out null but writes 0, which keeps a rank of 0 apart from an absent one.
    expect(schema.decode('Role', schema.encode('Role', { rank: 0 }))).toEqual({ ...empty, rank: 0 });
  });

  it('sends nothing of a new record', () => {
    expect(schema.encode('Role', schema.create('Role'))).toEqual(new Uint8Array());
  });

  it('carries a full record there and back', () => {
    const role = {
      cash: 9_000_000_000,
      nick: '商会 A',
      items: [
        { item_id: 7, name: null },
        { item_id: -1, name: '' },
      ],
      best: { item_id: 2147483647, name: 'x' },
      marks: [1, 300, -5],
      cells: Uint8Array.of(0, 255, 7),
      open: true,
      rate: 0.25,
      rank: 3,
    };
    expect(schema.decode('Role', schema.encode('Role', role))).toEqual(role);
  });

  // The values sit where `readInt64` changes its path. 2^28 starts the fifth byte, which is split
  // between the low and high half; 2^31 sets the sign bit of the low half; 2^32 is the first value
  // that needs the high half; negatives take ten bytes.
  it.each([
    0,
    1,
    127,
    128,
    2 ** 28,
    2 ** 31,
    2 ** 32,
    2 ** 35 + 9,
    Number.MAX_SAFE_INTEGER,
    -1,
    -(2 ** 40),
    '12345678901',
  ])('keeps the 64-bit number %s as a plain number', (cash) => {
    expect(schema.decode('Older', schema.encode('Older', { cash })).cash).toBe(Number(cash));
    expect(schema.complete('Older', { cash }).cash).toBe(Number(cash));
  });

  it('skips fields that it does not know and reads number lists that come as one block', () => {
    const bytes = schema.encode('Role', { cash: 5, nick: 'n', items: [{ item_id: 1 }], rate: 1 });
    expect(schema.decode('Older', bytes)).toEqual({ cash: 5 });
    // 0x2a is field 5 with wire type 2, then come 3 bytes: 1, and 0xac 2, which is 44 + 2 * 128 =
    // 300.
    expect(schema.decode('Role', Uint8Array.of(0x2a, 3, 1, 0xac, 2)).marks).toEqual([1, 300]);
  });

  // In the third case the inner record may take one byte, but its field needs two, so reading
  // stops past the end. The fourth exceeds the ten bytes a number may have.
  it.each([
    ['a text cut short', [0x12, 5, 65]],
    ['a record longer than the body', [0x22, 9, 8, 1]],
    ['a field that runs over the end of its record', [0x22, 1, 8, 1]],
    ['a number without end', [8, ...Array<number>(11).fill(255)]],
    ['a group that nobody opened', [0x0c]],
  ])('refuses %s', (_, bytes) => {
    expect(() => schema.decode('Role', Uint8Array.from(bytes))).toThrow();
  });

  it('hands a name on as it came, as the arguments of notices tell it too', () => {
    const nick = ' Ann\r\n\nLee';
    const read = [schema.decode('Role', schema.encode('Role', { nick })), schema.complete('Role', { nick })];
    expect(read.map((role) => role.nick)).toEqual([nick, nick]);
  });

  it('brings JSON into the same form, with its unknown members', () => {
    // The map becomes a list in ascending key order, and members left out get their absent value.
    const json = { cash: '9000000000', items: [{ item_id: '3' }], marks: { 1: 7, 2: 5 }, cells: [1, 2], extra: 1 };
    expect(schema.complete('Role', json)).toEqual({
      ...empty,
      cash: 9_000_000_000,
      items: [{ item_id: 3, name: null }],
      marks: [7, 5],
      cells: Uint8Array.of(1, 2),
      extra: 1,
    });
  });

  it('reports in strict mode what would be lost on the way', () => {
    expect(() => schema.encode('Role', { nik: 'x' })).toThrow('no field nik');
    // 2^31 is one more than an int32 holds.
    expect(() => schema.encode('Item', { item_id: 2 ** 31 })).toThrow('cannot hold');
    expect(() => schema.encode('Item', { item_id: 1, protocol: 1101001 })).not.toThrow();
    expect(() => schema.encode('Nobody', {})).toThrow('no message Nobody');
  });

  it('turns a number into the text that a text field wants', () => {
    expect(schema.decode('Item', schema.encode('Item', { name: 12 })).name).toBe('12');
  });
});
