/*
 * Paints whole backgrounds of 750 by 1750 as SVG text: a theatre, a building site, an arena, a
 * vault, a bay and a garden. Each scene starts with a wash over the full height, adds far things
 * before near ones and tints the edges with vignette towards the end. The smaller functions return
 * pieces that bring their own gradient defines, so they can be joined in any scene. Scattered
 * details take their numbers from a dice made from a fixed seed. Its calls are used up in order,
 * so one roll more or less shifts everything rolled after it in that scene.
 */
import { mix, shade } from '../paint/colour.ts';
import { mirrored } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { raised } from '../paint/moulded.ts';
import {
  at,
  blurred,
  circle,
  clipped,
  curve,
  ellipse,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';

/**
 * Where celebrations are held: bright, with light from the middle, where the hero stands, and upon the floor below it, where
 * words do. A low stage shows the lower three quarters.
 */
export const [WIDTH, HEIGHT] = [750, 1750];
export const MIDDLE = WIDTH / 2;
/** Between where a low and a high stage have their hero. */
export const HERO = 860;

/**
 * Taken from gradient itself, so wash accepts just the stops that gradient does: a share of the
 * way, a colour and, where wanted, an opacity.
 */
type Stops = Parameters<typeof gradient>[0];

/** The whole picture, from the top down. */
export function wash(...stops: Stops): Svg {
  // The opacity of a stop lets a second wash lie over a first. bay does this for its sea, which
  // starts with a clear stop and leaves the sky above it untouched.
  const { define, fill } = gradient(stops);
  return define + rect(0, 0, WIDTH, HEIGHT, fill);
}

/** Light about a point that fades to nothing. */
export function light(x: number, y: number, wide: number, high: number, colour: string, strength: number): Svg {
  // wide and high reach from the middle to the edge, not across. The strength falls quickly and
  // then slowly: with 0.8 it is 0.44 at a third of the way, about 0.11 at 0.7 and nothing at the
  // rim, so that the ellipse shows no outline.
  const { define, fill } = gradient(
    [
      [0, colour, strength],
      [0.35, colour, strength * 0.55],
      [0.7, colour, strength * 0.14],
      [1, colour, 0],
    ],
    'radial',
  );
  return define + ellipse(x, y, wide, high, fill);
}

/** A spotlight's beam, from its lamp to the width that it has at the height where it ends. */
export function beam(
  x: number,
  y: number,
  towards: number,
  foot: number,
  half: number,
  colour: string,
  strength: number,
): Svg {
  const { define, fill } = gradient([
    [0, colour, strength],
    [1, colour, 0],
  ]);
  // The corners go round the beam: 24 wide at the lamp, then the right and the left end of the
  // foot. With the last two exchanged the sides would cross. The left beam of the theatre, aimed
  // at 415 with a half of 190, opens from 28 to 52 at the lamp to 225 to 605 at its foot.
  const cone = polygon(
    [
      [x - 12, y],
      [x + 12, y],
      [towards + half, foot],
      [towards - half, foot],
    ],
    fill,
  );
  // Screen blending only lightens what is already painted, so a beam has to come after the things
  // it is to light. What follows it in the chain stays as it is.
  return define + group(blurred(cone, 10), undefined, { style: 'mix-blend-mode:screen' });
}

/** Light in rays about a point of the middle, that runs out to nothing. */
export function rays(y: number, colour: string, strength: number): Svg {
  // All rays are joined into one path with one fill, so they fade together from the common middle.
  // The colour keeps its full strength for the first tenth.
  const { define, fill } = gradient(
    [
      [0.1, colour, strength],
      [0.5, colour, strength * 0.6],
      [1, colour, 0],
    ],
    'radial',
  );
  // Far more than the 375 to either side, so rays to the left and right run out of the picture
  // before they end. From HERO they reach at most from 100 to 1620 in height.
  const far = 760;
  const all = Array.from({ length: 16 }, (_, n) => {
    // Each of the sixteen parts of the circle, 22.5 degrees wide, is lit from 0.2 to 0.72 of its
    // width. The first ray thus runs from 4.5 to 16.2 degrees, and the gaps are a little narrower
    // than the rays.
    const [from, to] = [n + 0.2, n + 0.72].map((turn) => (turn / 16) * 2 * Math.PI);
    const point = (angle: number): string =>
      `${(Math.cos(angle) * far).toFixed(1)} ${(Math.sin(angle) * far).toFixed(1)}`;
    return `M0 0L${point(from)}L${point(to)}Z`;
  });
  return define + group(path(all.join(''), fill), `translate(${MIDDLE} ${y})`);
}

/**
 * Takes a piece drawn for the left and adds its mirror image across the full width, so x becomes
 * 750 - x. The mast at 64 gets a twin at 686, which is where the arena starts its second beam.
 */
export const bothSides = (inside: Svg): Svg => inside + mirrored(WIDTH, inside);

/** Darker towards the edges, so that the middle draws the eye. */
export const vignette = (colour: string, strength: number): Svg => {
  // Nothing is tinted within the first 0.45 of the way from the middle, so the hero keeps its full
  // colours.
  const { define, fill } = gradient(
    [
      [0.45, colour, 0],
      [1, colour, strength],
    ],
    'radial',
  );
  // The rectangle goes 140 beyond each side and 40 beyond top and foot. The gradient's darkest
  // part falls outside the picture, and the visible edges get less than the full strength.
  return define + rect(-140, -40, WIDTH + 280, HEIGHT + 80, fill);
};

function stars(seed: number, count: number, foot: number): Svg {
  const roll = dice(seed);
  // Four rolls go into each star: across, down, size and opacity. The power of 1.3 draws stars
  // upwards: a roll of 0.5 gives 0.41, so with a foot of 620 the star is at about 252 and not at
  // 310.
  return Array.from({ length: count }, () =>
    circle(roll() * WIDTH, roll() ** 1.3 * foot, 0.8 + roll() * 1.8, '#eaf4ff', {
      'fill-opacity': 0.25 + roll() * 0.6,
    }),
  ).join('');
}

/** Cloth in folds, each lit from the left. */
function folds(x: number, y: number, width: number, height: number, count: number, colour: string): Svg {
  const cloth = gradient(
    [
      [0, shade(colour, 0.55)],
      [0.3, shade(colour, 1.12)],
      [0.55, colour],
      [1, shade(colour, 0.42)],
    ],
    'right',
  );
  // Each strip is drawn 0.6 wider than its share, so that no hairline shows between two folds. The
  // curtain's 240 in 6 folds makes steps of 40 with strips of 40.6, and the last one ends 0.6
  // beyond the width.
  const each = width / count;
  return (
    cloth.define +
    Array.from({ length: count }, (_, n) => rect(x + n * each, y, each + 0.6, height, cloth.fill)).join('')
  );
}

/** A theatre's stage, with the curtain drawn aside and two spotlights on its middle. */
export function theatre(): Svg {
  // The back and the front edge of the stage floor. Boards, planks, lamps and the wall below the
  // stage all take their heights from these two.
  const [floor, edge] = [1290, 1560];
  const velvet = '#dd2f50';
  const boards = gradient([
    [0, '#b06a40'],
    [0.5, '#f0b070'],
    [1, '#c07a48'],
  ]);
  const planks = Array.from({ length: 15 }, (_, n) => {
    // Counted from the middle plank, n = 7, which stays upright. The others lie at 0.75 of this
    // distance at the back and at 1.35 in front, so they spread towards the viewer: the outermost
    // go from 325.5 to 585.9 beside the middle.
    const from = (n - 7) * 62;
    return stroke(
      [
        [MIDDLE + from * 0.75, floor],
        [MIDDLE + from * 1.35, edge],
      ],
      '#8a4a30',
      2.5,
      { 'stroke-opacity': 0.55 },
    );
  }).join('');
  // Gathered by a cord, below which it falls free.
  const drawn = 'M-30 -10H176C172 420 160 800 84 1088C122 1200 138 1290 142 1372H-30Z';
  // Dark at the top and at the foot and almost clear between, so the folds show best in the middle
  // of their height.
  const shadowed = gradient([
    [0, '#14061c', 0.75],
    [0.3, '#14061c', 0.12],
    [0.75, '#14061c', 0.1],
    [1, '#14061c', 0.6],
  ]);
  // Only the left curtain; bothSides adds the right one. Its outline, blurred and moved by 20 and
  // 8, lies behind it as a shadow. The folds are a slanting block larger than the curtain at the
  // top, and the clip cuts them to shape. The cord and its tassel come after the clip, since they
  // lie over the narrow place near 1088.
  const curtain =
    group(blurred(path(drawn, '#0c0312', { 'fill-opacity': 0.7 }), 14), 'translate(20 8)') +
    clipped(
      path(drawn, '#fff'),
      group(folds(-40, -10, 240, 1400, 6, velvet), 'skewX(-3)') +
        shadowed.define +
        rect(-40, -10, 260, 1400, shadowed.fill),
    ) +
    path('M-10 1066Q50 1102 92 1074L94 1100Q46 1130 -10 1096Z', '#e9b44c') +
    path('M-10 1068Q50 1104 92 1076L92 1082Q48 1110 -10 1076Z', '#ffe29a') +
    polygon(
      [
        [70, 1104],
        [88, 1100],
        [94, 1166],
        [66, 1168],
      ],
      '#d99a35',
    ) +
    circle(79, 1104, 11, '#ffd978');
  const lamps = Array.from({ length: 9 }, (_, n) => {
    // Nine lamps from 55 to 695 are centred on 375, as far from the left edge as from the right.
    const x = 55 + n * 80;
    return light(x, edge + 4, 46, 34, '#ffd58a', 0.75) + ellipse(x, edge + 8, 15, 8, '#fff0c4');
  }).join('');
  // The beams come before the curtains, so they light the back cloth and the floor but not the
  // velvet. The lowest rectangle is as high as the whole picture, and what hangs over its foot is
  // not seen. The lamps follow it, as their glow falls on it.
  return (
    wash([0, '#7a1440'], [0.4, '#b8284c'], [0.74, '#c83a4a'], [1, '#5a1236']) +
    group(folds(0, 0, WIDTH, floor, 13, '#c22f5a'), undefined, { opacity: 0.6 }) +
    rays(HERO, '#ffe9a8', 0.4) +
    light(MIDDLE, HERO, 430, 520, '#ffd98a', 0.85) +
    boards.define +
    rect(0, floor, WIDTH, edge - floor, boards.fill) +
    planks +
    rect(0, floor - 14, WIDTH, 30, '#1d0a1c', 0, { 'fill-opacity': 0.35 }) +
    light(MIDDLE, 1400, 360, 110, '#ffe0a8', 0.75) +
    beam(40, 130, MIDDLE + 40, 1440, 190, '#ffdca6', 0.36) +
    beam(WIDTH - 40, 130, MIDDLE - 40, 1440, 190, '#ffdca6', 0.36) +
    bothSides(curtain) +
    rect(0, edge, WIDTH, 26, '#e0a94a') +
    rect(0, edge, WIDTH, 6, '#ffe6a6') +
    rect(0, edge + 26, WIDTH, HEIGHT, '#8a1c44') +
    lamps +
    vignette('#4a0a34', 0.3)
  );
}

/** One storey after the other of a house that is being built, with scaffolding before it. */
function carcass(x: number, foot: number, wide: number, storeys: number, colour: string, seed: number): Svg {
  const roll = dice(seed);
  const tall = 62;
  // Storeys are counted down from the roof but the height is reckoned from the foot: seven storeys
  // of 62 on 1430 put the roof at 996.
  const top = foot - storeys * tall;
  // The bays are near 44 wide but have to fill the house: 190 gives 4 bays of 47.5, and 200 gives
  // 5 of 40. A width below 22 would round to no bay at all and divide by zero; the calls in site
  // use 120 and more.
  const bays = Math.round(wide / 44);
  const each = wide / bays;
  const rooms = Array.from({ length: storeys }, (_, storey) =>
    Array.from({ length: bays }, (_, bay) => {
      // About three rooms in ten are lit. A lit room rolls once more for its brightness and a dark
      // one does not, so another share here changes the pattern of all the rooms after it.
      const lit = roll() < 0.3;
      return rect(x + bay * each + 5, top + storey * tall + 9, each - 10, tall - 16, lit ? '#ffca7a' : '#ffffff', 0, {
        'fill-opacity': lit ? 0.5 + roll() * 0.4 : 0.05,
      });
    }).join(''),
  ).join('');
  // One rod more than there are bays, so that both ends have one. They stand 54 and 34 above the
  // roof by turns, and as each is 58 long, they end 4 and 24 below it.
  const rods = Array.from({ length: bays + 1 }, (_, n) =>
    rect(x + n * each - 2, top - (n % 2 ? 34 : 54), 4, 58, shade(colour, 1.25)),
  ).join('');
  return (
    rect(x, top, wide, foot - top, colour) +
    rect(x, top, 8, foot - top, shade(colour, 1.3)) +
    Array.from({ length: storeys }, (_, n) => rect(x - 5, top + n * tall, wide + 10, 7, shade(colour, 1.2))).join('') +
    rooms +
    rods
  );
}

/** A tower crane; its arm reaches to the right. */
function crane(x: number, foot: number, top: number, reach: number, colour: string): Svg {
  const lattice: Svg[] = [];
  // Braces of 26 go on while their upper end is above the foot, so the last may pass it by less
  // than 26. For the crane that runs from 830 to 1420 it goes from 1402 to 1428, and the ground
  // painted later from 1424 covers its end.
  for (let y = top + 26; y < foot; y += 26) {
    lattice.push(
      stroke(
        [
          [x - 9, y],
          [x + 9, y + 26],
        ],
        colour,
        3,
      ),
    );
  }
  // The zigzag starts 70 to the left, over the short arm that bears the weight, and goes on to the
  // reach. Each step of 24 climbs 16 to its middle and comes down again, so one step joins the
  // next.
  for (let far = -70; far < reach; far += 24) {
    lattice.push(
      stroke(
        [
          [x + far, top],
          [x + far + 12, top - 16],
          [x + far + 24, top],
        ],
        colour,
        3,
      ),
    );
  }
  // The load hangs at 0.72 of the reach. With a reach of 210 that is 151 from the mast.
  const cable = x + reach * 0.72;
  return (
    rect(x - 11, top - 12, 5, foot - top, colour) +
    rect(x + 6, top - 12, 5, foot - top, colour) +
    rect(x - 74, top - 2, reach + 76, 6, colour) +
    rect(x - 66, top - 17, reach + 50, 4, colour) +
    lattice.join('') +
    rect(x - 76, top - 4, 40, 30, colour, 3) +
    polygon(
      [
        [x - 9, top - 14],
        [x + 9, top - 14],
        [x, top - 74],
      ],
      colour,
    ) +
    stroke(
      [
        [x - 66, top - 12],
        [x, top - 72],
        [x + reach * 0.8, top - 14],
      ],
      colour,
      2.5,
    ) +
    rect(cable - 1.5, top, 3, 120, colour) +
    rect(cable - 24, top + 118, 48, 12, colour) +
    light(x, top - 76, 22, 22, '#ff6a5a', 0.9) +
    circle(x, top - 76, 4, '#ffd0c0')
  );
}

/** A building site in the early sun: frames of houses, cranes, and a deck in front. */
export function site(): Svg {
  const deck = 1500;
  const wood = gradient([
    [0, '#e8a060'],
    [1, '#a0603c'],
  ]);
  // Eleven seams, 84 apart at the deck's far edge and 138 apart at the foot of the picture. The
  // sixth, n = 5, is upright, and the rest fan out from it like the planks of the theatre.
  const seams = Array.from({ length: 11 }, (_, n) =>
    stroke(
      [
        [MIDDLE + (n - 5) * 84, deck],
        [MIDDLE + (n - 5) * 138, HEIGHT],
      ],
      '#7a4028',
      4,
      { 'stroke-opacity': 0.6 },
    ),
  ).join('');
  const roll = dice(5);
  // Sixteen far blocks stand at steps of 48 and are 50 wide, so they overlap by 2 and fill the row
  // from -12 to 758. All end at 1430, with heights from 120 to 310. The height is rolled before
  // the colour.
  const far = Array.from({ length: 16 }, (_, n) => {
    const tall = 120 + roll() * 190;
    const colour = mix('#f0a070', '#e08a78', roll());
    return (
      rect(n * 48 - 12, 1430 - tall, 50, tall, colour) +
      rect(n * 48 - 12, 1430 - tall, 5, tall, '#ffc78a', 0, { 'fill-opacity': 0.5 })
    );
  }).join('');
  // The sun comes before the far blocks, so it rises behind them. The cranes come before the
  // frames of houses, and the two inner houses overlap the outer ones by 10. The strip of ground
  // from 1424 then hides the feet at 1430, and the deck from 1500 hides the end of that strip.
  return (
    wash(
      [0, '#2a6fc8'],
      [0.2, '#4f9fe0'],
      [0.42, '#9fd0e8'],
      [0.58, '#ffe0a0'],
      [0.68, '#ffc060'],
      [0.75, '#ffd88a'],
      [1, '#ffd88a'],
    ) +
    rays(HERO, '#fff6c8', 0.5) +
    light(MIDDLE, 1080, 520, 480, '#fff0b0', 0.9) +
    circle(MIDDLE, 1180, 92, '#fff0b8') +
    group(
      blurred(
        ellipse(120, 690, 210, 16, '#ff9f8a') +
          ellipse(640, 800, 230, 18, '#ffb083') +
          ellipse(230, 985, 260, 14, '#ffd0a0') +
          ellipse(600, 1060, 200, 10, '#ffe0b0'),
        9,
      ),
      undefined,
      { opacity: 0.55 },
    ) +
    far +
    mirrored(WIDTH, crane(120, 1420, 640, 210, '#e8902a')) +
    crane(86, 1420, 830, 190, '#f0a030') +
    carcass(-40, 1430, 190, 7, '#b0627a', 11) +
    carcass(596, 1430, 200, 9, '#a05a78', 12) +
    carcass(140, 1430, 120, 3, '#d08074', 13) +
    carcass(486, 1430, 120, 4, '#cc7a74', 14) +
    light(MIDDLE, 1420, 480, 130, '#ffb46a', 0.5) +
    rect(0, 1424, WIDTH, 90, '#a05a50') +
    wood.define +
    rect(0, deck, WIDTH, HEIGHT - deck, wood.fill) +
    seams +
    rect(0, deck, WIDTH, 7, '#f0a763', 0, { 'fill-opacity': 0.75 }) +
    light(MIDDLE, 1560, 330, 70, '#ffd79a', 0.4) +
    vignette('#4a2a5c', 0.25)
  );
}

/** A long banner from the roof, with a star on it. */
function pennant(x: number, y: number, high: number, colour: string): Svg {
  const cloth = gradient(
    [
      [0, shade(colour, 1.2)],
      [0.45, colour],
      [1, shade(colour, 0.6)],
    ],
    'right',
  );
  const half = 42;
  // The rod sticks out 8 on either side of the cloth. The foot is cut to two points, with the
  // notch 34 higher: a banner of 300 from 720 ends at 1020 at its sides and at 986 in the middle,
  // with its star at 840.
  return (
    cloth.define +
    rect(x - half - 8, y - 8, 2 * half + 16, 10, '#d9a545', 5) +
    path(`M${x - half} ${y}H${x + half}V${y + high}L${x} ${y + high - 34}L${x - half} ${y + high}Z`, cloth.fill, {
      stroke: '#f0c063',
      'stroke-width': 4,
    }) +
    polygon(starPoints(x, y + high * 0.4, 26, 12), '#ffd978')
  );
}

/** An arena at night: full stands, banners and floodlights about a ring of light. */
/** The nearest seats of the arena, seen from behind: heads in the shade, with the floodlights on their hair. */
function onlookers(): Svg {
  const [hair, cloth] = [
    ['#2b211d', '#8a4a2c', '#c98a3c', '#3a2a5a', '#1f1a2a', '#a8402c', '#5a3a28'],
    ['#e0506a', '#2f8fe0', '#f2a83a', '#3fb57c', '#8f6ae0', '#e8e2f2', '#e0703a'],
  ];
  const inShade = (colour: string): string => mix(colour, '#18206a', 0.42);
  // Everything about a head follows from n, without dice. For n = 3 it takes the fourth hair
  // colour, the third cloth (9 % 7 = 2) and style 3. Steps of 3 through seven cloths reach all of
  // them before one comes again, so neighbours differ.
  const one = (x: number, y: number, n: number, size: number): Svg => {
    const ink = { stroke: '#120c38', 'stroke-width': 5, 'stroke-linejoin': 'round' } as const;
    const [top, coat] = [inShade(hair[n % 7]), inShade(cloth[(n * 3) % 7])];
    // 0 is a plain head, 1 has a knot on top, 2 wears a cap in the colour of its coat and 3 has a
    // bunch on each side. Knots are drawn before the head, which covers their inner part, and the
    // cap after it.
    const style = n % 4;
    return at(
      x,
      y,
      path('M-82 150V96Q-78 54 -30 48H30Q78 54 82 96V150Z', coat, ink) +
        rect(-17, 24, 34, 36, inShade('#c98a62'), 10) +
        (style === 1 ? circle(0, -54, 22, top, ink) : '') +
        (style === 3 ? circle(-42, 16, 16, top, ink) + circle(42, 16, 16, top, ink) : '') +
        ellipse(0, -4, 47, style === 2 ? 44 : 50, top, ink) +
        (style === 2 ? path('M-50 -8Q-46 -58 0 -58T50 -8Q0 6 -50 -8Z', coat, ink) : '') +
        path('M-36 -30Q-22 -48 4 -48', 'none', {
          stroke: '#cfdcff',
          'stroke-width': 7,
          'stroke-linecap': 'round',
          'stroke-opacity': 0.55,
        }) +
        path('M-70 88Q-66 66 -38 58', 'none', {
          stroke: '#cfdcff',
          'stroke-width': 6,
          'stroke-linecap': 'round',
          'stroke-opacity': 0.4,
        }),
      size,
    );
  };
  // The heads share out 840, which is 45 more than the picture on each side. Seven of them stand
  // from 15 to 735, so those at the ends are cut by the edge. Every second one sits 9 lower, and
  // from lets a row begin elsewhere in the colours.
  const row = (count: number, y: number, size: number, from: number): Svg =>
    Array.from({ length: count }, (_, n) =>
      one(((n + 0.5) / count) * (WIDTH + 90) - 45, y + (n % 2) * 9, n + from, size),
    ).join('');
  // The row behind is smaller and comes first, so the front row overlaps it. Both bodies reach
  // below 1750 and therefore show no lower edge.
  return row(7, 1646, 0.82, 3) + row(6, 1708, 1, 0);
}

/**
 * Stands, ring and floodlights of the arena, with the backs of the nearest onlookers across the
 * foot. Those come after the vignette, so it does not tint them.
 */
export function arena(): Svg {
  const roll = dice(23);
  const colours = ['#ff8f8f', '#ffd58a', '#9fd4ff', '#c9b2ff', '#ffffff', '#8fe0c0'];
  // From the highest tier at the back to the lowest in front, each ellipse is smaller and lies
  // deeper: half widths go from 820 to 520 and middles from 940 to 1240. Each covers the inside of
  // the one before it and leaves only a band with its seats, which makes the bowl.
  const tiers = Array.from({ length: 11 }, (_, tier) => {
    const share = tier / 10;
    const [wide, high, y] = [820 - share * 300, 300 - share * 130, 940 + share * 300];
    const ground = mix('#4a58d0', '#2f3aa8', share % 0.2 > 0.09 ? 1 : 0.4);
    const seats = Array.from({ length: 84 }, (_, n) => {
      // Evenly across the picture, not along the curve.
      const angle = Math.PI + Math.acos(1 - (2 * (n + 0.5)) / 84);
      // The angle runs from half a turn to a full one, where the sine is negative, so the seats
      // follow the upper half of the ellipse. The 15 brings them down from its rim onto the band.
      const [px, py] = [MIDDLE + Math.cos(angle) * wide * 0.98, y + Math.sin(angle) * high + 15];
      const size = 7 + share * 2;
      // One seat in ten or so stays empty and uses one roll, while a taken one uses four. The head
      // is moved by up to 7 and the back below it is not, so the rows look less regular. roll()
      // has to stay below 1 for the index to fit the six colours.
      return roll() < 0.9
        ? circle(px + roll() * 7, py, size, mix('#3a46b4', colours[Math.floor(roll() * 6)], 0.5 + roll() * 0.4)) +
            rect(px - size, py + size * 0.8, size * 2, 16, '#2a349c', 5)
        : '';
    }).join('');
    return ellipse(MIDDLE, y, wide, high, ground) + seats;
  }).join('');
  const mast = (x: number, y: number): Svg =>
    rect(x - 5, y, 10, 330, '#2b3278') +
    rect(x - 62, y - 50, 124, 74, '#343c8c', 8) +
    [0, 1, 2, 3, 4, 5]
      .map((n) => {
        // Two rows of three lamps: the remainder of n gives the column and the whole part the row.
        // Lamp 4 is thus the middle one of the lower row, at x and y + 4.
        const [px, py] = [x - 38 + (n % 3) * 38, y - 30 + Math.floor(n / 3) * 34];
        return light(px, py, 44, 44, '#dff0ff', 0.8) + circle(px, py, 13, '#ffffff');
      })
      .join('');
  const ground = gradient(
    [
      [0, '#dfe6ff'],
      [0.45, '#8a9cff'],
      [1, '#4050c8'],
    ],
    'radial',
  );
  // Three ellipses, each a little lower and smaller than the last, give the ring a gold rim and a
  // dark side. The beams start at the 64, 560 of the masts. The banners are written out one by one
  // and not mirrored, because red and blue change places between the two sides.
  return (
    wash([0, '#1a2a8a'], [0.3, '#2f4cc4'], [0.5, '#6a6cf0'], [1, '#24309a']) +
    stars(9, 60, 620) +
    light(MIDDLE, HERO + 60, 520, 420, '#c8b8ff', 0.8) +
    tiers +
    ground.define +
    ellipse(MIDDLE, 1440, 560, 210, '#e2ab4d') +
    ellipse(MIDDLE, 1446, 548, 206, '#171b55') +
    ellipse(MIDDLE, 1452, 520, 190, ground.fill) +
    ellipse(MIDDLE, 1452, 330, 112, 'none', { stroke: '#ffd978', 'stroke-width': 5, 'stroke-opacity': 0.55 }) +
    ellipse(MIDDLE, 1452, 120, 40, 'none', { stroke: '#ffd978', 'stroke-width': 4, 'stroke-opacity': 0.45 }) +
    bothSides(mast(64, 560)) +
    beam(64, 560, MIDDLE + 30, 1450, 210, '#cfdcff', 0.4) +
    beam(WIDTH - 64, 560, MIDDLE - 30, 1450, 210, '#cfdcff', 0.4) +
    pennant(56, 720, 300, '#c9314f') +
    pennant(168, 790, 220, '#2f73d8') +
    pennant(WIDTH - 168, 790, 220, '#c9314f') +
    pennant(WIDTH - 56, 720, 300, '#2f73d8') +
    vignette('#0e1460', 0.35) +
    onlookers()
  );
}

/** Gold in bars, from the left wall to the middle. */
function bullion(x: number, foot: number, rows: number): Svg {
  const face = gradient([
    [0, '#ffe391'],
    [0.4, '#f2b63c'],
    [1, '#a8661c'],
  ]);
  // px and py are the upper left corner of a box of 88 by 32; the top of the bar is 9 narrower at
  // each end.
  const bar = (px: number, py: number): Svg =>
    polygon(
      [
        [px + 9, py],
        [px + 79, py],
        [px + 88, py + 32],
        [px, py + 32],
      ],
      face.fill,
      { stroke: '#7d4713', 'stroke-width': 2.5, 'stroke-linejoin': 'round' },
    ) + rect(px + 16, py + 4, 56, 4, '#fff6cc', 2, { 'fill-opacity': 0.8 });
  // The lowest row has as many bars as there are rows, and each row above has one fewer and starts
  // half a step further in. Steps of 92 and 33 leave gaps of 4 and 1 between bars of 88 by 32.
  // Four rows make ten bars and a pile 364 wide, which grows upwards from foot.
  return (
    face.define +
    Array.from({ length: rows }, (_, row) =>
      Array.from({ length: rows - row }, (_, n) => bar(x + n * 92 + row * 46, foot - (row + 1) * 33)).join(''),
    ).join('')
  );
}

/** A strong room, whose round door stands open on golden light. */
export function vault(): Svg {
  const y = HERO;
  const steel = gradient(
    [
      [0, '#b9cbe6'],
      [0.35, '#6f86ad'],
      [0.65, '#3c5079'],
      [1, '#1d2c4e'],
    ],
    'across',
  );
  const inside = gradient(
    [
      [0, '#fff3c0'],
      [0.35, '#ffcf5e'],
      [0.75, '#ef9a35'],
      [1, '#b8602a'],
    ],
    'radial',
  );
  const roll = dice(31);
  // Safes of 90 by 76 at steps of 96 and 82 leave 6 of the dark wall between them. Seventeen rows
  // end at 1364, just behind the floor that starts at 1360.
  const safes = Array.from({ length: 17 }, (_, row) =>
    Array.from({ length: 8 }, (_, column) => {
      const [px, py] = [column * 96 - 8, row * 82 - 24];
      const colour = mix('#3a5aa0', '#4f78c4', roll());
      return (
        rect(px, py, 90, 76, shade(colour, 0.6), 8) +
        rect(px, py, 88, 73, shade(colour, 1.12), 8) +
        rect(px + 3, py + 3, 84, 70, colour, 6) +
        circle(px + 45, py + 40, 9, '#c79a4a') +
        circle(px + 44, py + 38, 6, '#f0cc7e') +
        rect(px + 26, py + 14, 38, 8, '#8ea3c8', 2, { 'fill-opacity': 0.5 })
      );
    }).join(''),
  ).join('');
  // Twenty bolts at every 18 degrees. Their distance of 305 is the middle of the steel ring, which
  // lies between the circles of 280 and 330 below, so it has to change with them.
  const bolts = Array.from({ length: 20 }, (_, n) => {
    const angle = (n / 20) * 2 * Math.PI;
    const [px, py] = [MIDDLE + Math.cos(angle) * 305, y + Math.sin(angle) * 305];
    return circle(px + 2, py + 3, 13, '#16213f') + circle(px, py, 12, '#8fa5cc') + circle(px - 3, py - 3, 5, '#e6efff');
  }).join('');
  const floor = gradient([
    [0, '#c98a3c'],
    [0.35, '#e8b45a'],
    [1, '#8a5426'],
  ]);
  // The door frame is made of full circles, each smaller than the last, so only rings of them stay
  // in sight. The gold inside is clipped at 268 to stay within the opening. Each pile in front is
  // about 491 wide after scaling and starts 96 outside the picture, the right one turned by
  // scale(-1 1), so their lowest rows overlap a little at the middle.
  return (
    wash([0, '#24407c'], [1, '#1c3266']) +
    safes +
    group(blurred(circle(MIDDLE, y + 22, 345, '#070c1e'), 22), undefined, { opacity: 0.8 }) +
    steel.define +
    circle(MIDDLE, y, 345, steel.fill) +
    circle(MIDDLE, y, 334, '#2b3c66') +
    circle(MIDDLE, y, 330, steel.fill) +
    circle(MIDDLE, y, 280, '#121b38') +
    bolts +
    inside.define +
    circle(MIDDLE, y, 270, inside.fill) +
    clipped(
      circle(MIDDLE, y, 268, '#fff'),
      group(bullion(MIDDLE - 276, y + 292, 3) + bullion(MIDDLE, y + 292, 3), undefined, { opacity: 0.85 }) +
        light(MIDDLE, y - 20, 260, 260, '#fffbd8', 0.9),
    ) +
    circle(MIDDLE, y, 268, 'none', { stroke: '#ffe0a0', 'stroke-width': 5, 'stroke-opacity': 0.7 }) +
    rays(y, '#fff2b8', 0.45) +
    light(MIDDLE, y, 560, 620, '#ffb454', 0.3) +
    vignette('#0c1a44', 0.3) +
    floor.define +
    rect(0, 1360, WIDTH, HEIGHT - 1360, floor.fill) +
    light(MIDDLE, 1420, 460, 130, '#fff6c8', 0.95) +
    at(-96, 1640, bullion(0, 0, 4), 1.35) +
    at(WIDTH + 96, 1640, group(bullion(0, 0, 4), 'scale(-1 1)'), 1.35)
  );
}

/** A palm before the light, leaning to the right. */
export function palm(x: number, foot: number, high: number, colour: string): Svg {
  // The crown lies to the right of the foot by about a quarter of the height: a palm of 230 at 50,
  // 1196 has it at 109.8, 966. Trunk and leaves meet there.
  const [px, py] = [x + high * 0.26, foot - high];
  // A leaf is drawn to the right with its tip hanging down. Turned by more than 90 degrees it
  // would be upside down, so the three on the left are flipped first and hang down as well.
  const leaves = [-168, -140, -108, -72, -38, -8, 24].map((degrees) => {
    const reach = high * 0.42;
    return group(
      path(
        curve`M0 0Q${reach * 0.5} ${-reach * 0.3} ${reach} ${reach * 0.22}Q${reach * 0.5} ${reach * 0.02} 0 0Z`,
        colour,
      ),
      `translate(${px} ${py}) rotate(${degrees})${Math.abs(degrees) > 90 ? ' scale(1 -1)' : ''}`,
    );
  });
  // The trunk narrows from 21 at the foot to 10 at the crown and is drawn first, so that the
  // leaves cover its upper end.
  return (
    path(
      curve`M${x - 9} ${foot}Q${x + 2} ${foot - high * 0.6} ${px - 5} ${py}H${px + 5}Q${x + 18} ${foot - high * 0.5} ${x + 12} ${foot}Z`,
      colour,
    ) + leaves.join('')
  );
}

/** A ship at anchor, with lanterns. */
function anchored(x: number, y: number, size: number, colour: string): Svg {
  const sail = shade(colour, 1.22);
  // The origin is amidships on the upper edge of the hull, with the masts above it and 26 of hull
  // below. Sails and lanterns shrink with the size, so a small ship looks far off.
  return at(
    x,
    y,
    path('M-70 0H70L52 26H-50Z', colour) +
      rect(-3, -112, 6, 112, colour) +
      rect(-43, -84, 5, 84, colour) +
      path('M4 -106Q54 -66 52 -14H4Z', sail) +
      path('M-38 -80Q-6 -54 -8 -14H-38Z', sail) +
      [-44, -16, 12, 40].map((px) => light(px, 8, 12, 12, '#ffcf7a', 0.9) + circle(px, 8, 3, '#fff0c0')).join(''),
    size,
  );
}

/** A bay as the sun rises from the sea, seen from a jetty. */
export function bay(): Svg {
  const [horizon, jetty] = [1130, 1560];
  // The sun's middle is 60 above the horizon and its radius is 104, so the sea painted later
  // covers its lowest 44.
  const sun = { x: MIDDLE, y: horizon - 60 };
  const roll = dice(17);
  // Glints and swell share one dice and the glints are rolled first, so another number of glints
  // moves the swell too.
  const glints = Array.from({ length: 90 }, () => {
    const share = roll();
    // share is 0 at the horizon and 1 at the jetty, and the power of 1.4 crowds the glints towards
    // the horizon: 0.5 gives about 1301 and not 1353. Spread and size grow with share, so the
    // track of light widens towards the viewer from 40 to 230 on each side.
    const y = horizon + 8 + share ** 1.4 * (jetty - horizon);
    const spread = 40 + share * 190;
    const x = MIDDLE + (roll() - 0.5) * 2 * spread;
    return ellipse(x, y, 10 + share * 44 * roll() + 4, 1.6 + share * 3, '#fff3cf', {
      'fill-opacity': 0.2 + roll() * 0.5,
    });
  }).join('');
  const swell = Array.from({ length: 46 }, () => {
    const share = roll();
    return ellipse(roll() * WIDTH, horizon + 10 + share * 440, 20 + share * 70, 1.5 + share * 2.5, '#8fc8f0', {
      'fill-opacity': 0.1 + roll() * 0.14,
    });
  }).join('');
  const wood = gradient([
    [0, '#e0a468'],
    [1, '#8a5238'],
  ]);
  const lantern =
    rect(52, 1330, 12, 300, '#3b2a3c') +
    rect(52, 1330, 4, 300, '#8a6450') +
    light(58, 1318, 150, 150, '#ffb85e', 0.75) +
    rect(38, 1292, 40, 50, '#ffdf9a', 10) +
    rect(34, 1284, 48, 10, '#4a3140', 4) +
    rect(34, 1340, 48, 8, '#4a3140', 4);
  // The second wash is the sea. It turns from clear to solid between 0.6455 and 0.646 of the
  // height, which is 1130, the horizon, so it has to change with that number. It must follow the
  // sun and the hills, whose feet it covers, and come before swell, ships and jetty.
  return (
    wash([0, '#1f58b8'], [0.26, '#3f94dc'], [0.46, '#8ed0ee'], [0.58, '#ffd9a0'], [0.648, '#ffb36a'], [1, '#0c5a8a']) +
    rays(sun.y, '#fff4c0', 0.4) +
    light(sun.x, sun.y, 460, 460, '#fff2c0', 0.95) +
    circle(sun.x, sun.y, 104, '#fffbe0') +
    group(
      blurred(
        ellipse(170, 760, 210, 20, '#b8c6f0') +
          ellipse(610, 700, 170, 13, '#d8d8ff') +
          ellipse(540, 960, 260, 17, '#d8b8d0'),
        10,
      ),
      undefined,
      { opacity: 0.5 },
    ) +
    path('M-10 1134V1040Q60 1000 130 1030Q190 1010 250 1080Q300 1110 350 1134Z', '#5f9fc0') +
    path('M500 1134Q560 1090 620 1086Q690 1050 770 1060V1134Z', '#74b0c8') +
    wash([0.6455, '#5fd0e0', 0], [0.646, '#7fe0e0'], [0.72, '#2fb0d0'], [1, '#1170a8']) +
    swell +
    glints +
    path('M-10 1230Q70 1160 190 1190Q250 1206 290 1240Q140 1256 -10 1250Z', '#2a8a6a') +
    palm(50, 1196, 230, '#1f7a5c') +
    palm(118, 1192, 160, '#2a8f68') +
    anchored(640, 1196, 0.95, '#c8503f') +
    anchored(396, 1150, 0.42, '#8a6aa0') +
    wood.define +
    polygon(
      [
        [-40, jetty],
        [WIDTH + 40, jetty],
        [WIDTH + 40, HEIGHT],
        [-40, HEIGHT],
      ],
      wood.fill,
    ) +
    Array.from({ length: 10 }, (_, n) =>
      stroke(
        [
          [MIDDLE + (n - 4.5) * 88, jetty],
          [MIDDLE + (n - 4.5) * 124, HEIGHT],
        ],
        '#6a3a28',
        4,
        { 'stroke-opacity': 0.6 },
      ),
    ).join('') +
    rect(0, jetty, WIDTH, 6, '#c99a72', 0, { 'fill-opacity': 0.7 }) +
    bothSides(lantern) +
    vignette('#0a3f78', 0.25)
  );
}

/** Lamps on a cord between two points. */
function fairyLights(from: number, to: number, y: number, sag: number, count: number): Svg {
  const colours = ['#ffd98a', '#ffb1a0', '#fff2c8', '#a9e0ff'];
  // 4 * share * (1 - share) is 0 at both ends and 1 halfway, so the cord hangs lowest in the
  // middle, by the full sag. With y at 560 and a sag of 120 it is at 650 after a quarter and at
  // 680 halfway.
  const height = (share: number): number => y + sag * 4 * share * (1 - share);
  // Twenty-five points make 24 short straight pieces, enough to look like a curve. The lamps take
  // their height from the same function and so stay on the cord.
  const cord = Array.from({ length: 25 }, (_, n) => [from + ((to - from) * n) / 24, height(n / 24)] as const);
  return (
    stroke(cord, '#141a40', 2.5) +
    Array.from({ length: count }, (_, n) => {
      // The half keeps lamps off the two ends: nine of them hang from 1/18 to 17/18 of the way.
      // Each is 9 below the cord with a radius of 7, so a little of the night shows between.
      const share = (n + 0.5) / count;
      const [px, py] = [from + (to - from) * share, height(share) + 9];
      const colour = colours[n % colours.length];
      return light(px, py, 36, 36, colour, 0.75) + circle(px, py, 7, mix(colour, '#ffffff', 0.5));
    }).join('')
  );
}

/** A garden under the stars, with lamps in the trees and a lit lawn. */
export function garden(): Svg {
  // One dice serves blossoms and tree lamps. The blossoms are worked out before the return and
  // take the first rolls although they are painted near the end; the trees follow in the order of
  // the chain.
  const roll = dice(29);
  /** By the middle of its foot. */
  const standing = (name: string, x: number, foot: number, size: number): Svg =>
    raised(icon(name, x - size / 2, foot - size, size), 9, '#1a1050');
  const glowing = (x: number, foot: number, size: number): Svg =>
    standing('deciduous-tree', x, foot, size) +
    Array.from({ length: 9 }, () => {
      // Lamps stay within the crown: up to a third of the tree's size to either side and from 0.45
      // to 0.9 of it above the foot. For a tree of 210 that is 69 aside and 94.5 to 189 up.
      const [px, py] = [x + (roll() - 0.5) * 0.66 * size, foot - size * (0.45 + roll() * 0.45)];
      return light(px, py, 20, 20, '#ffe3a0', 0.95) + circle(px, py, 4, '#fff6d8');
    }).join('');
  const lawn = gradient([
    [0, '#5fc07a'],
    [0.4, '#37a078'],
    [1, '#1c6a70'],
  ]);
  const blossoms = Array.from({ length: 70 }, () => {
    const side = roll() < 0.5 ? -1 : 1;
    const y = 1480 + roll() * 270;
    // The middle is left free, by 190 on each side at 1480 and by 257.5 at the foot of the
    // picture, and a blossom lies up to 260 beyond that. Its radius grows from 5 to 13 on the same
    // way down, so the near ones are larger.
    const x = MIDDLE + side * (190 + (y - 1480) * 0.25 + roll() * 260);
    const colour = ['#ff9fb8', '#ffd98a', '#c7b0ff', '#ffffff'][Math.floor(roll() * 4)];
    const r = 5 + ((y - 1480) / 270) * 8;
    // Five petals around the middle: 1.257 is a fifth of a full turn in radians. All parts are
    // shares of r, and the green disc goes first, as the leaves beneath.
    return (
      circle(x, y + r, r * 1.3, '#2a8a68') +
      [0, 1, 2, 3, 4]
        .map((n) => circle(x + Math.cos(n * 1.257) * r * 0.7, y + Math.sin(n * 1.257) * r * 0.7, r * 0.55, colour))
        .join('') +
      circle(x, y, r * 0.42, '#ffe9a0')
    );
  }).join('');
  // The row of trees at the back has its feet at 1324 or 1336, and the lawn painted after it hides
  // them. The fountain and the two large trees stand on the lawn and so come later. The cords hang
  // in front of the trees, and the two upper ones overlap between 350 and 400.
  return (
    wash([0, '#2b2a86'], [0.3, '#5142b0'], [0.55, '#a05cc0'], [0.7, '#ff9a9a'], [1, '#5a4aa0']) +
    stars(21, 130, 1000) +
    light(MIDDLE, HERO, 470, 520, '#ffd9a8', 0.75) +
    [1, 2, 3, 4, 5].map((n) => glowing(n * 125, 1336 - (n % 2) * 12, 210)).join('') +
    lawn.define +
    path('M-10 1330Q375 1270 760 1330V1760H-10Z', lawn.fill) +
    path('M318 1304H432Q470 1480 690 1760H60Q280 1480 318 1304Z', '#ffd0a0', { 'fill-opacity': 0.85 }) +
    path('M318 1304H326Q292 1480 84 1760H60Q280 1480 318 1304Z', '#ffd9a8', { 'fill-opacity': 0.4 }) +
    light(MIDDLE, 1430, 380, 130, '#ffd89a', 0.75) +
    standing('fountain', MIDDLE, 1420, 210) +
    glowing(64, 1440, 370) +
    glowing(690, 1440, 380) +
    fairyLights(-20, 400, 560, 120, 9) +
    fairyLights(350, 780, 540, 130, 9) +
    fairyLights(-20, 770, 690, 190, 14) +
    blossoms +
    vignette('#1c1458', 0.35)
  );
}
