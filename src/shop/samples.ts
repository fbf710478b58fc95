import { company } from '../../practice/company.ts';
import { DepartmentType, startCooldown } from '../../practice/company/departments.ts';
import type { Shop } from '../../data/schema/messages.d.ts';
import type { Player } from '../../practice/kit/index.ts';
import { addLand } from '../../practice/land/holdings.ts';
import { openShop } from '../../practice/shop/share.ts';
import { employAt, holderOf, StaffPost, unseat } from '../../practice/staff/roster.ts';
import type { Books, Samples, Visitor } from '../../tests/tour/sample.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { viewNamed } from '../ui/panel/viewNames.ts';

const FRONTIER = 2;

/** Makes the nth shop the open one, without its status screen. */
function lookAt(n: number): void {
  const shop = lumo.ShopData.shops[n];
  lumo.ShopData.OPEN_SITUATION_DATA = { ...shop };
  lumo.ShopData.SetShopBuildingId(shop.building_id);
}

const supply = (tab: number) => (game: Visitor) => game.open(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, tab);

async function choosePurchase(game: Visitor): Promise<void> {
  await supply(1)(game);
  await game.tap(game.view('ShopPurchasesPanel').btnNext);
}

const staffOf = (n: number, tab: number) => (game: Visitor) => {
  lookAt(n);
  return game.open(lumo.ShopCommand.shop_staff_panel, tab);
};

const upgradeOf = (n: number, index: number) => (game: Visitor) => {
  lookAt(n);
  return game.open(lumo.ShopCommand.shop_upgrade_view, { index, shopId: lumo.ShopData.building_id });
};

function commission(game: Visitor): Promise<void> {
  lookAt(1);
  return game.open(lumo.ShopCommand.ShopCommissionPanel, 3);
}

/** The tab alone, for the company need not have a shop on that map. */
const listOf = (map: number) => () =>
  lumo.UpManager.tabView(text(599600), [text(500100 + map)], [viewNamed(`BuildingListPanel${map}`)], 0);

function runLow(player: Player): void {
  const [first, second] = company(player).shops;
  first.inventory = 0;
  second.inventory = 120;
}

function closeDown(player: Player): void {
  Object.assign(company(player), { shops: [], staff: [], lands: [], publics: [] });
}

function branchOut(player: Player): void {
  for (let n = company(player).shops.length; n < 200; n++) {
    const place = { map_type: FRONTIER, x: 2 + (n % 20), y: 2 + Math.floor(n / 20) };
    const at = openShop(player, addLand(player, company(player), place), n, 2);
    at.inventory = n;
    employAt(player, StaffPost.KEEPER, {}, { at });
  }
}

/** For the bench: a list must open as quickly with two hundred shops. */
const ofHundreds = (open: (game: Visitor) => unknown) => ({ like: 'tycoon' as const, arrange: branchOut, open });

const asChosen = { aged: { entries: 'It has the prices of the moment at which the shops were chosen.' } };

export const samples: Samples = {
  BuildingListPanel1: {
    like: 'tycoon',
    arrange(player) {
      runLow(player);
      company(player).shops[2].mortgage_time = player.seconds;
    },
    open: (game) => game.open(lumo.BuildingCommand.BUILDING_VIEW),
  },
  'BuildingListPanel1.empty': { arrange: closeDown, open: (game) => game.open(lumo.BuildingCommand.BUILDING_VIEW) },
  ...Object.fromEntries([2, 3, 4, 5, 11, 50].map((map) => [`BuildingListPanel${map}`, listOf(map)])),
  'BuildingListPanel2.hundreds': ofHundreds(listOf(FRONTIER)),

  'ShopPurchasesPanel.hundreds': ofHundreds(supply(1)),
  'ShopPublicizePanel.hundreds': ofHundreds(supply(0)),
  ShopPurchasesPanel: { arrange: runLow, open: supply(1) },
  'ShopPurchasesPanel.empty': { arrange: closeDown, open: supply(1) },
  ShopPublicizePanel: supply(0),
  'ShopPublicizePanel.empty': { arrange: closeDown, open: supply(0) },
  ShopChoosePanel: { arrange: runLow, open: choosePurchase, allow: asChosen },
  'ShopChoosePanel.cooldown': {
    arrange: (player) => void startCooldown(player, DepartmentType.Purchase, 1500),
    open: choosePurchase,
    allow: asChosen,
  },
  async 'ShopChoosePanel.publicity'(game) {
    await supply(0)(game);
    await game.tap(game.view('ShopPublicizePanel').btnNext);
  },
  ShopPublicizeLvUpView: () =>
    lumo.UpManager.popSmallView(new lumo.ShopPublicizeLvUpView(lumo.ShopData.shops[1]), text(599301)),
  async ShopRemamePanel(game) {
    lookAt(1);
    await game.open(lumo.ShopCommand.SHOP_RENAME_VIEW);
    await game.type(game.view('ShopRemamePanel').input, 'Sunrise');
  },

  ShopStaffPanel: staffOf(0, 0),
  'ShopStaffPanel.empty': {
    arrange(player) {
      const { shops, staff } = company(player);
      for (const member of staff) if (member.building_id === shops[5].building_id) unseat(player, member);
    },
    open: staffOf(5, 0),
  },
  ShopJobList: staffOf(0, 1),
  'ShopJobList.empty': staffOf(5, 1),

  ShopUpgradeLeft: {
    arrange: (player) => void employAt(player, StaffPost.KEEPER + 2, { stars: 2 }, { at: company(player).shops[1] }),
    open: upgradeOf(1, 0),
  },
  'ShopUpgradeLeft.vacant': upgradeOf(1, 0),
  'ShopUpgradeLeft.top': { like: 'tycoon', open: upgradeOf(0, 0) },
  'ShopUpgradeLeft.small': {
    arrange: (player) => void (company(player).shops[0].level = 5),
    open: upgradeOf(0, 0),
  },
  ShopUpgradePanel: {
    arrange: (player) => unseat(player, holderOf(player, StaffPost.KEEPER + 2, company(player).shops[4].building_id)!),
    open: upgradeOf(4, 1),
  },
  'ShopUpgradePanel.twoPages': { like: 'tycoon', open: upgradeOf(0, 1) },
  ShopCommissionPanel: commission,
  'ShopCommissionPanel.empty': {
    arrange(player) {
      company(player).staff = company(player).staff.filter(({ position }) => position);
    },
    open: commission,
  },
};

type Standing = Pick<Shop, 'building_id' | 'map_type' | 'x' | 'y' | 'building_type' | 'level' | 'scale_size'>;

const listed = (shops: readonly Standing[]): string[] =>
  shops
    .map(
      (one) =>
        `${one.building_id}: ${one.building_type}/${one.level}, size ${one.scale_size}, at ${one.map_type}/${one.x}/${one.y}`,
    )
    .sort();

export const books: Books = {
  shops: {
    client: () => listed(Object.values(lumo.GameData.ShopList)),
    server: (player) => listed(company(player).shops),
  },
  income: {
    client: () => lumo.ShopData.ExpIncome,
    server: (player) => company(player).shops.reduce((sum, { expected_income }) => sum + expected_income, 0),
  },
};
