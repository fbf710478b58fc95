import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { parseSync } from 'vite';
import type { Plugin } from 'vite';

/** The declaration that types `lumo`: one line for every class. */
export const declaration = 'src/lumo.generated.ts';

/**
 * Every name that `src/register.ts` puts into `lumo`, with its file: the exported classes of the
 * game's folders, and their other exports that start with a capital. Two files with one name would hide each other.
 */
export function registeredNames(src = 'src'): Map<string, string> {
  const names = new Map<string, string>();
  const clashes: string[] = [];
  for (const file of gameFiles(src)) {
    for (const name of exportedValues(join(src, file))) {
      const other = names.get(name);
      if (other) clashes.push(`${name} is exported by both ${src}/${other} and ${src}/${file}`);
      names.set(name, file);
    }
  }
  if (clashes.length > 0) throw new Error(clashes.join('\n'));
  return names;
}

function gameFiles(src: string): string[] {
  return sourceFiles(src).filter((file) => !file.startsWith('engine/') && file.includes('/'));
}

export function sourceFiles(src: string): string[] {
  return readdirSync(src, { recursive: true, encoding: 'utf8' })
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.|\.d\.ts$|\.generated\.|\/samples\.ts$/.test(file))
    .sort();
}

function parse(file: string): ReturnType<typeof parseSync> {
  const parsed = parseSync(file, readFileSync(file, 'utf8'));
  if (parsed.errors.length > 0) throw new Error(`${file}: ${parsed.errors[0].message}`);
  return parsed;
}

function exportedValues(file: string): string[] {
  const text = readFileSync(file, 'utf8');
  const isClass = (name: string): boolean => new RegExp(`^(export )?(abstract )?class ${name}\\b`, 'm').test(text);
  return parse(file)
    .module.staticExports.flatMap((statement) => statement.entries)
    .flatMap(({ isType, exportName }) => (isType ? [] : (exportName.name ?? [])))
    .filter((name) => /^[A-Z]/.test(name) || isClass(name));
}

/** Classes that can be shown, found by what they extend: these are the tags that skins may use. */
export function displayClasses(src = 'src'): Set<string> {
  const bases = new Map<string, string>();
  for (const file of sourceFiles(src)) {
    const text = readFileSync(join(src, file), 'utf8');
    for (const [, name, base] of text.matchAll(/\bclass (\w+)(?:<.*?>)? extends (?:withChores\()?(\w+)/g))
      bases.set(name, base);
  }
  const isShown = (name: string): boolean => {
    let at: string | undefined = name;
    for (let step = 0; at && at !== 'DisplayObject' && step < 30; step++) at = bases.get(at);
    return at === 'DisplayObject';
  };
  return new Set([...bases.keys()].filter(isShown));
}

/** What skins take as tags. The compiler makes all tags anew for each skin, so windows and rows do not belong there. */
function namedInSkins(src: string): Set<string> {
  const skins = sourceFiles(src).filter((file) => file.endsWith('.tsx'));
  const code = skins.map((file) => readFileSync(join(src, file), 'utf8').replace(/^import [^;]*;/gm, ''));
  const lists = code.flatMap((text) => text.match(/\{[^{}()=;]*\}|<\w+\.\w+/g) ?? []);
  return new Set(lists.flatMap((names) => names.match(/\b[A-Z]\w+/g) ?? []));
}

export function writeLumoTypes(src = 'src', out = declaration): void {
  const names = [...registeredNames(src)].sort(([a], [b]) => (a < b ? -1 : 1));
  const shown = displayClasses(src);
  const lines = names.map(([name, file]) => `  ${name}: typeof import('./${file}').${name};\n`);
  const named = namedInSkins(src);
  const line = ([name]: [string, string]): string => `  ${name}: Lumo['${name}'];\n`;
  const widgets = names.filter(([name]) => shown.has(name));
  const tags = widgets.filter(([name]) => named.has(name));
  const text =
    `// Written by \`npm run types\`.\nexport interface Lumo {\n${lines.join('')}}\n\n` +
    `/** What can be shown. */\nexport interface LumoWidgets {\n${widgets.map(line).join('')}}\n\n` +
    `/** The tags of skins, beside the engine's own. */\nexport interface LumoTags {\n${tags.map(line).join('')}}\n`;
  if (existsSync(out) && readFileSync(out, 'utf8') === text) return;
  mkdirSync(dirname(out), { recursive: true });
  writeFileSync(out, text);
}

/** Keeps the declaration up to date while developing, and stops a build with a doubled name. */
export function lumoTypes(): Plugin {
  return {
    name: 'lumo-types',
    buildStart() {
      writeLumoTypes();
    },
    configureServer(server) {
      server.watcher.on('all', (_event, file) => {
        if (!/\.tsx?$/.test(file) || file.endsWith('lumo.generated.ts')) return;
        try {
          writeLumoTypes();
        } catch (error) {
          server.config.logger.error(String(error));
        }
      });
    },
  };
}
