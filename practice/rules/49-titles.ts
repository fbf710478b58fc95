/*
 * Lists a player's titles, activates one on request, and lets an item grant a title when used. The
 * request may only take what readyTitles offers, while the item names its title by Value; both end
 * in grantTitle.
 */
import { TitleType } from '../../src/company/titles/TitleType.ts';
import { ItemType } from '../../src/core/shared/itemTypes.ts';
import { usable } from '../items/uses.ts';
import { on, refuse, table } from '../kit/index.ts';
import {
  grantStarTitles,
  grantTeamTitles,
  grantTitle,
  heldTitles,
  holdsTitle,
  readyTitles,
  starBuildings,
} from '../role/titles.ts';

on('GReqTitleList', (_, player) => {
  grantTeamTitles(player);
  grantStarTitles(player);
  return {
    titles: heldTitles(player),
    activite_title: readyTitles(player),
    costellation_building: starBuildings(player),
  };
});

on('GReqActiveTitle', ({ type, sub_type }, player) => {
  const success = readyTitles(player).some((title) => title.type === type && title.index === sub_type);
  if (success) grantTitle(player, type, sub_type);
  return { success };
});

usable(ItemType.Title, (player, { Value }) => {
  const row = table('RoleTitle').find((title) => title.TitleType === TitleType.Item && title.Index === Value);
  // A row without a Duration, or no row, counts as lasting, so a title already held is refused.
  if (!row?.Duration && holdsTitle(player, TitleType.Item, Value)) refuse('refused.titleForGood');
  grantTitle(player, TitleType.Item, Value);
});
