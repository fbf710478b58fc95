/*
 * Plays the expedition through its real views against a practice world and checks that the client
 * and that world agree afterwards. onBoard arranges the player's trail and opens the activity,
 * throwDie takes one full turn, and held reads the chests as the client knows them. Two copies of
 * the state are compared: trail(game.player) is the practice side,
 * lumo.ExpeditionModel.ExpeditionData the client's. Many tests refuse, hold or lose an answer, and
 * this has to be set up before the tap that sends the request.
 */
import { expect, test } from 'vitest';
import { trail } from '../../../../practice/activity/expedition.ts';
import { chooseSeason, type Player } from '../../../../practice/kit/index.ts';
import { play } from '../../../../tests/support/play.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { ChooseBoxView } from './ChooseBoxView.ts';
import type { ExpeditionView } from './ExpeditionView.ts';
import { ExpeditionItemType as Kind } from './ExpeditionItemType.ts';

const { SuperBox, MiddleBox, LowBox, Nothing, Sliver } = Kind;

/**
 * The kinds fill the cells from 0 upward and the rest of the 26 become Nothing, so [Nothing,
 * LowBox] puts a low chest on cell 1. Fields in state are assigned last and therefore win over the
 * 5 dice given here.
 */
async function onBoard(kinds: readonly number[], state: Partial<ReturnType<typeof trail>> = {}, manners?: string) {
  const game = await play({
    manners,
    given(player: Player, world) {
      chooseSeason(world, 'sales');
      player.role.silver = 50_000;
      const board = Array.from({ length: 26 }, (_, place) => kinds[place] ?? Nothing);
      Object.assign(trail(player), { board, dice: 5, ...state });
    },
  });
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.Expedition);
  return game;
}
type Game = Awaited<ReturnType<typeof onBoard>>;

/** A die whose next throw shows this. */
async function throwDie(game: Game, face: number): Promise<void> {
  // The middle of the face's sixth keeps rounding away from a neighbouring face: face 1 loads
  // about 0.083, face 5 loads 0.75.
  game.world.dice.load((face - 0.5) / 6);
  const view = game.view(lumo.ExpeditionView);
  await game.tap(view.img_dice);
  // Waiting for the walk to begin comes first, because isMoving can still be false right after the
  // tap and the next wait would then end at once. The pause that follows leaves time for the
  // cell's event.
  await game.until(() => view.isMoving && !lumo.EffectManager.m_bIsPlaying);
  await game.until(() => !view.isMoving);
  await game.wait(900);
}
/**
 * The chooser is a child of the board's view and not a window of its own, so it is looked up among
 * the children. Without one the result is undefined in spite of the cast.
 */
const chooserOf = (view: ExpeditionView) =>
  view.children.find((part) => part instanceof lumo.ChooseBoxView) as ChooseBoxView;
const held = () => lumo.ExpeditionModel.ExpeditionData!.chests.map(({ type }) => type);

test('a third chest waits for a choice, and takes the place of one that is opened for silver', async () => {
  const game = await onBoard([Nothing, LowBox, MiddleBox, SuperBox]);
  // Three throws of 1 visit cells 1, 2 and 3 in turn, so the chests come in the order low, middle,
  // super.
  for (const _ of [1, 2, 3]) await throwDie(game, 1);
  const view = game.view(lumo.ExpeditionView);
  expect(held()).toEqual([LowBox, MiddleBox, SuperBox]);
  expect(String(game.read())).toContain(text(724820));
  const silver = game.player.role.silver;
  await game.tap(chooserOf(view).img_box0);
  await game.tap(game.view(lumo.ExpeditionBoxView).btn_open);
  await game.wait(1500);
  expect([held(), game.shows(lumo.ExpeditionBoxView)]).toEqual([[MiddleBox, SuperBox], false]);
  // The chest that had to wait is now second in the list, and a creation time above zero shows
  // that it has been given its place.
  expect(lumo.ExpeditionModel.ExpeditionData!.chests[1].create_time).toBeGreaterThan(0);
  expect(game.player.role.silver).toBe(silver); // it costs as much as it holds
  expect(view.children.some((part) => part instanceof lumo.ChooseBoxView)).toBe(false);
});

test('a lap ends on the first cell and deals a new board, and its event is settled all the same', async () => {
  const game = await onBoard([LowBox], { location: 24 });
  const old = lumo.ExpeditionModel.ExpeditionData!.map_events;
  // From cell 24 a 5 would reach 29 on a loop of 26, yet the marker is expected on 0: steps beyond
  // the first cell are dropped. The low chest held afterwards comes from cell 0 of the old board.
  await throwDie(game, 5);
  const { location, map_events } = lumo.ExpeditionModel.ExpeditionData!;
  expect([location, held()]).toEqual([0, [LowBox]]);
  expect(map_events).not.toEqual(old);
  expect(map_events).toEqual(trail(game.player).board);
});

test('who leaves while the marker ends its lap comes back to a new board', async () => {
  const game = await onBoard([LowBox], { location: 24 });
  const old = lumo.ExpeditionModel.ExpeditionData!.map_events;
  game.world.dice.load(0.75);
  await game.tap(game.view(lumo.ExpeditionView).img_dice);
  // Everything is closed straight after the tap, so the new board has to reach the model without a
  // view to finish the walk. The wait below compares references, which means a fresh array must
  // replace the old one.
  lumo.UpManager.closeAll(false);
  await game.until(() => lumo.ExpeditionModel.ExpeditionData!.map_events !== old);
});

test('a double tap throws once, a refused throw leaves the die free, and without dice it says so', async () => {
  const game = await onBoard([], { dice: 4 });
  const view = game.view(lumo.ExpeditionView);
  game.refuse('GReqExplorationRoll');
  await game.tap(view.img_dice);
  // The practice side counts 7 dice at this point, not the 4 set above. The two quick taps below
  // must bring that to 6; a 5 would mean that both were thrown.
  expect([view.isMoving, trail(game.player).dice]).toEqual([false, 7]);
  // Holding the roll keeps the first throw unanswered while the second tap arrives.
  game.hold('GReqExplorationRoll');
  await game.tap(view.img_dice);
  await game.tap(view.img_dice);
  await game.release('GReqExplorationRoll');
  expect(trail(game.player).dice).toBe(6);
});

test('silver from a contest shows after its replay, and nothing stays held when that is refused', async () => {
  const game = await onBoard([Nothing, Sliver]);
  game.refuse('GReqExplorationHandleEvent');
  await throwDie(game, 1);
  expect(lumo.PushNotify.IsStopPlayCoin).toBe(false);
  // The single refusal was used up by the throw, so asking again by hand goes through and brings
  // up the contest.
  lumo.ExpeditionModel.GReqExplorationHandleEvent();
  await game.until(() => game.shows(lumo.AthleticeVsView));
});

test('a find that the server refuses to hand over is not asked for without end, though each record comes twice', async () => {
  const game = await onBoard([], {}, 'talkative');
  trail(game.player).found = Kind.DiceAdd;
  // One call covers one request. With twenty refusals in store, a client that kept asking would
  // keep being refused, and the count at the end would show it.
  for (let n = 0; n < 20; n++) game.refuse('GReqExplorationHandleEvent');
  lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.Expedition]);
  await game.wait(3000);
  expect(game.requests.filter((name) => name === 'GReqExplorationHandleEvent')).toHaveLength(1);
});

test('a die that time has brought is found by the next tap', async () => {
  const game = await onBoard([]);
  trail(game.player).dice = 0;
  // Both copies of the count have to be zero, or the client would still believe it had a die and
  // the first tap would not bring the toast.
  lumo.ExpeditionModel.ExpeditionData!.dice_num = 0;
  const view = game.view(lumo.ExpeditionView);
  await game.tap(view.img_dice);
  expect(game.toasts.at(-1)).toBe(text(724818));
  for (let n = 0; n < 11; n++) await game.skip({ minutes: 1 });
  await game.tap(view.img_dice);
  // Nothing in the test hands a die back, so the 1 on the label comes from the eleven skipped
  // minutes and was fetched by the tap.
  expect(view.label_dice.text).toBe(text(724812, 1));
});

test('a throw that is answered after the player has left holds no silver back', async () => {
  const game = await onBoard([Nothing, Sliver]);
  // This is face 1, loaded by hand because throwDie would wait for the walk, and here the player
  // has to leave before the answer.
  game.world.dice.load(0.5 / 6);
  game.hold('GReqExplorationRoll');
  await game.tap(game.view(lumo.ExpeditionView).img_dice);
  await game.close();
  await game.release('GReqExplorationRoll');
  expect([lumo.ExpeditionModel.ExpeditionData!.location, lumo.PushNotify.IsStopPlayCoin]).toEqual([1, false]);
});

test('the answer about one chest leaves the window of another open', async () => {
  // A left_time of 0 is long past, so both chests can be opened at once. Using the kind as
  // create_time gives each chest a different one.
  const chests = [LowBox, MiddleBox].map((type) => ({ type, create_time: type, left_time: 0 }));
  const game = await onBoard([], { chests });
  const { box1, box2 } = game.view(lumo.ExpeditionView);
  await game.tap(box1.img_box);
  game.hold('GReqExplorationOpenChests');
  await game.tap(game.view(lumo.ExpeditionBoxView).btn_open);
  await game.close();
  await game.tap(box2.img_box);
  // The answer concerns the first chest while the window shows the second. The first must leave
  // the list without closing that window.
  await game.release('GReqExplorationOpenChests');
  expect([held(), game.shows(lumo.ExpeditionBoxView)]).toEqual([[MiddleBox], true]);
});

test('a record that comes while the marker walks has its find settled once', async () => {
  const game = await onBoard([Nothing, LowBox]);
  game.world.dice.load(0.5 / 6);
  await game.tap(game.view(lumo.ExpeditionView).img_dice);
  // Once the effect plays, the roll has been answered but its find is not settled yet. A record
  // fetched now mentions the same find, which must not lead to a second request.
  await game.until(() => lumo.EffectManager.m_bIsPlaying);
  lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.Expedition]);
  await game.wait(6000);
  expect(game.requests.filter((name) => name === 'GReqExplorationHandleEvent')).toHaveLength(1);
  expect(held()).toEqual([LowBox]);
});

test.each(['GReqExplorationRoll', 'GReqExplorationHandleEvent'] as const)(
  'a record that comes before the answer to %s counts nothing twice',
  async (early) => {
    const game = await onBoard([Nothing, LowBox]);
    game.world.dice.load(0.5 / 6);
    game.hold(early);
    await game.tap(game.view(lumo.ExpeditionView).img_dice);
    // For the event request this wait includes the walk, since the event is asked for after the
    // marker arrives.
    await game.until(() => game.requests.includes(early));
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.Expedition]);
    await game.wait(500);
    await game.release(early);
    await game.wait(6000);
    const { location, dice_num } = lumo.ExpeditionModel.ExpeditionData!;
    // A location of 2 or a second low chest would mean that the record and the late answer were
    // both added up.
    expect([location, dice_num, held()]).toEqual([1, trail(game.player).dice, [LowBox]]);
  },
);

test.each(['GReqExplorationRoll', 'GReqExplorationHandleEvent'] as const)(
  'when the answer to %s is lost, the board shows what was found, and the die goes on',
  async (lost) => {
    const game = await onBoard([Nothing, LowBox]);
    const view = game.view(lumo.ExpeditionView);
    game.world.dice.load(0.5 / 6);
    game.loseAnswer(lost);
    await game.tap(view.img_dice);
    // The long wait gives the client time to notice that no answer is coming and to catch up with
    // the practice side.
    await game.wait(18_000);
    expect([lumo.ExpeditionModel.ExpeditionData!.location, held()]).toEqual([1, [LowBox]]);
    const { dice } = trail(game.player);
    // The next throw lands on cell 2, which holds Nothing, so the count can differ by the thrown
    // die alone.
    await throwDie(game, 1);
    expect(trail(game.player).dice).toBe(dice - 1);
  },
);

test('a chest that was opened although nobody said so is gone, and its window with it', async () => {
  const chests = [{ type: LowBox, create_time: 1, left_time: 0 }];
  const game = await onBoard([], { chests });
  await game.tap(game.view(lumo.ExpeditionView).box1.img_box);
  game.loseAnswer('GReqExplorationOpenChests');
  await game.tap(game.view(lumo.ExpeditionBoxView).btn_open);
  await game.wait(11_000);
  // The board's own view has to stay open when the chest's window goes.
  expect([held(), game.shows(lumo.ExpeditionBoxView), game.shows(lumo.ExpeditionView)]).toEqual([[], false, true]);
});
