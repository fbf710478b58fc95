/** The most that a name may weigh. */
export const NAME_LIMIT = 12;

/** By UTF-16 unit, as the server counts. */
export const weightOf = (name: string): number => name.length + 2 * (name.match(/[\u0391-\uffe5]/g)?.length ?? 0);

/** The longest beginning that is within the limit. */
export function cutToLimit(name: string): string {
  let kept = '';
  for (const character of name) {
    if (weightOf(kept + character) > NAME_LIMIT) break;
    kept += character;
  }
  return kept;
}
