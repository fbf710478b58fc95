import { afterEach, expect, test, vi } from 'vitest';
import { middleOf } from '../../../tests/support/play/looking.ts';
import { play } from '../../../tests/support/play.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';

const { spareBytes } = resources;
afterEach(() => void (resources.spareBytes = spareBytes));

/** From now on each window is opened for the first time, and its pictures take as long as that. */
function pictureTime(milliseconds: number): void {
  resources.spareBytes = 0;
  resources.trim();
  const read = resources['read'].bind(resources);
  vi.spyOn(resources as never as { read: typeof read }, 'read').mockImplementation(async (item) => {
    await new Promise<void>((done) => void clock.after(milliseconds, done));
    return read(item);
  });
}

test('who taps again because nothing comes pays for nothing in the window that has just come', async () => {
  const game = await play();
  lumo.ShopData.SetShopBuildingId(lumo.ShopData.shops[0].building_id);
  await game.open(lumo.ShopCommand.shop_staff_panel, 1);
  pictureTime(350);
  const [button, before] = [middleOf(game.view(lumo.ShopJobList).Btn_Train), lumo.UpManager.CurrentPanel];
  await game.tap(button, { hold: 50, wait: 0 });
  await game.until(() => lumo.UpManager.CurrentPanel !== before && !lumo.UpManager.CurrentPanel!.veiled);
  await game.tap(button, { hold: 50 });
  expect(game.requests).not.toContain('GReqStaffUpgrade');
});
