/*
 * Draws four words from lists of points, alone, on a door paper or on a lantern. A word is known
 * by its index, which picks both its strokes and the colour of its paper. The strokes lie in a box
 * of 100, and luckyWord shifts that box by half the wanted size and scales it, so the word sits
 * about the origin. Paper and lantern are built about the same point and lay the word on last.
 */
import { shade } from '../paint/colour.ts';
import { moulded } from '../paint/moulded.ts';
import { at, ellipse, type Point, polygon, rect, stroke, type Svg } from '../paint/svg.ts';

/** The four that are hung on doors, as strokes in a box of 100: fortune, success, long life and joy. */
const blessing: Point[][] = [
  [
    [20, 4],
    [30, 14],
  ],
  [
    [8, 26],
    [38, 26],
    [8, 62],
  ],
  [
    [25, 46],
    [25, 96],
  ],
  [
    [30, 50],
    [41, 62],
  ],
];
/**
 * The first corner comes again at the end, so that the line returns to where it began.
 */
const box = (left: number, top: number, right: number, bottom: number): Point[] => [
  [left, top],
  [right, top],
  [right, bottom],
  [left, bottom],
  [left, top],
];
const across = (y: number, from: number, to: number): Point[] => [
  [from, y],
  [to, y],
];

/**
 * In the order of papers, and as long: an index outside 0 to 3 finds no strokes, and luckyWord
 * would throw.
 */
const strokes: Point[][][] = [
  [
    ...blessing,
    across(9, 48, 94),
    box(55, 22, 87, 42),
    box(49, 55, 93, 94),
    across(74, 49, 93),
    [
      [71, 55],
      [71, 94],
    ],
  ],
  [
    ...blessing,
    [
      [52, 8],
      [86, 8],
      [86, 40],
    ],
    across(24, 56, 86),
    across(40, 46, 97),
    [
      [71, 40],
      [71, 93],
      [62, 87],
    ],
    [
      [51, 53],
      [60, 62],
    ],
    [
      [46, 86],
      [62, 74],
    ],
    [
      [92, 51],
      [80, 62],
    ],
    [
      [76, 64],
      [97, 87],
    ],
  ],
  [
    across(16, 18, 82),
    across(32, 24, 76),
    across(48, 7, 93),
    [
      [48, 4],
      [44, 48],
      [32, 74],
      [10, 94],
    ],
    across(66, 40, 92),
    [
      [72, 54],
      [72, 94],
      [60, 88],
    ],
    [
      [46, 76],
      [55, 86],
    ],
  ],
  [
    across(12, 12, 88),
    [
      [50, 2],
      [50, 26],
    ],
    across(26, 24, 76),
    box(28, 36, 72, 50),
    [
      [36, 55],
      [40, 62],
    ],
    [
      [64, 55],
      [60, 62],
    ],
    across(66, 6, 94),
    box(26, 77, 74, 96),
  ],
];

/** Red for fortune, and a paper of its own for each of the others. */
export const papers = ['#d6333c', '#d98112', '#1f9068', '#b03c86'];
const [GOLD, INK] = ['#ffd980', '#fff3cf'];

/** A word about the middle of its box, so wide and high. */
export const luckyWord = (word: number, size: number, ink = INK): Svg =>
  at(
    -size / 2,
    -size / 2,
    strokes[word].map((line) => stroke(line, ink, 9, { 'stroke-linejoin': 'round' })).join(''),
    size / 100,
  );

/**
 * An outline in the same colour rounds the corners and makes the shape a little larger: at a reach
 * of 100 it is 16 wide, half of it outside the edge.
 */
const diamond = (reach: number, colour: string): Svg =>
  polygon(
    [
      [0, -reach],
      [reach, 0],
      [0, reach],
      [-reach, 0],
    ],
    colour,
    { stroke: colour, 'stroke-width': reach * 0.16, 'stroke-linejoin': 'round' },
  );

/** As it is hung on doors: paper on its corner, edged with gold. */
export const doorPaper = (word: number, reach: number): Svg =>
  at(0, reach * 0.07, diamond(reach, shade(papers[word], 0.66))) +
  moulded(diamond(reach, papers[word]), reach * 0.12, '#3d0714') +
  diamond(reach * 0.84, GOLD) +
  diamond(reach * 0.79, shade(papers[word], 1.06)) +
  luckyWord(word, reach * 0.98);

const LIGHT = { 'fill-opacity': 0.28 };

/** A lantern that carries the word, 120 wide; pale unless it is lit. */
export const wordLantern = (word: number, isLit: boolean): Svg => {
  // Unlit, the paper is the same for every word, and the word itself takes the colour from papers
  // instead.
  const paper = isLit ? papers[word] : '#e8d9cd';
  const gold = isLit ? GOLD : '#cfb79d';
  // The corners are rounded by half the width. The call below starts at -38 and is 76 wide, which
  // puts the rib in the middle.
  const rib = (x: number, wide: number): Svg => rect(x, -40, wide, 80, shade(paper, isLit ? 1.12 : 1.05), wide / 2);
  return (
    rect(-2, -56, 4, 14, shade(gold, 0.8)) +
    moulded(
      rect(-60, -41, 120, 82, paper, 38) + rib(-38, 76) + (isLit ? ellipse(0, 2, 40, 30, '#ffdf8a', LIGHT) : ''),
      11,
      isLit ? '#4a0716' : '#7a5a4a',
    ) +
    moulded(rect(-28, -47, 56, 11, gold, 4) + rect(-28, 35, 56, 11, gold, 4), 3, '#7a3d00') +
    rect(-9, 45, 4, 11, gold, 2) +
    rect(-2, 45, 4, 14, gold, 2) +
    rect(5, 45, 4, 11, gold, 2) +
    at(0, -1, luckyWord(word, 56, isLit ? INK : shade(papers[word], 0.95)))
  );
};
