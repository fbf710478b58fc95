import { sleepingCity } from '../paint/sleepingCity.ts';
import { arena, bay, garden, HEIGHT, site, theatre, vault, WIDTH } from '../paint/stages.ts';
import type { Svg } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

const scene = (draw: () => Svg) => picture(WIDTH, HEIGHT, draw, { alone: true });

/** What celebrations stand above. */
export const night = pictures(
  'FNight',
  {
    FNight_City_jpg: scene(() => sleepingCity(WIDTH, HEIGHT)),
    FNight_Theatre_jpg: scene(theatre),
    FNight_Site_jpg: scene(site),
    FNight_Arena_jpg: scene(arena),
    FNight_Vault_jpg: scene(vault),
    FNight_Bay_jpg: scene(bay),
    FNight_Garden_jpg: scene(garden),
  },
  { scale: 1, gray: false },
);
