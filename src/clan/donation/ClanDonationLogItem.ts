/*
 * Turns one log entry into a coloured sentence with icon and date. dataChanged sorts the entry
 * into cash, car or item and uses that choice for both words and icon. Names and goods are wrapped
 * in colour tags, so the finished line is rich text.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { ClanDonationLogType } from '../../core/shared/clanTypes.ts';
import { rich, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanLogEntry } from '../../net/messages.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { figure } from '../economy/shown.ts';

const TEXT = { gave: 300804, goods: 300806, got: 300810, from: 300811, cars: 119500, items: 900000 };
/** Ids from here on are items, those below cars. */
const FIRST_ITEM = 100;

export type LogLine = ClanLogEntry & { log_type: ClanDonationLogType };

/**
 * Escaped, because a nick with tags in it would otherwise be read as markup; a null nick becomes
 * an empty name.
 */
const name = (nick: string | null): string => `<color=#1F78C1>${lumo.Utils.escapeRich(nick ?? '')}</color>`;
const goods = (words: string): string => `<color=#B06000>${words}</color>`;

/** A line of the logs of donations and of the warehouse. */
export class ClanDonationLogItem extends ListItemRenderer<LogLine> {
  declare icon: ItemIcon;
  declare lblLine: Rich;
  declare lblDate: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('ClanFunction', 'ClanDonationLogItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { log_type, operator_nick, receiver_nick, item_id, number, time } = this.data;
    const isCash = log_type === ClanDonationLogType.LOG_TYPE_GOLD;
    // May be true for a cash entry too, which changes nothing: isCash is asked first wherever
    // isCar counts.
    const isCar = item_id < FIRST_ITEM;
    // Item 205 with number 3 is named by text 900205 and followed by ×3; a single piece shows no
    // count.
    const what = isCash
      ? figure(number)
      : rich(TEXT.goods, text((isCar ? TEXT.cars : TEXT.items) + item_id)) + (number > 1 ? ` ×${number}` : '');
    // An allotment names the receiver first, then the operator; the other kinds name only the
    // operator.
    const deed =
      log_type === ClanDonationLogType.LOG_TYPE_ALLOT
        ? [name(receiver_nick), text(TEXT.got), name(operator_nick), text(TEXT.from)]
        : [name(operator_nick), text(TEXT.gave)];
    this.lblLine.text = [...deed, goods(what)].join(' ');
    this.lblDate.text = lumo.Utils.dateFormat('yyyy-MM-dd', time);
    if (isCash) this.icon.setItemId(lumo.MoneyTypeConfig.MTC_CASH, ActivityRewardType.Coin);
    else this.icon.setItemId(item_id, isCar ? ActivityRewardType.Car : undefined);
  }
}
