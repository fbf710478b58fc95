import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { mayOpenItself, runs } from '../activity/timetable.ts';
import { corner, on, refuse, settingIn } from '../kit/index.ts';

/** What the event asks of the player: with the last code its screen does not open, nor its button call for him. */
const [SHUT, OPENED, AT_REST] = [0, 1, 2];

const event = runs(ActivityTyps.RedWars, { button: 'RedWarsBtn' });

/** Play money, with a code that opens nothing. */
export const luck = corner('red-wars', () => ({ money: '', code: '' }));

on('GReqRedPackCase', (_, player) => {
  const { money, code: redPackCode } = luck(player);
  const errorCode = !redPackCode && mayOpenItself(player, ActivityTyps.RedWars) ? SHUT : AT_REST;
  return { errorCode, redPackCode, money };
});

on('GReqRedPack', (_, player, world) => {
  event.require(player);
  const own = luck(player);
  const level = settingIn('System', 'Red_Packet_Company_Level');
  if (player.role.company_level < level) refuse('refused.redWarsLevel');
  if (own.code) return { errorCode: 760013, redPackCode: own.code, money: own.money };
  const cents = world.dice.between(188, 6888);
  own.money = (cents / 100).toFixed(2);
  own.code = `PLAY-${String(cents).padStart(4, '0')}-LUMO`;
  return { errorCode: OPENED, redPackCode: own.code, money: own.money };
});
