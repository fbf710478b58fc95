import { lumo } from './lumo.ts';

export type Modules = Record<string, Record<string, unknown>>;

/** Unlike a function, a class cannot be given another prototype. */
const isClass = (value: unknown): boolean =>
  typeof value === 'function' && Object.getOwnPropertyDescriptor(value, 'prototype')?.writable === false;

/** Puts every exported class into `lumo`, and whatever else starts with a capital: enums, constants, skins. */
function register(modules: Modules): void {
  const entries = lumo as unknown as Record<string, unknown>;
  for (const module of Object.values(modules)) {
    for (const [name, value] of Object.entries(module)) {
      if (/^[A-Z]/.test(name) || isClass(value)) entries[name] = value;
    }
  }
}

register(
  import.meta.glob(['./{core,net,ui,anim,boot}/**/*.{ts,tsx}', '!**/*.test.*', '!**/samples.ts'], { eager: true }),
);
// The login already fills in who plays, before any other feature is there.
register(import.meta.glob('./company/Role{Data,Module}.ts', { eager: true }));

let loading: Promise<void> | undefined;

/** Loads the features behind the login screen. A load that failed is tried again by the next call. */
export function loadFeatures(): Promise<void> {
  loading ??= import('./features.ts').then(
    ({ features }) => register(features),
    (error) => {
      loading = undefined;
      throw error;
    },
  );
  return loading;
}
