import { expect } from 'vitest';
import { journey } from '../support/journey.ts';

journey('a finger scrolls a list, and a tap closes its view', async ({ game }) => {
  const { player, page, faults } = await game.visit({ view: 'WidgetsView' });
  const y = (part: string) => page.evaluate((name) => globalThis.lumoTest?.rect('WidgetsView', name)?.y, part);

  await player.see('WidgetsView.uList.3');
  const before = (await y('uList.3'))!;
  await player.drag('WidgetsView.uList.3', 'WidgetsView.uList.1');
  await expect.poll(() => y('uList.3')).toBeLessThan(before - 100);

  await player.tap('PopUpComponent.m_pCloseBtn');
  expect(faults).toEqual([]);
  await expect.poll(() => y('uList')).toBeUndefined();
});
