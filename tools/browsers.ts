import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

interface Program {
  title: string;
  /** Names the program, where it is not found by itself. */
  setting: string;
  /** How it may be called. */
  names: string[];
  /** Debian's, with what else it needs there. */
  packages: string[];
  /** Other programs without which it cannot be used. */
  needs?: string[];
}

/** These two draw only in a window, and so on a screen that ends with whoever opened it. */
const SCREEN = ['Xvfb', 'setpriv'];

const PROGRAMS = {
  chromium: {
    setting: 'CHROMIUM',
    title: 'Chromium',
    names: ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome', 'chrome', 'chrome.exe'],
    packages: ['chromium', 'fonts-noto-cjk'],
  },
  firefox: {
    setting: 'FIREFOX',
    title: 'Firefox',
    names: ['firefox-esr', 'firefox'],
    packages: ['firefox-esr', 'xvfb', 'fonts-noto-cjk'],
    needs: SCREEN,
  },
  // Its driver finds the browser itself.
  webkit: {
    setting: 'WEBKIT',
    title: 'WebKit',
    names: ['WebKitWebDriver'],
    packages: ['webkit2gtk-driver', 'gstreamer1.0-plugins-good', 'gstreamer1.0-libav', 'xvfb', 'fonts-noto-cjk'],
    needs: SCREEN,
  },
} satisfies Record<string, Program>;

export type BrowserName = keyof typeof PROGRAMS;

export const browserNames = Object.keys(PROGRAMS) as BrowserName[];

export const hasBrowser = (name: BrowserName): boolean => locate(PROGRAMS[name]) !== undefined;

/** The program that tests, benches and the gallery use; on Debian it is installed when that is allowed. */
export async function findBrowser(name: BrowserName): Promise<string> {
  const program: Program = PROGRAMS[name];
  const { title, setting, needs = [] } = program;
  const set = process.env[setting];
  if (set && !isProgram(set)) throw new Error(`The setting ${setting} names ${set}, which is no program.`);
  const found = locate(program) ?? ((await installOnDebian(program)) ? locate(program) : undefined);
  if (found) return found;
  const missing = new Intl.ListFormat('en').format([title, ...needs]);
  throw new Error(`Install ${missing}, or name ${title}'s program in the setting ${setting}.`);
}

function locate({ setting, names, needs = [] }: Program): string | undefined {
  if (!needs.every((name) => onPath([name]))) return undefined;
  const set = process.env[setting];
  if (set) return isProgram(set) ? set : undefined;
  return onPath(names);
}

function onPath(names: string[]): string | undefined {
  return (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find(isProgram);
}

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

async function installOnDebian({ title, packages }: Program): Promise<boolean> {
  if (process.getuid?.() !== 0 || !onPath(['apt-get'])) return false;
  console.error(`Installing ${title}…`);
  const apt = async (...args: string[]): Promise<boolean> => {
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    const [status] = await once(spawn('apt-get', ['-qq', ...args], { stdio: ['ignore', 2, 2], env }), 'exit');
    return status === 0;
  };
  return (await apt('update')) && (await apt('install', '-y', '--no-install-recommends', ...packages));
}
