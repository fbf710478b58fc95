/*
 * Supplies the title scenes, a band and the portrait places for a set of rankings. The scenes are
 * assembled by hosted from a colour, a host and two pairs of icons, while portrait and election
 * are drawn here. Both of these have the size 323 by 254, so the election picture can fill the
 * space of a portrait.
 */
import { shade } from '../paint/colour.ts';
import { hosted, eventHosts, invites } from '../scenery/eventHosts.ts';
import { wordBand } from '../scenery/eventScenes.ts';
import { icon } from '../paint/icon.ts';
import { raised } from '../paint/moulded.ts';
import { framed } from '../paint/sceneParts.ts';
import { settingOf } from '../scenery/backdrops.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, clipped, gradient, rect, type Svg } from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** A portrait's place in the hall, and light paper for what is known of its holder. */
const portrait = (cloth: string, rim: string): Recipe =>
  picture(323, 254, () => {
    // The curtain's tones derive from the cloth colour, so a portrait is set by two colours alone,
    // cloth and rim.
    const drape = gradient([
      [0, shade(cloth, 0.72)],
      [1, shade(cloth, 1.25)],
    ]);
    // Each building is cut by the clip to the same visible width: 76 - 7 = 69 on the left and 316
    // - 247 = 69 on the right. The cloth is then laid over them at 0.45 to push them back, and the
    // second halo must follow it to bring the light in the middle out again. Below the rim's strip
    // at 134 the light paper stays free.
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
  FActivity_OfficialStrive_jpg: hosted(
    '#3a7fd0',
    eventHosts.mayor,
    ['ballot-box-with-ballot', 'trophy'],
    ['classical-building', 'classical-building'],
  ),
  FRankings_Rich_png: hosted('#d04058', eventHosts.grandmother, ['money-bag', 'gem-stone'], ['hotel', 'bank']),
  FRankings_Richest_png: hosted('#7a55d0', eventHosts.president, ['trophy', 'gem-stone'], ['crown', 'castle']),
  FRankings_Royal_png: hosted('#2f78c4', eventHosts.surfer, ['crown', 'desert-island'], ['palm-tree', 'desert-island']),
  FRankings_OfficeBand_png: wordBand('#3a7fd0'),
  FRankings_Portrait_png: portrait('#3f74c8', '#e0b060'),
  FRankings_President_png: portrait('#c8304a', '#ffc02e'),
  FRankings_Election_png: picture(323, 254, election, { alone: true }),
});
