import type { Group } from '../../engine/display/Group.ts';
import { UpgradeItem } from '../../ui/upgrade/UpgradeItem.ts';

/** Adds a line of mark-up behind a bullet; a condition also says whether it is met. */
export function addLine(group: Group, line: string, isMet?: boolean, isLink = false): UpgradeItem {
  const item = group.addChild(new UpgradeItem());
  item.m_pInfoLbl.fit = 'auto';
  item.setContent(line);
  item.m_pReachLbl.visible = isMet !== undefined;
  if (isMet === undefined) item.m_pInfoLbl.right = 0;
  else item.setReach(isMet, isLink && !isMet);
  return item;
}
