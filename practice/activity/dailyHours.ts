// Activities that open every day, at the hours that a row of `SystemStr` gives.
import { midnight, type Player, settingIn, table } from '../kit/index.ts';

export const setting = (key: string): number => settingIn('System', key);

const wordOf = (key: string): string => String(table('SystemStr').find(({ Key }) => Key === key)?.Value ?? '');

/** Today's opening and closing time, in seconds. */
export function hoursOf(player: Player, key: string): [opens: number, closes: number] {
  const [opens, closes] = wordOf(key)
    .split('*')
    .map((time) => {
      const [hours, minutes = 0, seconds = 0] = time.split(':').map(Number);
      return new Date(midnight(player.seconds) * 1000).setHours(hours, minutes, seconds) / 1000;
    });
  return [opens, closes];
}

export function isOpenNow(player: Player, key: string): boolean {
  const [opens, closes] = hoursOf(player, key);
  return opens < player.seconds && player.seconds < closes;
}

/** Sunday is 0. */
export const isOpenDay = (player: Player, key: string): boolean =>
  wordOf(key)
    .split('*')
    .map(Number)
    .includes(new Date(player.seconds * 1000).getDay());
