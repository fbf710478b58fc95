import type { Lumo } from '../../src/lumo.generated.ts';
import type { Player } from './player.ts';

declare const lumo: Lumo;

/** From the main screen over the business button to one of its entries, found by name as the guide finds it. */
export async function launch(player: Player, entry: string): Promise<void> {
  const { page } = player;
  await player.tap('ToolBarPanel.BusinessBtn');
  await player.see('BusinessView.InfoList');
  await page.waitForTimeout(600);
  await player.tap(
    await page.evaluate((name) => {
      const launcher = lumo.UpManager.CurrentPanel as InstanceType<Lumo['BusinessView']>;
      return launcher.getGuideNode({ Param: name as never })!.localToGlobal(70, 70);
    }, entry),
  );
}
