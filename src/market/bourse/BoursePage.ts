import type { Stop } from '../../core/chores.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { BourseData } from './BourseData.ts';

const POLL = 10_000;

/** A tab of the bourse that keeps itself up to date for as long as it is the chosen one. */
export abstract class BoursePage extends BasePanel {
  private stopPolling: Stop | null = null;
  private isResting = false;

  protected abstract poll(): void;

  /** Its tab has been chosen again. */
  protected abstract catchUp(): void;

  override onCreate(): void {
    super.onCreate();
    this.stopPolling = this.every(POLL, this.poll);
  }

  override onGotoOther(): void {
    this.stopPolling?.();
    this.isResting = true;
  }

  override onrefresh(): void {
    BourseData.checkIsShowRedSpot();
    if (!this.isResting) return;
    this.isResting = false;
    this.stopPolling = this.every(POLL, this.poll);
    this.catchUp();
  }
}
