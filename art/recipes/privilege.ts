/*
 * Draws the pictures for ranked cards and for the pages around them: the cards themselves, stages,
 * a crest, coins, a voucher and ways up. The ranked ones are made in a loop over the tiers, where
 * a rank counted from zero picks the colours and the thing, and rank plus one gives the number in
 * the name and the count of stars. Scenes are SVG text joined from back to front. Where a gradient
 * is used, its define text must be joined in as well, and clipping cuts off what is drawn past a
 * rounded edge.
 */
import { mix, palette, shade } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { icon, lit } from '../paint/icon.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { beams, faced, shine } from '../paint/sceneParts.ts';
import { plasticCard, TIERS } from '../scenery/tiers.ts';
import { arrow, glow, iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { yellow: gold, green, violet } = palette;
const WHITE = '#ffffff';
/**
 * The size of a ranked card. The width also serves the two stages and the voucher, and places the
 * right curtain, so a change here moves those too.
 */
const [WIDTH, HEIGHT] = [658, 230];
/** From left to right: light where the letters are dark, and the other way round. */
const METALS = [
  ['#f6d9b8', '#cf9257'],
  ['#5d7890', '#a9bccc'],
  ['#fff8d9', '#f7c440'],
  ['#1f3350', '#3f7fb8'],
  ['#3b2585', '#a783f0'],
];

const card = (rank: number): Recipe =>
  picture(WIDTH, HEIGHT, () => {
    // The metals are matched to the tiers by position alone. A tier without a pair of its own
    // would make this line throw, so the two lists have to grow together.
    const [from, to] = METALS[rank];
    const metal = gradient(
      [
        [0.25, from],
        [1, to],
      ],
      'right',
    );
    // It is 8 lower than the picture. The darker shape drawn first sits 8 further down, and that
    // strip stays visible as the card's thickness. The same outline then serves as the clip for
    // the rings.
    const plate = (fill: string): Svg => rect(0, 0, WIDTH, HEIGHT - 8, fill, 26);
    // The largest ring reaches 734 to the right and 278 down, beyond the plate's 658 and 222,
    // which is why the rings are clipped to it.
    const rings = [190, 140, 92].map((r) => circle(544, 88, r, WHITE, { 'fill-opacity': 0.12 })).join('');
    // Rank 0 gets one star and rank 4 gets five, with centres from 44 to 156. They are 28 apart
    // and 24 wide, so the outlines do not touch.
    const stars = Array.from({ length: rank + 1 }, (_, n) =>
      polygon(starPoints(44 + 28 * n, 81, 12, 5.5), gold, { stroke: shade(gold, 0.6), 'stroke-width': 1.5 }),
    );
    return (
      rect(0, 8, WIDTH, HEIGHT - 8, shade(to, 0.6), 26) +
      metal.define +
      plate(metal.fill) +
      clipped(plate(WHITE), rings) +
      rect(8, 8, WIDTH - 16, HEIGHT - 24, 'none', 19, { stroke: WHITE, 'stroke-opacity': 0.45, 'stroke-width': 2 }) +
      stars.join('') +
      icon(TIERS[rank][1], 468, 14, 152)
    );
  });

/** The card in the hand, as large as one looks at it when it is new. */
const held = (rank: number): Recipe =>
  picture(
    394,
    394,
    () => {
      const [colour, thing] = TIERS[rank];
      // A plain shape of the card, used just for the contour behind it. The card is laid out on a
      // 110 grid, and 394 / 110 enlarges both by the same factor, about 3.58, so that they line
      // up.
      const body = at(0, 0, rect(4, 20, 102, 73, colour, 11), 394 / 110);
      return (
        contour(body, 5) +
        at(0, 0, plasticCard(colour, thing, rank + 1), 394 / 110) +
        rect(34, 77, 326, 6, WHITE, 3, { 'fill-opacity': 0.7 })
      );
    },
    { alone: true },
  );

/** Light along the rim of a card's item picture, as the cards are about to melt together. */
const melting = (colour: string): Recipe =>
  picture(110, 110, () => {
    // A stroke lies half outside its rectangle: the one 8 wide reaches 4 beyond it, from 0 to 110,
    // which fills the picture's width exactly. A wider one would be cut at the sides.
    const rim = (width: number, fill: string, opacity: number): Svg =>
      rect(4, 19, 102, 74, 'none', 12, { stroke: fill, 'stroke-width': width, 'stroke-opacity': opacity });
    // The band's lower left follows the card's rounded corner. Its right side leans 30 over a
    // height of 74, as the second, narrower band does, so the two run parallel.
    const gleam = 'M34 19H58L28 93H14Q4 93 4 86Z';
    return (
      rim(8, shade(colour, 1.6), 0.7) +
      rim(4, '#fff2a8', 1) +
      path(gleam, WHITE, { 'fill-opacity': 0.5 }) +
      path('M70 19H78L48 93H40Z', WHITE, { 'fill-opacity': 0.4 })
    );
  });

/** A plinth of gold and dark stone; a name stands on its front. */
const plinth = (x: number, top: number, width: number): Svg => {
  const stone = gradient([
    [0, '#7a4fc4'],
    [1, '#452a86'],
  ]);
  // The foot runs down to 320, below the 300 at which the stage ends, so its rounded lower corners
  // are cut off and it seems to stand on the floor. The gold top is 10 wider on either side than
  // the stone.
  return (
    stone.define +
    ellipse(x + width / 2, 296, width * 0.6, 14, '#12072e', { 'fill-opacity': 0.45 }) +
    rect(x, top, width, 320 - top, '#2b1626', 16) +
    rect(x + 4, top + 4, width - 8, 320 - top, stone.fill, 13) +
    rect(x - 10, top - 8, width + 20, 32, '#2b1626', 14) +
    rect(x - 6, top - 4, width + 12, 24, '#d98a12', 11) +
    rect(x - 6, top - 4, width + 12, 17, gold, 9) +
    rect(x + 6, top - 1, width - 12, 4, WHITE, 2, { 'fill-opacity': 0.6 })
  );
};

/**
 * A function, since either stage makes a gradient of its own and has to put out that gradient's
 * define text.
 */
const night = () =>
  gradient([
    [0, '#3d1f83'],
    [0.6, '#8a4fd6'],
    [1, '#c77be0'],
  ]);

/** One side of a theatre's curtain: the left one for 1, the right one for -1. */
const drape = (way: number): Svg =>
  at(
    way > 0 ? 0 : WIDTH,
    0,
    path(`M0 0 H${way * 96} Q${way * 84} 120 ${way * 20} 190 V340 H0 Z`, '#a82748') +
      path(`M0 0 H${way * 62} Q${way * 52} 110 ${way * 8} 180 H0 Z`, '#e0496a') +
      path(`M0 0 H${way * 26} Q${way * 20} 90 0 150 Z`, '#ff7f92'),
  );

/** Where cards become something better: a lit stage with a place for either. */
const exchangeStage = (): Svg => {
  // The scene is laid out 300 high but shown 262 high: it is moved up by 38 and clipped, so its
  // top 38 are lost. Heights within it are therefore 38 more than in the finished picture.
  const height = 300;
  const [ground, beam] = [
    night(),
    gradient([
      [0, '#fff6c4', 0.6],
      [1, '#fff6c4', 0],
    ]),
  ];
  // The cone is 52 wide at the top and twice the given width at 220. With 160 and 120 it spreads
  // from 40 to 280. It ends below the tops of the plinths, which are painted later and hide its
  // foot.
  const light = (x: number, wide: number): Svg =>
    polygon(
      [
        [x - 26, 0],
        [x + 26, 0],
        [x + wide, 220],
        [x - wide, 220],
      ],
      beam.fill,
    );
  const scene =
    rect(0, 0, WIDTH, height, ground.fill) +
    polygon(starPoints(474, 116, 420, 70, 14), WHITE, { 'fill-opacity': 0.1 }) +
    light(160, 120) +
    light(474, 160) +
    rect(0, 262, WIDTH, 40, '#5a2f8f') +
    rect(0, 262, WIDTH, 5, '#a27be0') +
    drape(1) +
    drape(-1) +
    plinth(50, 204, 220) +
    plinth(352, 192, 256);
  return ground.define + beam.define + clipped(rect(0, 0, WIDTH, height - 38, '#000000', 20), at(0, -38, scene));
};

/** The light falls on the crest at the left. */
const vipStage = (): Svg => {
  const height = 330;
  const ground = night();
  // Within this function the name stands for a gradient and hides the imported function of the
  // same name.
  const glow = gradient(
    [
      [0, '#fff3b0', 0.9],
      [0.4, '#ffd0f0', 0.4],
      [1, '#ffd0f0', 0],
    ],
    'radial',
  );
  // Gold over a shape 4 lower leaves a brown strip beneath, and the clip set in by 5 leaves a gold
  // rim. Rays and glow share the centre 122, 116, where the crest is to be; just the right curtain
  // hangs, so nothing covers that side.
  return (
    rect(0, 0, WIDTH, height, '#8a5a1c', 24) +
    rect(0, 0, WIDTH, height - 4, gold, 24) +
    clipped(
      rect(5, 5, WIDTH - 10, height - 14, '#000000', 19),
      ground.define +
        glow.define +
        rect(0, 0, WIDTH, height, ground.fill) +
        polygon(starPoints(122, 116, 700, 90, 15), WHITE, { 'fill-opacity': 0.13 }) +
        circle(122, 116, 190, glow.fill) +
        rect(0, 236, WIDTH, 100, '#4a2583') +
        rect(0, 236, WIDTH, 6, '#b88af0') +
        drape(-1) +
        icon('sparkles', 520, 30, 54) +
        icon('sparkles', 236, 176, 40),
    )
  );
};

/**
 * Rank 2, for example, gives the names ending in card_3, New3, effect_3 and e_9043. The names
 * written out below come after the spread, so they would win over a generated one that was the
 * same.
 */
export const privilegeCards = pictures('FPrivilege', {
  ...Object.fromEntries(
    TIERS.flatMap(([colour], rank) => [
      [`FPrivilege_card_${rank + 1}_png`, card(rank)],
      [`FPrivilege_New${rank + 1}_png`, held(rank)],
      [`FPrivilege_effect_${rank + 1}_png`, glow(190, shade(colour, 1.5))],
      [`FPrivilege_e_${9041 + rank}_png`, melting(colour)],
    ]),
  ),
  FPrivilege_Active_png: picture(
    130,
    130,
    () =>
      polygon(starPoints(65, 68, 60, 52, 16), shade(green, 0.65)) +
      polygon(starPoints(65, 64, 60, 52, 16), green) +
      circle(65, 64, 42, 'none', { stroke: WHITE, 'stroke-width': 3 }) +
      stroke(
        [
          [44, 65],
          [59, 80],
          [87, 49],
        ],
        WHITE,
        12,
      ),
  ),
  FPrivilege_Shine_png: picture(240, HEIGHT, () =>
    path('M110 0 H200 L110 230 H20 Z M214 0 H236 L146 230 H124 Z', WHITE, { 'fill-opacity': 0.55 }),
  ),
  FPrivilege_Stage_png: picture(658, 262, exchangeStage, { alone: true }),
  FPrivilege_Drawing_png: iconPicture('scroll', 76),
  FPrivilege_Arrow_png: arrow(72, gold, 'right'),
});

const coins = (colour: string): Recipe =>
  picture(84, 84, () => {
    // The darker disc 4 lower is the coin's edge. With it the three coins reach from 2 to 82, just
    // inside the 84 of the picture.
    const coin = (x: number, y: number): Svg =>
      circle(x, y + 4, 24, shade(colour, 0.68)) +
      circle(x, y, 24, colour) +
      circle(x, y, 17, shade(colour, 1.35)) +
      polygon(starPoints(x, y, 12, 5.5), shade(colour, 0.8));
    return lit(coin(42, 26) + coin(26, 52) + coin(58, 54), 0, 0, 84);
  });

const crest = (): Svg => {
  const halo = gradient(
    [
      [0.3, '#ffe9a0', 0.7],
      [1, '#ffe9a0', 0],
    ],
    'radial',
  );
  const leaf = (side: number, n: number): Svg => {
    // For the right side and n = 0 the tip is at 207, 70; for n = 2 it is at 189, 126. Lower
    // leaves are thus shorter, and also darker. They are painted from 2 down to 0, so the upper
    // ones overlap them.
    const [tip, y] = [105 + side * (102 - n * 9), 70 + n * 28];
    return path(`M105 ${y + 44} Q${tip} ${y + 46} ${tip} ${y} L105 ${y + 16} Z`, shade(gold, 1.2 - n * 0.16));
  };
  return (
    halo.define +
    circle(105, 104, 96, halo.fill) +
    lit(
      [2, 1, 0].map((n) => leaf(-1, n) + leaf(1, n)).join('') +
        circle(105, 123, 68, shade(gold, 0.65)) +
        circle(105, 118, 68, gold) +
        circle(105, 118, 58, shade(violet, 0.62)),
      0,
      0,
      210,
    ) +
    icon('crown', 65, -6, 80)
  );
};

/** A voucher with toothed ends: what it is worth stands under the crown, on the stub that is torn off. */
const voucher = picture(WIDTH, 180, () => {
  const [tear, hole, high] = [196, 12, 172];
  // Eight half circles of 18 make 144; with the straight 14 at either end that is 172, the
  // voucher's height. Changing the size or number of teeth means changing those too, or the
  // outline no longer closes squarely.
  const tooth = (way: 1 | -1): string => `a9 9 0 0 0 0 ${way * 18}`.repeat(8);
  // The outline runs clockwise and its arcs turn the other way, so teeth and holes bite into the
  // paper instead of bulging out. Moved down by 7, the same outline gives the edge beneath.
  const edge = (down: number): string =>
    `M0 ${down + 14}V${down}H${tear - hole}a${hole} ${hole} 0 0 0 ${2 * hole} 0H${WIDTH}v14${tooth(1)}v14` +
    `H${tear + hole}a${hole} ${hole} 0 0 0 ${-2 * hole} 0H0v-14${tooth(-1)}Z`;
  const paper = gradient([
    [0, '#fffdf2'],
    [1, '#ffe6ae'],
  ]);
  const stars = [
    [300, 40, 46],
    [410, 132, 60],
    [540, 46, 54],
    [624, 140, 40],
  ].map(([x, y, r]) => polygon(starPoints(x, y, r, r * 0.46), '#f0b23a', { 'fill-opacity': 0.13 }));
  // The brown edge is kept to the strip below 156; otherwise it would show between the teeth
  // higher up. The nine dots run from 26 to 146 along the tear, clear of the holes at its ends.
  return (
    paper.define +
    clipped(rect(0, high - 16, WIDTH, 30, WHITE), path(edge(7), '#5a2c0c')) +
    clipped(
      path(edge(0), WHITE),
      rect(0, 0, WIDTH, high, paper.fill) +
        stars.join('') +
        rect(tear + 20, 10, WIDTH - tear - 40, high - 20, 'none', 10, { stroke: '#e7a432', 'stroke-width': 3 }) +
        faced('#7c4be6', 'across', (fill) => rect(0, 0, tear, high, fill)) +
        beams([tear / 2, 62], 190, 14, '#ffe9a0', 0.2) +
        shine(tear / 2, 60, 84, '#ffe9a0', 0.95) +
        rect(0, 0, WIDTH, 4, WHITE, 0, { 'fill-opacity': 0.6 }),
    ) +
    Array.from({ length: 9 }, (_, n) => circle(tear, 26 + n * 15, 3.4, WHITE)).join('') +
    icon('crown', tear / 2 - 46, 8, 92)
  );
});

/** A way up: its thing in the light, and a foot for the words. */
const way = (colour: string, dark: string): Recipe =>
  picture(212, 372, () => {
    const back = gradient([
      [0, mix(colour, WHITE, 0.3)],
      [1, colour],
    ]);
    const foot = gradient([
      [0, dark],
      [1, shade(dark, 0.76)],
    ]);
    // The foot is painted after the rays, which reach 190 from the centre at 86 and would
    // otherwise run across the place for the words. The back goes on to 172, behind the foot's
    // start at 160, so no gap opens between them.
    return (
      back.define +
      foot.define +
      rect(0, 4, 212, 368, '#0c1f3a', 22, { 'fill-opacity': 0.3 }) +
      rect(0, 0, 212, 367, shade(dark, 0.6), 22) +
      rect(1, 0, 210, 362, '#ffe08a', 22) +
      clipped(
        rect(6, 5, 200, 352, '#000', 17),
        rect(0, 0, 212, 172, back.fill) +
          beams([106, 86], 190, 16, WHITE, 0.42) +
          shine(106, 86, 104, WHITE, 0.9) +
          rect(0, 160, 212, 212, foot.fill) +
          rect(0, 158, 212, 5, '#ffe08a') +
          rect(0, 163, 212, 6, '#000000', 0, { 'fill-opacity': 0.18 }),
      )
    );
  });

export const vip = pictures('FMainRole_VIP', {
  FMainRole_VIP_WayGold_png: way('#f5a623', '#b35a10'),
  FMainRole_VIP_WaySilver_png: way('#5f9fd8', '#2a5f98'),
  FMainRole_VIP_WayTicket_png: way('#e0527a', '#9c2350'),
  FMainRole_VIP_Stage_png: picture(WIDTH, 330, vipStage),
  FMainRole_VIP_Crest_png: picture(210, 200, crest),
  FMainRole_VIP_Gold_png: coins(gold),
  FMainRole_VIP_Silver_png: coins('#b4c4d2'),
  FMainRole_VIP_Ticket_png: iconPicture('admission-tickets', 116),
  FMainRole_VIP_Voucher_png: voucher,
  FMainRole_VIP_Gift_png: iconPicture('wrapped-gift', 84),
});
