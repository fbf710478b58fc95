import type { Modules } from './register.ts';

/**
 * One lazy chunk for all features behind the login screen: classes extend classes of other
 * features, and between several chunks that order could not be kept.
 */
export const features: Modules = import.meta.glob(
  ['./*/**/*.{ts,tsx}', '!./{engine,core,net,ui,anim,boot}/**', '!**/*.test.*', '!**/samples.ts'],
  { eager: true },
);
