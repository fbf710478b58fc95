import { lumo } from '../../../../lumo.ts';
import { InvitePage } from './InvitePage.ts';
import { type MyInvite, MyInviteItem } from './MyInviteItem.ts';

const TIP = 731021;
/** These have pages of their own. */
const ELSEWHERE = [2, 3];

/** Rewards for sharing the invitation. */
export class MyInviteView extends InvitePage<MyInvite> {
  override onCreate(): void {
    super.onCreate();
    this.show(TIP, MyInviteItem);
    this.hear(lumo.ActivityCommand.MyInviteView_Refresh, () => this.onrefresh());
    lumo.ActivityData.getMyInvite();
  }

  override onrefresh(): void {
    this.list.items = lumo.ActivityData.myInviteList.filter(({ type }) => !ELSEWHERE.includes(type));
  }
}
