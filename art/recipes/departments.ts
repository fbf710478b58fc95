import { palette, shade } from '../paint/colour.ts';
import { icon, lit } from '../paint/icon.ts';
import { circle, polygon, rect } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { blue, green, red, violet, orange, yellow } = palette;

/** By type: a department's sign, the smaller thing at its corner, and its colour. */
const DEPARTMENTS = [
  ['woman-office-worker', 'identification-card', blue],
  ['graduation-cap', 'books', violet],
  ['megaphone', 'sparkles', red],
  ['money-bag', 'abacus', green],
  ['bullseye', 'chart-increasing', orange],
  ['delivery-truck', 'package', blue],
  ['bank', 'coin', yellow],
  ['microscope', 'light-bulb', green],
] as const;

/** By type: what stands for each of a department's duties. */
const DUTIES = [
  ['growing-heart', 'waving-hand'],
  ['open-book'],
  ['loudspeaker', 'magnet'],
  ['coin', 'ledger'],
  ['magnifying-glass-tilted-left', 'convenience-store', 'shield'],
  ['package'],
  ['money-with-wings'],
  ['triangular-ruler', 'crossed-swords'],
] as const;

const badge = (sign: string, corner: string, colour: string) =>
  picture(
    180,
    180,
    () =>
      lit(
        circle(90, 94, 84, shade(colour, 0.78)) + circle(90, 88, 84, colour) + circle(90, 88, 70, shade(colour, 1.78)),
        0,
        0,
        180,
      ) +
      icon(sign, 36, 32, 108) +
      icon(corner, 112, 112, 64),
  );

/** A round button whose arrow points left for -1 and right for 1. */
const pageButton = (way: number) =>
  picture(
    60,
    60,
    () =>
      lit(circle(30, 32, 27, shade(yellow, 0.75)) + circle(30, 28, 27, yellow), 0, 0, 60) +
      polygon(
        [
          [30 - 7 * way, 15],
          [30 + 13 * way, 28],
          [30 - 7 * way, 41],
        ],
        palette.yellowText,
      ),
  );

export const departments = pictures('FDepartmentOffice', {
  ...Object.fromEntries(
    DEPARTMENTS.map(([sign, corner, colour], index) => [
      `FDepartment_DepartmentIcon${index + 1}_png`,
      badge(sign, corner, colour),
    ]),
  ),
  ...Object.fromEntries(
    DUTIES.flatMap((signs, type) =>
      signs.map((sign, place) => [`FDepartment_Duty${type + 1}${place + 1}_png`, iconPicture(sign, 72)]),
    ),
  ),
  FDepartment_Overview_png: iconPicture('card-index-dividers', 72),
  FDepartment_Level_png: iconPicture('office-building', 64),
  FDepartment_Posts_png: iconPicture('busts-in-silhouette', 64),
  FDepartment_Yield_png: iconPicture('chart-increasing', 64),
  FDepartment_Vacancy_png: iconPicture('clipboard', 64),
  FDepartment_FallsShort_png: picture(
    30,
    30,
    () => circle(15, 15, 14, red) + rect(13, 6, 4, 12, '#ffffff', 2) + circle(15, 22.5, 2.4, '#ffffff'),
  ),
  FDepartment_Previous_png: pageButton(-1),
  FDepartment_Next_png: pageButton(1),
});
