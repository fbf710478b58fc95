/*
 * Shows one invited friend with head, name, level, clan and the income expected from him. The row
 * holds no state and sends nothing; it redraws from its data.
 */
import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { figure, known, text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { RechargingFriend } from '../../../../net/messages.ts';
import type { RoleHead } from '../../../../ui/icons/RoleHead.ts';

const TEXT = { level: 740620, clan: 731026, noClan: 731039 };

/** An invited friend. */
export class FriendRechargeItem extends ListItemRenderer<RechargingFriend> {
  declare roleHead: RoleHead;
  declare lblName: Label;
  declare lblClan: Label;
  declare lblIncome: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/InviteFriends', 'FriendsRechargeItemSkin');
  }

  protected override dataChanged(): void {
    // A row may be without data; the labels then keep what they had.
    if (!this.data) return;
    const { nickname, level, clanNane, expectedIncome } = this.data;
    this.roleHead.role = this.data;
    this.lblName.text = known`${nickname} ${text(TEXT.level, level)}`;
    // `||` and not `??`, so that an empty clan name also gives the words for having none.
    this.lblClan.text = `${text(TEXT.clan)}${clanNane || text(TEXT.noClan)}`;
    this.lblIncome.text = figure(expectedIncome);
  }
}
