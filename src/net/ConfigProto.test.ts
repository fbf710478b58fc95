import { beforeAll, describe, expect, it } from 'vitest';
import { joinSchema } from '../../data/schema/join.ts';
import { ConfigProto } from './ConfigProto.ts';
import { PUSHES, REQUESTS } from './protocols.ts';
import { ProtocolIds } from './ProtocolIds.ts';
import { loadSchema } from './Schema.ts';

const ids = [...REQUESTS.flatMap(([id]) => [id, id + 100000]), ...PUSHES.map(([id]) => id)];

beforeAll(() => ConfigProto.getInstance().registerProto());

describe('ConfigProto', () => {
  // Servers in the field speak exactly these numbers and names: whoever adds a message changes the sums here.
  it('holds the protocol that the servers speak', () => {
    const names = [...new Set(ids)].sort((a, b) => a - b).map((id) => [id, ConfigProto.getProtocol(id)]);
    const known = names.filter(([, name]) => name !== null);
    let sum = 0;
    for (const char of known.flat().join('')) sum = (Math.imul(sum, 31) + char.charCodeAt(0)) >>> 0;
    expect([REQUESTS.length, REQUESTS.filter(([, , answer]) => answer).length, PUSHES.length]).toEqual([838, 837, 180]);
    expect([known.length, sum]).toEqual([1830, 3331323532]);
    expect(Object.keys(ProtocolIds)).toHaveLength(1020 + 21);
  });

  it('names only numbers that carry a message', () => {
    expect(Object.entries(ProtocolIds).filter(([, id]) => !ConfigProto.getProtocol(id as number))).toEqual([]);
  });

  it.each([
    [1106017, 'GReqEnterMap'],
    [1206017, 'GResEnterMap'],
    [1200000, 'GResError'],
    [1100000, null],
    [1101011, 'GReqSevenDayLogin'],
    [1201011, 'GResSevenDayLoginReward'],
    [1236004, 'GReqCleanRobLandCd'],
    [1237158, 'GResNewSingleCollectTaskRank'],
    [1246016, null],
  ])('gives %i the message %s', (id, name) => {
    expect(ConfigProto.getProtocol(id)).toBe(name);
  });
});

describe('the schema', () => {
  const text = joinSchema();
  const schema = loadSchema(text);

  it('describes every message of the protocol, each once, with types that exist', () => {
    const names = [...text.matchAll(/^message (\w+)/gm)].map((match) => match[1]);
    expect(names.filter((name, at) => names.indexOf(name) !== at)).toEqual([]);
    expect(ids.map((id) => ConfigProto.getProtocol(id)).filter((name) => name && !schema.has(name))).toEqual([]);
    for (const name of names) schema.create(name);
  });

  it('keeps to what all readers of the file understand', () => {
    expect(text.match(/^(syntax|package|import|option|enum)\b.*|\b(required|oneof|map<|default)\b.*/gm)).toBeNull();
  });
});
