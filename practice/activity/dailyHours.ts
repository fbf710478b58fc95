// Activities that open every day, at the hours that a row of `SystemStr` gives.
import { onDayOf } from '../../src/core/shared/clanHours.ts';
import { type Player, settingIn, valueIn } from '../kit/index.ts';

export const setting = (key: string): number => settingIn('System', key);

const listed = (key: string): string[] => String(valueIn('SystemStr', key)).split('*');

/** Today's opening and closing time, in seconds. */
export const hoursOf = ({ seconds }: Player, key: string): number[] =>
  listed(key).map((time) => onDayOf(seconds, time));

/** Both ends belong to the hours, as they do for the client. */
export function isOpenNow(player: Player, key: string): boolean {
  const [opens, closes] = hoursOf(player, key);
  return opens <= player.seconds && player.seconds <= closes;
}

/** Sunday is 0. */
export const isOpenDay = ({ seconds }: Player, key: string): boolean =>
  listed(key).includes(String(new Date(seconds * 1000).getDay()));
