/** Lays a patch over a record: records are merged, everything else is replaced. */
export function merge(target: object, patch: object): void {
  const into = target as Record<string, unknown>;
  for (const [key, value] of Object.entries(patch)) {
    if (key === '__proto__') continue;
    const old = Object.hasOwn(into, key) ? into[key] : undefined;
    const isMergeable = [old, value].every((part) => typeof part === 'object' && part !== null && !Array.isArray(part));
    if (isMergeable) merge(old as object, value as object);
    else into[key] = value;
  }
}
