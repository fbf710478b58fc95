import { iconPicture, plaque } from '../paint/widgets.ts';
import { pictures } from '../recipe.ts';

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
});

export const settingIcons = pictures(
  'FSetting',
  Object.fromEntries(Object.entries(icons).map(([name, thing]) => [`FSetting_${name}_png`, plaque(...thing)])),
);
