// The island hotel from within and without, and the things that its rooms share.
import { shade } from './colour.ts';
import { icon } from './icon.ts';
import { moulded } from './moulded.ts';
import { person } from './person.ts';
import { beams, faced, shine, softShadow } from './places.ts';
import { cloud } from './scenes.ts';
import { halo, sunburst } from './sunburst.ts';
import { at, circle, clipped, ellipse, gradient, path, polygon, rect, stroke, type Svg, times } from './svg.ts';

export const [GOLD, MARBLE, TEAL, WINE, WOOD] = ['#e9b64b', '#fbf1de', '#1f7a85', '#c23f57', '#8a5536'];

export const faint = (opacity: number) => ({ 'fill-opacity': opacity });
export const edged = (colour: string, width: number) => ({ stroke: colour, 'stroke-width': width });

export function wash(x: number, y: number, width: number, height: number, from: string, to: string): Svg {
  const { define, fill } = gradient([
    [0, from],
    [1, to],
  ]);
  return define + rect(x, y, width, height, fill);
}

export function light(x: number, y: number, r: number, colour = '#fff3c4'): Svg {
  const { define, fill } = gradient(
    [
      [0, colour, 0.9],
      [1, colour, 0],
    ],
    'radial',
  );
  return define + circle(x, y, r, fill);
}

export const rounded = (width: number, height: number, inside: Svg): Svg =>
  clipped(rect(0, 0, width, height, '#000000', 18), inside);

/** A doorway with a round top. */
export const arch = (x: number, y: number, width: number, height: number, fill: string): Svg =>
  path(`M${x} ${y + height}V${y + width / 2}a${width / 2} ${width / 2} 0 0 1 ${width} 0V${y + height}Z`, fill);

/** Sky over water; `horizon` is the share of the sky. */
export function seaView(width: number, height: number, horizon: number, sky = ['#5fb8ee', '#d4f0fc']): Svg {
  const line = height * horizon;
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
  const tier = (width: number, top: number, lamps: number): Svg => {
    const arm = `M${-width} ${top}Q0 ${top + width * 0.55} ${width} ${top}`;
    return (
      path(arm, 'none', edged(ink, 17)) +
      path(arm, 'none', edged(GOLD, 10)) +
      times(lamps, (n) => {
        const along = (2 * n) / (lamps - 1) - 1;
        const [lx, ly] = [along * width, top + (1 - along * along) * width * 0.275];
        const crystal = [
          [lx, ly + 6],
          [lx + 9, ly + 26],
          [lx, ly + 48],
          [lx - 9, ly + 26],
        ] as const;
        return (
          polygon(crystal, '#c9f6ff', { stroke: ink, 'stroke-width': 4, 'stroke-linejoin': 'round' }) +
          light(lx, ly - 30, 34, '#ffe9a0') +
          rect(lx - 6, ly - 24, 12, 24, '#ffffff', 3, edged(ink, 3.5)) +
          ellipse(lx, ly - 35, 9, 13, '#ffd23a', edged(ink, 3.5)) +
          ellipse(lx - 1, ly - 32, 4, 7, '#fffbe0')
        );
      })
    );
  };
  const arms =
    rect(-7, -700, 14, 790, ink) +
    rect(-3.5, -700, 7, 790, GOLD) +
    tier(176, -10, 8) +
    tier(112, 54, 6) +
    tier(54, 108, 3);
  return at(x, y, light(0, 30, 260) + arms + circle(0, -40, 20, GOLD, edged(ink, 5)), scale);
}

const sofa = (x: number, y: number, colour: string, scale = 1): Svg => {
  const parts: [x: number, y: number, width: number, height: number, r: number, light: number][] = [
    [-90, -112, 180, 84, 28, 1],
    [-92, -54, 184, 46, 14, 1.25],
    [-112, -76, 34, 70, 16, 0.9],
    [78, -76, 34, 70, 16, 0.9],
  ];
  const pillow = (left: number, fill: string): Svg => moulded(rect(left, -92, 48, 44, fill, 12), 5, '#5a2a10');
  return at(
    x,
    y,
    softShadow(0, 4, 150, 0.5, '#4a2a14') +
      parts
        .map(([left, top, width, height, r]) => rect(left - 5, top - 5, width + 10, height + 10, '#2b1626', r + 5))
        .join('') +
      parts
        .slice(0, 2)
        .map(([left, top, width, height, r, by]) =>
          moulded(rect(left, top, width, height, shade(colour, by), r), 7, '#08262c'),
        )
        .join('') +
      pillow(-70, GOLD) +
      pillow(22, '#f06a86') +
      parts
        .slice(2)
        .map(([left, top, width, height, r, by]) =>
          moulded(rect(left, top, width, height, shade(colour, by), r), 7, '#08262c'),
        )
        .join(''),
    scale,
  );
};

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

const pottedPalm = (x: number, y: number, size: number): Svg =>
  softShadow(x, y, size * 0.34, 0.5, '#4a2a14') +
  icon('palm-tree', x - size * 0.5, y - size * 1.12, size) +
  at(
    x,
    y,
    faced('#e8dcc8', 'right', (fill) => path('M-22 -26H22L15 0H-15Z', fill)) + rect(-24, -30, 48, 8, GOLD, 3),
    size / 120,
  );

const pillar = (x: number, top: number, bottom: number): Svg =>
  faced('#f6ead2', 'right', (fill) => rect(x - 20, top, 40, bottom - top, fill)) +
  faced(GOLD, 'right', (fill) => rect(x - 28, top, 56, 18, fill, 5) + rect(x - 28, bottom - 18, 56, 18, fill, 5));

/** Two floors under a glass dome, 1081 by 1760. The six entrances are pictures of their own. */
export function hall(): Svg {
  const [W, MID, GALLERY, FLOOR] = [1081, 540.5, 1020, 1380];
  const dome = `M40 690C40 -120 ${W - 40} -120 ${W - 40} 690Z`;
  const ribs =
    times(9, (n) =>
      path(`M${MID} 84Q${MID + (n - 4) * 118} 150 ${MID + (n - 4) * 125} 690`, 'none', edged('#ffd27a', 6)),
    ) +
    times(4, (n) =>
      path(`M0 ${300 + n * 125}Q${MID} ${150 + n * 135} ${W} ${300 + n * 125}`, 'none', edged('#ffd27a', 5)),
    );
  const rows = [FLOOR, 1420, 1470, 1532, 1608, 1700, 1810];
  const across = (column: number, y: number) => MID + column * (70 + (y - FLOOR) * 0.2);
  const tiles = times(6 * 18, (n) => {
    const [row, column] = [Math.floor(n / 18), (n % 18) - 9];
    const [near, far] = [rows[row + 1], rows[row]];
    const corners = [
      [across(column, far), far],
      [across(column + 1, far), far],
      [across(column + 1, near), near],
      [across(column, near), near],
    ] as const;
    return (row + column) % 2 ? polygon(corners, '#eab676') : '';
  });
  const steps = times(14, (n) => {
    const [y, half] = [GALLERY + 14 + n * 26, 74 + n * 3.4];
    return (
      rect(MID - half, y, 2 * half, 26, '#e9dabd') +
      rect(MID - half, y, 2 * half, 10, '#ffffff') +
      faced(shade(WINE, 0.82), 'right', (fill) => rect(MID - half * 0.66, y, half * 1.32, 26, fill)) +
      faced(shade(WINE, 1.1), 'right', (fill) => rect(MID - half * 0.66, y, half * 1.32, 10, fill))
    );
  });
  const bothSides = (draw: (side: number) => Svg): Svg => draw(-1) + draw(1);
  const rails = bothSides(
    (side) =>
      times(8, (n) => rect(MID + side * (76 + n * 6.2) - 2, GALLERY - 6 + n * 48, 4, 46, GOLD)) +
      stroke(
        [
          [MID + side * 76, GALLERY - 8],
          [MID + side * 120, 1334],
        ],
        shade(GOLD, 0.85),
        9,
      ) +
      circle(MID + side * 120, 1330, 12, GOLD),
  );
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
    wash(0, GALLERY, W, FLOOR - GALLERY, '#e8cfa0', MARBLE) +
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
    beams([MID, 420], 1100, 26, '#fff3c4', 0.16) +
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
      '#2b1626',
    ) +
    steps +
    rails +
    chandelier(MID, 520) +
    sofa(292, 1590, '#18a0a6', 1.05) +
    icon('luggage', 742, 1490, 110) +
    icon('handbag', 700, 1540, 62) +
    bothSides((side) => pottedPalm(MID + side * 318, 1745, 170) + pottedPalm(MID + side * 450, 1500, 200))
  );
}

// ── The hall's entrances: 236 wide, with room for a sign at their foot ─────────────────────────────────────────────

/** An arch of gold and marble around a view. */
export const doorway = (height: number, view: Svg): Svg =>
  arch(17, 9, 208, height - 30, '#5a3a14').replace('/>', ' opacity="0.35"/>') +
  faced(GOLD, 'across', (fill) => arch(14, 4, 208, height - 30, fill)) +
  arch(21, 11, 194, height - 37, '#ffffff') +
  faced('#f3e4c8', 'across', (fill) => arch(25, 15, 186, height - 41, fill)) +
  clipped(arch(34, 24, 168, height - 50, '#000000'), view);

export const exhibitionDoor = (thing: string): Svg =>
  doorway(
    300,
    wash(0, 0, 236, 300, '#243457', '#4a5f92') +
      beams([118, 20], 260, 16, '#fff3c4', 0.2) +
      shine(118, 130, 120, '#ffe9a8', 1) +
      faced('#e9dabd', 'right', (fill) => rect(68, 190, 100, 70, fill)) +
      rect(60, 182, 116, 14, '#ffffff', 4) +
      softShadow(118, 188, 70, 0.5) +
      icon(thing, 50, 56, 136),
  ) + path('M34 206Q118 256 202 206', 'none', edged(WINE, 8));

export const suiteDoor = (): Svg =>
  doorway(
    340,
    light(118, 100, 130, '#ffd66b') +
      faced(WOOD, 'across', (fill) => rect(34, 116, 168, 200, fill)) +
      rect(34, 110, 168, 9, GOLD) +
      rect(116, 116, 4, 200, shade(WOOD, 0.6)) +
      times(4, (n) =>
        rect(48 + (n % 2) * 85, 132 + Math.floor(n / 2) * 78, 55, 66, shade(WOOD, 1.14), 6, edged(GOLD, 3)),
      ) +
      circle(109, 204, 6, GOLD) +
      circle(127, 204, 6, GOLD) +
      icon('crown', 82, 34, 72),
  );

export const receptionDesk = (): Svg =>
  rect(22, 6, 192, 200, shade(WOOD, 0.85), 14, edged(GOLD, 5)) +
  times(6, (n) => icon('old-key', n % 2 ? 176 : 32, 22 + Math.floor(n / 2) * 36, 28)) +
  at(32, 4, person({ suit: '#27365e', tie: GOLD, mood: 'laughs', cut: 'quiff', gesture: 'waves' }), 0.48) +
  faced(WOOD, 'across', (fill) => rect(10, 214, 216, 100, fill, 6)) +
  times(3, (n) => rect(22 + n * 66, 232, 60, 60, shade(WOOD, 1.14), 6, edged(GOLD, 2))) +
  rect(2, 200, 232, 20, '#ffffff', 8) +
  icon('bellhop-bell', 172, 160, 48) +
  icon('tulip', 14, 152, 52);

export const plazaGate = (): Svg =>
  doorway(
    380,
    seaView(236, 270, 0.62) +
      rect(0, 250, 236, 130, '#f7e2ad') +
      icon('palm-tree', 8, 140, 120) +
      icon('fountain', 72, 204, 112) +
      icon('balloon', 150, 130, 52) +
      path('M34 84Q118 128 202 84', 'none', edged('#ffffff', 2)) +
      times(6, (n) => {
        const [x, y] = [52 + n * 26, 106 - (n - 2.5) ** 2 * 2.2];
        return polygon(
          [
            [x - 9, y],
            [x + 9, y],
            [x, y + 20],
          ],
          [WINE, GOLD, '#ffffff'][n % 3],
        );
      }),
  );

export const exitMat = (): Svg =>
  circle(118, 54, 46, GOLD) + circle(118, 52, 39, '#ffffff') + path('M107 28h22v24h16l-27 28l-27 -28h16Z', TEAL);

/** The secretaries' office, seen towards its window. The floor begins `floor` above the lower edge. */
export function suiteRoom(width: number, height: number, floor: number): Svg {
  const [base, left, pane] = [height - floor, 70, width - 140];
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
