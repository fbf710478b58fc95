/**
 * Makes the game's letters: `npx tsx tools/letters.ts`, after a new version of them or for another size. What is read is
 * set in Nunito; what is bold, such as names, figures and buttons, in Lilita One, whose letters look cast.
 * What it writes is kept beside the code, so a build needs none of this.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import fontEditor, { type TTF } from 'fonteditor-core';

/**
 * Ours by weight. The fewer units of a thousand an em has, the larger the letters: both look small beside others of the
 * same size.
 */
const FACES = {
  plain: { file: 'lumoFont', source: 'nunito/files/nunito-latin-800-normal', unitsPerEm: 950 },
  bold: { file: 'lumoFont-bold', source: 'lilita-one/files/lilita-one-latin-400-normal', unitsPerEm: 885 },
};
/** The room of each figure, and how much of it its ink may take: a clock stands still while it runs. */
const FIGURE = { width: 566, ink: 526 };
/** What pictures are lettered with. */
const DRAWN = '0123456789+-.,:/%xVIPLvSAJQKMNEWHOTU';

type Point = [x: number, y: number];

/** A stroke with round ends. */
function stroke([ax, ay]: Point, [bx, by]: Point, thick: number): TTF.Contour {
  const scale = thick / 2 / Math.hypot(bx - ax, by - ay);
  const along: Point = [(bx - ax) * scale, (by - ay) * scale];
  const end = (x: number, y: number, forth: number): TTF.Contour =>
    [
      [0, 1],
      [1, 1],
      [1, 0],
      [1, -1],
      [0, -1],
    ].map(([far, aside], i) => ({
      x: Math.round(x + forth * (far * along[0] - aside * along[1])),
      y: Math.round(y + forth * (far * along[1] + aside * along[0])),
      onCurve: i % 2 === 0,
    }));
  return [...end(bx, by, 1), ...end(ax, ay, -1)];
}

/** Neither has one: made to go with its plus sign. */
function arrow(plus: TTF.Glyph): TTF.Glyph {
  const middle = (plus.yMin + plus.yMax) / 2;
  const centre = (plus.xMin + plus.xMax) / 2;
  const thick = 2 * (plus.contours[0].find(({ x }) => x > centre + 30)!.x - centre);
  const tip: Point = [plus.xMax - thick / 2, middle];
  const contours = [
    stroke([plus.xMin + thick / 2, middle], tip, thick),
    stroke([tip[0] - 185, middle + 185], tip, thick),
    stroke([tip[0] - 185, middle - 185], tip, thick),
  ];
  return {
    ...plus,
    contours,
    yMin: middle - 185 - thick / 2,
    yMax: middle + 185 + thick / 2,
    name: 'arrowright',
    unicode: [0x2192],
  };
}

/** When it is small, the 5 reads as an S: what is open between its bar and its bowl gets higher. */
function openFive({ contours }: TTF.Glyph): void {
  const moved: Record<number, number> = { 520: 564, 591: 614, 447: 436 };
  for (const point of contours.flat()) point.y = moved[point.y] ?? point.y;
}

/** Gives a figure the same room as all others. */
function evenly(figure: TTF.Glyph): void {
  const { xMin, xMax, contours } = figure;
  const share = Math.min(1, FIGURE.ink / (xMax - xMin));
  const place = (x: number): number => Math.round(FIGURE.width / 2 + (x - (xMin + xMax) / 2) * share);
  for (const point of contours.flat()) point.x = place(point.x);
  Object.assign(figure, { xMin: place(xMin), xMax: place(xMax), leftSideBearing: place(xMin) });
  figure.advanceWidth = FIGURE.width;
}

/** As a path, in thousandths of the letter's size; the letter stands on 0. */
function outline({ contours }: TTF.Glyph): string {
  const place = (p: { x: number; y: number }): string => `${p.x} ${-p.y}`;
  return contours
    .map((points) => {
      // Two curves that meet leave out the point between them.
      const whole = points.flatMap((p, i) => {
        const next = points[(i + 1) % points.length];
        return p.onCurve || next.onCurve ? [p] : [p, { x: (p.x + next.x) / 2, y: (p.y + next.y) / 2, onCurve: true }];
      });
      const start = whole.findIndex((p) => p.onCurve);
      const round = [...whole.slice(start + 1), ...whole.slice(0, start + 1)];
      return `M${place(whole[start])}${round.map((p, i) => (p.onCurve ? (i && !round[i - 1].onCurve ? ' ' : 'L') : 'Q') + place(p)).join('')}Z`;
    })
    .join('');
}

const { Font, woff2 } = fontEditor;
await woff2.init();
/** Width at size 100 → the characters that have it. */
const widths: Record<string, Record<string, string>> = {};
const outlines: Record<string, { width: number; path: string }> = {};
for (const [name, { file, source, unitsPerEm }] of Object.entries(FACES)) {
  const font = Font.create(readFileSync(`node_modules/@fontsource/${source}.woff2`), { type: 'woff2' });
  const { cmap, glyf, head, name: names } = font.get();
  // What has been changed may not go by the name of the original.
  Object.assign(names, { fontFamily: file, fullName: file, uniqueSubFamily: file, postScriptName: file });
  const letter = (text: string): TTF.Glyph => glyf[cmap[text.codePointAt(0)!]];
  // Chinese texts alone have these, and there they fill a square, as the device draws them.
  for (const mark of '“”') {
    letter(mark).unicode = [];
    delete cmap[mark.codePointAt(0)!];
  }
  if (name === 'bold') {
    openFive(letter('5'));
    for (const figure of '0123456789') evenly(letter(figure));
  }
  cmap[0x2192] = glyf.push(arrow(letter('+'))) - 1;
  head.unitsPerEm = unitsPerEm;
  writeFileSync(`src/engine/text/${file}.woff2`, font.write({ type: 'woff2', toBuffer: true }) as Buffer);
  const alike: Record<string, string> = (widths[name] = {});
  for (const [code, at] of Object.entries(cmap)) {
    const width = ((glyf[at].advanceWidth / unitsPerEm) * 100).toFixed(2);
    if (Number(code) >= 32) alike[width] = (alike[width] ?? '') + String.fromCodePoint(Number(code));
  }
  if (name === 'bold') {
    for (const text of DRAWN) outlines[text] = { width: letter(text).advanceWidth, path: outline(letter(text)) };
  }
}
writeFileSync('tests/support/letterWidths.json', JSON.stringify(widths, null, 2));
writeFileSync('art/paint/outlines.json', JSON.stringify(outlines, null, 2));
