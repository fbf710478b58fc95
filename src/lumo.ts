import type { Lumo } from './lumo.generated.ts';

/**
 * Every game class under its own name. Features reach each other, and the framework reaches the
 * features, through this register only. Read it inside functions: while modules load it is not full.
 */
export const lumo: Lumo = Object.create(null);

/** The register for code that also runs before the features are loaded: `early.TaskGuide?.hideArrow()`. */
export const early: Partial<Lumo> = lumo;

(globalThis as { lumo?: Lumo }).lumo = lumo;

const entries = lumo as unknown as Record<string, unknown>;
const names = new WeakMap<object, string>();
const features = new WeakMap<object, string>();

/** The value registered under a name that is only known while running, or undefined. */
export function classByName(name: string): unknown {
  return entries[name];
}

/** Enters a class, or whatever else the features share. */
export function enter(name: string, value: unknown, feature = ''): void {
  entries[name] = value;
  if (typeof value !== 'function' || names.has(value)) return;
  names.set(value, name);
  features.set(value, feature);
}

/** The registered name of a class, or of the class of an object; the minified build keeps it. */
export function classNameOf(value: object): string {
  const type = typeof value === 'function' ? value : value.constructor;
  return names.get(type) ?? type.name;
}

/** The folder that the class of an object comes from: `clan`, or `ui` for the framework's own windows. */
export function featureOf(object: object): string {
  return features.get(object.constructor) ?? '';
}
