import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { lumo } from '../../lumo.ts';
import type { TabData } from './PopTabView.ts';
import type { YTabBar } from '../controls/YTabBar.ts';

/** Marks the chosen tab of a bar. */
export class SelectedTab extends ListItemRenderer<TabData> {
  private y_TabBar: YTabBar | null = null;

  constructor(ownSkin = false) {
    super();
    if (ownSkin) this.skinName = lumo.Utils.getComSkin('pop', 'PopTabSkin');
    this.currentState = 'left';
  }

  set tabBar(bar: YTabBar) {
    this.y_TabBar = bar;
  }

  selectTab(): void {
    const bar = this.y_TabBar;
    if (!bar) return;
    this.data = bar.selectedItem as TabData | null;
    const last = (bar.dataSource?.length ?? 0) - 1;
    const index = bar.selectedIndex;
    // Fewer than four tabs do not reach the frame's right edge.
    this.currentState = index === 0 ? 'left' : index === last && last >= 3 ? 'right' : 'down';
    this.x = 15 + index * this.width;
  }
}
