/*
 * Plays the opening of briefcases and level gifts in a practice game and compares what the client
 * shows with what the practice world holds. `openScreen` brings up the window, and `agree` tells
 * whether items held back during the animation have reached the bag. Answers are held, lost or
 * delayed to cover a window closed early and a slow connection.
 */
import { expect, test } from 'vitest';
import { chooseSeason, FOREVER, itemCount } from '../../../practice/kit/index.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

async function openScreen(game: Playing) {
  await game.open(lumo.BagCommand.OpenBriefcase);
  return game.view(lumo.OpenBriefcasePanel);
}

/**
 * Compares, for each item in the briefcase table, the client's bag with the player's stock in the
 * practice world. It is false as long as awards are held back.
 */
const agree = (game: Playing) =>
  Object.values(lumo.Config.Briefcase).every(
    ({ ItemId }) => lumo.BagData.GetNum(ItemId) === itemCount(game.player, ItemId),
  );

test('briefcases are opened: the counters fall, the items come in with the animation, and are listed', async () => {
  const game = await play();
  const view = await openScreen(game);
  expect([view.progress.getMinimum(), view.progress.getValue()]).toEqual([1, 3]);
  game.world.dice.load(0);
  await game.tap(view.open_btn);
  // Three openings from 3 keys and 5 briefcases leave 0 and 2. The awards already belong to the
  // player but are not yet in the client's bag, hence the `false`.
  expect([view.key.text, view.Briefcase.text, agree(game)]).toEqual(['0', '2', false]);

  await game.until(() => game.shows(lumo.BriefcaseGetAward));
  const awards = game.view(lumo.BriefcaseGetAward).list_award.items;
  expect([awards[0].item_id, awards.reduce((sum, { number }) => sum + number, 0)]).toEqual([9087, 3]);
  // With a single entry the panel comes 900 ms after the answer, but the items are let go only at
  // 1500, so more time must pass before the two sides agree.
  await game.wait(1000);
  expect(agree(game)).toBe(true);

  await game.tap(game.view(lumo.BriefcaseGetAward).btnDone);
  expect(view.img_Briefcase.visible).toBe(true);
  await game.tap(view.open_btn);
  expect(game.toasts).toContain(text(731852));
  await game.tap(view.lbl_record);
  expect(game.read()).toContain(lumo.RoleData.Nick);
});

test('another gain leaves the chosen number as it is', async () => {
  const game = await play();
  const { progress } = await openScreen(game);
  progress.setValue(1, true);
  // An item that is neither key nor briefcase refreshes the bag: the limit stays 3, and the chosen
  // 1 must not jump back to 3.
  await game.push('GResAddItems', { list: [{ item_id: 9001, number: 1, expire_time: FOREVER, is_clan: 0 }] });
  expect([progress.getValue(), progress.getMaximum()]).toEqual([1, 3]);
});

test.each(['before the answer', 'during the animation'])('closing the screen %s holds no item back', async (when) => {
  const game = await play();
  const isEarly = when === 'before the answer';
  // Keeps the answer back until the window has been closed.
  if (isEarly) game.hold('GReqUseCompanyGif');
  await game.tap((await openScreen(game)).open_btn);
  lumo.UpManager.history(false);
  if (isEarly) await game.release('GReqUseCompanyGif');
  expect([agree(game), lumo.PushNotify.IsStopPlayItem, lumo.BagData.GetNum(9052)]).toEqual([true, false, 0]);
  // Long enough for the timer of the award panel to run out, had closing the window not ended it.
  await game.wait(3000);
  expect(game.shows(lumo.BriefcaseGetAward)).toBe(false);
});

test('who hears nothing of an opening need not look where its event tells that it is done', async () => {
  const game = await play({ manners: '', given: (_, world) => chooseSeason(world, 'sales') });
  game.loseAnswer('GReqUseCompanyGif');
  await game.tap((await openScreen(game)).open_btn);
  await game.skip({ seconds: 11 });
  await game.wait(1000);
  expect([agree(game), game.toasts]).toEqual([true, []]);
});

test('an answer that comes late still shows what was in them', async () => {
  const game = await play({ manners: '' });
  game.delayAnswer('GReqUseCompanyGif', 14_000);
  await game.tap((await openScreen(game)).open_btn);
  // Passes the delay of 14 seconds by two; the wait after it leaves time for the animation.
  await game.skip({ seconds: 16 });
  await game.wait(5000);
  expect([game.shows(lumo.BriefcaseGetAward), agree(game)]).toEqual([true, true]);
});

test('a level gift opens at its level and not before', async () => {
  const game = await play();
  await game.open(lumo.BagCommand.CompanyLevelGift, 9903);
  await game.tap(game.view(lumo.CompanyLevelGift).m_Get);
  // Gift 9903 needs level 15, so the tap brings only the toast that names this level.
  expect(game.toasts).toEqual([text(731999, 15)]);
  await game.close();

  const cash = lumo.RoleData.Cash;
  await game.open(lumo.BagCommand.CompanyLevelGift, 9902);
  await game.tap(game.view(lumo.CompanyLevelGift).m_Get);
  await game.until(() => !game.shows(lumo.CompanyLevelGift));
  expect([lumo.RoleData.Cash - cash, lumo.BagData.GetNum(9902)]).toEqual([200_000, 0]);
});
