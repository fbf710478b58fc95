/*
 * Turns notifications into calls on the tool bar's panel. One table maps each notification name to
 * a reaction; its keys are declared as the interests, and an arriving notification is looked up in
 * the same table and handed the panel and the body. One new entry therefore both subscribes to a
 * notification and handles it.
 */
import type { Notification } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';
import { BaseMediator } from '../../ui/panel/BaseMediator.ts';
import type { ToolBarPanel } from './ToolBarPanel.ts';

type Reaction = (bar: ToolBarPanel, body: Notification['body']) => void;

/** Tells the tool bar what features say to it. */
export class ToolBarMediator extends BaseMediator<ToolBarPanel> {
  static readonly NAME = 'ToolBarMediator';
  /**
   * Set only after the base constructor has returned, so the interests can be listed on a finished
   * mediator but not during its construction.
   */
  private readonly reactions = reactions();

  constructor(bar: ToolBarPanel) {
    super(bar, ToolBarMediator.NAME);
  }

  override listNotificationInterests(): string[] {
    return Object.keys(this.reactions);
  }

  protected override react({ name, body }: Notification): void {
    this.reactions[name]?.(this.viewComponent, body);
  }
}

/**
 * The names are read from lumo at the time of the call, so the command classes must be there
 * before a mediator is made.
 */
function reactions(): Record<string, Reaction> {
  const { BuildingCommand, GameCommand, ToolBarCommand: says } = lumo;
  const rebuild: Reaction = (bar) => bar.refreshButton();
  return {
    // The flag has to be set before the rebuild, which reads it to decide whether NoticeBtn gets a
    // place in the left column.
    [says.NoticeActive]: (bar, active) => {
      bar.isNoticeShow = Boolean(active);
      bar.refreshButton();
    },
    [says.SecretaryPop]: (bar) => bar.updateSecretaryRedPoint(),
    [says.RefreshTaskButton]: rebuild,
    [says.MapNameChange]: (bar) => bar.updateMapName(),
    [says.ResetBtn]: rebuild,
    [says.ShowRedPoint]: (bar, record) => bar.showRedPoint(record),
    [says.HideRedPoint]: (bar, type) => bar.hideRedPoint(type),
    [says.ShowTaskAni]: (bar) => bar.layOutColumns(),
    [says.RefreshDailyButton]: (bar) => bar.CheckDailyMessagePop(),
    [says.SetToolBarVisible]: (bar, shown) => bar.setToolBarVisible(shown),
    [says.ShowChatNotice]: (bar, shown) => bar.showChatNotice(shown),
    [says.ShowBcMapNotice]: (bar) => lumo.SceneData.inBcMap && bar.addCountDown(),
    [says.RemoveNotice]: (bar) => bar.removeNotice(),
    [says.UpdateToolBarTaskInfo]: (bar) => {
      bar.taskInfo.update();
      bar.updateCompanyLvTip();
    },
    [says.UPDATE_RED_POINT_UI]: (bar) => bar.refreshRedPoint(),
    [GameCommand.MainChatRecv]: (bar, record) => bar.UpdateChatInfo(record),
    [BuildingCommand.BUILDING_LIST_REFRESH]: (bar) => bar.updateShopRedPoint(),
  };
}
