import { expect, test } from 'vitest';
import { membership } from '../../../practice/clan/membership.ts';
import { company } from '../../../practice/company.ts';
import { CLAN_DISTRICT } from '../../../practice/land/ground.ts';
import { addLand } from '../../../practice/land/holdings.ts';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';
import { placeName } from '../block/places.ts';
import { placeOf } from '../model/LandRequests.ts';

const FRONTIER = 2;

test('a question pulls down the shop that it names, whatever was asked on top of it', async () => {
  const game = await play({ like: 'tycoon' });
  const { REMOVE_BUILDING } = lumo.SceneOperCommand;
  const [shop, other] = lumo.ShopData.shops.filter(({ map_type }) => map_type === FRONTIER);
  await game.open(REMOVE_BUILDING, shop);
  const question = game.view(lumo.RemoveView);
  await game.open(REMOVE_BUILDING, other);
  await game.tap(game.view(lumo.RemoveView).btnCancel);
  await game.tap(question.btnConfirm);
  const standing = company(game.player).shops.map(({ building_id }) => building_id);
  expect([shop, other].map(({ building_id }) => standing.includes(building_id))).toEqual([false, true]);
});

test('a shop is called by its name, and by its place too once another bears that name', async () => {
  const game = await play();
  const [shop, other] = lumo.ShopData.shops;
  const subject = async () => {
    await game.open(lumo.SceneOperCommand.REMOVE_BUILDING, shop);
    const { lblSubject } = game.view(lumo.RemoveView);
    await game.close();
    return lblSubject.text;
  };
  shop.name = 'Dawn';
  expect(await subject()).toBe('Dawn');
  other.name = 'Dawn';
  expect(await subject()).toBe(`Dawn · ${placeName(shop)}`);
});

test('a member does not lose his block by a question about the one who held it before', async () => {
  // Nobody can tell two holders apart who have the same name.
  const game = await play({ manners: '' });
  const [member, heir] = game.world.rivals.slice(20);
  const tile = lumo.TileGID.create(3, 3, CLAN_DISTRICT);
  const hand = async (holder: typeof member) => {
    for (const { lands } of [member, heir].map(company)) lands.length = 0;
    addLand(holder, company(holder), placeOf(tile));
    lumo.SceneOperModel.getLandRefresh(tile).for({}, (refresh) => lumo.BlockData.takeRefresh(tile, refresh));
    await game.wait(300);
  };
  for (const one of [heir, game.player]) Object.assign(membership(one), { ...membership(member), position: 1 });
  await hand(member);
  await game.open(lumo.SceneOperCommand.REMOVE_OTHER, { tile, nick: member.role.nick });
  const { btnConfirm, lblNotice } = game.view(lumo.RemoveView);
  await hand(heir);
  await game.tap(btnConfirm);
  expect(game.requests).not.toContain('GReqClanLandReset');
  expect(lblNotice.text).toContain(heir.role.nick);
});

test.each(['BLOCK_BUY', 'BLOCK_INFO'] as const)(
  '%s shows the block that it names over an earlier one, and keeps its page for the same one',
  async (note) => {
    const game = await play();
    const tiles = Object.values(lumo.SceneData.CellGameData)
      .filter(({ roleInfo }) => !roleInfo.rid === (note === 'BLOCK_BUY'))
      .slice(0, 2)
      .map(({ row, col }) => lumo.TileGID.create(row, col));
    for (const tile of tiles) await game.open(lumo.SceneOperCommand[note], tile);
    expect(game.read()).toContain(placeName(placeOf(tiles[1])));
    const page = game.view();
    await game.open(lumo.SceneOperCommand[note], lumo.TileGID.create(tiles[1].row, tiles[1].col));
    expect(game.view()).toBe(page);
  },
);
