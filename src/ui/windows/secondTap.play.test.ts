import { afterEach, expect, test, vi } from 'vitest';
import { middleOf, shown } from '../../../tests/support/play/looking.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';

const { spareBytes } = resources;
afterEach(() => void (resources.spareBytes = spareBytes));

/** From now on each window is opened for the first time, and its pictures take as long as that. */
function pictureTime(milliseconds: number): void {
  resources.spareBytes = 0;
  const read = resources['read'].bind(resources);
  vi.spyOn(resources as never as { read: typeof read }, 'read').mockImplementation(async (item) => {
    await new Promise<void>((done) => void clock.after(milliseconds, done));
    return read(item);
  });
}

/** He taps the button, nothing comes, and he taps there again. */
async function tapTwice(game: Playing, button: DisplayObject, isTime: (opened: DisplayObject) => boolean) {
  const [point, before] = [middleOf(button), lumo.UpManager.CurrentPanel];
  await game.tap(point, { hold: 50, wait: 0 });
  await game.until(() => lumo.UpManager.CurrentPanel !== before);
  const opened = lumo.UpManager.CurrentPanel!;
  await game.until(() => isTime(opened));
  await game.tap(point, { hold: 50 });
  return opened;
}

test('a second tap pays for nothing in a window that has only just come into view', async () => {
  const game = await play();
  lumo.ShopData.SetShopBuildingId(lumo.ShopData.shops[0].building_id);
  await game.open(lumo.ShopCommand.shop_staff_panel, 1);
  pictureTime(350);
  await tapTwice(game, game.view(lumo.ShopJobList).Btn_Train, (opened) => !opened.veiled);
  expect(game.requests).not.toContain('GReqStaffUpgrade');
});

test('a second tap closes no window that waits for its pictures', async () => {
  const game = await play();
  pictureTime(380);
  const button = shown(game.stage).find(({ name }) => name === 'CompanyBtn')!;
  const from = game.time.now();
  const opened = await tapTwice(game, button, () => game.time.now() - from > 360);
  expect(opened.stage).not.toBeNull();
});
