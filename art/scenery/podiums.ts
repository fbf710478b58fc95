import { PODIUM, type PodiumScene } from '../../src/ui/pieces/podiumSteps.ts';
import { palette, shade } from '../paint/colour.ts';
import { tree } from './horizons/objects.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { beams, faced, framed, shine, softShadow } from '../paint/sceneParts.ts';
import { cloud } from '../paint/skyline.ts';
import { roofs, settingOf } from './backdrops.ts';
import { sunburst } from '../paint/sunburst.ts';
import { at, blurred, circle, ellipse, gradient, path, polygon, rect, times, type Svg } from '../paint/svg.ts';
import { castle, fortune, forum, island, plaque, shopfront, tower } from './winnersHouses.ts';

const { width: WIDTH, height: HEIGHT, stepWidth, steps } = PODIUM;
const MIDDLE = WIDTH / 2;
/** Where the ground begins, behind the steps. */
const GROUND = 236;
/** How deep a step is as seen from the front. */
const DEEP = 15;
const [WHITE, LAMP] = ['#ffffff', '#ffe9a8'];

/** The line around what stands in front. */
const INK = { stroke: '#2b1626', 'stroke-width': 4, 'stroke-linejoin': 'round' } as const;

const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/** Gold, silver and bronze: the light top, the face and its foot. */
const METALS = [
  ['#fff0a6', '#ffbe2e', '#e0720c'],
  ['#f6fbff', '#a9bfd8', '#5f7ba0'],
  ['#ffe0bd', '#e39457', '#a0512a'],
] as const;

function step(place: number): Svg {
  const { middle, top } = steps[place];
  const [light, face, foot] = METALS[place];
  const [left, right, edge] = [middle - stepWidth / 2, middle + stepWidth / 2, top + DEEP];
  const front = gradient([
    [0, face],
    [0.55, face],
    [1, foot],
  ]);
  const lid = gradient([
    [0, shade(light, 0.92)],
    [1, light],
  ]);
  return (
    front.define +
    lid.define +
    rect(left, edge, stepWidth, HEIGHT - edge + 12, front.fill, 10, INK) +
    rect(left + 5, edge, 9, HEIGHT, WHITE, 4, soft(0.28)) +
    rect(right - 16, edge, 16, HEIGHT, foot, 0, soft(0.35)) +
    polygon(
      [
        [left + 13, top - 6],
        [right - 13, top - 6],
        [right + 4, edge],
        [left - 4, edge],
      ],
      lid.fill,
      INK,
    ) +
    rect(left - 5, edge - 1, stepWidth + 10, 11, face, 4, INK) +
    rect(left - 5, edge - 1, stepWidth + 10, 4, WHITE, 2, soft(0.75)) +
    softShadow(middle, top + 5, stepWidth * 0.34, 0.5, foot)
  );
}

/** What stands behind the winners, and the floor that their steps stand on. */
interface Place {
  behind: () => Svg;
  floor: string;
  light?: string;
  /** What each of them has to show, in place of a plain step. */
  house?: (place: number) => Svg;
}

const sky = (...colours: string[]): Svg => {
  const { define, fill } = gradient(colours.map((colour, n) => [n / (colours.length - 1), colour] as const));
  return define + rect(0, 0, WIDTH, HEIGHT, fill);
};

const stars = (count: number): Svg => {
  const roll = dice(5);
  return times(count, () => circle(roll() * WIDTH, roll() * 150, 1 + roll() * 1.6, WHITE, soft(0.35 + roll() * 0.5)));
};

/** A burst of fireworks. */
const burst = (x: number, y: number, r: number, colour: string): Svg =>
  shine(x, y, r * 1.2, colour, 0.5) +
  times(14, (n) => {
    const [c, s] = [Math.cos((n * Math.PI) / 7), Math.sin((n * Math.PI) / 7)];
    return (
      path(`M${x + c * r * 0.3} ${y + s * r * 0.3}L${x + c * r * 0.82} ${y + s * r * 0.82}`, 'none', {
        stroke: colour,
        'stroke-width': 3.4,
        'stroke-linecap': 'round',
      }) + circle(x + c * r, y + s * r, 3, WHITE)
    );
  });

const bunting = (y: number): Svg =>
  path(`M0 ${y}Q${WIDTH / 4} ${y + 34} ${MIDDLE} ${y}T${WIDTH} ${y}`, 'none', { stroke: WHITE, 'stroke-width': 2 }) +
  times(22, (n) => {
    const x = 8 + n * 30;
    const part = (x % MIDDLE) / MIDDLE;
    const hang = y + 68 * part * (1 - part) * (x < MIDDLE ? 1 : -1);
    const colour = [palette.red, palette.yellow, '#4fd0c0', '#ffffff'][n % 4];
    return polygon(
      [
        [x, hang],
        [x + 20, hang],
        [x + 10, hang + 22],
      ],
      colour,
    );
  });

const hills = (colour: string, top: number): Svg =>
  faced(colour, 'down', (fill) =>
    path(`M0 ${top + 30}Q90 ${top - 40} 210 ${top + 16}T430 ${top}T${WIDTH} ${top + 10}V${HEIGHT}H0Z`, fill),
  );

const places: Record<PodiumScene, Place> = {
  /** A theatre on the evening of the prizes. */
  Gala: { behind: () => at(MIDDLE, GROUND, settingOf('Stage'), 1.1), floor: '#b8683a' },
  /** A stadium by night. */
  Stadium: { behind: () => at(MIDDLE, GROUND, settingOf('Arena'), 1.1), floor: '#2f9f5f', light: '#e0ecff' },
  /** A castle for each clan, in the hills at dusk. */
  Clans: {
    behind: () =>
      sky('#5a2fa8', '#c45ac8', '#ffc89a') +
      sunburst(MIDDLE, 130, 460, '#fff0c8', 0.5, 22) +
      hills('#8a4fc0', 150) +
      hills('#5f3aa0', 196),
    floor: '#4f9c5a',
    house: castle,
  },
  /** The fair after dark, with fireworks above its tents. */
  Fair: {
    behind: () =>
      sky('#123a78', '#2f7fc0', '#8fe0e0') +
      stars(26) +
      burst(232, 44, 40, '#ffd25e') +
      burst(610, 60, 44, '#ff8fc0') +
      burst(470, 34, 30, '#8ff0d0') +
      icon('ferris-wheel', 440, 70, 180) +
      icon('circus-tent', 20, 112, 140) +
      icon('carousel-horse', 210, 140, 100) +
      bunting(4),
    floor: '#d8763a',
  },
  /** The business quarter in the morning: the three have the highest towers. */
  City: {
    behind: () =>
      sky('#1f86e8', '#7fd0fa', '#fff0b8') +
      sunburst(MIDDLE, 150, 460, '#ffffff', 0.5, 22) +
      at(MIDDLE, HEIGHT - 60, roofs('#a4dcfa', '#ffffff', 5, 210), 1.4),
    floor: '#3f7fc0',
    house: tower,
  },
  /** At dusk, with the whole world behind it. */
  World: {
    behind: () =>
      sky('#1c1a6a', '#6a3cc0', '#ff9a8a') +
      stars(40) +
      shine(MIDDLE, 130, 300, '#9fd8ff', 0.7) +
      icon('globe-showing-europe-africa', MIDDLE - 180, -20, 360),
    floor: '#3a2a80',
    house: (place) => tower(place, true),
  },
  /** A street of shops in the evening sun. */
  Street: {
    behind: () =>
      sky('#ff8a5a', '#ffc46a', '#fff0b8') +
      sunburst(MIDDLE, 130, 460, '#fffbe0', 0.6, 22) +
      at(MIDDLE, GROUND, roofs('#f4a070', '#fff6c8', 5, 130), 1.4) +
      bunting(10),
    floor: '#b8785a',
    house: shopfront,
  },
  /** The square with the houses that are everybody's. */
  Public: {
    behind: () =>
      sky('#2f9ce0', '#9be0f0', '#f4ffd8') +
      sunburst(MIDDLE, 130, 460, '#ffffff', 0.5, 22) +
      at(MIDDLE, GROUND, roofs('#b4e4ee', '#ffffff', 7, 110), 1.4) +
      times(8, (n) => at(n * 94, GROUND + 14, tree(n % 2 ? '#4fbe5a' : '#7fd05a'), 1.2)),
    floor: '#7fc860',
    light: '#fff6cf',
    house: forum,
  },
  /** The exchange, with its board full of rising prices. */
  Exchange: {
    behind: () => at(MIDDLE, GROUND, settingOf('Bourse'), 1.02),
    floor: '#0a5f5a',
    light: '#c8ffe0',
    house: fortune,
  },
  /** An island for each, in a sea without end. */
  Islands: {
    behind: () =>
      sky('#1f9ce8', '#8fe0f8', '#fff4c0') +
      beams([MIDDLE, 130], 460, 18, '#ffffff', 0.3) +
      shine(MIDDLE, 130, 200, '#fffbe0', 0.9) +
      at(70, 60, cloud(), 0.9) +
      at(540, 44, cloud(), 0.8),
    floor: '#16a4c4',
    light: '#c8fff4',
    house: island,
  },
};

export const podiumScenes = Object.keys(places) as PodiumScene[];

/** Where the first three of a ranking stand: on what they have built, or on three steps in the light. */
export function podium(scene: PodiumScene): Svg {
  const { behind, floor, light = LAMP, house } = places[scene];
  return framed(
    WIDTH,
    HEIGHT,
    behind() +
      faced(floor, 'down', (fill) => rect(0, GROUND, WIDTH, HEIGHT - GROUND, fill), 0.7) +
      blurred(ellipse(MIDDLE, GROUND + 20, 330, 30, light, soft(0.35)), 10) +
      shine(MIDDLE, 108, 178, light, 0.85) +
      [1, 2, 0].map((place) => (house ? house(place) + plaque(place) : step(place))).join(''),
  );
}
