import type { Modules } from './register.ts';

/** Everything behind the login screen. Builds and played tests get most screens later: see `tools/lateScreens.ts`. */
export const features: Modules = import.meta.glob(
  ['./*/**/*.{ts,tsx}', '!./{engine,core,net,ui,anim,boot}/**', '!**/*.test.*', '!**/samples.ts'],
  { eager: true },
);
export const loadScreens = async (): Promise<Modules> => ({});
