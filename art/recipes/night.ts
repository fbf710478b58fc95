/*
 * Composes the wide backgrounds for celebrations, and separate strips of people who cheer or sigh.
 * `scene` paints a stage and then, where one is given, a crowd in front of it. `either` makes two
 * strips for a team, one for each way it may end, so 'Staff' gives `FNight_Staff_png` and
 * `FNight_StaffSad_png`. Stage and strip have the same width.
 */
import { cheers, CROWD_HEIGHT, sighs, type TeamName } from '../people/crowd.ts';
import { fortune } from '../scenery/fortune.ts';
import { classroom, gala } from '../scenery/honours.ts';
import { sleepingCity } from '../city/sleepingCity.ts';
import { arena, bay, garden, HEIGHT, site, theatre, vault, WIDTH } from '../scenery/celebrationStages.ts';
import { at, type Svg } from '../paint/svg.ts';
import { greatHall, laboratory, office, street } from '../scenery/workplaces.ts';
import { picture, pictures } from '../recipe.ts';

/** Where there is always something to celebrate, those who do are part of the picture. */
const scene = (draw: () => Svg, crowd = () => '') =>
  picture(WIDTH, HEIGHT, () => draw() + at(0, HEIGHT, crowd()), { alone: true });

/**
 * Crowds are placed by their lower edge: the origin goes to the bottom of the strip here, and to
 * the bottom of the stage in `scene`, so one drawing serves both. In `scene` the parameter of the
 * same name hides this function.
 */
const crowd = (draw: () => Svg) => picture(WIDTH, CROWD_HEIGHT, () => at(0, CROWD_HEIGHT, draw()), { alone: true });

/** Those who wait for how it ends. */
const either = (name: string, team: TeamName) => ({
  [`FNight_${name}_png`]: crowd(() => cheers(team)),
  [`FNight_${name}Sad_png`]: crowd(() => sighs(team)),
});

/** What celebrations stand above. */
export const night = pictures(
  'FNight',
  {
    FNight_City_jpg: scene(
      () => sleepingCity(WIDTH, HEIGHT),
      () => cheers('company', true),
    ),
    FNight_Theatre_jpg: scene(theatre, () => cheers('guests')),
    FNight_Office_jpg: scene(office),
    FNight_Classroom_jpg: scene(classroom),
    FNight_Gala_jpg: scene(gala),
    FNight_Welcome_jpg: scene(office, () => cheers('staff', true)),
    FNight_Site_jpg: scene(site, () => cheers('builders')),
    FNight_Street_jpg: scene(street, () => cheers('shopkeepers')),
    FNight_Laboratory_jpg: scene(laboratory),
    FNight_Arena_jpg: scene(arena),
    FNight_Hall_jpg: scene(greatHall, () => cheers('clan')),
    FNight_Vault_jpg: scene(vault, () => cheers('bankers')),
    FNight_Fortune_jpg: scene(fortune),
    FNight_Bay_jpg: scene(bay, () => cheers('sailors')),
    FNight_Garden_jpg: scene(garden, () => cheers('guests')),
    ...either('Staff', 'staff'),
    ...either('Students', 'students'),
    ...either('Fans', 'fans'),
    ...either('Inventors', 'inventors'),
    ...either('Clan', 'clan'),
  },
  { scale: 1 },
);
