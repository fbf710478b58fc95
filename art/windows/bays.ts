// Where goods stand in a shop: each in its own light, with a tag that hangs from the board.
import { picture, type Recipe } from '../recipe.ts';
import { mix, shade } from '../paint/colour.ts';
import { beams, faced, shine, softShadow } from '../paint/sceneParts.ts';
import { gradient, path, rect, type Svg } from '../paint/svg.ts';
import { inner } from '../paint/widgets.ts';

export interface Shelving {
  wall: string;
  wood: string;
  light: string;
  /** The upper edge of the tags; none hangs where nothing is for sale. */
  tag?: string;
}

const INK = '#2b1626';
const POST = 5;

/** One place of a shelf. Beside and below others it makes a cupboard; `board` is where the goods stand. */
export const bay = (width: number, height: number, board: number, { wall, wood, light, tag }: Shelving): Recipe =>
  picture(width, height, () => {
    const shadeAbove = gradient([
      [0, '#14060e', 0.34],
      [1, '#14060e', 0],
    ]);
    const post = (x: number, bright: number): Svg =>
      rect(x, 0, POST, height, shade(wood, bright)) +
      rect(x ? x : POST - 1.5, 0, 1.5, height, INK, 0, { 'fill-opacity': 0.55 });
    const [left, top, right, foot] = [12, board + 30, width - 12, height - 12];
    const paper = gradient([
      [0, '#ffffff'],
      [1, '#ffeccb'],
    ]);
    const sheet = (grow: number, fill: string): Svg =>
      rect(left - grow, top - grow, right - left + 2 * grow, foot - top + 2 * grow, fill, 12 + grow);
    // It hangs over the board's front.
    const label = (edge: string): Svg =>
      path(`M${width / 2 - 34} ${board + 14}V${top + 2}M${width / 2 + 34} ${board + 14}V${top + 2}`, 'none', {
        stroke: INK,
        'stroke-width': 4,
      }) +
      rect(left + 1, top + 4, right - left + 2, foot - top + 3, '#14060e', 14, { 'fill-opacity': 0.35 }) +
      sheet(2.5, mix(INK, wood, 0.25)) +
      paper.define +
      sheet(0, paper.fill) +
      path(`M${left} ${top + 12}a12 12 0 0 1 12 -12H${right - 12}a12 12 0 0 1 12 12Z`, edge);
    return (
      faced(wall, 'down', (fill) => rect(0, 0, width, height, fill), 0.72) +
      beams([width / 2, board * 0.55], width, 12, '#ffffff', 0.16) +
      shine(width / 2, board * 0.55, width * 0.6, light, 1) +
      shadeAbove.define +
      rect(0, 0, width, 26, shadeAbove.fill) +
      softShadow(width / 2, board + 3, width * 0.4, 0.6, '#14060e') +
      rect(0, board + 22, width, 16, '#14060e', 0, { 'fill-opacity': 0.3 }) +
      post(0, 1.12) +
      post(width - POST, 0.8) +
      rect(0, board - 2, width, 26, INK) +
      rect(0, board, width, 8, shade(wood, 1.7)) +
      faced(wood, 'down', (fill) => rect(0, board + 7, width, 14, fill), 0.8) +
      (tag ? label(tag) : '')
    );
  });

/** What such places stand in. */
export const cabinet = ({ wall, wood }: Shelving): Recipe =>
  picture(
    72,
    72,
    () =>
      rect(0, 2, 72, 70, '#14060e', 18, { 'fill-opacity': 0.3 }) +
      rect(0, 0, 72, 69, INK, 18) +
      faced(wood, 'down', (fill) => rect(2.5, 2.5, 67, 63, fill, 16), 0.8) +
      rect(8, 4, 56, 3, shade(wood, 1.8), 1.5, { 'fill-opacity': 0.8 }) +
      rect(9, 9, 54, 52, INK, 9) +
      rect(11, 12, 50, 48, shade(wall, 0.7), 7),
    { grid: inner(72, 72, 22) },
  );
