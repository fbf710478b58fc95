import { RoleDot } from '../../../core/RoleDot.ts';
import { notify, rich } from '../../../core/words.ts';
import { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { fillForAnother, type Image } from '../../../engine/kit/Image.ts';
import { AT_ONCE, resources } from '../../../engine/resource/Resources.ts';
import { whenWhole } from '../../../engine/resource/whenWhole.ts';
import { Tween } from '../../../engine/time/Tween.ts';
import { lumo } from '../../../lumo.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { TaskData } from '../../TaskData.ts';
import { GuideType } from '../guideTypes.ts';
import { GuideCfg } from '../table/GuideCfg.ts';
import { GuideId, type GuidePerson, SpeakerSide, type TalkRow } from '../table/rows.ts';
import { nameOf, portraitOf, secretaryId } from './people.ts';
import { SpeechPanel } from './SpeechPanel.ts';

/** Where the two portraits have their middles, and the bubble its pointer. */
export const STANDS = {
  [SpeakerSide.Left]: { x: 205, y: 220, pointer: 142, outwards: -1 },
  [SpeakerSide.Right]: { x: 545, y: 220, pointer: 544, outwards: 1 },
};
const FIRST_TEXT = 50_000_000;
const ENTRANCE = 400;
const [SPEAKING, LISTENING] = [1.1, 0.9];
const POP_FRAMES = 20;
/** The opening's lines before this step bring the investor; with the other it is over. */
const OPENING = { offer: 50, end: 102, share: 3 };
const TASK_WITHOUT_VOICE = 22001;
const MAN = 1;
/** Milliseconds that the first line waits for its people. */
const PATIENCE = 1000;
/** Below what somebody waits for. */
const SOON = 50;

/** A run of a guide's lines, spoken by people who stand above a bubble. It lies outside the popup stack. */
export class GuidanceDialogue extends SpeechPanel {
  declare BodyGroup: Group;
  declare left_img: Image;
  declare right_img: Image;
  declare WordLabel: Rich;
  declare Arrow: Image;
  declare Dialog: Image;
  declare TalkIcon: Image;

  protected readonly typingTime = 10;
  private readonly guide = TaskData.CurrTaskGuidanceId;
  private row: TalkRow | null = null;
  private side: SpeakerSide | null = null;
  /** Who was last seen on each side. */
  private standing: Partial<Record<SpeakerSide, GuidePerson>> = {};

  constructor(private onEnd: (() => unknown) | null = null) {
    super();
    this.initApp('MainTask/GuidanceDialogueSkin');
  }

  override onCreate(): void {
    super.onCreate();
    if (lumo.AppConfig.IsChecking) this.dressForReview();
    if (this.stage) this.listen(this.stage, DisplayObject.RESIZE, this.resize);
    this.left_img.visible = this.right_img.visible = false;
    this.takesTaps = this.TalkGroup.visible = false;
    this.callPeople();
  }

  override onDestroy(): void {
    this.onEnd = this.row = null;
    super.onDestroy();
  }

  override takeAway(): boolean {
    this.leaveLayer();
    return true;
  }

  private dressForReview(): void {
    this.Dialog.source = 'FNpc1_dialog_png';
    Object.assign(this.TalkIcon, { source: 'FNpc1_talkIcon_png', width: 55, height: 52 });
    Object.assign(this.Arrow, { source: 'FNpc1_arrow_png', width: 35, height: 30, anchorX: 17.5, anchorY: 30 });
    Object.assign(this.NextIcon, { source: 'FNpc1_pageArrow_png', width: 45, height: 25 });
  }

  /** Nobody speaks before those of the first line are there to be seen. Those of the others come meanwhile. */
  private callPeople(): void {
    const step = TaskData.CurrTaskGuidanceStep;
    for (const row of Object.values(GuideCfg.getGuideSteps(this.guide) ?? {})) {
      if (row.Type !== GuideType.Talk || row.Step < step) continue;
      const priority = row.Step === step ? AT_ONCE : SOON;
      const { speaker, listener } = (row as TalkRow).Image;
      resources.load(portraitOf(speaker), () => {}, { priority });
      if (listener) resources.load(portraitOf(listener, true), () => {}, { priority });
    }
    // With the bubble's own pictures.
    const isComing = resources.comingSince(this.hashCode);
    const begin = (): void => {
      this.takesTaps = true;
      this.MoveNextWord();
      this.popBubble();
    };
    this.atEnd(
      whenWhole(
        () => !isComing(),
        PATIENCE,
        () => this.onceQuiet(begin),
      ),
    );
  }

  private popBubble(): void {
    const bubble = Object.assign(this.TalkGroup, { scaleX: 0.01, scaleY: 0.01, alpha: 0 });
    this.tween(bubble).to({ scaleX: 1, scaleY: 1, alpha: 1 }, lumo.Utils.Frame2Time(POP_FRAMES));
  }

  // ── Lines ──────────────────────────────────────────────────────────────────────────────────────────────────────

  protected goOn(): void {
    this.MoveNextWord();
  }

  /** Takes the line of the guide's current step; where there is none, the dialogue is over. */
  MoveNextWord(start = true): void {
    this.TalkGroup.visible = this.BodyGroup.visible = true;
    this.hideMarks();
    const step = TaskData.CurrTaskGuidanceStep;
    const row = GuideCfg.getGuideConfig(this.guide, step);
    if (row?.Type !== GuideType.Talk) return this.doEnd();
    this.row = row as TalkRow;
    if (start) this.doTalk(this.row);
    lumo.DotUtils.sendDot(RoleDot[`D_DIALOGUE${GuideCfg.getGuideIndex(this.guide, step) + 1}` as keyof typeof RoleDot]);
  }

  doTalk(row: TalkRow): void {
    row.IsGuide = true;
    this.SetImgGrayAnim(row);
    this.Arrow.x = STANDS[row.Key].pointer;
    this.NameLabelLeft.text = nameOf(row.Image.speaker);
    if (row.RealStep === 1) playVoice();
    const key = FIRST_TEXT + 100 * this.guide + row.RealStep;
    // As a font tag, a colour holds before its end is typed.
    this.type(lumo.Utils.parseLanRich(row.Param ? rich(key, nameOf(row.Param)) : rich(key)));
    this.side = row.Key;
    TaskData.CurrTaskGuidanceStep++;
  }

  override onWordComplete(): void {
    super.onWordComplete();
    if (this.row?.RewardId) lumo.MainTaskModule.GReqGetGuideReward(this.row.RewardId);
  }

  // ── Portraits ──────────────────────────────────────────────────────────────────────────────────────────────────

  /** The speaker steps forward in colour, the listener back into the shade, and whoever is new comes in from outside. */
  SetImgGrayAnim({ Key: speakerSide, Image: { speaker, listener } }: TalkRow): void {
    const moves = speakerSide !== this.side || speaker !== this.standing[speakerSide];
    for (const side of [SpeakerSide.Left, SpeakerSide.Right]) {
      const portrait = side === SpeakerSide.Left ? this.left_img : this.right_img;
      const speaks = side === speakerSide;
      const person = speaks ? speaker : listener;
      const isNew = person !== this.standing[side];
      portrait.visible = person !== undefined;
      const show = (): void => void (person && (portrait.source = portraitOf(person, !speaks)));
      // Nobody comes in with the face of whoever stood there before.
      if (isNew) fillForAnother(show);
      else show();
      if (person && moves) this.movePortrait(portrait, side, speaks, isNew);
      this.standing[side] = person;
    }
  }

  private movePortrait(portrait: Image, side: SpeakerSide, speaks: boolean, isNew: boolean): void {
    const { x, y, outwards } = STANDS[side];
    const scaled = (scale: number) => ({ scaleX: scale, scaleY: scale });
    Tween.removeTweens(portrait);
    if (isNew) {
      Object.assign(portrait, { x: x + outwards * ENTRANCE, y: y + ENTRANCE, ...scaled(1) });
      this.tween(portrait)
        .to({ x, y, ...scaled(1.2) }, 200)
        .to(scaled(1), 100);
    } else {
      Object.assign(portrait, { x, y, ...scaled(speaks ? LISTENING : SPEAKING) });
      this.tween(portrait).to(scaled(speaks ? SPEAKING : LISTENING), 200);
    }
  }

  // ── The end, or the investor ───────────────────────────────────────────────────────────────────────────────────

  doEnd(): void {
    const isOpening = this.guide === GuideId.Opening;
    if (isOpening && TaskData.CurrTaskGuidanceStep < OPENING.offer) return this.awaitOffer();
    TaskData.IsGuiding = false;
    this.fadeOut(() => {
      const { onEnd } = this;
      this.leaveLayer();
      if (isOpening && TaskData.CurrTaskGuidanceStep === OPENING.end)
        lumo.ActivityData.WanBaShowShare(OPENING.share, 0, 0);
      onEnd?.();
    });
  }

  private awaitOffer(): void {
    lumo.TaskGuide.ReqTaskUpdateGuidance();
    this.TalkGroup.visible = this.BodyGroup.visible = false;
    notify(lumo.MainTaskCommand.TaskInvestView, () => this.changeScene());
  }

  /** The offer is accepted: behind a fade the investor leaves, and the dialogue goes on. */
  private changeScene(): void {
    this.takesTaps = false;
    lumo.MaskUtils.showMaskTrans(
      () => this.clearScene(),
      () => (this.takesTaps = true),
      () => this.row && this.doTalk(this.row),
    );
  }

  private clearScene(): void {
    if (this.m_bIsClose) return;
    lumo.UpManager.close(false);
    this.WordLabel.text = this.NameLabelLeft.text = '';
    this.left_img.visible = this.right_img.visible = false;
    this.standing = {};
    this.row = this.side = null;
    this.MoveNextWord(false);
    this.popBubble();
  }
}

function playVoice(): void {
  const task = TaskData.CurrTaskId;
  if (!lumo.SourceUtils.needGuidanceSound() || task === TASK_WITHOUT_VOICE) return;
  const secretary = lumo.GameConfig.selectOne('SecretarySetting', { PlatformId: 1, Index: secretaryId() });
  lumo.Sound.loadSound(`Task_${secretary?.Sex === MAN ? 'Male' : 'Female'}_${task}`, true);
}
