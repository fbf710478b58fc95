import { lumo } from '../../src/lumo.ts';
import { type Books, type SamplesFile, viewOf } from './sample.ts';

/** By their paths from the project's root. */
export const files = import.meta.glob<SamplesFile>('/src/**/samples.ts', { eager: true });

export const books: Books = Object.assign({}, ...Object.values(files).map((file) => file.books));

/** Panels and celebrations that none of these samples shows, neither themselves nor as the base of another. */
export function viewsWithoutSample(all: SamplesFile[]): string[] {
  const classes = lumo as unknown as Record<string, { prototype?: object } | undefined>;
  const named = all.flatMap(({ samples = {} }) => Object.keys(samples)).map((name) => classes[viewOf(name)]);
  const covered = new Set<unknown>();
  for (let Class of named) for (; Class; Class = Object.getPrototypeOf(Class)) covered.add(Class);
  return Object.keys(classes).filter((name) => {
    const prototype = classes[name]?.prototype;
    return (prototype instanceof lumo.GPanel || prototype instanceof lumo.EffectBase) && !covered.has(classes[name]);
  });
}
