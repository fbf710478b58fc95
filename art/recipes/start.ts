import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { darkFigure, halfFigure, portrait, someSky } from '../paint/people.ts';
import { city, logo, skyline } from '../paint/scenes.ts';
import { circle, gradient, path, rect, stroke } from '../paint/svg.ts';
import { bar, field, pill } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** Every name gets the same picture. */
const all = (keys: readonly string[], recipe: Recipe): Record<string, Recipe> =>
  Object.fromEntries(keys.map((key) => [key, recipe]));
const numbered = (count: number, entry: (number: number) => [string, Recipe][]): Record<string, Recipe> =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => entry(i + 1)).flat());

/** Tall enough for the longest phones; the screen shows its middle. */
const cityScreen = picture(
  750,
  1624,
  () => {
    const sky = gradient([
      [0, '#163a5c', 0.62],
      [0.3, '#163a5c', 0.05],
      [0.62, '#163a5c', 0],
      [1, '#163a5c', 0.8],
    ]);
    return rect(0, 0, 750, 1624, palette.grass) + city(750, 1624, 5) + sky.define + rect(0, 0, 750, 1624, sky.fill);
  },
  { alone: true },
);
const skylineScreen = picture(750, 1624, () => skyline(750, 1624), { alone: true });

const logos = ['logo', 'logoPramm', ...[2, 7, 8, 9, 10, 11, 12, 13].map((n) => `logo_pelago${n}`)];

/** What the very first screen needs. Keep it small: it is loaded before anything can be seen. */
export const launch = pictures('lanuch', {
  /** Shown in place of a picture that has no recipe yet. */
  Missing_png: picture(
    64,
    64,
    () =>
      rect(1, 1, 62, 62, palette.inset, 12, { stroke: palette.line, 'stroke-width': 2 }) +
      stroke(
        [
          [20, 40],
          [29, 29],
          [36, 36],
          [44, 25],
        ],
        palette.line,
        4,
      ),
    { grid: [16, 16, 32, 32] },
  ),
  ...all(
    logos.map((name) => `FLogin_${name}_png`),
    picture(480, 250, () => logo(480)),
  ),
  FLogin_logo_empty_png: picture(4, 4, () => ''),
  FLogin_AgreementBg_png: picture(86, 36, () => rect(0, 0, 86, 36, '#12304b', 18, { 'fill-opacity': 0.6 }), {
    grid: [40, 16, 6, 4],
  }),
  FLogin_ProgressTrack_png: bar('#12304b', 26, { opacity: 0.75 }),
  FLogin_Progress_png: bar(palette.yellow, 26, { gloss: true }),
  FLogin_ProgressStar_png: picture(40, 40, () => circle(20, 20, 18, '#ffffff') + icon('shopping-bags', 8, 7, 24)),
  FLogin_ServerBg_png: field('#12304b', 20, { opacity: 0.6 }),
  loading_jpg: cityScreen,
  loading_ios_jpg: cityScreen,
});

/** The sheets do not hold screens; each lies beside them and is loaded when first shown. */
export const startScreens = pictures(
  'StartScreens',
  {
    ...all(
      ['k315', 'k315_ios', 'nevoh', 'rimu', 'tosku', 'tulqe', 'ubx'].map((name) => `loading_${name}_png`),
      cityScreen,
    ),
    FInvestor_LoginBg1_png: skylineScreen,
    FLogin_RoleCreateBg_jpg: skylineScreen,
    FSecretaryCreate_bg_jpg: skylineScreen,
    FSecretaryCreate_bg1_jpg: skylineScreen,
  },
  { gray: false },
);

export const serverList = pictures('FSetting', {
  FSetting_ListBtn_png: field('#fff3dc', 14, { border: '#e5cfa4', borderWidth: 2 }),
  FSetting_ListBtn2_png: field(palette.blue, 14, { border: shade(palette.blue, 0.8), borderWidth: 2 }),
  FSetting_SL_new_png: pill(46, 26, palette.green),
  FSetting_SL_hot_png: pill(46, 26, palette.red),
  FSetting_SL_full_png: pill(46, 26, palette.grey),
  FOfficial_online_png: picture(24, 24, () =>
    circle(12, 12, 9, palette.green, { stroke: '#ffffff', 'stroke-width': 3 }),
  ),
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
