import { banner } from '../paint/banners.ts';
import { mirrored } from '../paint/form.ts';
import { tilted } from '../paint/icon.ts';
import { raised } from '../paint/moulded.ts';
import { cheering, lifting, victors } from '../people/crowd.ts';
import { hosts } from '../people/presenters.ts';
import { person } from '../people/person.ts';
import { confetti } from '../paint/sceneParts.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, clipped, ellipse, gradient, group, path, rect, times, type Svg } from '../paint/svg.ts';
import { staff } from '../people/workforce.ts';
import { coinFace } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [750, 700];
const MIDDLE = WIDTH / 2;
/** Of the ribbon, upon which the words appear. */
const WORDS = 500;

const bothSides = (inside: Svg): Svg => inside + mirrored(WIDTH, inside);

/** Room over the others for what somebody lifts. */
const ABOVE = 120;

/** The same, with the hero's prize lifted higher. */
const triumph = (colour: string, hero: () => Svg) => {
  const { draw } = praise(colour, hero, 410, 330);
  return picture(WIDTH, HEIGHT + ABOVE, () => at(0, ABOVE, draw()), { alone: true });
};

/** Its light fades within the picture, of which all is seen; one that hangs near the screen's top may shine beyond. */
const praise = (colour: string, hero: () => Svg, beams = 290, light = 290) =>
  picture(
    WIDTH,
    HEIGHT,
    () =>
      // With a beam upright in the middle, not the edge of one: that would look like a seam on either side.
      group(sunburst(0, 0, beams, '#ffe9a0', 0.85, 20), `translate(${MIDDLE} 290) rotate(${90 / 20})`) +
      halo(MIDDLE, 290, light, '#fff3b8', 0.95) +
      at(60, 20, confetti(WIDTH - 120, 420, 60, 12, ['#ff5f86', '#43c7f0', '#6cd97e', '#ffd24a', '#b078f0'])) +
      hero() +
      raised(banner({ width: 740, x: 56, y: WORDS - 66, height: 132, colour, trim: '#ffd867' }), 8, '#1a0a20'),
    { alone: true },
  );

const sparks = (): Svg => tilted('sparkles', 516, -12, 92);

const clanmates = [
  { ...staff[9], wear: 'hoodie', suit: '#ffb52e', shirt: '#ffffff' },
  { ...staff[14], wear: 'tee', suit: '#2f7fe8' },
  { ...staff[25], wear: 'polo', suit: '#2f7fe8', shirt: '#ffffff' },
] as const;

const hoard = (): Svg => {
  const rows = [10, 11, 12];
  const heap = rows
    .map((count, row) =>
      times(count, (n) => {
        const aside = (n - (count - 1) / 2) * (54 + row * 4);
        return coinFace(MIDDLE - 36 + aside, 368 + row * 30 - Math.abs(aside) * 0.1, 72, '#ffc53d', '');
      }),
    )
    .join('');
  return (
    bothSides(raised(tilted('money-with-wings', 128, 150, 130, -14), 8)) +
    ellipse(MIDDLE, 440, 340, 50, '#1a0a20', { 'fill-opacity': 0.35 }) +
    raised(
      at(MIDDLE - 153, 124, lifting(hosts.Investor.who), 0.85) + tilted('money-bag', MIDDLE, 30, 240),
      8,
      '#2a0a30',
    ) +
    raised(heap, 6, '#4a2000') +
    bothSides(raised(tilted('gem-stone', 132, 306, 100, -12), 6, '#4a2000')) +
    sparks()
  );
};

/** The hotel's own people rejoice on both sides. */
const applauded = (hero: () => Svg) => () =>
  raised(
    at(-24, 92, person(hosts.Concierge.who), 0.86) +
      mirrored(WIDTH, at(-24, 92, person({ ...hosts.Hostess.who, gesture: 'cheers' }), 0.86)),
    8,
    '#2a0a30',
  ) + raised(hero(), 12, '#4a2000');

const explorer = {
  ...hosts.Sailor.who,
  hat: 'straw',
  hatColour: '#f2cf7a',
  wear: 'stripes',
  suit: '#f7fbfd',
  tie: '#2f6fc0',
  mood: 'laughs',
} as const;

/** An explorer cheers the die that comes to rest on his table, out of the cup. */
function diceTable(): Svg {
  const [x, y] = [MIDDLE, 570];
  const [wood, felt, leather] = [
    gradient(
      [
        [0, '#a1552c'],
        [0.3, '#ffc98a'],
        [1, '#6a301c'],
      ],
      'right',
    ),
    gradient(
      [
        [0, '#8ff5c0'],
        [0.5, '#27a870'],
        [1, '#0c6a4e'],
      ],
      'radial',
    ),
    gradient(
      [
        [0, '#7a3218'],
        [0.35, '#e0803a'],
        [1, '#6a2410'],
      ],
      'right',
    ),
  ];
  const cup =
    path('M-66 -92L-82 84Q0 122 82 84L66 -92Z', '#2a0f18', { stroke: '#2a0f18', 'stroke-width': 12 }) +
    path('M-66 -92L-82 84Q0 122 82 84L66 -92Z', leather.fill) +
    path('M-72 -30L-74 -6Q0 22 74 -6L72 -30Q0 -2 -72 -30Z', '#ffd867') +
    ellipse(0, 84, 82, 30, '#ffb76a') +
    ellipse(0, 86, 68, 22, '#4a1a10');
  const oval = (rise: number, grown: number, fill: string): Svg => ellipse(x, y - rise, 330 + grown, 140 + grown, fill);
  return (
    [wood, felt, leather].map(({ define }) => define).join('') +
    group(sunburst(0, 0, 330, '#ffe27a', 1, 18), `translate(${x} 330) rotate(5)`) +
    halo(x, 330, 330, '#fff3b8', 0.85) +
    raised(at(x - 180, 60, cheering(explorer, 'palm', 'fist')), 8, '#2a0a30') +
    raised(oval(-44, 6, '#2a0f18') + oval(0, 6, '#2a0f18'), 12, '#0a0518', 0.5) +
    oval(-40, 0, wood.fill) +
    oval(0, 0, '#ffd9a0') +
    oval(0, -10, '#8a4526') +
    oval(-3, -26, '#2f1512') +
    oval(-8, -30, felt.fill) +
    ellipse(x, y + 28, 150, 34, '#04281c', { 'fill-opacity': 0.5 }) +
    raised(group(cup, 'translate(606 486) rotate(62) scale(0.86)'), 10, '#0a0518', 0.5) +
    raised(tilted('coin', 134, 520, 100, -8) + tilted('coin', 172, 584, 110, 10), 8, '#0a0518') +
    raised(tilted('gem-stone', 588, 620, 96, 10), 8, '#0a0518')
  );
}

const CARD = { width: 176, height: 236 };

/** Whom a headhunter has on his list: a fan of cards, the best in front. */
const candidates = (): Svg =>
  [
    [4, -232, -16],
    [24, 232, 16],
    [14, -122, -8],
    [31, 122, 8],
    [35, 0, 0],
  ]
    .map(([who, aside, turn], n) => {
      const { width, height } = CARD;
      const size = n === 4 ? 1.22 : 1;
      const colour = ['#ff9d5c', '#6cd0a8', '#8f86f0', '#f07fa0', '#ffc53d'][n];
      const face = clipped(
        rect(10, 10, width - 20, height - 24, '#ffffff', 16),
        rect(0, 0, width, height, colour) +
          halo(width / 2, 100, 130, '#ffffff', 0.85) +
          at(-30, 24, person(staff[who]), 0.65),
      );
      // Only the card casts a shadow: who is on it would be drawn twice.
      return group(
        raised(rect(-5, -5, width + 10, height + 12, '#2b1626', 26), 10, '#0b2340') +
          rect(0, 0, width, height, '#c9d8ea', 22) +
          rect(0, 0, width, height - 7, '#ffffff', 22) +
          face,
        `translate(${350 + aside} ${250 + Math.abs(aside) * 0.12}) rotate(${turn}) scale(${size}) translate(${-width / 2} ${-height / 2})`,
      );
    })
    .join('');

/** A stage that ends where something below it has to be seen; its light falls on the place of a badge. */
function balcony(): Svg {
  const [width, height, level] = [WIDTH, 900, 420];
  const [back, cloth, gold] = [
    gradient([
      [0, '#4a1f9a'],
      [0.6, '#a03fc0'],
      [1, '#ff9a8a'],
    ]),
    gradient(
      [
        [0, '#8a1034'],
        [0.4, '#f0405f'],
        [1, '#7a0c2c'],
      ],
      'right',
    ),
    gradient([
      [0, '#ffe9a0'],
      [1, '#d98a1a'],
    ]),
  ];
  const curtain = times(3, (n) =>
    path(
      `M${n * 34 - 4} 0H${n * 34 + 31}Q${n * 27 + 30} 520 ${n * 22 + 24} ${height}H${n * 22 - 6}Q${n * 27 - 4} 520 ${n * 34 - 4} 0Z`,
      cloth.fill,
    ),
  );
  return (
    [back, cloth, gold].map(({ define }) => define).join('') +
    rect(0, 0, width, height, back.fill) +
    // With a beam upright in the middle, not the edge of one.
    group(sunburst(0, 0, 640, '#ffe9a0', 0.6, 22), `translate(${MIDDLE} ${level}) rotate(${90 / 22})`) +
    halo(MIDDLE, level, 330, '#fff6cf', 0.95) +
    confetti(width, 700, 70, 17, ['#ffd24a', '#ff7ab0', '#8ff3ff', '#ffffff']) +
    bothSides(raised(curtain, 8, '#2a0a30')) +
    times(8, (n) =>
      raised(
        path(
          `M${n * 100 - 30} -10H${n * 100 + 80}Q${n * 100 + 70} 86 ${n * 100 + 25} 90Q${n * 100 - 20} 86 ${n * 100 - 30} -10Z`,
          cloth.fill,
        ),
        5,
        '#2a0a30',
      ),
    ) +
    // Above it hangs more of the dark cloth, as far as the screen goes.
    rect(0, 0, width, 22, gold.fill) +
    rect(0, 22, width, 5, '#7a3c10') +
    raised(
      at(-6, 470, person(hosts.Champion.who), 0.98) +
        mirrored(width, at(-6, 470, person({ ...hosts.Investor.who, holds: undefined, gesture: 'agrees' }), 0.98)),
      8,
      '#2a0a30',
    ) +
    rect(0, height - 26, width, 26, gold.fill) +
    rect(0, height - 26, width, 4, '#fff6cf')
  );
}

/** Behind the one line of a celebration. */
export const praises = pictures(
  'FPraise',
  {
    FPraise_Honour_png: triumph(
      '#e2485f',
      () => raised(at(MIDDLE, 470, victors(clanmates, tilted('trophy', 0, -438, 240))), 8, '#2a0a30') + sparks(),
    ),
    FPraise_Windfall_png: triumph('#7a3fd0', hoard),
    FPraise_Level_png: praise(
      '#2f8fe0',
      applauded(() => tilted('crown', MIDDLE, 264, 320)),
    ),
    FPraise_Balcony_png: picture(WIDTH, 900, balcony, { alone: true }),
    FPraise_Dice_png: picture(WIDTH, 780, diceTable, { alone: true }),
    FPraise_Candidates_png: picture(700, 460, candidates, { alone: true }),
    FPraise_Star_png: praise(
      '#c23f9a',
      applauded(() => tilted('glowing-star', MIDDLE, 264, 330)),
    ),
  },
  { scale: 1.5, soft: true },
);
