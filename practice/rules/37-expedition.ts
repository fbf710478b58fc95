/*
 * Moves a player round a board by dice and settles what lies on the cell reached. A roll leaves
 * its event in `found`, which blocks the next roll until it is handled, dropped or, for a chest
 * without a place, opened or discarded. Chests taken along wait in `chests` until their time is
 * up, or are opened early for silver. A finished lap allows one new board.
 */
import { ExpeditionItemType as Kind, isChest } from '../../src/activity/minigame/expedition/ExpeditionItemType.ts';
import { CELLS, dealBoard, expedition, FINDS, spendMinute, trail, waitsForPlace } from '../activity/expedition.ts';
import { attackerWon, computerSide, fight, sideOf } from '../contest/battle.ts';
import { every, give, MINUTE, MoneyEvent, on, pay, type Player, refuse, table } from '../kit/index.ts';

const WHY = MoneyEvent.ExpeditionOpenBox;
const [FREE, SILVER, DISCARD] = [0, 1, 2];

every('expedition-online', MINUTE, spendMinute);

on('GReqExplorationRoll', (_, player, world) => {
  expedition.require(player);
  const own = trail(player);
  if (own.found) refuse('refused.expedition.waits');
  if (own.dice < 1) refuse('refused.expedition.dice');
  own.dice--;
  const roll = world.dice.between(1, 6);
  // Passing the last cell puts the player on cell 0, whatever is left of the roll: from `CELLS -
  // 2` a 5 ends on 0, not on 3. Each roll sets the lap mark anew, so a new board has to be asked
  // for before the next roll.
  own.hasLapped = own.location + roll >= CELLS;
  own.location = own.hasLapped ? 0 : own.location + roll;
  own.found = own.board[own.location];
  return { roll, event: own.found };
});

/** The contest is against someone of the company's own size. */
function contest(player: Player) {
  // This takes the last row that fits, so it counts on rows in rising order. Company level 22 gets
  // Level 5, as 5 × 4 = 20 fits and 6 × 4 = 24 does not. A company too small for every row gets
  // the first.
  const row = table('ClanGve').findLast(({ Level }) => Level * 4 <= player.role.company_level) ?? table('ClanGve')[0];
  return fight(sideOf(player), computerSide(row));
}

on('GReqExplorationHandleEvent', ({ flag }, player) => {
  expedition.require(player);
  const own = trail(player);
  const event = own.found;
  if (!event) return { event: Kind.Nothing, event_time: player.seconds };
  // This comes before `found` is cleared, so a chest without a place stays on its cell. Without
  // the flag the event is dropped even then.
  if (flag && waitsForPlace(player)) refuse('refused.expedition.waits');
  own.found = 0;
  if (!flag) return { event: Kind.Nothing, event_time: player.seconds };
  if (isChest(event)) {
    // The client tells chests of a kind apart by this time.
    const create_time = Math.max(player.seconds, ...own.chests.map((chest) => chest.create_time + 1));
    // The wait counts from now, not from `create_time`, which may have been moved ahead to keep it
    // unique.
    own.chests.push({ type: event, create_time, left_time: player.seconds + FINDS[event as Kind].wait! });
    return { event, event_time: create_time };
  }
  if (event === Kind.DiceAdd) own.dice++;
  // Only this event is fought for, and a lost contest gives nothing. The others have no battle and
  // give their goods at once.
  const battle = event === Kind.Sliver ? contest(player) : null;
  if (!battle || attackerWon(battle)) give(player, FINDS[event as Kind].goods, WHY);
  return { event, event_time: player.seconds, battle };
});

on('GReqExplorationOpenChests', ({ open_type, type, create_time }, player) => {
  expedition.require(player);
  const own = trail(player);
  const chest = own.chests.find((one) => one.type === type && one.create_time === create_time);
  // A chest still on its cell has no time of its own yet, so it is named by an empty
  // `create_time`. It can be opened for silver or discarded, but not for free, since its wait has
  // not begun.
  const isPending = !create_time && waitsForPlace(player) && own.found === type;
  if (!chest && !isPending) refuse('refused.expedition.gone');
  const { goods, silver = 0 } = FINDS[type as Kind];
  if (open_type === FREE && (!chest || chest.left_time > player.seconds)) refuse('refused.expedition.shut');
  if (open_type === SILVER) pay(player, { silver }, WHY);
  if (open_type !== DISCARD) give(player, goods, WHY);
  if (chest) own.chests = own.chests.filter((one) => one !== chest);
  else own.found = 0;
});

on('GReqExplorationRefreshMap', (_, player, world) => {
  expedition.require(player);
  const own = trail(player);
  if (!own.hasLapped) return { success: 0 };
  own.hasLapped = false;
  own.board = dealBoard(world.dice);
  return { success: 1, map_events: own.board };
});
