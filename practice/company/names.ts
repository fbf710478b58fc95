import { isSameName, type Player } from '../kit/index.ts';
import { textIn } from '../kit/texts.ts';

/** A name that no company bears, in the player's language and short enough to be accepted. */
export function freeName({ world, line }: Player): string {
  const word = (key: string): string => world.dice.pick(textIn(line?.language ?? 'Cn', key).split('|'));
  const name = word('companyName.first') + word('companyName.last');
  for (let n = 1; ; n++) {
    const numbered = n > 1 ? `${name}${n}` : name;
    if (!world.companies.some(({ role }) => isSameName(role.nick, numbered))) return numbered;
  }
}
