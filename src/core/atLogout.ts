const steps: (() => void)[] = [];

/** What `GameMain` runs once nothing shows the models any more. */
export const logoutSteps: readonly (() => void)[] = steps;

/** Has a model emptied whenever the player leaves: `static readonly clear = atLogout(() => { … });` */
export function atLogout(clear: () => void): () => void {
  steps.push(clear);
  return clear;
}

/**
 * For a model of plain values that all end with the player. Its fields, which stand above, begin anew as they are written
 * there, `= undefined` too: a field without a value is not there yet. `static readonly clear = freshAtLogout(this);`
 */
export function freshAtLogout(model: object): () => void {
  const fresh = copyOf(model);
  return atLogout(() => void Object.assign(model, copyOf(fresh)));
}

function copyOf(fields: object): object {
  const copy: Record<string, unknown> = {};
  // With those that the model inherits.
  for (const name in fields) copy[name] = copyValue((fields as Record<string, unknown>)[name]);
  return copy;
}

/** A table inherits no names, and neither does its copy. */
function copyValue(value: unknown): unknown {
  const isTable = typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === null;
  return isTable ? Object.assign(Object.create(null), value) : structuredClone(value);
}
