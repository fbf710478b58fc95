import { corner, type Dice, give, MoneyEvent, type Player, table } from '../kit/index.ts';

const RECORDS_KEPT = 30;

interface Find {
  rid: number;
  open_time: number;
  item_id: number;
  number: number;
}

/** The valuable things that were found in briefcases, the newest first. */
export const finds = corner('briefcase-finds', () => ({ list: [] as Find[] }));

export function recordFind(player: Player, item_id: number, number: number, open_time = player.seconds): void {
  const all = finds(player.world);
  const find = { rid: player.role.rid, open_time, item_id, number };
  all.list = [find, ...all.list].sort((a, b) => b.open_time - a.open_time).slice(0, RECORDS_KEPT);
}

/** One thing of those that briefcases hold; with `valuable`, one of that class only. */
export function drawAward(dice: Dice, valuable?: 0 | 1): number {
  const awards = table('Briefcase').filter(({ IsValuable }) => valuable === undefined || IsValuable === valuable);
  return dice.pick(awards, ({ Percentage }) => Percentage).ItemId;
}

/** Draws so many items and hands them over; answers how many there were of each. */
export function giveDrawn(player: Player, count: number, draw: () => number): { item_id: number; number: number }[] {
  const drawn = new Map<number, number>();
  for (let n = 0; n < count; n++) {
    const id = draw();
    drawn.set(id, (drawn.get(id) ?? 0) + 1);
  }
  give(player, { item: [...drawn].map(([id, num]) => ({ id, num })) }, MoneyEvent.UseItem);
  return [...drawn].map(([item_id, number]) => ({ item_id, number }));
}
