import { UIColorTypeStr } from '../../core/shared/uiStyles.ts';
import { lumo } from '../../lumo.ts';
import type { ConsortiumLog } from '../../net/messages.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { ConsortiumModule } from './ConsortiumModule.ts';
import { ownLine } from './records.ts';
import { ConsortiumEvent } from './terms.ts';

/** A page on which the player chooses an amount to part with, above the log of those who did so before. */
export abstract class ConsortiumLedger<Data = unknown> extends BasePanel<Data> {
  declare slider: SelectProgress;
  declare box: ListBox<ConsortiumLog>;

  /** The newest first. */
  log_data: readonly ConsortiumLog[] = [];
  private most?: number;

  /** What this page's log is about. */
  protected abstract readonly event: ConsortiumEvent;

  /** Fits the slider to what the player has now. */
  protected abstract setUp(): void;

  protected abstract showTip(): void;

  override onCreate(): void {
    super.onCreate();
    this.slider.canAutoChangeTipText(false);
    this.slider.addChangeCallBack(this.showTip, this);
    // A log may be the other page's: each takes the answer to its own request.
    this.hear(lumo.ConsortiumCommand.LOG_REFRESH, (log) => !log && this.setUp());
    this.onrefresh();
  }

  /** The player may come back with more to give, and what is known of storage and allowance may be yesterday's. */
  override onrefresh(): void {
    this.setUp();
    this.catchUp();
  }

  /** From 1 to the most; with nothing to give the slider holds 0. What is chosen stays until there is more or less. */
  protected setRange(most: number): void {
    if (most === this.most) return;
    this.most = most;
    const least = Math.min(1, most);
    this.slider.setStepValue(1);
    this.slider.initSlider(least, most, least);
  }

  protected setTip(coin: string, amount: number): void {
    this.slider.setTipText(coin + lumo.Utils.getColorStr(lumo.Utils.ConvertNumberCommon(amount), UIColorTypeStr.Blue));
  }

  protected addToLog(deed: Partial<ConsortiumLog>): void {
    this.showLog([ownLine({ ...deed, event: this.event }), ...this.log_data]);
  }

  /** The new balance follows the answer to a payment; by the time that this is answered it has come. */
  protected catchUp(): void {
    ConsortiumModule.GReqConsortiumInfoData().for(this, { shows: () => this.setUp() });
  }

  protected showLog(log: readonly ConsortiumLog[]): void {
    this.box.items = this.log_data = log;
  }
}
