import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffTicks } from './StaffTicks.ts';

/** A list with ticks, and one button that acts on the ticked. */
export abstract class StaffTickList<Data = unknown> extends StaffTicks<Data> {
  declare Btn_Com: ComButton;

  protected abstract act(ticked: StaffModel[]): void;

  override onCreate(): void {
    super.onCreate();
    this.tapToAct(this.Btn_Com, (ticked) => this.act(ticked));
  }
}
