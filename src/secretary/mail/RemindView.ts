/*
 * Lists the reminders that SecretaryData holds for its panel type, and marks them read at the end
 * of a visit, not at its start. Opening the view and hearing Refresh_Secretary_Remind draw the
 * list without calling readAll, so new rows can still show their badge. onrefresh, onGotoOther and
 * the end of the view do call it.
 */
import { SecretaryPanelType } from '../../core/shared/secretaryTypes.ts';
import { lumo } from '../../lumo.ts';
import type { SecretaryMessage } from '../../net/messages.ts';
import { CommonView } from '../../ui/panel/CommonView.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { HUB_TIPS } from '../messages/SecretaryData.ts';
import { SecretaryRemindItem } from './SecretaryRemindItem.ts';

/** What has happened to the company. New reminders keep their badge until the player has looked away. */
export class RemindView extends CommonView {
  declare contentList: ListBox<SecretaryMessage>;

  override PanelType = SecretaryPanelType.SPT_PANEL_REMIND;

  constructor() {
    super();
    this.initApp('sSecretary/SecretaryRemindSkin');
  }

  override onCreate(): void {
    super.onCreate();
    if (lumo.SecretaryData.IsNeedPop(this.PanelType)) lumo.SecretaryModule.GReqWorldMsgRead();
    this.contentList.rowClass = SecretaryRemindItem;
    this.hear(lumo.SSecretaryCommand.Refresh_Secretary_Remind, this.displayDataList);
    this.atEnd(() => this.readAll());
    this.displayDataList();
    lumo.UpManager.hideTagTips(HUB_TIPS, this.PanelType);
  }

  override onrefresh(): void {
    // Marks before it draws, so that the rows drawn next can show the new state.
    this.readAll();
    this.displayDataList();
  }

  override onGotoOther(): void {
    this.readAll();
  }

  displayDataList(): void {
    this.contentList.items = this.data_list = this.GetListData();
  }

  private readAll(): void {
    lumo.SecretaryData.ReadAllMessage(this.PanelType);
    lumo.SecretaryModule.AllReadReq(this.PanelType);
  }
}
