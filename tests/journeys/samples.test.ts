/*
 * Checks that an address can open a sample view, and that the samples stay out of the production
 * client. The first part compares the page with the practice world, and the second builds both
 * clients and searches their scripts.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { buildClient } from '../../tools/build.ts';
import { journey } from '../support/journey.ts';

journey('an address shows a sample in the world that it arranges', async ({ game }) => {
  const { player, page, faults } = await game.visit({ view: 'MenuPanel.rich', language: 'en' });
  await player.see('MenuPanel');
  await player.read('ToolBarPanel', /Staff/);
  expect(await page.evaluate('lumo.RoleData.Nick')).toMatch(/^[A-Z]/);
  expect(await page.evaluate('lumo.RoleData.Gold')).toBeGreaterThan(987_654_321);
  // The sample's riches belong to its own world; the tycoon of the practice world must not have
  // received them.
  expect(game.practice.world.find('tycoon')!.role.gold).toBeLessThan(987_654_321);
  expect(faults).toEqual([]);
});

test('players get no samples', async () => {
  const holdsSamples = async (mode: 'test' | 'production'): Promise<boolean> => {
    const folder = await buildClient(mode);
    const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.js'));
    return files.some((file) => /MenuPanel\.rich|lumoSamples/.test(readFileSync(`${folder}/${file}`, 'utf8')));
  };
  // The test build guards the search itself: if the marker words changed, it would give false and
  // fail here.
  expect([await holdsSamples('test'), await holdsSamples('production')]).toEqual([true, false]);
});
