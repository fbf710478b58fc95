import { onTestFinished } from 'vitest';
import { lumo } from '../../src/lumo.ts';
import type { Lumo } from '../../src/lumo.generated.ts';

/** As much of each class as the test needs. */
type StandIns = { [Name in keyof Lumo]?: Partial<Lumo[Name]> | (new (...args: never[]) => object) };

/**
 * Puts classes, or small objects in their place, into `lumo` for the running test:
 * `standIn({ StaffData: { GetIdleStaffNum: () => 3 } })`. They are taken out when it ends.
 */
export function standIn(classes: StandIns): void {
  Object.assign(lumo, classes);
}

/** The same in a played test, whose register serves all the files of its worker and is not put back by itself. */
export function standInWhilePlayed(classes: Record<string, unknown>): void {
  for (const [name, value] of Object.entries(classes)) {
    const before: unknown = Reflect.get(lumo, name);
    Reflect.set(lumo, name, value);
    onTestFinished(() => void (before ? Reflect.set(lumo, name, before) : Reflect.deleteProperty(lumo, name)));
  }
}
