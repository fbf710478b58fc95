import { iconPicture } from '../paint/widgets.ts';
import { pictures } from '../recipe.ts';

const icons = {
  Music: 'musical-notes',
  Sound: 'speaker-high-volume',
  Friends: 'bell',
  Head: 'framed-picture',
  Push: 'incoming-envelope',
  Language: 'globe-with-meridians',
};

/** Beside what is to be read before one plays. */
export const notices = pictures('FNotice', {
  FNotice_Age_png: iconPicture('identification-card', 130),
  FNotice_Version_png: iconPicture('rocket', 130),
});

export const settingIcons = pictures(
  'FSetting',
  Object.fromEntries(Object.entries(icons).map(([name, thing]) => [`FSetting_${name}_png`, iconPicture(thing, 52)])),
);
