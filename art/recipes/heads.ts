import { HOSTS_AT_RIGHT } from '../../src/ui/pieces/hostsAtRight.ts';
import { headScene, headScenes, shine } from '../scenery/windowHeads.ts';
import { hosts } from '../people/presenters.ts';
import { person } from '../people/person.ts';
import { at } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

/** The heads of windows: the piece `Banner`. */
export const heads = pictures(
  'FHead',
  {
    ...Object.fromEntries(
      Object.entries(headScenes).map(([name, scene]) => [
        `FHead_${name}_png`,
        headScene(scene, HOSTS_AT_RIGHT.includes(name)),
      ]),
    ),
    FHead_Shine_png: picture(140, 140, () => shine(140)),
  },
  { soft: true, scale: 1.5 },
);

/** Who stands in them, cut at the chest. Each is a file of its own: a window shows one. */
export const presenters = pictures(
  'FHost',
  Object.fromEntries(
    Object.entries(hosts).map(([name, { top, who }]) => [
      `FHost_${name}_png`,
      picture(180, 190, () => at(0, 1 - top / 2, person(who), 0.5), { alone: true }),
    ]),
  ),
);
