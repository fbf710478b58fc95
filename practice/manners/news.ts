import { balances } from '../kit/purse.ts';
import type { Player } from '../Player.ts';
import { requestId } from '../rule.ts';

/** While the client waits for these, its state loads or its map changes. */
const BUSY = ['GReqItemsList', 'GReqScanStaff', 'GReqEnterMap', 'GReqLandList'].map(requestId);

/** Tells how things stand just when the client is busy. */
export function interrupt(player: Player, request: number): void {
  if (!BUSY.includes(request)) return;
  player.push('GResMoneyInfo', balances(player));
  player.push('GResPersonalCash', { personal_cash: player.role.personal_cash });
}
