import { palette } from '../paint/colour.ts';
import { hosted, eventHosts } from '../paint/eventHosts.ts';
import type { Person } from '../paint/person.ts';
import { firstPlace, wordBand } from '../paint/eventScenes.ts';
import { icon } from '../paint/icon.ts';
import { cloud } from '../paint/scenes.ts';
import { at, gradient, rect, type Svg } from '../paint/svg.ts';
import type { PlaceName } from '../paint/sets.ts';
import { iconPicture, plaque } from '../paint/widgets.ts';
import { pictures } from '../recipe.ts';

const [TEAL, VIOLET] = ['#1d8f96', '#7654c8'];

/** By the type of their tab. */
const TABS: Record<number, string> = {
  1: 'credit-card',
  2: 'office-building',
  3: 'shield',
  4: 'bullseye',
  5: 'wrapped-gift',
  6: 'alarm-clock',
  30: 'coin',
  32: 'fire',
};

/** The contests of the first days: what is counted, and the colour of the day. */
const CONTESTS: [
  thing: string,
  colour: string,
  beside: string,
  who: Person,
  place: PlaceName | readonly [string, string],
][] = [
  ['convenience-store', palette.orange, 'shopping-bags', eventHosts.seller, 'Store'],
  ['world-map', palette.green, 'triangular-flag', eventHosts.farmer, ['triangular-flag', 'world-map']],
  ['graduation-cap', palette.blue, 'briefcase', eventHosts.recruiter, 'Academy'],
  ['shield', VIOLET, 'crossed-swords', eventHosts.champion, 'Arena'],
  ['money-bag', palette.red, 'coin', eventHosts.president, 'Vault'],
  ['chart-increasing', palette.blue, 'dollar-banknote', eventHosts.broker, 'Bourse'],
];

const sky = (from: string, to: string): Svg => {
  const air = gradient([
    [0, from],
    [1, to],
  ]);
  return air.define + rect(0, 0, 658, 340, air.fill);
};

/** Companies that outgrow each other. */
const towers = (): Svg =>
  sky('#2fa8d8', '#d6f8ff') +
  at(40, 60, cloud(), 0.8) +
  at(300, 50, cloud(), 0.9) +
  icon('office-building', -30, 110, 200) +
  icon('hotel', 130, 90, 220) +
  icon('office-building', 290, 40, 260);

/** What the best clan lives in. */
const castle = (): Svg => sky('#5a2aa0', '#ff9a7a') + at(90, 60, cloud(), 0.9) + icon('castle', 40, 10, 300);

export const newServer = pictures('FNewServer', {
  ...Object.fromEntries(Object.entries(TABS).map(([type, thing]) => [`FNS_Activty_${type}_png`, plaque(thing)])),
  FNS_Closed_png: iconPicture('hourglass-not-done', 40),
  FNS_ActivtyBg_1_png: hosted(palette.blue, eventHosts.courier, ['wrapped-gift', 'coin'], 'Depot'),
  FNS_ActivtyBg_2_png: wordBand(TEAL),
  FNS_ActivtyBg_3_png: wordBand(VIOLET),
  FNS_First_2_png: firstPlace({ place: towers, colour: TEAL, who: eventHosts.manager }, 340),
  FNS_First_3_png: firstPlace({ place: castle, colour: VIOLET, who: eventHosts.captain }, 340),
  FNS_Notice_png: hosted(TEAL, eventHosts.manager, ['trophy', 'office-building'], ['office-building', 'hotel']),
  FNS_ActivtyBg_4_png: hosted('#35a85c', eventHosts.inventor, ['bullseye', 'rocket'], ['rocket', 'satellite-antenna']),
  ...Object.fromEntries(
    CONTESTS.flatMap(([thing, colour, beside, who, place], n) => [
      [`FActivity_Rank_Icon${n + 1}_png`, plaque(thing)],
      [`FActivity_Rank_Img${n + 1}_jpg`, hosted(colour, who, [thing, beside], place)],
    ]),
  ),
});
