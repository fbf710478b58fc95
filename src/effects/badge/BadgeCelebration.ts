import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { Celebration } from '../Celebration.ts';
import { type Place, sceneryOf } from '../scenery.tsx';
import { throwConfetti } from '../confetti.ts';
import {
  addTitleSprites,
  bounceTitle,
  dimUntil,
  honour,
  openRibbon,
  type Pose,
  uncoverScreen,
  WON,
} from './badgeMoves.ts';

export interface Badge {
  /** On the ribbon. */
  title: string;
  picture: string;
  /** Below the picture, or before the player who has it. */
  name?: string;
}

interface BadgeStaging {
  place?: Place;
  /** What the player himself does with it, unless it is somebody else's. */
  pose?: Pose;
  skin?: string;
  /** Played as the badge jumps. */
  sound?: string;
  soundFrame?: number;
  /** The badge's scale at rest, in percent. */
  size?: number;
}

/** The frames at which things happen. */
const AT = { lands: 18, ribbon: 41, title: 48, badgeLeaves: 150, titleLeaves: 152, badgeGone: 170, end: 175 };
const SWELL = 1.25;
/** Of its size, when the player has it. */
const OWN = 0.95;
/** Where it leaves for: the player's head in the menu bar. */
const HEAD = { x: -204, y: 44 };

/** A badge jumps onto a turning halo, and a ribbon opens under it. An heir only says what is shown, in `badgeOf`. */
export abstract class BadgeCelebration<Result = unknown> extends Celebration<Result> {
  declare effectBackground: Group;
  declare city: Group;
  declare scenery: Image;
  declare titleIcon: Group;
  declare iconImage: Image;
  declare iconEffect: Group;
  declare clanNameLabel: Label;
  declare winner: Group;
  declare imgWinner: Image;
  declare lblHonour: Label;
  declare ribbonImg: Image;
  declare successTips: Group;
  declare successText: Label;

  private readonly place: Place;
  private readonly pose: Pose | undefined;
  private readonly sound: string | undefined;
  private readonly soundFrame: number;
  private readonly size: number;
  private halo!: EImageSprite;
  private titleSprites: EImageSprite[] = [];

  constructor({
    skin = 'role/EffectMainRoleHonorSkin',
    place = 'theatre',
    pose,
    sound,
    soundFrame = 3,
    size = 120,
  }: BadgeStaging = {}) {
    super({ skin, taps: 'ignored' });
    this.place = place;
    this.pose = pose;
    this.sound = sound;
    this.soundFrame = soundFrame;
    this.size = size;
    if (sound) lumo.Sound.fetch(sound);
  }

  protected abstract badgeOf(record: Result): Badge;

  override SetData(record: Result): void {
    const { title, picture, name = '' } = this.badgeOf(record);
    this.scenery.source = sceneryOf(this.place);
    this.successText.text = title;
    this.iconImage.source = picture;
    this.clanNameLabel.text = name;
    if (this.pose) this.standOnStage(this.pose, name || lumo.RoleData.Nick);
    this.halo = this.addSprite(ImageEffectType.Eff_HaloBlue, this.iconEffect, { scale: 1.4 });
    this.titleSprites = addTitleSprites(this, this.successTips, this.pose);
  }

  private standOnStage(pose: Pose, name: string): void {
    this.lblHonour.text = name;
    this.clanNameLabel.visible = false;
    const { x, y } = WON[pose];
    for (const part of [this.titleIcon, this.iconEffect]) Object.assign(part, { x, y });
    this.iconImage.scaleX = this.iconImage.scaleY = OWN;
  }

  override StartEffect(): void {
    super.StartEffect();
    if (this.pose) honour(this, this.pose, AT.lands, AT.badgeLeaves);
    dimUntil(this.effectBackground, AT.end, () => this.onClose());
    uncoverScreen(this.city, AT.badgeLeaves);
    this.jump();
    this.swell();
    openRibbon(this.ribbonImg, AT.ribbon, AT.titleLeaves);
    bounceTitle(this.successTips, this.titleSprites, AT.title, AT.titleLeaves);
    throwConfetti(this, AT.title);
  }

  private jump(): void {
    const { y } = this.titleIcon;
    NTweenAction.create(this.titleIcon)
      .set()
      .orderToY(y - 240)
      .alphaTo(0)
      .wait(3)
      .next(14)
      .orderToY(y - 411)
      .alphaTo(1)
      .next(18)
      .orderToY(y)
      .wait(AT.badgeLeaves)
      .next(AT.badgeGone)
      .orderTo(HEAD.x, HEAD.y)
      .play();
  }

  private swell(): void {
    NTweenAction.create(this.titleIcon, 0, 0, true)
      .set()
      .scaleTo(0)
      .wait(5)
      .next(18)
      .scaleTo(this.size)
      .next(29)
      .scaleTo(this.size * SWELL)
      .call(() => ImageEffect.runAction(this.halo))
      .next(40)
      .scaleTo(this.size)
      .wait(AT.badgeLeaves)
      .next(AT.badgeGone)
      .scaleTo(0)
      .play();
    NTweenAction.create(this.iconEffect)
      .set()
      .wait(this.soundFrame)
      .call(() => this.sound && lumo.Sound.loadSound(this.sound, true))
      .wait(AT.badgeLeaves)
      .next(AT.badgeGone)
      .scaleTo(0)
      .play();
  }
}
