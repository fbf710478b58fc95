/*
 * Plays the hub from the outside: each test opens it at a skill through meet, taps its buttons and
 * compares the page with the player's state. Several tests lose an answer on purpose and let
 * eleven seconds pass, to prove that the page reads the true state again by itself. Payments and
 * the app's shell are replaced by spies, so nothing leaves the game.
 */
import { expect, test, vi } from 'vitest';
import { company } from '../../../practice/company.ts';
import { itemCount } from '../../../practice/kit/index.ts';
import { hireSecretary, secretarySkills } from '../../../practice/secretary/skills.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { SecretarySkill } from '../../core/shared/secretaryTypes.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const { None, Visit, Reward, Trade, Purchase, Auction } = SecretarySkill;

/**
 * Opens the hub at a skill and checks that this secretary is really chosen, so a later failure
 * cannot come from a wrong start.
 */
async function meet(game: Playing, skill: SecretarySkill) {
  await game.open(lumo.SSecretaryCommand.SSecretary_OPEN_SKILL, skill);
  const page = game.view(lumo.SSecretary);
  expect(page.current_select?.skill_id).toBe(skill);
  return page;
}

const withSkill = (skill: SecretarySkill) => play({ given: (player) => secretarySkills(player).owned.push(skill) });
const isReminded = (type: SecretaryType): boolean => lumo.SecretaryData.MessageList.some((one) => one.type === type);

test('a secretary is paid for, welcomed, and made the companion', async () => {
  const game = await play();
  const recharge = vi.spyOn(lumo.BuyGoldData, 'recharge').mockImplementation(() => {});
  const page = await meet(game, Trade);
  await game.tap(page.employBtn);
  expect(recharge).toHaveBeenCalledWith(734);

  // Another secretary is chosen before the payment arrives. That the page ends at Trade again
  // shows that the purchase itself brought it back.
  await meet(game, Auction);
  hireSecretary(game.player, Trade);
  await game.until(() => game.shows(lumo.EffectEmploySec));
  expect((await game.celebrate()).join()).toContain(text(9999041, 5));
  // The lock must be gone after the celebration, or the labels held since the payment began would
  // never appear.
  expect([lumo.RoleData.skill_id, page.current_select?.skill_id, lumo.EffAddLabel.IsLock]).toEqual([
    [Trade],
    Trade,
    false,
  ]);

  await game.tap(page.btn1);
  await game.confirm();
  const strip = page.m_pListIcon.list.dataSource!.source as { skill_id: number }[];
  expect(strip.map(({ skill_id }) => skill_id)).toEqual([Trade, None, 1, 2, 3, 5, 6, 7]);

  await meet(game, None);
  // Only the answer is lost, while the change itself takes effect. The button must show the talk
  // caption even so, and the reload confirms the new companion.
  game.loseAnswer('GReqAssistantSet');
  await game.tap(page.btn1);
  await game.confirm();
  await game.skip({ seconds: 11 });
  await game.wait(300);
  expect([page.btn1.text, lumo.RoleData.secretary_skill_id]).toEqual([text(10000004), None]);
  await game.reload();
  expect(lumo.RoleData.secretary_skill_id).toBe(None);
});

test('a cancelled payment holds nothing back, and a late one needs no open hub', async () => {
  const game = await play();
  vi.spyOn(lumo.BuyGoldData, 'recharge').mockImplementation(() => {});
  await game.tap((await meet(game, Visit)).employBtn);
  await game.close();
  // The payment was neither made nor refused, so only the closing of the page can have released
  // the labels.
  expect(lumo.EffAddLabel.IsLock).toBe(false);
  // The payment comes through with the hub closed, so the celebration and the new skill cannot
  // depend on the page.
  hireSecretary(game.player, Visit);
  await game.until(() => game.shows(lumo.EffectEmploySec));
  expect(lumo.SecretaryData.isOpenSkill(Visit)).toBe(true);
});

test('briefcases come once a day', async () => {
  const game = await withSkill(Reward);
  const before = itemCount(game.player, 9053);
  const { btn2 } = await meet(game, Reward);
  await game.tap(btn2);
  // The second tap finds the briefcase taken and only brings the reason. The count therefore rises
  // by three once and not by six.
  await game.tap(btn2);
  expect([itemCount(game.player, 9053), btn2.text, game.toasts.at(-1)]).toEqual([
    before + 3,
    text(9999034),
    text(9999035),
  ]);
  await game.skip({ hours: 24 });
  const tomorrow = await meet(game, Reward);
  expect(tomorrow.btn2.text).toBe(text(9999033));
  // The briefcase is taken although no answer arrives, so the caption can only come from the
  // page's own reading.
  game.loseAnswer('GReqSecretaryBriefcase');
  await game.tap(tomorrow.btn2);
  await game.skip({ seconds: 11 });
  await game.wait(300);
  expect(tomorrow.btn2.text).toBe(text(9999034));
});

test('the visiting assistant reports her calls', async () => {
  const game = await withSkill(Visit);
  const { btn2 } = await meet(game, Visit);
  // The switch is turned on without an answer, and the caption has to change all the same.
  game.loseAnswer('GReqAutoVisitSwitch');
  await game.tap(btn2);
  await game.confirm();
  await game.skip({ seconds: 11 });
  await game.wait(300);
  expect(btn2.text).toBe(text(9999016));
  await game.skip({ minutes: 5 });
  expect(isReminded(SecretaryType.RSecretaryVisit)).toBe(true);
});

test('the purchasing assistant fills shelves and her log', async () => {
  const game = await withSkill(Purchase);
  const page = await meet(game, Purchase);
  await game.tap(page.btn2);
  const log = game.view(lumo.AutoPurchaseLogView);
  await game.tap(log.Button);
  await game.confirm();
  expect(lumo.RoleData.RoleDetail?.auto_purchase_switch).toBe(1);
  // The switch is on at this point. The first round turns it off, which gives Yellow, and the
  // second turns it on again for Blue, both without an answer. Purchasing is thus on for what
  // follows.
  for (const state of ['Yellow', 'Blue']) {
    game.loseAnswer('GReqAutoPurchaseSwitch');
    await game.tap(log.Button);
    await game.confirm();
    await game.skip({ seconds: 11 });
    await game.wait(300);
    expect(log.Button.currentState).toBe(state);
  }
  await game.close();

  // An empty shelf gives the assistant a reason to buy. One shop is emptied, and one line is
  // expected in the log.
  company(game.player).shops[0].inventory = 0;
  await game.skip({ minutes: 2 });
  expect(company(game.player).shops[0].inventory).toBeGreaterThan(0);
  expect(isReminded(SecretaryType.RSecretaryPurchase)).toBe(true);
  // The log is opened anew because the view asks for its records only when it is created.
  await game.open(lumo.SSecretaryCommand.SSecretary_AutoPurchaseLog, Purchase);
  expect(game.view(lumo.AutoPurchaseLogView).List.items).toHaveLength(1);
});

test('name and number go to the shell, and nowhere else', async () => {
  const game = await play();
  const auth = vi.spyOn(lumo.NativeHelper, 'authRealName').mockImplementation(() => {});
  await game.open(lumo.SSecretaryCommand.RealNameAuthentication);
  const view = game.view(lumo.RealNameAuthenticationView);
  await game.type(view.NameLab, 'Ada');
  await game.type(view.IDnumLab, '42');
  await game.tap(view.OKbtn);
  // The view is still open after the tap: it waits for the shell to answer, and the spy never
  // does.
  expect([auth.mock.calls, game.shows(lumo.RealNameAuthenticationView)]).toEqual([[['Ada', '42']], true]);
});
