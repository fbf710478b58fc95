import { expect, test } from 'vitest';
import { freshAtLogout } from './atLogout.ts';
import { type Dictionary, dictionary } from './tables/KeyedTable.ts';

class Event {
  static endTime = 0;
}

class Model extends Event {
  static names: string[] = ['first'];
  static rows: Dictionary<object> = dictionary();
  static readonly clear = freshAtLogout(this);
}

test('each player finds a model as it is written, however the one before has filled it', () => {
  for (const player of ['Ann', 'Ben']) {
    expect([Model.endTime, Model.names, Object.keys(Model.rows)]).toEqual([0, ['first'], []]);
    expect('constructor' in Model.rows).toBe(false);
    Model.endTime = 9;
    Model.names.push(player);
    Model.rows[player] = {};
    Model.clear();
  }
});
