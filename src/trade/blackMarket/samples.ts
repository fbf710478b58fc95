/*
 * Describes how to reach each black market screen for the tour: arrange prepares the practice
 * player, open walks the game to the screen, and allow lists accepted exceptions with their
 * reasons. The small openers build on one another, so destinations goes through cargoes, which
 * goes through home. At the end every entry passes through asSmuggler, which puts the common
 * preparation before the entry's own.
 */
import { give, MoneyEvent, type Player } from '../../../practice/kit/index.ts';
import { raider, smuggler } from '../../../practice/smuggling/boat.ts';
import { makeSmuggler } from '../../../practice/smuggling/share.ts';
import { purchases } from '../../../practice/smuggling/store.ts';
import { escort, setSail, voyageOf } from '../../../practice/smuggling/voyages.ts';
import { StaffPostKind, teamOf, unseat } from '../../../practice/staff/roster.ts';
import { type Sample, type Samples, triedElsewhere, type Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import { EventType } from './voyage.ts';

const CARGO = { level_id: 2, goods_id: 5 };
const FAR_PORT = 4;

/** A voyage on which a little of everything has happened, so far along. */
const sailed = (share: number) => (player: Player) => {
  // The same cargo and port serve the chart samples, so the voyage and the choice of harbour
  // agree.
  const voyage = setSail(player, { ...CARGO, destination_id: FAR_PORT });
  const kinds = [EventType.lucky, EventType.nolucky, EventType.lucky, EventType.pirate, EventType.loot];
  // A voyage is two legs, so the start moves back by that share of both. With 0.35 it lies 0.7 of
  // a leg behind, still outward; with 1 both legs are over.
  voyage.start_time -= Math.round(2 * voyage.leg * share);
  // Counted from the start already moved, so the events keep their places in the voyage: 70, 98,
  // 126, 154 and 182 after it. The escort below comes at 200, after the last of them.
  voyage.plan = kinds.map((kind, n) => ({ kind, time: voyage.start_time + 70 + 28 * n }));
  voyageOf(player);
  escort(voyage, player.world.rivals[0], voyage.start_time + 200);
};

const chips = (player: Player) => give(player, { item: [{ id: 9415, num: 30 }] }, MoneyEvent.BuyItem);
/**
 * Level 5 is the highest that has a picture of its own, and each of the five parts stands at 10.
 */
const finest = (player: Player) => void Object.assign(smuggler(player), { level: 5, parts: [10, 10, 10, 10, 10] });

const home = (game: Visitor) => game.open(lumo.BlackMarketCommand.CREATE_MAINVIEW);
const hold = (game: Visitor) => game.open(lumo.BlackMarketCommand.CREATE_MAINVIEW, { selectIdx: 1 });
const boat = (game: Visitor) => game.open(lumo.BlackMarketCommand.BOAT_VIEW);
const crew = (game: Visitor) => game.open(lumo.BlackMarketCommand.BOATSAILOR_VIEW);
const raid = (game: Visitor) => game.open(lumo.BlackMarketCommand.ASSISTANDLOOT_VIEW, { showType: 2 });
const mates = (game: Visitor) => game.open(lumo.BlackMarketCommand.ASSIST_VIEW);
const records = (game: Visitor) => game.open(lumo.BlackMarketCommand.CHANGE_RECORD);

async function shipyard(game: Visitor) {
  await boat(game);
  await game.tap(game.view('BmBoatEquip').btn_up);
}

async function lastPart(game: Visitor) {
  await boat(game);
  await game.tap(game.view('BmBoatEquip').btn_equip4);
}

async function cargoes(game: Visitor) {
  await home(game);
  await game.tap(game.view('BmMainView').btn_cargo);
}

async function destinations(game: Visitor) {
  await cargoes(game);
  // Set by hand because the chart reads the chosen goods from shared data for its cancel bar,
  // while isSelect in the arguments makes it mark the harbours. The chart clears the data on
  // closing, so it is written anew at each opening.
  Object.assign(lumo.BlackMarketData, { selectGoodsLvl: CARGO.level_id, selectGoodsId: CARGO.goods_id });
  await game.open(lumo.BlackMarketCommand.CREATE_TRADEMAP, { ...CARGO, isSelect: true });
}

const PASSING = 'Others are at sea by then.';

/** Only what needs a clan is shown by the tycoon. */
const asSmuggler = (sample: Sample): Sample => ({
  ...sample,
  allow: {
    ...sample.allow,
    aged: {
      group_bg: 'The sea rolls by.',
      boats: PASSING,
      grp_others: PASSING,
      label_detail: PASSING,
      label_income: PASSING,
    },
  },
  // Replaces the sample's own arrange and calls it second, so that sailed or finest works on a
  // player who is already a smuggler. A sample with a like, such as the tycoon's, keeps that
  // player as he is.
  arrange(player, world) {
    if (!sample.like) makeSmuggler(player);
    sample.arrange?.(player, world);
  },
});

const ALIKE = 'They are all alike, and the played tests tap them.';
/** These only open screens that have samples of their own. */
const DOORS = ['btn_boat', 'btn_sailor', 'btn_store', 'btn_map', 'btn_assist', 'btn_loot'];
const onTheChart = {
  cut: { m_pMapGroup: 'The sea is wider than the screen.' },
  overlap: { m_pBoatTipsView: 'It sails over the harbours.' },
  untapped: { Group_Place: ALIKE, grp_clk: ALIKE, grp_others: ALIKE },
};

/**
 * The part before the dot names the screen, the part after it a variant. An entry without arrange
 * shows what makeSmuggler alone gives. With satisfies each entry is checked against Samples here,
 * before the wrapping below.
 */
const screens = {
  BmMainView: { arrange: sailed(0.35), open: home, allow: triedElsewhere(...DOORS) },
  'BmMainView.atTheQuay': { open: home, allow: triedElsewhere(...DOORS, 'btn_cargo') },
  BmMainCargo: { arrange: sailed(1), open: hold },
  'BmMainCargo.outward': { arrange: sailed(0.35), open: hold },
  'BmMainCargo.empty': { arrange: finest, open: hold },
  BmPirateSet: {
    async open(game) {
      await home(game);
      await game.tap(game.view('BmMainView').btn_setPirate);
    },
  },

  BmCargo: { open: cargoes },
  TradeBmMapView: { open: destinations, allow: onTheChart },
  'TradeBmMapView.atSea': {
    arrange: sailed(0.15),
    allow: onTheChart,
    // Reached by the button and so without a cargo: the chart shows the voyage under way, 0.3 of a
    // leg out, and not a choice of harbours.
    async open(game) {
      await home(game);
      await game.tap(game.view('BmMainView').btn_map);
    },
  },
  BmSailStart: {
    // Goes on from the chart with the cargo chosen, as the start of a voyage needs both the goods
    // and a port.
    async open(game) {
      await destinations(game);
      await game.open(lumo.BlackMarketCommand.TRAVAL_START_VIEW, { endPort: FAR_PORT });
    },
  },

  BmBoatEquip: { arrange: chips, open: boat },
  BmBoatEquipUp: { arrange: chips, open: lastPart, allow: triedElsewhere('btn_get') },
  'BmBoatEquipUp.top': { arrange: finest, open: lastPart, allow: triedElsewhere('btn_get') },
  BmBoatUp: { open: shipyard },
  'BmBoatUp.top': { arrange: finest, open: shipyard },

  BmBoatSailor: { open: crew },
  'BmBoatSailor.empty': {
    // Each sailor is taken off his post, which leaves the crew screen with nobody to show.
    arrange: (player) => teamOf(player, StaffPostKind.Crew).forEach((sailor) => unseat(player, sailor)),
    open: crew,
  },
  BmSelectSailorSubView: {
    async open(game) {
      await crew(game);
      await game.open(lumo.BlackMarketCommand.REFRESH_EDITSAILORTEAM, 2);
    },
  },

  BmStore: {
    open: (game) => game.open(lumo.BlackMarketCommand.STORE_VIEW),
    allow: { untapped: { m_ItemGroup: ALIKE } },
  },
  BmExchange: { open: records },
  'BmExchange.empty': { arrange: (_, world) => void (purchases(world).logs = []), open: records },

  BmAssistList: { like: 'tycoon', open: mates },
  'BmAssistList.empty': { open: mates },
  BmAssistAndLoot: { open: raid },
  'BmAssistAndLoot.resting': {
    // The last raid is stamped with the present second, so the whole rest still lies ahead when
    // the screen opens.
    arrange: (player) => void (raider(player).robbedAt = player.seconds),
    open: raid,
    allow: { untapped: { btn_change: 'Tapped without the rest.' } },
  },
  'BmAssistAndLoot.escort': {
    like: 'tycoon',
    async open(game) {
      await mates(game);
      // The mate comes from the list on screen, so that view must be open first. With an empty
      // list nothing more opens, and the sample stays on the list.
      const [mate] = game.view('BmAssistList').boats.items;
      if (mate) await game.open(lumo.BlackMarketCommand.ASSISTANDLOOT_VIEW, { showType: 1, viewData: mate });
    },
  },
} satisfies Samples;

export const samples: Samples = Object.fromEntries(
  Object.entries<Sample>(screens).map(([name, sample]) => [name, asSmuggler(sample)]),
);
