import { expect } from 'vitest';
import type { Lumo } from '../../src/lumo.generated.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: Lumo;

journey('the business button leads to the square, where a cup is claimed', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  await player.tap('ToolBarPanel.BusinessBtn');
  await player.see('BusinessView.InfoList');
  await page.waitForTimeout(600);
  await player.tap(
    await page.evaluate(() => {
      const launcher = lumo.UpManager.CurrentPanel as InstanceType<Lumo['BusinessView']>;
      return launcher.getGuideNode({ Param: 'Square' as never })!.localToGlobal(70, 70);
    }),
  );
  await player.tap('SquareView.AcceptBtn');
  await expect.poll(() => page.evaluate(() => lumo.SquareModule.GetCupCdTime(1))).toBeGreaterThan(0);
  await player.photograph('the square');
  expect(faults).toEqual([]);
});
