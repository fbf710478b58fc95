import { rivals } from '../paint/cast.ts';
import { company, stranger } from '../paint/company.ts';
import { hosts } from '../paint/hosts.ts';
import type { Person } from '../paint/person.ts';
import { shine } from '../paint/places.ts';
import { at, type Svg } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [720, 800];

/** Who looks for somebody, large, and those who may be found behind him. */
function seeker(who: Person, holds: string): Svg {
  const found = (one: Person, x: number, turn: number): Svg =>
    at(x, 262, stranger({ ...one, holds: undefined, gesture: 'folds', turn }, '#2a3cb0', 0.66), 1.24);
  return (
    shine(WIDTH / 2, 400, 360, '#ffe9b0', 0.75) +
    found(rivals[4], -66, 0.9) +
    found(rivals[0], 340, -0.9) +
    company(HEIGHT, [[{ ...who, holds, gesture: undefined }, WIDTH / 2, 1.5]])
  );
}

const scene = (who: Person, holds: string) => picture(WIDTH, HEIGHT, () => seeker(who, holds), { alone: true });

/** Shown while a rival or a post is looked for. */
export const searches = pictures(
  'FSearch',
  {
    FSearch_Post_png: scene(hosts.Scout.who, 'magnifying-glass-tilted-left'),
    FSearch_Rival_png: scene(hosts.Captain.who, 'telescope'),
  },
  { gray: false },
);
