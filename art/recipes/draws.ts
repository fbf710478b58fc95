/*
 * Paints the grounds, plates, tokens and signs of several prize draws and of a shop. Small helpers
 * return SVG strings, the larger scenes join them from back to front, and picture or pageGround
 * takes the scene as a function together with its size or colours. chest is shared: the treasury
 * has it shut and open, while beach and hoard put the open one in their scenes. Gradients come in
 * two parts, and define has to get into the same drawing as the shapes that use fill.
 */
import { palette, shade } from '../paint/colour.ts';
import { hosted, eventHosts } from '../scenery/eventHosts.ts';
import { beckoning } from '../scenery/eventHeads.ts';
import { icon } from '../paint/icon.ts';
import { palm } from '../scenery/horizons/objects.ts';
import { dice } from '../paint/iso.ts';
import { bay, cabinet, type Shelving } from '../windows/bays.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { page, pageGround } from '../windows/pageGround.ts';
import { coinStack, faced, shine, softShadow } from '../paint/sceneParts.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, ellipse, gradient, path, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { goldDrift, openChest } from '../scenery/treasure.ts';
import { field, iconPicture, plaque } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/**
 * Each piece takes three rolls in the order x, y, turn, so a roll added or moved shifts the pieces
 * after it. The piece turns about its own corner at x y, not about its middle. Colours go round in
 * order, so with four of them the fifth piece has the first colour again; an empty list would give
 * undefined as the fill.
 */
const confetti = (seed: number, count: number, height: number, colours: readonly string[]): Svg => {
  const roll = dice(seed);
  return Array.from({ length: count }, (_, n) => {
    const [x, y, turn] = [roll() * page.width, roll() * height, roll() * 180];
    return rect(x, y, 14, 8, colours[n % colours.length], 2, { transform: `rotate(${turn} ${x} ${y})` });
  }).join('');
};

// ── Scratch tickets ──

/** A ticket with a toothed edge at both sides; `inside` is drawn on its paper. */
const ticket = (width: number, height: number, colour: string, inside: Svg): Svg => {
  // The teeth are stretched or squeezed a little so that a whole number fills the side: 258 / 22
  // is 11.7, which gives 12 teeth of 21.5, and the side ends exactly at height. Below a height of
  // 11 the count rounds to 0 and the sides stay straight.
  const teeth = Math.round(height / 22);
  const step = height / teeth;
  // Each tooth is a half circle bitten out of the paper. The sweep flag can stay 0 on both sides
  // since the right one is walked downwards and the left one upwards, which turns the bulge
  // inwards both times. x only tells which side it is: 0 is the left one, which comes last and
  // closes the path.
  const side = (x: number, down: boolean): string =>
    Array.from({ length: teeth }, () => `a${step / 2} ${step / 2} 0 0 0 0 ${down ? step : -step}`).join('') +
    (x ? '' : 'Z');
  const outline = `M0 0H${width}${side(width, true)}H0${side(0, false)}`;
  return raised(moulded(path(outline, colour), 6, shade(colour, 0.3)), 10) + inside;
};

const foil = (width: number, height: number, radius: number): Svg => {
  // Within foil, kiosk and slotMachine the name shine means a local gradient and hides the
  // imported function of that name, which therefore can't be called there.
  const shine = gradient(
    [
      [0, '#c3ccd6'],
      [0.3, '#eef3f7'],
      [0.5, '#aab6c3'],
      [0.75, '#e4ebf1'],
      [1, '#9fadbb'],
    ],
    'right',
  );
  // Enough marks to cover the foil, counted as columns times rows: 536 by 400 gives 8 * 7 = 56.
  // Odd rows start 35 further right, so mark 8, the first of row 1, goes to x 50, y 72. What
  // passes the edge is cut off by the clip below, so the count needn't be exact.
  const marks = Array.from({ length: Math.ceil(width / 70) * Math.ceil(height / 60) }, (_, n) => {
    const columns = Math.ceil(width / 70);
    const [column, row] = [n % columns, Math.floor(n / columns)];
    const [x, y] = [column * 70 + (row % 2 ? 50 : 15), row * 60 + 12];
    return polygon(starPoints(x + 18, y + 18, 15, 6), '#7f8fa0', soft(0.26));
  });
  return (
    shine.define +
    clipped(rect(0, 0, width, height, '#ffffff', radius), rect(0, 0, width, height, shine.fill) + marks.join(''))
  );
};

const kiosk = (): Svg => {
  const shine = gradient(
    [
      [0, '#fff6c4', 0.95],
      [1, '#ffe08a', 0],
    ],
    'radial',
  );
  const counter = gradient([
    [0, '#8f3f16'],
    [1, '#6b2a0c'],
  ]);
  const awning = Array.from({ length: 12 }, (_, n) => {
    const x = n * 58;
    return moulded(path(`M${x} -20H${x + 58}V84a29 24 0 0 1 -58 0Z`, n % 2 ? '#e0513a' : '#b92f24'), 7, '#4a0810');
  });
  const paper =
    moulded(rect(22, 22, 396, 214, '#fff3d0', 14), 4, '#a86a1a') +
    rect(40, 88, 250, 128, '#ffd877', 10) +
    `<g transform="translate(40 88)">${clipped(
      path('M96 0 H250 V128 H60 Q110 92 70 66 Q120 44 96 0Z', '#ffffff'),
      foil(250, 128, 10),
    )}</g>` +
    raised(icon('money-bag', 46, 98, 96) + icon('four-leaf-clover', 300, 88, 108), 5, '#7a3d00') +
    [60, 104, 148].map((x) => icon('star', x - 20, 34, 40)).join('') +
    moulded(rect(182, 44, 208, 22, '#f2b632', 11), 4, '#8a3d00');
  const behind = ticket(440, 258, '#7b5be0', rect(22, 22, 396, 214, '#e9defc', 14));
  // Painted from back to front. Both tickets turn about 220 129, the middle of their 440 by 258,
  // and they lean in opposite ways, by 7 and by -4 degrees, so that the rear one shows beside the
  // front one. The counter comes last and covers the lower part of the glow.
  return [
    raised(awning.join(''), 12),
    shine.define,
    circle(345, 300, 330, shine.fill),
    // Below the awning, where the title stands.
    at(0, 118, confetti(5, 54, 350, ['#ffe27a', '#ffffff', '#ff9ecb', '#8fe3ff'])),
    `<g transform="translate(150 160) rotate(7 220 129)">${behind}</g>`,
    `<g transform="translate(112 160) rotate(-4 220 129)">${ticket(440, 258, '#f0475f', paper)}</g>`,
    raised(icon('coin', 484, 322, 120) + icon('sparkles', 30, 144, 92), 8),
    counter.define,
    rect(0, 480, 690, 420, counter.fill),
    raised(moulded(rect(-20, 462, 730, 26, '#e8a04f', 6), 5, '#6b2a00'), 8),
  ].join('');
};

export const scratchGround = pictures(
  'FScratchGround',
  { FScratch_Ground_png: pageGround('#ffb347', '#e8572b', kiosk) },
  { scale: 1.5 },
);

/**
 * Foil and Paper share 536 by 400, and Ticket has a darker field of just that size at 18 80,
 * leaving 18 at each side and 20 below in its 572 by 500. The three sizes have to change together,
 * or the foil no longer covers the paper.
 */
export const scratch = pictures('FScratch', {
  FScratch_Foil_png: picture(536, 400, () => foil(536, 400, 16)),
  FScratch_Paper_png: picture(536, 400, () => {
    // Eighteen rays, 20 degrees apart; each runs from n to n + 0.5 and so fills 10 degrees and
    // leaves 10 free. The reach of 420 goes past the corners, which are about 334 from the middle
    // at 268 200, so the clip and not the ray's end makes the edge.
    const rays = Array.from({ length: 18 }, (_, n) => {
      const far = (turn: number): readonly [number, number] => [
        268 + 420 * Math.cos((turn * Math.PI) / 9),
        200 + 420 * Math.sin((turn * Math.PI) / 9),
      ];
      return polygon([[268, 200], far(n), far(n + 0.5)], '#ffffff', soft(0.28));
    });
    const light = gradient(
      [
        [0, '#fff3a0'],
        [0.5, '#ffb62e'],
        [1, '#f0603a'],
      ],
      'radial',
    );
    return (
      light.define + clipped(rect(0, 0, 536, 400, '#ffffff', 16), rect(-72, -60, 680, 520, light.fill) + rays.join(''))
    );
  }),
  FScratch_Ticket_png: picture(572, 500, () =>
    ticket(
      572,
      500,
      '#f0475f',
      rect(0, 0, 572, 6, '#ffffff', 0, soft(0.3)) + rect(18, 80, 536, 400, shade('#f0475f', 0.8), 16),
    ),
  ),
  FScratch_Shop_png: iconPicture('wrapped-gift', 112),
  FScratch_Login_png: iconPicture('calendar', 48),
  FScratch_Clock_png: iconPicture('alarm-clock', 48),
  FScratch_Recharge_png: iconPicture('gem-stone', 48),
  FScratch_Sheet_png: field('#fffaec', 18, { border: '#e0a052' }),
  FScratch_Rule_png: picture(8, 4, () => rect(0, 0, 8, 4, '#f0d9ae')),
  FScratch_Plate_png: field('#4a1c05', 18, { opacity: 0.5 }),
});

// ── The treasure draw ──

const wave = (y: number, colour: string, opacity: number): Svg =>
  path(`M0 ${y}${Array.from({ length: 7 }, () => 'q29 -22 58 0t58 0').join('')}V900H0Z`, colour, soft(opacity));

/** An open chest on the beach, 330 wide and 230 high; the words stand left of it. */
const beach = (): Svg => {
  const sand = gradient([
    [0, '#ffeebb'],
    [0.4, '#f6cf80'],
    [1, '#d29a4e'],
  ]);
  // This outline is painted twice: first in white, moved 9 left and 5 up, then in sand, so a pale
  // rim is left along the upper left edge. Sharing one string keeps the two in step.
  const dune = 'M0 236Q34 168 120 166T262 150Q320 148 372 176V250H0Z';
  const starfish = at(52, 206, icon('star', -15, -15, 30));
  return (
    sand.define +
    path(dune, '#ffffff', { transform: 'translate(-9 -5)', 'fill-opacity': 0.75 }) +
    path(dune, sand.fill) +
    at(70, 186, palm(), 1.05) +
    softShadow(214, 190, 118, 0.5, '#5a2a08') +
    shine(206, 96, 130, '#fff0a0', 1) +
    at(120, 38, chest(true), 0.54) +
    icon('coin', 96, 166, 46) +
    icon('gem-stone', 290, 164, 42) +
    icon('coin', 262, 186, 36) +
    starfish
  );
};

/**
 * It reaches chest through beach, and chest and its WOOD are consts set further down. That works
 * as long as the drawing runs after the whole module has been evaluated; called right here, it
 * would throw a ReferenceError.
 */
const island = (): Svg => {
  const sun = gradient(
    [
      [0, '#fffbe0', 0.95],
      [1, '#fff3c4', 0],
    ],
    'radial',
  );
  // Each wave is filled down to 900, so the later ones cover the earlier. The beach has to come
  // between those at 182 and 232: its flat lower edge is at 4 + 250 = 254, and the wave at 232,
  // which dips by 11 at most, hides it.
  return [
    sun.define,
    circle(560, 90, 260, sun.fill),
    wave(150, '#3fb4d0', 1),
    wave(182, '#2a9db8', 1),
    at(332, 4, beach()),
    wave(232, '#1c7f9c', 1),
    wave(420, '#166a86', 1),
    wave(660, '#10546e', 1),
  ].join('');
};

/** The same place, as the head of a popup. */
const treasureBay = (): Svg => {
  const [width, height] = [572, 236];
  const sky = gradient([
    [0, '#38a8d8'],
    [1, '#d2f3f8'],
  ]);
  return clipped(
    rect(0, 0, width, height, '#ffffff', 18),
    sky.define +
      rect(0, 0, width, height, sky.fill) +
      sunburst(420, 100, 420, '#ffffff', 0.3) +
      icon('cloud', 60, 8, 92) +
      icon('cloud', 236, 26, 62) +
      wave(150, '#3fb4d0', 1) +
      icon('sailboat', 74, 70, 96) +
      wave(184, '#2a9db8', 1) +
      at(232, 6, beach()) +
      wave(222, '#1c7f9c', 1),
  );
};

/** A map with a torn edge; its trail leads to the four treasures that lie on it. */
const treasureMap = (width: number, height: number): Svg => {
  // One die serves both outlines. paper is made first and uses 2 rolls for each of its 78 points,
  // then the backing made in the return goes on from there, so the two torn edges differ instead
  // of running parallel. Making them in another order would change the shape of both.
  const roll = dice(31);
  const edge = (from: readonly [number, number], to: readonly [number, number], count: number) =>
    Array.from({ length: count }, (_, n): readonly [number, number] => {
      // along stops short of 1, so an edge leaves out its end point, which the next edge brings as
      // its own start; otherwise each corner would be there twice with two different shifts. With
      // rolls between 0 and 1 a shift is at most 3.5 either way, which keeps even the outline
      // inset by 6 within the picture.
      const along = n / count;
      const [x, y] = [from[0] + (to[0] - from[0]) * along, from[1] + (to[1] - from[1]) * along];
      return [x + (roll() - 0.5) * 7, y + (roll() - 0.5) * 7];
    });
  const outline = (inset: number) => {
    const [left, top, right, bottom] = [inset, inset, width - inset, height - inset];
    return [
      ...edge([left, top], [right, top], 26),
      ...edge([right, top], [right, bottom], 13),
      ...edge([right, bottom], [left, bottom], 26),
      ...edge([left, bottom], [left, top], 13),
    ];
  };
  const coast = 'M-10 250Q120 210 190 262T420 268T668 214V340H-10z';
  const paper = polygon(outline(8), '#fff');
  const age = gradient(
    [
      [0, '#fff0c8'],
      [0.7, '#f8dea8'],
      [1, '#e6b873'],
    ],
    'radial',
  );
  const trail = { stroke: '#c4623a', 'stroke-width': 6, 'stroke-linecap': 'round', 'stroke-dasharray': '2 15' };
  return (
    raised(moulded(polygon(outline(6), '#e2ae62'), 5, '#5a2a08'), 3, '#06283a') +
    clipped(
      paper,
      age.define +
        rect(0, 0, width, height, age.fill) +
        path(coast, '#ecd09a') +
        path(coast, 'none', { stroke: '#dcb873', 'stroke-width': 3 }) +
        path('M-8 96Q40 140 96 127T174 150T251 127T330 104T407 127T486 150T562 127', 'none', trail) +
        path('M576 264l22 22m0 -22l-22 22', 'none', {
          stroke: '#c4323a',
          'stroke-width': 8,
          'stroke-linecap': 'round',
        }),
    )
  );
};

const chamber = (): Svg => {
  const bricks = Array.from({ length: 9 * 12 }, (_, n) => {
    const [column, row] = [n % 9, Math.floor(n / 9)];
    return rect(column * 84 - (row % 2 ? 42 : 0), row * 44, 80, 40, shade('#6d4a86', 0.86 + ((n * 7) % 5) * 0.07), 7);
  });
  const light = gradient(
    [
      [0, '#ffe9a0', 0.85],
      [1, '#ffe9a0', 0],
    ],
    'radial',
  );
  const glowing = (x: number, y: number, r: number): Svg =>
    `<circle cx="${x}" cy="${y}" r="${r}" fill="${light.fill}"/>`;
  const torch = (x: number): Svg =>
    glowing(x + 34, 160, 120) + moulded(rect(x + 24, 186, 20, 92, '#8f5a24', 7), 5) + icon('fire', x - 4, 112, 78);
  const floor = gradient([
    [0, '#7a55a4'],
    [0.3, '#573a80'],
    [1, '#3a2460'],
  ]);
  // The prize itself stands in the chest.
  const [chestX, foot] = [135, 462];
  // The chest's top is worked back from where it stands: 462 - 176 * 2.1 + 6 = 98.4, so a new
  // scale has to go into both places. The gold is lowest in the middle, with 18 at x 345, and
  // climbs to 130 at both walls; the chest is painted in front of it.
  return [
    light.define,
    floor.define,
    moulded(bricks.join(''), 4, '#1a0a2c'),
    glowing(345, 214, 300),
    torch(28),
    torch(594),
    rect(0, 440, page.width, 460, floor.fill),
    rect(0, 440, page.width, 5, '#c9a2f0', 0, soft(0.5)),
    raised(
      goldDrift(page.width, foot, 130, (x) => 18 + 112 * Math.abs(x / 345 - 1) ** 1.6),
      6,
    ),
    ellipse(345, foot + 4, 226, 16, '#1a0a2c', soft(0.5)),
    raised(openChest(chestX, foot - 176 * 2.1 + 6, 2.1), 8),
  ].join('');
};

export const treasureGrounds = pictures(
  'FTreasureGrounds',
  {
    FTreasure_Ground_png: pageGround('#8fe0f2', '#3bb4cf', island),
    FTreasure_Chamber_png: pageGround('#5a3a6e', '#2a1836', chamber),
  },
  { scale: 1.5 },
);

export const treasure = pictures('FTreasure', {
  FTreasure_Map_png: picture(658, 318, () => treasureMap(658, 318)),
  FTreasure_Plate_png: field('#0b2c3d', 18, { opacity: 0.55 }),
  FTreasure_Round_png: field('#0f4f6b', 16, { opacity: 0.6 }),
  FTreasure_RoundChosen_png: field('#f0932b', 16),
  FTreasure_Help_png: plaque('scroll'),
  FTreasure_Winner_png: iconPicture('trophy', 64),
  FTreasure_Bay_png: picture(572, 236, treasureBay),
  FTreasure_Rule1_png: iconPicture('admission-tickets', 64),
  FTreasure_Rule2_png: iconPicture('trophy', 64),
  FTreasure_Rule3_png: iconPicture('coin', 64),
  FTreasure_Rule4_png: iconPicture('wrapped-gift', 64),
  FTreasure_Rule5_png: iconPicture('love-letter', 64),
});

// ── The treasury's chest ──

const WOOD = ['#b8622a', '#d9853c', '#8a4416'] as const;

/** 320 wide and 294 high, standing on its foot. */
const chest = (isOpen: boolean): Svg => {
  const strap = (x: number, top: number, high: number): Svg =>
    moulded(rect(x, top, 32, high, '#ffc23a', 6), 5, '#7a3300') +
    moulded(circle(x + 16, top + 18, 6, '#fff3c4') + circle(x + 16, top + high - 18, 6, '#fff3c4'), 2, '#7a3300');
  const body =
    moulded(
      rect(16, 150, 288, 138, WOOD[0], 16) + rect(16, 191, 288, 5, WOOD[2]) + rect(16, 236, 288, 5, WOOD[2]),
      13,
      '#3a0f00',
    ) +
    strap(44, 150, 138) +
    strap(246, 150, 138) +
    moulded(rect(12, 272, 296, 18, '#e09a22', 8), 5, '#6b2a00');
  const lock =
    raised(moulded(rect(124, 138, 72, 78, '#ffd257', 16), 8, '#8a3d00'), 6) +
    circle(160, 168, 11, '#4a1c04') +
    rect(154, 168, 12, 28, '#4a1c04', 5);
  if (!isOpen) {
    // The band from 140 to 160 is painted after the lid and hides the seam, where the lid ends at
    // 152 and the body begins at 150.
    const lid =
      moulded(
        path('M14 152V110Q14 36 86 36H234Q306 36 306 110V152Z', WOOD[1]) +
          rect(14, 76, 292, 5, WOOD[0]) +
          rect(14, 112, 292, 5, WOOD[0]),
        16,
        '#4a1400',
      ) +
      path('M34 92Q38 54 92 52H226Q180 66 130 68T34 92Z', '#ffffff', soft(0.3)) +
      strap(44, 42, 110) +
      strap(246, 42, 110) +
      raised(moulded(rect(8, 140, 304, 20, '#ffc23a', 8), 5, '#7a3300'), 5);
    return body + lid + lock;
  }
  const light = gradient(
    [
      [0, '#fff3a0', 0.95],
      [1, '#ffd34d', 0],
    ],
    'radial',
  );
  // The first four lie at 96, the other three at 66, and each third piece is a gem, so there are
  // five coins and two gems. The lower row reaches down to 96 + 72 = 168; body, painted later,
  // hides what hangs below its upper edge at 150.
  const gold = [70, 120, 170, 216, 96, 146, 196].map((x, n) =>
    icon(n % 3 === 2 ? 'gem-stone' : 'coin', x - 14, n < 4 ? 96 : 66, 72),
  );
  return [
    moulded(path('M24 120V54Q24 6 76 6H244Q296 6 296 54V120Z', WOOD[1]), 9, '#4a1400'),
    path('M40 120V62Q40 22 82 22H238Q280 22 280 62V120Z', '#4b2109'),
    light.define,
    `<ellipse cx="160" cy="110" rx="150" ry="90" fill="${light.fill}"/>`,
    path('M20 154L36 106H284L300 154Z', '#3a1805'),
    raised(gold.join(''), 4),
    body,
    moulded(rect(8, 146, 304, 18, '#ffc23a', 8), 5, '#7a3300'),
    lock,
  ].join('');
};

/** The open chest among coins, in the light of the vault. */
const hoard = (): Svg => {
  const [width, height] = [572, 236];
  const wall = gradient(
    [
      [0, '#7d6be0'],
      [0.6, '#4a3ba8'],
      [1, '#241a66'],
    ],
    'radial',
  );
  const floor = gradient([
    [0, '#c98a3c'],
    [1, '#7a4518'],
  ]);
  return clipped(
    rect(0, 0, width, height, '#ffffff', 18),
    wall.define +
      floor.define +
      rect(-80, -60, width + 160, height + 120, wall.fill) +
      sunburst(286, 96, 420, '#ffe9a0', 0.42) +
      shine(286, 96, 190, '#fff0a8', 1) +
      rect(0, 190, width, 50, floor.fill) +
      rect(0, 190, width, 4, '#ffd98a') +
      coinStack(64, 222, 6, 36) +
      coinStack(124, 230, 3, 36) +
      coinStack(508, 222, 5, 36) +
      coinStack(448, 230, 2, 36) +
      softShadow(290, 216, 150, 0.6, '#2a0f00') +
      at(170, 8, chest(true), 0.72) +
      icon('gem-stone', 148, 172, 50) +
      icon('crown', 376, 160, 62),
  );
};

/** It points to the right. `isTurned` shows only what still stands out of the lock. */
const goldenKey = (isInLock: boolean): Svg =>
  moulded(
    (isInLock
      ? ''
      : rect(62, 24, 62, 13, '#ffc23a', 4) + rect(97, 34, 10, 17, '#ffc23a', 2) + rect(112, 34, 10, 13, '#ffc23a', 2)) +
      rect(52, 22, 40, 16, '#f2b02a', 4) +
      path('M30 2a28 28 0 1 0 0.1 0ZM30 19a11 11 0 1 1 -0.1 0Z', '#ffcf4f', { 'fill-rule': 'evenodd' }),
    4,
    '#7a3300',
  );

const vault = (): Svg => {
  const steel = gradient(
    [
      [0, '#8fb2e2'],
      [0.5, '#4a6fae'],
      [1, '#2a4678'],
    ],
    'across',
  );
  const door = [292, 246, 214].map((r, n) =>
    moulded(circle(345, 330, r, [steel.fill, '#2c4a7c', '#3f66a6'][n]), [14, 8, 10][n], '#0a1636'),
  );
  // Sixteen places, 22.5 degrees apart, on a circle of 269, midway between the door's rims of 292
  // and 246. y grows downwards, so 11 is at the upper left, about 242 81, and 15 at the upper
  // right. An empty string skips these two and leaves the rest in place.
  const bolts = Array.from({ length: 16 }, (_, n) => {
    const turn = (n * Math.PI) / 8;
    // No bolt shines through the dates or the word beside the door.
    if (n === 11 || n === 15) return '';
    return circle(345 + 269 * Math.cos(turn), 330 + 269 * Math.sin(turn), 12, '#d6e6fb');
  });
  const light = gradient(
    [
      [0, '#ffe9a0', 0.9],
      [1, '#ffe9a0', 0],
    ],
    'radial',
  );
  const floor = gradient([
    [0, '#2f5088'],
    [0.3, '#1b3159'],
    [1, '#142443'],
  ]);
  const bars = [30, 62, 46, 560, 592, 576].map((x, n) =>
    moulded(rect(x - 18, n % 3 === 2 ? 506 : 534, 70, 28, n % 2 ? '#ffd86b' : '#ffc23a', 6), 5, '#7a3300'),
  );
  return [
    light.define,
    steel.define,
    floor.define,
    raised(door.join(''), 14, '#0a1636'),
    moulded(bolts.join(''), 4, '#1a2c54'),
    sunburst(345, 400, 270, '#ffe9a0', 0.45),
    circle(345, 400, 270, light.fill),
    rect(0, 560, 690, 340, floor.fill),
    rect(0, 560, 690, 6, '#a9c4ea', 0, soft(0.7)),
    raised(bars.join(''), 7),
    raised(icon('money-bag', 92, 462, 104) + icon('gem-stone', 516, 486, 74), 7),
    raised(moulded(rect(150, 542, 390, 42, '#c22c56', 16), 8, '#4a0420'), 10),
    rect(166, 548, 358, 5, '#ffd86b', 2, soft(0.85)),
  ].join('');
};

export const chestGround = pictures(
  'FChestGround',
  { FChest_Ground_png: pageGround('#4a6fae', '#1d335c', vault) },
  { scale: 1.5 },
);

/**
 * Pairs that can replace one another share a size and a set of coordinates: the shut and the open
 * chest are 320 by 294 with the same body, the whole key and the one without its bit 130 by 60. So
 * a swap makes nothing jump.
 */
export const chestParts = pictures('FChest', {
  Treasury_CloseBox_png: picture(320, 294, () => chest(false)),
  Treasury_OpenBox_png: picture(320, 294, () => chest(true)),
  Treasury_keyAll_png: picture(130, 60, () => goldenKey(false)),
  Treasury_keyHrlf_png: picture(130, 60, () => goldenKey(true)),
  FChest_Hoard_png: picture(572, 236, hoard),
  FChest_Plate_png: field('#0d1c36', 18, { opacity: 0.6, border: '#7fa6dd', borderWidth: 2 }),
  FChest_Price_png: field(palette.yellow, 16),
  FChest_PriceGreen_png: field('#9be36a', 16),
  FChest_One_png: iconPicture('old-key', 76),
  FChest_Five_png: iconPicture('key', 76),
  FChest_Ten_png: iconPicture('locked-with-key', 76),
  FChest_Preview_png: plaque('gem-stone'),
  FChest_Record_png: plaque('scroll'),
});

// ── The fruit machine ──

const slotMachine = (): Svg => {
  const metal = gradient([
    [0, '#ff7aa8'],
    [1, '#c4205e'],
  ]);
  const shine = gradient(
    [
      [0, '#fffbd0', 0.8],
      [1, '#fffbd0', 0],
    ],
    'radial',
  );
  const bulbs = Array.from({ length: 17 }, (_, n) => circle(45 + n * 37.5, 193, 7, n % 2 ? '#fffbe6' : '#ffd86b'));
  return [
    metal.define,
    shine.define,
    circle(345, 366, 420, shine.fill),
    raised(moulded(rect(16, 176, 658, 398, '#ffc23a', 34), 8, '#7a3300'), 12, '#063c40'),
    moulded(rect(26, 184, 638, 380, metal.fill, 28), 8, '#5a0430'),
    ...bulbs.slice(1, -1),
    moulded(rect(200, 326, 290, 112, '#ffc23a', 18), 4, '#7a3300'),
    rect(206, 332, 278, 100, '#4b0a26', 14),
  ].join('');
};

/** The first prize lies in a light of its own. */
const jackpot = (): Svg =>
  rect(0, 4, 234, 102, '#7a3300', 24) +
  rect(0, 0, 234, 100, '#ffc23a', 24) +
  clipped(
    rect(6, 6, 222, 87, '#000000', 18),
    rect(0, 0, 234, 106, '#c4205e') + sunburst(56, 50, 200, '#ffd86b', 0.6, 16) + halo(56, 50, 74, '#fff6c0', 0.95),
  );

const fruitCell = (ground: string, edge: string) =>
  picture(
    142,
    114,
    () =>
      moulded(rect(1, 1, 140, 112, edge, 20), 3, '#7a2a00') + moulded(rect(6, 6, 130, 101, ground, 15), 4, '#c98a3a'),
  );

export const fruitGround = pictures(
  'FFruitGround',
  { FFruit_Ground_png: pageGround('#37c2a5', '#0f6f7d', slotMachine) },
  { scale: 1.5 },
);

/**
 * FFruit_Light lays three frames inside one another, each 3 further in, thinner and stronger:
 * widths 7, 6, 5 and opacities 0.3, 0.6, 1. Just the first has a filling, so the middle is tinted
 * once. Its line of 7 reaches 3.5 outwards, which the margin of 4 leaves room for.
 */
export const fruitParts = pictures('FFruit', {
  FruitRoller_ItemBg1_png: fruitCell('#fff6dc', '#e2a42c'),
  FruitRoller_ItemBg3_png: fruitCell('#ffe27a', '#f0475f'),
  FFruit_Plate_png: field('#083f47', 16, { opacity: 0.4 }),
  FFruit_Jackpot_png: picture(234, 106, jackpot),
  FFruit_Light_png: picture(158, 130, () =>
    [0.3, 0.6, 1]
      .map((opacity, n) =>
        rect(4 + 3 * n, 4 + 3 * n, 150 - 6 * n, 122 - 6 * n, n ? 'none' : '#fff36b', 22 - 2 * n, {
          'fill-opacity': 0.3,
          stroke: n === 2 ? '#ffffff' : '#fff36b',
          'stroke-width': 7 - n,
          'stroke-opacity': opacity,
        }),
      )
      .join(''),
  ),
});

// ── The lucky shop ──

const luckyShelves: Shelving = { wall: '#1fa08c', wood: '#e09238', light: '#e9ffd0', tag: '#f0567a' };

/** What a thing stands on; its colour tells how rare it is. */
const plinth = (colour: string) =>
  picture(140, 132, () => {
    const round = (y: number, fill: string): Svg => ellipse(70, y, 54, 11, fill);
    // The three dark shapes come before the coloured ones and are 3 wider on each side, 57 against
    // 54, so they stay visible as an outline. The lowest ends at 118 + 14 = 132, exactly the
    // height of the picture.
    return (
      shine(70, 66, 66, shade(colour, 1.6), 0.9) +
      ellipse(70, 118, 57, 14, '#2b1626') +
      rect(13, 108, 114, 11, '#2b1626') +
      ellipse(70, 107, 57, 14, '#2b1626') +
      faced(colour, 'right', (fill) => round(117, fill) + rect(16, 107, 108, 10, fill)) +
      round(107, shade(colour, 1.45)) +
      ellipse(70, 106, 44, 7.5, shade(colour, 1.75))
    );
  });

/**
 * FLucky_FreeBay is the same bay with tag set to undefined after the spread, so it overrides the
 * colour from luckyShelves and leaves the shared object itself unchanged.
 */
export const luckyParts = pictures('FLucky', {
  FLucky_Shop_png: beckoning(),
  FLucky_Exchange_png: hosted(
    '#7b5be0',
    eventHosts.traveller,
    ['four-leaf-clover', 'wrapped-gift'],
    ['four-leaf-clover', 'crystal-ball'],
  ),
  FActivity_Lucky_Bg1_png: plinth('#3fa2ee'),
  FActivity_Lucky_Bg2_png: plinth('#2fbf80'),
  FActivity_Lucky_Bg3_png: plinth('#9a6cf0'),
  FActivity_Lucky_Bg4_png: plinth('#ffb323'),
  FLucky_Bay_png: bay(158, 268, 132, luckyShelves),
  FLucky_FreeBay_png: bay(158, 268, 132, { ...luckyShelves, tag: undefined }),
  FLucky_Cabinet_png: cabinet(luckyShelves),
  FLucky_Help_png: plaque('light-bulb'),
  FLucky_Tip_png: field('#123c2a', 16, { opacity: 0.9 }),
  FLucky_Bought_png: field('#123c2a', 16, { opacity: 0.66 }),
});
