import { DisplayObject } from './engine/display/DisplayObject.ts';
import type { Modules } from './register.ts';

const files: Modules = import.meta.glob(
  ['./*/**/*.{ts,tsx}', '!./{engine,core,net,ui,anim,boot}/**', '!**/*.test.*', '!**/samples.ts'],
  { eager: true },
);

const canBeShown = (value: unknown): boolean => typeof value === 'function' && value.prototype instanceof DisplayObject;

/** Screens and their skins come behind the main screen, which shows the city. */
const isScreen = ([file, module]: [string, Modules[string]]): boolean =>
  !/^\.\/map\/(?!nav\/)/.test(file) && (file.endsWith('.tsx') || Object.values(module).some(canBeShown));

const part = (late: boolean): Modules =>
  Object.fromEntries(Object.entries(files).filter((file) => isScreen(file) === late));

/** Everything behind the login screen. Builds for players are cut at the same place (tools/lateScreens.ts). */
export const features = part(false);
export const loadScreens = async (): Promise<Modules> => part(true);
