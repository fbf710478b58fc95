import { readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { displayClasses, registeredNames, sourceFiles } from './lumoTypes.ts';

const FEATURES = resolve('src/features.ts');
const SCREENS = 'lumo/screens';
/** These come with the page. */
const IS_THERE = /^(core|net|ui|anim|boot)\//;
/** The main screen shows the city. */
const IS_CITY = /^map\//;

/** By file, the names that it puts into `lumo`. */
type Files = Map<string, string[]>;

/**
 * Cuts the features' code in two for players: models, commands and the city come before the main screen, every other
 * screen with its skins behind it. Whatever both need lies in the first part, and so does what a class extends.
 */
export function lateScreens(): Plugin {
  let parts: ReturnType<typeof partedFeatures>;
  return {
    name: 'late-screens',
    enforce: 'pre',
    apply: 'build',
    buildStart: () => void (parts = partedFeatures()),
    resolveId: (id) => (id === SCREENS ? SCREENS : undefined),
    load(id) {
      if (id === SCREENS) return modulesOf(parts.late);
      if (id !== FEATURES) return undefined;
      const later = `() => import('${SCREENS}').then(({ features }) => features)`;
      return `${modulesOf(parts.first)}export const loadScreens = ${later};\n`;
    },
  };
}

/**
 * Sorts the features' files by what they register: a screen is what can be shown, or the skin of that. One whose static
 * members the first part uses belongs to it, and what only screens speak of comes with them.
 */
export function partedFeatures(src = 'src'): { first: Files; late: Files } {
  const shown = displayClasses(src);
  const files: Files = new Map();
  for (const [name, file] of registeredNames(src)) {
    if (!IS_THERE.test(file)) files.set(file, [...(files.get(file) ?? []), name]);
  }
  const isScreen = ([file, names]: [string, string[]]): boolean =>
    !IS_CITY.test(file) && (file.endsWith('.tsx') || names.some((name) => shown.has(name)));
  const screens = new Map([...files].filter(isScreen));
  const code = new Map(
    sourceFiles(src)
      .filter((file) => !screens.has(file))
      .map((file) => [file, readFileSync(join(src, file), 'utf8').replace(/^\s*(\/\/|\/?\*).*$/gm, '')]),
  );

  // Members that are read, and classes that objects are compared with, need the class itself.
  const used = new Set<string>();
  for (const text of code.values()) {
    const uses = text.replace(/'[^'\n]*'/g, '').matchAll(/\b([A-Z]\w+)\.\w|\binstanceof (?:lumo\.)?(\w+)/g);
    for (const [, member, kind] of uses) used.add(member ?? kind);
  }
  const first = new Set([...files.keys()].filter((file) => !screens.has(file) && IS_CITY.test(file)));
  for (const [file, names] of screens) if (names.some((name) => used.has(name))) first.add(file);

  // From what is there and from the city, through every name that is spoken, to all that may be asked for.
  const fileOf = new Map([...files].flatMap(([file, names]) => names.map((name) => [name, file] as const)));
  const reached = new Set([...code.keys()].filter((file) => !files.has(file)).concat(...first));
  for (const file of reached) {
    for (const [name] of code.get(file)?.matchAll(/\b[A-Za-z]\w+/g) ?? []) {
      const next = fileOf.get(name);
      if (next && !screens.has(next)) reached.add(next);
    }
  }
  const isFirst = ([file]: [string, string[]]): boolean => reached.has(file);
  return { first: new Map([...files].filter(isFirst)), late: new Map([...files].filter((file) => !isFirst(file))) };
}

/** One record of all names is much shorter than one for each module. */
function modulesOf(files: Files): string {
  const imports = [...files].map(
    ([file, names]) => `import { ${names.join(', ')} } from ${JSON.stringify(resolve('src', file))};\n`,
  );
  return `${imports.join('')}export const features = { all: { ${[...files.values()].flat().join(', ')} } };\n`;
}
