// The painting under both sea maps. Its right edge continues its left.
import { type ChartedPort, chartedPorts, HOME_PORT, lanes, SEA_HEIGHT, SEA_WIDTH } from '../../src/trade/sea/chart.ts';
import { shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { away, bumps, heightAt, inland, outlineAt } from './seaLands.ts';
import {
  at,
  circle,
  clipped,
  curve,
  ellipse,
  gradient,
  group,
  path,
  type Point,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';

/**
 * The point is where the thing touches the ground or water, and its y decides what stands in
 * front. The drawing is made around its own origin and may be empty.
 */
type Thing = readonly [x: number, y: number, drawing: Svg];

const faint = (opacity: number) => ({ 'fill-opacity': opacity });
const line = (colour: string, width: number, opacity = 1) => ({
  stroke: colour,
  'stroke-width': width,
  'stroke-opacity': opacity,
  'stroke-linecap': 'round',
  'stroke-linejoin': 'round',
});
/**
 * Even-odd filling keeps lakes and hollows open, as their outlines lie inside those of the land.
 * Later attributes win, so a caller can replace the rule.
 */
const above = (level: number, fill: string, more = {}): Svg =>
  path(outlineAt(level), fill, { 'fill-rule': 'evenodd', ...more });
const lowered = (by: number, drawing: Svg): Svg => at(0, by, drawing);

/** Things from the back to the front; what lies on the edge is there on both sides. */
function placed(things: readonly Thing[]): Svg {
  // The sort works on a copy, so the caller's list keeps its order. A thing at x = 40 is drawn
  // again at SEA_WIDTH + 40, and what hangs over one edge thus shows at the other. A drawing that
  // reaches more than 90 sideways from its point would break at the seam.
  return things
    .toSorted(([, one], [, other]) => one - other)
    .flatMap(([x, y, drawing]) =>
      [x - SEA_WIDTH, x, x + SEA_WIDTH].filter((on) => on > -90 && on < SEA_WIDTH + 90).map((on) => at(on, y, drawing)),
    )
    .join('');
}

// ── Water ──────────────────────────────────────────────────────────────────────────────────────────────────────────

function water(): Svg {
  const deep = gradient([
    [0, '#3f8fcb'],
    [0.45, '#2f97dc'],
    [1, '#2688d2'],
  ]);
  const grid = Array.from(
    { length: 9 },
    (_, n) => curve`M${n * 242 + 121} 0V${SEA_HEIGHT}M-9 ${n * 222 + 110}H${SEA_WIDTH + 9}`,
  );
  // These are the same stretches from which seaLands takes its fairways, so the dotted ways run
  // through water that the land has left clear.
  const ways = lanes
    .flatMap(({ stretches }) => stretches)
    .map(({ from, control, to }) => curve`M${from.x} ${from.y}Q${control.x} ${control.y} ${to.x} ${to.y}`);
  // Shallower water covers less area, so the levels must go from deep to shallow or the wider
  // shapes would hide the narrower. On the ways, dashes of 0.1 with round caps become dots. The
  // foam is moved down by 4 and peeps out below the coast.
  return (
    deep.define +
    rect(-20, -20, SEA_WIDTH + 40, SEA_HEIGHT + 40, deep.fill) +
    above(-105, '#3fa6e3', faint(0.7)) +
    above(-66, '#4db4e8') +
    above(-36, '#66c6ee') +
    above(-17, '#8fdcf2') +
    path(grid.join(''), 'none', line('#ffffff', 1.2, 0.13)) +
    path(ways.join(''), 'none', { ...line('#ffffff', 2.6, 0.42), 'stroke-dasharray': '0.1 10' }) +
    lowered(4, above(-6, '#e9fbff', faint(0.85)))
  );
}

function compassRose(): Svg {
  const points = starPoints(0, 0, 62, 13, 4);
  // The points alternate between a tip and an inner corner. Each triangle joins the centre, a tip
  // and the corner after it, which shades half of an arm; the first arm's is red.
  return (
    circle(0, 0, 46, '#ffffff', { ...faint(0.12), ...line('#ffffff', 2, 0.7) }) +
    circle(0, 0, 38, 'none', { ...line('#ffffff', 3, 0.6), 'stroke-dasharray': '0.1 7.4' }) +
    group(polygon(starPoints(0, 0, 40, 11, 4), '#bfe6fa'), 'rotate(45)') +
    polygon(points, '#ffffff') +
    [0, 2, 4, 6].map((n) => polygon([[0, 0], points[n], points[n + 1]], n ? '#9fd0ee' : '#f0647a')).join('') +
    circle(0, 0, 5, '#ffc53d')
  );
}

const floe = (size: number): Svg =>
  at(
    0,
    0,
    path('M-16 0l7-7 15-1 11 7v4l-9 6-17 1-7-6z', '#b5dff3') + path('M-16 0l7-7 15-1 11 7-9 6-17 1z', '#ffffff'),
    size,
  );

const swimming = (name: string, size: number): Svg =>
  ellipse(0, size * 0.34, size * 0.6, size * 0.16, '#ffffff', faint(0.3)) + icon(name, -size / 2, -size / 2, size);

function atSea(): Thing[] {
  const roll = dice(14);
  // The fixed things come first, so that waves and floes keep their distance from them as well as
  // from each other.
  const things: Thing[] = [
    [800, 290, compassRose()],
    [60, 210, swimming('spouting-whale', 62)],
    [1030, 1130, swimming('dolphin', 46)],
    [60, 1000, swimming('turtle', 36)],
    [1370, 550, swimming('tropical-fish', 30)],
    [40, 660, swimming('whale', 50)],
  ];
  for (let n = 0; n < 900; n++) {
    // All three rolls happen before the test, so a rejected try uses up as many as an accepted one
    // and later places do not shift.
    const [x, y, size] = [roll() * SEA_WIDTH, roll() * SEA_HEIGHT, 0.7 + roll() * 0.6];
    // Skips land and the shallows. The distance is measured round the world, so things near the
    // two edges do not crowd each other at the seam. Many of the 900 tries may end here.
    if (heightAt(x, y) > -34 || things.some(([tx, ty]) => away(x, y, { x: tx, y: ty }) < 52)) continue;
    const wave = at(0, 0, path('M-14 0q3.5 4 7 0q3.5 4 7 0q3.5 4 7 0', 'none', line('#d5f2ff', 2, 0.55)), size);
    things.push([x, y, y < 170 ? floe(size) : wave]);
  }
  return things;
}

// ── Land ───────────────────────────────────────────────────────────────────────────────────────────────────────────

const DESERT = { x: 1440, y: 1110 };
/**
 * The ground's tint is solid to 198, which is 0.6 of its reach of 330, then fades. The jungle's
 * plants stop at 260, within that fading ring, so the two changes do not fall on one line.
 */
const JUNGLE = { x: 420, y: 1020 };
const ORCHARDS = { x: 1580, y: 290 };
const MAPLES = { x: 1110, y: 320 };

function ground(): Svg {
  // The circle is drawn once and not repeated across the seam, so centre and reach have to stay
  // clear of the left and right edges.
  const tint = ({ x, y }: { x: number; y: number }, reach: number, colour: string): Svg => {
    const fade = gradient(
      [
        [0.6, colour],
        [1, colour, 0],
      ],
      'radial',
    );
    return fade.define + circle(x, y, reach, fade.fill);
  };
  const snow = gradient([
    [0.5, '#f4fafd'],
    [1, '#f4fafd', 0],
  ]);
  // A box around the whole map plus the outline, taken even-odd, leaves everything outside the
  // high ground. Clipped to that, the lowered shape shows only as a rim of shade below the step;
  // unclipped, it would darken the terrace too. The box must stay larger than the map.
  const terraces = [44, 82].map(
    (level) =>
      clipped(
        path(`M-99 -99H2100V1500H-99Z${outlineAt(level)}`, '#000', { 'clip-rule': 'evenodd' }),
        lowered(5, above(level, '#2f6b45', faint(0.17))),
      ) + above(level, '#ffffff', faint(0.13)),
  );
  // The sand's dark edge is the coast lowered by 6 and covered by the coast itself. Green begins
  // at a height of 9, so the beach is the band from 0 to 9.
  return (
    lowered(6, above(0, '#c9a56a')) +
    above(0, '#f7e5ae') +
    lowered(2.5, above(9, '#7a9a4a', faint(0.5))) +
    clipped(
      path(outlineAt(9), '#000', { 'clip-rule': 'evenodd' }),
      rect(-20, -20, SEA_WIDTH + 40, SEA_HEIGHT + 40, '#8fd062') +
        tint(DESERT, 380, '#f0cd80') +
        tint(JUNGLE, 330, '#5fbc62') +
        tint(MAPLES, 150, '#b9d062') +
        snow.define +
        rect(-20, -20, SEA_WIDTH + 40, 270, snow.fill),
    ) +
    terraces.join('')
  );
}

const shadow = (width: number): Svg => ellipse(2, 1, width, width * 0.36, '#1d4a38', faint(0.2));

/**
 * The left face is lightened and the right darkened, as on the firs, so the light agrees. The
 * cap's two halves follow the same division from the peak at -48.
 */
function mountain(rock: string, cap: string): Svg {
  return (
    path('M-36 0L0 12L44 2L6-30z', '#1d4a38', faint(0.16)) +
    path('M-34 0L-19-24L-14-22L0-48L6-18L-2 9z', shade(rock, 1.14)) +
    path('M0-48L15-25L20-26L35 0L-2 9L5-18z', shade(rock, 0.84)) +
    path('M0-48L-11-28L-5-31L-1-24L3.5-29z', cap) +
    path('M0-48L12-29L7-31L3.5-29z', shade(cap, 0.86))
  );
}

const fir = (colour: string): Svg =>
  shadow(8) + path('M0-25L-6-12H-3L-9-2H0z', shade(colour, 1.12)) + path('M0-25L6-12H3L9-2H0z', shade(colour, 0.86));

const tree = (colour: string): Svg =>
  shadow(8) +
  rect(-1.5, -7, 3, 8, '#8a5a34') +
  circle(0, -13, 9, shade(colour, 0.88)) +
  circle(-1.6, -14.6, 7, colour) +
  circle(-3.5, -16.5, 3, shade(colour, 1.2));

const palm = (): Svg =>
  shadow(7) +
  path('M0 0q3-10 1-19', 'none', line('#9a6b3c', 3)) +
  path('M1-19q-8-4-13 4M1-19q8-5 13 3M1-19q-3-8-10-6M1-19q4-8 11-6', 'none', line('#2f9a52', 4));

const dune = (): Svg =>
  path('M-20 0Q-6-15 2-11Q-3-4 2 2z', '#fbe6ad') + path('M2-11Q12-8 22 1L2 2Q-3-4 2-11z', '#dcae62');

/** A box on the city's slant, lit from the top left. */
function block(half: number, high: number, wall: string, top: string): Svg {
  // Half the depth of the slanted roof: a block of half width 12 gets 6.6, so its roof spans 13.2
  // from back to front.
  const deep = half * 0.55;
  // One row of windows for each 7 of height above the first 3: a height of 22 gives two, at -6 and
  // -13, and a cottage's 11 gives one.
  const floors = Array.from({ length: Math.floor((high - 3) / 7) }, (_, n) => -6 - n * 7);
  // One line along each wall per floor, which the dashes below cut into single windows.
  const windows = floors.map(
    (y) => curve`M${-half + 2.5} ${y + 1.5}L-2.5 ${y + deep - 1.2}M2.5 ${y + deep - 1.2}L${half - 2.5} ${y + 1.5}`,
  );
  return (
    shadow(half + 4) +
    path(curve`M${-half} 0L0 ${deep}v${-high}L${-half} ${-high}z`, shade(wall, 0.8)) +
    path(curve`M${half} 0L0 ${deep}v${-high}L${half} ${-high}z`, wall) +
    path(curve`M${-half} ${-high}L0 ${deep - high}L${half} ${-high}L0 ${-deep - high}z`, top) +
    path(windows.join(''), 'none', {
      stroke: high > 16 ? '#e8f7ff' : '#5b9fd0',
      'stroke-width': 3,
      'stroke-dasharray': '2.6 1.6',
    })
  );
}

/**
 * The two sloping halves are drawn over the block's flat top and hide it.
 */
const cottage = (roof: string): Svg =>
  block(10, 11, '#fff6e6', roof) +
  path('M-12-11L0-4V-21z', shade(roof, 1.1)) +
  path('M12-11L0-4V-21z', shade(roof, 0.84));

const lighthouse = (): Svg =>
  shadow(9) +
  path('M-7 0Q0 4 7 0L4-30H-4z', '#ffffff') +
  path('M-6.3-7Q0-4 6.3-7L5.6-14Q0-11-5.6-14zM-4.9-21Q0-19 4.9-21L4.3-27H-4.300z', '#f0647a') +
  circle(0, -34, 9, '#fff3b0', faint(0.55)) +
  rect(-3.5, -37, 7, 7, '#ffc53d') +
  path('M-6-37L0-43L6-37z', '#d94a62');

const volcano = (): Svg =>
  path('M-38 0L-10-40H2L0 10z', '#a5857a') +
  path('M38 0L10-40H0L-2 10z', '#7c6060') +
  path('M-10-40H10L13-30L7-33L4-19L-1-32L-8-25z', '#ff7a3d') +
  ellipse(0, -40, 10, 3.5, '#ffc53d') +
  [0, 1, 2].map((n) => circle(3 + n * 7, -51 - n * 9, 6 + n * 2, '#ffffff', faint(0.8 - n * 0.2))).join('');

const pyramid = (size: number): Svg =>
  at(0, 0, path('M-26 0L0-32L4 11z', '#ffe9a8') + path('M28-1L0-32L4 11z', '#d2a24f'), size);

const ROOFS = ['#f0647a', '#f59a3d', '#3aa0e8', '#e8705a', '#9a7be0'];
const TOWERS = ['#4f93d2', '#f08f7e', '#a394e6', '#58bfa0', '#f2b56b'];

function pier(port: ChartedPort): Svg {
  // The harbour's basin is kept clear to about 46, so a pier from 30 to 62 starts over water and
  // ends on land, short of the town's middle at 92.
  const ends = [30, 62].map((far): Point => [inland(port, far).x, inland(port, far).y]);
  // Flat ends keep the dashes 1 long, so they read as boards across the pier. Round ends would add
  // 7 on both sides of each dash and close the gaps of 4.
  const plank = { 'stroke-linecap': 'butt' };
  return (
    lowered(4, stroke(ends, '#7d5630', 14, plank)) +
    stroke(ends, '#d9a866', 14, plank) +
    stroke(ends, '#b8874b', 14, { ...plank, 'stroke-dasharray': '1 4' })
  );
}

/** Cottages by the water and a tower or two behind them; home is a whole city. */
function town(port: ChartedPort): Thing[] {
  const roll = dice(port.id + 40);
  const isHome = port.id === HOME_PORT;
  // The 92 is the same distance at which seaLands raises ground for towns; changing one alone
  // could leave houses without land.
  const middle = inland(port, isHome ? 140 : 92);
  const things: Thing[] = [];
  for (let column = -4; column <= 4; column++) {
    for (let row = -4; row <= 4; row++) {
      // Turns the square grid by an eighth and flattens it, to match the slant of the blocks: a
      // step in column goes 19 right and 12 down, a step in row 19 left and 12 down.
      const [x, y] = [middle.x + (column - row) * 19, middle.y + 8 + (column + row) * 12];
      const out = away(x, y, middle) / (isHome ? 74 : 42);
      // Distance as a share of the town's radius. In an ordinary port the middle cell is 8 off
      // centre, 8 / 42 = 0.19, and gets a tower; the next column gives 0.66, a cottage. Beyond 0.4
      // some plots stay empty.
      if (out > 1 || heightAt(x, y) < 12 || (out > 0.4 && roll() < 0.22)) continue;
      const wall = TOWERS[Math.floor(roll() * TOWERS.length)];
      // At home the towers sink outwards: before the roll, 66 at the centre and about 21 at 0.8,
      // where cottages take over. Cottages ignore this height.
      const high = (isHome ? 66 - out * 56 : 22) + roll() * 10;
      const isTower = out < (isHome ? 0.8 : 0.36);
      things.push([
        x,
        y,
        isTower
          ? block(12, high, wall, shade(wall, 1.35))
          : cottage(ROOFS[(port.id + Math.floor(roll() * 2)) % ROOFS.length]),
      ]);
    }
  }
  return things;
}

function growth(x: number, y: number, chance: number): Svg {
  const height = heightAt(x, y);
  // A low chance counts as wooded anywhere, which leaves a few single trees outside the woods.
  const isWooded = bumps(x, y, 23) > -0.1 || chance < 0.1;
  // The regions are tested in order and the first match wins. In the desert, palms keep to the low
  // coast under 34, and dunes lie further in.
  if (away(x, y, DESERT) < 270) return height < 34 ? (chance < 0.4 ? palm() : '') : chance < 0.16 ? dune() : '';
  if (away(x, y, JUNGLE) < 260) return chance < 0.25 ? palm() : isWooded ? tree('#35a35a') : '';
  if (!isWooded) return '';
  if (y < 150) return chance < 0.5 ? fir('#6fb0a8') : '';
  if (away(x, y, ORCHARDS) < 120) return tree(chance < 0.7 ? '#f9aecb' : '#5cb85a');
  if (away(x, y, MAPLES) < 120) return tree(chance < 0.5 ? '#f58b3d' : '#f2bf45');
  if (y < 480) return fir('#379a62');
  return y > 800 ? palm() : tree('#55b556');
}

function onLand(): Thing[] {
  const roll = dice(25);
  const sights: Thing[] = [
    [1618, 606, volcano()],
    [1420, 1080, pyramid(1.4)],
    [1475, 1104, pyramid(0.9)],
    [1345, 1040, icon('two-hump-camel', -17, -30, 34)],
    [1560, 250, icon('japanese-castle', -27, -50, 54)],
    [410, 1000, icon('hindu-temple', -25, -46, 50)],
    [380, 400, icon('castle', -25, -46, 50)],
    [1920, 930, lighthouse()],
    [880, 590, lighthouse()],
    [800, 180, lighthouse()],
    [80, 1248, icon('moai', -15, -28, 30)],
  ];
  const things = [...sights, ...chartedPorts.flatMap(town)];
  const isFree = (x: number, y: number, room: number, of: readonly Thing[]): boolean =>
    of.every(([tx, ty]) => away(x, y, { x: tx, y: ty }) > room);
  // A snapshot of sights and towns from before the mountains. The list itself goes on growing, so
  // a mountain keeps 70 from buildings and 40 from earlier mountains.
  const built = [...things];
  for (let n = 0; n < 2600; n++) {
    const [x, y, size] = [roll() * SEA_WIDTH, roll() * SEA_HEIGHT, 0.75 + roll() * 0.6];
    if (bumps(x, y, 9) < -0.25 || heightAt(x, y) < 96 || !isFree(x, y, 70, built) || !isFree(x, y, 40, things))
      continue;
    const isDry = away(x, y, DESERT) < 330;
    const [rock, cap] = isDry ? ['#d29a62', '#f3cf94'] : y > 700 ? ['#5c9f78', '#a5dc8c'] : ['#93a5ba', '#ffffff'];
    things.push([x, y, at(0, 0, mountain(rock, cap), size)]);
  }
  // Takes the mountains as whatever was added after the snapshot, so nothing else may be appended
  // to the list before this line.
  const peaks = [...sights, ...things.slice(built.length)];
  for (let row = 0; row * 17 < SEA_HEIGHT + 30; row++) {
    for (let column = 0; column < 88; column++) {
      // Odd rows shift by half a column, and the rolls move each plant by up to half a step.
      // Plants are not tested against each other; this grid alone spaces them.
      const [x, y, chance] = [(column + (row % 2) / 2 + roll() * 0.5) * 22, (row + roll() * 0.5) * 17, roll()];
      // Measuring from 8 lower gives a peak more room behind than in front: straight above it
      // plants stay 44 away, straight below it 28, so that fewer stand against its foot.
      if (heightAt(x, y) < 17 || !isFree(x, y, 24, built) || !isFree(x, y + 8, 36, peaks)) continue;
      things.push([x, y, growth(x, y, chance)]);
    }
  }
  // Spots where growth returned an empty string are dropped here, before sorting and placing.
  return things.filter(([, , drawing]) => drawing);
}

/**
 * Kept for the life of the module, since the painting takes no arguments and surveying the land is
 * slow work.
 */
let painting: Svg | undefined;

export function seaWorld(): Svg {
  // Ground covers whatever floats too near the coast, and piers lie on the ground but under the
  // houses. Sorting by y happens within each call of placed, so this order alone settles what lies
  // between the groups.
  return (painting ??= water() + placed(atSea()) + ground() + chartedPorts.map(pier).join('') + placed(onLand()));
}
