import { markup, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { StampedPapers } from '../secretary/StampedPapers.ts';

/** Her own texts follow each of these by her type. */
const BEFORE = { name: 726440, character: 726450, feature: 726460, skill: 726470 };
const CAPTION = { name: 111931, character: 111932, feature: 111934 };

/** A new secretary's card swells up and is stamped. It waits for a tap. */
export class EffectIslandEmploySecretary extends StampedPapers<number> {
  declare card: Group;
  declare imgCard: Image;
  declare stamp: Group;
  declare lblName: Rich;
  declare lblCharacter: Rich;
  declare lblFeature: Rich;
  declare lblSkill: Label;

  constructor() {
    super('island/EffectIslandEmploySecretarySkin');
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
    this.stampPapers(this.card, this.stamp, (stamp) => stamp.offsetTo(-80, 0));
  }
}
