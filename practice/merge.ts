export const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Lays a patch over a record: records are merged, everything else is replaced. */
export function merge(target: object, patch: object): void {
  const into = target as Record<string, unknown>;
  for (const [key, value] of Object.entries(patch)) {
    if (key === '__proto__') continue;
    const old = Object.hasOwn(into, key) ? into[key] : undefined;
    if (isRecord(old) && isRecord(value)) merge(old, value);
    else into[key] = value;
  }
}
