import { Button } from '../../engine/kit/Button.ts';
import { RadioButton } from '../../engine/kit/RadioButton.ts';

/** The game's buttons answer a press by their size, not by another picture. */
export class CCButton extends Button {
  protected override onPress(): void {}
}

export class CCRadioButton extends RadioButton {
  protected override onLeaveStage(): void {
    this.skinName = '';
    super.onLeaveStage();
  }
}
