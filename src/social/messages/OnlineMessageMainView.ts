import type { Stop } from '../../core/chores.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { OnlineMessage } from './OnlineMessageModule.ts';

/** How long a finger that was on its way to a call may take. */
const ON_ITS_WAY = 600;

export class OnlineMessageMainView extends BasePanel {
  declare message_list: ListBox<OnlineMessage>;
  private endPause: Stop = () => {};

  constructor() {
    super();
    this.initApp('OnlineMessage/MessageMainSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.OnlineMessageCommand.REFRESH, this.moveUp);
    this.RefreshData();
  }

  /** Nobody who is about to tap a call shall hit the one that takes its place. */
  private moveUp(): void {
    this.message_list.touchChildren = false;
    this.endPause();
    this.endPause = this.after(ON_ITS_WAY, () => (this.message_list.touchChildren = true));
    this.RefreshData();
  }

  private RefreshData(): void {
    this.message_list.items = lumo.OnlineMessageUtil.worthShowing(lumo.OnlineMessageModule.MessageList);
  }

  /** What was seen and left alone is no news any more. */
  override onDestroy(): void {
    super.onDestroy();
    notify(lumo.ToolBarCommand.NoticeActive, false);
  }
}
