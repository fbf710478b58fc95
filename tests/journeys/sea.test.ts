/*
 * Sends the fifth boat from its list row to harbour 9, which is reached by dragging the map, and
 * waits for its countdown. Harbours and rows are found by asking the open TradeMapView in the
 * page, so placeOf may be called only while that view is the current panel.
 */
import { expect } from 'vitest';
import type { Lumo } from '../../src/lumo.generated.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: Lumo;

journey('a laden boat is sent over the edge of the world, and followed there', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game, 'tycoon');
  /** Where a harbour, or the fifth boat's row, is on the screen. */
  const placeOf = (port = 0): Promise<{ x: number; y: number }> =>
    page.evaluate((id) => {
      const view = lumo.UpManager.CurrentPanel as InstanceType<Lumo['TradeMapView']>;
      // Port 0 means no harbour, so a call without a number gives the boat's row.
      return id ? view.portInView(id)!.centerPoint : view.getListBoatItem(5)!.getIconCenterPos();
    }, port);

  await player.tap('ToolBarPanel.TradeBtn');
  await player.read('TradeMapView', /巨鲸号/);
  await player.caughtUp();
  await player.tap(await placeOf());
  await player.tap('TradePortView.m_pButton');
  await player.see('TradeMapView.Btn_Cancel');
  // The port view must be gone first, as the drag and the next placeOf need the map on top.
  await player.gone('TradePortView');

  await player.drag({ x: 600, y: 480 }, { x: 300, y: 480 }, 30);
  // The map gets time to come to rest, or the position asked for next could be out of date when
  // tapped.
  await page.waitForTimeout(600);
  await player.tap(await placeOf(9));
  await player.read('PortTravelView', /驼铃港\s雨林港/);
  await player.tap('PortTravelView.m_pButton');
  await player.read('TradeMapView', /00:01:\d\d/);
  await player.photograph('under sail by the edge of the world');

  await player.tap('TradeMapView.Img_Back');
  await player.gone('TradeMapView');
  expect(faults).toEqual([]);
});
