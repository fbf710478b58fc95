// Rivals are always at sea: one voyage follows the other, and the clock alone tells which it is.
import { coinsFor } from '../../src/trade/blackMarket/voyage.ts';
import { diceFor, MINUTE, type Player, table } from '../kit/index.ts';
import { attributesOf, smuggler } from './boat.ts';

export function rivalVoyage(rival: Player, now: number) {
  const { rid } = rival.role;
  const leg = (6 + (rid % 7)) * MINUTE;
  const start_time = now - ((now + rid * 97) % (2 * leg));
  const dice = diceFor('smuggler', rid, start_time);
  const { level } = smuggler(rival);
  const mission = dice.pick(table('NavigationMission').filter(({ NeedBoatLevel }) => NeedBoatLevel === level));
  const course = dice.pick(table('NavigationCourse'));
  const capacity = attributesOf(rival).Capacity;
  return {
    start_time,
    leg,
    capacity,
    distance: course.Distance,
    destination_id: course.Destination,
    goods_id: mission.Goods,
    black_money: coinsFor(capacity, mission.UnitCoin, course),
    /** Clan mates who came before the player. */
    helped: dice.between(0, 2),
  };
}
