import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { TouchEvent } from '../../engine/events.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { MoneyLogEntry } from '../../net/messages.ts';
import { isWaiting, request } from '../../net/request.ts';
import type { SelectTag } from '../../ui/filter/SelectTag.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { MoneyRadioBtn } from './MoneyRadioBtn.ts';
import { kindName } from './RoleMoneyLogItem.ts';

/** All kinds, then each of the moneys. */
const KINDS = MoneyTypeConfig.MTC_PERSONAL_CASH + 1;

/** Every change of the player's money, the newest first. */
export class RoleMoneyLog extends BasePanel {
  declare kinds: SelectTag;
  declare btnAll: MoneyRadioBtn;
  declare btnGains: MoneyRadioBtn;
  declare btnCosts: MoneyRadioBtn;
  declare records: ListBox<MoneyLogEntry>;

  private filter = { moneyType: -1, changeType: -1 };

  constructor(data?: unknown) {
    super(data);
    this.initApp('role/MoneyLogSkin');
  }

  private get changeButtons(): MoneyRadioBtn[] {
    return [this.btnAll, this.btnGains, this.btnCosts];
  }

  override onCreate(): void {
    super.onCreate();
    this.kinds.m_pMaxHeight = Infinity;
    this.kinds.dataSource = Array.from({ length: KINDS }, (_, kind) => ({ title: kindName(kind) }));
    this.kinds.addSelectListener(this, () => this.show(this.kinds.selectIndex, this.filter.changeType));
    for (const button of this.changeButtons) {
      this.tap(button, () => this.show(this.filter.moneyType, Number(button.name)), { spring: true });
    }
    this.listen(this, TouchEvent.TAP, () => (this.kinds.isShowContent = false));
    this.show(0, 0);
  }

  /** Behind another tab it may have missed what was earned and spent. */
  override onrefresh(isChosen = false): void {
    if (isChosen) this.load();
  }

  private show(moneyType: number, changeType: number): void {
    const isSame = moneyType === this.filter.moneyType && changeType === this.filter.changeType;
    // A filter whose first page never came may be chosen again.
    if (isSame && (this.records.items.length || isWaiting(ConfigProto.GReqMoneyLog))) return;
    this.filter = { moneyType, changeType };
    for (const button of this.changeButtons) button.currentState = Number(button.name) === changeType ? 'down' : 'up';
    this.load();
  }

  private load(): void {
    const { moneyType, changeType } = this.filter;
    // An answer names neither its filter nor its page, so only one is on its way at a time.
    this.records.pages((page, done, failed) =>
      request(ConfigProto.GReqMoneyLog, { moneyType, changeType, page }).for(this, {
        answered: ({ logs }) => done(logs),
        failed,
      }),
    );
  }
}
