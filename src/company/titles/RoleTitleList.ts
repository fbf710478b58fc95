import { Config } from '../../core/tables/Config.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { offerHelp } from '../helpBubble.tsx';
import { type TitleEntry, titleEntries, totalAddition } from './titleEntries.ts';

/** Every title, how it is earned, and what the held ones add to the shops' sales. */
export class RoleTitleList extends BasePanel {
  declare titles: ListBox<TitleEntry>;
  declare total: Meter;
  declare btnTip: Group;
  declare grpTip: Group;

  private cancelExpiry?: () => void;

  constructor(data?: unknown) {
    super(data);
    this.initApp('role/RoleTitleList');
  }

  override onCreate(): void {
    super.onCreate();
    offerHelp(this);
    this.total.labelFunction = (value, limit) => `${value / 10}%/${limit / 10}%`;
    this.hear(lumo.RoleCommand.RoleTitleListRefresh, this.onrefresh);
    this.onrefresh();
    lumo.RoleModule.getRoleTitleList();
  }

  override onrefresh(): void {
    const entries = titleEntries();
    const limit = Config.CompanyLevel[lumo.RoleData.CompanyLevel]?.RoleTitleAdditionLimit ?? 0;
    this.titles.items = entries;
    this.total.progress = [Math.min(totalAddition(entries), limit), limit];

    this.cancelExpiry?.();
    const { TIME_FOREVER } = lumo.AppConfig;
    const soonest = Math.min(...entries.map(({ remainTime }) => remainTime || TIME_FOREVER));
    if (soonest < TIME_FOREVER) this.cancelExpiry = this.after(soonest * 1000, this.onrefresh);
  }
}
