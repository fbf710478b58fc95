import { beforeEach, describe, expect, test } from 'vitest';
import { lumo } from '../lumo.ts';
import { type Action, ActionManager } from './ActionManager.ts';
import { BerZerUtils } from './BerZerUtils.ts';
import { LRUCache } from './LRUCache.ts';
import { MapClass } from './MapClass.ts';
import { HOME, TileGID } from './TileGID.ts';

describe('LRUCache', () => {
  test('pushes out what was used longest ago, and hands it back', () => {
    const cache = new LRUCache<number>(2);
    cache.pack('a', 1);
    cache.pack('b', 2);
    expect(cache.get('a')).toBe(1);
    expect(cache.pack('c', 3)).toMatchObject({ key: 'b', data: 2 });
    expect(cache.get('b')).toBe('');
    expect(cache.pack('a', 4)).toBeNull();
    expect(cache.pack('d', 5)).toMatchObject({ key: 'c' });
    cache.remove('a');
    expect([cache.count(), cache.get('a'), cache.get('d')]).toEqual([1, '', 5]);
  });

  test('without room nothing is kept', () => {
    const cache = new LRUCache(0);
    expect(cache.pack('a', 1)).toBeUndefined();
    expect(cache.get('a')).toBe('');
  });
});

test('MapClass walks whole numbers first; null counts as missing', () => {
  const map = new MapClass<{ n: number } | null>();
  map.set('x', { n: 0 });
  map.set(5, { n: 5 });
  map.set(3, { n: 3 });
  map.set('none', null);
  expect(map.first()).toEqual({ n: 3 });
  expect([map.has('none'), map.has('constructor'), map.has('3'), map.length()]).toEqual([false, false, true, 4]);
  expect(map.toArray()).toEqual([{ n: 3 }, { n: 5 }, { n: 0 }, null]);
  expect(map.toArray()[0]).not.toBe(map.first());
});

test('a target has one action; asking again stops it and replaces what is remembered', () => {
  class Roll implements Action {
    isLife = false;
    destroyed = 0;
    onDestroy(): void {
      this.destroyed++;
    }
  }
  const target = { hashCode: 7 };
  expect(ActionManager.create(target, Roll, 'first')).toBe(true);
  const action = ActionManager.m_qActions.get(7) as Roll;
  action.isLife = true;
  expect(ActionManager.create(target, Roll, 'second')).toBe(false);
  expect([ActionManager.m_qActions.get(7), action.isLife]).toEqual([action, false]);
  expect(ActionManager.m_qAttrs.get(7)).toBe('second');
  ActionManager.removeAction(target);
  ActionManager.removeAction(target);
  expect([action.destroyed, ActionManager.m_qAttrs.size]).toEqual([1, 0]);
});

describe('TileGID', () => {
  beforeEach(() => {
    const host = { clan_id: 0, other_rid: 9 };
    Object.assign(lumo, { SceneData: { MapType: 2, serverId: 15, host, island: null } });
  });

  test.each([
    ['without a map: on the one on show, whosever that is', [], { mapType: 2, serverId: 15, host: { other_rid: 9 } }],
    ['with a map: at home', [2], { mapType: 2, serverId: 15, host: HOME }],
    ['server 0', [2, 0], { mapType: 2, serverId: 0 }],
    ['another server', [3, 4], { mapType: 3, serverId: 4 }],
    ['the town, which has no server', [1], { mapType: 1, serverId: 0 }],
  ])('a place %s', (_, map: number[], expected) => {
    const tile = TileGID.create(1, 2, ...map);
    expect(tile).toMatchObject({ row: 1, col: 2, ...expected });
    expect(tile.add(2)).toMatchObject({ row: 3, col: 4, ...expected });
    expect(tile.equals(TileGID.create(1, 2, 3, 4))).toBe(true);
  });
});

test('curves start at the start, stop before the end, and point along their way', () => {
  const start = { x: 0.5, y: 0 };
  const end = { x: 100, y: 100 };
  const points = BerZerUtils.getBerZerPoints(10, start, end, [{ x: 50, y: 50 }], true);
  expect(points).toHaveLength(20);
  expect(points[0]).toMatchObject({ x: 0, y: 0 });
  expect(points[19].x).toBeLessThan(100);
  expect(points[10].rotation).toBeCloseTo(45, 0);
  // Halfway along a cubic curve: (P0 + 3·P1 + 3·P2 + P3) / 8.
  expect(BerZerUtils.get3BerZerValue(0.5, 0, 10, 20, 80)).toBe(21);
  expect(BerZerUtils.get3BerZerRotation(0.5, 0, 10, 20, 80)).toBe(0.75 * (80 + 20 - 10));
});
