/*
 * Draws six backdrops for a prize, each a function that returns an SVG string. A scene starts with
 * an opaque sky from fall, adds scenery and a glow behind the prize, and ends with what stands at
 * its foot, since later pieces cover earlier ones. The whole is then cut by framed, so shapes may
 * run past the window to hide their ends and bevels. Much of the scenery is drawn for the left
 * side and repeated at the right by bothSides.
 */
import { mirrored } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, ellipse, gradient, group, path, polygon, rect, times, type Svg } from '../paint/svg.ts';

// Where a prize is seen from near, in the small window that is about it: its middle is at `MIDDLE`, and it hides the
// middle third from the top almost to the foot.

export const [WIDTH, HEIGHT] = [572, 280];
const MIDDLE = WIDTH / 2;
/**
 * Height of the glow behind the prize, a little above half of 280. The cave has its own heights,
 * as its light comes out of the chest.
 */
const LIGHT = 136;

/**
 * The rectangle covers the whole window, so this has to be the first piece of a scene; anything
 * before it would be hidden.
 */
const fall = (...stops: Parameters<typeof gradient>[0]): Svg => {
  const { define, fill } = gradient(stops);
  return define + rect(0, 0, WIDTH, HEIGHT, fill);
};

/** Cut to the window, whose corners are round. */
const framed = (inside: Svg): Svg => clipped(rect(0, 0, WIDTH, HEIGHT, '#ffffff', 18), inside);

/**
 * The copy is a true mirror image, so the drawing passed in should keep to the left half unless it
 * is meant to overlap its own reflection.
 */
const bothSides = (inside: Svg): Svg => inside + mirrored(WIDTH, inside);

/** On a belt of the works, under its lamp. */
export function conveyor(): Svg {
  const glow = gradient([
    [0, '#fff6c4', 0.85],
    [1, '#fff6c4', 0],
  ]);
  // The top is 206 less the size, so parcels of 112 and 62 start at 94 and 144 and both stand on
  // 206. The belt, drawn later from 204, covers their lowest edge.
  const parcel = (x: number, size: number, name = 'package'): Svg =>
    raised(icon(name, x, 206 - size, size), 6, '#0c2f4a');
  // The two cogs overlap. Their opacity is set on the group around them, not on each, so that one
  // does not show through the other.
  const cogs = icon('gear', -34, 6, 128) + icon('gear', 62, 76, 74);
  // The parcels at the right are placed by hand and not mirrored: 572 - 14 - 112 gives 446, and
  // 572 - 122 - 62 gives 388. The belt is 40 wider than the window, which keeps its rounded ends
  // out of sight.
  return framed(
    fall([0, '#1f86c9'], [0.7, '#5cc9ee'], [1, '#9ae6f5']) +
      group(bothSides(cogs), undefined, { opacity: 0.32 }) +
      glow.define +
      polygon(
        [
          [MIDDLE - 62, 20],
          [MIDDLE + 62, 20],
          [MIDDLE + 190, 214],
          [MIDDLE - 190, 214],
        ],
        glow.fill,
      ) +
      halo(MIDDLE, LIGHT, 150, '#fffbe0', 0.95) +
      parcel(14, 112) +
      parcel(122, 62, 'wrapped-gift') +
      parcel(446, 112) +
      parcel(388, 62, 'wrapped-gift') +
      rect(MIDDLE - 5, -10, 10, 24, '#24506e') +
      moulded(path(`M${MIDDLE - 74} 28q74 -44 148 0z`, '#ffb52e'), 6, '#7a3c00') +
      moulded(rect(-20, 204, WIDTH + 40, 30, '#3c5468', 12), 5, '#101c2a') +
      times(15, (n) => rect(n * 42 - 12, 206, 22, 7, '#8fa9bb', 3)) +
      rect(0, 232, WIDTH, 50, '#1b5f93') +
      times(8, (n) =>
        at(n * 80 + 6, 252, moulded(circle(0, 0, 18, '#dfeaf2'), 4, '#33506a') + circle(0, 0, 7, '#ff9d2e')),
      ),
  );
}

/** In a capsule that has come out of the machine, before the heap of those that are still in it. */
export function capsule(): Svg {
  const roll = dice(41);
  const colours = ['#ff5d7d', '#ffc53d', '#43c7f0', '#6cd97e', '#b078f0', '#ff9340'];
  // Drawn around its own origin, then turned, then moved; the other order would swing the ball
  // around the window's corner. The arc closes the lower half, which gets the colour, and the
  // highlight turns along with it.
  const ball = (x: number, y: number, r: number, colour: string, turn: number): Svg =>
    group(
      moulded(circle(0, 0, r, '#fffaf0') + path(`M${-r} 0a${r} ${r} 0 0 0 ${2 * r} 0z`, colour), r / 6, '#4a1450') +
        ellipse(-r * 0.35, -r * 0.45, r * 0.24, r * 0.14, '#ffffff', { 'fill-opacity': 0.9 }),
      `translate(${x} ${y}) rotate(${turn})`,
    );
  // They lie higher towards the sides, as in a bowl.
  const heap = times(3, (row) =>
    times(5, (n) => {
      // Balls are 64 across but 56 apart, so they overlap without gaps, and odd rows shift by 26
      // to sit between those above.
      const [x, r] = [n * 56 - 8 + (row % 2) * 26, 32];
      const y = 94 + row * 58 + n * 17 + roll() * 8;
      // Steps of two through six colours give a row only three of them: row 0 takes 0, 2, 4 and
      // row 1 takes 1, 3, 5, so adjoining rows never share a colour.
      return ball(x, y, r, colours[(n * 2 + row) % 6], Math.round(roll() * 120 - 60));
    }),
  );
  // The rim is at -8 and the bottom at 96. Set down at 196, the cup reaches 292 and is cut off by
  // the foot of the window.
  const cup = 'M-132 -8h264q-8 104 -132 104t-132 -104z';
  return framed(
    fall([0, '#ff6aa2'], [0.55, '#ff9d8a'], [1, '#ffd27a']) +
      sunburst(MIDDLE, LIGHT, 380, '#fff7cf', 0.75, 16) +
      bothSides(heap) +
      halo(MIDDLE, LIGHT, 180, '#fffdf0', 1) +
      group(
        moulded(path('M-100 0a100 100 0 0 1 200 0z', '#bfefff', { 'fill-opacity': 0.72 }), 9, '#2a7fa8') +
          path('M-66 -40a80 80 0 0 1 40 -34', 'none', {
            stroke: '#ffffff',
            'stroke-width': 10,
            'stroke-linecap': 'round',
          }) +
          moulded(rect(-104, -8, 208, 16, '#f0365f', 8), 4, '#5a0626'),
        `translate(${MIDDLE + 114} 90) rotate(80)`,
      ) +
      at(
        MIDDLE,
        196,
        ellipse(0, -6, 132, 22, '#8f1436') +
          halo(0, -14, 120, '#fff3b0', 0.9) +
          moulded(path(cup, '#f0365f'), 10, '#5a0626'),
      ),
  );
}

/** Above an open chest in a cave. */
export function cave(): Svg {
  const chest = gradient([
    [0, '#c9762c'],
    [1, '#7a3c12'],
  ]);
  // The outlines begin and end beyond the window, at -20 and 290, so that the bevel shows along
  // the jagged side alone.
  const rock = (colour: string, ...points: [number, number][]): Svg => moulded(polygon(points, colour), 9, '#04181f');
  const hoard =
    icon('coin', 70, 196, 58) +
    icon('coin', 112, 214, 58) +
    icon('gem-stone', 22, 190, 70) +
    icon('coin', -10, 222, 62);
  // The lid and the light come before the front of the chest, so the glow seems to rise from
  // inside. The paler rock is drawn before the darker one, which makes it look further away.
  return framed(
    fall([0, '#07343f'], [0.6, '#0f6a6c'], [1, '#1c9c86']) +
      sunburst(MIDDLE, 190, 360, '#ffe98a', 0.75, 14) +
      halo(MIDDLE, 176, 230, '#ffdf6a', 0.95) +
      bothSides(
        rock(
          '#124a55',
          [-20, -20],
          [196, -20],
          [150, 34],
          [122, 10],
          [96, 84],
          [70, 26],
          [40, 140],
          [16, 150],
          [-20, 290],
        ) + rock('#0c3640', [-20, -20], [96, -20], [64, 60], [36, 44], [14, 176], [-20, 290]),
      ) +
      ellipse(MIDDLE, 286, 330, 52, '#e8a920') +
      bothSides(raised(hoard, 6, '#03161c')) +
      chest.define +
      // The lid stands open behind the prize.
      raised(
        moulded(path(`M${MIDDLE - 126} 178q-6 -92 40 -112h172q46 20 40 112z`, '#5a2a10'), 8, '#200a02') +
          rect(MIDDLE - 110, 92, 220, 84, '#ffe48a', 14, { 'fill-opacity': 0.9 }),
        6,
      ) +
      halo(MIDDLE, 150, 130, '#fffbe0', 1) +
      moulded(rect(MIDDLE - 138, 206, 276, 90, chest.fill, 10), 8, '#2c1002') +
      moulded(rect(MIDDLE - 144, 200, 288, 18, '#ffc83a', 6), 4, '#8a4a00') +
      times(2, (n) => moulded(rect(MIDDLE - 112 + n * 200, 204, 24, 90, '#ffc83a', 4), 4, '#8a4a00')) +
      moulded(rect(MIDDLE - 20, 210, 40, 42, '#ffd95e', 8), 4, '#8a4a00') +
      circle(MIDDLE, 228, 6, '#5a2a10'),
  );
}

/** In the claw of a machine, above what others may still win. */
export function claw(): Svg {
  const heap =
    icon('teddy-bear', -30, 152, 118) +
    icon('soccer-ball', 78, 196, 74) +
    icon('wrapped-gift', -6, 226, 80) +
    icon('panda', 128, 220, 74);
  // A side of -1 or 1 is multiplied into every x, which flips the outline itself; the bevel is
  // added after that. Hung at 22, the lowest point comes to 168 + 22 = 190.
  const prong = (side: number): Svg =>
    moulded(
      path(
        `M${side * 14} 0C${side * 132} 12 ${side * 150} 92 ${side * 116} 150L${side * 84} 168L${side * 96} 138C${side * 118} 92 ${side * 96} 38 ${side * 10} 30Z`,
        '#d7e4ee',
      ),
      6,
      '#31475c',
    );
  // Odd and even bulbs differ in colour. The lower row is called with n + 1, so a bulb always
  // faces one of the other colour across the window.
  const bulb = (x: number, y: number, n: number): Svg =>
    circle(x, y, 12, n % 2 ? '#fff6b0' : '#ff8ad0', { 'fill-opacity': 0.4 }) +
    circle(x, y, 6, n % 2 ? '#fffbe0' : '#ffd0ee');
  // The two slanted white strips are reflections in the glass, so they follow the heap and the
  // claw. The border comes after them, and the bulbs sit on the border.
  return framed(
    fall([0, '#3a1e9c'], [0.55, '#6b3fe0'], [1, '#b25cf0']) +
      sunburst(MIDDLE, LIGHT, 360, '#8ff3ff', 0.5, 14) +
      halo(MIDDLE, LIGHT, 170, '#e9fdff', 0.95) +
      bothSides(raised(heap, 6, '#1c0a58')) +
      rect(MIDDLE - 9, -10, 18, 30, '#8ea3b8') +
      at(MIDDLE, 22, prong(-1) + prong(1)) +
      moulded(rect(MIDDLE - 46, 8, 92, 34, '#ff4f8b', 14), 6, '#6a0a3a') +
      polygon(
        [
          [40, -10],
          [96, -10],
          [10, 290],
          [-46, 290],
        ],
        '#ffffff',
        { 'fill-opacity': 0.14 },
      ) +
      polygon(
        [
          [120, -10],
          [136, -10],
          [50, 290],
          [34, 290],
        ],
        '#ffffff',
        { 'fill-opacity': 0.14 },
      ) +
      rect(5, 5, WIDTH - 10, HEIGHT - 10, 'none', 16, { stroke: '#e8407c', 'stroke-width': 16 }) +
      times(10, (n) => bulb(28 + n * 57, 9, n) + bulb(28 + n * 57, HEIGHT - 9, n + 1)),
  );
}

/** Under a parachute, over the roofs. */
export function parachute(): Svg {
  // Drawn in a space about 100 wide and scaled to size: 150 gives a factor of 1.5.
  const cloud = (x: number, y: number, size: number): Svg =>
    at(
      x,
      y,
      moulded(
        ellipse(50, 62, 46, 20, '#ffffff') + circle(34, 48, 22, '#ffffff') + circle(60, 40, 27, '#ffffff'),
        6,
        '#5aa8dc',
      ),
      size / 100,
    );
  // The first is the height where the cords meet the canopy. The second serves only to place the
  // curves' control points, at 10 - 40 = -30.
  const [top, foot] = [92, 10];
  const bands = ['#ff4f6d', '#fff6e6', '#ffb52e', '#fff6e6', '#ff4f6d', '#fff6e6', '#ffb52e', '#fff6e6', '#ff4f6d'];
  // Each band runs from the crown, far above the window, to its own scallop.
  const canopy = bands.map((colour, n) => {
    // Nine bands of 60 span 540, from 16 to 556. Neighbours share an edge and the same formula for
    // its curve, so no gap opens between them; the first band runs from 16 to 76.
    const [left, right] = [n, n + 1].map((edge) => MIDDLE - 270 + edge * 60);
    const middle = (left + right) / 2;
    return path(
      `M${left} ${top}Q${left * 0.75 + MIDDLE * 0.25} ${foot - 40} ${MIDDLE} -70Q${right * 0.75 + MIDDLE * 0.25} ${foot - 40} ${right} ${top}Q${middle} ${top - 26} ${left} ${top}Z`,
      colour,
    );
  });
  // One cord for each of the ten band edges, 60 apart above and 26 apart below. They end at 216,
  // behind the basket's rim, which starts at 200 and is drawn later.
  const cords = times(10, (n) =>
    path(`M${MIDDLE - 270 + n * 60} ${top}L${MIDDLE + (n - 4.5) * 26} 216`, 'none', {
      stroke: '#ffffff',
      'stroke-width': 3,
      'stroke-opacity': 0.9,
    }),
  );
  // The remainder gives uneven heights without dice: 0, 29, 24, 19 and so on, always below 34.
  const roofs = times(9, (n) => rect(n * 68 - 20, 226 + ((n * 29) % 34), 58, 90, n % 2 ? '#3f9fd8' : '#57b4e6', 6));
  return framed(
    fall([0, '#2f9bf0'], [0.65, '#8fdcff'], [1, '#e9fbff']) +
      bothSides(cloud(-40, 128, 150)) +
      cloud(396, 60, 96) +
      cloud(84, 74, 84) +
      group(roofs, undefined, { opacity: 0.7 }) +
      halo(MIDDLE, LIGHT, 170, '#fffbe0', 1) +
      cords +
      moulded(canopy.join(''), 8, '#7a1030') +
      raised(
        moulded(rect(MIDDLE - 138, 206, 276, 90, '#c98642', 10), 7, '#4a2206') +
          times(4, (n) => rect(MIDDLE - 138 + n * 69 + 64, 212, 4, 80, '#7a4716', 2)) +
          moulded(rect(MIDDLE - 146, 200, 292, 20, '#e8a860', 6), 4, '#6a3a10'),
        8,
        '#0c3a6a',
      ),
  );
}

/** Among lanterns by night, on the water where the lotus grows. */
export function lanterns(): Svg {
  const water = gradient([
    [0, '#5a4fae'],
    [1, '#241d5c'],
  ]);
  // The cord starts above the window and ends at y + 4, a little inside the lantern, which is
  // drawn over its end.
  const lamp = (x: number, y: number, size: number): Svg =>
    halo(x, y + size / 2, size * 1.1, '#ffb85a', 0.75) +
    rect(x - 1.5, -10, 3, y + 14, '#ffd27a') +
    icon('red-paper-lantern', x - size / 2, y, size);
  // The flower's picture is centred on x and its foot lies 0.18 of the size below y, still on the
  // leaf, which reaches 0.3 below. For a size of 52 that is about 9 of 16.
  const flower = (x: number, y: number, size: number): Svg =>
    moulded(ellipse(x, y, size, size * 0.3, '#2f9c6a'), 4, '#06283a') +
    icon('lotus', x - size * 0.62, y - size * 1.06, size * 1.24);
  // Multiples of 137 and 61 scatter the stars the same way each time. Their heights stay under
  // 190, so none falls on the water, which begins at 204.
  const stars = times(26, (n) =>
    circle((n * 137) % WIDTH, (n * 61) % 190, 1.2 + (n % 3) * 0.8, '#fff3c4', { 'fill-opacity': 0.8 }),
  );
  return framed(
    fall([0, '#1a1650'], [0.55, '#4a358c'], [0.8, '#c4689a']) +
      stars +
      water.define +
      rect(0, 204, WIDTH, 80, water.fill) +
      times(10, (n) => rect((n * 97) % 540, 214 + ((n * 23) % 60), 46, 3, '#ffc98a', 1.5, { 'fill-opacity': 0.5 })) +
      sunburst(MIDDLE, LIGHT, 330, '#ffd9a0', 0.3) +
      halo(MIDDLE, LIGHT, 190, '#fff0b8', 1) +
      lamp(58, 22, 118) +
      lamp(WIDTH - 58, 22, 118) +
      lamp(152, 6, 76) +
      lamp(WIDTH - 152, 6, 76) +
      flower(92, 240, 52) +
      flower(WIDTH - 92, 240, 52) +
      moulded(ellipse(MIDDLE, 238, 128, 30, '#3fae7c'), 7, '#06283a'),
  );
}
