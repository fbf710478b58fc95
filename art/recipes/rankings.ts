import { shade } from '../paint/colour.ts';
import { eventHosts, invites } from '../paint/eventHosts.ts';
import { firstPlace, wordBand } from '../paint/eventScenes.ts';
import { icon } from '../paint/icon.ts';
import { cloud } from '../paint/scenes.ts';
import { raised } from '../paint/moulded.ts';
import { framed } from '../paint/places.ts';
import { settingOf } from '../paint/sets.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, clipped, gradient, rect, type Svg } from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** The sea that the islands lie in. */
const islands = (): Svg => {
  const sky = gradient([
    [0, '#2f9be8'],
    [0.7, '#bfeeff'],
  ]);
  const sea = gradient([
    [0, '#3fb8e0'],
    [1, '#1a78c0'],
  ]);
  return (
    sky.define +
    sea.define +
    rect(0, 0, 658, 310, sky.fill) +
    at(70, 50, cloud(), 0.8) +
    at(330, 36, cloud(), 1) +
    rect(0, 168, 658, 120, sea.fill) +
    icon('desert-island', 150, 32, 170) +
    icon('palm-tree', 590, 60, 150)
  );
};

/** A portrait's place in the hall, and light paper for what is known of its holder. */
const portrait = (cloth: string, rim: string): Recipe =>
  picture(323, 254, () => {
    const drape = gradient([
      [0, shade(cloth, 0.72)],
      [1, shade(cloth, 1.25)],
    ]);
    return (
      drape.define +
      rect(0, 5, 323, 249, shade(rim, 0.45), 22) +
      rect(0, 0, 323, 248, rim, 22) +
      clipped(
        rect(7, 7, 309, 234, '#000000', 16),
        rect(0, 0, 323, 254, '#fffaec') +
          rect(0, 0, 323, 138, drape.fill) +
          halo(161, 72, 120, '#fff6cf', 0.75) +
          icon('classical-building', -34, 30, 110) +
          icon('classical-building', 247, 30, 110) +
          rect(0, 0, 323, 138, cloth, 0, { 'fill-opacity': 0.45 }) +
          halo(161, 72, 100, '#fff6cf', 0.6) +
          rect(0, 134, 323, 6, rim),
      )
    );
  });

/** Who has no office yet may stand for one. */
const election = (): Svg =>
  framed(
    323,
    254,
    at(190, 236, settingOf('Hall')) +
      sunburst(200, 120, 300, '#fff6cf', 0.4) +
      raised(
        at(-344, 48, invites({ ...eventHosts.mayor, mood: 'laughs' }, 'ballot-box-with-ballot'), 1.03),
        8,
        '#241052',
      ),
  );

export const rankings = pictures('FRankings', {
  FActivity_OfficialStrive_jpg: wordBand('#3a7fd0'),
  FRankings_Office_png: firstPlace({ place: 'Hall', colour: '#3a7fd0', who: eventHosts.mayor }, 276),
  FRankings_OfficeBand_png: wordBand('#3a7fd0'),
  FRankings_Portrait_png: portrait('#3f74c8', '#e0b060'),
  FRankings_President_png: portrait('#c8304a', '#ffc02e'),
  FRankings_Election_png: picture(323, 254, election, { alone: true }),
  FRankings_RichBand_png: wordBand('#d04058'),
  FRankings_Rich_png: firstPlace({ place: 'Store', colour: '#d04058', who: eventHosts.grandmother }),
  FRankings_RichestBand_png: wordBand('#7a55d0'),
  FRankings_Richest_png: firstPlace({ place: 'Hall', colour: '#7a55d0', who: eventHosts.president }),
  FRankings_RoyalBand_png: wordBand('#2f78c4'),
  FRankings_Royal_png: firstPlace({ place: islands, colour: '#2f78c4', who: eventHosts.surfer }),
});
