/*
 * Draws the pictures for a company's departments: badges, duty icons, storeys of the house, desks
 * and page buttons. Three tables share one index, the department's type, so a row's place ties its
 * sign and colour to its duties and to the person in its office. Adding or moving a department
 * means doing the same in all three.
 */
import { chairInLight } from '../scenery/vacancy.ts';
import { palette, shade } from '../paint/colour.ts';
import { icon, lit } from '../paint/icon.ts';
import { person } from '../people/person.ts';
import { at, circle, clipped, gradient, polygon, rect, type Svg } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { staff } from '../people/workforce.ts';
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

/** By type: what stands for each of a department's duties. A single one has a scene of its own. */
const DUTIES = [
  ['growing-heart', 'waving-hand'],
  [],
  ['loudspeaker', 'magnet'],
  ['silver-coin', 'ledger'],
  ['magnifying-glass-tilted-left', 'convenience-store', 'shield'],
  [],
  [],
  ['triangular-ruler', 'crossed-swords'],
] as const;

/**
 * The darker disc lies 6 lower and shows as a rim under the coloured one. Only the discs go
 * through lit; both icons are added afterwards and keep their own look.
 */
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

/** By type: who works there, and what stands by the window. */
const OFFICES = [
  [4, 'potted-plant'],
  [10, 'globe-showing-asia-australia'],
  [16, 'television'],
  [13, 'ledger'],
  [12, 'framed-picture'],
  [2, 'package'],
  [22, 'potted-plant'],
  [9, 'telescope'],
] as const;

/** One storey of the company's house, cut open: light enough at the left for dark letters. */
const storey = (type: number) =>
  picture(658, 102, () => {
    // The colour comes from one table and the occupant from another, both by the same type.
    const colour = DEPARTMENTS[type][2];
    // The occupant is numbered from 1, hence the step back: 4 means staff[3].
    const [head, thing] = OFFICES[type];
    const wall = gradient(
      [
        [0, shade(colour, 1.86)],
        [0.6, shade(colour, 1.62)],
        [1, shade(colour, 1.3)],
      ],
      'right',
    );
    const sky = gradient([
      [0, '#6cc1f2'],
      [1, '#dff4fe'],
    ]);
    const pane = (x: number): Svg => rect(x - 4, 12, 66, 56, '#ffffff', 6) + rect(x, 16, 58, 48, sky.fill, 4);
    // The person is placed so that 440 of its own units end at 110, below the picture's 102, and
    // the desk is painted afterwards to hide the lower body. Clearing holds removes anything the
    // person would otherwise carry. Floor and side walls come last to cover the feet of whatever
    // stands there.
    return clipped(
      rect(0, 0, 658, 102, '#000000', 8),
      wall.define +
        sky.define +
        rect(0, 0, 658, 102, wall.fill) +
        pane(404) +
        pane(590) +
        icon(thing, 414, 46, 46) +
        at(534 - 180 * 0.27, 96 - 440 * 0.27 + 14, person({ ...staff[head - 1], holds: undefined }), 0.27) +
        rect(474, 76, 128, 8, '#d99a55', 3) +
        rect(482, 84, 112, 16, '#a9683a') +
        icon('laptop', 566, 52, 30) +
        rect(0, 92, 658, 10, '#7d93a5') +
        rect(0, 92, 658, 3, '#c9d6df') +
        rect(0, 0, 10, 102, '#5f7d95') +
        rect(648, 0, 10, 102, '#47657d'),
    );
  });

/** A desk seen from the front, for a tint: what it tells stands on its front. */
const desk = (): Svg => {
  const top = gradient([
    [0, '#ffffff'],
    [1, '#dfe3e8'],
  ]);
  const front = gradient([
    [0, '#a9b1bb'],
    [0.3, '#c3cad2'],
    [1, '#8e97a3'],
  ]);
  return (
    top.define +
    front.define +
    rect(8, 20, 642, 110, '#6f7884', 16) +
    rect(8, 20, 642, 105, front.fill, 16) +
    [0, 1, 2]
      .map((n) => rect(20 + n * 206, 38, 206, 80, '#5b6470', 12) + rect(22 + n * 206, 41, 202, 76, '#78828f', 11))
      .join('') +
    rect(0, 2, 658, 30, '#9aa3ae', 12) +
    rect(0, 0, 658, 25, top.fill, 12)
  );
};

/** The same as wide as its room and without panels, for all departments side by side. */
const counter = (): Svg => {
  const top = gradient([
    [0, '#ffffff'],
    [1, '#dfe3e8'],
  ]);
  const front = gradient([
    [0, '#8e97a3'],
    [0.2, '#b4bcc6'],
    [1, '#8a93a0'],
  ]);
  // Five units of the darker shape show below the front, as on the desk, and end exactly at the
  // picture's height of 218.
  return (
    top.define +
    front.define +
    rect(0, 4, 658, 214, '#6f7884', 18) +
    rect(0, 4, 658, 209, front.fill, 18) +
    rect(0, 0, 658, 14, top.fill, 5)
  );
};

/**
 * Kept as a set of its own because scale and soft are given for a whole set.
 */
export const storeys = pictures(
  'FDepartmentStoreys',
  Object.fromEntries(DEPARTMENTS.map((_, type) => [`FDepartment_Storey${type + 1}_png`, storey(type)])),
  { scale: 1.5, soft: true },
);

/**
 * Duty names join type and place, both from 1, with nothing between: the shield is Duty53. That
 * stays unambiguous only while both are single digits. Departments with an empty list add no
 * picture. The height handed to chairInLight repeats that of its picture, so change both together.
 */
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
  FDepartment_Desk_png: picture(658, 130, desk),
  FDepartment_Counter_png: picture(658, 218, counter),
  FDepartment_Overview_png: iconPicture('card-index-dividers', 72),
  FDepartment_Post_png: picture(658, 206, () => chairInLight(206)),
  FDepartment_DirectorPost_png: picture(658, 276, () => chairInLight(276)),
  FDepartment_Vacancy_png: picture(658, 150, () => chairInLight(150)),
  FDepartment_FallsShort_png: picture(
    30,
    30,
    () => circle(15, 15, 14, red) + rect(13, 6, 4, 12, '#ffffff', 2) + circle(15, 22.5, 2.4, '#ffffff'),
  ),
  FDepartment_Previous_png: pageButton(-1),
  FDepartment_Next_png: pageButton(1),
});
