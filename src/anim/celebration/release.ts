import { resources } from '../../engine/resource/Resources.ts';

const leaving = new Set<string>();

/** Destroys a resource, or, while a picture of it is on the screen, leaves that to a later call. */
export function release(key: string): boolean {
  leaving.add(key);
  let destroyed = false;
  for (const name of leaving) {
    if (resources.isShown(name)) continue;
    leaving.delete(name);
    const done = resources.destroy(name);
    if (name === key) destroyed = done;
  }
  return destroyed;
}

/** The resource is wanted again. */
export function retain(key: string): void {
  leaving.delete(key);
}
