/**
 * Makes the game's letters out of Nunito: `npx tsx tools/letters.ts`, after a new version of it or for another size.
 * What it writes is kept beside the code, so a build needs none of this.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import fontEditor, { type TTF } from 'fonteditor-core';

/** Ours by weight, and Nunito's. */
const WEIGHTS = { plain: { file: 'lumoFont', weight: 600 }, bold: { file: 'lumoFont-bold', weight: 800 } };
/** Of 1000. The smaller, the larger the letters: Nunito's own look small beside others of the same size. */
const UNITS_PER_EM = 935;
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

/** Nunito has none: made to go with its plus sign. */
function arrow(plus: TTF.Glyph): TTF.Glyph {
  const middle = (plus.yMin + plus.yMax) / 2;
  const thick = plus.contours[0].find((p) => p.x > 330)!.x * 2 - 600;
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
for (const [name, { file, weight }] of Object.entries(WEIGHTS)) {
  const source = `node_modules/@fontsource/nunito/files/nunito-latin-${weight}-normal.woff2`;
  const font = Font.create(readFileSync(source), { type: 'woff2' });
  const { cmap, glyf, head } = font.get();
  const letter = (text: string): TTF.Glyph => glyf[cmap[text.codePointAt(0)!]];
  // Chinese texts alone have these, and there they fill a square, as the device draws them.
  for (const mark of '“”') {
    letter(mark).unicode = [];
    delete cmap[mark.codePointAt(0)!];
  }
  cmap[0x2192] = glyf.push(arrow(letter('+'))) - 1;
  head.unitsPerEm = UNITS_PER_EM;
  writeFileSync(`src/engine/text/${file}.woff2`, font.write({ type: 'woff2', toBuffer: true }) as Buffer);
  const alike: Record<string, string> = (widths[name] = {});
  for (const [code, at] of Object.entries(cmap)) {
    const width = ((glyf[at].advanceWidth / UNITS_PER_EM) * 100).toFixed(2);
    if (Number(code) >= 32) alike[width] = (alike[width] ?? '') + String.fromCodePoint(Number(code));
  }
  if (name === 'bold') {
    for (const text of DRAWN) outlines[text] = { width: letter(text).advanceWidth, path: outline(letter(text)) };
  }
}
writeFileSync('tests/support/letterWidths.json', JSON.stringify(widths, null, 2));
writeFileSync('art/paint/outlines.json', JSON.stringify(outlines, null, 2));
