import { BasePanel } from './BasePanel.ts';
import { lumo } from '../../lumo.ts';
import type { SecretaryPanelType } from '../../core/shared/secretaryTypes.ts';

export interface SecretaryMessage {
  is_new: number | boolean;
  create_time: number;
  /** 1 while unread, for the lists' order. */
  newValue?: number;
}

/** Base of the secretary's message lists. */
export class CommonView extends BasePanel {
  /** Chosen by the subclass. */
  PanelType: SecretaryPanelType | undefined = undefined;
  data_list: SecretaryMessage[] = [];

  /** Unread messages first, and the newest first among them. */
  ForceRefreshData(type: SecretaryPanelType | undefined): SecretaryMessage[] {
    const messages: SecretaryMessage[] = [...lumo.SecretaryData.GetDataWithType(type)];
    for (const message of messages) message.newValue = message.is_new ? 1 : 0;
    return messages.sort((a, b) => b.newValue! - a.newValue! || b.create_time - a.create_time);
  }

  GetListData(): SecretaryMessage[] {
    return this.ForceRefreshData(this.PanelType);
  }

  Return(): void {
    lumo.UpManager.history();
  }
}
