import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { FollowPage } from './FollowPage.ts';

const TITLE = 744902;
const GROUP_GIFT = 3;

/** Asks the player to join the game's chat group. */
export class ActivityAddQQGroupPanel extends FollowPage {
  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/ActivityAddQQGroupSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.showAccount(String(lumo.AppConfig.qqgroup?.qqgroup ?? ''), text(TITLE));
    this.showGift(GROUP_GIFT);
  }
}
