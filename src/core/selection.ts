/** Selects again what was selected once. */
export type Select = () => void;

const models: (() => Select)[] = [];

/**
 * Names the fields of a model that tell what the window on view is about: `static { selects(this, ['building_id']); }`.
 * A window that is uncovered finds them as it knew them, whatever was looked at on top of it. Keep ids and addresses in
 * them, and look the record up: it may have changed or gone meanwhile.
 */
export function selects<Model extends object>(model: Model, fields: readonly (keyof Model)[]): void {
  models.push(() => {
    const selected = Object.fromEntries(fields.map((field) => [field, model[field]]));
    return () => void Object.assign(model, selected);
  });
}

/** Remembers what all models have selected now. */
export function selection(): Select {
  const parts = models.map((part) => part());
  return () => parts.forEach((select) => select());
}
