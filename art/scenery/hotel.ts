// The island hotel from within and without, and the things that its rooms share.
import { shade } from '../paint/colour.ts';
import { hall as landmark, marquee } from './horizons/objects.ts';
import { hosts } from '../people/presenters.ts';
import { icon } from '../paint/icon.ts';
import { chunky, moulded } from '../paint/moulded.ts';
import { person } from '../people/person.ts';
import { faced, shine, softShadow } from '../paint/sceneParts.ts';
import { cloud } from '../paint/skyline.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  polygon,
  rect,
  stroke,
  type Point,
  type Svg,
  times,
} from '../paint/svg.ts';

/**
 * Names and values pair up by position, so a colour added or moved on one side must move on the
 * other too.
 */
export const [GOLD, MARBLE, TEAL, WINE, WOOD] = ['#e9b64b', '#fbf1de', '#1f7a85', '#c23f57', '#8a5536'];

/**
 * Attributes to hand to a shape as extras. They thin the fill and leave any stroke at full
 * strength.
 */
export const faint = (opacity: number) => ({ 'fill-opacity': opacity });
/**
 * Comes back as a plain object, so a caller can spread it and add to it, as `panel` does with a
 * stroke opacity. Together with the fill 'none' it draws a bare line.
 */
export const edged = (colour: string, width: number) => ({ stroke: colour, 'stroke-width': width });

export function wash(x: number, y: number, width: number, height: number, from: string, to: string): Svg {
  const { define, fill } = gradient([
    [0, from],
    [1, to],
  ]);
  // The gradient's definition travels in the same string as the rectangle that refers to it.
  // Dropping `define` would leave the fill pointing at nothing.
  return define + rect(x, y, width, height, fill);
}

export function light(x: number, y: number, r: number, colour = '#fff3c4'): Svg {
  // Both stops share one colour and differ in opacity alone, so the glow fades out at `r` without
  // a visible rim, whatever lies beneath it.
  const { define, fill } = gradient(
    [
      [0, colour, 0.9],
      [1, colour, 0],
    ],
    'radial',
  );
  return define + circle(x, y, r, fill);
}

/**
 * The clip starts at the origin, so `inside` has to be drawn from (0, 0) and gets corners of
 * radius 18.
 */
export const rounded = (width: number, height: number, inside: Svg): Svg =>
  clipped(rect(0, 0, width, height, '#000000', 18), inside);

/** A doorway with a round top. */
export const arch = (x: number, y: number, width: number, height: number, fill: string): Svg =>
  path(`M${x} ${y + height}V${y + width / 2}a${width / 2} ${width / 2} 0 0 1 ${width} 0V${y + height}Z`, fill);

/** Sky over water; `horizon` is the share of the sky. */
export function seaView(width: number, height: number, horizon: number, sky = ['#5fb8ee', '#d4f0fc']): Svg {
  const line = height * horizon;
  // Scatters the ripples without chance, so the same size gives the same picture. 173 and 61 share
  // no factor with 97 and 89, so neither coordinate repeats early. In a view 236 by 250 with its
  // horizon at 165, ripple 1 lands at x = 76 * 236 / 97, about 185, and y = 175 + 61 * 85 / 95,
  // about 230.
  const ripple = (n: number) =>
    rect(
      ((n * 173) % 97) * (width / 97),
      line + 10 + ((n * 61) % 89) * ((height - line) / 95),
      34,
      4,
      '#ffffff',
      2,
      faint(0.4),
    );
  // The sky runs one unit past the horizon and the water is painted over that strip, which keeps a
  // hairline gap from showing between them. Clouds and glow come before the water for the same
  // reason: whatever hangs below the horizon is covered.
  return (
    wash(0, 0, width, line + 1, shade(sky[0], 0.88), sky[1]) +
    shine(width * 0.62, line * 0.75, line * 0.9, '#fff6cf', 0.7) +
    at(width * 0.2, line * 0.76, cloud(), 0.4) +
    at(width * 0.88, line * 0.3, cloud(), 0.4) +
    wash(0, line, width, height - line, '#5cc0e8', '#1f8fc4') +
    times(Math.round(width / 30), ripple)
  );
}

export function chandelier(x: number, y: number, scale = 1): Svg {
  const ink = '#3a1626';
  // One curved arm with its lamps. `lamps` must be at least 2, because their spacing divides by
  // `lamps - 1`.
  const tier = (width: number, top: number, lamps: number): Svg => {
    const arm = `M${-width} ${top}Q0 ${top + width * 0.55} ${width} ${top}`;
    // Three strokes of falling width on nearly the same curve: the widest leaves a dark rim of 3.5
    // on either side of the gold, and the narrow one, 4 higher, is the gleam.
    return (
      path(arm, 'none', edged(ink, 24)) +
      path(arm, 'none', edged(shade(GOLD, 0.82), 17)) +
      path(`M${-width} ${top - 4}Q0 ${top - 4 + width * 0.55} ${width} ${top - 4}`, 'none', edged('#ffe08a', 7)) +
      times(lamps, (n) => {
        // Spreads the lamps evenly from -1 at the left tip to 1 at the right one.
        const along = (2 * n) / (lamps - 1) - 1;
        // The curve's control point hangs 0.55 of the width below the tips, so its middle sags
        // half of that, 0.275. This formula is that same curve, which keeps the lamps on the arm;
        // change both numbers together. For the tier of width 112 at 54 with 6 lamps, lamp 1 has
        // `along` -0.6 and sits at x = -67.2, y = 54 + 0.64 * 30.8, about 73.7.
        const [lx, ly] = [along * width, top + (1 - along * along) * width * 0.275];
        // Corners run top, right, bottom, left. The pale facet below picks 0, 3 and 2, the left
        // half, so the order matters.
        const crystal = [
          [lx, ly + 8],
          [lx + 13, ly + 30],
          [lx, ly + 58],
          [lx - 13, ly + 30],
        ] as const;
        return (
          polygon(crystal, '#7fdcf6', { stroke: ink, 'stroke-width': 4, 'stroke-linejoin': 'round' }) +
          polygon([crystal[0], crystal[3], crystal[2]], '#e6fbff') +
          light(lx, ly - 30, 34, '#ffe9a0') +
          rect(lx - 9, ly - 28, 18, 28, '#fff8ea', 4, edged(ink, 3.5)) +
          rect(lx + 3, ly - 26, 5, 24, '#d9c6b8', 2) +
          ellipse(lx, ly - 41, 11, 15, '#ffc22e', edged(ink, 3.5)) +
          ellipse(lx - 1, ly - 37, 5, 8, '#fffbe0')
        );
      })
    );
  };
  // The rod goes up 700 from the origin. In `hall`, where the origin is at 520, it leaves through
  // the upper edge and needs no visible hook.
  const arms =
    rect(-7, -700, 14, 790, ink) +
    rect(-3.5, -700, 7, 790, GOLD) +
    tier(176, -10, 8) +
    tier(112, 54, 6) +
    tier(54, 108, 3);
  return at(x, y, light(0, 30, 260) + arms + circle(0, -40, 20, GOLD, edged(ink, 5)), scale);
}

/** With a guest who waits for her room. */
const sofa = (x: number, y: number, colour: string, scale = 1): Svg => {
  // Order carries meaning here: back, seat, then the two arms. The drawing below picks them by
  // index to slip the pillows and the guest between back and seat. The last number is the factor
  // by which `shade` alters the sofa's colour.
  const parts: [x: number, y: number, width: number, height: number, r: number, light: number][] = [
    [-90, -112, 180, 84, 28, 1],
    [-92, -54, 184, 46, 14, 1.25],
    [-112, -76, 34, 70, 16, 0.9],
    [78, -76, 34, 70, 16, 0.9],
  ];
  const cushion = ([left, top, width, height, r, by]: (typeof parts)[number]): Svg =>
    moulded(rect(left, top, width, height, shade(colour, by), r), 7, '#08262c');
  const pillow = (left: number, fill: string): Svg => moulded(rect(left, -92, 48, 44, fill, 12), 5, '#5a2a10');
  // The enlarged dark copies are laid down together before any cushion, so they merge into one
  // outline around the whole sofa; the back's, for instance, grows from 180 by 84 to 190 by 94.
  // The guest is painted after the back and before the seat, which hides her lower part and makes
  // her sit.
  return at(
    x,
    y,
    softShadow(0, 4, 150, 0.5, '#4a2a14') +
      parts
        .map(([left, top, width, height, r]) => rect(left - 5, top - 5, width + 10, height + 10, '#2b1626', r + 5))
        .join('') +
      cushion(parts[0]) +
      pillow(-70, GOLD) +
      pillow(34, '#f06a86') +
      at(-84, -236, person(hosts.Hostess.who), 0.48) +
      cushion(parts[1]) +
      parts.slice(2).map(cushion).join(''),
    scale,
  );
};

/** The page brings the luggage of whoever has come. */
const trolley = (x: number, y: number): Svg => {
  const frame = 'M-100 -20V-184Q-100 -258 -30 -258H30Q100 -258 100 -184V-20';
  // The page stands behind the rail and the luggage hangs in front of it, purely through paint
  // order. The platform follows the wheels and covers their tops. Inside the wheels' callback `at`
  // is a number and hides the imported helper.
  return at(
    x,
    y,
    softShadow(4, 6, 160, 0.55, '#4a2a14') +
      at(-88, -246, person(hosts.Concierge.who), 0.5) +
      path(frame, 'none', edged('#3a1626', 17)) +
      path(frame, 'none', edged(GOLD, 10)) +
      icon('luggage', -96, -136, 112) +
      icon('violet-gift', 46, -140, 50) +
      icon('briefcase', 10, -104, 84) +
      chunky(
        [-84, 84].map((at) => circle(at, 0, 13, '#4a3a4c') + circle(at, 0, 5, '#e9e2ee')).join('') +
          faced('#d6334b', 'down', (fill) => rect(-112, -30, 224, 22, fill, 9)) +
          rect(-112, -14, 224, 7, GOLD, 3),
        4,
      ),
  );
};

/** A frame of gilded wood on the wall. */
const panel = (x: number, top: number, bottom: number): Svg =>
  rect(x - 32, top, 64, bottom - top, 'none', 10, { ...edged('#a8653a', 5), 'stroke-opacity': 0.5 }) +
  rect(x - 32, top - 2, 64, bottom - top, 'none', 10, { ...edged('#fff0c8', 3), 'stroke-opacity': 0.8 });

/**
 * The origin is the middle of the desk's foot. The top is painted last because the three icons
 * reach 8 to 18 below its upper edge, and it has to cover their lower ends to make them stand
 * behind it.
 */
const desk = (x: number, y: number): Svg =>
  at(
    x,
    y,
    softShadow(0, 2, 190, 0.5, '#4a2a14') +
      icon('laptop', -44, -176, 88) +
      icon('card-file-box', -126, -158, 62) +
      icon('telephone', 62, -152, 54) +
      faced(WOOD, 'across', (fill) => rect(-128, -92, 256, 92, fill, 8)) +
      faced(shade(WOOD, 1.14), 'down', (fill) => rect(-112, -74, 100, 58, fill, 6) + rect(12, -74, 100, 58, fill, 6)) +
      rect(-76, -48, 28, 6, GOLD, 3) +
      rect(48, -48, 28, 6, GOLD, 3) +
      faced(shade(WOOD, 1.3), 'down', (fill) => rect(-142, -106, 284, 18, fill, 8)),
  );

/**
 * The pot is drawn for a size of 120 and scaled to match the tree. At size 200 the tree's box ends
 * 24 above `y` while the pot rises 50, so the pot, painted later, hides the foot of the trunk.
 */
const pottedPalm = (x: number, y: number, size: number): Svg =>
  softShadow(x, y, size * 0.34, 0.5, '#4a2a14') +
  icon('palm-tree', x - size * 0.5, y - size * 1.12, size) +
  at(
    x,
    y,
    faced('#e8dcc8', 'right', (fill) => path('M-22 -26H22L15 0H-15Z', fill)) + rect(-24, -30, 48, 8, GOLD, 3),
    size / 120,
  );

/**
 * `x` is the axis of the shaft. Capital and base stick out 8 on either side and lie within `top`
 * and `bottom`, so the pillar never exceeds the height it is given.
 */
const pillar = (x: number, top: number, bottom: number): Svg =>
  faced('#f6ead2', 'right', (fill) => rect(x - 20, top, 40, bottom - top, fill)) +
  faced(GOLD, 'right', (fill) => rect(x - 28, top, 56, 18, fill, 5) + rect(x - 28, bottom - 18, 56, 18, fill, 5));

/** Two floors under a glass dome, 1081 by 1760. The six entrances are pictures of their own. */
export function hall(): Svg {
  const [W, MID, GALLERY, FLOOR] = [1081, 540.5, 1020, 1380];
  // Serves twice, as the golden outline and as the clip for the sky within. Its highest point is a
  // quarter of 690 plus three quarters of -120, which is 82.5.
  const dome = `M40 690C40 -120 ${W - 40} -120 ${W - 40} 690Z`;
  // Nine ribs fan out from just under the dome's top at 84; the outermost end 500 from the middle,
  // at the dome's feet. The four cross arcs run the full width and rely on the dome's clip to trim
  // them.
  const ribs =
    times(9, (n) =>
      path(`M${MID} 84Q${MID + (n - 4) * 118} 150 ${MID + (n - 4) * 125} 690`, 'none', edged('#ffd27a', 6)),
    ) +
    times(4, (n) =>
      path(`M0 ${300 + n * 125}Q${MID} ${150 + n * 135} ${W} ${300 + n * 125}`, 'none', edged('#ffd27a', 5)),
    );
  // Edges of the tile rows, with gaps growing from 40 to 110 towards the viewer for depth. Seven
  // edges make the six rows that `tiles` counts on. The last lies below the picture's lower edge
  // at 1760, so the floor has no gap there.
  const rows = [FLOOR, 1420, 1470, 1532, 1608, 1700, 1810];
  // A column is 70 wide at the back and gains 0.2 for every unit downwards, reaching 146 at 1760.
  // The joints therefore stay straight and all aim at one point on the middle axis, at y = 1030.
  const across = (column: number, y: number) => MID + column * (70 + (y - FLOOR) * 0.2);
  const tiles = times(6 * 18, (n) => {
    // Columns run from -9 to 8, so even at the back, 630 to either side, they overshoot the
    // picture's edges.
    const [row, column] = [Math.floor(n / 18), (n % 18) - 9];
    const [near, far] = [rows[row + 1], rows[row]];
    // The corners go around the tile; swapping the last two would cross its sides.
    const corners = [
      [across(column, far), far],
      [across(column + 1, far), far],
      [across(column + 1, near), near],
      [across(column, near), near],
    ] as const;
    // Negative columns leave a remainder of -1, which still counts as true, so the chequer runs
    // unbroken through the middle. A test for 1 would lose the left half: tile 0 has row 0 and
    // column -9 and must be painted.
    return (row + column) % 2 ? polygon(corners, '#eab676') : '';
  });
  const steps = times(14, (n) => {
    // Fourteen steps of 26 lead from 1034 to 1398, just past the start of the carpet at 1396, and
    // widen from 74 to 118.2 on either side of the middle.
    const [y, half] = [GALLERY + 14 + n * 26, 74 + n * 3.4];
    return (
      rect(MID - half, y, 2 * half, 26, '#e9dabd') +
      rect(MID - half, y, 2 * half, 10, '#ffffff') +
      faced(shade(WINE, 0.82), 'right', (fill) => rect(MID - half * 0.66, y, half * 1.32, 26, fill)) +
      faced(shade(WINE, 1.1), 'right', (fill) => rect(MID - half * 0.66, y, half * 1.32, 10, fill))
    );
  });
  // Hands over the sign to multiply offsets from `MID` by. Shading given as 'right' is not
  // mirrored, so the light falls from the same direction on both sides.
  const bothSides = (draw: (side: number) => Svg): Svg => draw(-1) + draw(1);
  // Each baluster stands on the outer end of its step.
  const rails = bothSides((side) => {
    const rail: Point[] = [
      [MID + side * 82, GALLERY - 30],
      [MID + side * 112, 1318],
    ];
    const ink = edged('#3a1626', 5);
    // Two units beyond the rail's lower end, so the newel, painted after the rail, hides where it
    // stops.
    const post = MID + side * 114;
    // Balusters first, then the rail across their tops, then the post. The rail's highlight shifts
    // by 3 up and left on both sides, in keeping with a single source of light.
    return (
      times(10, (n) =>
        faced('#fff6e4', 'right', (fill) =>
          rect(MID + side * (82 + n * 3) - 6, GALLERY - 24 + n * 35, 12, 58, fill, 5, ink),
        ),
      ) +
      stroke(rail, '#3a1626', 25) +
      stroke(rail, shade(GOLD, 0.76), 19) +
      stroke(
        rail.map(([x, y]): Point => [x - 3, y - 3]),
        shade(GOLD, 1.2),
        8,
      ) +
      shine(post, 1262, 74, '#fff2b0') +
      faced('#fff6e4', 'right', (fill) => rect(post - 17, 1296, 34, 98, fill, 6, ink)) +
      faced(GOLD, 'right', (fill) => rect(post - 23, 1288, 46, 14, fill, 6, ink)) +
      faced('#fff0a8', 'across', (fill) => circle(post, 1264, 25, fill, ink), 0.88)
    );
  });
  // Painted from back to front. The sky inside the dome covers the inner half of the 30 wide gold
  // outline, leaving 15 outside, and the teal wall from 680 hides the outline's straight foot.
  // Tiles must follow the plain floor, the carpet the tiles, and the stairs the gallery's edge
  // they start from. Chandelier, guests and palms come last so that nothing cuts across them.
  return (
    wash(0, 0, W, 700, '#f3dfba', MARBLE) +
    path(dome, 'none', edged(GOLD, 30)) +
    clipped(
      path(dome, '#000000'),
      wash(0, 0, W, 700, '#6a1f5a', '#ff9d6a') +
        sunburst(MID, 560, 780, '#ffe9a0', 0.55, 28) +
        halo(MID, 560, 420, '#fff0b8', 0.9) +
        ribs,
    ) +
    wash(0, 680, W, GALLERY - 680, shade(TEAL, 0.8), shade(TEAL, 1.15)) +
    times(28, (n) => rect(n * 40, 690, 2, GALLERY - 690, '#ffffff', 0, faint(0.08))) +
    rect(0, 668, W, 26, '#ffffff') +
    rect(0, 690, W, 8, GOLD) +
    // The gallery keeps the light from the wall below it.
    wash(0, GALLERY, W, FLOOR - GALLERY, '#c98f5e', '#ffe2b4') +
    bothSides((side) => [150, 236].map((x) => panel(MID + side * x, 1064, 1280)).join('')) +
    wash(0, 1300, W, FLOOR - 1300, '#a8653a', '#7a4030') +
    rect(0, 1294, W, 10, GOLD) +
    [60, 172, 909, 1021].map((x) => pillar(x, 696, GALLERY) + pillar(x, GALLERY + 30, FLOOR + 6)).join('') +
    rect(0, GALLERY - 10, W, 40, '#ffffff') +
    rect(0, GALLERY + 24, W, 8, GOLD) +
    rect(0, FLOOR, W, 400, '#fff0cf') +
    tiles +
    rect(0, FLOOR - 4, W, 8, GOLD) +
    polygon(
      [
        [MID - 86, 1396],
        [MID + 86, 1396],
        [MID + 168, 1760],
        [MID - 168, 1760],
      ],
      GOLD,
    ) +
    polygon(
      [
        [MID - 78, 1396],
        [MID + 78, 1396],
        [MID + 156, 1760],
        [MID - 156, 1760],
      ],
      WINE,
    ) +
    sunburst(MID, 420, 1100, '#fff3c4', 0.26, 26) +
    shine(MID, 560, 520, '#fff0bd', 0.55) +
    shine(MID, 1500, 420, '#fff6dc', 0.45) +
    ellipse(MID, 1490, 62, 28, 'none', edged(GOLD, 5)) +
    ellipse(MID, 1490, 34, 14, GOLD) +
    polygon(
      [
        [MID - 82, GALLERY + 8],
        [MID + 82, GALLERY + 8],
        [MID + 128, FLOOR + 6],
        [MID - 128, FLOOR + 6],
      ],
      '#6a2a34',
    ) +
    steps +
    rails +
    chandelier(MID, 520) +
    sofa(296, 1706, '#18a0a6', 1.05) +
    trolley(790, 1706) +
    bothSides((side) => pottedPalm(MID + side * 480, 1500, 200))
  );
}

// ── The hall's entrances: 236 wide, with room for a sign at their foot ─────────────────────────────────────────────

/** An arch of gold and marble around a view. */
const doorway = (height: number, view: Svg): Svg =>
  arch(17, 9, 208, height - 30, '#5a3a14').replace('/>', ' opacity="0.35"/>') +
  faced(GOLD, 'across', (fill) => arch(14, 4, 208, height - 30, fill)) +
  arch(21, 11, 194, height - 37, '#ffffff') +
  faced('#f3e4c8', 'across', (fill) => arch(25, 15, 186, height - 41, fill)) +
  clipped(arch(34, 24, 168, height - 50, '#000000'), view);

/** A showpiece on its turntable in the light, too large for its niche. */
export const exhibitionDoor = (deep: string, bright: string, showpiece: Svg): Svg =>
  doorway(
    300,
    wash(0, 0, 236, 300, deep, bright) +
      sunburst(118, 128, 200, '#ffffff', 0.34, 16) +
      halo(118, 130, 104, '#fffbe0', 0.95) +
      wash(0, 214, 236, 90, shade(deep, 0.8), deep),
  ) +
  chunky(
    faced(WINE, 'right', (fill) => path('M24 222V242A94 17 0 0 0 212 242V222Z', fill)) +
      faced(GOLD, 'right', (fill) => ellipse(118, 224, 94, 18, fill)) +
      faced('#fff0cf', 'right', (fill) => ellipse(118, 220, 84, 14, fill), 0.8),
    4,
  ) +
  softShadow(118, 222, 84, 0.6) +
  showpiece;

/**
 * Set on the same point, (118, 222), where `exhibitionDoor` centres its shadow.
 */
export const city = (): Svg => at(118, 222, landmark('#3aa0e8'), 0.96);
/**
 * The box of 184 is centred on 118 and overhangs the 168 wide opening by 8 on either side, so it
 * has to be passed as the showpiece, which is not clipped.
 */
export const racer = (): Svg => icon('racing-car', 26, 54, 184);

/** The doors stand open, and a secretary bids one welcome. */
export const suiteDoor = (): Svg => {
  const leaf = (side: number): Svg => {
    // Measures outwards from the doorway's middle, so one set of numbers draws both leaves: 86
    // becomes 32 on the left and 204 on the right. The opening spans 34 to 202, so the outer edges
    // vanish behind the frame.
    const along = (x: number): number => 118 + side * x;
    // The outer edge starts at 96 and the inner one at 116; this slope makes the leaf look swung
    // open. Between the leaves 100 units remain free.
    const wood = `M${along(86)} 96L${along(50)} 116V330H${along(86)}Z`;
    return (
      faced(WOOD, 'right', (fill) => path(wood, fill)) +
      [136, 222]
        .map((y) =>
          path(
            `M${along(78)} ${y - 8}L${along(58)} ${y}V${y + 66}L${along(78)} ${y + 66}Z`,
            shade(WOOD, 1.24),
            edged(GOLD, 3),
          ),
        )
        .join('') +
      circle(along(55), 212, 5, GOLD)
    );
  };
  // The crown and its halo stay outside `doorway`, whose clip would cut them off. The crown begins
  // at y = -16, so whoever places this picture must leave room above it.
  return (
    doorway(
      340,
      wash(0, 0, 236, 340, '#ff9a4a', '#fff0b0') +
        sunburst(118, 170, 260, '#ffffff', 0.5, 18) +
        halo(118, 170, 130, '#fffbe0', 1) +
        leaf(-1) +
        leaf(1) +
        at(22, 70, person(hosts.Operator.who), 0.54),
    ) +
    halo(118, 24, 52, '#fff0a0', 0.9) +
    icon('crown', 76, -16, 84)
  );
};

/**
 * The keys rest 2 above the shelves: key 3 gets x = 172 and y = 76 and ends at 110, over the shelf
 * at 112. The counter comes after the clerk to cover his lower part, and the bell and flowers
 * after the counter to stand on it.
 */
export const receptionDesk = (): Svg =>
  chunky(
    faced(shade(WOOD, 0.72), 'down', (fill) => rect(18, 16, 200, 206, fill, 16)) +
      rect(18, 16, 200, 206, 'none', 16, edged(GOLD, 7)) +
      [64, 112, 160].map((y) => rect(26, y, 184, 6, shade(WOOD, 1.2))).join(''),
    5,
  ) +
  times(6, (n) => icon('old-key', n % 2 ? 172 : 30, 28 + Math.floor(n / 2) * 48, 34)) +
  at(26, -2, person({ suit: '#27365e', tie: GOLD, mood: 'laughs', cut: 'quiff', gesture: 'waves' }), 0.51) +
  chunky(
    faced(WOOD, 'right', (fill) => rect(6, 216, 224, 110, fill, 8)) +
      times(3, (n) =>
        faced(shade(WOOD, 1.25), 'across', (fill) => rect(20 + n * 67, 238, 60, 60, fill, 8, edged(GOLD, 4))),
      ) +
      faced('#ffffff', 'right', (fill) => rect(-2, 200, 240, 24, fill, 10), 0.84),
    6,
  ) +
  icon('bellhop-bell', 164, 148, 62) +
  icon('bouquet', 2, 140, 68);

/** Out to the beach, where there is always something on. */
export const plazaGate = (): Svg =>
  doorway(
    380,
    seaView(236, 250, 0.66, ['#3aa6f0', '#d8f6ff']) +
      wash(0, 236, 236, 144, '#ffe9ae', '#f0bf72') +
      at(140, 262, marquee('#f0425c'), 0.78) +
      softShadow(72, 290, 52, 0.5) +
      icon('palm-tree', 6, 156, 136) +
      softShadow(150, 322, 56, 0.5) +
      icon('fountain', 104, 230, 94),
  ) +
  path('M30 96Q118 150 206 96', 'none', edged('#5a3a2c', 3)) +
  times(6, (n) => {
    // Follows the string's sag, which is deepest at 123 in the middle. Flag 0 hangs at x = 46, y =
    // 123 - 6.25 * 3 = 104.25, within a unit of the string; a change to the string's path needs
    // new numbers here.
    const [x, y] = [46 + n * 29, 123 - (n - 2.5) ** 2 * 3];
    return polygon(
      [
        [x - 13, y],
        [x + 13, y],
        [x, y + 29],
      ],
      ['#f0425c', '#ffc53d', '#3ac09a'][n % 3],
      { stroke: '#3a1626', 'stroke-width': 2.5, 'stroke-linejoin': 'round' },
    );
  });

/**
 * The white disc sits 2 higher than the gold one, so the rim is 5 wide above and 9 below, like a
 * raised edge. The arrow points down, with its tip at (118, 80).
 */
export const exitMat = (): Svg =>
  circle(118, 54, 46, GOLD) + circle(118, 52, 39, '#ffffff') + path('M107 28h22v24h16l-27 28l-27 -28h16Z', TEAL);

/** The secretaries' office, seen towards its window. The floor begins `floor` above the lower edge. */
export function suiteRoom(width: number, height: number, floor: number): Svg {
  // `base` is the height at which wall meets floor. The window keeps 70 free on either side and is
  // `base - 64` high, so the room must be wider than 140 and the wall higher than 64.
  const [base, left, pane] = [height - floor, 70, width - 140];
  // A curtain hung from the wall at `x`, with `side` 1 spreading right and -1 left. It narrows
  // from 130 to 44 at the tie, two thirds down, then flares to 72. Half of the golden tie lies
  // beyond the wall, where the room's clip removes it.
  const drape = (x: number, side: number): Svg =>
    faced(WINE, 'right', (fill) =>
      path(
        `M${x} 0h${side * 130}Q${x + side * 120} ${base * 0.45} ${x + side * 44} ${base * 0.66}L${x + side * 72} ${base + 8}H${x}Z`,
        fill,
      ),
    ) +
    times(3, (n) =>
      path(
        `M${x + side * (30 + n * 32)} 0Q${x + side * (30 + n * 28)} ${base * 0.42} ${x + side * (12 + n * 11)} ${base * 0.66}`,
        'none',
        edged(shade(WINE, 0.8), 4),
      ),
    ) +
    rect(x - 50, base * 0.65, 100, 12, GOLD, 6);
  // The view is drawn from its own origin, then moved into the window and clipped to it.
  // Floorboards widen from 60 apart at the wall to 84 at the front, fanning out around x = 330
  // whatever the width. Curtains follow the window and floor they overlap, and the golden bar
  // covers their upper ends.
  return rounded(
    width,
    height,
    wash(0, 0, width, base, '#efd9b0', MARBLE) +
      rect(left - 8, 22, pane + 16, base - 48, '#ffffff', 8) +
      clipped(
        rect(left, 30, pane, base - 64, '#000000'),
        at(
          left,
          30,
          seaView(pane, base - 64, 0.6, ['#7fb4f0', '#ffe0bd']) +
            light(pane * 0.72, (base - 64) * 0.52, 90) +
            icon('sailboat', pane * 0.66, (base - 64) * 0.55, 52),
        ),
      ) +
      times(3, (n) => rect(left + ((n + 1) * pane) / 4 - 3, 30, 6, base - 60, '#ffffff')) +
      wash(0, base, width, floor, '#b9824f', '#d9a76c') +
      times(12, (n) =>
        stroke(
          [
            [n * 60, base],
            [n * 84 - 132, height],
          ],
          '#a06c3e',
          2,
        ),
      ) +
      ellipse(width / 2, height - floor * 0.3, width * 0.46, floor * 0.42, TEAL, edged(GOLD, 6)) +
      shine(width / 2, height - floor * 0.3, width * 0.4, '#fff3c4', 0.35) +
      drape(0, 1) +
      drape(width, -1) +
      rect(0, 0, width, 20, GOLD) +
      desk(width * 0.72, base + 40),
  );
}
