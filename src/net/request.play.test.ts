import { expect, test } from 'vitest';
import { play } from '../../tests/support/play.ts';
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
