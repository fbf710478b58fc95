import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

interface Program {
  title: string;
  /** Names the program, where it is not found by itself. */
  setting: string;
  /** How it may be called. */
  names: string[];
  /** Debian's, with what else it needs there. */
  packages: string[];
  /** It draws only in a window, and so on a screen. */
  screen?: string[];
}

const SCREEN = ['Xvfb'];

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
    screen: SCREEN,
  },
  // Its driver finds the browser itself.
  webkit: {
    setting: 'WEBKIT',
    title: 'WebKit',
    names: ['WebKitWebDriver'],
    packages: ['webkit2gtk-driver', 'gstreamer1.0-plugins-good', 'gstreamer1.0-libav', 'xvfb', 'fonts-noto-cjk'],
    screen: SCREEN,
  },
} satisfies Record<string, Program>;

export type BrowserName = keyof typeof PROGRAMS;

export const browserNames = Object.keys(PROGRAMS) as BrowserName[];

export const hasBrowser = (name: BrowserName): boolean => locate(PROGRAMS[name]) !== undefined;

/** The program that tests, benches and the gallery use; on Debian it is installed when that is allowed. */
export async function findBrowser(name: BrowserName): Promise<string> {
  const program: Program = PROGRAMS[name];
  const found = locate(program) ?? ((await installOnDebian(program)) ? locate(program) : undefined);
  if (found) return found;
  const { title, setting } = program;
  throw new Error(`Install ${title}, or name its program in the setting ${setting}, to run what needs it.`);
}

function locate({ setting, names, screen }: Program): string | undefined {
  const set = process.env[setting];
  if (set && !existsSync(set)) throw new Error(`The setting ${setting} names ${set}, which is not there.`);
  return screen && !onPath(screen) ? undefined : set || onPath(names);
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
  if (process.getuid?.() !== 0 || !existsSync('/etc/debian_version')) return false;
  console.error(`Installing ${title}…`);
  const apt = async (...args: string[]): Promise<boolean> => {
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    const [status] = await once(spawn('apt-get', ['-qq', ...args], { stdio: ['ignore', 2, 2], env }), 'exit');
    return status === 0;
  };
  return (await apt('update')) && (await apt('install', '-y', '--no-install-recommends', ...packages));
}
