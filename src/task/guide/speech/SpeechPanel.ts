import type { Container } from '../../../engine/display/Container.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../../engine/events.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Rect } from '../../../engine/geometry.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { Tween } from '../../../engine/time/Tween.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { destroyPanel } from '../../../ui/panel/destroyPanel.ts';
import { clearBars } from '../../../ui/windows/bars.ts';

/** What its words share the bubble with: the speaker's name, and the marks below. */
export const BUBBLE = { width: 686, height: 290, around: 146 };
const BLINK_TIME = 1000;
const LOOK_TIME = 100;

/** A view in which somebody speaks: a line is typed out, one tap completes it, and the next goes on. */
export abstract class SpeechPanel extends BasePanel {
  declare NameLabelLeft: Label;
  declare NextIcon: Image;
  declare NoticeLabel: Label;
  /** The bubble. */
  declare TalkGroup: Group;
  abstract readonly WordLabel: { text: string | null; typed: number; readonly height: number };

  /** Milliseconds for each letter. */
  protected abstract readonly typingTime: number;
  protected takesTaps = true;
  private length = 0;
  private stopTyping: (() => void) | null = null;

  override onCreate(): void {
    super.onCreate();
    this.touchEnabled = true;
    this.listen(this, TouchEvent.TAP, this.onClick);
    this.fadeIn();
  }

  /** Of the bubble, which grows from its middle as it appears. */
  private get place(): Container {
    return this.TalkGroup.parent!;
  }

  override get covered(): Rect | null {
    return this.length && this.TalkGroup.visible ? this.place.globalBounds : null;
  }

  override resize(): void {
    this.height = lumo.ApplicationMediator.app().stageHeight;
  }

  /**
   * Nobody speaks under a celebration: the first word comes after the last of them. From the question on whether a task
   * is finished, lines of income wait for its celebration, and so does this.
   */
  protected onceQuiet(begin: () => void): void {
    const stopWaiting = this.every(LOOK_TIME, () => {
      if (lumo.EffAddLabel.IsLock || lumo.EffectManager.getIsPlaying()) return;
      stopWaiting();
      begin();
    });
  }

  onClick(): void {
    if (!this.takesTaps) return;
    if (this.stopTyping) this.onWordComplete();
    else this.goOn();
  }

  /** The line has been read. */
  protected abstract goOn(): void;

  protected type(line: string): void {
    this.stopTyping?.();
    this.hideMarks();
    Object.assign(this.WordLabel, { text: line, typed: Infinity });
    this.length = this.WordLabel.text!.length;
    this.WordLabel.typed = 0;
    const height = Math.max(BUBBLE.height, this.WordLabel.height + BUBBLE.around);
    this.place.height = height;
    Object.assign(this.TalkGroup, { height, anchorY: height / 2, y: height / 2 });
    clearBars();
    this.stopTyping = this.every(this.typingTime, this.typeLetter);
  }

  private typeLetter(): void {
    if (++this.WordLabel.typed > this.length) this.onWordComplete();
  }

  onWordComplete(): void {
    this.stopTyping?.();
    this.stopTyping = null;
    this.WordLabel.typed = Infinity;
    for (const mark of this.marks) {
      Object.assign(mark, { visible: true, alpha: 1 });
      Tween.get(mark, { loop: true }).to({ alpha: 0 }, BLINK_TIME).to({ alpha: 1 }, BLINK_TIME);
    }
  }

  protected hideMarks(): void {
    for (const mark of this.marks) {
      Tween.removeTweens(mark);
      mark.visible = false;
    }
  }

  private get marks(): DisplayObject[] {
    return [this.NextIcon, this.NoticeLabel];
  }

  protected fadeIn(): void {
    this.alpha = 0;
    this.tween(this).to({ alpha: 1 }, lumo.TaskGuide.DialogFadeTime);
  }

  protected fadeOut(then: () => void): void {
    this.takesTaps = false;
    Tween.removeTweens(this);
    this.tween(this)
      .to({ alpha: 0 }, lumo.TaskGuide.DialogFadeTime)
      .call(() => {
        then();
        lumo.UpManager.holdLateTaps();
      });
  }

  /** Closes a view that lies on the popup layer, but not in the popup stack. */
  protected leaveLayer(): void {
    destroyPanel(this);
    this.removeFromParent();
  }

  protected override onLeaveStage(): void {
    destroyPanel(this);
    super.onLeaveStage();
    clearBars();
  }
}
