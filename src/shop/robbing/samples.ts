/*
 * Brings a game into the states in which the robbing views can be looked at, for the tour of
 * samples and for the play tests. A sample may arrange the practice world, and its open step then
 * walks to the view through the same commands and buttons that a player uses. Names with a dot are
 * variants of one view, such as an empty list or a resting team. The books at the end set the
 * client's running robbings against those of the practice world.
 */
import { company } from '../../../practice/company.ts';
import { startCooldown } from '../../../practice/company/departments.ts';
import type { Player } from '../../../practice/kit/index.ts';
import { records } from '../../../practice/robbing/duels.ts';
import { release, robbings } from '../../../practice/robbing/robbings.ts';
import { teams, worksIn } from '../../../practice/robbing/teams.ts';
import { unseat } from '../../../practice/staff/roster.ts';
import type { Books, Samples, Visitor } from '../../../tests/tour/sample.ts';
import { DepartmentType } from '../../core/shared/departments.ts';
import { lumo } from '../../lumo.ts';

const { Relations } = DepartmentType;

/** Opens the status of the rival's shop beside the tycoon's nth in the first district. */
export async function openSparring(game: Visitor, which: 'weak' | 'strong' | 'shielded' | 'failing'): Promise<void> {
  const { AppConfig, SceneData, ShopData, Utils } = lumo;
  const own = ShopData.shops.filter(({ map_type }) => map_type === AppConfig.MAP_TOWN + 1);
  // The first own shop is passed over: weak takes index 1, strong 2, shielded 3 and failing 4, so
  // at least five shops are needed there for the last.
  const { map_type, server_id, x, y, building_type } =
    own[1 + ['weak', 'strong', 'shielded', 'failing'].indexOf(which)];
  Utils.jumpArea(map_type, y, x, server_id);
  // The blocks around the new place have to arrive before they can be searched.
  await game.wait(4000);
  // The rival is recognised by an owner other than the player and a first building of the same
  // type as the own shop.
  const block = Object.values(SceneData.CellGameData).find(
    ({ roleInfo, buildings }) => roleInfo.rid !== lumo.RoleData.RoleID && buildings[0]?.building_type === building_type,
  )!;
  const [{ building_id }] = block.buildings;
  ShopData.OPEN_SITUATION_DATA = {
    building_id,
    rid: block.roleInfo.rid,
    map_type,
    server_id,
    x: block.col,
    y: block.row,
  };
  await game.open(lumo.ShopCommand.SITUATION_VIEW, 0);
}

const duel = (which: Parameters<typeof openSparring>[1], button: 'uButtomBtn1' | 'uButtomBtn2') => ({
  like: 'tycoon' as const,
  async open(game: Visitor) {
    await openSparring(game, which);
    await game.tap(game.view('SituationPanel')[button]);
  },
});

/**
 * The first tab is the one that opens by itself, so index 0 needs no tap.
 */
const tab = (side: 'RobbedRelationsView' | 'RobbedMarketingView', index: number) => async (game: Visitor) => {
  await game.open(lumo.RobbedCommand[side]);
  if (index) await game.tap(lumo.UpManager.getTabViewWithIndex(index)!);
};

async function openChoice(game: Visitor): Promise<void> {
  await game.open(lumo.RobbedCommand.RobbedRelationsView);
  await game.tap(game.view('RobbedStaffList').m_pListView.list.visibleRows[0]);
}

/**
 * Ends all robbings that run in the world, not just those of this player, but empties only his own
 * records. The records come last, so that nothing noted during the releases would stay.
 */
export function makePeace(player: Player): void {
  for (const { building_id } of robbings(player.world).running) release(player.world, building_id);
  Object.assign(records(player), { robbing: [], strike: [], pressure: [] });
}

export const samples: Samples = {
  RobbedShopRelationsView: duel('weak', 'uButtomBtn2'),
  'RobbedShopRelationsView.resting': {
    ...duel('strong', 'uButtomBtn2'),
    arrange: (player) => void startCooldown(player, Relations, 120),
  },
  RobbedShopGiveupView: duel('shielded', 'uButtomBtn2'),
  RobbedShopMarketingView: {
    like: 'tycoon',
    // Needs a robbing against the player to be running, which the tycoon's game has from the
    // start; with an empty list the destructuring would throw.
    open(game) {
      const [{ building_id }] = lumo.RobbedData.GetRobbedSelfList();
      return game.open(lumo.RobbedCommand.RobbedShopBaseView, { shop_detail: lumo.ShopData.GetShopData(building_id)! });
    },
  },
  StrikeShopPanel: duel('weak', 'uButtomBtn1'),
  'StrikeShopPanel.protected': duel('shielded', 'uButtomBtn1'),

  RobbedStaffList: { like: 'tycoon', open: tab('RobbedRelationsView', 0) },
  'RobbedStaffList.empty': {
    arrange: (player) => void (teams(player).seats = {}),
    open: tab('RobbedMarketingView', 0),
  },
  RobbedStaffSubView: { like: 'tycoon', arrange: (player) => void (teams(player).seats = {}), open: openChoice },
  'RobbedStaffSubView.empty': {
    // Takes everyone who works in the department out of his place, so that the picker has no
    // candidate to offer.
    arrange(player) {
      for (const staff of company(player).staff) if (worksIn(staff, Relations)) unseat(player, staff);
    },
    open: openChoice,
  },

  HaveBeenRobbedView: { like: 'tycoon', open: tab('RobbedRelationsView', 1) },
  'HaveBeenRobbedView.empty': tab('RobbedRelationsView', 1),
  RobbedShopView: { like: 'tycoon', open: tab('RobbedRelationsView', 2) },
  'RobbedShopView.empty': tab('RobbedRelationsView', 2),
  RobbedNegotiationRecord: { like: 'tycoon', open: tab('RobbedRelationsView', 3) },
  'RobbedNegotiationRecord.empty': tab('RobbedRelationsView', 3),
  RobbedHitRecord: { like: 'tycoon', open: tab('RobbedMarketingView', 1) },
  'RobbedHitRecord.empty': tab('RobbedMarketingView', 1),
};

/**
 * Sorts as text, so 10 comes before 9. That does no harm here, since both sides are sorted alike
 * and only compared with each other.
 */
const ids = (list: { building_id: number }[]): number[] => list.map(({ building_id }) => building_id).sort();

export const books: Books = {
  robbings: {
    client: () => ids([...lumo.RobbedData.GetRobbedOtherList(), ...lumo.RobbedData.GetRobbedSelfList()]),
    // A running robbing counts if the player is either its robber or its owner, to match the two
    // client lists joined above.
    server: ({ world, role }) =>
      ids(robbings(world).running.filter(({ robber, owner }) => [robber, owner].includes(role.rid))),
  },
};
