import { hosted, eventHosts } from '../paint/eventHosts.ts';
import { pictures } from '../recipe.ts';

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
});
