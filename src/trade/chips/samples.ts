/*
 * Sets up named states of the chip trade panels, each with a way to open the panel and, where
 * needed, a change made to the player's data first. The record panel has no command of its own
 * here: its samples open the trade centre and then switch tab.
 */
import { requestId } from '../../../practice/rule.ts';
import { chipLedger } from '../../../practice/trade/chips.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { AppConfig } from '../../core/platform/AppConfig.ts';
import { lumo } from '../../lumo.ts';

const market = (game: Visitor) => game.open(lumo.TradeCenterCommand.TRADE_CENTER);

async function records(game: Visitor): Promise<void> {
  await market(game);
  // The centre has to be open by now, since the tab panel is read from the manager at this moment;
  // with no such panel the call is skipped without an error.
  lumo.UpManager.currentTagPanal?.selectTab(1);
}

export const samples: Samples = {
  ChipTradeView: { like: 'tycoon', open: market },
  'ChipTradeView.empty': {
    like: 'tycoon',
    open: (game) => game.open(lumo.TradeCenterCommand.TRADE_CENTER, { drawType: 33, chipType: 7 }),
  },
  TradeRecordView: { like: 'tycoon', open: records },
  'TradeRecordView.empty': {
    like: 'tycoon',
    // The void keeps the arrow from returning the new empty array.
    arrange: (player) => void (chipLedger(player).records = []),
    open: records,
  },
  'TradeRecordView.missing': {
    like: 'tycoon',
    arrange: (player) => player.trouble.failNext(requestId('GReqChipScanRecord'), 10001),
    async open(game) {
      await records(game);
      await game.wait(2500);
    },
    allow: { aged: { AskAgain: 'What the tour has refused is refused once more here.' } },
  },
  PendingOrderView: {
    like: 'tycoon',
    open: (game) =>
      game.open(lumo.TradeCenterCommand.PENDING_ORDER, { item_id: 301, expire_time: AppConfig.TIME_FOREVER }),
  },
};
