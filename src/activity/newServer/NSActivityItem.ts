import { ActivityItem, type ActivityTab } from '../notice/ActivityItem.ts';
import { titleOf } from './tabs.ts';

/** One tab in the hub of a young server. */
export class NSActivityItem extends ActivityItem {
  protected override iconOf({ type }: ActivityTab): string {
    return `FNS_Activty_${type}_png`;
  }

  protected override titleOf({ type }: ActivityTab): string {
    return titleOf(type);
  }
}
