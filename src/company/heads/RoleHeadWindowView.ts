import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { RoleHeadView } from '../role/RoleHeadView.ts';
import type { HeadWindow } from '../RoleModule.ts';

/** The frames for the player's head, to wear or to unlock. */
export class RoleHeadWindowView extends BasePanel {
  declare headView: RoleHeadView;
  declare windows: ListBox<HeadWindow>;

  constructor(data?: unknown) {
    super(data);
    this.initApp('role/RoleHeadWindowView');
  }

  override onCreate(): void {
    super.onCreate();
    const { RoleCommand, RoleModule } = lumo;
    this.hear(RoleCommand.ROLE_HEAD_WINDOW_REFRESH, this.showWindows);
    this.hear(RoleCommand.ROLE_HEAD_WINDOW_ACTIVATE, ({ item_id }) => {
      RoleModule.GReqHangerList();
      RoleModule.GReqUseHanger(RoleModule.getHangerID(item_id));
    });
    this.showWindows();
    RoleModule.GReqHangerList();
  }

  override onrefresh(): void {
    this.showWindows();
  }

  private showWindows(): void {
    const { Head, RoleID, Head_img, hangerID } = lumo.RoleData;
    this.headView.setHead(Head, Number(RoleID), Head_img.length, hangerID);
    this.windows.items = lumo.RoleModule.headWindow.map((entry) => ({ ...entry }));
  }
}
