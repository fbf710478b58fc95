import { Component } from '../../engine/kit/Component.ts';
import { Ease, Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../pieces/Rich.ts';

/** In milliseconds. A Chinese character takes as long to read as two letters. */
const READING = { letter: 50, whileRising: 1600, atLeast: 100 };

/** One floating message. */
export class UIMsg extends Component {
  /** Pixels and milliseconds of its rise. */
  static readonly tweenDist = 40;
  static readonly tweenDuration = 1200;

  declare lblMessage: Rich;

  isActive = true;
  m_pAction: Tween | null = null;

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
    this.skinName = lumo.Utils.getAppSkin('common', 'messageTipSkin');
  }

  setData(text: string, colour: string): void {
    this.lblMessage.textColor = Number(colour);
    this.lblMessage.text = text;
  }

  /** How long it stands still before it fades: the longer the text. */
  private get pause(): number {
    const letters = this.lblMessage.text.replace(/[\u2e80-\uffff]/g, '**').length;
    return Math.max(READING.atLeast, letters * READING.letter - READING.whileRising);
  }

  /** Appears with its top edge there, rises and fades. */
  startTween(y: number): void {
    this.anchorX = this.width / 2;
    this.anchorY = this.height / 2;
    this.x = lumo.ApplicationMediator.app().stageWidth / 2;
    this.y = y + this.height / 2;
    this.alpha = 0;
    this.m_pAction = Tween.get(this)
      .to({ alpha: 1 }, 300, Ease.backInOut)
      .wait(100)
      .to({ y: this.y - UIMsg.tweenDist }, UIMsg.tweenDuration)
      .wait(this.pause)
      .to({ scaleY: 0.5, alpha: 0 }, 400, Ease.backOut)
      .call(this.tweenComplete, this);
  }

  /** Pushed up by a newer message: only a share of the way is left. */
  resetTween(y: number, ratio = 1): void {
    this.stopTween();
    this.y = y;
    this.alpha = 1;
    this.scaleX = this.scaleY = 1;
    this.m_pAction = Tween.get(this)
      .to({ y: y - UIMsg.tweenDist * ratio }, UIMsg.tweenDuration * ratio)
      .wait(Math.max(READING.atLeast, this.pause * ratio))
      .to({ scaleY: 0.4, alpha: 0 }, 400)
      .call(this.tweenComplete, this);
  }

  stopTween(): void {
    Tween.removeTweens(this);
    this.m_pAction = null;
  }

  tweenComplete(): void {
    this.removeFromParent();
    this.isActive = false;
    this.m_pAction = null;
    lumo.MessageTip.clearQueue();
  }
}
