import type { Modules } from './register.ts';

/**
 * Everything behind the login screen. Builds for players load the city with the models first, and all other screens with
 * `loadScreens` (tools/lateScreens.ts).
 */
export const features: Modules = import.meta.glob(
  ['./*/**/*.{ts,tsx}', '!./{engine,core,net,ui,anim,boot}/**', '!**/*.test.*', '!**/samples.ts'],
  { eager: true },
);

export const loadScreens = async (): Promise<Modules> => ({});
