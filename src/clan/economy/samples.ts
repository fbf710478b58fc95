/*
 * Sets up the clan's economy views one by one, each under a key that may carry a variant after the
 * dot. A sample pairs an opener with the state it needs: `as` seats the player in a given post and
 * hands out points, items and a car, while `president` takes the tycoon as he stands. Openers are
 * small functions that can be wrapped, so a view behind a tab reuses the opener of its panel. The
 * books at the end pair a client figure with its server counterpart.
 */
import { parkCar } from '../../../practice/cars/carport.ts';
import { ownClan } from '../../../practice/clan/clans.ts';
import { membership } from '../../../practice/clan/membership.ts';
import { seatAs } from '../../../practice/clan/posts.ts';
import { treasury } from '../../../practice/clan/treasury.ts';
import { DepartmentType, startCooldown } from '../../../practice/company/departments.ts';
import { give, MoneyEvent, type Player } from '../../../practice/kit/index.ts';
import type { Books, Sample, Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';

type Game = Parameters<Sample['open']>[0];
/**
 * The result is `unknown` so that an opener may return a promise or nothing; `onTab` awaits
 * either.
 */
type Open = (game: Game) => unknown;

const { VicePresident, Director, Member } = ClanPosition;
/**
 * Read at each call and not when the module loads, so building the table below asks nothing of the
 * client.
 */
const says = () => lumo.ClanCommand;
/**
 * The id is likewise read only when a sample opens, by which time the role must be known.
 */
const ownRid = (): number => Number(lumo.RoleData.RoleID);

/** The grown company, in the tycoon's clan and with something to give. */
const as = (post: ClanPosition, open: Open, more?: (player: Player) => unknown): Sample => ({
  arrange(player) {
    seatAs(player, post);
    Object.assign(membership(player), { donation_num: 240, distribute_point: 80 });
    // Item 203 is looked up again by `ClanDonationBagView`. Without it the lookup finds nothing,
    // and spreading that gives an empty object instead of an error.
    give(
      player,
      {
        item: [
          { id: 100, num: 1 },
          { id: 203, num: 3, time: 200_000 },
        ],
      },
      MoneyEvent.ClanDonation,
    );
    parkCar(player, 3, 90_000);
    // Runs last, so a variant can override what was set above: the empty investment list seats the
    // player a second time, and the full donation view raises `donate_level`.
    more?.(player);
  },
  open,
});
/**
 * Nothing is arranged here, so these samples have none of the points, items or car that `as` hands
 * out.
 */
const president = (open: Open): Sample => ({ like: 'tycoon', open });
/**
 * Meant for `more`, when the player already has a seat and `ownClan` can find the clan. Only these
 * three fields are replaced; the rest of the treasury stays.
 */
const emptied = (player: Player) =>
  Object.assign(treasury(player.world, ownClan(player)), { items: [], cars: [], logs: {} });

const onTab =
  (open: Open, tab: number): Open =>
  async (game) => {
    // The panel must be open before the tap, because the tab bar is taken from the current panel.
    await open(game);
    await game.tap((lumo.UpManager.CurrentPanel as InstanceType<typeof lumo.PopTabView>).y_TabBar.rowAt(tab)!);
  };

const skills: Open = (game) => game.open(says().ClanSkillView);
const donations =
  (tab: number): Open =>
  (game) =>
    game.open(says().ClanGoldDonationView, tab);
const warehouse: Open = (game) => game.open(says().ClanWarehouseItemListView);
const exchange: Open = (game) => game.open(says().ClanSilverExchangeView);
const investments: Open = (game) => game.open(says().ClanInvestSelect);
const seats: Open = (game) => game.open(says().ClanPurchaseMessageSub, 2);
const district: Open = (game) => game.open(says().ClanAreaView);

export const samples: Samples = {
  ClanSkillSubView: president(async (game) => {
    // The selection is shared state and not an argument of the opener, so it is set before the
    // view opens.
    lumo.ClanMudule.SKILL_SELECT = 4;
    await skills(game);
  }),
  'ClanSkillSubView.member': as(Member, skills),
  ClanSkillLog: president((game) => game.open(says().ClanSkillLog, 2)),
  EffectClanSkillUpgrade: {
    // The step from level 1 to 2 is given by hand, so no skill has to be raised to show the
    // effect.
    open: () => lumo.EffectsNotify.getInstance().EIClanUpgradeSkill({ type: 3, skill_level: 2, original_level: 1 }),
    moment: 1600,
  },

  ClanGoldDonationView: as(Member, donations(0)),
  'ClanGoldDonationView.full': as(Member, donations(0), (player) => (membership(player).donate_level = 6)),
  ClanDrawingDonationView: as(Director, donations(1)),
  ClanCarDonationView: as(VicePresident, donations(2)),
  ClanDonationBagView: as(Member, (game) =>
    game.open(says().ClanDonationBagView, {
      type_id: 1,
      data: { ...lumo.BagData.prop_list.find(({ item_id }) => item_id === 203)! },
    }),
  ),
  'ClanDonationBagView.confirm': as(Member, (game) =>
    game.open(says().ClanDonationBagView, {
      type_id: 99,
      data: { item_id: 9004, item_NeedNum: 99 },
      callback: () => true,
    }),
  ),
  ClanSilverExchangeView: as(Member, exchange),
  'ClanSilverExchangeView.cooling': as(Director, exchange, (player) =>
    startCooldown(player, DepartmentType.Finance, 3000),
  ),

  ClanWarehouseItemListView: president(warehouse),
  'ClanWarehouseItemListView.empty': as(Member, warehouse, emptied),
  ClanWarehouseCarList: as(VicePresident, onTab(warehouse, 1)),
  ClanWarehousePutInLogView: as(Member, onTab(warehouse, 2)),
  ClanWarehouseAllotLogView: as(Director, onTab(warehouse, 3)),
  ClanWarehouseAllotView: president((game) => game.open(says().ClanWarehouseAllotItemView, ownRid())),
  ClanWarehouseAllotCarView: president((game) => game.open(says().ClanWarehouseAllotCarView, ownRid())),

  ClanInvestedList: president(investments),
  'ClanInvestedList.empty': as(Director, investments, (player) => seatAs(player, Director, 9001)),
  ClanInvestedLog: president(onTab(investments, 1)),
  ClanInvestSelect: president(async (game) => {
    // The selection is reached through a button of the list, so the list must be open before
    // `game.view` can supply it.
    await investments(game);
    await game.tap(game.view('ClanInvestedList').btnInvest);
  }),
  ClanInvestIntroView: president((game) => game.open(says().ClanInvestIntroView, lumo.ClanInfo.ClanRoles.list![2])),

  ClanAreaView: as(Director, district),
  ClanAreaRankView: as(Member, onTab(district, 1)),
  ClanAreaMemView: president(onTab(district, 2)),
  EffectClanZoneUpGrade: {
    open: () => lumo.EffectManager.startupEffect(lumo.IEffectType.ClanZoneUpgrade, { level: 1 }),
    moment: 2400,
  },

  ClanOfficialWelfare: as(Member, (game) => game.open(says().ClanOfficialWelfare)),
  ClanPurchasePanel: as(Member, (game) => game.open(says().ClanPurchaseView, 0)),
  ClanPurchaseMessageSub: { ...as(VicePresident, seats), polls: 'GReqClanGroupBuyingCompeteUI' },
  ClanPurchaseRankSub: as(Member, onTab(seats, 1)),
  ClanPurchaseRoleRankSub: as(Member, onTab(seats, 2)),
};

export const books: Books = {
  allotmentPoints: {
    // Without a clan, or while the points are still unset, the client's figure is 0. After `as`
    // the server holds 80 unless `more` changes it.
    client: () => (lumo.ClanInfo.ClanId ? (lumo.ClanInfo.DistributePoint ?? 0) : 0),
    server: (player) => membership(player).distribute_point,
  },
};
