import { picture, type Recipe } from '../recipe.ts';
import { mix, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { raised } from '../paint/moulded.ts';
import { founders, rivals, secretaries } from '../people/cast.ts';
import { armWith, person, type Person, shoulderOf } from '../people/person.ts';
import { shine } from '../paint/sceneParts.ts';
import { type PlaceName, settingOf } from './backdrops.ts';
import { sunburst } from '../paint/sunburst.ts';
import { staff } from '../people/workforce.ts';
import { at, clipped, gradient, path, rect, tag, type Svg } from '../paint/svg.ts';

const [WIDTH, HEIGHT] = [658, 200];
/** How far the host's head rises above the edge of the scene. */
const RISE = 26;
const [LOOK, LEFT] = [0.68, 458];

/** Who invites to events, by what they are. */
export const eventHosts = {
  agent: rivals[7],
  banker: rivals[20],
  broker: staff[45],
  captain: staff[35],
  champion: staff[25],
  clerk: staff[17],
  cook: staff[6],
  courier: staff[1],
  dealer: staff[38],
  dreamer: staff[33],
  farmer: staff[27],
  florist: rivals[1],
  founder: founders[0],
  gambler: staff[40],
  gardener: rivals[12],
  grandmother: rivals[5],
  guide: rivals[19],
  heiress: rivals[11],
  inventor: staff[29],
  lawyer: secretaries[0],
  manager: founders[2],
  mayor: staff[46],
  musician: rivals[15],
  operator: secretaries[3],
  painter: staff[11],
  president: staff[43],
  professor: staff[42],
  pupil: rivals[16],
  recruiter: secretaries[6],
  runner: staff[24],
  sailor: staff[26],
  scout: staff[31],
  seller: staff[0],
  stylist: rivals[23],
  surfer: rivals[4],
  tailor: staff[22],
  teacher: staff[39],
  traveller: rivals[13],
  winner: secretaries[5],
} satisfies Record<string, Person>;

/** What towers above the head would be cut off if that stood as high as others. */
const isTall = ({ hat, cut }: Person): boolean => hat !== undefined || /bun|afro|updo|topknot/i.test(cut ?? '');

/** Somebody who looks at the words beside him, 360 wide and 440 high. */
const inviting = (who: Person): Svg =>
  person({ ...who, holds: undefined, gesture: undefined, turn: -1, tilt: -5, look: 0.8 });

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
  /** Where he is, or what stands in the distance by turns. */
  place: PlaceName | readonly [large: string, small: string],
  /** Lies on the place, below the words. */
  over: Svg = '',
): Recipe {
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
        [0, shade(colour, 0.62), 0.96],
        [0.58, shade(colour, 0.72), 0.88],
        [0.78, colour, 0],
      ],
      'right',
    );
    const scene =
      air.define +
      ground.define +
      calm.define +
      rect(0, 0, WIDTH, HEIGHT, air.fill) +
      (typeof place === 'string'
        ? at(330, HEIGHT - 34, settingOf(place))
        : sunburst(556, 92, 640, '#fff3b8', 0.55, 26) + crowded(place)) +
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
      at(386, -116, armWith(who, main), 0.81) +
      small.map((thing, n) => icon(thing, 588 - n * 74, 156 - n * 4, 66)).join('');
    return (
      clipped(frame, at(0, RISE, scene) + raised(at(386, -116, shoulderOf(who), 0.81), 6, shade(colour, 0.3), 0.5)) +
      // Above the edge only the head is seen: the shoulders keep to the round corners.
      clipped(
        rect(0, 0, WIDTH, RISE + 60, '#000000') + frame,
        raised(at(LEFT, isTall(who) ? 4 : -12, inviting(who), LOOK), 6, shade(colour, 0.3), 0.45),
      ) +
      clipped(frame, raised(before, 6, shade(colour, 0.3), 0.5))
    );
  });
}
