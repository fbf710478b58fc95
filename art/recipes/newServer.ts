/*
 * Lists the pictures for the events of a new server: an icon for each tab, wide pictures with a
 * host, and an icon and a picture for each contest. Two tables are turned into named entries and
 * spread into one group beside those written out by hand. Tabs are keyed by their type, which may
 * have gaps, while contests are numbered by their place.
 */
import { palette } from '../paint/colour.ts';
import { hosted, eventHosts } from '../scenery/eventHosts.ts';
import type { Person } from '../people/person.ts';
import { iconPicture, plaque } from '../paint/widgets.ts';
import { pictures } from '../recipe.ts';

/**
 * It stands above the tables because CONTESTS reads it as soon as the module loads.
 */
const VIOLET = '#7654c8';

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
const CONTESTS: [thing: string, colour: string, beside: string, who: Person][] = [
  ['convenience-store', palette.orange, 'shopping-bags', eventHosts.seller],
  ['world-map', palette.green, 'triangular-flag', eventHosts.farmer],
  ['graduation-cap', palette.blue, 'briefcase', eventHosts.recruiter],
  ['shield', VIOLET, 'crossed-swords', eventHosts.champion],
  ['money-bag', palette.red, 'coin', eventHosts.president],
  ['chart-increasing', palette.blue, 'dollar-banknote', eventHosts.broker],
];

/**
 * Each contest gives two entries: the first makes `FActivity_Rank_Icon1_png` and
 * `FActivity_Rank_Img1_jpg`. Moving a row therefore renumbers its pictures.
 */
export const newServer = pictures('FNewServer', {
  ...Object.fromEntries(Object.entries(TABS).map(([type, thing]) => [`FNS_Activty_${type}_png`, plaque(thing)])),
  FNS_Closed_png: iconPicture('hourglass-not-done', 40),
  FNS_ActivtyBg_1_png: hosted(
    palette.blue,
    eventHosts.courier,
    ['wrapped-gift', 'coin'],
    ['package', 'delivery-truck'],
  ),
  FNS_ActivtyBg_2_png: hosted(
    '#1d8f96',
    eventHosts.manager,
    ['trophy', 'office-building'],
    ['office-building', 'hotel'],
  ),
  FNS_ActivtyBg_3_png: hosted(VIOLET, eventHosts.captain, ['shield', 'trophy'], ['castle', 'castle']),
  FNS_ActivtyBg_4_png: hosted('#35a85c', eventHosts.inventor, ['bullseye', 'rocket'], ['rocket', 'satellite-antenna']),
  ...Object.fromEntries(
    CONTESTS.flatMap(([thing, colour, beside, who], place) => [
      [`FActivity_Rank_Icon${place + 1}_png`, plaque(thing)],
      [`FActivity_Rank_Img${place + 1}_jpg`, hosted(colour, who, [thing, beside], [beside, thing])],
    ]),
  ),
});
