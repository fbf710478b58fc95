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
 * members the first part uses belongs to it.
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
  const used = namesUsed(
    sourceFiles(src).filter((file) => !screens.has(file)),
    src,
  );
  const late = new Map([...screens].filter(([, names]) => !names.some((name) => used.has(name))));
  return { first: new Map([...files].filter(([file]) => !late.has(file))), late };
}

/** Names whose members are read, or which an object is compared with: both need the class itself. */
function namesUsed(files: string[], src: string): Set<string> {
  const names = new Set<string>();
  for (const file of files) {
    const code = readFileSync(join(src, file), 'utf8').replace(/^\s*(\/\/|\/?\*).*$|'[^'\n]*'/gm, '');
    for (const [, member, kind] of code.matchAll(/\b([A-Z]\w+)\.\w|\binstanceof (?:lumo\.)?(\w+)/g))
      names.add(member ?? kind);
  }
  return names;
}

/** One record of all names is much shorter than one for each module. */
function modulesOf(files: Files): string {
  const imports = [...files].map(
    ([file, names]) => `import { ${names.join(', ')} } from ${JSON.stringify(resolve('src', file))};\n`,
  );
  return `${imports.join('')}export const features = { all: { ${[...files.values()].flat().join(', ')} } };\n`;
}
