import { Language } from '../../core/Language.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { rich, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { MoneyLogEntry } from '../../net/messages.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';
import { MoneyLogDecoder } from './MoneyLogDecoder.ts';

const KIND_NAMES = 742321;
const TEXT = {
  balance: 742304,
  amounts: 742331,
  unknownReason: 742342,
  noBalance: 742343,
  reasons: 2000000,
  reasonsWithThing: 2100000,
};
const COST_COLOUR = 0xce6c6c;
/** Before this moment the server wrote down no balance of personal cash. */
const PERSONAL_BALANCES_SINCE = 1487358000;

/** The texts are written to follow an amount; here they stand alone. */
export const kindName = (kind: number): string =>
  text(KIND_NAMES + kind)
    .trim()
    .replace(/^./, (first) => first.toUpperCase());

export class RoleMoneyLogItem extends ListItemRenderer<MoneyLogEntry> {
  declare imgMoney: Image;
  declare richReason: Rich;
  declare lblTime: Label;
  declare lblAmount: Label;
  declare lblBalance: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('role', 'MoneyLogItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { Utils } = lumo;
    const { moneyType, time, cnt, residue } = this.data;
    const isGain = cnt >= 0;
    this.imgMoney.source = Utils.getCoinIconSrc(moneyType);
    this.richReason.text = reasonOf(this.data);
    this.lblTime.text = Utils.dateFormat('yyyy-MM-dd hh:mm', time);
    this.lblAmount.text = text(TEXT.amounts + moneyType, (isGain ? '+' : '') + Utils.ConvertNumberCommon(cnt));
    this.lblAmount.textColor = isGain ? colours.met : COST_COLOUR;
    const isUnknown = moneyType === MoneyTypeConfig.MTC_PERSONAL_CASH && time < PERSONAL_BALANCES_SINCE;
    const balance = isUnknown ? text(TEXT.noBalance) : Utils.ConvertNumberCommon(residue);
    this.lblBalance.text = text(TEXT.balance, kindName(moneyType)) + balance;
  }
}

function reasonOf({ event, sub_type }: MoneyLogEntry): string {
  const namesThing = sub_type && event !== MoneyEvent.ShopUpgrade && Language.IsExist(TEXT.reasonsWithThing + event);
  if (namesThing) return rich(TEXT.reasonsWithThing + event, MoneyLogDecoder.DecodeSingleParam(sub_type) ?? '');
  return Language.IsExist(TEXT.reasons + event) ? rich(TEXT.reasons + event) : rich(TEXT.unknownReason, event);
}
