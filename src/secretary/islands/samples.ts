/*
 * Tells the tour how to bring each view of the islands on screen with a practice player. Entries
 * are keyed by the view's name, with a suffix after a dot for another state of the same view. An
 * entry is either a function that opens the view or an object that adds to it, for instance with
 * arrange, which changes the player's data. The helpers above the table build those functions, and
 * the ones that need the player's island wait for its location first.
 */
import { island } from '../../../practice/islands/islands.ts';
import { give, MoneyEvent } from '../../../practice/kit/index.ts';
import { plaza, socialToday } from '../../../practice/islands/plaza.ts';
import type { Player } from '../../../practice/Player.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { SocialEventType } from './social/SocialEventData.ts';

/** What the first visit to the islands tells the client, without the voyage. */
async function learnOfIsland(game: Visitor): Promise<void> {
  lumo.IslandsModel.enterIsland(lumo.AppConfig.MAP_ISLAND);
  // Looks up to 50 times with waits of 100 between. It gives up without an error, so whoever calls
  // it must reckon with a location that is still missing.
  for (let n = 0; n < 50 && !lumo.IslandsModel.myIslandLocation; n++) await game.wait(100);
}

/**
 * Takes the tab now and the visitor later, so the table can hold manage(0) as a ready opener.
 */
const manage = (tab: number) => async (game: Visitor) => {
  await learnOfIsland(game);
  // The hotel stands on the island.
  if (lumo.IslandsModel.myIslandLocation) await game.open(lumo.IslandsCommand.MyIslandManagerView, tab);
};

/**
 * Without a place the card is that of the player's own island, which also turns
 * isClickMyScaleIsland on. With one it is the card of a foreign island.
 */
const card = (place?: { islandX: number; islandY: number }) => async (game: Visitor) => {
  const { IslandsModel } = lumo;
  await learnOfIsland(game);
  // The place goes into the model before the card opens, because RobIslandView reads it from there
  // and fills nothing without it.
  const { islandX: x, islandY: y } = (IslandsModel.curLocation = place ?? IslandsModel.myIslandLocation!);
  IslandsModel.isClickMyScaleIsland = !place;
  // Asks for the owner of this one cell, and the wait gives the answer time to arrive before the
  // card is drawn.
  IslandsModel.getScaleIslandMapData([{ x, y }]);
  await game.wait(100);
  await game.open(lumo.IslandsCommand.OtherIslandCenterView);
};

const grow = (tab: number, type: number) => (game: Visitor) => {
  // The command carries only the tab, so the type has to be in the model before it is sent.
  lumo.IslandsModel.currentSecretaryType = type;
  return game.open(lumo.IslandsCommand.SecretaryView_Open, tab);
};

const event = (type: SocialEventType) => (game: Visitor) =>
  game.open(lumo.IslandsCommand.SocialEventSubView_Open, type);

/**
 * Stops with seats picked but nothing confirmed. One sample shows this state, and the one for the
 * result goes on from it.
 */
async function pickSeats(game: Visitor): Promise<void> {
  await event(SocialEventType.Meeting)(game);
  await game.tap(game.view('SocialEventMeetingView').btnVip);
  await game.tap(game.view('SocialEventMeetingSelectSeatPanel').btnRandom);
}

/**
 * Sets the time of joining back from the player's present clock: 100 seconds ago gives the banquet
 * that still runs, 1000 the one that is over. The void drops the object that Object.assign
 * returns.
 */
const atBanquet = (secondsAgo: number) => (player: Player) =>
  void Object.assign(plaza(player), {
    offer: [1, 4, 8, 2, 6],
    joined: { position: 2, time: player.seconds - secondsAgo },
  });

const ranking = (game: Visitor) => game.open(lumo.IslandsCommand.SocialEventSubRankView_Open, SocialEventType.Meeting);

export const samples: Samples = {
  DubaiHotelHallView: (game) => game.open(lumo.IslandsCommand.MyIslandCenterView),
  DubaiHotelView: manage(0),
  'DubaiHotelView.top': {
    like: 'tycoon',
    arrange: (player) => void (island(player).hotel_level = 10),
    open: manage(0),
  },
  DubaiHotelTeamSubView: { like: 'tycoon', open: manage(1) },
  'DubaiHotelTeamSubView.empty': manage(1),
  // The hotel opens on its team tab first, and the view for choosing staff is then called up from
  // there.
  async DubaiHotelSelectStaffView(game) {
    await manage(1)(game);
    await game.open(lumo.IslandsCommand.DubaiHotelTeamEditView_Refresh, 2);
  },
  BuildingMuseumView: { like: 'tycoon', open: (game) => game.open(lumo.IslandsCommand.BuildingMuseumView) },

  RobIslandView: card({ islandX: -2, islandY: -1 }),
  'RobIslandView.unclaimed': card({ islandX: -1, islandY: -1 }),
  'RobIslandView.own': { arrange: (player) => void (island(player).protect_time = player.seconds + 540), open: card() },

  PresidentialSuiteView: {
    like: 'tycoon',
    // This view has no command here of its own: it comes up by tapping the figure in the suite.
    async open(game) {
      await game.open(lumo.IslandsCommand.MyIslandRoomView);
      await game.tap(game.view('PresidentialSuiteView').imgBody);
    },
  },
  'PresidentialSuiteView.empty': {
    arrange: (player) => give(player, { item: [{ id: 9571, num: 1 }] }, MoneyEvent.UseItem),
    open: (game) => game.open(lumo.IslandsCommand.MyIslandRoomView),
  },
  SecretaryGiveGiftView: { like: 'tycoon', open: grow(0, 2) },
  'SecretaryGiveGiftView.stranger': grow(0, 5),
  SecretaryUpgradeLevelView: { like: 'tycoon', open: grow(1, 1) },
  'SecretaryUpgradeLevelView.top': { like: 'tycoon', open: grow(1, 3) },
  SecretaryUpgradeStarView: { like: 'tycoon', open: grow(2, 2) },
  'SecretaryUpgradeStarView.tooLow': { like: 'tycoon', open: grow(2, 1) },

  SocialEventMainView: { arrange: atBanquet(100), open: (game) => game.open(lumo.IslandsCommand.MyIslandPlazaView) },
  SocialEventMeetingView: event(SocialEventType.Meeting),
  SocialEventMeetingSelectSeatPanel: { like: 'tycoon', open: pickSeats },
  'SocialEventMeetingSelectSeatPanel.result': {
    like: 'tycoon',
    // Goes on from the picked seats, confirms them and agrees to the question. The long wait
    // leaves time for the answer and for what the seats then show.
    async open(game) {
      await pickSeats(game);
      await game.tap(game.view('SocialEventMeetingSelectSeatPanel').btnConfirm);
      await game.confirm();
      await game.wait(3500);
    },
    allow: { aged: { grpPrize: 'Each meeting has prizes of its own.' } },
  },
  SocialEventDinnerView: event(SocialEventType.Dinner),
  'SocialEventDinnerView.running': { arrange: atBanquet(100), open: event(SocialEventType.Dinner) },
  'SocialEventDinnerView.over': { arrange: atBanquet(1000), open: event(SocialEventType.Dinner) },
  'SocialEventDinnerView.empty': {
    // Nine banquets already counted for today bring about the empty offer, for which the view lays
    // out blank cards.
    arrange: (player) => void (socialToday(player).banquets = 9),
    open: event(SocialEventType.Dinner),
  },
  // Opened straight as a tab view with a single tab, not through a command.
  SocialEventSubBaseView: () =>
    lumo.UpManager.tabView(text(726600), [text(726602)], ['SocialEventSubBaseView'], 0, SocialEventType.City),
  SocialEventSubRankView: ranking,
  // The rewards are a tab of the ranking, so the ranking has to be open before the tab with index
  // 1 can be tapped.
  async SocialEventSubRankRewardView(game) {
    await ranking(game);
    await game.tap(lumo.UpManager.getTabViewWithIndex(1)!);
  },
};
