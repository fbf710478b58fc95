/*
 * Draws a fruit machine win as one coloured line: server and nick, the words for winning, then the
 * prize. The skin, the time label and the tap on the card come from the parent class; only the
 * filling of the row differs.
 */
import type { FruitMachineLogBean } from '../../../data/schema/messages.d.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { LuckyRollerLogItem } from './LuckyRollerLogItem.ts';

const TEXT = { won: 744109, prizeNames: 744737, gold: 710013, amount: 710004 };
const FROM_THE_POOL = 0;

const coloured = (colour: string, words: string): string => `<color=${colour}>${lumo.Utils.escapeRich(words)}</color>`;

/** A win at the fruit machine, which all servers share. */
export class FruitRollerLogItem extends LuckyRollerLogItem<FruitMachineLogBean> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, id, num, time, nick, server_name } = this.data;
    // From the pool, `id` is a prize number, not an item: 2 reads text 744739 as the prize's name,
    // and the icon shows gold.
    const isGold = type === FROM_THE_POOL;
    const prize = isGold
      ? `${text(TEXT.prizeNames + id)} ${lumo.Utils.ConvertNumberCommon(num)}${text(TEXT.gold)}`
      : text(TEXT.amount, lumo.IconHelper.getItemName(id), num);
    // The shared skin starts the other way round, with these shown and `lbl_record` hidden.
    this.NickLabel.visible = this.Info.visible = this.RewardLabel.visible = false;
    this.lbl_record.visible = true;
    this.icon.setItemId(isGold ? lumo.MoneyTypeConfig.MTC_GOLD : id, isGold ? lumo.ActivityRewardType.Coin : undefined);
    this.showTime(time);
    this.lbl_record.text = [
      coloured('#1CA112', [server_name, nick].filter(Boolean).join(' ')),
      coloured('#32587D', text(TEXT.won)),
      coloured('#D16C70', prize),
    ].join(' ');
  }
}
