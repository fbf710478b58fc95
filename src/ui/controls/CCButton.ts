import { Button } from '../../engine/kit/Button.ts';
import { RadioButton } from '../../engine/kit/RadioButton.ts';

/** The game's buttons answer a press by their size, not by another picture. */
export class CCButton extends Button {
  protected override onPress(): void {}

  protected override onLeaveStage(): void {
    this.cleanUp();
    super.onLeaveStage();
  }

  protected cleanUp(full = false): void {
    if (full) this.skinName = '';
  }
}

export class CCRadioButton extends RadioButton {
  protected override onLeaveStage(): void {
    this.skinName = '';
    super.onLeaveStage();
  }
}
