/*
 * Plays a line of three texts as an entrance of less than a second. When the skin's parts arrive,
 * their resting look is saved and they are hidden; play then tweens each one to that look, and
 * SpeedEffect jumps to it from any point. setDatas comes first, since it takes on the skin that
 * holds the labels.
 */
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import type { ViewStates } from '../../core/utils/layout.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { TweenAction } from '../actions/TweenAction.ts';

/** A line of three texts: the first slides in, the others pop up behind it. */
export class EffThreeLabel extends CComponent {
  declare m_pFirstText: Label;
  declare m_pSecondText: Label;
  declare m_pThirdText: Label;

  private m_pStateMap: ViewStates = {};
  /** Where the first text belongs. */
  private firstX = 0;

  protected override usualSkin(): AnySkin {
    return lumo.EffThreeLabelSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Saved before the lines below move and hide the texts, or SpeedEffect would bring back the
    // hidden look.
    lumo.Utils.saveViewState(this.m_pStateMap, this, true);
    this.firstX = this.m_pFirstText.x;
    this.m_pFirstText.x = 400;
    for (const text of [this.m_pFirstText, this.m_pSecondText, this.m_pThirdText]) text.alpha = 0;
  }

  setDatas(first: string, second: string, third: string): void {
    this.takeUsualSkin();
    this.m_pFirstText.text = first;
    this.m_pSecondText.text = second;
    this.m_pThirdText.text = third;
  }

  /** The delay is in frames at 24 a second. */
  play(delay = 0): void {
    const first = TweenAction.create(this.m_pFirstText, delay);
    // With the skin's x 20, y 30 and anchorY 20 this gives 28.8 and 14.4, so the slide overshoots
    // to -31.2 and comes back to 28.8.
    const { x, y } = toolPlace(this.m_pFirstText, this.firstX);
    first
      .fMoveTo(x - 60, y, 4)
      .alphaTo(0.75)
      .fMoveTo(x, y, 2)
      .alphaTo(1)
      .play();
    // Waits 7 frames, one more than the 4 + 2 of the first text's slide.
    TweenAction.create(this.m_pSecondText, delay).wait(7).next(2).scaleTo(1.42).alphaTo(1).next(2).scaleTo(1).play();
    const third = TweenAction.create(this.m_pThirdText, delay).wait(9).next(3).scaleTo(1.18).alphaTo(0.71);
    third.next(2).scaleTo(1).alphaTo(1).play();
  }

  SpeedEffect(): void {
    lumo.Utils.resetViewState(this.m_pStateMap, this, true);
  }
}

/** The text's place as the animation tool counts. */
function toolPlace({ anchorX, anchorY, y }: Label, x: number): { x: number; y: number } {
  return { x: (x - anchorX) * 1.44, y: (y - anchorY) * 1.44 };
}
