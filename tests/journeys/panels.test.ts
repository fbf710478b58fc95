import { expect } from 'vitest';
import type { lumo as Lumo } from '../../src/lumo.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: typeof Lumo;

journey('windows open, cover one another, ask, scroll and close under a finger', async ({ game }) => {
  const { page, player } = await enterCompany(game);
  const covered = (): Promise<number> => page.evaluate(() => lumo.UpManager.panelSize);

  await page.evaluate(() => void lumo.UpManager.tabView('部件', ['按钮', '长条'], ['ControlsView', 'BarsView']));
  await player.see('ControlsView');
  // The page has a title bar, for when it is shown alone: its roofs would stand before the tabs.
  await page.evaluate(() => {
    const { SelectView } = lumo.UpManager.CurrentPanel as InstanceType<typeof lumo.PopTabView>;
    lumo.PopUpComponent.getPopUpComponent(SelectView)!.visible = false;
  });
  await player.tap('PopTabView.y_TabBar.1');
  await player.see('BarsView');
  await player.gone('ControlsView');

  await page.evaluate(() => lumo.UpManager.popView(new lumo.WidgetsView(), '部件'));
  await player.see('WidgetsView');
  expect(await covered()).toBe(1);
  const scrolled = (): Promise<number> =>
    page.evaluate(() => (lumo.UpManager.CurrentPanel as InstanceType<typeof lumo.WidgetsView>).uScroller.scrollY);
  await player.drag({ x: 375, y: 1050 }, { x: 375, y: 800 });
  await expect.poll(scrolled).toBeGreaterThan(200);

  const answers = page.evaluate(
    () => new Promise<boolean[]>((done) => lumo.UpManager.dialog('要扩建这家店铺吗？', (ok) => done([ok]))),
  );
  await player.see('UIDialog');
  // A tap beside a question is no answer, also once it has been read.
  await page.waitForTimeout(player.glance);
  await player.tap({ x: 4, y: 1330 });
  await player.tap('UIDialog.btnOk');
  expect(await answers).toEqual([true]);

  await player.tap('PopUpComponent.m_pBackBtn');
  await player.see('BarsView');
  await player.tap({ x: 4, y: 1330 });
  await player.gone('BarsView');
  expect(await page.evaluate(() => lumo.UpManager.havePanel)).toBe(false);
});
