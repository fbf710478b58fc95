import type { Lumo } from '../../src/lumo.generated.ts';
import type { Player } from './player.ts';

declare const lumo: Lumo;

/** From the main screen over the business button to one of its entries, found by name as the guide finds it. */
export async function launch(player: Player, entry: string): Promise<void> {
  const { page } = player;
  await player.tap('ToolBarPanel.BusinessBtn');
  await player.see('BusinessView.InfoList');
  await page.evaluate((name) => {
    // It scrolls there.
    (lumo.UpManager.CurrentPanel as InstanceType<Lumo['BusinessView']>).getGuideNode({ Param: name as never });
  }, entry);
  await player.tap(`${entry}.IconGroup`);
}
