import { expect, test, vi } from 'vitest';
import { play } from '../../tests/support/play.ts';
import { IEffectType } from '../anim/celebration/IEffectType.ts';
import type { EffLabel } from '../anim/widgets/EffAddLabel.ts';
import { notify } from '../core/words.ts';
import { resources } from '../engine/resource/Resources.ts';
import { lumo } from '../lumo.ts';
import type { EffectStaffHire } from './hire/EffectStaffHire.ts';

/** From now on no picture arrives before the returned function is called, and grounds have to come anew. */
function holdPictures(): () => void {
  for (const ground of ['FNight_Arena_jpg', 'FNight_Welcome_jpg']) resources.destroy(ground);
  let arrive = (): void => {};
  const line = new Promise<void>((open) => (arrive = open));
  const loader = resources['loader'];
  const load = loader.picture.bind(loader);
  vi.spyOn(loader, 'picture').mockImplementation(async (url) => {
    await line;
    return await load(url);
  });
  return arrive;
}

const somebody = (): never => ({ staff_list: Object.values(lumo.StaffData.m_pStaffList).slice(0, 2) }) as never;
const scenes = () => lumo.AppMediator.app().effectLevel.children as EffectStaffHire[];

test('a window brings the ground of the celebration that its button leads to, but not over a dear line', async () => {
  const game = await play();
  const isLineDear = vi.spyOn(resources, 'isLineDear', 'get');
  for (const isDear of [true, false]) {
    isLineDear.mockReturnValue(isDear);
    resources.destroy('FNight_Welcome_jpg');
    notify(lumo.StaffCommand.STAFF_HIRE, undefined);
    await game.wait(1000);
    expect([game.shows(lumo.StaffHireList), !!resources.get('FNight_Welcome_jpg')]).toEqual([true, !isDear]);
    lumo.UpManager.closeAll(false);
  }
});

test('newcomers are dealt when they can be seen, but behind another celebration at once', async () => {
  const game = await play();
  await game.wait(2000);
  const arrive = holdPictures();
  for (let n = 0; n < 2; n++) lumo.EffectManager.startupEffect(IEffectType.StaffHire, somebody());
  const areDealt = () => scenes().map(({ Group_Items }) => Group_Items.getChildAt(0)!.visible);
  await game.wait(100);
  expect([scenes().length, areDealt()]).toEqual([2, [true, false]]);
  arrive();
  await game.wait(100);
  expect(areDealt()).toEqual([true, true]);
});

test('a rise of income waits for whoever cheers it, but for nothing that it does not show', async () => {
  const game = await play();
  await game.wait(2000);
  for (const part of ['Rise', 'Shade']) resources.destroy(resources.fileOf(`FIncomeEffect_${part}_png`));
  const arrive = holdPictures();
  const celebrate = (...lines: EffLabel[]) => {
    lumo.EffectManager.clear();
    lumo.EffectManager.startupEffect(IEffectType.ExpIncome, lines);
  };
  celebrate();
  expect(scenes()[0].veiled).toBe(false);
  celebrate(['1000+200', lumo.EffLabelType.Income]);
  expect(scenes()[0].veiled).toBe(true);
  arrive();
  await game.wait(100);
  expect(scenes()[0].veiled).toBe(false);
});

test("the arena's search is over when the fight begins, though its pictures never come", async () => {
  const game = await play();
  await game.wait(2000);
  const arrive = holdPictures();
  lumo.EffectManager.startupEffect(IEffectType.ClanAreanSearch);
  await game.wait(2400);
  expect(lumo.EffectManager.getIsPlaying()).toBe(false);
  arrive();
});
