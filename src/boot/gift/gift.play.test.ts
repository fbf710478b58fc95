/*
 * Plays the redeeming of gift codes through the real windows, from typing a code to the goods
 * shown. Each test starts its own game, and redeem leads it to the point where the outcome can be
 * read.
 */
import { expect, test, vi } from 'vitest';
import { play, type Playing } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

async function redeem(game: Playing, code: string) {
  // The window stays open after a code, so a second call goes on in the same one.
  if (!game.shows(lumo.ExchangeCodeView)) await game.open(lumo.SettingCommand.EXCHANGE_CODE);
  const view = game.view(lumo.ExchangeCodeView);
  await game.type(view.label_code, code);
  await game.tap(view.cb_exchange_btn);
  return view;
}

test('a gift code pays once', async () => {
  const game = await play();
  const gold = lumo.RoleData.Gold;
  // The spaces are trimmed by the view; lower case counts as the same code, as the refusal of LUMO
  // below shows.
  const view = await redeem(game, ' lumo ');
  expect(game.read()).toContain(text(356));
  await game.close();
  expect(view.label_code.text).toBe('');

  await redeem(game, 'LUMO');
  expect(game.toasts).toContain(text('refused.giftCodeUsed'));
  // The client's gold and the server's must both have grown by 20, once and not twice.
  expect([lumo.RoleData.Gold, game.player.role.gold]).toEqual([gold + 20, gold + 20]);
});

test('an empty code is not sent', async () => {
  const game = await play();
  await redeem(game, ' ');
  expect(game.toasts).toEqual([text(353)]);
  expect(game.requests).not.toContain('GReqUseRedeemCode');
});

test('a double tap asks once, and the gift is shown although its window has closed', async () => {
  const game = await play();
  game.hold('GReqUseRedeemCode');
  const view = await redeem(game, 'LUMO');
  // The first request is still held back here, so this tap meets one under way.
  await game.tap(view.cb_exchange_btn);
  await game.close();
  await game.release('GReqUseRedeemCode');
  expect(game.requests.filter((name) => name === 'GReqUseRedeemCode')).toHaveLength(1);
  expect(game.shows(lumo.GoodsGetView)).toBe(true);
});

test.each([
  { room: 1, tip: 357, button: 359 },
  { room: 2, tip: 356, button: 358 },
])('with room for $room, two gifts are where text $tip says', async ({ room, tip, button }) => {
  const game = await play();
  // The limit is set relative to what the bag holds, which leaves exactly the wanted room.
  vi.spyOn(lumo.BagData, 'GetItemLimit').mockReturnValue(lumo.BagData.GetItemCount() + room);
  await redeem(game, 'LUMO');
  const view = game.view(lumo.GoodsGetView);
  expect([view.lbl_get_tip.text, view.cb_goto_btn.text]).toEqual([text(tip), text(button)]);
});
