/*
 * Shows one applicant with shops and income, and sends the player's answer for that `rid`. The row
 * does not change itself after a tap. It is also the base of `SearchFriendsItem`, which replaces
 * parts of it.
 */
import type { FriendCandidate } from '../../../../data/schema/messages.d.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { FriendsItemBase } from '../FriendsItemBase.ts';
import { ApplyAnswer, SocialFriendsModule } from '../SocialFriendsModule.ts';

const SHOPS = 740693;

/** Somebody who asks to be the player's friend. */
export class ApplyFriendsItem<Role extends FriendCandidate = FriendCandidate> extends FriendsItemBase<Role> {
  declare StoreNums: Label;
  declare IncomeLabel: Label;
  declare AgreeBtn: ComButton;
  declare DisAgreeBtn: ComButton;
  /**
   * This and `group_finished` are left alone here; `SearchFriendsItem` decides when they show.
   */
  declare ApplyBtn: ComButton;
  declare group_finished: Group;

  constructor() {
    super('FriendApplyItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Goes through `this.accept`, so a subclass can put its own check before the request.
    this.onButton(this.AgreeBtn, (role) => this.accept(role));
    this.onButton(this.DisAgreeBtn, ({ rid }) => SocialFriendsModule.GReqFriendOperation(ApplyAnswer.Refuse, rid));
  }

  protected accept({ rid }: Role): void {
    SocialFriendsModule.GReqFriendOperation(ApplyAnswer.Accept, rid);
  }

  protected override fill({ cooperate_num, yes_income }: Role): void {
    // A negative number is shown as 0, so -1 reads as no shops.
    this.StoreNums.text = text(SHOPS, Math.max(0, cooperate_num));
    this.IncomeLabel.text = lumo.Utils.ConvertNumberCommon(yes_income);
  }
}
