/*
 * Tests small helpers one by one: an object pool, a sort by several keys, the listener for failed
 * loads and a flag of H5SDKConfig. Where a helper calls the game's globals, `standIn` supplies
 * just those, and the tests look at what was called and with what.
 */
import { expect, test, vi } from 'vitest';
import { standIn } from '../../tests/support/standIn.ts';
import { ResourceEvent, Resources, resources } from '../engine/resource/Resources.ts';
import { H5SDKConfig } from './H5SDKConfig.ts';
import { ObjectPool } from './ObjectPool.ts';
import { ResLoadErrEvent } from './ResLoadErrEvent.ts';
import { ArraySort } from './sharedEnums.ts';
import { SortTools } from './filter/SortTools.ts';

test('a pool lends the oldest object first, and makes new ones after it was cleared', () => {
  class Firework {}
  // The pool is asked for 'lumo.Firework' but a class is made only for 'Firework', so the prefix
  // has to be cut off on the way.
  standIn({ SourceUtils: { newClass: (name: string) => (name === 'Firework' ? new Firework() : null) } });
  const pool = ObjectPool.getPool('lumo.Firework');
  const [a, b] = [pool.borrowObject(), pool.borrowObject()];
  pool.returnObject(a);
  pool.returnObject(b);
  // `a` came back first and is lent first; a pool that worked as a stack would give `b`.
  expect(pool.borrowObject()).toBe(a);
  pool.returnObject(a);

  const seen: object[] = [];
  ObjectPool.clearPool<Firework>(
    'lumo.Firework',
    function (this: object[], object) {
      this.push(object);
    },
    seen,
  );
  // `a` was lent and returned once more, so it now stands behind `b`.
  expect(seen).toEqual([b, a]);
  const next = ObjectPool.getPool('lumo.Firework').borrowObject();
  expect([next instanceof Firework, seen.includes(next)]).toEqual([true, false]);
});

test('rows are sorted by several keys, each its own way; numbers may come as text', () => {
  const rows = [
    { id: 'a', level: 2, score: 5 },
    { id: 'b', level: '10', score: 1 },
    { id: 'c', level: 2, score: 9 },
    { id: 'd', level: '2', score: 7 },
  ];
  // Only `level` is given a direction, and `score` then runs from high to low: `c` 9, `d` 7 and
  // `a` 5 on level 2, then `b` on level 10. Compared as text, '10' would come before '2' and put
  // `b` first.
  SortTools.MoreKeysSorter(rows, ['level', 'score'], [ArraySort.UPPER]);
  expect(rows.map(({ id }) => id).join('')).toBe('cdab');
});

test('a failed table ends the game, a failed map picture is asked for again', () => {
  const [loadCfgFail, removeSyncKey] = [vi.fn(), vi.fn()];
  standIn({ GameMain: { loadCfgFail }, ImageManager: { removeSyncKey } });
  const fail = (url: string) => resources.dispatch(new ResourceEvent(Resources.ITEM_ERROR, '', 'sea_1_jpg', url));
  ResLoadErrEvent.register();
  // Registering twice must not make one failure count twice.
  ResLoadErrEvent.register();
  fail('https://platform.test/map/?action=game.h5Download&file=h5-Config');
  expect([loadCfgFail.mock.calls.length, removeSyncKey.mock.calls.length]).toEqual([1, 0]);
  fail('resource/assets/map/sea_1.jpg');
  // A failure outside the map folder must add no second call to `removeSyncKey`.
  fail('resource/assets/common.json');
  expect(removeSyncKey.mock.calls).toEqual([['sea_1_jpg']]);
  // One removal has to be enough even after two registrations, so the failure that follows calls
  // nothing.
  ResLoadErrEvent.remove();
  fail('resource/assets/map/sea_1.jpg');
  expect(removeSyncKey).toHaveBeenCalledOnce();
});

test('the hosting page may confirm the name while the login screen is shown', () => {
  H5SDKConfig.setIsVerify(1);
  expect(H5SDKConfig.isVerify).toBe(1);
});
