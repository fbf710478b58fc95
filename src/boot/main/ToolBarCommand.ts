/*
 * Names the notifications that steer the main screen's tool bar and gives the type of the body
 * that goes with each. ToolBarMediator uses these names as keys for its reactions, so a feature
 * can change the bar without holding a reference to the panel.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note } from '../../core/words.ts';
import type { RedPointRecord } from './RedPoint.ts';

/** What is said to the tool bar; its mediator listens. */
export class ToolBarCommand extends FeatureCommand {
  static readonly NAME = 'ToolBarCommand';
  /** Whether online messages wait. */
  static readonly NoticeActive = this.answers<boolean>('NoticeBtnActive');
  static readonly SecretaryPop = this.answers('SecretaryPop');
  static readonly RefreshTaskButton = this.answers('RefreshTaskButton');
  static readonly MapNameChange = this.answers('MapNameChange');
  /**
   * Every button is dropped and made again, so a dot survives only if the data behind it still ask
   * for one.
   */
  static readonly ResetBtn = this.answers('ResetBtn');
  /**
   * Carries the whole record, because the bar stores it in RedPoint before it lights the button of
   * its red_point_type.
   */
  static readonly ShowRedPoint = note<RedPointRecord>('ShowRedPoint');
  /** With a red-dot type: this is how every feature clears its dots. */
  static readonly HideRedPoint = note<number>('HideRedPoint');
  static readonly ShowTaskAni = note<boolean>('ShowTaskAni');
  static readonly RefreshDailyButton = this.answers('RefreshDailyButton');
  static readonly RefreshOfficialButton = this.answers('RefreshOfficialButton');
  static readonly SetToolBarVisible = this.answers<boolean>('SetToolBarVisible');
  static readonly ShowChatNotice = this.answers<boolean>('ShowChatNotice');
  static readonly ShowBcMapNotice = this.answers('ShowBcMapNotice');
  static readonly RemoveNotice = this.answers('RemoveNotice');
  static readonly UpdateToolBarTaskInfo = this.answers('UpdateToolBarTaskInfo');
  static readonly UPDATE_RED_POINT_UI = this.answers('UPDATE_RED_POINT_UI');
}
