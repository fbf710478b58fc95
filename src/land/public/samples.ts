import { company } from '../../../practice/company.ts';
import type { Player } from '../../../practice/kit/index.ts';
import { raisePublic, surroundPark } from '../../../practice/public/share.ts';
import type { Books, Sample, Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import { ASSOCIATION_TAB, OFFICER_TAB } from './tabs.ts';

const [PARK, SCHOOL, CONCERT_HALL, HEARTS, CAROUSEL, TOWER, HEADQUARTERS] = [2001, 2004, 2008, 2053, 2058, 2071, 2072];
const [FRONTIER, TOWN, SPECIAL_TAB] = [2, 1, 3];

const shopIn = (player: Player, mapType: number) => company(player).shops.find(({ map_type }) => map_type === mapType)!;

const own = (type: number, tab?: number) => (game: Visitor) => {
  const { building_id, map_type, server_id, x, y } = lumo.PublicData.buildings.find(
    (one) => one.building_type === type,
  )!;
  lumo.PublicData.SetShopBuildingId(lumo.RoleData.RoleID!, building_id, map_type, server_id, x, y);
  return game.open(lumo.PublicCommand.PublicBuildingInfoPanel, tab);
};

/** The company has one of that type, with so many directors. */
const having = (type: number, directors: number, open: Sample['open']): Sample => ({
  arrange: (player) => void raisePublic(player, shopIn(player, FRONTIER), type, directors),
  open,
});

/** A rival has one beside the player's shops. */
const rivals = (type: number, directors: number, tab = 0): Sample => ({
  arrange: (player, world) => void raisePublic(world.rivals[0], shopIn(player, FRONTIER), type, directors),
  async open(game) {
    const { CellGameData, MapType, PosX, PosY, serverId } = lumo.SceneData;
    const away = ({ col, row }: { col: number; row: number }): number => Math.hypot(col - PosX, row - PosY);
    const blocks = Object.values(CellGameData).filter(({ buildings }) => buildings[0]?.building_type === type);
    const [{ roleInfo, buildings, col, row }] = blocks.sort((a, b) => away(a) - away(b));
    lumo.PublicData.SetShopBuildingId(roleInfo.rid, buildings[0].building_id, MapType, serverId, col, row);
    await game.wait(600);
    lumo.UpManager.currentTagPanal?.selectTab(tab);
    await game.wait(400);
  },
});

async function seekPartner(game: Visitor): Promise<void> {
  await own(PARK, ASSOCIATION_TAB)(game);
  await game.tap(game.view('PublicBuildingAssociate').btnAssociate);
}

export const samples: Samples = {
  PublicBuildingInfoPanel: having(PARK, 0, own(PARK)),
  'PublicBuildingInfoPanel.locked': having(SCHOOL, 1, own(SCHOOL)),
  'PublicBuildingInfoPanel.associated': { like: 'tycoon', open: own(HEARTS) },
  'PublicBuildingInfoPanel.rival': rivals(CONCERT_HALL, 2),
  CompanyBuildingInfoPanel: having(TOWER, 0, own(TOWER)),
  'CompanyBuildingInfoPanel.headquarters': having(HEADQUARTERS, 2, own(HEADQUARTERS)),

  PublicBuildingOfficer: having(PARK, 1, own(PARK, OFFICER_TAB)),
  'PublicBuildingOfficer.empty': having(SCHOOL, 0, own(SCHOOL, OFFICER_TAB)),
  CompanyHeadquartersOfficer: rivals(HEADQUARTERS, 2, OFFICER_TAB),
  CompanyBuildingOfficer: having(TOWER, 4, own(TOWER, OFFICER_TAB)),
  PublicAddPositionPanel: having(PARK, 1, async (game) => {
    await own(PARK)(game);
    await game.tap(game.view('PublicBuildingInfoPanel').m_pPosition);
  }),

  PublicBuildingAssociate: { like: 'tycoon', open: own(HEARTS, ASSOCIATION_TAB) },
  'PublicBuildingAssociate.alone': having(PARK, 1, own(PARK, ASSOCIATION_TAB)),
  'PublicBuildingAssociate.rival': rivals(CONCERT_HALL, 1, 1),
  PublicBuildingAssocateList: {
    arrange: (player) => surroundPark(player, raisePublic(player, shopIn(player, FRONTIER), PARK, 1)),
    open: seekPartner,
  },
  'PublicBuildingAssocateList.empty': {
    arrange: (player) => void raisePublic(player, shopIn(player, TOWN), PARK),
    open: seekPartner,
  },

  BuildingEspecialView: having(CAROUSEL, 1, own(CAROUSEL, SPECIAL_TAB)),
};

type Posts = { director_num: number; max_director_num: number };
const postsOf = (buildings: Posts[]): string =>
  buildings
    .map((one) => `${one.director_num}/${one.max_director_num}`)
    .sort()
    .join();

export const books: Books = {
  directors: {
    client: () => postsOf(Object.values(lumo.GameData.PublicList)),
    server: (player) => postsOf(company(player).publics),
  },
};
