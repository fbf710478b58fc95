import { SimpleCommand } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';

/** What is said to the tool bar; its mediator listens. */
export class ToolBarCommand extends SimpleCommand {
  static readonly NAME = 'ToolBarCommand';
  /** Whether online messages wait. */
  static readonly NoticeActive = 'NoticeBtnActive';
  static readonly SecretaryPop = 'SecretaryPop';
  static readonly RefreshTaskButton = 'RefreshTaskButton';
  static readonly MapNameChange = 'MapNameChange';
  static readonly ResetBtn = 'ResetBtn';
  /** With a red-dot record. */
  static readonly ShowRedPoint = 'ShowRedPoint';
  /** With a red-dot type: this is how every feature clears its dots. */
  static readonly HideRedPoint = 'HideRedPoint';
  static readonly ShowTaskAni = 'ShowTaskAni';
  static readonly RefreshDailyButton = 'RefreshDailyButton';
  static readonly RefreshOfficialButton = 'RefreshOfficialButton';
  static readonly SetToolBarVisible = 'SetToolBarVisible';
  static readonly ShowChatNotice = 'ShowChatNotice';
  static readonly ShowBcMapNotice = 'ShowBcMapNotice';
  static readonly RemoveNotice = 'RemoveNotice';
  static readonly UpdateToolBarTaskInfo = 'UpdateToolBarTaskInfo';
  static readonly UPDATE_RED_POINT_UI = 'UPDATE_RED_POINT_UI';

  register(): void {
    const facade = lumo.ApplicationFacade.getInstance();
    for (const name of [
      ToolBarCommand.NoticeActive,
      ToolBarCommand.SecretaryPop,
      ToolBarCommand.RefreshTaskButton,
      ToolBarCommand.MapNameChange,
      ToolBarCommand.ResetBtn,
      ToolBarCommand.RefreshDailyButton,
      ToolBarCommand.RefreshOfficialButton,
      ToolBarCommand.SetToolBarVisible,
      ToolBarCommand.ShowChatNotice,
      ToolBarCommand.ShowBcMapNotice,
      ToolBarCommand.RemoveNotice,
      ToolBarCommand.UpdateToolBarTaskInfo,
      ToolBarCommand.UPDATE_RED_POINT_UI,
    ]) {
      facade.registerCommand(name, ToolBarCommand);
    }
  }
}
