import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { MoneyKind } from './RoleMoneyInfoItem.ts';

const KINDS: MoneyKind[] = [
  { money: MoneyTypeConfig.MTC_BINDING_GOLD, texts: 91000, ways: 4, ground: 0xff9f4a },
  {
    money: MoneyTypeConfig.MTC_GOLD,
    texts: 92000,
    ways: 3,
    ground: 0xffbe33,
    links: { 92401: () => notify(lumo.MallCommand.MALL_RECHARGE) },
  },
  { money: MoneyTypeConfig.MTC_SILVER, texts: 93000, ways: 4, ground: 0x8db4dc },
  {
    money: MoneyTypeConfig.MTC_CASH,
    texts: 94000,
    ways: 4,
    ground: 0x56cf96,
    links: {
      94402: () => notify(lumo.StockCommand.StockListAll),
      94403: () => notify(lumo.TradeCommand.TRADE_MAP),
      94404: () => notify(lumo.BankCommand.LOAN_PANEL),
    },
  },
  { money: MoneyTypeConfig.MTC_ADVANCE, texts: 95000, ways: 4, ground: 0xa98af0 },
];

/** Each kind of money: how much of it the player has, what it is for, and where more is to be had. */
export class RoleMoneyInfo extends BasePanel {
  declare kinds: ListBox<MoneyKind>;

  constructor(data?: unknown) {
    super(data);
    this.initApp('role/MoneyInfoSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.kinds.list.virtual = false;
    this.hear(lumo.MenuCommand.UPDATEINFO, this.onrefresh);
    this.onrefresh();
  }

  /** The player may come back from a link with more. */
  override onrefresh(): void {
    this.kinds.items = KINDS;
  }
}
