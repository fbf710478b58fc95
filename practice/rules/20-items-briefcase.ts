/*
 * Opens briefcases with keys and feeds a list of finds that all companies share. A request uses up
 * the same number of both items, draws the awards and records the valuable ones, which the record
 * request later returns with the finder's nick. Rivals add draws of their own on a timer.
 */
import { ItemId } from '../../src/core/shared/itemTypes.ts';
import { drawAward, finds, giveDrawn, recordFind } from '../items/luck.ts';
import { takeNamed } from '../items/uses.ts';
import { happened, MINUTE, on, rivalsAct, table } from '../kit/index.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    openBriefcase: { count: number };
  }
}

const isValuable = (id: number): boolean => table('Briefcase').some((row) => row.ItemId === id && row.IsValuable === 1);

on('GReqUseCompanyGif', ({ use_num }, player, world) => {
  for (const id of [ItemId.Briefcase, ItemId.Key]) takeNamed(player, id, null, use_num);
  const list = giveDrawn(player, use_num, () => drawAward(world.dice));
  for (const { item_id, number } of list) if (isValuable(item_id)) recordFind(player, item_id, number);
  happened(player, 'openBriefcase', { count: use_num });
  return { list };
});

on('GReqOpenBriefcaseRecord', (_, _player, world) => ({
  list: finds(world).list.flatMap((find) => {
    // A find whose company cannot be looked up is dropped, since flatMap turns the empty array
    // into nothing.
    const finder = world.playerOf(find.rid);
    return finder ? [{ ...find, nick: finder.role.nick }] : [];
  }),
}));

rivalsAct('briefcase-luck', 10 * MINUTE, (rival) => recordFind(rival, drawAward(rival.world.dice, 1), 1));
