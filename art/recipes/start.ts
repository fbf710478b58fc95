import { founders, investor, rivals, secretaries } from '../people/cast.ts';
import { palette, shade } from '../paint/colour.ts';
import { haze } from '../paint/form.ts';
import { hosts } from '../people/presenters.ts';
import { darkFigure, halfFigure, portrait, someSky } from '../people/people.ts';
import { frontOffice, newOffice } from '../scenery/office.ts';
import { circle, gradient, path, rect, stroke } from '../paint/svg.ts';
import { numbered, picture, pictures, type Recipe } from '../recipe.ts';

/** The edition shown for review asks for its own pictures; ours are the same. */
const inBothEditions = (group: string, name: string, recipe: Recipe): [string, Recipe][] => [
  [`${group}_${name}`, recipe],
  [`${group}1_${name}`, recipe],
];

/** Tall enough for the longest phones; the screen shows its middle. */
const screen = (draw: (width: number, height: number) => string) =>
  picture(750, 1624, () => draw(750, 1624), { alone: true });
const newRoom = screen(newOffice);
const frontRoom = screen(frontOffice);

/** The sheets do not hold screens; each lies beside them and is loaded when first shown. */
export const startScreens = pictures('StartScreens', {
  FInvestor_LoginBg1_png: newRoom,
  FLogin_RoleCreateBg_jpg: newRoom,
  FSecretaryCreate_bg_jpg: frontRoom,
  FSecretaryCreate_bg1_jpg: frontRoom,
});

export const secretaryChoice = pictures('FSecretaryCreate', {
  FSecretaryCreate_normalState_png: picture(22, 22, () => circle(11, 11, 8, '#ffffff', { 'fill-opacity': 0.65 })),
  FSecretaryCreate_selectedState_png: picture(22, 22, () =>
    circle(11, 11, 10, palette.yellow, { stroke: '#ffffff', 'stroke-width': 2 }),
  ),
  FSecretaryCreate_Arrow_png: picture(
    64,
    64,
    () =>
      circle(32, 32, 32, '#3a1a10') +
      circle(32, 32, 28.5, '#c97a10') +
      circle(32, 30, 28, palette.yellow) +
      circle(32, 27, 22, '#ffe08a', { 'fill-opacity': 0.7 }) +
      stroke(
        [
          [37, 17],
          [24, 30],
          [37, 43],
        ],
        '#7a3a06',
        9,
      ),
  ),
  Com_Dot1_png: picture(16, 16, () => circle(8, 8, 6, palette.line)),
  Com_DotSelected1_png: picture(16, 16, () => circle(8, 8, 7, palette.yellow)),
});

/** Enough pixels for whoever stands in front on a phone, half as large again as drawn. */
const figures = { scale: 1.7, soft: true };

export const founderFigures = pictures(
  'PlayerHalf_Role',
  numbered(6, (n) => inBothEditions('PlayerHalf', `Role${n}_png`, halfFigure(founders[n - 1]))),
  figures,
);
/** The later heads are met only as opponents, one at a time. */
export const rivalFigures = pictures(
  'PlayerHalf_Rival',
  numbered(rivals.length, (n) =>
    inBothEditions('PlayerHalf', `Role${n + founders.length}_png`, { ...halfFigure(rivals[n - 1]), alone: true }),
  ),
);
/** Whoever has lost, with the figures that prove it. */
export const beatenFigures = pictures(
  'PlayerHalf_Beaten',
  numbered(founders.length + rivals.length, (n) => [
    [
      `Beaten_PlayerHalf_Role${n}_png`,
      {
        ...halfFigure({
          ...[...founders, ...rivals][n - 1],
          mood: 'sad',
          holds: 'chart-decreasing',
          gesture: undefined,
        }),
        alone: true,
      },
    ],
  ]),
);
export const secretaryFigures = pictures(
  'PlayerHalf_Secretary',
  numbered(8, (n) => inBothEditions('PlayerHalf', `Secretary${n}_png`, halfFigure(secretaries[n - 1]))),
  figures,
);
export const shadows = pictures(
  'Gray_PlayerHalf',
  numbered(6, (n) => inBothEditions('Black_PlayerHalf', `Role${n}_png`, darkFigure(founders[n - 1]))),
  { soft: true },
);

/** They stand above the city of every new company, which need not wait for all the others. */
export const founderHeads = pictures(
  'FNewcomer',
  numbered(founders.length, (n) =>
    inBothEditions('FRoleHead', `RoleHead${n}_png`, portrait(founders[n - 1], 116, someSky(n))),
  ),
  { soft: true },
);

export const heads = pictures(
  'FRoleHead',
  {
    ...numbered(rivals.length, (i) => {
      const n = founders.length + i;
      return inBothEditions('FRoleHead', `RoleHead${n}_png`, portrait(rivals[i - 1], 116, someSky(n)));
    }),
    ...numbered(6, (n) => [[`FRoleHead_MainRoleHead${n}_png`, portrait(founders[n - 1], 160, someSky(n))]]),
    ...numbered(8, (n) =>
      inBothEditions('FRoleHead', `SecretaryHead${n}_png`, portrait(secretaries[n - 1], 116, '#ffd7de')),
    ),
    // Speaks for the game itself, and backs every new company.
    FRoleHead_SecretaryHead99_png: portrait(investor, 116, '#ffe9bd'),
    FRoleHead_RoleHeadDefault_png: unknownHead(palette.inset),
    FRoleHead_Admin_png: portrait(hosts.Operator.who, 116),
    FRoleHead_Frame_png: headFrame('#ffffff'),
    FRoleHead_Frame2_png: headFrame(palette.yellow),
  },
  { soft: true, scale: 1.4 },
);

function headFrame(colour: string): Recipe {
  return picture(130, 130, () => rect(4, 4, 122, 122, 'none', 24, { stroke: colour, 'stroke-width': 8 }), {
    grid: [34, 34, 62, 62],
  });
}

function unknownHead(sky: string): Recipe {
  return picture(116, 116, () => {
    const wall = gradient([
      [0, shade(sky, 1.4)],
      [1, shade(sky, 0.82)],
    ]);
    const figure = gradient(
      [
        [0, '#ffffff'],
        [1, '#b4cfe0'],
      ],
      'across',
    );
    return (
      wall.define +
      figure.define +
      rect(0, 0, 116, 116, wall.fill, 20) +
      path('M18 116 Q18 74 58 74 Q98 74 98 116 Z', figure.fill) +
      haze(60, 74, 30, 14, palette.head, 0.45) +
      circle(58, 45, 24, figure.fill)
    );
  });
}
