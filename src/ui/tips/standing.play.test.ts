/*
 * Checks that a message which stays on screen overlaps no visible button. It starts a game, puts
 * the message up and compares its rectangle with those of the buttons in the menu layer, then with
 * those in the pop-up layer while the trade map is in its travel state. Both stage heights go
 * through the same steps.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { shown } from '../../../tests/support/play/looking.ts';
import { notify } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import { TradeMapState } from '../../trade/tradeTypes.ts';

/** Left, top, right and bottom on the stage. */
function bounds(object: DisplayObject): number[] {
  const [from, to] = [object.localToGlobal(0, 0), object.localToGlobal(object.width, object.height)];
  return [from.x, from.y, to.x, to.y];
}

test.each([1334, 1000])('what stands for a while covers no button, on a stage %i high', async (height) => {
  const game = await play({ like: 'tycoon' });
  await game.resize(height);
  const notice = lumo.MessageTip.stay('lineSilent');
  const covered = (layer: DisplayObject): string[] => {
    // Measured at each call, since the message may have been placed anew since the last one.
    const [left, top, right, bottom] = bounds(notice);
    const buttons = shown(layer).filter((part) => part instanceof lumo.CCButton || part instanceof lumo.ComButton);
    // With no buttons found, the check would pass without having compared anything.
    expect(buttons.length).toBeGreaterThan(0);
    const under = buttons.filter((button) => {
      const [x, y, toX, toY] = bounds(button);
      // Edges that merely touch do not count: a button that ends at x = 100 is clear of a message
      // that begins there.
      return x < right && toX > left && y < bottom && toY > top;
    });
    return under.map(({ name }) => name);
  };
  const { menuLevel, popUpLevel } = lumo.ApplicationMediator.app();
  expect(covered(menuLevel)).toEqual([]);
  // As on the map of a competition.
  notify(lumo.ToolBarCommand.ShowChatNotice, false);
  notice.place();
  expect(covered(menuLevel)).toEqual([]);
  await game.open(lumo.TradeCommand.TRADE_MAP, {});
  const view_data = { boat_id: 5, port_id: 22 };
  await game.open(lumo.TradeCommand.TRADE_MAP_SWITCH_STATE, { map_state: TradeMapState.TRAVEL, view_data });
  expect(covered(popUpLevel)).toEqual([]);
  notice.removeFromParent();
});
