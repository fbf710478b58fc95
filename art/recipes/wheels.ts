import { founders } from '../people/cast.ts';
import { company } from '../people/sideBySide.ts';
import { mix, palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { moulded, raised, tile } from '../paint/moulded.ts';
import { blossom } from '../scenery/party.ts';
import { page, pageGround } from '../windows/pageGround.ts';
import {
  circle,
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
import { bar, field, glow, iconPicture } from '../paint/widgets.ts';
import { coinStack } from '../paint/sceneParts.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { width: WIDTH, height: HEIGHT } = page;
const MIDDLE: Point = [345, 358];
const DISC = 536;
const GOLD = '#ffd86b';

// ── What the disc is made of ──

const onCircle = ([x, y]: Point, radius: number, degrees: number): Point => {
  const angle = ((degrees - 90) * Math.PI) / 180;
  return [x + radius * Math.cos(angle), y + radius * Math.sin(angle)];
};

interface Disc {
  rim: string;
  sectors: readonly string[];
  /** What turns in the middle. */
  hub: string;
}

/** Ten sectors, the first around the pointer. */
const disc = ({ rim, sectors, hub }: Disc): Recipe =>
  picture(DISC, DISC, () => {
    const c: Point = [DISC / 2, DISC / 2];
    const reach = 244;
    const fields = Array.from({ length: 10 }, (_, place) => {
      const [from, to] = [onCircle(c, reach, 36 * place - 18), onCircle(c, reach, 36 * place + 18)];
      const colour = sectors[place % sectors.length];
      const sector = `M${c.join(' ')} L${from.join(' ')} A${reach} ${reach} 0 0 1 ${to.join(' ')} Z`;
      return path(sector, colour, { stroke: shade(GOLD, 0.92), 'stroke-width': 3.5 });
    });
    const bulbs = Array.from({ length: 30 }, (_, n) => {
      const at = onCircle(c, 255, 12 * n + 6);
      return (
        circle(...at, 9.5, n % 2 ? '#fff3b0' : '#ffb52e', soft(0.35)) + circle(...at, 6.5, n % 2 ? '#fffbe6' : GOLD)
      );
    });
    const shine = gradient(
      [
        [0, '#ffffff', 0.6],
        [0.6, '#ffffff', 0],
        [0.9, shade(rim, 0.5), 0.16],
        [1, shade(rim, 0.4), 0.5],
      ],
      'radial',
    );
    return [
      shine.define,
      moulded(circle(...c, 267, shade(GOLD, 0.96)), 7, '#7a3300'),
      moulded(circle(...c, 261, rim), 5, shade(rim, 0.3)),
      ...fields,
      circle(...c, reach, shine.fill),
      ...bulbs,
      raised(moulded(circle(...c, 68, GOLD), 7, '#7a3300'), 9),
      moulded(circle(...c, 54, rim), 7, shade(rim, 0.3)),
      raised(icon(hub, c[0] - 40, c[1] - 40, 80), 4),
    ].join('');
  });

const pointer = (colour: string): Recipe =>
  picture(76, 92, () => {
    const drop = 'M38 90 L10 42 A29 29 0 1 1 66 42 Z';
    return (
      moulded(path(drop, GOLD, { stroke: GOLD, 'stroke-width': 4, 'stroke-linejoin': 'round' }), 5, '#7a3300') +
      moulded(path('M38 80 L15 40 A24 24 0 1 1 61 40 Z', colour), 6, shade(colour, 0.3)) +
      raised(moulded(circle(38, 33, 13, '#fff6d6'), 4, '#7a3300'), 3)
    );
  });

// ── Where each wheel stands ──

const soft = (opacity: number) => ({ 'fill-opacity': opacity });

const ground = (top: string, bottom: string, things: () => Svg, hasWheel = true): Recipe =>
  pageGround(top, bottom, () => {
    if (!hasWheel) return things();
    const light = gradient(
      [
        [0, '#ffffff', 0.5],
        [1, '#ffffff', 0],
      ],
      'radial',
    );
    const shadow = ellipse(MIDDLE[0], 634, 210, 18, '#000000', soft(0.2));
    return light.define + things() + circle(...MIDDLE, 340, light.fill) + shadow;
  });

/** Stripes that run from the middle of the wheel to the edges. */
const rays = (colour: string, count: number, opacity: number): Svg =>
  Array.from({ length: count }, (_, n) => {
    const turn = 360 / count;
    return polygon(
      [MIDDLE, onCircle(MIDDLE, 900, turn * n), onCircle(MIDDLE, 900, turn * (n + 0.5))],
      colour,
      soft(opacity),
    );
  }).join('');

/** The cloth along the upper edge of a tent or a shop. Its stripes are close, for the title lies on them. */
const awning = (colour: string): Svg => {
  const strips = Array.from({ length: 12 }, (_, n) => {
    const x = n * 58;
    const strip = path(`M${x} -20 H${x + 58} V62 A29 24 0 0 1 ${x} 62 Z`, n % 2 ? colour : shade(colour, 0.84));
    return moulded(strip, 6, shade(colour, 0.25));
  });
  return raised(strips.join(''), 12);
};

const scattered = (seed: number, count: number, draw: (x: number, y: number, size: number) => Svg): Svg => {
  const roll = dice(seed);
  return Array.from({ length: count }, () => draw(roll() * WIDTH, roll() * 640, 0.4 + roll() * 0.6)).join('');
};

const lantern = (x: number, y: number, size: number): Svg =>
  rect(x + size / 2 - 1, 0, 2, y + 6, '#ffe3a3', 0, soft(0.6)) + icon('red-paper-lantern', x, y, size);

/** Prizes that lie about in the four corners around the wheel. */
const corners = ([a, b, c, d]: readonly [string, string, string, string]): Svg =>
  raised(icon(a, 10, 100, 104) + icon(b, 580, 108, 100) + icon(c, 2, 508, 122) + icon(d, 566, 506, 122), 9);

const fair = (): Svg =>
  rays('#ffffff', 20, 0.1) + awning('#c4203f') + corners(['coin', 'balloon', 'money-bag', 'coin']);

const feast = (): Svg => {
  const stars = scattered(7, 60, (x, y, size) =>
    polygon(starPoints(x, y, 5 * size, 1.6 * size, 4), '#fff3c4', soft(0.8)),
  );
  const roofs = Array.from({ length: 8 }, (_, n) => {
    const [x, y] = [n * 92 - 20, 560 + (n % 3) * 26];
    return path(
      `M${x - 14} ${y + 14} Q${x + 46} ${y - 8} ${x + 46} ${y - 34} Q${x + 46} ${y - 8} ${x + 106} ${y + 14} V900 H${x - 14} Z`,
      '#2b1a57',
      soft(0.75),
    );
  });
  return [
    stars,
    blossom(62, 506, 66, '#ffb36b', '#ffe27a'),
    blossom(632, 506, 66, '#ff8fc4', '#ffffff'),
    ...roofs,
    lantern(18, 96, 84),
    lantern(104, 98, 50),
    lantern(604, 150, 70),
  ].join('');
};

const workshop = (): Svg => {
  const tiles = Array.from({ length: 12 * 16 }, (_, n) =>
    rect(
      (n % 12) * 58 + 2,
      Math.floor(n / 12) * 58 + 2,
      54,
      54,
      '#ffffff',
      8,
      soft((n + Math.floor(n / 12)) % 2 ? 0.05 : 0.11),
    ),
  );
  const shelf = (x: number, y: number): Svg => raised(moulded(rect(x, y, 150, 20, '#b8743f', 6), 5), 8);
  return [
    ...tiles,
    shelf(-14, 200),
    shelf(556, 204),
    shelf(-14, 622),
    shelf(556, 622),
    corners(['robot', 'teddy-bear', 'nesting-dolls', 'yo-yo']),
  ].join('');
};

const cave = (): Svg => {
  const crystal = (x: number, high: number, wide: number, colour: string): Svg =>
    polygon(
      [
        [x, HEIGHT],
        [x, HEIGHT - high],
        [x + wide / 2, HEIGHT - high - wide],
        [x + wide, HEIGHT - high],
        [x + wide, HEIGHT],
      ],
      colour,
      soft(0.75),
    ) +
    polygon(
      [
        [x, HEIGHT],
        [x, HEIGHT - high],
        [x + wide / 2, HEIGHT - high - wide],
        [x + wide / 2, HEIGHT],
      ],
      '#ffffff',
      soft(0.2),
    );
  const roll = dice(23);
  const crystals = Array.from({ length: 14 }, (_, n) => {
    const toEdge = Math.abs(n - 6.5) / 6.5;
    return crystal(n * 52 - 20, 190 + 190 * toEdge + roll() * 60, 62, ['#b98cff', '#7fd6ff', '#ff9ee0'][n % 3]);
  });
  const sparks = scattered(3, 26, (x, y, size) =>
    polygon(starPoints(x, y, 11 * size, 3 * size, 4), '#ffffff', soft(0.7)),
  );
  return [rays('#ffffff', 16, 0.06), ...crystals, sparks, corners(['gem-stone', 'crown', 'gem-stone', 'ring'])].join(
    '',
  );
};

/** A dress and a jacket in the shop's windows, each on its stand, by the middle of its foot. */
const onForm = (x: number, foot: number, colour: string, outline: string, shaded: string, more: Svg): Svg => {
  const line = { stroke: shade(colour, 0.34), 'stroke-width': 3, 'stroke-linejoin': 'round' };
  return group(
    ellipse(4, 0, 36, 7, '#5a1c34', soft(0.3)) +
      rect(-3, -40, 6, 40, '#c98d4f', 2, line) +
      ellipse(0, -1, 24, 6, '#c98d4f', line) +
      circle(0, -142, 9, '#e9bd86', line) +
      path(outline, colour, line) +
      path(shaded, shade(colour, 0.74)) +
      more,
    `translate(${x} ${foot})`,
  );
};

const arcade = (): Svg => {
  const windows = Array.from({ length: 5 }, (_, n) => {
    const x = n * 140 - 4;
    return rect(x, 92, 126, 470, '#ffffff', 14, soft(0.2)) + rect(x + 10, 104, 106, 446, '#fff6ea', 10, soft(0.2));
  });
  const dress = onForm(
    62,
    236,
    '#4f8fe8',
    'M-17 -134Q0 -120 17 -134L25 -106Q12 -94 15 -82L46 -26Q0 -10 -46 -26L-15 -82Q-12 -94 -25 -106Z',
    'M17 -134L25 -106Q12 -94 15 -82L46 -26Q28 -18 10 -18Q16 -60 4 -84Q10 -104 8 -127Z',
    path('M-16 -86Q0 -78 16 -86L15 -79Q0 -71 -15 -79Z', '#ffd35c') +
      path('M-18 -72L-34 -32', 'none', { stroke: '#cfe4ff', 'stroke-width': 4, 'stroke-linecap': 'round' }),
  );
  const jacket = onForm(
    628,
    236,
    '#7a56c8',
    'M-16 -134L-38 -124L-44 -50L-32 -48L-30 -30H30L32 -48L44 -50L38 -124L16 -134L0 -100Z',
    'M16 -134L38 -124L44 -50L32 -48L30 -30H4L2 -98Z',
    path('M-12 -132L0 -98L12 -132Q0 -126 -12 -132Z', '#ffffff') +
      path('M-3 -124H3L5 -106L0 -98L-5 -106Z', '#f0425c') +
      [-82, -64].map((y) => circle(4, y, 2.6, '#ffd35c')).join(''),
  );
  // They have found something, and stand before the wheel's foot.
  const customers = company(674, [
    [{ ...founders[5], mood: 'beams', gesture: undefined, holds: 'shopping-bags', aside: 24, turn: 0.9 }, 78, 0.44],
    [{ ...founders[2], mood: 'laughs', gesture: undefined, holds: 'wrapped-gift', aside: 24, turn: -0.9 }, 612, 0.44],
  ]);
  return [...windows, dress, jacket, awning('#d9486a'), customers].join('');
};

/** A vault with a machine in front of it: the frame for ten prizes, the slit for the coin, and the foot. */
const machine = (): Svg => {
  const metal = gradient([
    [0, '#ffe9a0'],
    [0.5, '#f2b632'],
    [1, '#b87413'],
  ]);
  const bolts = Array.from({ length: 14 }, (_, n) => {
    const [x, y] = onCircle([345, 120], 250, n * 26);
    return circle(x, y, 9, '#ffffff', soft(0.14));
  });
  return [
    metal.define,
    rays('#ffe9a0', 18, 0.08),
    circle(345, 120, 278, '#ffffff', soft(0.05)),
    ...bolts,
    icon('crown', 520, 20, 120),
    icon('coin', 470, 110, 74),
    icon('gem-stone', 600, 118, 70),
    raised(moulded(rect(8, 190, 674, 384, metal.fill, 30), 9, '#6b2a00'), 12),
    rect(30, 208, 630, 344, '#8d4b0a', 22),
    rect(34, 212, 622, 336, '#6a1638', 18),
    rect(34, 212, 622, 40, '#000000', 18, soft(0.2)),
    rect(176, 338, 338, 84, '#3c0a20', 16),
    icon('money-bag', 305, 340, 80),
    icon('sparkles', 226, 350, 58),
    icon('sparkles', 406, 350, 58),
    coinStack(40, 872, 8, 46) + coinStack(112, 886, 4, 46) + coinStack(650, 872, 7, 46) + coinStack(578, 886, 4, 46),
    raised(moulded(rect(150, 570, 390, 280, metal.fill, 26), 9, '#6b2a00'), 10, '#2a0414'),
    icon('gem-stone', 60, 648, 62) + icon('crown', 572, 650, 86),
    [196, 494]
      .map((x) => moulded(circle(x, 698, 26, '#ffe9a0'), 5, '#8d4b0a') + icon('star', x - 20, 678, 40))
      .join(''),
    ...[0, 1, 2].map((n) =>
      stroke(
        [
          [321, 604 + n * 20],
          [345, 618 + n * 20],
          [369, 604 + n * 20],
        ],
        '#8d4b0a',
        7,
        { 'stroke-opacity': 0.25 + n * 0.2 },
      ),
    ),
    rect(250, 676, 190, 44, '#8d4b0a', 22),
    rect(270, 690, 150, 16, '#2a0a16', 8),
  ].join('');
};

interface Face extends Disc {
  sky: readonly [top: string, bottom: string];
  scene: () => Svg;
}

const FACES: Record<string, Face> = {
  Coin: { sky: ['#ff8f5a', '#c4203f'], scene: fair, rim: '#d22f48', sectors: ['#fff6dc', '#ffbf57'], hub: 'coin' },
  Festival: {
    sky: ['#251a5e', '#8b3a8f'],
    scene: feast,
    rim: '#7a2fa0',
    sectors: ['#fff0f6', '#ffa6cb'],
    hub: 'carousel-horse',
  },
  Item: {
    sky: ['#5bd1b8', '#1f7f86'],
    scene: workshop,
    rim: '#17808a',
    sectors: ['#f4fff6', '#93dfb2'],
    hub: 'bullseye',
  },
  Recharge: {
    sky: ['#3d2a8c', '#7c4bd0'],
    scene: cave,
    rim: '#5a37b8',
    sectors: ['#f6f0ff', '#bda2f6'],
    hub: 'gem-stone',
  },
  Pay: {
    sky: ['#ffb37d', '#f0738b'],
    scene: arcade,
    rim: '#e0587a',
    sectors: ['#fff7ee', '#ffbf9c'],
    hub: 'shopping-bags',
  },
};

const wheels = (draw: (face: Face) => Record<string, Recipe>): Record<string, Recipe> =>
  Object.fromEntries(
    Object.entries(FACES).flatMap(([name, face]) =>
      Object.entries(draw(face)).map(([key, recipe]) => [`FWheel${name}_${key}_png`, recipe]),
    ),
  );

export const wheelGrounds = pictures(
  'FWheelGrounds',
  {
    ...wheels(({ sky: [top, bottom], scene }) => ({ Ground: ground(top, bottom, scene) })),
    FWheelGold_Ground_png: ground('#a5204c', '#3c0a2c', machine, false),
  },
  { scale: 1.5 },
);

export const wheelDiscs = pictures(
  'FWheelDiscs',
  wheels((face) => ({ Disc: disc(face) })),
  { scale: 1.5 },
);

const gift = (isOpen: boolean): Recipe =>
  picture(62, 62, () =>
    isOpen
      ? rect(8, 30, 46, 28, mix(palette.red, '#ffffff', 0.25), 5) +
        rect(26, 30, 10, 28, GOLD) +
        polygon(
          [
            [4, 26],
            [14, 8],
            [54, 14],
            [58, 30],
          ],
          palette.red,
          { 'stroke-linejoin': 'round' },
        ) +
        polygon(starPoints(31, 20, 14, 6), '#fff3c4')
      : icon('wrapped-gift', 0, 0, 62),
  );

const start = (colour: string): Recipe =>
  picture(150, 150, () => {
    const face = gradient([
      [0, mix(colour, '#ffffff', 0.45)],
      [1, colour],
    ]);
    return (
      face.define +
      polygon(
        [
          [52, 22],
          [75, 0],
          [98, 22],
        ],
        shade(GOLD, 0.85),
      ) +
      raised(moulded(circle(75, 75, 67, GOLD), 6, '#7a3300'), 5) +
      moulded(circle(75, 75, 57, face.fill), 8, shade(colour, 0.35)) +
      ellipse(75, 46, 36, 17, '#ffffff', soft(0.28))
    );
  });

export const wheelParts = pictures('FWheels', {
  FActivity_Roller_StartBtn_png: start(palette.red),
  FActivity_Roller_StartBtn_Gray_png: start(palette.grey),
  GoldWheel_ItemBG_0_png: tile('#e2942c', '#fff6dc', '#ffc65a'),
  GoldWheel_ItemBG_1_png: tile('#c8459f', '#ffe9f8', '#f28fd2'),
  FWheelGold_Light_png: picture(
    132,
    132,
    () =>
      rect(8, 8, 116, 116, '#ffe14d', 20, soft(0.38)) +
      [0.25, 0.5, 1]
        .map((opacity, n) =>
          rect(4 + 3 * n, 4 + 3 * n, 124 - 6 * n, 124 - 6 * n, 'none', 24 - 2 * n, {
            stroke: n === 2 ? '#ffffff' : '#ffe14d',
            'stroke-width': 8 - n,
            'stroke-opacity': opacity,
          }),
        )
        .join(''),
  ),
  FWheelGold_Veil_png: picture(116, 116, () => rect(3, 3, 110, 110, '#fff3d6', 18, soft(0.22))),
  FWheelGold_Won_png: picture(108, 40, () =>
    rect(2, 2, 104, 36, palette.green, 10, { stroke: '#ffffff', 'stroke-width': 3 }),
  ),
  FWheelGold_Coin_png: picture(60, 60, () => icon('coin', 0, 0, 60)),
  /** As wide as a sector has room, so that a prize may stand upright wherever the wheel has stopped. */
  FWheels_Prize_png: picture(130, 130, () => {
    const light = gradient(
      [
        [0, '#ffffff'],
        [0.6, '#fffdf0'],
        [1, '#ffe7a8'],
      ],
      'radial',
    );
    return (
      light.define +
      raised(moulded(circle(65, 62, 60, GOLD), 5, '#7a3300'), 4) +
      circle(65, 62, 53, '#b5651a') +
      circle(65, 62, 51, light.fill)
    );
  }),
  ...wheels(({ rim }) => ({ Pointer: pointer(rim) })),
  FWheels_Winner_png: iconPicture('trophy', 112),
  FWheels_Plate_png: field('#2a1836', 18, { opacity: 0.5 }),
  FWheels_Track_png: bar('#160b22', 18, { opacity: 0.7 }),
  FWheels_Fill_png: bar(palette.yellow, 18, { gloss: true }),
  FWheels_Light_png: glow(40, '#fff3b0'),
  FActivity_Gift_Close_png: gift(false),
  FActivity_Gift_Open_png: gift(true),
});
