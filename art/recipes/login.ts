import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { lettering } from '../paint/letters.ts';
import { morningCity } from '../city/morningCity.ts';
import { nameSign } from '../scenery/nameSign.ts';
import { circle, rect, stroke } from '../paint/svg.ts';
import { bar, buttonFace, card, darkPlate, field, pill } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** Every name gets the same picture. */
const all = (keys: readonly string[], recipe: Recipe): Record<string, Recipe> =>
  Object.fromEntries(keys.map((key) => [key, recipe]));

/** Tall enough for the longest phones; the screen shows its middle. */
const cityScreen = picture(750, 1624, () => morningCity(750, 1624), { alone: true });

const name = picture(572, 250, nameSign);
const logos = ['logo', 'logoPramm', ...[2, 7, 8, 9, 10, 11, 12, 13].map((n) => `logo_pelago${n}`)];

/** A box to tick that stands out on a dark plate. */
const tickBox = (isTicked: boolean): Recipe =>
  picture(40, 40, () =>
    isTicked
      ? rect(1, 1, 38, 38, shade(palette.green, 0.75), 11) +
        rect(1, 1, 38, 35, palette.green, 11) +
        stroke(
          [
            [11, 19],
            [18, 26],
            [29, 12],
          ],
          '#ffffff',
          5,
        )
      : rect(2.5, 2.5, 35, 35, '#ffffff', 10, { 'fill-opacity': 0.16, stroke: '#ffffff', 'stroke-width': 3 }),
  );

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
    logos.map((logo) => `FLogin_${logo}_png`),
    name,
  ),
  FLogin_logo_empty_png: picture(4, 4, () => ''),
  FLogin_AgreementBg_png: pill(72, 60, palette.edge, { grid: [32, 28, 8, 4] }),
  FLogin_ProgressTrack_png: bar('#ffffff', 22, { opacity: 0.85 }),
  FLogin_Progress_png: bar(palette.yellow, 22, { gloss: true }),
  FLogin_ProgressStar_png: picture(
    44,
    44,
    () =>
      circle(22, 23, 20, palette.edge, { 'fill-opacity': 0.3 }) +
      circle(22, 21, 20, '#ffffff') +
      icon('shopping-bags', 9, 8, 26),
  ),
  FLogin_ServerBg_png: field(palette.edge, 24, { opacity: 0.72 }),
  FLogin_LoginBtn_png: picture(120, 104, () => buttonFace(120, 104, palette.yellow), { grid: [44, 50, 32, 8] }),
  FLogin_SwitchBtn_png: field(palette.edge, 20, { opacity: 0.55 }),
  FLogin_CheckOff_png: tickBox(false),
  FLogin_CheckOn_png: tickBox(true),
  FLogin_Age_png: picture(
    76,
    68,
    () =>
      rect(0, 0, 76, 68, shade(palette.green, 0.72), 17) +
      rect(0, 0, 76, 63, palette.green, 17) +
      rect(6, 6, 64, 51, '#ffffff', 12) +
      lettering('16+', 38, 31.5, 26, shade(palette.green, 0.6)),
  ),
});

/** As large as the screen and soft with morning light: it needs no finer pixels. */
const morning = { scale: 1.05, soft: true };

export const loginScreen = pictures(
  'LoginScreen',
  { loading_jpg: cityScreen, loading_ios_jpg: cityScreen },
  { ...morning, alsoIn: ['lanuch'] },
);

/** Backgrounds of single channels. */
export const channelScreens = pictures(
  'StartScreens',
  all(
    ['k315', 'k315_ios', 'nevoh', 'rimu', 'tosku', 'tulqe', 'ubx'].map((channel) => `loading_${channel}_png`),
    cityScreen,
  ),
  morning,
);

/** A server's state as a small seal. */
const seal = (colour: string, thing: string): Recipe =>
  picture(48, 48, () => circle(24, 25, 22, shade(colour, 0.75)) + circle(24, 23, 22, colour) + icon(thing, 10, 9, 28));

export const serverList = pictures('FSetting', {
  FSetting_ListBtn_png: card('#fff3dc', '#f0c878', 14),
  FSetting_ListBtn2_png: darkPlate(palette.blue, shade(palette.blue, 0.8)),
  FSetting_City_png: picture(76, 76, () => rect(0, 0, 76, 76, '#cfeafa', 16) + icon('cityscape', 8, 8, 60)),
  FSetting_SL_new_png: seal('#d6f3e3', 'sparkles'),
  FSetting_SL_hot_png: seal('#ffe0d4', 'fire'),
  FSetting_SL_full_png: seal('#dfe5e9', 'no-entry'),
  FOfficial_online_png: picture(24, 24, () =>
    circle(12, 12, 9, palette.green, { stroke: '#ffffff', 'stroke-width': 3 }),
  ),
});
