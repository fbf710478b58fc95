import { path, rect } from '../paint/svg.ts';
import { iconPicture, plaque } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const icons: Record<string, Parameters<typeof plaque>> = {
  Music: ['musical-notes', 'rose'],
  Sound: ['speaker-high-volume', 'green'],
  Friends: ['bell', 'indigo'],
  Head: ['framed-picture', 'lime'],
  Push: ['incoming-envelope', 'orange'],
  Language: ['globe-with-meridians', 'gold'],
};

/** Beside what is to be read before one plays. */
export const notices = pictures('FNotice', {
  FNotice_Age_png: iconPicture('identification-card', 130),
  FNotice_Version_png: iconPicture('rocket', 130),
  // A cutting from a newspaper: two rules above, and its foot cut with shears.
  FNotice_Cutting_png: picture(
    96,
    72,
    () =>
      path('M3 7H96V66L72 71L48 67L24 72L3 68Z', '#12283e', { 'fill-opacity': 0.22 }) +
      path('M0 0H94V62L70 67L46 63L22 68L0 64Z', '#fbf6e8') +
      rect(12, 9, 70, 4, '#33313a') +
      rect(12, 15, 70, 1.5, '#33313a'),
    { grid: [14, 20, 66, 26] },
  ),
});

export const settingIcons = pictures(
  'FSetting',
  Object.fromEntries(Object.entries(icons).map(([name, thing]) => [`FSetting_${name}_png`, plaque(...thing)])),
);
