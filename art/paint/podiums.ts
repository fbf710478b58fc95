/*
 * Paints the steps for the first three of a ranking, before one of several backdrops. `podium`
 * looks up the scene, calls its `behind`, and lays the floor, the light and the steps over it, all
 * clipped to one frame. The order of the strings is the depth of the picture: backdrops may run
 * below `GROUND`, because the floor covers them there. Chance comes from dice with fixed seeds, so
 * a scene looks the same each time.
 */
import { PODIUM, type PodiumScene } from '../../src/ui/pieces/podiumSteps.ts';
import { room, ROOMS } from './clanRooms.ts';
import { palette, shade } from './colour.ts';
import { icon } from './icon.ts';
import { dice } from './iso.ts';
import { beams, confetti, faced, framed, hours, shine, softShadow, townAt, type Hour } from './places.ts';
import { blurred, circle, ellipse, gradient, path, polygon, rect, times, type Svg } from './svg.ts';

/**
 * The size and the steps come from the interface's own table, so the drawing follows it. Many
 * details below are fixed numbers, though, such as six swags of 110, and do not stretch with
 * `WIDTH`.
 */
const { width: WIDTH, height: HEIGHT, stepWidth, steps } = PODIUM;
const MIDDLE = WIDTH / 2;
/** Where the ground begins, behind the steps. */
const GROUND = 236;
/** How deep a step is as seen from the front. */
const DEEP = 15;
const [WHITE, LAMP] = ['#ffffff', '#ffe9a8'];

const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/** Gold, silver and bronze: the light top, the face and its foot. */
const METALS = [
  ['#fff0a6', '#ffbe2e', '#e0720c'],
  ['#f6fbff', '#a9bfd8', '#5f7ba0'],
  ['#ffe0bd', '#e39457', '#a0512a'],
] as const;

/**
 * `place` counts from 0 for gold and picks from both `steps` and `METALS`, so the two must keep
 * the same order.
 */
function step(place: number): Svg {
  const { middle, top } = steps[place];
  const [light, face, foot] = METALS[place];
  // `edge` is where the lid ends and the front face begins.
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
  // The face runs 12 beyond the picture, so that the frame cuts off its rounded lower corners. The
  // lid is narrower at the back than at the front, which gives it depth, and the lip comes after
  // both to cover their seam.
  return (
    front.define +
    lid.define +
    rect(left, edge, stepWidth, HEIGHT - edge + 12, front.fill, 10) +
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
    ) +
    rect(left - 5, edge - 1, stepWidth + 10, 10, face, 4) +
    rect(left - 5, edge - 1, stepWidth + 10, 4, WHITE, 2, soft(0.75)) +
    softShadow(middle, top + 5, stepWidth * 0.34, 0.5, foot)
  );
}

/** What stands behind the winners, and the floor that their steps stand on. */
interface Place {
  /**
   * A function, so that only the scene asked for gets painted.
   */
  behind: () => Svg;
  floor: string;
  /**
   * Falls back to `LAMP` when left out.
   */
  light?: string;
}

/** Spectators in rows, darker the farther they are. */
function crowd(top: number, rows: number, colours: readonly string[]): Svg {
  const roll = dice(17);
  let heads = '';
  // From the back row to the front one, as nearer people must cover those behind.
  for (let row = 0; row < rows; row++) {
    // Odd rows start 13 further on, half the distance between two heads, so people look through
    // the gaps.
    for (let x = -8 + (row % 2) * 13; x < WIDTH + 12; x += 26) {
      // The rows bend upwards at the sides: 70 from the middle lifts a head by 1, 280 by 16.
      const y = top + row * 24 - ((x - MIDDLE) / 70) ** 2 + roll() * 4;
      const colour = shade(colours[Math.floor(roll() * colours.length)], 0.5 + row * 0.13);
      heads += rect(x - 11, y + 7, 22, 34, shade(colour, 0.82), 10) + circle(x, y, 8, colour);
    }
  }
  return heads;
}

/**
 * Spreads the colours evenly from top to bottom, three of them at 0, 0.5 and 1. It needs at least
 * two, since one would divide 0 by 0.
 */
const sky = (...colours: string[]): Svg => {
  const { define, fill } = gradient(colours.map((colour, n) => [n / (colours.length - 1), colour] as const));
  return define + rect(0, 0, WIDTH, HEIGHT, fill);
};

const stars = (count: number): Svg => {
  const roll = dice(5);
  return times(count, () => circle(roll() * WIDTH, roll() * 150, 1 + roll() * 1.6, WHITE, soft(0.35 + roll() * 0.5)));
};

/**
 * The eight lamps fill two rows of four: lamp 5 is the second in the lower row.
 */
const floodlight = (x: number): Svg =>
  rect(x - 4, 40, 8, 130, '#3b3f78') +
  rect(x - 34, 14, 68, 38, '#2c2f63', 6) +
  times(8, (n) => circle(x - 24 + (n % 4) * 16, 24 + Math.floor(n / 4) * 17, 6, '#fffbe0')) +
  shine(x, 32, 74, '#ffffff', 0.75);

/**
 * Folds are 27 wide but 26 apart, so no seam shows. A width of 78 gives three; others are rounded
 * to whole folds.
 */
const curtain = (left: number, wide: number, colour: string): Svg =>
  times(Math.round(wide / 26), (n) =>
    faced(colour, 'right', (fill) => rect(left + n * 26, -6, 27, GROUND + 6, fill), 0.5),
  );

/**
 * The cords follow in a second round, so that no neighbouring cloth covers their ends.
 */
const swags = (colour: string): Svg =>
  times(6, (n) => faced(colour, 'down', (fill) => path(`M${n * 110 - 1} -2h112q-10 46 -56 46t-56 -46z`, fill), 0.6)) +
  times(6, (n) => path(`M${n * 110} 0q10 44 55 44t55 -44`, 'none', { stroke: '#ffd25e', 'stroke-width': 4 }));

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
    // The height of the string at this x. Its control point is 34 off the line, and a quadratic
    // curve strays by 2 · 34 · t(1 − t), at most 17. `T` mirrors the control point, so the right
    // half bends upwards and the sign flips.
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

const town = (hour: Hour): Svg => townAt(hour, WIDTH, HEIGHT, GROUND + 10, 12);

const places: Record<PodiumScene, Place> = {
  /** A theatre on the evening of the prizes. */
  Gala: {
    // The curtains come after the crowd to cover its ends, and the swags hide the tops of the
    // curtains.
    behind: () =>
      sky('#3a1260', '#a2337f', '#f0766f') +
      beams([MIDDLE, 120], 420, 18, LAMP, 0.16) +
      crowd(168, 3, ['#ff8fa8', '#ffc46b', '#c58bff', '#ff7f6e']) +
      curtain(0, 78, '#d8305c') +
      curtain(WIDTH - 78, 78, '#d8305c') +
      swags('#e23a62'),
    floor: '#7a2464',
  },
  /** A stadium by night. */
  Stadium: {
    behind: () =>
      sky('#0f1446', '#3a2f9a', '#7a63e0') +
      stars(40) +
      beams([MIDDLE, 130], 430, 16, '#ffffff', 0.12) +
      floodlight(70) +
      floodlight(WIDTH - 70) +
      rect(0, 150, WIDTH, 120, '#221c62') +
      crowd(152, 4, ['#7fb4ff', '#ff8fa8', '#ffd25e', '#b79bff']) +
      rect(0, GROUND - 8, WIDTH, 8, '#ffd25e'),
    floor: '#2f8f5f',
  },
  /** The hall of the clans, with their flags. */
  Clans: {
    behind: () => room(WIDTH, GROUND + 30, ROOMS.Hall) + beams([MIDDLE, 110], 380, 16, LAMP, 0.2),
    floor: '#6a48b8',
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
  /** The business quarter in the evening sun. */
  City: { behind: () => town(hours.sunset) + confetti(WIDTH, 180, 26, 5, [palette.yellow, WHITE]), floor: '#8a3a5c' },
  /** The exchange, with its boards full of rising prices. */
  Exchange: {
    behind: () => {
      // One set of dice for all three boards, so their bars differ; changing the order of the
      // boards changes the bars.
      const roll = dice(3);
      const board = (x: number, wide: number, high: number): Svg => {
        const bars = Math.floor((wide - 16) / 15);
        return (
          rect(x, 60, wide, high, '#063d3d', 10, { stroke: '#6ff0c0', 'stroke-width': 3 }) +
          times(bars, (n) => {
            // The rise comes from `n`, the unevenness from the dice. On a board 130 high with ten
            // bars, the first is about 23 to 40 tall and the last 81 to 98.
            const tall = (high - 24) * (0.22 + (0.6 * n) / bars + roll() * 0.16);
            return rect(x + 10 + n * 15, 60 + high - 9 - tall, 10, tall, n % 4 === 1 ? '#ff8a7a' : '#5ff0a8', 2);
          })
        );
      };
      return (
        sky('#045a56', '#12a080', '#9af0b8') +
        board(18, 180, 130) +
        board(212, 234, 130) +
        board(460, 180, 130) +
        beams([MIDDLE, 110], 400, 16, '#ffffff', 0.12)
      );
    },
    floor: '#0a5f5a',
  },
  /** An island beach at sunset. */
  Beach: {
    // The sea follows the sun and hides its lower part, so that it seems to set.
    behind: () =>
      sky('#ff7a5c', '#ffb060', '#ffe9a0') +
      shine(MIDDLE, 160, 190, '#fff3b0', 1) +
      beams([MIDDLE, 160], 420, 16, '#ffffff', 0.16) +
      circle(MIDDLE, 160, 62, '#fff6c8') +
      faced('#1fa5c0', 'down', (fill) => rect(0, 176, WIDTH, 80, fill)) +
      times(9, (n) => rect(30 + n * 70, 190 + (n % 3) * 14, 46, 3, WHITE, 1.5, soft(0.5))) +
      icon('palm-tree', -34, 62, 200) +
      icon('palm-tree', 496, 46, 210),
    floor: '#f0b868',
    light: '#fff6cf',
  },
};

/**
 * In the order in which `places` lists them.
 */
export const podiumScenes = Object.keys(places) as PodiumScene[];

/** Three steps in the light, for the first of a ranking. */
export function podium(scene: PodiumScene): Svg {
  const { behind, floor, light = LAMP } = places[scene];
  // Gold comes last, so that its overhanging lip lies over its neighbours.
  return framed(
    WIDTH,
    HEIGHT,
    behind() +
      faced(floor, 'down', (fill) => rect(0, GROUND, WIDTH, HEIGHT - GROUND, fill), 0.7) +
      blurred(ellipse(MIDDLE, GROUND + 20, 330, 30, light, soft(0.35)), 10) +
      shine(MIDDLE, 108, 178, light, 0.85) +
      step(1) +
      step(2) +
      step(0),
  );
}
