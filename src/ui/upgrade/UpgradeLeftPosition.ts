/*
 * Shows a post as vacant, as locked with a price or as held by someone, by filling and switching
 * the same skin parts. Apart from these states it plays an unlocking: a second lock image shakes
 * in front of a halo, the post's picture disappears and the caller's callback runs. The owner then
 * calls `EffOver` to bring the picture back. Leaving the stage stops the tweens and removes the
 * halo.
 */
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';
import type { StaffHeadIcon } from '../icons/StaffHeadIcon.ts';
import type { Star } from '../controls/Star.ts';
import type { StaffMember } from '../advice/TalkFailStaffItem.ts';

const UNLOCK_SOUND = 'unlockPublicPosition';

/** A director's post: vacant, locked with its price, or held by a member of staff. */
export class UpgradeLeftPosition extends CComponent {
  declare m_pJobName: Label;
  declare m_pStaffName: Label;
  declare m_pStaffLevel: Label;
  declare m_pIcon: StaffHeadIcon;
  /** The lock that shakes while the post is unlocked. */
  declare m_pIcon1: Image;
  declare m_pHeadBg: Image;
  declare m_pStar: Star;
  declare m_pUnLockSilver: Label;
  declare m_pUnLockSilverIcon: DisplayObject;
  declare EffGroup: Group;
  /** The light behind the shaking lock. */
  winLightE: EImageSprite | null = null;

  protected override usualSkin(): AnySkin {
    return lumo.UpgradeLeftPositionSkin;
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    // Stars and level stay hidden until `setStaffInfo` fills them.
    this.showStaff(false);
    lumo.Sound.fetch(UNLOCK_SOUND);
  }

  private showStaff(visible: boolean): void {
    this.m_pStar.visible = visible;
    this.m_pStaffLevel.visible = visible;
  }

  private showPrice(visible: boolean): void {
    this.m_pUnLockSilver.visible = visible;
    this.m_pUnLockSilverIcon.visible = visible;
  }

  setEmpty(): void {
    this.setJobName(lumo.Language.getLanguage(600052));
    this.m_pStaffName.text = lumo.Language.getLanguage(600053);
    // `setUnLock` hides the name, so a post that was locked before needs it switched on again.
    this.m_pStaffName.visible = true;
    this.m_pIcon.setIcon('FPublic_PosOn_png');
    this.showStaff(false);
    this.showPrice(false);
  }

  setUnLock(price: string): void {
    this.m_pStaffName.visible = false;
    this.showPrice(true);
    this.setJobName(lumo.Language.getLanguage(600052));
    this.m_pUnLockSilver.text = price;
    this.m_pIcon.setIcon('FOtherView_LockIcon_png');
  }

  setJobName(text: string): void {
    this.m_pJobName.text = text;
  }

  setStaffInfo(staff: StaffMember & { level: number; stars: number }): void {
    this.showStaff(true);
    this.m_pIcon.setStaffHead(staff.head);
    this.m_pStaffName.text = lumo.StaffData.getStaffName(staff.family_name, staff.head);
    this.m_pHeadBg.source = lumo.IconHelper.getStaffHeadBg(staff.savvy);
    this.m_pStaffLevel.text = lumo.Utils.stringFormat(lumo.Language.getLanguage(600003), staff.level);
    this.m_pStar.setStaffStar(staff.stars, false, true);
  }

  /** Shakes the lock off. The post's own picture stays away until `EffOver`. */
  playEff(done: () => unknown): void {
    const { m_pIcon1: lock, m_pStar: star } = this;
    // Must come before `winLightE` is set anew: otherwise an earlier halo could no longer be
    // removed, and its tweens would run beside the new ones.
    this.stopEff();
    const effects = lumo.ImageEffect;
    const halo: EImageSprite = effects.loadSpriteAnimation(lumo.ImageEffectType.Eff_HaloPaleBlue, () => {
      // Loading may end after the effect was stopped or started again. A halo that is no longer
      // the current one is not set going.
      if (this.winLightE === halo) effects.runAction(halo);
    });
    this.winLightE = halo;
    halo.x = lock.x;
    halo.y = lock.y;
    halo.scaleX = halo.scaleY = 0.6;
    this.EffGroup.addChild(halo);

    lock.visible = true;
    // The swings take 70 + 3 * 150 + 70 = 590 ms. Then the picture and the halo go, and 200 ms
    // later, at 790, `done` is called. If the tween is removed before that, `done` is not called.
    Tween.get(lock)
      .to({ rotation: -30 }, 70)
      .to({ rotation: 30 }, 150)
      .to({ rotation: -30 }, 150)
      .to({ rotation: 30 }, 150)
      .to({ rotation: 0 }, 70)
      .call(() => {
        this.m_pIcon.visible = false;
        this.removeHalo();
      })
      .wait(200)
      .call(done);
    // The star does not move; it only carries the delay for the sound, which comes at 570 ms, 20
    // before the lock is still. As a separate tween target it needs its own removal in `stopEff`.
    Tween.get(star)
      .wait(570)
      .call(() => lumo.Sound.loadSound(UNLOCK_SOUND, true));
  }

  /**
   * Call it once `done` has run: while the lock still shakes, it would hide the lock and the tween
   * would later hide the picture again.
   */
  EffOver(): void {
    this.m_pIcon.visible = true;
    this.m_pIcon1.visible = false;
  }

  private stopEff(): void {
    Tween.removeTweens(this.m_pIcon1);
    Tween.removeTweens(this.m_pStar);
    this.removeHalo();
  }

  private removeHalo(): void {
    lumo.ImageEffect.removeAction(this.winLightE);
    // An empty field also keeps a halo that is still loading from being started, as its callback
    // compares itself with this field.
    this.winLightE = null;
  }

  protected override onLeaveStage(): void {
    this.stopEff();
    super.onLeaveStage();
  }
}
