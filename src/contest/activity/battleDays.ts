const SUNDAY = 0;
const WEEK = 7;

/** `days` rise from Monday, with Sunday as 0 at either end. */
export function nextBattleDay(days: readonly number[], today: number, hasBegun: boolean): number {
  const order = (day: number): number => (day === SUNDAY && today !== SUNDAY ? WEEK : day);
  const ahead = days.filter((day) => order(day) >= today + Number(hasBegun));
  return ahead.sort((a, b) => order(a) - order(b))[0] ?? days[0];
}
