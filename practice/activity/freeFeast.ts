import { daily, type Player, table } from '../kit/index.ts';

/** The meals of today. */
export const mealsOf = daily('daily-feast', () => ({ eaten: [] as number[] }));

/** The meal that is served now. */
export function servedTo(player: Player) {
  const now = new Date(player.seconds * 1000).toTimeString().slice(0, 8);
  return table('DailyFeast').find(({ Time }) => {
    const [start, end] = Time.split('*');
    return start < now && now < end;
  });
}
