/*
 * Paints the pictures listed under 'FDevelopment': a work bench and the small fields, pills,
 * buttons and plates that go with it. The bench is built from back to front out of SVG strings:
 * blueprint fills the upper part, pins go on it, table covers what runs below TABLE, and standing
 * sets things on the wood. They share WIDTH, HEIGHT and TABLE, so a new TABLE moves the paper's
 * edge and the things together.
 */
import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { circle, clipped, ellipse, gradient, polygon, rect, stroke, type Svg } from '../paint/svg.ts';
import { field, iconPicture, pill } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { yellow, green } = palette;
const WOOD = '#d9a066';
const [WIDTH, HEIGHT, TABLE] = [658, 456, 306];

const chalk = (opacity: number) => ({ opacity });

/** Squared paper, with a compass circle and a building's plot drawn on it. */
function blueprint(): Svg {
  const paper = gradient([
    [0, '#2f7fc4'],
    [1, '#1d5796'],
  ]);
  // One n gives both an upright and a level line, 24 apart, and each fourth one is stronger. The
  // last upright is at 24 * 27 + 5 = 653, just inside WIDTH. Level lines from n = 13, at 317, lie
  // below the paper and vanish because table is painted over them.
  const lines = Array.from({ length: 28 }, (_, n) => {
    const faint = chalk(n % 4 ? 0.08 : 0.18);
    return rect(24 * n + 5, 0, 1.2, TABLE, '#ffffff', 0, faint) + rect(0, 24 * n + 5, WIDTH, 1.2, '#ffffff', 0, faint);
  });
  const dashed = { stroke: '#ffffff', 'stroke-width': 2, 'stroke-dasharray': '9 7', opacity: 0.45 };
  const plot = [
    [178, 130],
    [328, 214],
    [178, 298],
    [28, 214],
  ] as const;
  return (
    paper.define +
    rect(0, 0, WIDTH, TABLE + 4, paper.fill) +
    lines.join('') +
    circle(178, 156, 134, '#ffffff', chalk(0.08)) +
    circle(178, 156, 134, 'none', dashed) +
    polygon(plot, 'none', dashed) +
    stroke(
      [
        [350, 70],
        [630, 70],
      ],
      '#ffffff',
      2,
      chalk(0.4),
    )
  );
}

const pin = (x: number): Svg =>
  circle(x, 20, 8, '#123a63', chalk(0.5)) +
  circle(x, 17, 8, palette.red) +
  circle(x - 2, 15, 2.5, '#ffffff', chalk(0.7));

function table(): Svg {
  const grain = [
    [30, 326, 150],
    [260, 320, 90],
    [470, 327, 140],
  ].map(([x, y, length]) => rect(x, y, length, 2, shade(WOOD, 0.86), 1));
  return (
    rect(0, TABLE, WIDTH, HEIGHT - TABLE, WOOD) +
    rect(0, TABLE, WIDTH, 7, shade(WOOD, 1.14)) +
    rect(0, HEIGHT - 9, WIDTH, 9, shade(WOOD, 0.72)) +
    grain.join('')
  );
}

/**
 * Subtracting size puts the foot of each thing at TABLE + 17 = 323 whatever its height, so the
 * shadow at a fixed TABLE + 12 fits big and small alike.
 */
const standing = (thing: string, x: number, size: number): Svg =>
  ellipse(x + size / 2, TABLE + 12, size * 0.4, 6, '#000000', chalk(0.18)) + icon(thing, x, TABLE + 17 - size, size);

export const development = pictures('FDevelopment', {
  FDevelopment_Bench_png: picture(WIDTH, HEIGHT, () =>
    clipped(
      rect(0, 0, WIDTH, HEIGHT, '#ffffff', 20),
      blueprint() +
        pin(20) +
        pin(WIDTH - 20) +
        table() +
        standing('triangular-ruler', 8, 58) +
        standing('microscope', 566, 92),
    ),
  ),
  FDevelopment_Console_png: field('#1b4368', 18),
  FDevelopment_Light_png: field(yellow, 23),
  FDevelopment_Socket_png: picture(
    86,
    86,
    () => rect(0, 2, 86, 84, shade(WOOD, 1.16), 16) + rect(0, 0, 86, 83, shade(WOOD, 0.6), 16),
  ),
  FDevelopment_Count_png: pill(54, 28, shade(green, 0.8)),
  FDevelopment_None_png: pill(54, 28, shade(WOOD, 0.5)),
  FDevelopment_Lock_png: iconPicture('locked', 64),
  FDevelopment_Raise_png: picture(
    72,
    72,
    () =>
      circle(36, 38, 32, shade(yellow, 0.72)) +
      circle(36, 34, 32, yellow) +
      icon('four-leaf-clover', 13, 11, 46) +
      circle(57, 56, 14, '#ffffff') +
      circle(57, 56, 11.5, palette.red) +
      rect(50, 54, 14, 4, '#ffffff', 2) +
      rect(55, 49, 4, 14, '#ffffff', 2),
  ),
  FCommonEffect_ItemBack1_png: plate('#dfe6ea', '#93a2ac'),
  FCommonEffect_ItemBack2_png: plate('#3d8fd6', yellow),
});

/** What a drawing's building stands before while it is composed. */
function plate(ground: string, rim: string) {
  // It is called while development is being built, further up, which works because a function
  // declaration is hoisted; as a const arrow it would throw there.
  return picture(260, 260, () => {
    // Five lines each way cut the ground of 236 by 228 into six: downwards 228 / 6 = 38 exactly,
    // across 39 for 39.33, so the last column is a little wider.
    const squares = [1, 2, 3, 4, 5].map(
      (n) =>
        rect(12 + 39 * n, 12, 2, 228, '#ffffff', 0, chalk(0.25)) +
        rect(12, 12 + 38 * n, 236, 2, '#ffffff', 0, chalk(0.25)),
    );
    return (
      rect(0, 8, 260, 252, shade(rim, 0.72), 44) +
      rect(0, 0, 260, 252, rim, 44) +
      rect(12, 12, 236, 228, ground, 34) +
      squares.join('')
    );
  });
}
