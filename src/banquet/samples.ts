/*
 * Sets up practice banquets and opens the banquet's screens in them, by sample name. A sample's
 * arrange prepares the player and the world, and its open leads the visitor to the screen. Screens
 * inside the hall go through enter first, which waits for the hall's data, and inHall builds such
 * samples from a command. The samples that need a packet or a fortune look for it among the
 * uncollected gifts and open no further view if there is none.
 */
import { attend, enliven, type Hall, handFortune, newGuest, News, openHall } from '../../practice/banquet/halls.ts';
import { rivalBlesses, rivalPlays, rivalSendsPacket } from '../../practice/banquet/rivals.ts';
import type { Player, World } from '../../practice/kit/index.ts';
import type { Sample, Samples, Visitor } from '../../tests/tour/sample.ts';
import type { Note } from '../core/words.ts';
import { lumo } from '../lumo.ts';

/** The company gives a banquet, and so many rivals have come. */
function party(player: Player, world: World, guests = 9): Hall {
  const hall = openHall(player, 2);
  // The second argument goes round: nine guests get 1, 2, 3, 1, 2, 3, 1, 2, 3. With guests at 0
  // the slice is empty and nobody comes.
  for (const [n, { role }] of world.rivals.slice(0, guests).entries())
    hall.guests.push(newGuest(role.rid, (n % 3) + 1));
  attend(player, hall);
  return hall;
}

/**
 * Builds on the default nine guests, so rivals[1] is already in the hall when the news names it.
 * The packet and the fortune are added here because the samples for those two views look for them
 * later.
 */
function livelyParty(player: Player, world: World): void {
  const hall = party(player, world);
  enliven(hall, world.rivals[1], { news: News.Join + 1, what: 2, atmosphere: 40 });
  for (let n = 0; n < 4; n++) rivalPlays(hall, world);
  rivalBlesses(hall, world);
  rivalSendsPacket(hall, world);
  handFortune(player);
}

/**
 * The order counts: join_id has to be known before the main view opens, and the banquet has to
 * arrive before a caller goes on. Both waits give up in the end, so a caller that needs the
 * banquet must still check for it.
 */
async function enter(game: Visitor): Promise<void> {
  lumo.FamousBanquetData.GReqBanquetList();
  // One wait comes first and up to ten follow, so eleven at most; a join_id of 0 or more ends them
  // early.
  await game.wait(300);
  // The list tells which hall is one's own: on a busy machine that takes longer.
  for (let times = 0; lumo.FamousBanquetData.join_id < 0 && times < 10; times++) await game.wait(300);
  await game.open(lumo.FamousBanquetCommand.FamousBanquetMainView);
  for (let times = 0; !lumo.FamousBanquetData.banquet && times < 10; times++) await game.wait(300);
}

/** A screen that opens in the hall. */
const inHall = (note: () => Note, more: Partial<Sample> = {}): Sample => ({
  like: 'tycoon',
  arrange: livelyParty,
  // The note is a function, so the command is read from lumo when the sample opens and not while
  // this module loads. Fields in more are spread last and so replace the lively party or whatever
  // else they name.
  async open(game) {
    await enter(game);
    // Nobody gets further before the hall is known.
    if (lumo.FamousBanquetData.banquet) await game.open(note());
  },
  ...more,
});

export const samples: Samples = {
  FamousBanquetInviteView: {
    like: 'tycoon',
    open: (game) => game.open(lumo.FamousBanquetCommand.FamousBanquetInviteView),
    allow: { aged: { list: 'Others are giving banquets now.' } },
  },
  'FamousBanquetInviteView.joined': {
    like: 'tycoon',
    // void drops the Hall that party returns, as an arrange has nothing to hand back.
    arrange: (player, world) => void party(player, world),
    open: (game) => game.open(lumo.FamousBanquetCommand.FamousBanquetInviteView),
    allow: { aged: { list: 'Others are giving banquets now.' } },
  },
  FamousBanquetExchangeView: {
    like: 'tycoon',
    open: (game) => game.open(lumo.FamousBanquetCommand.FamousBanquetInviteView, 1),
  },
  FamousBanquetCreateView: {
    like: 'tycoon',
    open: (game) => game.open(lumo.FamousBanquetCommand.FamousBanquetCreateView),
  },
  FamousBanquetPartyTipsView: {
    like: 'tycoon',
    open: (game) => game.open(lumo.FamousBanquetCommand.FamousBanquetPartyTipsView, 3),
  },
  FamousBanquetJoinView: {
    like: 'tycoon',
    // The view needs a banquet to show, so the invite view is opened first and the last banquet
    // then known is passed on. With an empty list the visitor stays at the invite view.
    async open(game) {
      await game.open(lumo.FamousBanquetCommand.FamousBanquetInviteView);
      const banquet = lumo.FamousBanquetData.banquets.at(-1);
      if (banquet) await game.open(lumo.FamousBanquetCommand.FamousBanquetJoinView, banquet);
    },
  },

  FamousBanquetMainView: {
    like: 'tycoon',
    arrange: livelyParty,
    open: enter,
    allow: { overlap: { words: 'Guests may talk all at once.' } },
  },
  'FamousBanquetMainView.gifts': {
    like: 'tycoon',
    arrange: livelyParty,
    async open(game) {
      await enter(game);
      await game.tap(game.view('FamousBanquetMainView').radio_tab1);
    },
  },
  'FamousBanquetMainView.quiet': {
    like: 'tycoon',
    // Zero guests override the default of nine, so no rival is put into the hall.
    arrange: (player, world) => void party(player, world, 0),
    open: enter,
  },
  FBMainEventView: { noScreen: 'The second page of the hall.' },

  FamousBanquetFeastView: inHall(() => lumo.FamousBanquetCommand.FamousBanquetFeastView),
  'FamousBanquetFeastView.drunk': inHall(() => lumo.FamousBanquetCommand.FamousBanquetFeastView, {
    // The drink is set on the first guest, so this party must not be an empty one.
    arrange: (player, world) => void (party(player, world).guests[0].drink = 400),
  }),
  'FamousBanquetFeastView.alone': inHall(() => lumo.FamousBanquetCommand.FamousBanquetFeastView, {
    arrange: (player, world) => void party(player, world, 0),
  }),
  FamousBanquetlDialog: inHall(() => lumo.FamousBanquetCommand.FamousBanquetlDialog),
  FamousBanquetDanceView: inHall(() => lumo.FamousBanquetCommand.FamousBanquetDanceView, {
    allow: { untapped: { btn_dance: 'Who has begun to dance stays to the end of the music.' } },
  }),
  // A bare function is enough here: the result is made up on the spot, so no hall has to be
  // arranged or entered.
  FamousBanquetDanceResultView: (game) =>
    game.open(lumo.FamousBanquetCommand.FamousBanquetDanceResultView, {
      type: 2,
      atmosphere: 1_250,
      max_combo: 48,
      social_point: 320,
    }),
  FamousBanquetFireworksView: inHall(() => lumo.FamousBanquetCommand.FamousBanquetFireworksView),
  FamousBanquetRedPacketView: {
    ...inHall(() => lumo.FamousBanquetCommand.FamousBanquetRedPacketView),
    allow: { once: { btn_send: 'It takes one tap a second.' } },
  },
  FamousBanquetRedPacketResultView: {
    like: 'tycoon',
    arrange: livelyParty,
    async open(game) {
      await enter(game);
      const packet = lumo.FamousBanquetData.uncollect_welfare.find(({ type }) => type === lumo.FBWelfareType.RedPack);
      // The type is tested again to narrow the union, so that info is known to be a packet's. An
      // id of 0 stands for no packet and keeps the view shut.
      const red_packet_id = packet?.type === lumo.FBWelfareType.RedPack ? packet.info.red_packet_id : 0;
      const id = lumo.FamousBanquetData.join_id;
      if (red_packet_id) await game.open(lumo.FamousBanquetCommand.FamousBanquetRedPacket_Open, { id, red_packet_id });
    },
  },
  FamousBanquetBlessView: inHall(() => lumo.FamousBanquetCommand.FamousBanquetBlessView),
  FamousBanquetBlessBagView: {
    like: 'tycoon',
    arrange: livelyParty,
    async open(game) {
      await enter(game);
      if (lumo.FamousBanquetData.banquet) await game.open(lumo.FamousBanquetCommand.FamousBanquetBless_GetBless, 1);
    },
  },
  FamousBanquetFortune: {
    like: 'tycoon',
    arrange: livelyParty,
    async open(game) {
      await enter(game);
      const fortune = lumo.FamousBanquetData.uncollect_welfare.find(({ type }) => type === lumo.FBWelfareType.Fortune);
      // Without a fortune the sample ends in the hall. Past this line info is known to be the
      // fortune's.
      if (fortune?.type !== lumo.FBWelfareType.Fortune) return;
      await game.open(lumo.FamousBanquetCommand.FamousBanquetFortune, fortune.info);
    },
  },
  FamousBanquetRankView: inHall(() => lumo.FamousBanquetCommand.FamousBanquetRankView),
};
