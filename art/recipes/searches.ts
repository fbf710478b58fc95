/*
 * Draws two tall pictures of somebody searching and a wide one of two sides facing each other.
 * `seeker` and `clash` both take people from the cast, spread them into new objects with a few
 * fields replaced, and so leave the shared cast as it was. Light and ground are painted first, and
 * the people in front come after those behind.
 */
import { founders, rivals } from '../people/cast.ts';
import { company, stranger } from '../people/sideBySide.ts';
import { icon } from '../paint/icon.ts';
import { hosts } from '../people/presenters.ts';
import type { Person } from '../people/person.ts';
import { framed, shine } from '../paint/sceneParts.ts';
import { sunburst } from '../paint/sunburst.ts';
import { at, ellipse, gradient, masked, rect, type Svg } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [720, 800];

/** Who looks for somebody, large, and those who may be found behind him. */
function seeker(who: Person, holds: string): Svg {
  // The replaced fields stand after the spread, so they win over whatever the person brings. The
  // two who are found get opposite turns, 0.9 and -0.9.
  const found = (one: Person, x: number, turn: number): Svg =>
    at(x, 262, stranger({ ...one, holds: undefined, gesture: 'folds', turn }, '#2a3cb0', 0.66), 1.24);
  // Serves as a mask: the figures stay whole up to 72 per cent of the way out, then fade to
  // nothing at the rim of the ellipse.
  const dusk = gradient(
    [
      [0.72, '#ffffff'],
      [1, '#ffffff', 0],
    ],
    'radial',
  );
  return (
    shine(WIDTH / 2, 400, 360, '#ffe9b0', 0.75) +
    dusk.define +
    masked(ellipse(WIDTH / 2, 420, 360, 350, dusk.fill), found(rivals[4], -66, 0.9) + found(rivals[0], 340, -0.9)) +
    company(HEIGHT, [[{ ...who, holds, gesture: undefined }, WIDTH / 2, 1.5]])
  );
}

const scene = (who: Person, holds: string) => picture(WIDTH, HEIGHT, () => seeker(who, holds), { alone: true });

/** Two sides who meet, for the records of their fights. */
function clash(width: number, height: number): Svg {
  // The colours of the two sides change over between 0.46 and 0.54, a band of about 53 units at a
  // width of 658.
  const ground = gradient(
    [
      [0, '#2f86e0'],
      [0.46, '#2a2f86'],
      [0.54, '#5a2470'],
      [1, '#d8405a'],
    ],
    'right',
  );
  // People grow with the height: 180 gives a size of 0.45, and 0.387 for the outer pair. Their
  // distances from the sides, 74 and 196, are fixed.
  const [bare, size] = [{ holds: undefined }, height / 400];
  // The outer pair is listed before the inner one, and the swords, 136 wide and so set 68 back
  // from the middle, come last over everyone.
  return framed(
    width,
    height,
    ground.define +
      rect(0, 0, width, height, ground.fill) +
      sunburst(width / 2, height * 0.5, width * 0.6, '#fff6cf', 0.4) +
      company(height, [
        [{ ...founders[0], ...bare, gesture: undefined, turn: 0.9 }, 74, size * 0.86],
        [{ ...rivals[1], ...bare, gesture: undefined, turn: -0.9 }, width - 74, size * 0.86],
        [{ ...founders[3], ...bare, gesture: 'fights', turn: 0.9 }, 196, size],
        [{ ...rivals[0], ...bare, gesture: 'folds', turn: -0.9, mood: 'frowns' }, width - 196, size],
      ]) +
      shine(width / 2, height * 0.5, 110, '#fff0b8', 0.9) +
      icon('crossed-swords', width / 2 - 68, height * 0.5 - 68, 136),
  );
}

/** Shown while a rival or a post is looked for. */
export const searches = pictures('FSearch', {
  FSearch_Post_png: scene(hosts.Scout.who, 'magnifying-glass-tilted-left'),
  FSearch_Rival_png: scene(hosts.Captain.who, 'telescope'),
  FSearch_Clash_png: picture(658, 180, () => clash(658, 180), { alone: true }),
});
