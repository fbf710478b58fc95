/** Whether two values mean the same thing: they are equal, or all their members are. */
export function isSame(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || !a || !b) return false;
  const [one, other] = [a, b].map((value) => new Map<string, unknown>(Object.entries(value)));
  return (
    one.size === other.size && [...one].every(([key, value]) => other.has(key) && Object.is(other.get(key), value))
  );
}
