import type { Stop } from '../../core/chores.ts';
import { AppConfig } from '../../core/platform/AppConfig.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { secondsToNextChange } from './shown.ts';

/** A page of things that expire: it draws itself again whenever a time that it shows has changed. */
export abstract class ExpiringList<Data = unknown> extends BasePanel<Data> {
  private stopWaiting?: Stop;

  protected abstract rebuild(): void;

  protected rebuildInTime(things: readonly { expire_time: number }[]): void {
    this.stopWaiting?.();
    const first = Math.min(AppConfig.TIME_FOREVER, ...things.map(({ expire_time }) => expire_time));
    if (first === AppConfig.TIME_FOREVER) return;
    this.stopWaiting = this.after(1000 * secondsToNextChange(first - lumo.Utils.getServerTime()), this.rebuild);
  }
}
