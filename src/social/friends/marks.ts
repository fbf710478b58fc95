// The red dots of friends and rivals, and the marks that they put on the tabs of the two windows.
import { lumo } from '../../lumo.ts';
import type { PopTabView } from '../../ui/panel/PopTabView.ts';

export type Dot = 'Friend' | 'FriendApply' | 'Rival';

const TABS = {
  friends: [
    { index: 0, dots: ['Friend', 'FriendApply'] },
    { index: 2, dots: ['Rival'] },
  ],
  friendSearch: [{ index: 1, dots: ['FriendApply'] }],
} as const;

export const isLit = (dot: Dot): boolean => lumo.RedPoint.isLit(lumo.RedPointType[dot]);

export function putOut(dot: Dot): void {
  lumo.RedPoint.putOut(lumo.RedPointType[dot]);
  refreshMarks();
}

/** For the window that has just been opened. */
export function keepMarks(window: PopTabView | null, key: keyof typeof TABS): void {
  lumo.UpManager.showTagTips(window, key, []);
  refreshMarks();
}

export function refreshMarks(): void {
  const { UpManager, PopTabView } = lumo;
  for (const [key, tabs] of Object.entries(TABS)) {
    const panel = UpManager.m_pTagTipsObj[key];
    if (!(panel instanceof PopTabView)) continue;
    for (const { index, dots } of tabs) {
      if (dots.some(isLit)) panel.showTagTips([index]);
      else panel.hideTagTips(index);
    }
  }
}
