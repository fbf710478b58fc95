import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { GiftTab } from './ActivityAddWechatTabItem.ts';
import { FollowPage } from './FollowPage.ts';

const TITLE = 744901;
/** By the gift's type in the table. */
const TABS = [
  [1, 744930],
  [2, 744931],
] as const;

/** Asks the player to follow the game's official account. */
export class ActivityAddWechatPanel extends FollowPage {
  declare tabs: ListBox<GiftTab>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/ActivityAddWechatSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.showAccount(lumo.AppConfig.wechat_account?.gzh ?? '', text(TITLE));
    this.tabs.onItemTap(({ type }) => this.choose(type));
    this.choose(TABS[0][0]);
  }

  private choose(chosen: number): void {
    this.tabs.items = TABS.map(([type, name]) => ({ type, name: text(name), isSelected: type === chosen }));
    this.showGift(chosen);
  }
}
