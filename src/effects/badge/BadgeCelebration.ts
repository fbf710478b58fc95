/*
 * Plays one fixed choreography for whatever badge an heir describes. `SetData` asks `badgeOf` for
 * the words and picture and makes the sprites, which `StartEffect` then needs. The moves run
 * independently and meet only through the frames in `AT`; the dimming lasts longest, and its end
 * closes the scene.
 */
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
import { addTitleSprites, bounceTitle, dimUntil, openRibbon, uncoverScreen } from './badgeMoves.ts';

export interface Badge {
  /** On the ribbon. */
  title: string;
  picture: string;
  /** Below the picture. */
  name?: string;
}

interface BadgeStaging {
  place?: Place;
  skin?: string;
  /** Played as the badge jumps. */
  sound?: string;
  soundFrame?: number;
  /** The badge's scale at rest, in percent. */
  size?: number;
}

/** The frames at which things happen. */
const AT = { ribbon: 41, title: 48, badgeLeaves: 150, titleLeaves: 152, badgeGone: 170, end: 175 };
/**
 * At the default size of 120 percent the badge swells to 150 and falls back to 120.
 */
const SWELL = 1.25;

/** A badge jumps onto a turning halo, and a ribbon opens under it. An heir only says what is shown, in `badgeOf`. */
export abstract class BadgeCelebration<Result = unknown> extends Celebration<Result> {
  declare effectBackground: Group;
  declare city: Group;
  declare scenery: Image;
  declare titleIcon: Group;
  declare iconImage: Image;
  declare iconEffect: Group;
  declare clanNameLabel: Label;
  declare ribbonImg: Image;
  declare successTips: Group;
  declare successText: Label;

  private readonly place: Place;
  private readonly sound: string | undefined;
  private readonly soundFrame: number;
  private readonly size: number;
  private halo!: EImageSprite;
  private titleSprites: EImageSprite[] = [];

  constructor({
    skin = 'role/EffectMainRoleHonorSkin',
    place = 'theatre',
    sound,
    soundFrame = 3,
    size = 120,
  }: BadgeStaging = {}) {
    super({ skin, taps: 'ignored' });
    this.place = place;
    this.sound = sound;
    this.soundFrame = soundFrame;
    this.size = size;
    // Fetched while the scene is built, since it may be wanted as early as frame 3 of the play.
    if (sound) lumo.Sound.fetch(sound);
  }

  protected abstract badgeOf(record: Result): Badge;

  override SetData(record: Result): void {
    const { title, picture, name = '' } = this.badgeOf(record);
    this.scenery.source = sceneryOf(this.place);
    this.successText.text = title;
    this.iconImage.source = picture;
    this.clanNameLabel.text = name;
    this.halo = this.addSprite(ImageEffectType.Eff_HaloBlue, this.iconEffect, { scale: 1.4 });
    // Kept for `bounceTitle`, which sets them off only when the title has nearly come to rest, at
    // frame 71.
    this.titleSprites = addTitleSprites(this, this.successTips);
  }

  override StartEffect(): void {
    super.StartEffect();
    dimUntil(this.effectBackground, AT.end, () => this.onClose());
    uncoverScreen(this.city, AT.badgeLeaves);
    this.jump();
    this.swell();
    openRibbon(this.ribbonImg, AT.ribbon, AT.titleLeaves);
    bounceTitle(this.successTips, this.titleSprites, AT.title, AT.titleLeaves);
    throwConfetti(this, AT.title);
  }

  /** In the end it flies off to the player's head in the menu bar. */
  private jump(): void {
    // Read before anything moves, as every stop is measured from the resting place. With a y of
    // 455 the badge starts unseen at 215, shows at 44 by frame 14 and lands on 455 at 18.
    const { x, y } = this.titleIcon;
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
      .orderTo(x - 579, y - 411)
      .play();
  }

  /**
   * Shares `titleIcon` with `jump`, but touches only the scale, where `jump` sets place and alpha,
   * so neither undoes the other. Both leave from frame 150 to 170. The halo starts at the peak,
   * frame 29.
   */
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
    // The halo's group is not inside `titleIcon`, so it needs its own shrinking over the same
    // frames. It also carries the sound's cue, so `soundFrame` has to lie before frame 150.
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
