/*
 * Plays the role card in a running game against a simulated world: which buttons a young company
 * gets, that a staff survey is paid for once, what a visit changes, and how late or refused
 * answers are taken. Each test starts its own game and reads the parts of the open RoleCardInfo.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const RIVAL = 10_000_001;

test('a young company is offered neither visit nor staff survey', async () => {
  // The card compares the lower of the two levels, so the player's 4 hides the staff survey
  // whatever the rival's level is.
  const game = await play({ given: (player) => void (player.role.company_level = 4) });
  await game.open(lumo.RoleCommand.ROLE_CARDINFO, RIVAL);
  const { btnVisit, btnCheck, btnShop, btnDistribute } = game.view(lumo.RoleCardInfo);
  expect([btnVisit, btnCheck, btnShop, btnDistribute].map(({ visible }) => visible)).toEqual([
    false,
    false,
    true,
    false,
  ]);
});

test('the staff survey is paid for once; after that the card leads straight to its result', async () => {
  // The rival is raised to 30 so that his level does not hide the survey button.
  const game = await play({ given: (_, world) => void (world.playerOf(RIVAL)!.role.company_level = 30) });
  await game.open(lumo.RoleCommand.ROLE_CARDINFO, RIVAL);
  await game.tap(game.view(lumo.RoleCardInfo).btnCheck);
  expect(await game.confirm()).toContain(text(119722));
  expect(game.shows(lumo.TargetCompanyPanelView)).toBe(true);
  await game.close();
  await game.open(lumo.RoleCommand.ROLE_CARDINFO, RIVAL);
  await game.tap(game.view(lumo.RoleCardInfo).btnCheck);
  expect(game.shows(lumo.TargetCompanyPanelView)).toBe(true);
  // Counted over both taps: the second one must not have sent the paid request again.
  expect(game.requests.filter((name) => name === 'GReqStaffCompanySurvey')).toHaveLength(1);
});

test('an open card turns to the next company, and tells of a visit made', async () => {
  const game = await play();
  await game.open(lumo.RoleCommand.ROLE_CARDINFO, RIVAL + 1);
  await game.open(lumo.RoleCommand.ROLE_CARDINFO, RIVAL);
  await game.tap(game.view(lumo.RoleCardInfo).btnVisit);
  await game.until(() => lumo.SceneData.visitId === RIVAL);
  await game.wait(3000);
  await game.open(lumo.RoleCommand.ROLE_CARDINFO, RIVAL);
  const { btnVisit } = game.view(lumo.RoleCardInfo);
  expect([btnVisit.text, btnVisit.gray]).toEqual([text(731408), true]);
});

test('a card that turns to the next company before its answer has come shows that one', async () => {
  const game = await play();
  // Holds the answers back, so that the panel has already turned to RIVAL when they arrive.
  game.hold('GReqScanRole');
  await game.open(lumo.RoleCommand.ROLE_CARDINFO, RIVAL + 1);
  await game.open(lumo.RoleCommand.ROLE_CARDINFO, RIVAL);
  await game.release('GReqScanRole');
  await game.wait(200);
  expect(game.view(lumo.RoleCardInfo).lblNick.text).toContain(
    game.manners.heard(game.world.playerOf(RIVAL)!.role.nick),
  );
});

test('the rival button lights up only on the answer, and a refused request for friendship can be made again', async () => {
  const game = await play();
  const { SocialData } = lumo;
  // Needs somebody with neither tie, or the first tap would remove one instead of adding it.
  const { rid } = game.world.rivals
    .map(({ role }) => role)
    .findLast(
      (role) => !SocialData.checkIsFriend(role.rid) && !SocialData.checkIsRival(role.rid) && role.company_level > 9,
    )!;
  await game.open(lumo.RoleCommand.ROLE_CARDINFO, rid);
  const { btnRival, btnFriend } = game.view(lumo.RoleCardInfo);
  game.refuse('GReqFriendRivalAdd');
  // The first tap is refused and the button stays dim, the second adds the rival, the third
  // removes him again.
  for (const alpha of [0.5, 1, 0.5]) {
    await game.tap(btnRival);
    await game.wait(300);
    expect(btnRival.alpha).toBe(alpha);
  }
  game.refuse('GReqFriendAdd');
  // The refused request must leave no mark, or the second tap would bring only the message that he
  // has been asked.
  for (const isAsked of [false, true]) {
    await game.tap(btnFriend);
    await game.confirm();
    expect(SocialData.checkIsSendedApply(rid)).toBe(isAsked);
  }
});
