/*
 * Shows a skill's icon growing in, and its old level giving way to the new one. SetData fills in
 * the words and makes the sprites, so it has to run before StartEffect, which sets them going by
 * the frames in AT. If the data brings a progress bar that is on the stage, a second bar is laid
 * exactly over it, and both fill and empty in step. The labels of the lent bar are hidden from
 * SetData on and come back when the scene closes.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { YProgressBar } from '../../ui/bars/YProgressBar.ts';
import { addFireworks, dimUntil, runAll } from '../badge/badgeMoves.ts';
import { Celebration } from '../Celebration.ts';
import { spriteOn } from '../spriteOn.ts';

export interface SkillRise {
  skill_id: number;
  old_skill_level: number | null;
  /**
   * Without a new level the label stays empty and its plate is hidden; a level of 0 still counts
   * as one.
   */
  new_skill_level: number | null;
  /** These come from the skills tab; a push has none of them. */
  img?: string;
  progressBar?: YProgressBar;
  /**
   * The value up to which both bars fill, and their maximum once they are empty again; if it is
   * missing, 0 is used.
   */
  maxProgressValue?: number;
}

const RAISED = 308318;
const SKILL_NAMES = 111000;
const SOUND = 'roleSkillUpgrade';
/** The frames at which things happen. */
const AT = { filling: 100, filled: 160, emptied: 165, risen: 170, end: 210 };
/** So large that the picture's own audience stands below the screen. */
const CURTAIN = { left: -94, right: -94, bottom: -420, height: 2188 };
/** So far the frame reaches beyond the bar. */
const FRAME = 11;

/** A skill rises: the bar of the tab below fills up, and the level turns over. */
export class EffectRoleSkillPreIncome extends Celebration<SkillRise> {
  declare effectBackground: Group;
  /** Its curtain hangs behind the balcony, too. */
  declare theatre: Image;
  declare balcony: Image;
  declare barFrame: Image;
  /** Watches from below the bar. */
  declare audience: Image;
  /** In front of the tab's own bar, and like it: what lies below the scene is not painted. */
  declare bar: YProgressBar;
  declare skillIcon: Group;
  declare skillImg: Image;
  declare skillName: Label;
  declare iconEffectGroup: Group;
  declare levelPlate: Image;
  declare lastSkillLevel: Label;
  declare curSkillLevel: Label;
  declare upArrow: Image;
  declare successTips: Group;
  declare successText: Label;

  private iconSprites: EImageSprite[] = [];
  private fireworks: EImageSprite[] = [];
  private levelPoint!: EImageSprite;
  /**
   * Stays null when no bar was lent, so beforeClose has nothing to undo then.
   */
  private giveBarBack: (() => void) | null = null;

  constructor() {
    super({ skin: 'role/EffectRoleSkillPreIncomeSkin', taps: 'ignored' });
    lumo.Sound.fetch(SOUND);
  }

  override SetData({ skill_id, old_skill_level, new_skill_level, img, progressBar }: SkillRise): void {
    this.successText.text = text(RAISED);
    this.lastSkillLevel.text = String(old_skill_level ?? '');
    this.curSkillLevel.text = String(new_skill_level ?? '');
    this.levelPlate.visible = this.curSkillLevel.text !== '';
    this.skillName.text = text(SKILL_NAMES + skill_id);
    this.skillImg.source = img ?? lumo.IconHelper.getRoleSkill(skill_id);
    const behind = this.iconEffectGroup;
    this.iconSprites = [
      this.addSprite(ImageEffectType.Eff_HaloPaleBlue, behind, { scale: 1.4 }),
      spriteOn(this, ImageEffectType.Eff_PointRot, behind, 1.35),
      spriteOn(this, ImageEffectType.Eff_Block, behind, 1.7),
    ];
    // spriteOn subtracts the rise, so -150 sets this sprite 150 below the middle of the group.
    this.levelPoint = spriteOn(this, ImageEffectType.Eff_DepPoint, this.skillIcon, 1, -150);
    this.fireworks = addFireworks(this, this.successTips);
    if (progressBar) this.borrow(progressBar);
  }

  private borrow(bar: YProgressBar): void {
    // Remembers just the labels that are visible now, so that a label the tab itself had hidden
    // does not appear when the bar is given back.
    const labels = [bar.lb_Value, bar.lb_Text].filter(({ visible }) => visible);
    for (const label of labels) label.visible = false;
    bar.isShowAction = false;
    this.giveBarBack = this.atEnd(() => {
      bar.removeEffect();
      for (const label of labels) label.visible = true;
    });
  }

  override StartEffect(): void {
    super.StartEffect();
    dimUntil(this.effectBackground, AT.end, () => this.onClose());
    runAll(this.iconSprites);
    // Frames here count from the start of the scene, and sizes are percentages: the icon grows
    // from frame 50 to 80, gets its sprite at 100 and fades from 195 to 200.
    NTweenAction.create(this.skillIcon)
      .set()
      .scaleTo(0)
      .wait(50)
      .next(80)
      .scaleTo(100)
      .wait(AT.filling)
      .call(() => ImageEffect.runAction(this.levelPoint))
      .wait(195)
      .next(200)
      .alphaTo(0)
      .play();
    this.turnLevel();
    const { progressBar, maxProgressValue = 0 } = this.m_pViewData;
    // A bar that has left the stage has no place to build around; the icon and the levels then
    // play without it.
    if (progressBar?.stage) {
      // Has to come before fill, because it gives the scene's own bar the value from which that
      // bar then rises.
      this.pointAt(progressBar);
      this.fill(maxProgressValue, progressBar, this.bar);
    }
  }

  /**
   * Both numbers lie in the same box, so they change over on the spot: from frame 170 to 175 the
   * old one fades while the new one grows to 160 percent, and by 185 it has settled at 130.
   */
  private turnLevel(): void {
    NTweenAction.create(this.lastSkillLevel).set().wait(AT.risen).next(175).alphaTo(0).play();
    NTweenAction.create(this.curSkillLevel)
      .set()
      .alphaTo(0)
      .wait(AT.risen)
      .call(() => lumo.Sound.loadSound(SOUND, true))
      .next(175)
      .alphaTo(1)
      .scaleTo(160)
      .next(185)
      .scaleTo(130)
      .play();
    // The words are gone by frame 195, just when the icon begins to fade.
    NTweenAction.create(this.successTips)
      .set()
      .scaleTo(60)
      .alphaTo(0)
      .wait(AT.risen)
      .next(175)
      .scaleTo(100)
      .alphaTo(1)
      .call(() => runAll(this.fireworks))
      .wait(185)
      .next(195)
      .alphaTo(0)
      .play();
  }

  private pointAt(bar: YProgressBar): void {
    // The skin hides these four, so a rise without a bar shows none of them.
    this.balcony.visible = this.audience.visible = this.barFrame.visible = this.bar.visible = true;
    this.buildAround(bar);
    this.bar.valueVisible(false);
    this.bar.initView(bar.value, bar.maximum);
    NTweenAction.create(this.upArrow).set().wait(AT.emptied).next(180).scaleTo(120).alphaTo(0).play();
  }

  override resize(): void {
    super.resize();
    // A resize may find no data yet, hence the question mark. The frame is visible only after
    // pointAt, so it tells whether there is a stage to rebuild.
    const bar = this.m_pViewData?.progressBar;
    // The phone was turned: the window with the bar finds its new place first.
    if (bar && this.barFrame.visible) this.later(() => this.buildAround(bar));
  }

  /** Builds the stage around the bar's place, and puts the arrow on it. */
  private buildAround(bar: YProgressBar): void {
    const corner = bar.localToGlobal();
    const { x, y } = this.globalToLocal(corner.x, corner.y);
    // Its panel may be scaled to fit a short screen.
    const end = bar.localToGlobal(bar.width, bar.height);
    const far = this.globalToLocal(end.x, end.y);
    // Taken from two converted corners, not from the bar's own size: a bar 400 wide in a panel
    // scaled to 0.8 covers 320 here.
    const [width, height] = [far.x - x, far.y - y];
    // On a stage 750 wide this makes the picture 938 by 2188, about one and a quarter times the
    // size that the skin gives it.
    Object.assign(this.theatre, CURTAIN);
    this.balcony.x = (this.width - this.balcony.width) / 2;
    this.balcony.y = y - FRAME - this.balcony.height;
    // On a short screen they stand deeper, clear of the bar.
    const room = this.height - y - height - FRAME;
    // With a height of 1334 and a bar 30 high at y 900, room is 393 and the audience of 360 stays
    // at -16. With the bar at y 1000, room is 293, so the bottom becomes -67 and their upper edge
    // meets the frame's lower edge at 1041.
    this.audience.bottom = Math.min(-16, room - this.audience.height);
    const around = { x: x - FRAME, y: y - FRAME, width: width + 2 * FRAME, height: height + 2 * FRAME };
    Object.assign(this.barFrame, around);
    Object.assign(this.bar, { x, y, width, height });
    // The arrow is anchored at its middle, so half its width brings its left edge onto the bar's
    // left edge.
    this.upArrow.x = x + this.upArrow.width / 2;
    this.upArrow.y = y + height / 2;
  }

  private fill(maximum: number, ...bars: YProgressBar[]): void {
    const time = (frames: number): number => lumo.Utils.Frame2Time(frames);
    const spark = this.addSprite(ImageEffectType.Eff_ProgressPoint, this);
    this.after(time(AT.filling), () => {
      this.bar.addEffect(spark, -124, 1.25, 2);
      lumo.Sound.loadSound('EffProgress', true);
    });
    for (const bar of bars) {
      // These tweens take lengths while AT holds moments, hence the differences: 60 frames of
      // filling, then 5 with the bar full. The bar is emptied at 165, shortly before the level
      // turns at 170.
      this.tween(bar)
        .wait(time(AT.filling))
        .to({ value: maximum }, time(AT.filled - AT.filling))
        .wait(time(AT.emptied - AT.filled))
        .call(() => this.setNewProgressValue(bar, maximum));
    }
  }

  private setNewProgressValue(bar: YProgressBar, maximum: number): void {
    bar.removeEffect();
    bar.initView(0, maximum);
  }

  protected override beforeClose(): void {
    this.giveBarBack?.();
  }
}
