/*
 * Plays through the clan's economy screens once for each post and gathers the names of the actions
 * the client offers there. Each round seats the player, sets the permission masks, then opens
 * screen after screen; usable buttons add their names to one shared list, which is compared with
 * the expected one only at the end. Some tabs are merely walked through and add nothing.
 */
import { expect, test } from 'vitest';
import { seatAs } from '../../../practice/clan/posts.ts';
import { play } from '../../../tests/support/play.ts';
import { ClanPosition, ClanRight } from '../../core/shared/clanTypes.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { UIMenuType } from '../../ui/menu/UIMenuType.ts';
import type { ClanInvestSelectItem } from '../invest/ClanInvestSelect.ts';
import type { ClanPurchaseRoleItem } from '../purchase/ClanPurchaseRoleItem.ts';

const { President, VicePresident, Director, Member } = ClanPosition;
const FOR_ALL = ['donate', 'exchange', 'stock', 'enter', 'welfare', 'call', 'seat 6'];
const ALLOTTING = ['allot items', 'allot cars', 'allot in district'];
const LEADING = ['expand', 'seat 3'];

// The third column becomes permission bits. The president has none and is still offered
// everything, while the member has both and gains nothing from them.
test.each<[string, ClanPosition, ClanRight[], string[]]>([
  ['the president', President, [], [...LEADING, ...ALLOTTING, 'skill', 'invest', 'offer']],
  ['a vice president', VicePresident, [ClanRight.Skills], [...LEADING, 'skill']],
  ['a director', Director, [ClanRight.Allot], [...LEADING, ...ALLOTTING]],
  ['a member', Member, [ClanRight.Skills, ClanRight.Allot], []],
])('what the screens of the economy offer %s', async (_, post, rights, expected) => {
  const mask = rights.reduce((bits, right) => bits | (1 << right), 0);
  const game = await play({
    given(player) {
      const clan = seatAs(player, post);
      // The mask of the other post is zeroed, so a vice president or director passes only if the
      // client reads the mask of the player's own post. For a member both masks stay filled.
      clan.vice_president_permission = post === Director ? 0 : mask;
      clan.director_permission = post === VicePresident ? 0 : mask;
      clan.skills[0].skill_level = 0;
    },
  });
  const { ClanCommand, UpManager } = lumo;
  const offered: string[] = [];
  // A hidden or gray button leaves no entry, so a missing name means that it could not be used.
  const look = (name: string, button: ComButton) => button.visible && !button.gray && offered.push(name);
  const tab = (index: number) =>
    game.tap((UpManager.CurrentPanel as InstanceType<typeof lumo.PopTabView>).y_TabBar.rowAt(index)!);
  // Whatever is open is closed first, since `tab` acts on the current panel, which must be the one
  // just opened.
  const open: typeof game.open = (...what) => {
    UpManager.close();
    return game.open(...what);
  };

  await open(ClanCommand.ClanSkillView);
  look('skill', game.view(lumo.ClanSkillSubView).btnInvest);

  await open(ClanCommand.ClanGoldDonationView, 0);
  look('donate', game.view(lumo.ClanGoldDonationView).btnDonate);
  for (const index of [1, 2]) await tab(index);
  await open(ClanCommand.ClanSilverExchangeView);
  look('exchange', game.view(lumo.ClanSilverExchangeView).btnExchange);

  await open(ClanCommand.ClanWarehouseItemListView);
  look('stock', game.view(lumo.ClanWarehouseItemListView).btnDonate);
  look('allot items', game.view(lumo.ClanWarehouseItemListView).btnAllot);
  await tab(1);
  look('allot cars', game.view(lumo.ClanWarehouseCarList).btnAllot);
  for (const index of [2, 3]) await tab(index);

  await open(ClanCommand.ClanInvestSelect);
  look('invest', game.view(lumo.ClanInvestedList).btnInvest);
  await tab(1);
  await open(ClanCommand.INVESTED_SELECTED);
  look('offer', game.row<ClanInvestSelectItem>(game.view(lumo.ClanInvestSelect).members.list, 0).btnInvest);

  await open(ClanCommand.ClanAreaView);
  look('enter', game.view(lumo.ClanAreaView).btnGo);
  look('expand', game.view(lumo.ClanAreaView).btnUpgrade);
  for (const index of [1, 2]) await tab(index);
  const { members } = game.view(lumo.ClanAreaMemView);
  // The index in `items` serves as the row number, so the list must show its members in that same
  // order.
  await game.tap(
    game.row(
      members.list,
      members.items.findIndex(({ rid }) => rid === game.player.role.rid),
    ),
  );
  // The menu entry alone does not count: tapping it must also bring up the allotment view.
  if (game.read(lumo.ApplicationMediator.app().topLevel).includes(text(UIMenuType.AllotCar))) {
    await game.tap(text(UIMenuType.AllotCar));
    if (game.shows(lumo.ClanWarehouseAllotView)) offered.push('allot in district');
  }

  await open(ClanCommand.ClanOfficialWelfare);
  look('welfare', game.view(lumo.ClanOfficialWelfare).btnClaim);

  await open(ClanCommand.ClanPurchaseView, 0);
  await game.tap(game.row(game.view(lumo.ClanPurchasePanel).types.list, 0));
  const { seats, btnCall } = game.view(lumo.ClanPurchaseMessageSub);
  look('call', btnCall);
  // Seats count from 1 and rows from 0, so seat 3 is row 2.
  for (const seat of [3, 6]) look(`seat ${seat}`, game.row<ClanPurchaseRoleItem>(seats.list, seat - 1).btnAction);
  for (const index of [1, 2]) await tab(index);

  // Both sides are sorted because the screens are visited in another order than the names are
  // listed; a name offered twice would still fail.
  expect(offered.sort()).toEqual([...FOR_ALL, ...expected].sort());
});
