import { lumo } from '../../lumo.ts';
import type { ActivityCenter } from './ActivityCenter.ts';

/** Opens a hub, on the tab of this type if one is named. A link may lead here when nothing runs. */
export function showHub(hub: ActivityCenter, title: string, type?: number): void {
  hub.setViewData();
  if (hub.getOpenActListFuntion().length === 0) return lumo.MessageTip.AddMessageInfo2Tag('activity.none');
  // Beforehand, or the first tab would count as seen.
  if (type) hub.setSelectTab(Number(type));
  lumo.UpManager.popView(hub, title);
}
