import { expect, test } from 'vitest';
import { hit } from '../../practice/activity/boss.ts';
import { treeAt } from '../../practice/activity/christmasTrees.ts';
import { attend, attended, newGuest, openHall } from '../../practice/banquet/halls.ts';
import { rivalSendsPacket } from '../../practice/banquet/rivals.ts';
import { ownClan } from '../../practice/clan/clans.ts';
import { seatAs } from '../../practice/clan/posts.ts';
import { company } from '../../practice/company.ts';
import { dropMember, gatherFighters, ownTeam, tellTeam } from '../../practice/gve/teams.ts';
import { addLand } from '../../practice/land/holdings.ts';
import { seasonAt } from '../../practice/personalwar/rehearsal.ts';
import { startOf } from '../../practice/personalwar/war.ts';
import type { Player } from '../../practice/Player.ts';
import { play, type Playing } from '../../tests/support/play.ts';
import { lineage, shown } from '../../tests/support/play/looking.ts';
import { differences as changes, sightsIn } from '../../tests/tour/day.ts';
import { files } from '../../tests/tour/everySample.ts';
import { samplesIn } from '../../tests/tour/sample.ts';
import { windowOf } from '../../tests/tour/sight.ts';
import { Visitor } from '../../tests/tour/Visitor.ts';
import type { FamousBanquetInviteItem } from '../banquet/entry/FamousBanquetInviteItem.ts';
import { ClanPosition } from '../core/shared/clanTypes.ts';
import { PCWST } from '../crosswar/personal/stages.ts';
import { List } from '../engine/kit/List.ts';
import { Scroller } from '../engine/kit/Scroller.ts';
import { HSlider } from '../engine/kit/Slider.ts';
import { lumo } from '../lumo.ts';

// A window is open, the line breaks, and it goes on over the new one.

/** Follows a sample from window to window, in English. */
async function visit(name: string) {
  const sample = Object.values(files)
    .flatMap(samplesIn)
    .find((one) => one.name === name)!;
  const { like, arrange } = sample;
  const game = await play({
    manners: '',
    language: 'En',
    like,
    given: arrange && ((player, world) => arrange(player, world)),
  });
  const visitor = new Visitor(game.stage, (ms) => game.wait(ms));
  const window = () => windowOf(visitor.view(sample.view));
  const see = () => sightsIn(window());
  return {
    game,
    open: () => sample.open(visitor),
    window,
    see,
    /** What the window shows in the end. */
    async look() {
      await game.wait(1500);
      const sights = see();
      lumo.UpManager.closeAll(false);
      await game.wait();
      return sights;
    },
  };
}

test.each([
  'RankCompany',
  'SearchFriendsListView',
  'BlockInfo.neighbour',
  'SituationPanel.rival',
  'PrivateChatView.empty',
  'ClanListPanel.empty',
  'MyInviteView',
  'BcMainReward',
  'ProcessCode',
  'BmAssistAndLoot',
])('%s shows the same although the line broke while it was loading', async (name) => {
  const { game, open, look } = await visit(name);
  // What a first visit marks as seen is no difference.
  await open();
  await look();
  await game.lookAway(open);
  const seen = await look();
  await open();
  expect(changes(seen, await look())).toEqual([]);
});

function renameAll({ world }: Player): void {
  for (const { role } of world.rivals) role.nick = `New ${role.rid}`;
}

test.each<[string, (player: Player) => unknown]>([
  ['RankCompany', renameAll],
  ['WorldBossRank', renameAll],
  ['GVEMain', renameAll],
  ['ConsortiumMemberView', renameAll],
  ['FamousBanquetRankView', renameAll],
  ['SituationPanel.rival', renameAll],
  ['OfficialSearchView', renameAll],
  ['ThumbnailView', (player) => addLand(player, company(player), { map_type: 2, x: 31, y: 31 })],
  ['ChristmasWater', (player) => (treeAt(player, { map_type: 2, x: 30, y: 30 })!.count -= 3)],
])('%s follows what happens while the line is broken', async (name, happens) => {
  const { game, open, look } = await visit(name);
  await open();
  await game.wait(1000);
  await game.lookAway(() => happens(game.player));
  const seen = await look();
  await open();
  expect(changes(seen, await look())).toEqual([]);
});

test('a banquet shows the red packet that was sent while the line was broken', async () => {
  const game = await play({
    like: 'tycoon',
    manners: '',
    at: +new Date(2026, 4, 30, 12),
    given(player, world) {
      const hall = openHall(player, 2);
      for (const { role } of world.rivals.slice(0, 6)) hall.guests.push(newGuest(role.rid, 1));
      attend(player, hall);
    },
  });
  await game.open(lumo.FamousBanquetCommand.FamousBanquetInviteView);
  const { m_itemList } = game.view(lumo.FamousBanquetInviteView);
  await game.tap(game.row<FamousBanquetInviteItem>(m_itemList.list, 0).btn_join);
  await game.lookAway(() => rivalSendsPacket(attended(game.player).hall, game.world));
  await game.wait(3000);
  expect(game.view(lumo.FamousBanquetMainView).img_dot.visible).toBe(true);
});

test('a team no longer has the mate who left it while the line was broken', async () => {
  const game = await play({ manners: '', given: (player) => void gatherFighters(player) });
  await game.open(lumo.GVECommand.GVEMyTeam);
  const team = ownTeam(game.player)!;
  const mate = team.members.find((rid) => rid !== game.player.role.rid)!;
  const { nick } = lumo.GVEData.TeamMebmerList.find(({ rid }) => rid === mate)!;
  expect(game.read()).toContain(nick);
  await game.lookAway(() => {
    dropMember(game.player, team, mate);
    tellTeam(game.player);
  });
  await game.wait(3000);
  expect(game.read()).not.toContain(nick);
});

test('over a new line the boss goes on to lose in view what others take from him', async () => {
  const game = await play({ manners: '' });
  await game.open(lumo.ActivityCommand.WorldBoss);
  await game.lookAway(() => {});
  await game.wait(2000);
  hit(game.world.rivals[0], 100);
  await game.wait(4000);
  expect(game.view(lumo.WorldBoss).hp.figure.text).toBe('200 / 300');
});

test.each([0, 1])('over a new line the Solo War leads on to its next stage, though he was at tab %i', async (tab) => {
  const game = await play({ manners: '', given: (player) => seasonAt(player, PCWST.SIGNUP, 0, true) });
  await game.skip({ seconds: 3 });
  lumo.MenuBtnData.btnList!.get('PersonalCrossWar')!.command();
  await game.until(() => game.shows(lumo.PCWApplyView));
  await game.tap(lumo.UpManager.getTabViewWithIndex(tab));
  await game.lookAway(() => {});
  await game.wait(2000);
  await game.tap(lumo.UpManager.getTabViewWithIndex(0));
  await game.wait(1500);
  await game.skip({ seconds: startOf(game.player, PCWST.POINT_RACE_CG) + 1 - game.player.seconds });
  await game.wait(1000);
  expect(game.shows(lumo.PCWArenaView)).toBe(true);
});

test.each([
  'CompanySurveyView',
  'OfficialSearchView',
  'GVESearch',
  'PurchaseLimitView',
  'PublicBuildingAssocateList',
  'ShopStaffPanel',
  'SocialEventDinnerView',
  'SquareView',
  'DepartmentStallPanel',
  'ShopCommissionPanel',
  'ActivityRank',
  'TradeMapView.sailing',
  'ThumbnailView.maps',
])('who has chosen in %s, and scrolled on, finds it so over a new line', async (name) => {
  const { game, open, window, see } = await visit(name);
  await open();
  await game.wait(1000);
  const lists = shown(window()).filter((part): part is List => part instanceof List && !(part instanceof lumo.YTabBar));
  const list = lists.find(({ dataSource }) => dataSource!.length > 1)!;
  await game.tap(game.row(list, 1));
  const scroller = lineage(list).find((above) => above instanceof Scroller);
  if (scroller) Object.assign(scroller, { scrollX: scroller.maxScrollX / 3, scrollY: scroller.maxScrollY / 3 });
  await game.wait(500);
  const before = [see(), scroller?.scrollX, scroller?.scrollY] as const;
  await game.lookAway(() => {});
  await game.wait(3000);
  expect([changes(before[0], see()), scroller?.scrollX, scroller?.scrollY]).toEqual([[], ...before.slice(1)]);
});

test.each<[string, (game: Playing) => unknown]>([
  ['CompanyPhylogenyDesc', (game) => game.tap(game.view(lumo.CompanyPhylogenyDesc).NextBtn)],
  [
    'FamousBanquetInviteView',
    async (game) => {
      const { searchLabel, m_pSearchBtn, m_itemList } = game.view(lumo.FamousBanquetInviteView);
      await game.type(searchLabel, m_itemList.items[1].host_name!);
      await game.tap(m_pSearchBtn);
    },
  ],
  [
    'RoleCardShopSurvey',
    async (game) => {
      const { companies } = game.view(lumo.RoleCardShopSurvey);
      await game.tap(companies);
      await game.tap(game.row(companies.list_SelecTags, 1));
    },
  ],
  [
    'ThumbnailView.maps',
    async (game) => {
      const { ListArea } = game.view(lumo.ThumbnailView);
      await game.tap(game.row(ListArea, 1));
    },
  ],
])('what the player has turned to in %s stays over a new line', async (name, turn) => {
  const { game, open, see } = await visit(name);
  await open();
  await game.wait(1000);
  const opened = see();
  await turn(game);
  await game.wait(1000);
  const before = see();
  expect(changes(opened, before)).not.toEqual([]);
  await game.lookAway(() => {});
  await game.wait(3000);
  expect(changes(before, see())).toEqual([]);
});

test.each(['BlockAddPriceView', 'ClanInvestIntroView'])(
  'the sum that was set in %s stays over a new line',
  async (name) => {
    const { game, open, window, see } = await visit(name);
    await open();
    await game.wait(1000);
    await game.drag(
      shown(window()).find((part) => part instanceof HSlider)!,
      { by: { x: 60 } },
    );
    const before = see();
    await game.lookAway(() => {});
    await game.wait(3000);
    expect(changes(before, see())).toEqual([]);
  },
);

test('a new line ticks no shop that the player has unticked', async () => {
  const sellOut = (player: Player): void => company(player).shops.forEach((shop) => (shop.inventory = 0));
  const game = await play({ manners: '', given: sellOut });
  await game.open(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, 1);
  const { list, lblSelected } = game.view(lumo.ShopPurchasesPanel);
  await game.tap(game.row(list.list, 1));
  const ticked = lblSelected.text;
  await game.lookAway(() => {});
  await game.wait(3000);
  expect(lblSelected.text).toBe(ticked);
});

test('a new line ticks no applicant whom the player has left out, nor one who has come meanwhile', async () => {
  const rivalAt = ({ world }: Playing, place: number): number => world.rivals[place].role.rid;
  const game = await play({ manners: '', given: (player) => void seatAs(player, ClanPosition.President) });
  const clan = ownClan(game.player);
  clan.applicants = [20, 21].map((place) => rivalAt(game, place));
  await game.open(lumo.ClanCommand.ClanMemberVerifyView);
  const { applicants, btnAccept } = game.view(lumo.ClanMemberVerifyView);
  await game.tap(game.row(applicants.list, 0));
  await game.lookAway(() => clan.applicants.push(rivalAt(game, 22)));
  await game.wait(3000);
  await game.tap(btnAccept);
  expect(clan.applicants).toEqual([20, 22].map((place) => rivalAt(game, place)));
});
