/*
 * Plays a story chapter in a fixed chain: picture, ribbon, title and name appear, then the story
 * is typed, and then a blinking hint shows that a tap will close it. `isPlaying` holds taps back
 * until the last letter, and `isLeaving` from the first accepted tap on. Closing runs the caller's
 * callback first and brings the usual music back afterwards.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import { Celebration } from '../Celebration.ts';
import { scenePicture } from '../sceneLook.ts';

interface Chapter {
  index: number;
  /** It greets a new company. */
  isFirst: boolean;
  callback?: (() => unknown) | null;
}

/**
 * All but `title` are bases to which the chapter's index is added: chapter 3 has numeral 2400003,
 * name 2401003 and story 2402003.
 */
const TEXT = { title: 742402, numerals: 2400000, names: 2401000, stories: 2402000 };
/** Milliseconds from one letter to the next. */
const KEYSTROKE = 88;

/** A new chapter of the company's story types itself out, and then waits for a tap. */
export class EffectChapterAnimation extends Celebration<Chapter> {
  declare m_pMainGroup: Group;
  declare InfoGroup: Group;
  declare ChapterBG: Image;
  declare RibbonImg: Image;
  declare ChapterTitle: Label;
  declare ChapterNameGroup: Group;
  declare ChapterName: Label;
  declare ContentLabel: Label;
  declare Tips: Label;

  /** Until the story is told. */
  isPlaying = true;
  private isLeaving = false;
  private length = 0;

  constructor() {
    super({ skin: 'ChapterAnimation/ChapterAnimationSkin', taps: 'buttonsOnly' });
  }

  override SetData({ index }: Chapter): void {
    // The picture goes by the company's level; the chapter's index serves only where the table has
    // none for that level.
    const picture = Config.ChapterAnimation[lumo.RoleData.CompanyLevel]?.Image ?? index;
    this.ChapterBG.source = `ChapterAnimation_BG_${picture}_jpg`;
    this.ChapterTitle.text = text(TEXT.title, text(TEXT.numerals + index));
    this.ChapterName.text = text(TEXT.names + index);
    const story = text(TEXT.stories + index);
    this.length = story.length;
    // The label gets the whole story at once, and `typed` then tells how many of its letters show.
    Object.assign(this.ContentLabel, { text: story, typed: 0 });
  }

  /** The picture covers the stage, and the words stay whole on it. */
  override resize(): void {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const ratio = stageHeight / scenePicture.height;
    this.width = stageWidth;
    this.height = stageHeight;
    // A stage 1.2 times as high as the picture enlarges the picture to 1.2 and leaves the words at
    // 1. At 0.8 the picture stays at 1 and the words shrink to 0.8.
    this.ChapterBG.scaleX = this.ChapterBG.scaleY = Math.max(1, ratio);
    this.InfoGroup.scaleX = this.InfoGroup.scaleY = Math.min(1, ratio);
  }

  override StartEffect(): void {
    super.StartEffect();
    const { Sound } = lumo;
    // Comes before the chapter's own sounds, which it would otherwise silence too.
    Sound.stopAllEffect();
    Sound.loadSound('ChapterAnimatino_BGM', true);
    NTweenAction.create(this.ChapterBG).set().alphaTo(0).next(88).alphaTo(1).play();
    NTweenAction.create(this.RibbonImg)
      .set()
      .alphaTo(0)
      .scaleToX(0)
      .wait(88)
      .call(() => Sound.loadSound('ChapterAnimation_Title', true))
      .next(114)
      .alphaTo(1)
      .scaleToX(100)
      .play();
    NTweenAction.create(this.ChapterTitle)
      .set()
      .alphaTo(0)
      .scaleTo(70)
      .wait(110)
      .next(117)
      .alphaTo(1)
      .scaleTo(129)
      .next(124)
      .scaleTo(90)
      .next(133)
      .scaleTo(100)
      .play();
    // The name is the last of the opening moves to finish, at 142, so the typing hangs on its end.
    NTweenAction.create(this.ChapterNameGroup)
      .set()
      .alphaTo(0)
      .wait(116)
      .next(142)
      .alphaTo(1)
      .play(() => this.playContentEffect());
  }

  private playContentEffect(): void {
    const stop = this.every(KEYSTROKE, () => {
      // Counts first and compares then: a story of five letters stops on the fifth tick, after 440
      // milliseconds. An empty one stops on the first.
      if (++this.ContentLabel.typed < this.length) return;
      stop();
      this.isPlaying = false;
      this.playContinuteAnima();
    });
  }

  private playContinuteAnima(): void {
    NTweenAction.create(this.Tips).set().alphaTo(0).next(80).alphaTo(1).next(160).alphaTo(0).loop(true).play();
  }

  override onClickEffect(): void {
    if (!this.isPlaying && !this.isLeaving) this.endEffect();
  }

  private endEffect(): void {
    // Set before the fading begins, since a second tap would otherwise start it again and lead to
    // another close.
    this.isLeaving = true;
    NTweenAction.create(this.InfoGroup).set().next(88).alphaTo(0).play();
    // Waits until the words have gone at 88, then fades the rest by 106 and closes.
    NTweenAction.create(this.m_pMainGroup)
      .set()
      .wait(88)
      .next(106)
      .alphaTo(0)
      .play(() => this.onClose());
  }

  protected override beforeClose({ callback }: Chapter): void {
    callback?.();
  }

  protected override afterClose({ isFirst }: Chapter): void {
    const { Sound, SourceUtils, AppConfig, ActivityCommand } = lumo;
    Sound.stopAllEffect();
    Sound.loadSound('Music1', true);
    // The daily gift is asked for only after a new company's greeting, on the one platform, and
    // with both its open data and a gift number present. The answer is passed on to open the
    // panel.
    if (!isFirst || !SourceUtils.isWanBa() || !AppConfig.OPEN_DATA || !AppConfig.GIFT) return;
    request(ConfigProto.GReqWanbaDailyInfo, { id: Number(AppConfig.GIFT) }, (gift) =>
      notify(ActivityCommand.QQSevenPanel, gift),
    );
  }
}
