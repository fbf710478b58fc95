/*
 * Draws a hotel on an island as one rounded picture, in the colours of one of two hours.
 * grandHotel takes a set of colours from the table, builds its gradients and joins the shapes from
 * back to front: sky, sea, island, hotel, carpet and what stands before them. The hotel is drawn
 * around the middle of its own foot by outline and house, whose measures must agree, and is then
 * moved and scaled into place as one piece.
 */
import { shade } from '../paint/colour.ts';
import { haze } from '../paint/form.ts';
import { hosts } from '../people/presenters.ts';
import { icon } from '../paint/icon.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { person } from '../people/person.ts';
import { confetti } from '../paint/sceneParts.ts';
import { cloud } from '../paint/skyline.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, ellipse, gradient, group, path, polygon, rect, times, type Svg } from '../paint/svg.ts';

// The grand hotel on its own island, seen from the water.

export const [WIDTH, HEIGHT] = [658, 330];
/** Where the hotel stands, by the middle of its steps. */
const [X, FOOT] = [440, 282];

/**
 * The colours of one hour. The last of the three for the sky is reached at 0.72 of its gradient
 * and stays from there on. Wall and glass are all that house reads.
 */
interface Light {
  sky: readonly [string, string, string];
  sea: readonly [string, string];
  wall: string;
  glass: string;
}

/**
 * With satisfies each entry is checked against Light while its key stays known, so that Hour is
 * 'day' or 'gala' and not any string. A new entry becomes an hour at once, but grandHotel asks
 * only for 'gala' and gives any other hour the clouds.
 */
const lights = {
  day: { sky: ['#1f86e0', '#6ccbf5', '#fff0c0'], sea: ['#2fb4e0', '#1272c4'], wall: '#fff1d6', glass: '#2f9fd0' },
  gala: { sky: ['#23175e', '#7a3aa8', '#ff9d7a'], sea: ['#5a4ac0', '#23206e'], wall: '#ffe3c0', glass: '#ffd75a' },
} satisfies Record<string, Light>;

type Hour = keyof typeof lights;

const GOLD = '#ffbe2e';
const ROOF = '#14a39a';

/** A row of windows with round heads. */
const windows = (x: number, y: number, count: number, pitch: number, glass: string): Svg =>
  times(count, (n) => {
    const left = x + n * pitch;
    // With 0 this is the pane, 16 wide and 26 high; grow widens it equally on all sides, so 3
    // gives a frame of 22 by 32 behind it.
    const arch = (grow: number, colour: string): Svg =>
      path(
        `M${left - grow} ${y + 26 + grow}V${y + 8}a${8 + grow} ${8 + grow} 0 0 1 ${16 + 2 * grow} 0V${y + 26 + grow}Z`,
        colour,
      );
    return arch(3, '#d9a566') + arch(0, glass) + rect(left + 2, y + 4, 5, 18, '#ffffff', 2, { 'fill-opacity': 0.5 });
  });

/** A band of gold between two storeys. */
const cornice = (x: number, y: number, width: number): Svg =>
  moulded(rect(x - 6, y, width + 12, 11, GOLD, 4), 3, '#8a4a00');

/**
 * The tip lies 1.7 r above the base. The ball in dome and the one in outline depend on that: with
 * r 48 on -220 the tip is at -301.6, and the dark ball is centred on -303.
 */
const domeShape = (x: number, y: number, r: number): string =>
  `M${x - r} ${y}C${x - r * 1.1} ${y - r} ${x - r * 0.3} ${y - r * 1.1} ${x} ${y - r * 1.7}C${x + r * 0.3} ${y - r * 1.1} ${x + r * 1.1} ${y - r} ${x + r} ${y}Z`;
const dome = (x: number, y: number, r: number): Svg =>
  moulded(path(domeShape(x, y, r), ROOF), 6, '#064a4a') + circle(x, y - r * 1.72, r * 0.17, GOLD);

/** The dark line that things have: what stands behind the house, a little larger than it. */
function outline(): Svg {
  // The numbers here repeat those of house with a margin: a wing from 60 to 172 gets a rectangle
  // from 56 to 176, and the stroke adds 5 more outside. A block or dome that is changed there must
  // be changed here too.
  const line = { stroke: '#2b1626', 'stroke-width': 10, 'stroke-linejoin': 'round' };
  const wing = rect(56, -136, 120, 136, '#2b1626', 4, line) + path(domeShape(148, -134, 26), '#2b1626', line);
  return (
    wing +
    group(wing, 'scale(-1 1)') +
    rect(-70, -222, 140, 222, '#2b1626', 4, line) +
    path(domeShape(0, -220, 48), '#2b1626', line) +
    circle(0, -303, 12, '#2b1626')
  );
}

function house({ wall, glass }: Light): Svg {
  const block = (x: number, y: number, width: number, height: number): Svg =>
    moulded(rect(x, y, width, height, wall, 5), 7, '#a0602a');
  // Drawn once, to the right of the middle; a side of -1 mirrors it to the left.
  const wing = (side: 1 | -1): Svg =>
    group(
      block(60, -128, 112, 128) +
        windows(74, -110, 3, 32, glass) +
        windows(74, -66, 3, 32, glass) +
        cornice(60, -134, 112) +
        dome(148, -134, 26) +
        polygon(
          [
            [66, -26],
            [166, -26],
            [174, -8],
            [58, -8],
          ],
          '#e8405a',
        ) +
        times(3, (n) => rect(78 + n * 32, -26, 12, 18, '#ffffff')),
      `scale(${side} 1)`,
    );
  // The wings come first because the main block, which reaches to 66, has to cover their inner
  // ends at 60.
  return (
    wing(-1) +
    wing(1) +
    block(-66, -216, 132, 216) +
    windows(-50, -198, 4, 28, glass) +
    windows(-50, -152, 4, 28, glass) +
    windows(-50, -106, 4, 28, glass) +
    cornice(-66, -162, 132) +
    cornice(-66, -220, 132) +
    dome(0, -220, 48) +
    // The door, under its canopy.
    path('M-34 0V-34a34 34 0 0 1 68 0V0Z', '#7a3416') +
    path('M-26 0V-34a26 26 0 0 1 52 0V0Z', '#ffe79a') +
    rect(-2, -58, 4, 58, '#b0702a') +
    moulded(path('M-58 -50Q0 -92 58 -50L50 -38Q0 -70 -50 -38Z', '#e8405a'), 4, '#6a0a24')
  );
}

/** With a host in front, it welcomes its owner; at the gala it is as grand as it gets. */
export function grandHotel(hour: Hour, isHosted: boolean): Svg {
  const light = lights[hour];
  // A fill only points to its gradient, so the define of each of the three must also go into the
  // string, as the join below does.
  const [sky, sea, sand] = [
    gradient([
      [0, light.sky[0]],
      [0.45, light.sky[1]],
      [0.72, light.sky[2]],
    ]),
    gradient([
      [0, light.sea[0]],
      [1, light.sea[1]],
    ]),
    gradient([
      [0, '#fff0bd'],
      [1, '#e8b262'],
    ]),
  ];
  const thing = (name: string, middle: number, foot: number, size: number): Svg =>
    raised(icon(name, middle - size / 2, foot - size, size), 6, '#0a2a5a');
  const wave = (x: number, y: number): Svg =>
    path(`M${x} ${y}q12 -9 24 0t24 0`, 'none', {
      stroke: '#ffffff',
      'stroke-width': 4,
      'stroke-opacity': 0.5,
      'stroke-linecap': 'round',
    });
  const burst = (x: number, y: number, r: number, colour: string): Svg =>
    times(12, (n) => {
      // Twelve rays, 30 degrees apart. Each runs from 0.35 to 0.8 of r, with a dot at r itself:
      // for 46 that is from 16 to 37, and a dot at 46.
      const turn = (n * Math.PI) / 6;
      const [dx, dy] = [Math.cos(turn), Math.sin(turn)];
      return (
        path(`M${x + dx * r * 0.35} ${y + dy * r * 0.35}L${x + dx * r * 0.8} ${y + dy * r * 0.8}`, 'none', {
          stroke: colour,
          'stroke-width': 5,
          'stroke-linecap': 'round',
        }) + circle(x + dx * r, y + dy * r, 4, '#fff6cf')
      );
    });
  // The clip rounds the corners and cuts what runs over, such as the sea, which ends at 336 in a
  // picture 330 high. The house has little room above: at 0.88 the dark ball ends at 282 - 315 *
  // 0.88, about 5 below the upper edge, and at 0.9 it would be cut.
  return clipped(
    rect(0, 0, WIDTH, HEIGHT, '#ffffff', 18),
    [sky, sea, sand].map(({ define }) => define).join('') +
      rect(0, 0, WIDTH, HEIGHT, sky.fill) +
      sunburst(X, 130, 470, '#fff6cf', 0.55, 20) +
      halo(X, 140, 250, '#fff6cf', 0.9) +
      (hour === 'gala'
        ? burst(236, 66, 46, '#ffd24a') +
          burst(610, 58, 40, '#ff7ab0') +
          confetti(WIDTH, 200, 40, 5, ['#ffd24a', '#ff7ab0', '#8ff3ff'])
        : at(250, 40, cloud(), 0.8) + at(556, 26, cloud(), 0.8)) +
      rect(0, 226, WIDTH, 110, sea.fill) +
      rect(0, 226, WIDTH, 4, '#ffffff', 0, { 'fill-opacity': 0.6 }) +
      [
        [30, 262],
        [150, 300],
        [230, 250],
        [120, 246],
      ]
        .map(([x, y]) => wave(x, y))
        .join('') +
      ellipse(X, 300, 268, 50, '#ffffff', { 'fill-opacity': 0.45 }) +
      ellipse(X, 296, 252, 42, shade('#e8b262', 0.7)) +
      ellipse(X, 290, 252, 42, sand.fill) +
      ellipse(X, 280, 214, 26, '#7fce5c') +
      thing('palm-tree', X - 184, 286, 128) +
      thing('palm-tree', X + 176, 286, 120) +
      raised(at(X, FOOT, outline() + house(light), 0.88), 8, '#0a2a5a') +
      // A carpet down to the water.
      path(`M${X - 30} ${FOOT}H${X + 30}L${X + 56} ${HEIGHT}H${X - 56}Z`, '#b8203f') +
      path(`M${X - 23} ${FOOT}H${X + 23}L${X + 45} ${HEIGHT}H${X - 45}Z`, '#f0455f') +
      thing('potted-plant', X - 78, 308, 60) +
      thing('potted-plant', X + 78, 308, 60) +
      (isHosted
        ? haze(132, 250, 130, 150, '#0a2a5a', 0.45) + at(-14, 66, person(hosts.Concierge.who), 0.74)
        : thing('sailboat', 96, 300, 140) + thing('beach-with-umbrella', 604, 322, 92)),
  );
}
