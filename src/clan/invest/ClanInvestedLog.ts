/*
 * Turns the clan's investment events into a dated log. The panel shows the entries held in
 * lumo.ClanInfo.InvestLogList at once, asks for newer ones and shows the list again when the
 * refresh event comes. Each row looks its event up in LINES, which names the text and the values
 * to put into it.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ClanInvestEventType } from '../../core/shared/clanTypes.ts';
import { rich } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { ClanInvestmentEvent } from '../../net/messages.ts';
import { isWaiting } from '../../net/request.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { figure } from '../economy/shown.ts';

type Value = 'president' | 'nick' | 'share' | 'cash' | 'dividend';

/**
 * The order of the values is the order in which they are passed to the text, so it has to match
 * the text's placeholders. A Buying event, for example, passes president, nick, share and cash to
 * 360301.
 */
const LINES: Record<number, [line: number, ...values: Value[]] | undefined> = {
  [ClanInvestEventType.Buying]: [360301, 'president', 'nick', 'share', 'cash'],
  [ClanInvestEventType.TakeInvest]: [360302, 'president', 'nick', 'cash'],
  [ClanInvestEventType.Dividend]: [360303, 'nick', 'dividend'],
  [ClanInvestEventType.refuseInvest]: [360304, 'nick', 'president'],
  [ClanInvestEventType.ExitClan]: [360305, 'nick', 'cash'],
  [ClanInvestEventType.CancelInvest]: [360306, 'president', 'nick'],
  [ClanInvestEventType.Fire]: [360307, 'nick'],
};

/** What has become of the clan's offers and investments. The list beside it has asked for this, but may not have heard. */
export class ClanInvestedLog extends BasePanel {
  declare log: ListBox<ClanInvestmentEvent>;

  constructor() {
    super();
    this.initApp('clanInvest/ClanInvestLogSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.log.rowClass = ClanInvestedLogItem;
    // The event is tied to show and not to onrefresh, which sends a request each time: otherwise
    // every refresh would ask for another.
    this.hear(lumo.ClanCommand.refresh_ClanInvestedLog, this.show);
    this.onrefresh();
  }

  override onrefresh(): void {
    this.show();
    // What the list waits for may yet fail, and only the list would say so.
    if (isWaiting(ConfigProto.GReqClanMemberInvestmentLogList)) lumo.ClanMudule.req_log_time = undefined;
    lumo.ClanMudule.GReqClanMemberInvestmentLogList();
  }

  private show(): void {
    this.log.items = lumo.ClanInfo.InvestLogList;
  }
}

export class ClanInvestedLogItem extends ListItemRenderer<ClanInvestmentEvent> {
  declare lblTime: Label;
  declare lblLine: Rich;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clanInvest', 'ClanInvestedLogItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { time, event, nick, share, cash, dividend } = this.data;
    // The name comes from the clan's present data, not from the event.
    const president = lumo.ClanInfo.PresidentNick ?? '';
    const values = {
      president,
      nick: nick ?? '',
      share: figure(share),
      cash: figure(cash),
      dividend: figure(dividend),
    };
    // An event without an entry in LINES leaves line undefined, and the row then shows its time
    // beside an empty text.
    const [line, ...names] = LINES[event] ?? [];
    this.lblTime.text = lumo.Utils.dateFormat('yyyy-MM-dd hh:mm:ss', time);
    this.lblLine.text = line ? rich(line, ...names.map((name) => values[name])) : '';
  }
}
