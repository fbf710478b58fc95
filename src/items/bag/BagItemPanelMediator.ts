import { lumo } from '../../lumo.ts';
import { BaseMediator } from '../../ui/panel/BaseMediator.ts';
import type { GPanel } from '../../ui/panel/GPanel.ts';

/** Has the bag's list made anew whenever the bag has changed. */
export class BagItemPanelMediator extends BaseMediator {
  static readonly NAME = 'BagItemPanelMediator';

  constructor(panel: GPanel) {
    super(panel, BagItemPanelMediator.NAME);
  }

  override listNotificationInterests(): string[] {
    return [lumo.BagCommand.REFRESH_LIST];
  }
}
