import { afterEach, expect, test, vi } from 'vitest';
import { middleOf } from '../../../tests/support/play/looking.ts';
import { play } from '../../../tests/support/play.ts';
import { Stage } from '../../engine/display/Stage.ts';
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

/** A thumb that taps again at one place comes down so far beside it. */
const ASIDE = 30;

test('who taps again because nothing comes pays for nothing in the window that has just come', async () => {
  const game = await play();
  lumo.ShopData.SetShopBuildingId(lumo.ShopData.shops[0].building_id);
  await game.open(lumo.ShopCommand.shop_staff_panel, 1);
  pictureTime(350);
  const [{ x, y }, before] = [middleOf(game.view(lumo.ShopJobList).Btn_Train), lumo.UpManager.CurrentPanel];
  await game.tap({ x, y }, { hold: 50, wait: 0 });
  await game.until(() => lumo.UpManager.CurrentPanel !== before && !lumo.UpManager.CurrentPanel!.veiled);
  await game.tap({ x: x + ASIDE, y }, { hold: 50 });
  expect(game.requests).not.toContain('GReqStaffUpgrade');
});

test('nor in a window whose first picture has taken a slow phone long', async () => {
  const game = await play();
  lumo.ShopData.SetShopBuildingId(lumo.ShopData.shops[0].building_id);
  await game.open(lumo.ShopCommand.shop_staff_panel, 1);
  const [{ x, y }, before] = [middleOf(game.view(lumo.ShopJobList).Btn_Train), lumo.UpManager.CurrentPanel];
  const isOpen = (): boolean => lumo.UpManager.CurrentPanel !== before && !lumo.UpManager.CurrentPanel!.veiled;
  const stage = lumo.AppMediator.app().root.stage!;
  const painting = vi.spyOn(stage, 'render').mockImplementation(() => {
    Stage.prototype.render.call(stage);
    if (!isOpen()) return;
    painting.mockRestore();
    // Nothing else runs meanwhile.
    game.time['time'] += 350;
  });
  await game.tap({ x, y }, { hold: 50, wait: 0 });
  await game.until(isOpen);
  await game.tap({ x: x + ASIDE, y }, { hold: 50 });
  expect(game.requests).not.toContain('GReqStaffUpgrade');
});

test('nor does he close a window that is still on its way', async () => {
  const game = await play({ manners: '' });
  await game.wait(2000);
  pictureTime(350);
  const { x, y } = middleOf(game.view(lumo.ToolBarPanel)['buttons'].get('CompanyBtn')!);
  await game.tap({ x, y }, { hold: 50, wait: 200 });
  await game.tap({ x: x + ASIDE, y }, { hold: 50 });
  expect(lumo.UpManager.CurrentPanel).not.toBeNull();
});

test('nor does he hire somebody whom a late answer has just brought', async () => {
  const game = await play({ like: 'new' });
  await game.wait(6000);
  const button = middleOf(game.view(lumo.RoleCreate).Btn_Sure);
  const { trouble } = game.player;
  trouble.hold(lumo.ConfigProto.PRO_REQ_ROLECREATE);
  await game.tap(button, { hold: 50, wait: 450 });
  trouble.release(lumo.ConfigProto.PRO_REQ_ROLECREATE);
  await game.until(() => lumo.UpManager.CurrentPanel instanceof lumo.SecretaryCreateView);
  await game.tap(button, { hold: 50, wait: 50 });
  expect(game.view(lumo.SecretaryCreateView).hasEnterCreate).toBe(false);
});
