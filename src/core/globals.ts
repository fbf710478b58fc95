import { debug, sayError } from './debug.ts';
import { MapClass } from './MapClass.ts';
import { MoneyEvent } from './MoneyEvent.ts';

/** Names that hosting pages find beside `lumo`. Called once, at start-up; the client itself imports them. */
export function exposeGlobals(): void {
  Object.assign(globalThis, { debug, sayError, MapClass, MoneyEvent });
}
