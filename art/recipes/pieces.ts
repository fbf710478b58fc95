import { mix, palette, shade } from '../paint/colour.ts';
import { dice } from '../paint/iso.ts';
import { circle, ellipse, gradient, polygon, rect, starPoints, type Svg, tag } from '../paint/svg.ts';
import { field, iconPicture, inner } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/** A blank disc on two ribbons; its number is written on it. */
const medal = (metal: string, ribbon: string) =>
  picture(
    64,
    72,
    () =>
      polygon(
        [
          [17, 42],
          [32, 48],
          [24, 71],
          [18, 63],
          [8, 65],
        ],
        ribbon,
      ) +
      polygon(
        [
          [47, 42],
          [32, 48],
          [40, 71],
          [46, 63],
          [56, 65],
        ],
        shade(ribbon, 0.85),
      ) +
      circle(32, 31, 27, shade(metal, 0.75)) +
      circle(32, 29, 27, metal) +
      circle(32, 29, 21, shade(metal, 0.84), { stroke: '#ffffff', 'stroke-opacity': 0.55, 'stroke-width': 2 }),
  );

const sparkle = (x: number, y: number, r: number, colour: string) => polygon(starPoints(x, y, r, r * 0.42), colour);

/** Morning over the far town, in pale colours: it stands where a short list leaves the page empty. */
function horizon(height: number): Svg {
  const roll = dice(5);
  const pale = (colour: string, part: number): string => mix('#f4fafd', colour, part);
  const [far, leaves, lamp] = [pale(palette.blue, 0.14), pale(palette.green, 0.5), pale(palette.yellow, 0.75)];
  const { blue, violet, green, orange } = palette;
  let town = '';
  for (let x = 4; x < 620; x += 30) {
    const [width, high] = [Math.min(34 + roll() * 30, 652 - x), (0.5 + roll() * 0.48) * height];
    town += rect(x, height - high, width, high + 9, far, 6);
    x += width;
  }
  for (let [x, n] = [6, 0]; x < 640; x += 6, n++) {
    const [width, high] = [Math.min(44 + roll() * 40, 652 - x), (0.28 + roll() * 0.42) * height];
    const top = height - high;
    town += rect(x, top, width, high + 9, pale([blue, violet, blue, orange, blue, green][n % 6], 0.28), 6);
    for (let y = top + 14; y < height - 34; y += 24)
      for (let at = x + 10; at < x + width - 14; at += 18)
        town += rect(at, y, 8, 11, roll() < 0.25 ? lamp : '#ffffff', 2);
    x += width;
  }
  for (let x = 20; x < 640; x += 24 + roll() * 60) {
    const size = 8 + roll() * 6;
    town += ellipse(x, height - 6 - size * 1.4, size, size * 1.4, leaves);
  }
  const ground = gradient([
    [0.55, '#ffffff'],
    [1, '#000000'],
  ]);
  const fading = tag('mask', { id: 'fading' }, rect(0, 0, 658, height, ground.fill));
  return ground.define + tag('defs', {}, fading) + tag('g', { mask: 'url(#fading)' }, town);
}

/** What the pieces of skins are drawn with. */
export const pieces = pictures('FCommon', {
  /** White, to be tinted. */
  FCommon_Pill_png: picture(40, 34, () => rect(0, 0, 40, 34, '#ffffff', 16), { grid: inner(40, 34, 16) }),
  FCommon_SectionMark_png: picture(8, 26, () => rect(0, 0, 8, 26, palette.yellow, 4)),
  /** Rows that tell how something ended for the player. */
  FCommon_RowWon_png: field('#e4f7e6', 16, { border: '#a5dcae', borderWidth: 3 }),
  FCommon_RowLost_png: field('#fdeaee', 16, { border: '#f3bcc7', borderWidth: 3 }),
  FCommon_Chosen_png: field(palette.blue, 16, { opacity: 0.08, border: palette.blue, borderWidth: 4 }),
  FCommon_Halo_png: picture(
    210,
    210,
    () =>
      circle(105, 105, 102, '#ffffff', { 'fill-opacity': 0.35 }) +
      circle(105, 105, 84, '#ffffff', { 'fill-opacity': 0.55 }),
  ),
  FCommon_EmptyGround_png: picture(
    260,
    260,
    () =>
      circle(130, 130, 112, palette.inset) +
      circle(21, 182, 10, palette.inset) +
      circle(242, 195, 7, palette.inset) +
      sparkle(226, 47, 17, palette.yellow) +
      sparkle(31, 60, 10, '#a8d6f2'),
  ),
  FCommon_Horizon_png: picture(658, 190, () => horizon(190)),
  FCommon_HorizonLow_png: picture(658, 90, () => horizon(90)),
  FCommon_Empty_png: iconPicture('open-mailbox-with-lowered-flag', 150),
  FCommon_Survey_png: iconPicture('world-map', 120),
  FCommon_Shopfront_png: iconPicture('convenience-store', 170),
  FCommon_Medal1_png: medal('#ffbe2e', palette.red),
  FCommon_Medal2_png: medal('#aebfcd', palette.blue),
  FCommon_Medal3_png: medal('#e39a62', palette.green),
});
