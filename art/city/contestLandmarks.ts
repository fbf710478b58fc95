/*
 * Draws the contested landmarks and sets one of them on a wide plate. Each entry of the list pairs
 * a drawing with the side of its plot and its height, both written by hand, and the plate works
 * out scale and position from these two. The drawings are made only when the plate calls for them.
 * Tower, bridge and museum have functions of their own, while the other scenes are put together
 * within the list or borrowed from other modules. Whoever changes a drawing's height must change
 * its entry too, or the plate will fit it wrongly.
 */
import { sailingBoat } from './boats.ts';
import * as civic from './civic.ts';
import { grown, plan } from './civic.ts';
import { mix, shade } from '../paint/colour.ts';
import { wheel } from './fair.ts';
import { contour } from '../paint/form.ts';
import { block, LEFT, planter, RIGHT, standing, storeys } from './house.ts';
import { dice, project, SLOPE } from '../paint/iso.ts';
import { castle, skyscraper } from './landmarkScenes.ts';
import { bench, fountain, lamp } from './parkThings.ts';
import { softShadow } from '../paint/sceneParts.ts';
import { publicHouses } from './publicHouses.ts';
import { FOUR, green, hall, ONE, shrub, sign, site, SLAB, statue, trees } from './site.ts';
import type { Solid } from '../paint/stack.ts';
import { at, circle, clipped, ellipse, gradient, rect, stroke, type Point, type Svg } from '../paint/svg.ts';

// The landmarks that clans contest, as they stand in the city.

interface Place {
  /**
   * The edge of the square plot in ground units. Seen from its corner the plot is twice as wide as
   * this in the picture.
   */
  side: number;
  /** How far it reaches above the middle of its ground. */
  high: number;
  draw: () => Svg;
  /** How much larger it stands than it has room. */
  zoom?: number;
}

const white = '#ffffff';
const red = '#ee5a3c';

/** A mast of iron on four legs, which are half so far apart at each height. */
function lattice(levels: readonly (readonly [z: number, half: number])[]): Svg {
  // Both c and r are -1 or 1 and choose the leg; n chooses the level, whose half width moves the
  // point away from the axis.
  const corner = (c: number, r: number, n: number): Point => {
    const [z, half] = levels[n];
    return project(c * half, r * half, z);
  };
  const leg = (c: number, r: number, colour: string): Svg =>
    stroke(
      levels.map((_, n) => corner(c, r, n)),
      colour,
      6,
    );
  // Here n is the lower level of each bay, since the first entry is cut off. The bay at n = 0 gets
  // just its upper bar, which leaves the space between the feet open; from n = 1 on there is a
  // cross as well.
  const face = (a: Point, b: Point, colour: string): Svg =>
    levels
      .slice(1)
      .map(
        (_, n) =>
          (n ? stroke([corner(...a, n), corner(...b, n + 1)], colour, 2.4) : '') +
          (n ? stroke([corner(...b, n), corner(...a, n + 1)], colour, 2.4) : '') +
          stroke([corner(...a, n + 1), corner(...b, n + 1)], colour, 4),
      )
      .join('');
  const [left, front, right, back]: Point[] = [
    [-1, -1],
    [1, -1],
    [1, 1],
    [-1, 1],
  ];
  // Painted from back to front: the two far faces and the back leg, then the near faces, and the
  // front leg last. Another order would let far iron cross over near iron.
  const iron =
    face(left, back, shade(red, 0.56)) +
    face(back, right, shade(red, 0.5)) +
    leg(...back, shade(red, 0.56)) +
    face(front, right, RIGHT.tint(red)) +
    face(left, front, LEFT.tint(red)) +
    leg(...right, RIGHT.tint(red)) +
    leg(...left, shade(red, 1.16)) +
    leg(...front, red);
  return contour(iron, 3, 3) + iron;
}

/**
 * The parts share one axis and must be moved together. The lower iron ends at 108, inside the deck
 * that reaches from 106 to 123, where the upper iron begins. That ends at 188 inside the deck from
 * 186 to 197, on which the spire stands.
 */
const televisionTower = (): Solid => {
  const deck = (z: number, r: number, high: number): Svg =>
    civic.drum(0, 0, z, r, high, '#fff4e2', { windows: 9, bands: red, roof: white }).draw;
  return standing(
    87,
    87,
    SLAB,
    50,
    290,
    lattice([
      [0, 58],
      [34, 40],
      [62, 29],
      [86, 22],
      [108, 17],
    ]) +
      deck(106, 27, 17) +
      lattice([
        [123, 13],
        [146, 10.5],
        [168, 8.5],
        [188, 7],
      ]) +
      deck(186, 14, 11) +
      civic.spire(0, 0, 197, 5, 66, white).draw,
  );
};

/** Two towers in the water, and the road that hangs between them. */
function hangingBridge(): Solid {
  // Half the width of the roadway, the height of its surface, and the height at which the ropes
  // meet the towers.
  const [deep, road, top] = [13, 40, 118];
  const posts = [44, 130];
  // Everything on the bridge is drawn about row 0; the shift to row 87 comes at the end.
  const rope = (row: number): Svg => {
    const sag = (from: number, to: number, low: number): Point[] =>
      Array.from({ length: 13 }, (_, n) => {
        const part = n / 12;
        // The outer spans hang at most 0.5 * 0.25 * 60 = 7.5 below a straight line. The middle one
        // hangs by the full low, as 4 * part * (1 - part) is 1 halfway.
        const bow = from < 0 || to > 174 ? 0.5 * part * (1 - part) * 60 : 4 * part * (1 - part) * low;
        const [a, b] = [from < 0 ? road : top, to > 174 ? road : top];
        return project(from + (to - from) * part, row, a + (b - a) * part - bow);
      });
    // The middle span gets 118 - 40 - 12 = 66, so its lowest point is at 52, still 12 above the
    // road.
    const ropes = [sag(-10, posts[0], 0), sag(posts[0], posts[1], top - road - 12), sag(posts[1], 184, 0)];
    return (
      ropes
        .flatMap((points, n) =>
          points.slice(1, -1).map(([x, y], k) => {
            // Finds again the column of a point on the rope, which after projection is known just
            // by its place in the picture. The spans are 54, 86 and 54 long, and k + 1 makes up
            // for the end point cut off. In the middle span k = 5 gives 44 + 86 * 6 / 12 = 87.
            // Starts and lengths must follow the posts if those move.
            const column = [-10, posts[0], posts[1]][n] + ([54, 86, 54][n] * (k + 1)) / 12;
            return stroke([[x, y], project(column, row, road)], '#fff4e2', 1.1);
          }),
        )
        .join('') + ropes.map((points) => stroke(points, '#fff4e2', 3.4)).join('')
    );
  };
  const post = (column: number, row: number): Svg =>
    block({ ...plan(column - 5, row - 4, 10, 8), base: 0, height: top + 4, colour: red }).draw;
  // The lower beam starts at 58, which leaves 18 of headroom over the road at 40.
  const beams = (column: number): Svg =>
    [58, 92]
      .map((z) => block({ ...plan(column - 3, -deep, 6, 2 * deep), base: z, height: 7, colour: red }).draw)
      .join('');
  const ropes = (row: number): Svg => contour(rope(row), 2, 2) + rope(row);
  // Lies from 32 to 40, so that its upper side is the height at which hangers and markings end.
  const lane = block({
    ...plan(-12, -deep, 198, 2 * deep),
    base: road - 8,
    height: 8,
    colour: '#e9e2d6',
    roof: '#8d99a8',
  });
  const marks = Array.from({ length: 11 }, (_, n) =>
    stroke([project(n * 17 - 6, 0, road), project(n * 17 + 3, 0, road)], white, 1.8),
  );
  // Carries the finished picture from row 0 to row 87 and up onto the slab. The drawing below goes
  // from the far row to the near one, so the road covers the far ropes and the near ropes cover
  // the road.
  const [x, y] = project(0, 87, SLAB);
  return {
    column: [0, 174],
    row: [87 - deep, 87 + deep],
    height: [SLAB, top],
    round: true,
    draw: at(
      x,
      y,
      posts.map((column) => post(column, deep + 4)).join('') +
        ropes(deep) +
        lane.draw +
        marks.join('') +
        posts.map(beams).join('') +
        ropes(-deep) +
        posts.map((column) => post(column, -deep - 4)).join(''),
    ),
  };
}

const museum = (): Svg => {
  // The front runs from row 46 to 76 and the wing starts at row 66, so the two overlap by 10 and
  // no gap shows between them.
  const [wing, front] = [plan(14, 66, 146, 92), plan(42, 46, 90, 30)];
  const stone = '#f3e3c3';
  // Heights are chained by hand. The front hall is 58 high, the slab over the columns fills 58 to
  // 66, and the gable starts at 66. In the same way the drum fills 74 to 88 and the dome starts at
  // 88.
  return site(ONE, 'plaza', [
    hall(wing, 56, stone, storeys(1, { pitch: 22, tall: 0.62, share: 0.46, ledge: white })),
    civic.hipRoof(grown(wing, 5), SLAB + 56, 20, '#4f9c8f', 0.8),
    civic.drum(96, 118, SLAB + 74, 26, 14, stone, { windows: 11 }),
    civic.dome(96, 118, SLAB + 88, 26, '#4f9c8f'),
    hall(front, 58, shade(stone, 0.9), () => ''),
    civic.steps(plan(38, 10, 98, 24), 9),
    ...civic.colonnade([47, 40], 80, 5, SLAB + 6, 5, 50, '#fffaf0'),
    block({ ...plan(36, 32, 102, 46), base: SLAB + 58, height: 8, colour: '#fffaf0' }),
    civic.gableRoof(plan(36, 32, 102, 46), SLAB + 66, 26, '#4f9c8f', true, '#fff0d2', 'amphora'),
    ...[statue(18, 20, 'amphora'), statue(158, 20, 'moai'), green(166, 56, 'fir', 40)],
  ]);
};

/** By their number, as the contest counts them. */
const places: readonly Place[] = [
  {
    side: ONE,
    high: 272,
    draw: () =>
      site(ONE, 'lawn', [
        televisionTower(),
        ...trees([16, 150, 'linden', 50], [156, 156, 'plane', 54], [158, 18, 'cherry', 46], [18, 22, 'linden', 46]),
        ...[shrub(88, 14, 14, '#ff9fb8'), lamp(52, 14), lamp(124, 14)],
      ]),
  },
  { side: ONE, high: 118, draw: publicHouses[2007].draw },
  {
    side: ONE,
    high: 244,
    // The wheel comes as a bare picture, so its extent is stated beside it: 67 to either side of
    // column 87 and 17 to either side of row 87.
    draw: () =>
      site(
        ONE,
        'plaza',
        [
          { column: [20, 154], row: [70, 104], height: [SLAB, 220], round: true, draw: wheel(87, 90, 92, 0.3) },
          ...trees([18, 156, 'linden', 50], [156, 158, 'cherry', 52]),
          ...[planter(20, 14, SLAB, 48, 8, '#f0647a'), planter(106, 14, SLAB, 48, 8, '#ffc53d'), lamp(87, 16)],
          ...[bench(40, 34), bench(126, 34)],
        ],
        rect(30, 66, 114, 44, '#e6d8bc', 16),
      ),
  },
  { side: ONE, high: 146, draw: museum },
  {
    side: ONE,
    high: 150,
    // The water is 122 wide about column 87, from 26 to 148, so both posts of the bridge, at 44
    // and 130, stand in it.
    draw: () =>
      site(
        ONE,
        'lawn',
        [
          hangingBridge(),
          standing(96, 34, SLAB, 14, 30, at(0, 0, sailingBoat('#ffc53d'), 0.75)),
          ...trees([12, 150, 'linden', 46], [162, 148, 'plane', 50], [164, 20, 'cherry', 44]),
        ],
        rect(26, 0, 122, ONE, '#3f9fdc') +
          rect(32, 0, 110, ONE, '#5bb8ea') +
          [30, 62, 118, 148].map((y, n) => rect(48 + n * 14, y, 34, 2.4, '#c9ecfb', 1.2)).join(''),
      ),
  },
  { side: FOUR, high: 330, zoom: 1.34, draw: () => castle('#d8c299', '#5a6fb8')(0) },
  {
    side: ONE,
    high: 118,
    draw: () =>
      site(
        ONE,
        'plaza',
        [
          standing(87, 87, SLAB, 50, 120, fountain(62)),
          ...trees([22, 152, 'linden', 62], [152, 152, 'cherry', 62]),
          ...[lamp(87, 158), lamp(20, 87), lamp(154, 87), shrub(26, 26, 18, '#ff9fb8'), shrub(150, 26, 18, '#ffffff')],
          planter(58, 8, SLAB, 58, 9, '#ffc53d'),
        ],
        circle(87, 87, 80, '#e0d0b0') + circle(87, 87, 75, '#f8f0e0'),
      ),
  },
  {
    side: ONE,
    high: 272,
    draw: () =>
      site(ONE, 'plaza', [
        ...skyscraper({ colour: '#5aa2dc', high: 190, widths: [50, 46, 38], top: 'crown' }, 0, 87, 92),
        sign(87, 20, SLAB, 17, '#f2b93c', 'money-bag'),
        ...trees([16, 158, 'linden', 48], [158, 160, 'plane', 50], [158, 18, 'linden', 44], [16, 18, 'cherry', 44]),
      ]),
  },
];

/** How much of a plot's nearer half shows above the picture's lower edge. */
const SHOWN = 0.74;

/** A landmark in the sun at the right of its plate. The left is calm ground for words. */
export function landmarkPlate(number: number, colour: string, width: number, height: number): Svg {
  // Numbers count from 1 to 8. Any other finds no entry, and taking it apart throws.
  const { side, high, draw, zoom = 1 } = places[number - 1];
  const [foot, room] = [height - 7, { width: 292, height: height - 14 }];
  // The tighter of width and height decides, and zoom is applied after that, so a zoom above 1
  // outgrows the room on purpose. A side of 174 may be scaled by at most 292 / 348, about 0.84,
  // before zoom.
  const scale = zoom * Math.min(room.width / (2 * side), room.height / (high + side * SLOPE * SHOWN));
  const middle = width - room.width / 2 - 8;
  const pale = mix(colour, white, 0.92);
  const sky = gradient(
    [
      [0, white],
      [0.44, pale],
      [0.72, mix('#8fd2f6', white, 0.35)],
      [1, '#8fd2f6'],
    ],
    'right',
  );
  const lawn = gradient(
    [
      [0, '#b9e88a', 0],
      [0.3, '#b0e27c', 1],
      [1, '#84c95c', 1],
    ],
    'right',
  );
  // Rolls are used in a fixed turn: width, height, then the step to the next house. A further roll
  // in between would change the whole town.
  const roll = dice(number + 3);
  let town = '';
  for (let x = width - 300; x < width; x += 22 + roll() * 16) {
    // A roll of 0.5 gives a house 32 wide and 71 high, with the next one 30 further on.
    const [wide, tall] = [24 + roll() * 16, 40 + roll() * 62];
    town += rect(x, foot - 34 - tall, wide, tall + 10, white, 3, { 'fill-opacity': 0.42 });
  }
  // Where the middle of the plot lies. Without zoom 0.74 of the nearer half stays above the foot;
  // at 1.34 the square in the divisor leaves 0.74 / 1.8, about 0.41, so a zoomed landmark sinks
  // lower and keeps more room for its top.
  const ground = foot - (side * SLOPE * SHOWN * scale) / zoom ** 2;
  // The clip ends at the foot, so the lowest 7 of the plate keep its own colour as an edge. The
  // lawn comes after the town and covers the feet of the houses. The landmark is moved left by its
  // scaled side, because its picture starts at the plot's left corner.
  return (
    rect(0, 0, width, height, mix(colour, white, 0.18), 18) +
    clipped(
      rect(0, 0, width, foot, white, 18),
      sky.define +
        lawn.define +
        rect(0, 0, width, height, sky.fill) +
        town +
        ellipse(width - 130, foot + 26, 250, 78, lawn.fill) +
        softShadow(middle + 8, ground + side * SLOPE * scale * 0.5, side * scale, 0.3) +
        at(middle - side * scale, ground, draw(), scale),
    )
  );
}
