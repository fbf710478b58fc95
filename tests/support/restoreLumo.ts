import { afterEach, beforeEach } from 'vitest';
import { lumo } from '../../src/lumo.ts';

let before: PropertyDescriptorMap;

beforeEach(() => {
  before = Object.getOwnPropertyDescriptors(lumo);
});

/** What a test put into `lumo` leaves with it; what its file put there while loading stays. */
afterEach(() => {
  for (const name of Object.keys(lumo)) Reflect.deleteProperty(lumo, name);
  Object.defineProperties(lumo, before);
});
