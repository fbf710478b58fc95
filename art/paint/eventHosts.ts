import { picture, type Recipe } from '../recipe.ts';
import { mix, shade } from './colour.ts';
import { icon } from './icon.ts';
import { raised } from './moulded.ts';
import { isAtWork } from './attitudes.ts';
import { founders, rivals, secretaries } from './cast.ts';
import { armWith, person, type Person, shoulderOf } from './person.ts';
import { shine } from './places.ts';
import { sunburst } from './sunburst.ts';
import { staff } from './workforce.ts';
import { at, clipped, gradient, path, rect, tag, type Svg } from './svg.ts';

const [WIDTH, HEIGHT] = [658, 200];
/** How far the host's head rises above the edge of the scene. */
const RISE = 26;
const [LOOK, LEFT] = [0.68, 458];

/** One of the cast, and what he does with his hands where there is room for them. */
const as = (who: Person, gesture: Person['gesture'], more: Partial<Person> = {}): Person => ({
  ...who,
  holds: undefined,
  gesture,
  ...more,
});

/** Who invites to events, by what they are. */
export const eventHosts = {
  agent: as(rivals[7], 'phones'),
  banker: as(rivals[20], 'struts'),
  broker: as(staff[45], 'ponders'),
  captain: as(staff[35], 'salutes'),
  champion: staff[25],
  clerk: staff[17],
  cook: staff[6],
  courier: staff[1],
  dealer: as(staff[38], 'phones'),
  dreamer: as(staff[33], 'ponders'),
  farmer: as(staff[27], 'struts'),
  florist: rivals[1],
  founder: as(founders[0], 'phones'),
  gambler: as(staff[40], 'triumphs'),
  gardener: as(rivals[12], 'struts'),
  grandmother: as(rivals[5], 'claps'),
  guide: as(rivals[19], 'calls'),
  heiress: rivals[11],
  inventor: as(staff[29], 'triumphs'),
  lawyer: as(secretaries[0], 'struts'),
  manager: as(founders[2], 'phones'),
  mayor: as(staff[46], 'struts'),
  musician: as(rivals[15], 'triumphs'),
  operator: as(secretaries[3], 'types'),
  painter: staff[11],
  president: as(staff[43], 'struts'),
  professor: as(staff[42], 'ponders', { peers: true }),
  pupil: rivals[16],
  recruiter: secretaries[6],
  runner: as(staff[24], 'triumphs'),
  sailor: staff[26],
  scout: as(staff[31], 'claps'),
  seller: staff[0],
  stylist: as(rivals[23], 'triumphs'),
  surfer: as(rivals[4], 'triumphs'),
  tailor: staff[22],
  teacher: as(staff[39], 'ponders'),
  traveller: as(rivals[13], 'claps'),
  winner: secretaries[5],
} satisfies Record<string, Person>;

/** What towers above the head would be cut off if that stood as high as others. */
const isTall = ({ hat, cut }: Person): boolean => hat !== undefined || /bun|afro|updo|topknot/i.test(cut ?? '');

/** Somebody who looks at the words beside him, 360 wide and 440 high. */
const inviting = (who: Person): Svg =>
  person({ ...who, holds: undefined, gesture: undefined, turn: -1, tilt: -5, look: 0.8 });

/** The same with his arms before him, which takes room down to the elbows. */
const busy = (who: Person): Svg =>
  person({ ...who, turn: -0.9, tilt: who.gesture === 'ponders' || who.gesture === 'phones' ? 8 : -4, look: 0.8 });
const BUSY = { left: 457, size: 0.58 } as const;

/** The same within a scene, where a poster has its light. */
export const invites = (who: Person, thing: string): Svg =>
  at(370, -130, shoulderOf(who), 0.78) + at(462, 6, inviting(who), 0.62) + at(370, -130, armWith(who, thing), 0.78);

/** What the event is about, side by side behind a rise of the ground. */
const crowded = ([large, small]: readonly [string, string]): Svg =>
  tag('g', { id: 'pair' }, icon(small, 66, HEIGHT - 114, 96) + icon(large, -26, HEIGHT - 146, 128)) +
  [172, 344].map((x) => tag('use', { href: '#pair', x })).join('');

/**
 * The head of an event's page to which somebody invites, with what there is to win; the first thing is the large one. His
 * head is above the scene's edge, so whoever shows this stands it on the lower edge at its own size.
 */
export function hosted(
  colour: string,
  who: Person,
  [main, ...small]: readonly string[],
  /** What stands in the distance, by turns. */
  place: readonly [large: string, small: string],
  /** Lies on the place, below the words. */
  over: Svg = '',
): Recipe {
  const isBusy = isAtWork(who);
  return picture(WIDTH, HEIGHT + RISE, () => {
    const air = gradient(
      [
        [0.1, shade(colour, 0.74)],
        [0.55, colour],
        [1, mix(colour, '#ffdf8a', 0.6)],
      ],
      'right',
    );
    const ground = gradient(
      [
        [0, shade(colour, 0.42)],
        [1, shade(colour, 0.9)],
      ],
      'right',
    );
    const calm = gradient(
      [
        [0, shade(colour, 0.7), 0.8],
        [0.5, shade(colour, 0.76), 0.74],
        [0.74, colour, 0],
      ],
      'right',
    );
    const scene =
      air.define +
      ground.define +
      calm.define +
      rect(0, 0, WIDTH, HEIGHT, air.fill) +
      sunburst(556, 92, 640, '#fff3b8', 0.55, 26) +
      crowded(place) +
      rect(0, 0, WIDTH, HEIGHT, calm.fill) +
      path(`M-6 ${HEIGHT - 30}Q330 ${HEIGHT - 52} ${WIDTH + 6} ${HEIGHT - 34}V${HEIGHT + 6}H-6Z`, ground.fill, {
        stroke: shade(colour, 0.3),
        'stroke-width': 3.5,
      }) +
      shine(556, 90, 170, '#fff3bf', 0.9) +
      over +
      rect(0, HEIGHT - 6, WIDTH, 6, shade(colour, 0.3), 0, { 'fill-opacity': 0.6 });
    const frame = rect(0, RISE, WIDTH, HEIGHT, '#000000', 18);
    const before =
      (isBusy ? icon(main, 400, 108, 106) : at(386, -116, armWith(who, main), 0.81)) +
      small
        .map((thing, n) => (isBusy ? icon(thing, 604 - n * 58, 168, 54) : icon(thing, 588 - n * 74, 156 - n * 4, 66)))
        .join('');
    return (
      clipped(
        frame,
        at(0, RISE, scene) + (isBusy ? '' : raised(at(386, -116, shoulderOf(who), 0.81), 6, shade(colour, 0.3), 0.5)),
      ) +
      // Above the edge only the head is seen: the shoulders keep to the round corners.
      clipped(
        rect(0, 0, WIDTH, RISE + 60, '#000000') + frame,
        raised(
          isBusy
            ? at(BUSY.left, isTall(who) ? 4 : -10, busy(who), BUSY.size)
            : at(LEFT, isTall(who) ? 4 : -12, inviting(who), LOOK),
          6,
          shade(colour, 0.3),
          0.45,
        ),
      ) +
      clipped(frame, raised(before, 6, shade(colour, 0.3), 0.5))
    );
  });
}
