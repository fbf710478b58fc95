import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { percent } from '../model/figures.ts';

/** A share of a share, as "4%/8%". */
export class ClanProgress extends CComponent {
  declare meter: Meter;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'ClanProgressSkin');
  }

  /** Both in tenths of a percent. */
  setProgress(value: number, max: number): void {
    this.meter.progress = [value, max];
    this.meter.figure.text = `${percent(value / 10)}/${percent(max / 10)}`;
  }
}
