import { palette } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { darkFigure, halfFigure, portrait, someSky } from '../paint/people.ts';
import { skyline } from '../paint/scenes.ts';
import { circle, path, rect, stroke } from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const numbered = (count: number, entry: (number: number) => [string, Recipe][]): Record<string, Recipe> =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => entry(i + 1)).flat());

/** Tall enough for the longest phones; the screen shows its middle. */
const skylineScreen = picture(750, 1624, () => skyline(750, 1624), { alone: true });

/** The sheets do not hold screens; each lies beside them and is loaded when first shown. */
export const startScreens = pictures(
  'StartScreens',
  {
    FInvestor_LoginBg1_png: skylineScreen,
    FLogin_RoleCreateBg_jpg: skylineScreen,
    FSecretaryCreate_bg_jpg: skylineScreen,
    FSecretaryCreate_bg1_jpg: skylineScreen,
  },
  { gray: false },
);

export const secretaryChoice = pictures('FSecretaryCreate', {
  FSecretaryCreate_normalState_png: picture(22, 22, () => circle(11, 11, 8, '#ffffff', { 'fill-opacity': 0.65 })),
  FSecretaryCreate_selectedState_png: picture(22, 22, () =>
    circle(11, 11, 10, palette.yellow, { stroke: '#ffffff', 'stroke-width': 2 }),
  ),
  FSecretaryCreate_Arrow_png: picture(
    64,
    64,
    () =>
      circle(32, 32, 30, '#ffffff', { 'fill-opacity': 0.85 }) +
      stroke(
        [
          [37, 18],
          [24, 32],
          [37, 46],
        ],
        palette.head,
        8,
      ),
  ),
  Com_Dot1_png: picture(16, 16, () => circle(8, 8, 6, palette.line)),
  Com_DotSelected1_png: picture(16, 16, () => circle(8, 8, 7, palette.yellow)),
});

/** The six founders a player can be, and the secretaries. Both sexes of both are in the cast by turns. */
export const founders = pictures(
  'PlayerHalf_Role',
  numbered(6, (n) => [
    [`PlayerHalf_Role${n}_png`, halfFigure(n)],
    [`PlayerHalf1_Role${n}_png`, halfFigure(n)],
  ]),
  { gray: false },
);
export const secretaries = pictures(
  'PlayerHalf_Secretary',
  numbered(8, (n) => [
    [`PlayerHalf_Secretary${n}_png`, halfFigure(n + 12)],
    [`PlayerHalf1_Secretary${n}_png`, halfFigure(n + 12)],
  ]),
  { gray: false },
);
export const shadows = pictures(
  'Gray_PlayerHalf',
  numbered(6, (n) => [
    [`Black_PlayerHalf_Role${n}_png`, darkFigure(n)],
    [`Black_PlayerHalf1_Role${n}_png`, darkFigure(n)],
  ]),
  { gray: false },
);

export const heads = pictures('FRoleHead', {
  ...numbered(30, (n) => [
    [`FRoleHead_RoleHead${n}_png`, portrait(n, 116, someSky(n))],
    [`FRoleHead1_RoleHead${n}_png`, portrait(n, 116, someSky(n))],
  ]),
  ...numbered(6, (n) => [[`FRoleHead_MainRoleHead${n}_png`, portrait(n, 160)]]),
  ...numbered(8, (n) => [
    [`FRoleHead_SecretaryHead${n}_png`, portrait(n + 12, 116, '#ffd7de')],
    [`FRoleHead1_SecretaryHead${n}_png`, portrait(n + 12, 116, '#ffd7de')],
  ]),
  FRoleHead_SecretaryHead99_png: unknownHead('#ffd7de'),
  FRoleHead_RoleHeadDefault_png: unknownHead(palette.inset),
  FRoleHead_Admin_png: picture(116, 116, () => rect(0, 0, 116, 116, palette.head, 20) + icon('shield', 22, 20, 72)),
  FRoleHead_Frame_png: picture(
    130,
    130,
    () => rect(4, 4, 122, 122, 'none', 24, { stroke: '#ffffff', 'stroke-width': 8 }),
    { grid: [34, 34, 62, 62] },
  ),
  FRoleHead_Frame2_png: picture(
    130,
    130,
    () => rect(4, 4, 122, 122, 'none', 24, { stroke: palette.yellow, 'stroke-width': 8 }),
    {
      grid: [34, 34, 62, 62],
    },
  ),
});

function unknownHead(sky: string): Recipe {
  return picture(
    116,
    116,
    () =>
      rect(0, 0, 116, 116, sky, 20) +
      circle(58, 46, 22, '#ffffff') +
      path('M20 116 Q20 76 58 76 Q96 76 96 116 Z', '#ffffff'),
  );
}
