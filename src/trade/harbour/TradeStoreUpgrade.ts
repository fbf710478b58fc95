/*
 * Shows what the next warehouse level brings and costs, and buys it for silver or gold. A tap
 * leads through the money check to enlarge, which raises the level in TradeData at once and sends
 * the request, while the panel closes without waiting for the answer. The warehouse tab follows
 * through the refresh command, both when the level rises and when it is taken back.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyManager } from '../../core/MoneyManager.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { Utils } from '../../core/Utils.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { isWaiting, request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { TradeCommand } from '../TradeCommand.ts';
import { TradeData } from '../TradeData.ts';

const TEXT = { cost: 104335, or: 104336, noUpkeep: 106311, enlarged: 106357, prompt: 106358 };
const figure = (amount: number): string => Utils.ConvertNumberCommon(amount);

/** Raises the warehouse by a level, for silver or gold. */
export class TradeStoreUpgrade extends BasePanel {
  declare lblLevels: Label;
  declare Lbl_CurCost: Rich;
  declare Lbl_CurVolume: Rich;
  declare Rich_UpCost: Rich;
  declare Btn_Silver: ComButton;
  declare Btn_Gold: ComButton;

  constructor() {
    super();
    this.initApp('trade/PortInfo/TradeStroreUpgradeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const level = TradeData.store_level;
    // Both rows must exist, so the panel is meant for a warehouse below its highest level.
    const [now, next] = [Config.TradeWarehouse[level], Config.TradeWarehouse[level + 1]];
    // Shows the present figure and the difference, not the new total: a capacity of 100 that
    // becomes 250 reads as 100 +150.
    const rise = (column: 'UpkeepCost' | 'Capacity', present = figure(now[column])): string =>
      `<color=#a9551d>${present}</color> <color=#46af00>+${figure(next[column] - now[column])}</color>`;
    this.lblLevels.text = text('harbour.levels', level, level + 1);
    // Passing undefined lets the default figure stand; an upkeep of 0 is put in words instead.
    this.Lbl_CurCost.text = rise('UpkeepCost', now.UpkeepCost ? undefined : text(TEXT.noUpkeep));
    this.Lbl_CurVolume.text = rise('Capacity');

    const [silver, gold] = [Utils.getRichSilver(), Utils.getRichGold2Cost(MoneyEvent.UpgradeWarehouse)];
    const prices = silver + figure(next.NeedSilver) + text(TEXT.or) + gold + figure(next.NeedGold);
    this.Rich_UpCost.text = `<color=#354970>${text(TEXT.cost)}</color><color=#286892>${prices}</color>`;
    this.tap(this.Btn_Silver, () => this.pay(MoneyTypeConfig.MTC_SILVER, next.NeedSilver, silver));
    this.tap(this.Btn_Gold, () => this.pay(MoneyTypeConfig.MTC_GOLD, next.NeedGold, gold));
  }

  private pay(money: number, amount: number, icon: string): void {
    // An upgrade still waiting for its answer blocks the next, so a second tap can neither ask nor
    // pay again.
    if (isWaiting(ConfigProto.GReqTradeUpgradeStorehouse)) return;
    const paid = (): void => {
      enlarge(money);
      lumo.UpManager.history();
    };
    MoneyManager.MoneyCheck(money, amount, MoneyEvent.UpgradeWarehouse, paid, rich(TEXT.prompt, markup(icon), amount));
  }
}

/** The new room shows at once, and goes again if the server says no. */
function enlarge(money_type: number): void {
  // Read once, before the change. Both directions then set a fixed level, from 1 to 2 and back to
  // 1, so repeating either does not count twice.
  const level = TradeData.store_level;
  const show = (shown: number): void => {
    TradeData.store_level = shown;
    // The warehouse tab reads its free room anew on this command.
    notify(TradeCommand.REFRESH_TRADE_STORE_DETAIL);
  };
  request(
    ConfigProto.GReqTradeUpgradeStorehouse,
    { money_type },
    {
      change() {
        show(level + 1);
        // The change hands back its own undoing, for a request that is refused.
        return () => show(level);
      },
      toldBy: [ConfigProto.GReqTradeStorehouse],
      answered: () => lumo.MessageTip.AddMessageInfo2Tag(TEXT.enlarged),
      reads: TradeData.load,
    },
  );
}
