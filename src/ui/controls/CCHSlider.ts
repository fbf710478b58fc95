import { HSlider } from '../../engine/kit/Slider.ts';

/** Lets its skin go when it leaves the stage. */
export class CCHSlider extends HSlider {
  protected override onLeaveStage(): void {
    super.onLeaveStage();
    this.skinName = '';
  }
}
