import { enter } from './lumo.ts';

/** By path, or by feature where a build has put them together. */
export type Modules = Record<string, Record<string, unknown>>;

/** Unlike a function, a class cannot be given another prototype. */
const isClass = (value: unknown): boolean =>
  typeof value === 'function' && Object.getOwnPropertyDescriptor(value, 'prototype')?.writable === false;

/** Puts every exported class into `lumo`, and whatever else starts with a capital: enums, constants, skins. */
function register(modules: Modules): void {
  for (const [path, module] of Object.entries(modules)) {
    const feature = /\w+/.exec(path)?.[0];
    for (const [name, value] of Object.entries(module)) {
      if (/^[A-Z]/.test(name) || isClass(value)) enter(name, value, feature);
    }
  }
}

register(
  import.meta.glob(['./{core,net,ui,anim,boot}/**/*.{ts,tsx}', '!**/*.test.*', '!**/samples.ts'], { eager: true }),
);
// The login already fills in who plays, before any other feature is there.
register(import.meta.glob('./company/Role{Data,Module}.ts', { eager: true }));

/** Loads and registers once. A load that failed is tried again by the next call. */
function once(load: () => Promise<Modules>): () => Promise<void> {
  let loading: Promise<void> | undefined;
  return () =>
    (loading ??= load().then(register, (error) => {
      loading = undefined;
      throw error;
    }));
}

/** Brings what the main screen needs: the models, the commands and the city. */
export const loadFeatures = once(async () => (await import('./features.ts')).features);

/** Brings all other screens. */
export const loadScreens = once(async () => {
  await loadFeatures();
  return await (await import('./features.ts')).loadScreens();
});
