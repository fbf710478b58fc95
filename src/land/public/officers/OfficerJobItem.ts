import { ImageEffect } from '../../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../../anim/sprites/ImageEffectType.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import { type Post, postPrice, postTitle } from '../posts.ts';

const TEXT = { unlock: 599503, appoint: 599416 };

/** A director's post, large: his figure, the outline of one to come, or a lock with its price. */
export class OfficerJobItem extends CComponent {
  /** The one whose post is being bought. */
  static curOfficerJobItem: OfficerJobItem | null = null;

  declare lblJob: Label;
  declare imgBack: Image;
  declare imgBody: Image;
  declare imgVacant: Image;
  declare imgCurtain: Image;
  declare grpHalo: Group;
  declare imgLock: Image;
  declare lblName: Label;
  declare grpPrice: Group;
  declare lblPrice: Label;
  declare imgAddition: Image;
  declare lblAddition: Label;

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return lumo.OfficerJobItemSkin;
  }

  show({ row, holder, isLocked }: Post, addition: number): void {
    const { IconHelper, StaffData } = lumo;
    this.lblJob.text = postTitle(row);
    this.lblAddition.text = `+${addition}`;
    this.lblPrice.text = postPrice(row);
    this.imgBack.source = IconHelper.getStaffHeadBg(holder?.savvy ?? 0);
    this.imgBody.source = holder ? IconHelper.getStaffBodyIcon(holder.head) : null;
    this.imgVacant.visible = !holder && !isLocked;
    this.imgCurtain.visible = this.imgLock.visible = this.grpPrice.visible = isLocked;
    this.lblName.text = holder
      ? StaffData.getStaffName(holder.family_name, holder.head)
      : text(isLocked ? TEXT.unlock : TEXT.appoint);
  }

  /** Shakes the lock. The slot takes no taps until `EffOver`. */
  playEff(done: () => void): void {
    const halo = this.addSprite(ImageEffectType.Eff_HaloPaleBlue, this.grpHalo, { scale: 0.6 });
    ImageEffect.runAction(halo);
    this.touchEnabled = this.touchChildren = this.imgVacant.visible = false;
    this.imgCurtain.visible = this.imgLock.visible = true;
    this.tween(this.imgLock)
      .to({ rotation: -30 }, 70)
      .to({ rotation: 30 }, 150)
      .to({ rotation: -30 }, 150)
      .to({ rotation: 30 }, 150)
      .to({ rotation: 0 }, 70)
      .call(() => ImageEffect.removeAction(halo))
      .wait(200)
      .call(done);
  }

  EffOver(): void {
    this.touchEnabled = this.touchChildren = true;
    this.imgCurtain.visible = this.imgLock.visible = false;
  }

  protected override onLeaveStage(): void {
    super.onLeaveStage();
    OfficerJobItem.curOfficerJobItem = null;
  }
}
