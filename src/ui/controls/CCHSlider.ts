import { HSlider } from '../../engine/kit/Slider.ts';

/** Follows the finger at once, wherever on the track it was pressed. */
export class CCHSlider extends HSlider {
  protected override onLeaveStage(): void {
    super.onLeaveStage();
    this.skinName = '';
  }
}
