/** How well a cargo sells, from 0 to 3, by its profit against the most that it could bring there. */
export function hotLevel(profit: number, most: number): number {
  const quarter = most / 4;
  if (profit > 0 && profit < quarter) return 1;
  if (profit >= quarter && profit < 2 * quarter) return 2;
  return profit >= 2 * quarter && profit <= most ? 3 : 0;
}
