/*
 * Plays the square against the practice server, from the claim through the cooldown to the red
 * dot. The tests rest on two habits of the view: after a claim the choice moves to the new head of
 * the list, and once a second it looks for cups that have cooled. Failures are staged by refusing,
 * losing or holding a request.
 */
import { expect, test } from 'vitest';
import { membership } from '../../../practice/clan/membership.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { SquareCupType } from './cups.ts';
import type { SquareCupItem } from './SquareCupItem.ts';

const { ConstructionReward, Top1000, Top500, ForbesReward, SolidarityReward } = SquareCupType;
const order = () => lumo.SquareModule.cup_data_list.map(({ cup_type }) => cup_type);

async function openSquare(game: Playing) {
  await game.open(lumo.SquareCommand.MAIN);
  return game.view(lumo.SquareView);
}

test('a cup pays, cools behind the others, and comes back', async () => {
  const game = await play();
  expect(lumo.SquareModule.isSquareReward()).toBe('FSquare_SquareCup3_png');
  const view = await openSquare(game);
  expect(order()).toEqual([ConstructionReward, Top1000, Top500, ForbesReward, SolidarityReward]);
  // Both are read before the tap, since the claim moves the view on to another cup with its own
  // amount.
  const [cash, shown] = [game.player.role.cash, view.reward_cash];
  await game.tap(view.AcceptBtn);
  expect(game.player.role.cash - cash).toBe(shown);
  expect(game.toasts).toContain(text(721099));
  // No cup is picked by hand here: the choice has already moved on, so this claims the second one.
  await game.tap(view.AcceptBtn);
  expect(order()).toEqual([Top500, Top1000, ConstructionReward, ForbesReward, SolidarityReward]);

  // Row 2 is the construction cup, which was claimed first and has since sunk behind the others.
  await game.tap(game.row(view.list_Card, 2));
  expect(view.cooldown.text).toMatch(/^03:59:5\d$/);
  await game.tap(view.AcceptBtn);
  expect(game.toasts).toContain(text(721098));
  await game.skip({ hours: 4 });
  // The wait is a little over the view's check of once a second, so that at least one check falls
  // into it.
  await game.wait(1100);
  expect(lumo.SquareModule.cup_data_list[0]).toMatchObject({ enable: true, cup_select: true });
  await game.tap(view.AcceptBtn);
  // Two claims came before the cooldown and one after it; the tap on the cooling cup sent nothing.
  expect(game.requests.filter((name) => name === 'GReqESReceiveAward')).toHaveLength(3);
});

test('a cup that is not the chosen one comes back too', async () => {
  const game = await play();
  const view = await openSquare(game);
  await game.tap(view.AcceptBtn);
  await game.skip({ hours: 4 });
  await game.wait(1100);
  // The construction cup is back at the head, but the choice stays with the cup it had moved to.
  expect(game.row<SquareCupItem>(view.list_Card, 0).data).toMatchObject({
    cup_type: ConstructionReward,
    enable: true,
    cup_select: false,
  });
});

test('figures that did not come can be asked for again', async () => {
  const game = await play();
  // The refusal holds for one request, so asking again by the failure text succeeds.
  game.refuse('GReqESMainInfo');
  const view = await openSquare(game);
  await game.tap(text('listFailed'));
  await game.tap(view.AcceptBtn);
  expect(game.toasts).toContain(text(721099));
});

test('a refused cup is not thanked for, and can be claimed again', async () => {
  const game = await play();
  const view = await openSquare(game);
  game.refuse('GReqESReceiveAward');
  await game.tap(view.AcceptBtn);
  expect(game.toasts).not.toContain(text(721099));
  await game.tap(view.AcceptBtn);
  expect(lumo.SquareModule.GetCupCdTime(ConstructionReward)).toBeGreaterThan(0);
});

test('a cup whose answer is lost cools all the same; without a place in the ranking there is no cup for one', async () => {
  const game = await play();
  const view = await openSquare(game);
  game.loseAnswer('GReqESReceiveAward');
  await game.tap(view.AcceptBtn);
  // The lost answer has to be given up first; the cooldown must then show that the cup was paid
  // all the same.
  await game.skip({ seconds: 11 });
  await game.wait(200);
  expect(lumo.SquareModule.GetCupCdTime(ConstructionReward)).toBeGreaterThan(0);
  // Place 0 stands for no ranking. With the construction cup cooling as well, no cup is left to
  // announce.
  lumo.RoleData.CompanyLevelRank = 0;
  lumo.SquareModule.CupSortList();
  expect(lumo.SquareModule.isSquareReward()).toBeNull();
});

test('the last cup puts out the red dot, also when its answer finds the square closed', async () => {
  const game = await play();
  expect(lumo.RedPointType.Square in lumo.RedPoint.data).toBe(true);
  const view = await openSquare(game);
  await game.tap(view.AcceptBtn);
  await game.tap(view.AcceptBtn);
  // The third and last open cup is claimed while its answer is held back, so that it arrives only
  // after the square is closed.
  game.hold('GReqESReceiveAward');
  await game.tap(view.AcceptBtn);
  await game.close();
  await game.release('GReqESReceiveAward');
  await game.wait(100);
  expect([lumo.SquareModule.isSquareReward(), lumo.RedPointType.Square in lumo.RedPoint.data]).toEqual([null, false]);
});

test('the clan’s cup asks for the next step once one is claimed', async () => {
  // The player takes over a rival's membership, which gives him a clan income to be rewarded for.
  const game = await play({ given: (player, world) => Object.assign(membership(player), membership(world.rivals[9])) });
  const view = await openSquare(game);
  view.onChange(SolidarityReward);
  const silver = game.player.role.silver;
  await game.tap(view.AcceptBtn);
  // The claim has moved the choice away; choosing the clan's cup again shows the next step, which
  // offers 200 after the 100 just paid.
  view.onChange(SolidarityReward);
  expect([game.player.role.silver - silver, view.reward_cash]).toEqual([100, 200]);
});
