/*
 * Checks that a model cleared at logout begins anew, and that no source file declares a field
 * which clearing would miss. The first test fills a small model for two players in turn; the
 * second searches the text of the files under `src`.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { freshAtLogout } from './atLogout.ts';
import { type Dictionary, dictionary } from './tables/KeyedTable.ts';

class Event {
  static endTime = 0;
}

class Model extends Event {
  static names: string[] = ['first'];
  /**
   * `rows` is declared further down and is still restored, because the copy is taken in a
   * microtask, after the class body has run.
   */
  static readonly clear = freshAtLogout(this, 'visits');
  static rows: Dictionary<object> = dictionary();
  static visits = 0;
}

test('each player finds a model as it is written, however the one before has filled it', () => {
  for (const player of ['Ann', 'Ben']) {
    expect([Model.endTime, Model.names, Object.keys(Model.rows)]).toEqual([0, ['first'], []]);
    expect('constructor' in Model.rows).toBe(false);
    Model.endTime = 9;
    Model.names.push(player);
    Model.rows[player] = {};
    Model.visits++;
    Model.clear();
  }
  expect(Model.visits).toBe(2);
});

test('no model declares a field without a value: that would stay as the player has left it', () => {
  const forgotten = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test|\.d)\.ts$/.test(file))
    .flatMap((file) => {
      const text = readFileSync(`src/${file}`, 'utf8');
      const isFresh = text.includes('freshAtLogout(this');
      return isFresh ? [...text.matchAll(/^ {2}(?!declare)(?:\w+ )*static (\w+)\??:(?:[^=;]|=>)*;$/gm)] : [];
    })
    .map(([, name]) => name);
  expect(forgotten).toEqual([]);
});
