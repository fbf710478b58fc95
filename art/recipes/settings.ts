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

export const settingIcons = pictures(
  'FSetting',
  Object.fromEntries(Object.entries(icons).map(([name, thing]) => [`FSetting_${name}_png`, iconPicture(thing, 52)])),
);
