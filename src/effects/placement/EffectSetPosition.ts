/*
 * Shows an appointment by running the portrait and the title of Placement against a backing that
 * fades in and out.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import { type Placed, Placement } from './Placement.ts';

/** The player has appointed somebody. */
export class EffectSetPosition extends Placement<Placed> {
  constructor(private readonly title = '') {
    super('fromLevel25', 'office', 'Staff');
  }

  override SetData(placed: Placed): void {
    super.SetData(placed);
    this.lbl_title_fnt.text = this.title;
  }

  override StartEffect(): void {
    super.StartEffect();
    this.playAction();
  }

  private playAction(): void {
    this.playPortrait(162, { appeared: () => this.playVoice() });
    this.playTitle();
    // The backing is full at frame 10 and gone at 175, the frame at which the portrait is gone too
    // (162 + 13). The end of this chain closes the scene.
    const backing = NTweenAction.create(this.rect_bg).set().alphaTo(0).next(10).alphaTo(1);
    backing.wait(150).next(175).alphaTo(0).play(this.onClose, this);
  }
}
