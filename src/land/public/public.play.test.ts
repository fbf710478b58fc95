import { expect, test } from 'vitest';
import { company } from '../../../practice/company.ts';
import { itemCount, type Player } from '../../../practice/kit/index.ts';
import { addLand } from '../../../practice/land/holdings.ts';
import { groundOf } from '../../../practice/land/ground.ts';
import { populationOf } from '../../../practice/land/surroundings.ts';
import { ISLAND, placeOf } from '../../../practice/islands/islands.ts';
import { associate, partnerOf, partyOf, withdraw } from '../../../practice/public/associations.ts';
import { postsOf, register, traitsFor } from '../../../practice/public/buildings.ts';
import { raisePublic, surroundPark } from '../../../practice/public/share.ts';
import { employ, makeStaff, staffIn, staffLimitOf } from '../../../practice/staff/roster.ts';
import { play } from '../../../tests/support/play.ts';
import type { DepartmentStallPanel } from '../../company/departments/posts/DepartmentStallPanel.ts';
import { HOME } from '../../core/TileGID.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { MapBase } from '../../map/ground/MapBase.ts';
import type { PublicOfficerPage } from './officers/PublicOfficerPage.ts';
import type { CompanyOfficerPage } from './officers/CompanyOfficerPage.ts';
import { AssociateState } from './model/records.ts';

type Game = Awaited<ReturnType<typeof play>>;

const [PARK, SCHOOL, CAROUSEL, TOWER, TICKET] = [2001, 2004, 2058, 2071, 9086];

const shopOf = (player: Player) => company(player).shops.find(({ map_type }) => map_type === 2)!;
const onServer = (game: Game) => company(game.player).publics[0];
const own = () => lumo.PublicData.buildings[0];
const twoPosts = (game: Game) => game.view(lumo.PublicBuildingOfficer).pages.currentPageView as PublicOfficerPage;

/** With such a building, and somebody idle who fits each of its first two posts. */
async function owning(type: number, directors: number, tab = 0, more?: (player: Player) => void): Promise<Game> {
  const game = await play({
    given(player) {
      player.role.gold = 1000;
      player.role.silver = 5000;
      raisePublic(player, shopOf(player), type, directors);
      employ(player, makeStaff(player, { ...traitsFor(postsOf(type)[1]), level: 15, stars: 8 }));
      more?.(player);
    },
  });
  await openOwn(game, tab);
  return game;
}

async function openOwn(game: Game, tab: number): Promise<void> {
  const { building_id, map_type, server_id, x, y } = own();
  lumo.PublicData.SetShopBuildingId(game.player.role.rid, building_id, map_type, server_id, x, y);
  await game.open(lumo.PublicCommand.PublicBuildingInfoPanel, tab);
}

async function appoint(game: Game, panel: DepartmentStallPanel): Promise<void> {
  await game.tap(
    game.row(
      panel.candidates.list,
      panel.candidates.items.findIndex(({ level }) => level === 15),
    ),
  );
  await game.tap(panel.m_pJobBtn);
}

test('a director is seated, the second post bought and hunted for, and the shops around get their people', async () => {
  const game = await owning(SCHOOL, 0);
  const people = () => populationOf(groundOf(game.player, 2), onServer(game)).publics;
  const before = people();
  await game.tap(game.view(lumo.PublicBuildingInfoPanel).m_pPosition);
  await appoint(game, game.view(lumo.DepartmentStallPanel));
  await game.celebrate();
  expect([own().director_num, onServer(game).director_num, people() - before]).toEqual([1, 1, 20]);

  await game.tap(twoPosts(game).Job2);
  await game.tap(game.view(lumo.PublicAddPositionPanel).ConfirmBtn);
  await game.until(() => game.view(lumo.PublicBuildingOfficer).banner.visible);
  await game.wait(1600);
  expect([own().max_director_num, game.player.role.silver, twoPosts(game).Job2.imgLock.visible]).toEqual([
    2,
    4500,
    false,
  ]);

  await game.tap(twoPosts(game).Job2);
  for (const roll of [0.99, 0]) {
    game.world.dice.load(roll);
    await game.tap(game.view(lumo.DepartmentStallPanel).btnHunt);
    if (game.shows(lumo.UIDialog)) await game.confirm();
    await game.celebrate();
    expect(own().director_num).toBe(roll ? 1 : 2);
  }
  expect(game.toasts.join()).toContain(text(508866, '').slice(0, 8));
  expect([twoPosts(game).Job2.lblAddition.text, people() - before]).toEqual(['+270', 50]);
  expect(lumo.RoleData.Gold).toBe(game.player.role.gold);
});

test('the window of a building whose land is taken back closes', async () => {
  const game = await owning(SCHOOL, 0);
  const { map_type, x, y } = own();
  await game.push('GResLandReset', { lands: [{ map_type, x, y }] });
  await game.until(() => !lumo.UpManager.havePanel);
});

test('a post is filled in its own building, whichever is looked at meanwhile', async () => {
  const game = await owning(SCHOOL, 0);
  const { building_id } = own();
  await game.tap(game.view(lumo.PublicBuildingInfoPanel).m_pPosition);
  const panel = game.view(lumo.DepartmentStallPanel);
  lumo.PublicData.building_id = 0;
  lumo.PublicData.tmp_data = postsOf(SCHOOL)[1];
  panel.onrefresh();
  await appoint(game, panel);
  expect(lumo.StaffData.getPublicStaffList(building_id)).toHaveLength(1);
});

test('a second tap appoints nobody else while the first is on its way to the server', async () => {
  const game = await owning(SCHOOL, 0, 0, (player) => {
    employ(player, makeStaff(player, { ...traitsFor(postsOf(SCHOOL)[1]), level: 16, stars: 8 }));
  });
  await game.tap(game.view(lumo.PublicBuildingInfoPanel).m_pPosition);
  const { m_pJobBtn } = game.view(lumo.DepartmentStallPanel);
  game.hold('GReqStaffSetPosition');
  await game.tap(m_pJobBtn);
  await game.wait(1000);
  await game.tap(m_pJobBtn);
  await game.release('GReqStaffSetPosition');
  expect(game.requests.filter((name) => name === 'GReqStaffSetPosition')).toHaveLength(1);
});

test('a refused seat is undone and not announced', async () => {
  const game = await owning(SCHOOL, 0);
  await game.tap(game.view(lumo.PublicBuildingInfoPanel).m_pPosition);
  game.refuse('GReqStaffSetPosition');
  await appoint(game, game.view(lumo.DepartmentStallPanel));
  expect([own().director_num, lumo.StaffData.getPublicStaffList(own().building_id)]).toEqual([0, []]);
  expect(game.toasts).not.toContain(text(599551));
});

test('a hunt for tickets works again after a refusal, and has no gold to give back', async () => {
  const game = await owning(CAROUSEL, 1, 0, (player) => void (company(player).publics[0].max_director_num = 2));
  const tickets = itemCount(game.player, TICKET);
  lumo.PublicData.NeedGold = 50;
  await game.tap(game.view(lumo.PublicBuildingInfoPanel).m_pPosition);
  game.refuse('GReqBuildingPublicDirectorHunting');
  await game.tap(game.view(lumo.DepartmentStallPanel).btnHunt);
  game.world.dice.load(0.99);
  await game.tap(game.view(lumo.DepartmentStallPanel).btnHunt);
  await game.celebrate();
  expect([itemCount(game.player, TICKET), game.toasts.at(-1)]).toEqual([tickets - 4, text(508866, 0)]);
});

test('a director who was found and paid for is there, though the answer is lost', async () => {
  const game = await owning(CAROUSEL, 1, 0, (player) => void (company(player).publics[0].max_director_num = 2));
  await game.tap(game.view(lumo.PublicBuildingInfoPanel).m_pPosition);
  game.world.dice.load(0);
  game.loseAnswer('GReqBuildingPublicDirectorHunting');
  await game.tap(game.view(lumo.DepartmentStallPanel).btnHunt);
  await game.until(() => own().director_num === 2);
  expect(lumo.StaffData.getPublicStaffList(own().building_id)).toHaveLength(2);
});

test('the posts of the company building go in order, and each director makes room for staff', async () => {
  const game = await owning(TOWER, 0, 1, (player) => void (company(player).publics[0].max_director_num = 2));
  const { pages, btnRight } = game.view(lumo.CompanyBuildingOfficer);
  const slots = () => (pages.currentPageView as CompanyOfficerPage).slots;
  const limit = lumo.StaffData.GetStaffMaxCount();
  await game.tap(slots()[1]);
  await game.tap(slots()[3]);
  expect(game.toasts.slice(-2)).toEqual([text(599437), text(599436)]);
  await game.tap(slots()[0]);
  await appoint(game, game.view(lumo.CompanyBuildingStallPanel));
  await game.celebrate();
  expect([lumo.StaffData.GetStaffMaxCount(), staffLimitOf(game.player)]).toEqual([limit + 2, limit + 2]);
  expect(staffIn(game.player, own().building_id)).toHaveLength(1);
  await game.tap(btnRight);
  await game.wait(600);
  expect(slots().filter(({ visible }) => visible)).toHaveLength(2);
});

test('an application is withdrawn, and a neighbour’s accepted: the park draws more people', async () => {
  const game = await owning(PARK, 1, 0, (player) => surroundPark(player, company(player).publics[0]));
  const perBlock = () => game.view(lumo.PublicBuildingInfoPanel).lblPerBlock.text;
  expect(perBlock()).toBe(text(599405, 28, ''));
  await game.tap(game.view(lumo.PublicBuildingInfoPanel).btnAssociate);
  await game.tap(game.view(lumo.PublicBuildingAssociate).btnAssociate);
  const { candidates, btnAct } = game.view(lumo.PublicBuildingAssocateList);
  const states = () => candidates.items.map(({ associated_state }) => associated_state);
  expect([states()[0], states().at(-1)]).toEqual([AssociateState.Asking, AssociateState.Unavailable]);
  await game.tap(game.row(candidates.list, states().indexOf(AssociateState.Asked)));
  await game.tap(btnAct);
  expect(states()).not.toContain(AssociateState.Asked);

  await game.tap(btnAct);
  await game.cancel();
  expect(own().is_associated).toBe(false);
  await game.tap(btnAct);
  await game.confirm();
  expect(game.view(lumo.PublicBuildingAssociate).partnerBlock.visible).toBe(true);
  await openOwn(game, 0);
  expect([perBlock(), onServer(game).is_associated]).toEqual([text(599405, 23 + 9, ''), true]);
});

test('a new line that no longer knows the chosen neighbour chooses no other in his place', async () => {
  const game = await owning(PARK, 1, 2, (player) => surroundPark(player, company(player).publics[0]));
  await game.tap(game.view(lumo.PublicBuildingAssociate).btnAssociate);
  const { candidates, btnAct } = game.view(lumo.PublicBuildingAssocateList);
  await game.tap(game.row(candidates.list, 1));
  const { rid, public_id } = candidates.items[1];
  await game.lookAway(() => {
    for (const land of company(game.world.playerOf(rid)!).lands)
      land.buildings = land.buildings.filter(({ building_id }) => building_id !== public_id);
  });
  await game.until(() => !candidates.items.some((one) => one.public_id === public_id));
  expect([candidates.items.length > 0, btnAct.visible]).toEqual([true, false]);
});

test('a neighbour who has withdrawn his application is not offered again', async () => {
  const game = await owning(PARK, 1, 2, (player) => surroundPark(player, company(player).publics[0]));
  await game.tap(game.view(lumo.PublicBuildingAssociate).btnAssociate);
  const { candidates, btnAct } = game.view(lumo.PublicBuildingAssocateList);
  const [applicant] = candidates.items;
  withdraw(game.world, applicant.public_id, own().building_id);
  await game.tap(btnAct);
  await game.confirm();
  expect(candidates.items.find(({ public_id }) => public_id === applicant.public_id)).toMatchObject({
    associated_state: AssociateState.Free,
  });
});

test('a rival accepts within a minute, and loses his partner when the park is pulled down', async () => {
  const game = await owning(PARK, 0, 2, (player) => void raisePublic(player.world.rivals[1], shopOf(player), PARK + 1));
  const id = own().building_id;
  await game.tap(game.view(lumo.PublicBuildingAssociate).btnAssociate);
  game.world.isLively = true;
  await game.tap(game.view(lumo.PublicBuildingAssocateList).btnAct);
  game.world.isLively = false;
  await game.skip({ minutes: 1 });
  await game.wait(300);
  const partner = partnerOf(game.world, id)!;
  expect(lumo.PublicData.checkAssociateState(id)).toBe(true);

  await openOwn(game, 0);
  await game.tap(game.view(lumo.PublicBuildingInfoPanel).btnRemove);
  await game.tap(game.view(lumo.RemoveView).btnConfirm);
  expect([partnerOf(game.world, partner.id), lumo.PublicData.buildings]).toEqual([undefined, []]);
});

test('a partner who agreed while another map was shown is known', async () => {
  const game = await owning(PARK, 0, 2, (player) => void raisePublic(player.world.rivals[1], shopOf(player), PARK + 1));
  lumo.Utils.jumpArea(1, 3, 3, 0);
  await game.wait(2000);
  const rival = game.world.rivals[1];
  const [mine, his] = [game.player, rival].map((owner) => partyOf(owner, company(owner).publics[0].public_id));
  game.world.act(() => associate(rival, mine, his));
  await openOwn(game, 2);
  const { partnerBlock, btnAssociate } = game.view(lumo.PublicBuildingAssociate);
  expect([partnerBlock.visible, btnAssociate.visible]).toEqual([true, false]);
});

test('invitations wait for their figures, and for a minute between them', async () => {
  const game = await owning(CAROUSEL, 0);
  game.hold('GReqBuildingGiftMessage');
  await openOwn(game, 3);
  const { btnInvite } = game.view(lumo.BuildingEspecialView);
  await game.tap(btnInvite);
  await game.release('GReqBuildingGiftMessage');
  await game.tap(btnInvite);
  expect([game.toasts.at(-1), btnInvite.gray]).toEqual([text(620011, 4), true]);
  await game.skip({ seconds: 62 });
  expect(btnInvite.gray).toBe(false);
});

test('a rival’s sight has one gift a day, which reaches the purse when its letter is closed', async () => {
  const game = await play({ given: (player, world) => void raisePublic(world.rivals[0], shopOf(player), CAROUSEL) });
  const { rid } = game.world.rivals[0].role;
  const { public_id, x, y } = company(game.world.rivals[0]).publics[0];
  const block = lumo.SceneData.GetBlockData(x, y)!;
  const silver = game.player.role.silver;
  expect(block.building_gift).toBe(1);
  for (let tap = 0; tap < 2; tap++) {
    block.building_gift = 1;
    lumo.PublicData.GReqBuildingGiftReward(rid, public_id, block);
    await game.wait(500);
    await game.celebrate();
  }
  expect([block.building_gift, lumo.RoleData.Silver, game.toasts.at(-1)]).toEqual([0, silver + 20, text(620051)]);
});

test('a gift that is answered after the land was loaded anew still comes with its letter', async () => {
  const game = await play({ given: (player, world) => void raisePublic(world.rivals[0], shopOf(player), CAROUSEL) });
  const [rival] = game.world.rivals;
  const { public_id, x, y } = company(rival).publics[0];
  const [{ silver }, block] = [{ ...game.player.role }, () => lumo.SceneData.GetBlockData(x, y)!];
  game.hold('GReqBuildingGiftReward');
  lumo.PublicData.GReqBuildingGiftReward(rival.role.rid, public_id, block());
  lumo.SceneData.req_land_xy = '';
  (lumo.Utils.getMapObject() as unknown as MapBase).refresh();
  await game.wait();
  block().building_gift = 1;
  await game.release('GReqBuildingGiftReward');
  expect(await game.celebrate()).toEqual([expect.stringContaining(rival.role.nick)]);
  await game.wait(3000);
  expect([block().building_gift, lumo.RoleData.Silver]).toEqual([0, silver + 20]);
});

test('another company’s building that comes late does not cover the window that is open by then', async () => {
  const game = await play({ given: (player, world) => void raisePublic(world.rivals[0], shopOf(player), PARK) });
  const [rival] = game.world.rivals;
  const { public_id, x, y, map_type } = company(rival).publics[0];
  game.hold('GReqOtherPublicInfo');
  lumo.PublicData.SetShopBuildingId(rival.role.rid, public_id, map_type, 1, x, y);
  await game.open(lumo.BagCommand.BAG);
  await game.release('GReqOtherPublicInfo');
  expect(game.shows(lumo.BagItemPanel)).toBe(true);
});

test('another company’s building on its island is asked for by the island', async () => {
  const game = await play();
  const host = game.player;
  const land = addLand(host, company(host), { map_type: ISLAND, x: 5, y: 5 });
  land.buildings = [
    { building_id: 77, building_type: PARK, level: 1, scale_size: 1, pos_x: 0, pos_y: 0, is_associated: false },
  ];
  register(host, land, land.buildings[0]);
  await game.changeAccount('tycoon');
  const { x: islandX, y: islandY } = placeOf(game.world, host.account);
  const tile = new lumo.TileGID(5, 5, ISLAND, 0, HOME, { islandX, islandY });
  lumo.PublicData.SetShopBuildingId(host.role.rid, 77, ISLAND, 0, 5, 5, tile);
  await game.wait(800);
  expect(lumo.PublicData.other_data).toMatchObject({ map_type: ISLAND, nick: host.role.nick, building_type: PARK });
  await game.tap(game.view(lumo.PublicBuildingInfoPanel).m_pPosition);
  expect(game.toasts.at(-1)).toBe(text(599481));
});
