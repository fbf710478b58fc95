import { Component } from '../../engine/kit/Component.ts';
import { lumo } from '../../lumo.ts';

/** Stands still where an effect wants a property line that tells nothing. */
export class EffChangeList extends Component {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('effects', 'items/EffPropertyLabelSkin');
  }

  SetData(_record?: unknown): void {}

  play(): void {}

  SpeedEffect(): void {}
}
