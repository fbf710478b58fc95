const steps: (() => void)[] = [];

/** What `GameMain` runs once nothing shows the models any more. */
export const logoutSteps: readonly (() => void)[] = steps;

/** Has a model emptied whenever the player leaves: `static readonly clear = atLogout(() => { … });` */
export function atLogout(clear: () => void): () => void {
  steps.push(clear);
  return clear;
}

/**
 * For a model of plain values, which begin anew as they are written: `static readonly clear = freshAtLogout(this);` A few
 * may last, by name. Each needs a value, if only `= undefined`: a field without one is not there yet.
 */
export function freshAtLogout<M extends object>(model: M, ...lasting: (keyof M & string)[]): () => void {
  let fresh = {};
  // Once the class is complete.
  queueMicrotask(() => (fresh = copyOf(model, lasting)));
  return atLogout(() => void Object.assign(model, copyOf(fresh)));
}

function copyOf(fields: object, left: string[] = []): object {
  const copy: Record<string, unknown> = {};
  // With those that the model inherits.
  for (const name in fields) {
    const value = (fields as Record<string, unknown>)[name];
    if (typeof value !== 'function' && !left.includes(name)) copy[name] = copyValue(value);
  }
  return copy;
}

/** A table inherits no names, and neither does its copy. */
function copyValue(value: unknown): unknown {
  const isTable = typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === null;
  return isTable ? Object.assign(Object.create(null), value) : structuredClone(value);
}
