import { readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { normalizePath, type Plugin } from 'vite';
import { displayClasses, registeredNames, sourceFiles } from './lumoTypes.ts';

/** As Vite names it: with slashes, also on Windows. */
const sourceFile = (file: string): string => normalizePath(resolve('src', file));
const FEATURES = sourceFile('features.ts');
const SCREENS = 'lumo/screens';
/** These come with the page. */
const IS_THERE = /^(core|net|ui|anim|boot)\//;
/** The main screen shows the city, without the windows that lead through it. */
const IS_CITY = /^map\/(?!nav\/)/;
/** Commands wait for the screens, and so does whatever opens a window of the framework's. */
const OPENS_SCREENS = /Command\.ts$|\/src\/ui\//;

/** By file, the names that it puts into `lumo`. */
type Files = Map<string, string[]>;

interface Output {
  fileName: string;
  moduleIds?: string[];
  imports?: string[];
}

/**
 * Cuts the features' code in two for players and played tests: models, commands and the city come before the main screen,
 * every other screen with its skins behind it. Whatever both need lies in the first part, and so does what a class extends.
 */
export function lateScreens(): Plugin {
  let parts: ReturnType<typeof partedFeatures>;
  return {
    name: 'late-screens',
    enforce: 'pre',
    apply: (_, { command, mode }) => command === 'build' || mode === 'test',
    resolveId: (id) => (id === SCREENS ? SCREENS : undefined),
    load(id) {
      if (id === SCREENS) return modulesOf(parts.late);
      if (id !== FEATURES) return undefined;
      parts = partedFeatures();
      const later = `() => import('${SCREENS}').then(({ features }) => features)`;
      return `${modulesOf(parts.first)}export const loadScreens = ${later};\n`;
    },
    generateBundle(_, bundle) {
      const early = tooEarly(Object.values(bundle), parts.late);
      if (early.length > 0) this.error(`These are needed before they are there:\n${early.join('\n')}`);
    },
  };
}

/**
 * Sorts the features' files by what they register: a screen is what can be shown, or the skin of that. What only screens
 * speak of comes with them.
 */
function partedFeatures(): { first: Files; late: Files } {
  const shown = displayClasses();
  const files: Files = new Map();
  for (const [name, file] of registeredNames()) {
    if (!IS_THERE.test(file)) files.set(file, [...(files.get(file) ?? []), name]);
  }
  const isScreen = ([file, names]: [string, string[]]): boolean =>
    !IS_CITY.test(file) && (file.endsWith('.tsx') || names.some((name) => shown.has(name)));
  const screens = new Set([...files].filter(isScreen).map(([file]) => file));
  const code = new Map(
    sourceFiles('src')
      .filter((file) => !screens.has(file))
      .map((file) => [file, readFileSync(join('src', file), 'utf8').replace(/^\s*(\/\/|\/?\*).*$/gm, '')]),
  );

  // From what is there and from the city, through every name that is spoken, to all that may be asked for.
  const fileOf = new Map([...files].flatMap(([file, names]) => names.map((name) => [name, file] as const)));
  const reached = new Set([...code.keys()].filter((file) => !files.has(file) || IS_CITY.test(file)));
  for (const file of reached) {
    for (const [name] of code.get(file)?.matchAll(/\b[A-Za-z]\w+/g) ?? []) {
      const next = fileOf.get(name);
      if (next && !screens.has(next)) reached.add(next);
    }
  }
  const isFirst = ([file]: [string, string[]]): boolean => reached.has(file);
  return { first: new Map([...files].filter(isFirst)), late: new Map([...files].filter((file) => !isFirst(file))) };
}

/**
 * What the first part needs of the late one: skins of views that are in it, be it only because something there imports
 * them, and classes that it makes.
 */
function tooEarly(outputs: readonly Output[], late: Files): string[] {
  const first = new Set(outputs.filter(({ moduleIds }) => moduleIds?.includes(FEATURES)));
  // A set also walks through what is added meanwhile.
  for (const { imports } of first) {
    for (const output of outputs) if (imports?.includes(output.fileName)) first.add(output);
  }
  const names = new Set([...late.values()].flat());
  const files = [...first].flatMap(({ moduleIds = [] }) => moduleIds).filter((id) => id.startsWith(sourceFile('')));
  return files.flatMap((file) => {
    const code = readFileSync(file, 'utf8');
    const skins = code.matchAll(/'(?:\w+\/)*(\w+Skin\w*)'/g);
    const made = OPENS_SCREENS.test(file) ? [] : code.matchAll(/\bnew (?:lumo\.)?(\w+)/g);
    const isImported = (name: string): boolean => new RegExp(`^import {[^}]*\\b${name}\\b`, 'm').test(code);
    const needed = [...skins, ...made].map(([, name]) => name).filter((name) => names.has(name) && !isImported(name));
    return needed.map((name) => `${name} by ${file}`);
  });
}

/** One record for each feature is much shorter than one for each module. */
function modulesOf(files: Files): string {
  const imports = [...files].map(
    ([file, names]) => `import { ${names.join(', ')} } from ${JSON.stringify(sourceFile(file))};\n`,
  );
  const features = new Map<string, string[]>();
  for (const [file, names] of files) {
    const feature = file.split('/')[0];
    features.set(feature, [...(features.get(feature) ?? []), ...names]);
  }
  const records = [...features].map(([feature, names]) => `${feature}: { ${names.join(', ')} }`);
  return `${imports.join('')}export const features = { ${records.join(', ')} };\n`;
}
