import { expect, test } from 'vitest';
import { classByName, classNameOf, enter, lumo } from './lumo.ts';

// What the minifier leaves of a class: its own name is gone.
const Minified = (() => class {})();

test('a class and its objects know the name it is registered under', () => {
  enter('Utils', Minified);
  expect(classByName('Utils')).toBe(Minified);
  expect([classNameOf(Minified), classNameOf(new Minified())]).toEqual(['Utils', 'Utils']);
});

test('a test leaves nothing behind, and names of the language are no classes', () => {
  expect(lumo).not.toHaveProperty('Utils');
  expect(['constructor', 'toString', '__proto__'].map(classByName)).toEqual([undefined, undefined, undefined]);
});
