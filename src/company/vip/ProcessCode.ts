/*
 * Lists the player's VIP codes and runs the wait between two shares. Refreshing asks `RoleModule`
 * for the codes; the rows are drawn when a refresh, delete or timer event is heard. A share in a
 * row sends the timer event, and the countdown started here later sets `can_share_code` back to
 * true.
 */
import { Config } from '../../core/tables/Config.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { CodeRow } from './ProcessCodeItem.ts';

/** The VIP codes that the player has to give away. */
export class ProcessCode extends BasePanel {
  declare codes: ListBox<CodeRow>;

  /** Seconds until the next code may be shared. */
  private wait = 0;

  constructor(data?: unknown) {
    super(data);
    this.initApp('role/ProcessCodeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { RoleCommand, RoleModule } = lumo;
    this.hear(RoleCommand.ROLE_CODE_REFRESH, this.showCodes);
    this.hear(RoleCommand.ROLE_CODE_DELETE, this.showCodes);
    this.hear(RoleCommand.PROCESS_CODE_TIMER, () => this.countDown(Number(Config.System.Chat_Sentcode_Time?.Value)));
    // The flag lives in `RoleModule`, not in the panel, so it is set back here too in case the
    // countdown has not finished.
    this.atEnd(() => (RoleModule.can_share_code = true));
    this.onrefresh();
  }

  /** A payment may have brought another code since. */
  override onrefresh(): void {
    const { RoleCommand, RoleModule, RoleData } = lumo;
    RoleModule.RoleScanVipCodeRep();
    if (RoleData.RoleDetail) RoleData.RoleDetail.read_vip_code = 0;
    notify(RoleCommand.ROLE_VIP_POP);
  }

  private showCodes(): void {
    // Rows are fresh copies carrying the current wait, so each tick reaches every share button.
    this.codes.items = lumo.RoleModule.ProcessCode_list.map((code) => ({ ...code, state: this.wait }));
  }

  /**
   * Calls itself once a second: from 2 it shows 2, 1 and 0, then allows sharing. A missing setting
   * gives NaN, which is not above 0, and ends the wait at once.
   */
  private countDown(seconds: number): void {
    this.wait = seconds;
    this.showCodes();
    if (seconds > 0) this.after(1000, () => this.countDown(seconds - 1));
    else lumo.RoleModule.can_share_code = true;
  }
}
