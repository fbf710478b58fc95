import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import { markup, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { Celebration } from '../Celebration.ts';

/** Her own texts follow each of these by her type. */
const BEFORE = { name: 726440, character: 726450, feature: 726460, skill: 726470 };
const CAPTION = { name: 111931, character: 111932, feature: 111934 };
const FRAME = 1000 / 60;

/** A new secretary's card swells up and is stamped. It waits for a tap. */
export class EffectIslandEmploySecretary extends Celebration<number> {
  declare card: Group;
  declare imgCard: Image;
  declare stamp: Group;
  declare lblName: Rich;
  declare lblCharacter: Rich;
  declare lblFeature: Rich;
  declare lblSkill: Label;
  declare lblGoOn: Label;

  constructor() {
    super({ skin: 'island/EffectIslandEmploySecretarySkin', taps: 'onceSettled' });
  }

  override SetData(type: number): void {
    const line = (what: keyof typeof CAPTION): string =>
      String(markup`${text(CAPTION[what])}<color=#635b5c>${text(BEFORE[what] + type)}</color>`);
    this.imgCard.source = lumo.Utils.stringFormat('SecretaryEmployType_%d_png', type);
    this.lblName.text = line('name');
    this.lblCharacter.text = line('character');
    this.lblFeature.text = line('feature');
    this.lblSkill.text = text(BEFORE.skill + type);
  }

  override StartEffect(): void {
    super.StartEffect();
    NTweenAction.create(this.card).set().scaleTo(1).alphaTo(0).next(22).scaleTo(100).alphaTo(1).play();
    this.after(16 * FRAME, () => lumo.Sound.play('EmploySec1'));
    NTweenAction.create(this.stamp)
      .set()
      .alphaTo(0)
      .scaleTo(300)
      .wait(22)
      .next(28)
      .alphaTo(1)
      .next(35)
      .offsetTo(-80, 0)
      .scaleTo(270)
      .next(40)
      .scaleTo(100)
      .play(() => {
        lumo.Sound.play('EmploySec2');
        this.lblGoOn.visible = true;
        this.settle();
      });
  }
}
