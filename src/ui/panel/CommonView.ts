import { BasePanel } from './BasePanel.ts';
import { lumo } from '../../lumo.ts';
import type { SecretaryPanelType } from '../../core/shared/secretaryTypes.ts';
import type { SecretaryMessage } from '../../net/messages.ts';

/** `newValue` is 1 while unread, for the lists' order. */
type Listed = SecretaryMessage & { newValue?: number };

/** Base of the secretary's message lists. */
export class CommonView extends BasePanel {
  /** Chosen by the subclass. */
  PanelType: SecretaryPanelType | undefined = undefined;
  data_list: Listed[] = [];

  /** Unread messages first, and the newest first among them. */
  ForceRefreshData(type: SecretaryPanelType | undefined): Listed[] {
    const messages: Listed[] = [...lumo.SecretaryData.GetDataWithType(type)];
    for (const message of messages) message.newValue = message.is_new ? 1 : 0;
    return messages.sort((a, b) => b.newValue! - a.newValue! || b.create_time - a.create_time);
  }

  GetListData(): Listed[] {
    return this.ForceRefreshData(this.PanelType);
  }

  Return(): void {
    lumo.UpManager.history();
  }
}
