/*
 * Shows the expected income of a player on the blacklist and a button that takes him off it. The
 * button changes nothing in the row itself: after the server's consent SHILDDATA_REFRESH makes
 * ShildListView ask for the list again.
 */
import type { BlockedRole } from '../../../data/schema/messages.d.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { FriendsItemBase } from './FriendsItemBase.ts';
import { SocialFriendsModule } from './SocialFriendsModule.ts';

/** A player on the blacklist. */
export class ShildListItem extends FriendsItemBase<BlockedRole> {
  declare PreIncome: Label;
  declare RemoveBtn: ComButton;

  constructor() {
    super('ShildItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.onButton(this.RemoveBtn, ({ rid }) => SocialFriendsModule.GReqRemoveBlackFriend(rid));
  }

  protected override fill({ expect_income }: BlockedRole): void {
    this.PreIncome.text = lumo.Utils.ConvertNumberCommon(expect_income);
  }
}
