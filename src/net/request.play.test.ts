import { expect, test } from 'vitest';
import { play, type Playing } from '../../tests/support/play.ts';
import { books } from '../../tests/tour/everySample.ts';
import { differences } from '../../tests/tour/WayHome.ts';
import { lumo } from '../lumo.ts';
import { isWaiting, request } from './request.ts';

test('a refused claim leaves the guide where it was', async () => {
  const game = await play();
  game.refuse('GReqTaskNewGetAward');
  const guide = (): number[] => [lumo.TaskData.CurrTaskGuidanceId, lumo.TaskData.CurrTaskGuidanceStep];
  const before = guide();
  lumo.MainTaskModule.GReqTaskNewGetAward(1001);
  await game.wait();
  expect(guide()).toEqual(before);
});

test.each([
  ['on its way', false],
  ['made without a line', true],
])('a request %s ends with the logout, and holds nothing back in the next account', async (_, isCut) => {
  const game = await play();
  const id = lumo.ConfigProto.GReqTitleList;
  const heard: unknown[] = [];
  if (isCut) await game.cutLine();
  else game.lose('GReqTitleList');
  request(id, {}, { hold: ['coins', 'labels', 'celebrations'], failed: (why) => heard.push(why) });
  await game.changeAccount();
  expect(heard).toEqual(['disconnected']);
  const { PushNotify, EffAddLabel, EffectManager } = lumo;
  expect([isWaiting(id), PushNotify.IsStopPlayCoin, EffAddLabel.IsLock, EffectManager.m_bIsLock]).not.toContain(true);
});

const staff = (): number[] => Object.keys(lumo.StaffData.m_pStaffList).map(Number);

test.each<[Parameters<Playing['loseAnswer']>[0], () => unknown]>([
  ['GReqStaffHires', () => lumo.StaffModule.ReqStaffHires(1)],
  ['GReqStaffFire', () => lumo.StaffModule.fire(staff().slice(0, 1))],
  ['GReqDepartmentUp', () => lumo.DepartmentData.ReqDepartmentUpgrade(1)],
  ['GReqLoanCredit', () => lumo.BankData.borrow(1e6)],
])('what %s has done is known although the answer was lost', async (name, act) => {
  const game = await play();
  const done = (): string => JSON.stringify(Object.values(books).map((book) => book.server(game.player, game.world)));
  const before = done();
  game.loseAnswer(name);
  act();
  await game.skip({ seconds: 11 });
  await game.wait(500);
  expect(done()).not.toBe(before);
  expect(differences(game, books)).toEqual([]);
});

test('a refusal without words of its own still says that something failed', async () => {
  const game = await play({ language: 'En' });
  await game.push('GResError', { error: 58008 });
  expect(game.toasts).toEqual(['That did not work. Please try again later (58008)']);
});
