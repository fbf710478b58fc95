import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { letGo } from '../../net/holds.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { ClaimScene } from '../claim/ClaimScene.ts';

/** Somebody who stands there until the player answers his greeting, and then leaves a gift and goes. */
export abstract class Visitor extends ClaimScene<{ meet_time: number }> {
  declare grp_main: Group;
  declare btn_expel: ComButton;
  declare label_tip: Label;

  constructor(
    skin: string,
    protected readonly meetTime: number,
  ) {
    super({ skin, taps: 'buttonsOnly' });
  }

  override SetData(): void {
    const [waits, ...leaves] = this.figures();
    this.playAct(waits);
    this.tap(this.btn_expel, () => this.clickFight(leaves));
  }

  /** Waiting first, then all that follows on the tap. */
  protected abstract figures(): EImageSprite[];

  /** The answer is not waited for: he goes anyway. */
  protected abstract claim(): void;

  private clickFight(leaves: readonly EImageSprite[]): void {
    this.claim();
    this.btn_expel.visible = this.label_tip.visible = false;
    this.play(leaves);
  }

  private play([next, ...rest]: readonly EImageSprite[]): void {
    if (next) this.playAct(next, () => this.play(rest));
    else this.fadeAway();
  }

  protected override beforeClose(): void {
    letGo('items', 'coins');
  }
}
