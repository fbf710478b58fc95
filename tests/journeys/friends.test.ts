import { expect } from 'vitest';
import type { Lumo } from '../../src/lumo.generated.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import { launch } from '../support/launcher.ts';

declare const lumo: Lumo;

journey('the business button leads to the friends, where a recommended founder is asked', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  await launch(player, 'Friend');
  await player.tap('FriendsListView.ApplyBtn');
  await player.see('SearchFriendsItem.ApplyBtn');
  await page.waitForTimeout(600);
  await player.tap(
    await page.evaluate(() => {
      const search = lumo.UpManager.getTabContentView() as InstanceType<Lumo['SearchFriendsListView']>;
      return (search.content_list.rowAt(0) as InstanceType<Lumo['SearchFriendsItem']>).ApplyBtn.localToGlobal(60, 30);
    }),
  );
  const asked = () => page.evaluate(() => lumo.SocialData.SendedApplyList.length + lumo.SocialData.FriendsNum);
  await expect.poll(asked, { timeout: 20_000 }).toBe(1);
  await player.photograph('finding friends');
  expect(faults).toEqual([]);
});
