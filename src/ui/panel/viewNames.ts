import type { LumoWidgets } from '../../lumo.generated.ts';

/** The name of a panel class that stands. */
type BuiltView = {
  [Name in keyof LumoWidgets]: '_popType' extends keyof LumoWidgets[Name]['prototype'] ? Name : never;
}[keyof LumoWidgets];

declare const unchecked: unique symbol;

/** A name that the compiler cannot vouch for; neither can it for the data that goes with it. */
export type UncheckedView = string & { readonly [unchecked]: true };

export type ViewName = BuiltView | UncheckedView;

type Taker<Name> = Name extends BuiltView ? TakerOf<Name> : (data: unknown) => void;
type TakerOf<Name> = Name extends keyof LumoWidgets
  ? LumoWidgets[Name]['prototype'] extends { viewData: infer Data }
    ? (data: Data) => void
    : never
  : never;

/** What the panel of that name is opened with; of several names, what suits them all. */
export type ViewData<Name extends ViewName> = [Taker<Name>] extends [(data: infer Data) => void] ? Data : never;

/** The data as the last arguments, or the first of the last: it may be left out only where the panel can do without. */
export type WithData<Data, Rest extends unknown[] = []> = undefined extends Data
  ? [viewData?: Data, ...Partial<Rest>]
  : [viewData: Data, ...Partial<Rest>];

/** For a name that is only known while running: one from a table, an address or a test. */
export function viewNamed(name: string): UncheckedView {
  return name as UncheckedView;
}
