import type { Lumo } from './lumo.generated.ts';
import { classByName, lumo } from './lumo.ts';

// oxlint-disable-next-line no-explicit-any -- a class that is not built yet has no type.
type Feature<Name extends string> = Name extends keyof Lumo ? Lumo[Name] : any;

/** What a screen wants to know of a feature. One that is not built yet is closed and has nothing to show. */
export function ask<Name extends string, T>(name: Name, question: (feature: Feature<Name>) => T): T | undefined {
  const feature = classByName(name) as Feature<Name> | undefined;
  return feature && question(feature);
}

/** What a tap wants of a feature. One that is not built yet is told to the player. */
export function tell<Name extends string>(name: Name, order: (feature: Feature<Name>) => unknown): void {
  const feature = classByName(name) as Feature<Name> | undefined;
  if (feature) order(feature);
  else sayMissing();
}

export function sayMissing(): void {
  lumo.MessageTip.AddMessageInfo2Tag('viewMissing');
}
