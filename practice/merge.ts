/**
 * Helpers for plain JSON values: laying a patch over a record, copying deeply and comparing
 * deeply, each by calling itself on nested values. Arrays are no records here, so a patch replaces
 * them whole.
 */
export const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Lays a patch over a record: records are merged, everything else is replaced. */
export function merge(target: object, patch: object): void {
  const into = target as Record<string, unknown>;
  for (const [key, value] of Object.entries(patch)) {
    // Assigning to this key would change the target's prototype instead of adding a field.
    if (key === '__proto__') continue;
    const old = Object.hasOwn(into, key) ? into[key] : undefined;
    if (isRecord(old) && isRecord(value)) merge(old, value);
    else into[key] = value;
  }
}

/** Of plain JSON, in a fraction of the time that `structuredClone` takes. */
export function copyOf<T>(value: T): T {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map(copyOf) as T;
  const copy = { ...value };
  // `null` passes this test too, and `copyOf` hands it back as it is.
  for (const key in copy) if (typeof copy[key] === 'object') copy[key] = copyOf(copy[key]);
  return copy;
}

export function isAlike(one: unknown, other: unknown): boolean {
  if (one === other) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  if (Array.isArray(one)) {
    return Array.isArray(other) && one.length === other.length && one.every((item, n) => isAlike(item, other[n]));
  }
  let more = 0;
  for (const key in one) {
    if (!isAlike(one[key as keyof typeof one], other[key as keyof typeof other])) return false;
    more++;
  }
  for (const _key in other) more--;
  return more === 0;
}
