import { beforeAll, describe, expect, it } from 'vitest';
import { joinSchema, schemaSource } from '../../data/schema/join.ts';
import { ConfigProto } from './ConfigProto.ts';
import { PUSHES, REQUESTS } from './protocols.ts';
import { ProtocolIds } from './ProtocolIds.ts';
import { loadSchema } from './Schema.ts';

const ids = [...REQUESTS.flatMap(([id]) => [id, id + 100000]), ...PUSHES.map(([id]) => id)];

beforeAll(() => ConfigProto.getInstance().registerProto());

describe('ConfigProto', () => {
  // Servers in the field speak exactly these numbers: they stand in two places, so that a slip of the pen is seen.
  it('gives each message the number that stands above it in the schema', () => {
    const messages = [...schemaSource().matchAll(/((?:^\/\/.*\n)*)^message (\w+)/gm)];
    const stated = new Map(messages.map(([, above, name]) => [name, above]));
    const rows = ids.map((id) => ({ id, name: ConfigProto.getProtocol(id) }));
    expect(rows.filter(({ id, name }) => name && !stated.get(name)?.includes(`${id}`))).toEqual([]);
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
