import { expect, test } from 'vitest';
import { hostGifts } from '../../../../../practice/activity/freeSharing.ts';
import { play } from '../../../../../tests/support/play.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { WanBaShareType } from '../sharing/WanBaShareType.ts';

test('a shared moment is claimed, the last of several first, and the guide goes on afterwards', async () => {
  const game = await play({
    given: (player) => void (hostGifts(player).moments = { '1:5': 1, '1:10': 1 }),
  });
  lumo.AppConfig.PLATFORM = 'weixin';
  const silver = game.player.role.silver;
  await game.push('GResShareCanGetRewards', {
    infoLists: [5, 10].map((condition) => ({ type: WanBaShareType.Company, condition })),
  });
  const waiting = lumo.ActivityData.WanBaShareCanRewardData;
  await game.open(lumo.ActivityCommand.WanBaShare, waiting);
  const view = game.view(lumo.WanBaShare);
  const cross = () => lumo.PopUpComponent.getCloseBtn(view)?.visible;
  expect([waiting.length, cross(), lumo.TaskGuide.IsClose]).toEqual([1, false, true]);
  await game.tap({ x: 360, y: 20 });
  expect(game.shows(lumo.WanBaShare)).toBe(true);
  game.refuse('GReqShare');
  await game.tap(view.m_Get);
  expect(cross()).toBe(true);
  await game.tap(view.m_Get);
  expect([game.player.role.silver, game.shows(lumo.WanBaShare)]).toEqual([silver + 100, true]);
  await game.tap(view.m_Get);
  await game.until(() => !game.shows(lumo.WanBaShare));
  expect([game.player.role.silver, lumo.TaskGuide.IsClose, lumo.AppConfig.shareType]).toEqual([
    silver + 150,
    false,
    null,
  ]);
});

test("the host's daily gift can be left after a refusal, and is given once", async () => {
  const game = await play();
  const silver = game.player.role.silver;
  await game.open(lumo.ActivityCommand.QQSevenPanel, { id: 2, flag: 0 });
  game.refuse('GReqWanbaDailyReward');
  await game.tap(game.view(lumo.QQSeven).m_Get);
  await game.close();
  await game.open(lumo.ActivityCommand.QQSevenPanel, { id: 2, flag: 0 });
  await game.tap(game.view(lumo.QQSeven).m_Get);
  expect([game.player.role.silver, game.shows(lumo.QQSeven)]).toEqual([silver + 100, false]);
});

test("the host's daily gift counts as taken although its window was gone when the answer came", async () => {
  const game = await play();
  const gift = { id: 2, flag: 0 };
  await game.open(lumo.ActivityCommand.QQSevenPanel, gift);
  game.hold('GReqWanbaDailyReward');
  await game.tap(game.view(lumo.QQSeven).m_Get);
  lumo.UpManager.closeAll(false);
  await game.release('GReqWanbaDailyReward');
  expect(gift.flag).toBe(1);
});

test('the gift for a confirmed name asks for the check first, and its button stays away once it is claimed', async () => {
  const game = await play();
  lumo.AppConfig.PLATFORM = 'quillon';
  lumo.H5SDKConfig.isVerify = false;
  lumo.H5SDKConfig.qil_verify = () => lumo.H5SDKConfig.setIsVerify(1);
  notify(lumo.MenuCommand.RefreshActivity);
  await game.open(lumo.ActivityCommand.CertificationOfGiftPanel);
  const { m_Get } = game.view(lumo.CertificationOfGiftPanel);
  await game.tap(m_Get);
  expect(hostGifts(game.player).isCertified).toBe(false);
  await game.tap(m_Get);
  notify(lumo.MenuCommand.RefreshActivity);
  expect([hostGifts(game.player).isCertified, lumo.MenuBtnData.btnList!.has('CertificationOfGiftPanel')]).toEqual([
    true,
    false,
  ]);
  delete lumo.H5SDKConfig.qil_verify;
});

test('the official account is shown once for each version, and not to a company that has just begun', async () => {
  const game = await play();
  const { ActivityData, AppConfig, LocalData, Utils } = lumo;
  Object.assign(AppConfig, { wechat_account: { switch: 1, gzh: 'Lumo' }, is_follow: 0 });
  const opens = async (age: number): Promise<boolean> => {
    AppConfig.CompanyCreateTime = Utils.getServerTime() - age;
    ActivityData.showWechatTip();
    await game.wait(600);
    const isShown = game.shows(lumo.ActivityAddWechatPanel);
    if (isShown) await game.close();
    return isShown;
  };
  LocalData.setVersion('');
  expect([await opens(60), await opens(200), await opens(200)]).toEqual([false, true, false]);
  AppConfig.wechat_account = undefined;
});
