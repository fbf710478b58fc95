import { palette, shade } from '../paint/colour.ts';
import { circle, polygon, rect } from '../paint/svg.ts';
import { card, coinFace, field, iconPicture, inner, well, wellEdge, wellTop } from '../paint/widgets.ts';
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
      // It also lies on plates of its own metal.
      circle(32, 30, 30, '#ffffff') +
      coinFace(5, 3, 54, metal, ''),
  );

/** Behind the pictures of rows that tell something. */
const kinds = { Gold: '#f2a51c', Silver: '#93a9c0', Bronze: '#cf8550', Won: '#3fb36b', Lost: '#e8647f' };
export const wells = pictures(
  'FWell',
  Object.fromEntries(
    Object.entries(kinds).flatMap(([kind, colour]) => [
      [`FWell_Well${kind}_png`, well(colour)],
      [`FWell_WellEdge${kind}_png`, wellEdge(colour)],
      [`FWell_WellTop${kind}_png`, wellTop(colour)],
    ]),
  ),
);

/** What the pieces of skins are drawn with. */
export const pieces = pictures('FCommon', {
  /** White, to be tinted. */
  FCommon_Pill_png: picture(40, 34, () => rect(0, 0, 40, 34, '#cfcfcf', 16) + rect(0, 0, 40, 31.5, '#ffffff', 15.5), {
    grid: inner(40, 34, 16),
  }),
  FCommon_SectionMark_png: picture(
    8,
    26,
    () => rect(0, 0, 8, 26, shade(palette.yellow, 0.78), 4) + rect(0, 0, 8, 23, palette.yellow, 4),
  ),
  /** Rows that tell how something ended for the player. */
  FCommon_RowWon_png: card('#e4f7e6', '#93d6a0'),
  FCommon_RowLost_png: card('#fdeaee', '#f2aebc'),
  FCommon_Chosen_png: field(palette.blue, 16, { opacity: 0, border: palette.blue, borderWidth: 5 }),
  FCommon_Halo_png: picture(
    210,
    210,
    () =>
      circle(105, 105, 102, '#ffffff', { 'fill-opacity': 0.35 }) +
      circle(105, 105, 84, '#ffffff', { 'fill-opacity': 0.55 }),
  ),
  /** A wooden sign: what is written on it is read before any ground. */
  FCommon_Sign_png: card('#ffe7b5', '#d9964a', 20),
  FCommon_Shopfront_png: iconPicture('convenience-store', 170),
  FCommon_Medal1_png: medal('#ffbe2e', palette.red),
  FCommon_Medal2_png: medal('#aebfcd', palette.blue),
  FCommon_Medal3_png: medal('#e39a62', palette.green),
});
