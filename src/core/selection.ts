/** Selects again what was selected once. */
type Select = () => void;

const models: (() => Select)[] = [];

/**
 * Names the fields of a model that tell what the window on view is about: `static { selects(this, ['building_id']); }`.
 * One that is uncovered finds them as they were when it was made. Only who opens a window writes them, for one that lies
 * covered still hears news; and they hold ids and addresses, for a record may change or go meanwhile.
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
