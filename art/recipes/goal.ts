/*
 * Draws the leaves of a week's calendar, a welcome scene with an open parcel, and a market stall,
 * and gathers them into three sets. The calendar helpers take colours and return recipes, so the
 * states of a day differ in colour alone. The two large scenes share WIDTH and HEIGHT and are
 * built from back to front in single strings. The parcel, its lid and the cat are a picture apart
 * from the sky behind them.
 */
import { tones } from '../../src/ui/skins/tones.ts';
import { cat } from '../people/cat.ts';
import { css, mix, palette, shade } from '../paint/colour.ts';
import { eventHosts } from '../scenery/eventHosts.ts';
import { contour } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import {
  at,
  circle,
  clipped,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  type Svg,
  times,
  topRounded,
} from '../paint/svg.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { litNiche } from '../windows/niche.ts';
import { person } from '../people/person.ts';
import { confetti, framed, softShadow } from '../paint/sceneParts.ts';
import { cloud } from '../paint/skyline.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { field } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const edged = (colour: string, width: number) => ({ stroke: colour, 'stroke-width': width });

/** A leaf of the week's calendar. */
const day = (fill: string, edge: string, head: string): Recipe =>
  picture(
    128,
    102,
    () =>
      rect(1, 5, 126, 96, shade(edge, 0.8), 16) +
      rect(1, 1, 126, 95, edge, 16) +
      rect(4, 4, 120, 89, fill, 13) +
      moulded(topRounded(4, 4, 120, 21, head, 13), 3, shade(head, 0.4)) +
      moulded(circle(36, 11, 6, '#ffffff') + circle(92, 11, 6, '#ffffff'), 2),
  );

/**
 * Read by the lastDay calls below; welcome declares a gradient of the same name, which hides this
 * one there.
 */
const sky = '#6dbcec';

/** The stage of the seventh day's prize, in a burst of light over a band for its name. */
const lastDay = (colour: string, edge: string): Recipe =>
  picture(232, 212, () => {
    const light = gradient(
      [
        [0, mix(colour, '#ffffff', 0.7)],
        [1, colour],
      ],
      'radial',
    );
    const band = rect(0, 168, 232, 44, palette.frame);
    // The light and the band run to the square corners, so they are clipped to the rounded card.
    // The edge is added outside the clip: a stroke lies half on either side of its line, and its
    // outer 2.5 would be cut away.
    return (
      light.define +
      clipped(
        rect(3, 3, 226, 206, '#ffffff', 16),
        rect(0, 0, 232, 212, light.fill) + sunburst(116, 96, 200, '#ffffff', 0.85, 14) + band,
      ) +
      rect(3, 3, 226, 206, 'none', 16, edged(edge, 5))
    );
  });

const [WIDTH, HEIGHT] = [646, 600];

/** A parcel of the first week, without its lid: 380 wide, and 240 high from the rim to the ground. */
function parcel(): Svg {
  // The coordinates are the parcel's own; gift moves it to 100, 16.
  const [red, deep, gold] = ['#f2485f', '#7a1030', '#ffc53d'];
  const front = path('M14 46H366L352 232Q351 240 342 240H38Q29 240 28 232Z', red);
  // Three pairs mirrored about 190, the middle of the parcel: the two x values of a pair add up to
  // 380. The ribbon, from 156 to 224, runs between them.
  const stars = [
    [84, 96],
    [62, 186],
    [122, 150],
    [296, 96],
    [318, 186],
    [258, 150],
  ].map(([x, y]) => polygon(starPoints(x, y, 15, 7), '#ffffff', { 'fill-opacity': 0.35 }));
  /** Its far edge, seen from above. */
  const opening = path('M30 8H350L372 42H8Z', shade(red, 0.8));
  const inside = gradient([
    [0, '#fffbe0'],
    [1, '#ffc53d'],
  ]);
  // The opening is painted dark and then lit by a smaller shape, which leaves a wall showing round
  // it. The front is clipped to its own outline because the ribbon runs on to 250, below the foot
  // at 240. The rim comes after the front and covers its upper edge, and the wider piece of ribbon
  // goes over the rim.
  return (
    inside.define +
    contour(front + rect(0, 34, 380, 36, red, 10) + opening, 8, 6) +
    moulded(opening, 4, deep) +
    path('M42 18H338L356 42H24Z', inside.fill) +
    moulded(clipped(front, front + stars.join('') + rect(156, 40, 68, 210, gold)), 9, deep) +
    moulded(rect(0, 34, 380, 36, shade(red, 1.12), 10), 5, deep) +
    moulded(rect(152, 34, 76, 36, shade(gold, 1.08), 4), 4, '#8a4a04')
  );
}

/** Its lid leans beside it, with the bow. */
const lid = (): Svg =>
  contour(rect(0, 40, 200, 46, '#f2485f', 10) + circle(70, 22, 24, '#ffc53d') + circle(130, 22, 24, '#ffc53d'), 8, 6) +
  moulded(rect(0, 40, 200, 46, '#f2485f', 10), 6, '#7a1030') +
  moulded(rect(78, 40, 44, 46, '#ffc53d'), 4, '#8a4a04') +
  moulded(
    path('M100 42C60 50 34 34 44 12C54 -8 92 4 100 42C108 4 146 -8 156 12C166 34 140 50 100 42Z', '#ffd35a'),
    6,
    '#8a4a04',
  ) +
  moulded(circle(100, 36, 13, '#ffc53d'), 4, '#8a4a04');

/** A birthday sky: what was in the parcel floats up between balloons, while the city's cat looks on. */
function welcome(): Svg {
  // The centre of the rays, halfway across; the halo is centred 80 higher, at 300.
  const light = { x: 323, y: 380 };
  const sky = gradient([
    [0, '#2f8fe8'],
    [0.55, '#8fdcff'],
    [1, '#fff0b8'],
  ]);
  const lawn = gradient([
    [0, '#9be06a'],
    [1, '#4fae4a'],
  ]);
  // The lawn goes over the rays and halo, so their lower part is hidden. Its edge starts at 500 on
  // both sides and rises to 476 in the middle, half of the way to the control point at 452. It
  // overruns the picture by 10 at the sides and foot, which leaves no gap there.
  return framed(
    WIDTH,
    HEIGHT,
    sky.define +
      lawn.define +
      rect(0, 0, WIDTH, HEIGHT, sky.fill) +
      at(96, 150, cloud()) +
      at(560, 110, cloud()) +
      sunburst(light.x, light.y, 620, '#ffffff', 0.6, 20) +
      halo(light.x, light.y - 80, 330, '#fff6c8', 1) +
      path(`M-10 500Q323 452 ${WIDTH + 10} 500V${HEIGHT + 10}H-10Z`, lawn.fill) +
      confetti(WIDTH, 380, 70, 17, ['#ff5d7d', '#ffc53d', '#43c7f0', '#6cd97e', '#b078f0']) +
      icon('balloon', 4, 226, 118) +
      icon('balloon', 552, 232, 104),
  );
}

/** Stands before it, and gives way under the finger. */
const gift = (): Svg => {
  // The third value is the opacity: the light is clear at one end and nearly solid at the other.
  const glow = gradient([
    [0, '#fffbe0', 0],
    [1, '#fff3b0', 0.95],
  ]);
  // Lid, cat and glow come before the parcel, which covers them where they overlap. The glow's
  // foot at 44 lies within the opening, which spans 24 to 58 once the parcel is moved down by 16,
  // so the light seems to rise out of it.
  return (
    softShadow(300, 258, 250, 0.5, '#1d4a1c') +
    raised(group(lid(), 'translate(404 150) rotate(14)'), 6, '#1d4a1c') +
    at(62, 252, cat({ look: [4, -6], mood: 'beams', tilt: 6, tie: '#e8405c' }), 0.74) +
    glow.define +
    path('M128 44L90 0H506L452 44Z', glow.fill) +
    at(100, 16, parcel())
  );
};

// ── The bargains of a day ──

/** A stall under its awning: the cards with the goods stand before its counter. */
function stall(): Svg {
  // The awning's lowest point, the top of the counter and the number of stripes. The goods are
  // placed from counter and move with it.
  const [roof, counter, stripes] = [58, 214, 12];
  const step = WIDTH / stripes;
  const wall = gradient([
    [0, '#7a3fb8'],
    [1, '#ff9a6a'],
  ]);
  const front = gradient([
    [0, '#e8a556'],
    [1, '#a85f24'],
  ]);
  // A stripe goes straight down to roof less half its width, then turns back in a half circle that
  // touches roof: with a step of 53.8 the curve begins at 31.1 and ends its fall at 58.
  const awning = times(stripes, (n) =>
    path(
      `M${n * step} 0H${(n + 1) * step}V${roof - step / 2}a${step / 2} ${step / 2} 0 0 1 ${-step} 0Z`,
      n % 2 ? '#fff8ea' : '#f2485f',
    ),
  );
  // The host is reused with empty hands; as const keeps 'waves' a literal, as the type of a
  // gesture needs.
  const seller = { ...eventHosts.seller, holds: undefined, gesture: 'waves', turn: 0.7, tilt: 5 } as const;
  // The seller stands behind the goods and the goods behind the counter. Three of the four icons
  // reach 6 below its top, and the counter, painted later, covers their feet.
  return framed(
    WIDTH,
    HEIGHT,
    wall.define +
      front.define +
      rect(0, 0, WIDTH, HEIGHT, wall.fill) +
      sunburst(323, 150, 460, '#fff3b8', 0.6, 22) +
      halo(323, 140, 220, '#fff6cf', 0.9) +
      raised(at(213, 20, person(seller), 0.61), 7, '#3a1458') +
      raised(
        icon('wrapped-gift', 20, counter - 112, 118) +
          icon('teddy-bear', 122, counter - 82, 88) +
          icon('shopping-bags', 430, counter - 92, 98) +
          icon('label', 534, counter - 104, 104),
        6,
        '#3a1458',
      ) +
      rect(0, counter, WIDTH, HEIGHT, front.fill) +
      times(8, (n) => rect(n * 84 - 6, counter, 4, HEIGHT, '#7a431a', 0, { 'fill-opacity': 0.4 })) +
      moulded(rect(-10, counter - 8, WIDTH + 20, 24, '#ffd092', 8), 5, '#7a431a') +
      raised(moulded(awning, 5, '#7a1030'), 6, '#3a1458', 0.5),
  );
}

/**
 * The arguments of day are the leaf, its edge and its head. The keys that end in _jpg get drawn
 * recipes like the others.
 */
export const goal = pictures('FGoal', {
  FGoal_Day_png: day('#e8eef2', '#c3d0d9', palette.grey),
  FActivity_SevenDayGoal_DateBg_gselected_jpg: day('#dfe6ec', palette.blue, palette.grey),
  FActivity_SevenDayGoal_DateBg_before_jpg: day('#ffffff', '#f3b4a8', palette.red),
  FActivity_SevenDayGoal_DateBg_selected_jpg: day('#fff0c2', palette.yellow, palette.red),
  FGoal_LastDay_png: lastDay(sky, '#a9cfe4'),
  FActivity_SevenDayGoal_LastDay_gselected_jpg: lastDay(sky, palette.blue),
  FActivity_SevenDayGoal_LastDay_before_jpg: lastDay(palette.orange, '#f3b4a8'),
  FActivity_SevenDayGoal_LastDay_selected_jpg: lastDay(palette.orange, palette.yellow),
  FGoal_TabBar_png: field(css(tones.Amber.tab), 14),
  FGoal_Strike_png: picture(8, 3, () => rect(0, 0, 8, 3, palette.red)),
});

export const goalWelcome = pictures(
  'FGoalWelcome',
  {
    FGoalWelcome_Sky_png: picture(WIDTH, HEIGHT, welcome, { grid: [20, 530, 606, 46] }),
    FGoalWelcome_Gift_png: picture(620, 270, gift),
  },
  { scale: 1.5, soft: true },
);

/**
 * The stall's grid starts at 240, below the moulded counter edge that ends at 230, so it covers
 * nothing but the plain boards. Keep it there if the counter moves.
 */
export const goalStall = pictures(
  'FGoalStall',
  {
    FGoalStall_Stall_png: picture(WIDTH, HEIGHT, stall, { grid: [20, 240, 606, 340] }),
    FGoalStall_Card_png: litNiche({ width: 204, height: 364, wall: 182, focus: [102, 90] }, '#bfe6ff', '#3f8fe8'),
  },
  { scale: 1.5, soft: true },
);
