/*
 * Plays the joining of building pieces, won or failed. SetData dresses the scene, and StartEffect
 * lifts the drawing into place and then starts two strands side by side. In one the bar runs and
 * its end brings the title; in the other the pieces fly together and the building answers. The
 * strands don't wait for each other, and the title's strand closes the scene, so a change to one
 * timing must be checked against the other.
 */
import { sized } from '../../anim/actions/enter.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { spriteOn } from '../spriteOn.ts';
import { type BarScript, framesOf } from '../trial/Trial.ts';
import { Experiment, type Outcome } from './Experiment.ts';

/**
 * Both scripts share this opening and their first two steps, so the bar does not give the outcome
 * away until its last step.
 */
const begins = { fadeIn: [0, framesOf(200)], start: framesOf(500) } as const;
// oxfmt-ignore
const FILLS: BarScript = {
  ...begins,
  steps: [[50, framesOf(900)], [70, framesOf(1200)], [100, framesOf(1300)]],
  fadedOut: framesOf(1500),
};
// oxfmt-ignore
const DRAINS: BarScript = {
  ...begins,
  steps: [[50, framesOf(900)], [70, framesOf(1200)], [0, framesOf(1500)]],
  fadedOut: framesOf(1600),
};

const RISE = 250;

/** Seven pieces fly together, and the building on the drawing takes on colour, or does not. */
export class EffectDevelopComposite extends Experiment {
  declare IconGroup: Group;
  declare IconBack: Image;
  declare BuildIcon: Image;
  declare PartNode: Group;
  /** Where the pieces meet. */
  declare meeting: Group;
  declare ItemNameLabel: Label;
  private puff!: EImageSprite;

  constructor() {
    super('building/EffectDevelopCompositeSkin', { won: 721290, failed: 721289 });
  }

  override SetData(outcome: Outcome): void {
    // The base class goes first: it sets is_success, the bar and the aura, which the later steps
    // read.
    super.SetData(outcome);
    const { item_id, is_success, building_type } = outcome;
    const { Eff_SmailYanhua, Eff_Heiyunshi } = ImageEffectType;
    this.puff = spriteOn(this, is_success ? Eff_SmailYanhua : Eff_Heiyunshi, this.meeting, is_success ? 1 : 1.5);
    this.ItemNameLabel.text = lumo.IconHelper.getItemName(item_id);
    this.BuildIcon.source = lumo.IconHelper.getBuildingIcon(building_type);
    // The building starts grey for both outcomes, and IconAction takes the grey away only after a
    // success.
    lumo.Utils.setGray(this.BuildIcon, true);

    const pieces = lumo.ConfigBuildingPublic.GetPartTypeWithPublicType(building_type);
    // With five pieces the places 5 and 6 are hidden. Pieces beyond the number of places would not
    // be shown.
    for (const [index, place] of (this.PartNode.children as Group[]).entries()) {
      place.visible = index < pieces.length;
      if (!place.visible) continue;
      const icon = place.children[0] as ItemIcon;
      icon.setItemId(pieces[index]);
      icon.setBgVisible(false);
    }
  }

  override StartEffect(): void {
    super.StartEffect();
    // The resting height is read before the shift, so the tween ends where the skin put the group.
    const { y } = this.IconGroup;
    this.IconGroup.y += RISE;
    this.tween(this.IconGroup)
      .to({ y, alpha: 1 }, 200)
      .call(() => this.ProgressAction());
  }

  private ProgressAction(): void {
    this.bar.run(this.is_success ? FILLS : DRAINS, () => this.TitleAction());
    // The method is handed over unbound, so after has to call it on this scene.
    this.after(200, this.PartAction);
  }

  private PartAction(): void {
    this.PartNode.alpha = 1;
    // All pieces, hidden ones too, get the same steps of 200 + 100 + 400 + 300 = 1000, so the
    // first one's end stands for them all. Their targets are the meeting group's own coordinates,
    // which holds because PartNode has no offset in the skin.
    const [first] = this.PartNode.children.map((piece) =>
      this.tween(Object.assign(piece, { alpha: 0, ...sized(0.8) }))
        .to({ alpha: 1, ...sized(1.2) }, 200)
        .to(sized(1), 100)
        .wait(400)
        .to({ x: this.meeting.x, y: this.meeting.y }, 300),
    );
    first.call(() => {
      this.PartNode.visible = false;
      ImageEffect.runAction(this.puff);
      this.IconAction();
    });
  }

  private IconAction(): void {
    if (this.is_success) {
      this.IconBack.source = 'FCommonEffect_ItemBack2_png';
      lumo.Utils.setGray(this.BuildIcon, false);
    }
    // The building swells for either outcome, and the aura starts at its largest.
    this.tween(this.BuildIcon)
      .to(sized(1.2), 250)
      .call(() => ImageEffect.runAction(this.aura))
      .to(sized(0.9), 150)
      .to(sized(1), 100);
  }

  private TitleAction(): void {
    // Handed to showTitle as the landing step, so it sounds when the word hits the ribbon.
    const sound = () => lumo.Sound.loadSound(this.is_success ? 'mapCompositeS' : 'mapCompositeF', true);
    this.showTitle(200, sound, () => {
      this.tween(this.ItemNameLabel)
        .to({ alpha: 1 }, 280)
        .wait(1200)
        .call(() => this.onClose());
    });
  }
}
