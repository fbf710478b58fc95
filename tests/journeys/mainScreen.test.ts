import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { skipOpening } from '../../practice/task/opening.ts';
import type { lumo as Lumo } from '../../src/lumo.ts';
import { enterCompany, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: typeof Lumo;

interface Control {
  name: string;
  x: number;
  y: number;
}

/** Whatever on the two bars answers a tap and can be seen now, by the middle of it. */
const controls = (page: Page): Promise<Control[]> =>
  page.evaluate(() => {
    const bars = [lumo.GameMain.getMenuPanel(), lumo.GameMain.getToolBar()];
    const found: Control[] = [];
    for (const types of lumo.EventManager.getInstance().m_pEventLists.values()) {
      const target = types.get('touchTap')?.target as ReturnType<typeof lumo.GameMain.getToolBar>;
      if (!target?.stage) continue;
      let at: typeof target | null = target;
      const path: typeof bars = [];
      for (; at; at = at.parent) path.push(at);
      if (!path.some((object) => bars.includes(object)) || path.some((object) => !object!.visible)) continue;
      const { x, y, width, height } = target.globalBounds;
      const member = path.flatMap((object) =>
        Object.entries(object!).flatMap(([key, value]) => (value === target && key !== '_target' ? [key] : [])),
      );
      found.push({ name: member[0] ?? target.name, x: x + width / 2, y: y + height / 2 });
    }
    return found;
  });

/** Changes as soon as the game has said or shown something; a toast that fades is no news. */
function reaction(): string {
  const { MessageTip, UpManager, GameMain, SceneData } = lumo;
  const { m_imgArrow } = GameMain.getMenuPanel() as InstanceType<typeof lumo.MenuPanel>;
  const memory = globalThis as { lastToast?: number };
  memory.lastToast = MessageTip.m_pQueue.at(-1)?.hashCode ?? memory.lastToast;
  return [memory.lastToast, UpManager.CurrentPanel?.hashCode, m_imgArrow.source, SceneData.MapType].join();
}

journey('every control of the main screen opens something or says why not', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  await player.photograph('main screen');
  const all = await controls(page);
  expect(all.length).toBeGreaterThan(25);
  // These come last: the arrow hides the activities, and the task strip starts a guide that closes popups on its way.
  const last = ['m_gpArrow', 'groupInfo'];
  all.sort((a, b) => last.indexOf(a.name) - last.indexOf(b.name));
  const silent: string[] = [];
  for (const { name, x, y } of all) {
    const before = await page.evaluate(reaction);
    await page.mouse.move(x, y);
    await page.mouse.down();
    await player.frames(1);
    await page.mouse.up();
    const now = expect.poll(() => page.evaluate(reaction), { timeout: 20_000 });
    await now.not.toBe(before).catch(() => silent.push(name));
    // After a word there may come a window, too.
    await player.caughtUp();
    await page.evaluate(() => lumo.UpManager.closeAll(false));
  }
  expect(silent).toEqual([]);
  expect(faults).toEqual([]);
});

journey('a double tap opens one window, although the page is busy with its first half', async ({ game }) => {
  const { page, player } = await enterCompany(game);
  await player.caughtUp();
  const shop = (await page.evaluate(() => lumoTest!.rect('ToolBarPanel', 'ShopBtn')))!;
  await page.mouse.move(shop.x + shop.width / 2, shop.y + shop.height / 2);
  await page.evaluate(() => {
    const work = (): void => {
      const end = performance.now() + 400;
      while (performance.now() < end);
    };
    addEventListener('pointerup', work, { once: true });
  });
  const { mouse } = page;
  await Promise.all([mouse.down(), mouse.up(), mouse.down(), mouse.up()]);
  await page.waitForFunction(() => lumo.UpManager.CurrentPanel);
  await player.frames(60);
  expect(await page.evaluate(() => lumo.UpManager.CurrentPanel === null)).toBe(false);
});

journey('a young company has fewer buttons, and finishes its first task', async ({ game }) => {
  const { page, player, account, faults } = await enterCompany(game, 'unattended');
  await player.photograph('main screen of a young company');
  const shown = await page.evaluate(() =>
    (lumo.GameMain.getToolBar() as InstanceType<typeof lumo.ToolBarPanel>).ToolBarMenu.children.map((b) => b.name),
  );
  expect(shown).toEqual(['CompanyBtn', 'ShopBtn', 'StaffBtn']);

  const staff = [1, 2].map((staff_id) => ({ staff_id, is_manager: false }));
  game.practice.control.set({ account, corners: { company: { staff } } });
  await page.evaluate(() => lumo.MainTaskModule.ReqTaskList());
  await player.read('TaskInfoToolBarView', /2\/2/);
  await player.photograph('main screen with a reward');
  await player.tap('TaskInfoToolBarView.imgState');
  await player.read('TaskInfoToolBarView', /购买1块土地/);
  await player.read('MenuPanel', /30,000|3万/);
  expect(faults).toEqual([]);
});

journey('the player begins anew as a guest, and finds the way back', async ({ game }) => {
  const visit = await enterCompany(game);
  const { page, player, account } = visit;
  const openId = (): Promise<string | null> => page.evaluate(() => localStorage.getItem('lumo.openid'));
  const switchAccount = async (): Promise<void> => {
    await page.evaluate(() => lumo.ApplicationFacade.sendNotification('ssecretary_main', { tabs: 3 }));
    await player.tap('PopTabView.SelectView.topGroup.3');
    await player.read('UIDialog', /再次切换即可回来/);
    await player.tap('UIDialog.btnOk');
    await player.see('LoadingUI.m_pLoginBtn');
  };
  await switchAccount();
  await expect.poll(openId).toMatch(/guest/);
  // As a guest who has come as far as a company.
  const guest = (await openId())!;
  game.practice.control.set({ account: guest, role: { rid: 99, nick: '新手商行', secretary_id: 1, head: 1 } });
  const { world } = game.practice;
  skipOpening(world.player(world.find(guest)!));
  await page.evaluate((id) => localStorage.setItem(`IsAgreeCb_${id}`, '1'), guest);
  await player.tap('LoadingUI.m_agreeCb');
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.read('MenuPanel', /新手商行/);

  await switchAccount();
  expect(await openId()).toBe(account);
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.read('MenuPanel', /晨光集团/);
});
